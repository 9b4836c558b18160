/** How far each step turns its sum, by round and place. */
const turns = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];
/** Which word of the block a step takes: factor and offset by round. */
const order = [
  [1, 0],
  [5, 1],
  [3, 5],
  [7, 0],
];
const constants = Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** The digests that services of channels ask for. They prove nothing: who reads the client can make them. */
export class MD5Util {
  static readonly __cname = 'MD5Util';

  /** Gives the digest of the text in small hexadecimal digits. */
  static md5(text: string): string {
    const state = new Uint32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]);
    const blocks = toBlocks(text);
    for (let at = 0; at < blocks.byteLength; at += 64) mix(state, new DataView(blocks.buffer, at, 64));
    const digest = new DataView(new ArrayBuffer(16));
    state.forEach((word, at) => void digest.setUint32(at * 4, word, true));
    return Array.from(new Uint8Array(digest.buffer), byte => byte.toString(16).padStart(2, '0')).join('');
  }
}

/** The bytes of the text, a mark after them and at the end of the last block their number in bits. */
function toBlocks(text: string): Uint8Array<ArrayBuffer> {
  const bytes = new TextEncoder().encode(text);
  const blocks = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64);
  blocks.set(bytes);
  blocks[bytes.length] = 0x80;
  new DataView(blocks.buffer).setBigUint64(blocks.length - 8, BigInt(bytes.length) * 8n, true);
  return blocks;
}

function mix(state: Uint32Array, block: DataView): void {
  let [a, b, c, d] = state;
  for (let step = 0; step < 64; step++) {
    const round = step >> 4;
    const [factor, offset] = order[round];
    const word = block.getUint32(((step * factor + offset) % 16) * 4, true);
    const sum = (a + choose(round, b, c, d) + constants[step] + word) | 0;
    const turn = turns[round][step % 4];
    [a, b, c, d] = [d, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0, b, c];
  }
  for (const [at, word] of [a, b, c, d].entries()) state[at] += word;
}

function choose(round: number, b: number, c: number, d: number): number {
  if (round === 0) return (b & c) | (~b & d);
  if (round === 1) return (b & d) | (c & ~d);
  return round === 2 ? b ^ c ^ d : c ^ (b | ~d);
}
