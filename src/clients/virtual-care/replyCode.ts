import { type Kind, refuse, whole } from '../../core/records';

/** The partner may report a failure with a good HTTP status, and without a list. With 404 there is nothing to list. */
export const replyCode: Kind<number | null> = {
  read: (value, where) => {
    const code = whole.read(value, where);
    return code === null || code < 400 || code === 404 ? code : refuse(where, 'good code', value);
  },
};
