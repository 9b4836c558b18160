import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

/** Code points that a WOFF file contains. */
export function fontCharacters(path) {
  const table = characterMap(readFileSync(path));
  const found = new Set();
  for (let at = 0; at < table.readUInt16BE(2); at++) {
    for (const [first, last] of rangesOf(table.subarray(table.readUInt32BE(8 + 8 * at)))) {
      for (let code = first; code <= last; code++) found.add(String.fromCodePoint(code));
    }
  }
  return found;
}

function characterMap(woff) {
  for (let entry = 44; ; entry += 20) {
    if (woff.toString('latin1', entry, entry + 4) !== 'cmap') continue;
    const [at, packed, length] = [4, 8, 12].map(offset => woff.readUInt32BE(entry + offset));
    const content = woff.subarray(at, at + packed);
    return packed < length ? inflateSync(content) : content;
  }
}

/** Ranges of code points in a subtable of format 4 or 12. Empty for other formats. */
function rangesOf(subtable) {
  const format = subtable.readUInt16BE(0);
  if (format === 12) {
    return Array.from({ length: subtable.readUInt32BE(12) }, (_, group) => [
      subtable.readUInt32BE(16 + 12 * group),
      subtable.readUInt32BE(20 + 12 * group),
    ]);
  }
  if (format !== 4) return [];
  const bytes = subtable.readUInt16BE(6);
  const ranges = Array.from({ length: bytes / 2 }, (_, segment) => [
    subtable.readUInt16BE(16 + bytes + 2 * segment),
    subtable.readUInt16BE(14 + 2 * segment),
  ]);
  // The last range of format 4 only marks the end.
  return ranges.filter(([first]) => first < 0xffff);
}
