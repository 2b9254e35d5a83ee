import type { ReactNode } from 'react';
import { NoDataSection } from '../NoDataSection';

interface Props {
  /** What the back end says of a source of the record: "ok", or what went wrong. */
  status: string | null;
  /** Says that there is nothing. */
  children: ReactNode;
}

/** Where nothing came, either there is nothing or its source did not answer: then there may be something. */
export const Missing = ({ status, children }: Props) =>
  status && status !== 'ok' ? (
    <NoDataSection imagePath="error" text="This could not be read. Please try again later." />
  ) : (
    children
  );
