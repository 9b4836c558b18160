const allowedCharacters = /[\u4E00-\u9FA5A-Za-z0-9]/g;

/** How many characters of a name are allowed in one: Chinese ones, Latin letters and digits. */
export function stripscript(name: string): number {
  return name.match(allowedCharacters)?.length ?? 0;
}
