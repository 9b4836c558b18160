import { CacheMgrGen } from '#app/generated/cache-getters';
import { CacheEnum } from '#app/generated/enums';
import type * as messages from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';

/**
 * The server's records of the player, reached as `DI.CacheMgr`. There is a getter for each kind:
 *
 * ```ts
 * const player = DI.CacheMgr.getCmdPlayer();
 * const item = DI.CacheMgr.getCmdItemVO(itemRefId);
 * ```
 */
export class CacheMgr extends CacheMgrGen {
  static readonly instance = new CacheMgr();

  override theCacheSubEnum: Readonly<Record<number, string>> = CacheEnum;

  /** The player; nothing before his data have come. */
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

  /** The state of the lord's mansion. */
  getCmdLordVO(): messages.CmdCompomentPlayerVO | undefined {
    return this.getValues('CmdCompomentPlayerVO')[0];
  }

  /** Keeps how far the player is in the guide, until the server tells the same. */
  setCmdGuideVO(guide: Body<messages.CmdGuideVO>): void {
    this.cacheOf('CmdGuideVO')?.addOrUpdate(guide);
  }
}
