import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { threadId } from 'node:worker_threads';
import { inflateSync } from 'node:zlib';

const cacheFolder = fileURLToPath(new URL('../../node_modules/.cache/fonts/', import.meta.url));

/**
 * Returns the path of a web font, unpacked to a plain font file. Opening that takes 1 ms instead of 40 ms per test
 * file.
 */
export function openFont(woff: string): string {
  const plain = join(cacheFolder, basename(woff).replace('.woff', '.ttf'));
  if (!existsSync(plain)) {
    mkdirSync(cacheFolder, { recursive: true });
    // Write and rename, because other test files may read it at the same time.
    const written = `${plain}.${process.pid}-${threadId}`;
    writeFileSync(written, unpack(readFileSync(woff)));
    renameSync(written, plain);
  }
  return plain;
}

const packedEntry = 20;
const plainEntry = 16;

/** Converts WOFF to a plain font file. WOFF holds the same tables, each compressed. */
function unpack(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12);
  const header = Buffer.alloc(12 + plainEntry * count);
  woff.copy(header, 0, 4, 8);
  header.writeUInt16BE(count, 4);
  const parts = [header];
  let end = header.length;
  for (let index = 0; index < count; index++) {
    const entry = woff.subarray(44 + packedEntry * index);
    const [at, packed, length] = [4, 8, 12].map(offset => entry.readUInt32BE(offset));
    const content = woff.subarray(at, at + packed);
    const table = Buffer.alloc(Math.ceil(length / 4) * 4);
    (packed < length ? inflateSync(content) : content).copy(table);
    const to = 12 + plainEntry * index;
    entry.copy(header, to, 0, 4);
    entry.copy(header, to + 4, 16, 20);
    header.writeUInt32BE(end, to + 8);
    header.writeUInt32BE(length, to + 12);
    parts.push(table);
    end += table.length;
  }
  return Buffer.concat(parts);
}
