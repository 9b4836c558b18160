import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { ShowBattleHoreseInfo } from './horse-info';

/** A tab of the screen about horses. All of them share whose horse is shown. */
export abstract class HorseTabProxy extends GameTabProxy {
  static override __cname = 'HorseTabProxy';

  ShowBattleHoreseInfo: ShowBattleHoreseInfo | undefined;

  SetShowBattleHoreseInfo(info: ShowBattleHoreseInfo | undefined): void {
    this.ShowBattleHoreseInfo = info;
  }
}

export abstract class HorseTab<Proxy extends HorseTabProxy> extends GameTab<Proxy> {
  static override __cname = 'HorseTab';

  protected get shown(): ShowBattleHoreseInfo {
    return this.proxy.ShowBattleHoreseInfo!;
  }

  /** The horse of the hero who is shown. */
  protected get ridden(): CmdBattleHorseVO | undefined {
    return DI.ModelMgr.ModelBattleHorse.getHeroBattleHorse(this.shown.selectMonsterUniqueId);
  }
}
