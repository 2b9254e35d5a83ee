import type { ReactNode } from 'react';
import { NoDataSection } from '../NoDataSection';

interface Props {
  /** What the back end says of a source of the record: "ok", or what went wrong. */
  status: string | null;
  /** Says that there is nothing. */
  children: ReactNode;
}

/** The source did not answer: nobody knows what it has. */
export const isUnread = (status: string | null): boolean => Boolean(status) && status !== 'ok';

/** Where nothing came, either there is nothing or its source did not answer: then there may be something. */
export const Missing = ({ status, children }: Props) =>
  isUnread(status) ? (
    <NoDataSection imagePath="error" text="This could not be read. Please try again later." />
  ) : (
    children
  );
