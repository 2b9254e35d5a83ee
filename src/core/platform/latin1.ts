const CHUNK = 8192;

/** Bytes as text, one character for each. */
export function latin1(bytes: Uint8Array): string {
  let text = '';
  // As arguments of one call, the bytes of a large body would overflow the stack.
  for (let from = 0; from < bytes.length; from += CHUNK) {
    // To spread them takes ten times as long.
    text += String.fromCharCode.apply(null, bytes.subarray(from, from + CHUNK) as unknown as number[]);
  }
  return text;
}

/** The bytes of such a text again. */
export function latin1Bytes(text: string): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(text.length);
  for (let at = 0; at < text.length; at += 1) bytes[at] = text.charCodeAt(at);
  return bytes;
}
