export function toCommaSeperatedString(
  items: readonly string[],
  bold = false,
  lastJoiner = 'and',
): string {
  const texts = bold ? items.map((item) => `<b>${item}</b>`) : items;
  if (texts.length < 2) return texts.join('');
  return `${texts.slice(0, -1).join(', ')} ${lastJoiner} ${texts.at(-1)}`;
}
