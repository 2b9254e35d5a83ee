/** 7.5 hours as "7H30", or with another mark between hours and minutes. */
export function spellHours(hours: number, mark = 'H'): string {
  const minutes = Math.round(hours * 60);
  return [Math.floor(minutes / 60), mark, String(minutes % 60).padStart(2, '0')].join('');
}
