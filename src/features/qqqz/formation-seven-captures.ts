import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CompanionChoice } from '#app/game/hero/formation/companion-choice';
import type { Refusal } from '#app/game/hero/formation/formation-mode';
import { JoinedTeamsMode } from '#app/game/hero/formation/joined-teams-mode';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

const { qiqinqizong_1: first, qiqinqizong_2: second } = FormationType;

/** The two teams that march against the king together. No kind of hero stands in both. */
export default class SevenCapturesMode extends JoinedTeamsMode {
  static override readonly teams = [first, second];

  override readonly canBeEmpty = true;
  override readonly canFight = true;
  override readonly savesAtOnce = true;

  override titleOf({ refId }: RefRow<'teamRef'>): string {
    return refId === first ? '第一队' : '第二队';
  }

  override get beginsAsMain(): boolean {
    return this.teamRefId === first;
  }

  override refuseFight(): Refusal {
    return this.savedTeams.some(({ monsters }) => !monsters.length) ? '阵容不能为空' : undefined;
  }

  /** Neither he himself nor another one of his kind can march here then. */
  override isElsewhere(hero: CmdMonsterVO): boolean {
    const { ModelHero } = DI.ModelMgr;
    const others = this.savedTeams.filter(({ teamRefId }) => teamRefId !== this.teamRefId);
    const places = others.flatMap(({ monsters, relief }) => [...monsters, relief?.monster ?? []].flat());
    return places.some(
      ({ monsterUniqueId }) => ModelHero.getInfoByUid(monsterUniqueId)?.monsterRefId === hero.monsterRefId,
    );
  }

  override refuseJoining(hero: CmdMonsterVO): Refusal {
    if (super.isElsewhere(hero)) return '该武将已在另一队上阵';
    return this.isElsewhere(hero) ? '已上阵同类武将' : undefined;
  }

  /** Pickers show them all, see `pairOf`. */
  override get takenBeasts(): readonly number[] {
    return [];
  }

  override pairOf(companionOf: (team: CmdFormationVO) => number): CompanionChoice[2] {
    const [one, other] = this.savedTeams.map(companionOf);
    return [one, other, this.teamRefId === first ? 0 : 1];
  }
}
