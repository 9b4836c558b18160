/** Returns the points of a description with lists. Drops the introduction before the first list. */
export function listedLines(description = ''): string[] {
  const [, ...lists] = description.split('<ul/>');
  return lists.flatMap(list => list.split('<li/>')).filter(line => line);
}
