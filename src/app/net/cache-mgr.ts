import { CacheMgrGen } from '#app/generated/cache-getters';
import { CacheEnum } from '#app/generated/enums';
import type * as messages from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';

/**
 * Cache of the player's records on the server, available as `DI.CacheMgr`. The server pushes every change. There is a
 * getter for each kind of record:
 *
 * ```ts
 * const player = DI.CacheMgr.getCmdPlayer();
 * const item = DI.CacheMgr.getCmdItemVO(itemRefId);
 * ```
 */
export class CacheMgr extends CacheMgrGen {
  static readonly instance = new CacheMgr();

  override theCacheSubEnum: Readonly<Record<number, string>> = CacheEnum;

  /** The player; `undefined` until the player's data are loaded. */
  getCmdPlayer(): messages.CmdPlayerVO | undefined {
    return this.getValues('CmdPlayerVO')[0];
  }

  getTlCmdHero(): messages.CmdMonsterVO[] {
    return this.getValues('CmdMonsterVO');
  }

  getCmdBattleInfos(): messages.CmdFormationVO[] {
    return this.getValues('CmdFormationVO');
  }

  getCmdSkyBook(): messages.CmdSkyBookVO | undefined {
    return this.getValues('CmdSkyBookVO')[0];
  }

  /** State of the lord's mansion. */
  getCmdLordVO(): messages.CmdCompomentPlayerVO | undefined {
    return this.getValues('CmdCompomentPlayerVO')[0];
  }

  /** Stores the player's progress in the guide until the server confirms it. */
  setCmdGuideVO(guide: Body<messages.CmdGuideVO>): void {
    this.cacheOf('CmdGuideVO')?.addOrUpdate(guide);
  }
}
