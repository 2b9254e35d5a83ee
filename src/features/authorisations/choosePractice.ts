/** For a form field that opens a search. Resolves to the practice's name; `keep` receives the whole practice. */
export async function choosePractice<P extends { name: string | null }>(
  choosing: Promise<P | null>,
  keep: (practice: P) => void,
): Promise<string | null> {
  const practice = await choosing;
  if (!practice) return null;
  keep(practice);
  return practice.name ?? '';
}
