/*
 * Gives the team formation what is special about the endless trial: its team, the number of lent
 * heroes allowed in it and the health its heroes have left. One request in `load` answers for both
 * kinds of heroes, lent and own, and `getHpRatio` later looks them up in that answer.
 */
import { DI } from '#app/controller/di';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import { FormationMode } from '#app/game/hero/formation/formation-mode';
import { isSameHero } from '#app/game/hero/formation/line-up';
import type { CmdMonsterVO } from '#app/generated/messages';

/** Formation of the endless trial. Heroes don't recover before the next day. Friends lend some. */
export default class EndlessTrialMode extends FormationMode {
  static override readonly teams = [teamOfSupport[FriendSupportType.ENDLESS_TRIL]];

  override get maxLent(): number {
    return DI.Ref.findSetting('endlessTrialConfigRef', 'formationFriedSize') ?? 0;
  }

  private hurtHeroes: readonly CmdMonsterVO[] = [];

  override async load(): Promise<void> {
    await DI.Ref.preload('endlessTrialConfigRef');
    const team = 2;
    const state = await DI.ModelMgr.ModelGameCopyEndlessTrial.CmdEndlessTrialMonsterListReqMsg(team);
    this.lentHeroes = state?.friend ?? [];
    this.hurtHeroes = [...this.lentHeroes, ...(state?.self ?? [])];
  }

  override getHpRatio(hero: CmdMonsterVO): number {
    const state = this.hurtHeroes.find(hurt => isSameHero(hurt, hero));
    // A hero the answer doesn't name counts as unhurt, and so does any hero before `load` has
    // finished.
    if (!state) return 1;
    return state.dead ? 0 : state.nowHpRatio;
  }
}
