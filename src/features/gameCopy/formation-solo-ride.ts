import { DI } from '#app/controller/di';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import { FormationMode } from '#app/game/hero/formation/formation-mode';
import { isLent } from '#app/game/hero/hero-order';
import type { CmdExpeditionMonsterInfo, CmdMonsterVO } from '#app/generated/messages';

/** Formation of the solo ride. Heroes don't recover before the next day. A friend lends one. */
export default class SoloRideMode extends FormationMode {
  static override readonly teams = [teamOfSupport[FriendSupportType.EXPEDITION]];

  override get maxLent(): number {
    return DI.Ref.findSetting('expeditionConfigRef', 'formationFriedSize') ?? 0;
  }

  private states: readonly CmdExpeditionMonsterInfo[] = [];

  override async load(): Promise<void> {
    await DI.Ref.preload('expeditionConfigRef');
    const answer = await DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionPlayerMonsterReqMsg();
    this.lentHeroes = answer?.friendSupport ?? [];
    this.states = answer?.info ?? [];
  }

  /** `assistBattle` marks lent heroes, whose ids may equal those of the player's own. */
  override getHpRatio(hero: CmdMonsterVO): number {
    const state = this.states.find(({ monsterUniqueId, assistBattle }) => {
      return monsterUniqueId === hero.monsterUniqueId && assistBattle === isLent(hero);
    });
    return (state?.nowHpRatio ?? 100) / 100;
  }
}
