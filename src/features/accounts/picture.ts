import { type EncodedPicture, sendPicture } from '../../clients/product/account';
import { settle } from '../../clients/settle';
import { CallFailure } from '../../core/http/http';
import { accepted, type Result } from '../../core/models/Result';
import { Variables } from '../../core/Variables';
import type { Submission } from '../../forms/flow/Submission';
import { askForPerson } from './callLegacy';
import { save } from './people';

/** Changes the member's picture, or removes it when null. If the answer is lost, her record shows the result. */
export async function updateUserProfilePicture(picture: EncodedPicture | null, request: Submission): Promise<Result> {
  const { primaryUser: user } = Variables;
  if (!user) throw new CallFailure('signed out');
  let url = '';
  const result = await request.send({
    asked: picture !== null,
    read: async () => {
      const record = await askForPerson('read_picture', 'user/token/validate', {});
      url = record.profileUrl ?? '';
      return url;
    },
    // The back end gives each picture a new URL, so a changed URL means a changed picture.
    isMade: (now, hasPicture, before) => (hasPicture ? now !== '' && now !== before : now === ''),
    call: () =>
      settle('update_user_profile_picture', async () => {
        url = await sendPicture(user, picture);
        return accepted;
      }),
  });
  if (result.status === 'accepted') save(Object.assign(user, { profileUrl: url || null }));
  const message = 'No answer has come. When you next sign in, you will see whether your picture has changed.';
  return result.status === 'unknown' ? { ...result, message } : result;
}
