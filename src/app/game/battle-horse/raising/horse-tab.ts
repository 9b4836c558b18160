import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { floatChanges } from '#app/game/hero/gear/change-floats';
import type { CmdBattleHorseVO, CmdMonsterVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import type { ShowBattleHoreseInfo } from '../stable/horse-info';

/** A tab of the screen about horses. All of them share whose horse is shown. */
export abstract class HorseTabProxy extends GameTabProxy {
  ShowBattleHoreseInfo: ShowBattleHoreseInfo | undefined;

  SetShowBattleHoreseInfo(info: ShowBattleHoreseInfo | undefined): void {
    this.ShowBattleHoreseInfo = info;
  }
}

export abstract class HorseTab<Proxy extends HorseTabProxy> extends GameTab<Proxy> {
  /** The rider as the player has last been told of him. */
  private known: CmdMonsterVO | undefined;

  override enter(): void {
    this.listen(DI.CacheMgr.updated, 'CmdMonsterVO', this.followRider);
    this.followRider();
  }

  /** Tells what a change of his horse has done to a hero. */
  protected followRider(): void {
    const rider = DI.CacheMgr.getCmdMonsterVO(this.shown.selectMonsterUniqueId);
    if (rider && rider.monsterUniqueId === this.known?.monsterUniqueId) floatChanges(this.known, rider);
    this.known = Func.deepClone(rider);
  }

  protected get shown(): ShowBattleHoreseInfo {
    return this.proxy.ShowBattleHoreseInfo!;
  }

  /** The horse of the hero who is shown. */
  protected get ridden(): CmdBattleHorseVO | undefined {
    return DI.ModelMgr.ModelBattleHorse.getHeroBattleHorse(this.shown.selectMonsterUniqueId);
  }
}
