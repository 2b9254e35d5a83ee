interface Round {
  /** Mixes three of the four sums. */
  mix(b: number, c: number, d: number): number;
  /** The word of the block that a step adds. */
  wordOf(step: number): number;
  /** By how many bits the steps rotate their sums. */
  turns: readonly number[];
}

const rounds: readonly Round[] = [
  { mix: (b, c, d) => (b & c) | (~b & d), wordOf: (step) => step, turns: [7, 12, 17, 22] },
  { mix: (b, c, d) => (d & b) | (~d & c), wordOf: (step) => 5 * step + 1, turns: [5, 9, 14, 20] },
  { mix: (b, c, d) => b ^ c ^ d, wordOf: (step) => 3 * step + 5, turns: [4, 11, 16, 23] },
  { mix: (b, c, d) => c ^ (b | ~d), wordOf: (step) => 7 * step, turns: [6, 10, 15, 21] },
];
const sines = Uint32Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** The text with padding and length, in blocks of 64 bytes. */
function padded(text: string): DataView {
  const bytes = new TextEncoder().encode(text);
  const view = new DataView(new ArrayBuffer(Math.ceil((bytes.length + 9) / 64) * 64));
  new Uint8Array(view.buffer).set(bytes);
  view.setUint8(bytes.length, 0x80);
  view.setBigUint64(view.byteLength - 8, BigInt(bytes.length) * 8n, true);
  return view;
}

/** RFC 1321. Browsers have no MD5 function. */
export async function md5(text: string): Promise<string> {
  const view = padded(text);
  const sums = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476);
  for (let block = 0; block < view.byteLength; block += 64) {
    let [a = 0, b = 0, c = 0, d = 0] = sums;
    let sine = 0;
    for (const { mix, wordOf, turns } of rounds) {
      for (let step = 0; step < 16; step += 1) {
        const word = view.getInt32(block + (wordOf(step) % 16) * 4, true);
        const sum = (a + mix(b, c, d) + (sines[sine++] ?? 0) + word) | 0;
        const turn = turns[step % 4] ?? 0;
        a = d;
        d = c;
        c = b;
        b = (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0;
      }
    }
    for (const [index, value] of [a, b, c, d].entries()) sums[index] = (sums[index] ?? 0) + value;
  }
  return [...new Uint8Array(sums.buffer)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}
