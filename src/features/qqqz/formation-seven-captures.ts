/*
 * Sets the rules for editing two teams that fight one battle. A hero's type, not the single hero,
 * is what the teams can't share, so `hasKindElsewhere` backs both the filter for marching and the
 * refusal to join. Teams may be saved empty, but `refuseFight` then blocks the battle.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CompanionChoice } from '#app/game/hero/formation/companion-choice';
import type { Refusal } from '#app/game/hero/formation/formation-mode';
import { JoinedTeamsMode } from '#app/game/hero/formation/joined-teams-mode';
import { LineUp } from '#app/game/hero/formation/line-up';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

const { qiqinqizong_1: first, qiqinqizong_2: second } = FormationType;

/** Two teams that fight the king together. Each type of hero can be in only one of them. */
export default class SevenCapturesMode extends JoinedTeamsMode {
  static override readonly teams = [first, second];

  override readonly canBeEmpty = true;
  override readonly canFight = true;
  override readonly savesAtOnce = true;

  override titleOf({ refId }: RefRow<'teamRef'>): string {
    return refId === first ? '第一队' : '第二队';
  }

  /**
   * True just for the first team; copying into the second as well would put the same types in
   * both.
   */
  override get copiesMainTeam(): boolean {
    return this.teamRefId === first;
  }

  override refuseFight(): Refusal {
    return this.savedTeams.some(({ monsters }) => !monsters.length) ? '阵容不能为空' : undefined;
  }

  /** Excludes heroes whose type is in the other team. */
  override canMarch(hero: CmdMonsterVO): boolean {
    return super.canMarch(hero) && !this.hasKindElsewhere(hero);
  }

  override refuseJoining(hero: CmdMonsterVO): Refusal {
    return this.hasKindElsewhere(hero) ? '已上阵同类武将' : undefined;
  }

  private hasKindElsewhere({ monsterRefId }: CmdMonsterVO): boolean {
    const { ModelHero } = DI.ModelMgr;
    // Skips the team being edited, so a hero doesn't conflict with its own place.
    const others = this.savedTeams.filter(({ teamRefId }) => teamRefId !== this.teamRefId);
    // Relief heroes count too. `flat` accepts one relief or a list, and a team without relief adds
    // nothing.
    const places = others.flatMap(({ monsters, relief }) => [...monsters, relief?.monster ?? []].flat());
    // Places hold unique ids, so each is resolved to its hero first. Two copies of one type have
    // different unique ids but still conflict.
    return places.some(place => ModelHero.getInfoByUid(place.monsterUniqueId)?.monsterRefId === monsterRefId);
  }

  override async recall(hero: CmdMonsterVO): Promise<void> {
    // The hero's team may not be the one being edited, so it is looked up. The hero's slot is then
    // emptied and that whole team saved.
    const team = this.savedTeams.find(({ teamRefId }) => teamRefId === this.teamOf(hero));
    if (!team) return;
    const lineUp = new LineUp(team, team.monsters, place => this.findHero(place));
    lineUp.put(undefined, lineUp.slotOf(hero));
    if (await DI.ModelMgr.ModelHero.saveTeam(lineUp.toRecord(), lineUp.power)) DI.showTipFW('保存成功');
  }

  /** The pickers show the other team's companions instead, see `pairOf`. */
  override get takenBeasts(): readonly number[] {
    return [];
  }

  override pairOf(companionOf: (team: CmdFormationVO) => number): CompanionChoice[2] {
    const [one, other] = this.savedTeams.map(companionOf);
    // The last item is the position of the edited team in the pair: 0 for the first, 1 for the
    // second.
    return [one, other, this.teamRefId === first ? 0 : 1];
  }
}
