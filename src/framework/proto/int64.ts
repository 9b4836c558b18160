import type { Reader, Writer } from 'protobufjs/minimal.js';

/**
 * A 64-bit value of the protocol, such as a player's id: a number up to 2^53, a bigint beyond. Equal values are thus
 * `===` and the same key in a map. The type is `number`, since almost all values are.
 *
 * `JSON.stringify` throws on a bigint: for log texts pass it {@link int64ToText}.
 */
export type Int64 = number;

/** Parses an id from text, such as a link. Returns 0 if the text doesn't begin with a number. */
export function parseInt64(text: string | undefined): Int64 {
  const [digits] = /^\d+/.exec(text ?? '') ?? ['0'];
  return exactOrBigint(BigInt(digits));
}

/** A replacer for `JSON.stringify` that writes bigints as text. */
export function int64ToText(_key: string, value: unknown): unknown {
  return typeof value === 'bigint' ? String(value) : value;
}

/** A value is read in three parts of 28, 28 and 8 bits. This is the number of values of a 28-bit part. */
const partSize = 2 ** 28;
const partMask = partSize - 1;
/** The middle part of 2^53. From there on, numbers are no longer exact. */
const unsafeMiddle = 2 ** 25;

export function readInt64(reader: Reader): Int64 {
  const bytes = reader.buf;
  let at = reader.pos;
  let low = 0;
  let middle = 0;
  let high = 0;
  let byte: number;
  let shift = 0;
  do {
    if (at >= reader.len) throw new RangeError('The message ends within a number.');
    byte = bytes[at++];
    const bits = byte & 127;
    if (shift < 28) low |= bits << shift;
    else if (shift < 56) middle |= bits << (shift - 28);
    else if (shift < 70) high |= bits << (shift - 56);
    else throw new RangeError('A number has more than 64 bits.');
    shift += 7;
  } while (byte > 127);
  reader.pos = at;

  high &= 255;
  if (high === 0 && middle < unsafeMiddle) return low + middle * partSize;
  if (high === 255 && middle >= partSize - unsafeMiddle) {
    const opposite = (~low & partMask) + (~middle & partMask) * partSize + 1;
    if (opposite <= Number.MAX_SAFE_INTEGER) return -opposite;
  }
  const value = (BigInt(high) << 56n) | (BigInt(middle) << 28n) | BigInt(low);
  return BigInt.asIntN(64, value) as unknown as Int64;
}

/** Reads a zigzag-encoded value, which has its sign in the lowest bit. */
export function readSint64(reader: Reader): Int64 {
  const written = readInt64(reader);
  if (typeof written === 'number' && written >= 0) {
    return written % 2 ? -(written + 1) / 2 : written / 2;
  }
  const bits = BigInt.asUintN(64, BigInt(written));
  const value = bits & 1n ? -((bits + 1n) >> 1n) : bits >> 1n;
  return exactOrBigint(value);
}

export function writeInt64(writer: Writer, value: Int64): void {
  if (typeof value !== 'number') writer.int64(halves(value));
  else if (value >= 0 && value <= 0xffffffff) writer.uint32(value);
  else writer.int64(value);
}

export function writeSint64(writer: Writer, value: Int64): void {
  writer.sint64(typeof value === 'number' ? value : halves(value));
}

/** Adds two values of which either may be a bigint. */
export function addInt64(value: Int64, other: Int64): Int64 {
  const areNumbers = typeof value === 'number' && typeof other === 'number';
  if (areNumbers && Math.abs(value + other) <= Number.MAX_SAFE_INTEGER) return value + other;
  return exactOrBigint(BigInt(value) + BigInt(other));
}

function exactOrBigint(value: bigint): Int64 {
  const number = Number(value);
  return Number.isSafeInteger(number) ? number : (value as unknown as Int64);
}

/** The writer would silently write 0 for a bigint, but it accepts an object with two 32-bit halves. */
function halves(value: Int64): number {
  const bits = BigInt.asIntN(64, BigInt(value));
  return { low: Number(BigInt.asIntN(32, bits)), high: Number(bits >> 32n) } as unknown as number;
}
