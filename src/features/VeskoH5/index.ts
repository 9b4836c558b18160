import { MD5Util } from '#app/game/sdk/md5-util';

/** The publisher's pages find the digest here. */
Object.assign(globalThis, { VeskoH5Md5: MD5Util.md5 });
