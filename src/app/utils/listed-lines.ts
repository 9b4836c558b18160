/** The points of a description that tables write as lists. What stands before the first list only introduces it. */
export function listedLines(description = ''): string[] {
  const [, ...lists] = description.split('<ul/>');
  return lists.flatMap(list => list.split('<li/>')).filter(line => line);
}
