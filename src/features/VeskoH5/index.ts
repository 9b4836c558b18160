import { MD5Util } from '#app/game/sdk/md5-util';

/** This publisher's pages call the global function. */
Object.assign(globalThis, { VeskoH5Md5: MD5Util.md5 });
