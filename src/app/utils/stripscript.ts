const allowedCharacters = /[\u4E00-\u9FA5A-Za-z0-9]/g;

/** Returns the number of allowed characters in a name: Chinese characters, Latin letters and digits. */
export function stripscript(name: string): number {
  return name.match(allowedCharacters)?.length ?? 0;
}
