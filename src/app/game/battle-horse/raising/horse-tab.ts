import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { showFloatingChanges } from '#app/game/hero/gear/change-floats';
import type { CmdBattleHorseVO, CmdMonsterVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import type { ShowBattleHoreseInfo } from '../stable/horse-info';

/** Base class of the stable's tabs, which share the shown hero. */
export abstract class HorseTabProxy extends GameTabProxy {
  ShowBattleHoreseInfo: ShowBattleHoreseInfo | undefined;

  SetShowBattleHoreseInfo(info: ShowBattleHoreseInfo | undefined): void {
    this.ShowBattleHoreseInfo = info;
  }
}

export abstract class HorseTab<Proxy extends HorseTabProxy> extends GameTab<Proxy> {
  /** Copy of the hero's last record, to calculate what has changed. */
  private known: CmdMonsterVO | undefined;

  override enter(): void {
    this.listen(DI.CacheMgr.updated, 'CmdMonsterVO', this.followRider);
    this.followRider();
  }

  /** Shows the changes of the hero's attributes and power as floating texts. */
  protected followRider(): void {
    const rider = DI.CacheMgr.getCmdMonsterVO(this.shown.selectMonsterUniqueId);
    if (rider && rider.monsterUniqueId === this.known?.monsterUniqueId)
      showFloatingChanges(this.known, rider);
    this.known = Func.deepClone(rider);
  }

  protected get shown(): ShowBattleHoreseInfo {
    return this.proxy.ShowBattleHoreseInfo!;
  }

  /** Horse of the shown hero. */
  protected get ridden(): CmdBattleHorseVO | undefined {
    return DI.ModelMgr.ModelBattleHorse.getHeroBattleHorse(this.shown.selectMonsterUniqueId);
  }
}
