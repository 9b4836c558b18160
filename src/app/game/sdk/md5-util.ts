import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** MD5 digests for services of channels. They aren't secure: anybody can read the keys in the client. */
export class MD5Util {
  static readonly __cname = 'MD5Util';

  /** Returns the digest of a text in lowercase hex. */
  static md5(text: string): string {
    return bytesToHex(md5(utf8ToBytes(text)));
  }
}
