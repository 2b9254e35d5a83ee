/** So many bytes of a document are looked at: enough to tell two apart, and quick for a large one. */
const SAMPLE = 1_000;

/** A number for a list of numbers. Two different factors together leave no room for chance. */
const sumOf = (codes: ArrayLike<number>, factor: number): number =>
  Array.from(codes).reduce((sum, code) => (sum * factor + code) % 1_000_000_007, codes.length);

function sampleOf(bytes: Uint8Array): unknown[] {
  const step = Math.ceil(bytes.length / SAMPLE);
  return Array.from({ length: Math.ceil(bytes.length / step) }, (_, place) => bytes[place * step]);
}

const isGiven = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

/** The contents in one fixed order. A document counts by name and content, not by its place on the phone. */
function contentsOf(value: unknown): string {
  if (value instanceof Uint8Array) return `${value.length} bytes ${sampleOf(value)}`;
  if (Array.isArray(value)) return `[${value.map(contentsOf).sort()}]`;
  if (typeof value !== 'object' || value === null) return JSON.stringify(value) ?? '';
  const parts = Object.entries(value).filter(([key, part]) => isGiven(part) && !(key === 'path' && 'bytes' in value));
  return `{${parts.map(([key, part]) => `${key}:${contentsOf(part)}`).sort()}}`;
}

/**
 * A short name for everything that a request sends: the same contents have the same name, in whatever order they come. The
 * contents can't be read from it.
 */
export function nameOf(value: unknown): string {
  const codes = new TextEncoder().encode(isGiven(value) ? contentsOf(value) : '');
  return [31, 37].map((factor) => sumOf(codes, factor).toString(36)).join('-');
}
