import { useEffect, useLayoutEffect, useState } from 'react';
import { usePage } from '../core/Nav';
import type { Answers } from './checkFields';
import { type FormOwner, FormState } from './FormState';

const PAGE_ARRIVES = 500;

/** The state of a page's form. With `autofocus`, the first field takes the focus once the page has slid in. */
export function useForm(owner: FormOwner, autofocus = false): FormState {
  const { close } = usePage<Answers>();
  const [form] = useState(() => new FormState(owner));
  useLayoutEffect(() => {
    form.owner = owner;
    form.close = close;
  });
  useEffect(() => form.start(), [form]);
  useEffect(() => {
    if (!autofocus) return;
    const timer = setTimeout(form.focusFirst, PAGE_ARRIVES);
    return () => clearTimeout(timer);
  }, [form, autofocus]);
  return form;
}
