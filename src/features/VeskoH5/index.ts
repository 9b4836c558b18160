import { MD5Util } from '#app/game/sdk/md5-util';

/** The pages of this publisher call this global. */
Object.assign(globalThis, { VeskoH5Md5: MD5Util.md5 });
