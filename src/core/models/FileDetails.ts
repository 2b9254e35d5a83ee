/** A file whose contents the app holds itself. */
export interface FileDetails {
  /** With its extension. */
  name: string;
  extension: string;
  bytes: Uint8Array;
}
