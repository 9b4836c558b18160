import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Component } from '#platform/ui/component';
import { isOwn } from '../hero-order';
import type { CompanionChoice } from './companion-choice';
import { type HeroKey, isSameHero } from './line-up';

/**
 * Why an action isn't possible. An empty text means that the player can see the reason; `undefined` means that the
 * action is possible.
 */
export type Refusal = string | undefined;

/**
 * Rules of a kind of battle for its formations. The defaults fit most battles. If friends lend heroes or wounds
 * persist, for example, add a file `formation-….ts` to the feature's folder. It is found by its name and bundled with
 * `app`:
 *
 * ```ts
 * // src/features/expedition/formation-epic.ts
 * export default class EpicMode extends FormationMode {
 *   static override readonly teams = [FormationType.Epic];
 *   override get maxLent() {
 *     return 1;
 *   }
 *
 *   override async load(): Promise<void> {
 *     const state = await DI.ModelMgr.ModelExpediton.CmdEpicPlayerMonsterReqMsg(false);
 *     this.lentHeroes = state?.friendSupport ?? [];
 *   }
 * }
 * ```
 *
 * The editor creates an instance whenever it opens such a team. For several teams that march at the same time, extend
 * `JoinedTeamsMode`.
 */
export class FormationMode {
  static readonly teams: readonly number[] = [];

  /** Heroes that friends lend for these battles. */
  lentHeroes: readonly CmdMonsterVO[] = [];
  /** Maximum number of lent heroes in the team. */
  get maxLent(): number {
    return 0;
  }

  /**
   * @param teamRefId - the team in the editor
   * @param onlyCamp - limits the team to heroes of this camp
   */
  constructor(
    protected readonly teamRefId = 0,
    readonly onlyCamp?: number,
  ) {}

  /** Requests data from the server before the team is shown. */
  async load(): Promise<void> {}

  // ---- Editor

  /** Teams that march together. The editor lists only these. */
  get listedTeams(): readonly number[] | undefined {
    return undefined;
  }

  /** Returns the title of such a team. */
  titleOf({ name }: RefRow<'teamRef'>): string {
    return name;
  }

  /** Page of 布阵类型 with additional elements for these teams, and the text behind the help button. */
  readonly page: string = '无';
  readonly help: NormalInfoType = NormalInfoType.WU_JINAG_BU_ZHEN;

  /** Updates that page. Called several times a second for countdowns. */
  showState(_com: Component): void {}

  /** Called when the button on that page is tapped. */
  use(): void {}

  /** Whether a team that was never saved starts as a copy of the main team. */
  get copiesMainTeam(): boolean {
    return this.teamRefId !== FormationType.main;
  }

  /** Whether an empty team can be saved. */
  readonly canBeEmpty: boolean = false;

  /** Whether each change is saved at once. */
  readonly savesAtOnce: boolean = false;

  /** Whether the player can fight from the editor while it lists several teams. */
  readonly canFight: boolean = false;

  /** Returns why the fight can't start. Called after the team is saved. */
  refuseFight(): Refusal {
    return undefined;
  }

  // ---- Heroes

  /** Returns a hero's remaining HP ratio from 0 to 1, or `undefined` if wounds don't persist in these battles. */
  getHpRatio(_hero: CmdMonsterVO): number | undefined {
    return undefined;
  }

  isDead(hero: CmdMonsterVO): boolean {
    return this.getHpRatio(hero) === 0;
  }

  /** Returns whether a hero belongs to another team that marches at the same time. */
  isElsewhere(_hero: CmdMonsterVO): boolean {
    return false;
  }

  /** Removes a hero from another team after a tap. Only defined where that is possible. */
  recall?(hero: CmdMonsterVO): Promise<void>;

  /** Returns whether a hero can join the team. */
  canMarch(hero: CmdMonsterVO): boolean {
    return this.isOfCamp(hero) && !this.isDead(hero) && !this.isElsewhere(hero);
  }

  /** Checks the hero's original camp. */
  private isOfCamp({ monsterRefId }: CmdMonsterVO): boolean {
    return !this.onlyCamp || DI.ModelMgr.ModelHero.getCampById(monsterRefId) === this.onlyCamp;
  }

  refuseJoining(hero: CmdMonsterVO): Refusal {
    return this.isDead(hero) || this.isElsewhere(hero) ? '' : undefined;
  }

  refuseLeaving(_hero: CmdMonsterVO): Refusal {
    return undefined;
  }

  refuseRelief(): Refusal {
    return undefined;
  }

  /** Beasts of other teams that march at the same time. */
  get takenBeasts(): readonly number[] {
    return [];
  }

  /**
   * For two teams that march together, returns both companions and the index of the edited team.
   *
   * @param companionOf - returns the beast or the beauty of a team
   */
  pairOf(_companionOf: (team: CmdFormationVO) => number): CompanionChoice[2] {
    return undefined;
  }

  /** Returns all heroes that can be listed. Heroes who are bound to another one can't fight. */
  getTlHeros(): CmdMonsterVO[] {
    return [...this.lentHeroes, ...DI.ModelMgr.ModelHero.getAllHeroNoFetter()];
  }

  /** Returns the hero of a saved slot, or `undefined` if he no longer exists. */
  findHero(place: HeroKey): CmdMonsterVO | undefined {
    if (isOwn(place)) return DI.ModelMgr.ModelHero.getInfoByUid(place.monsterUniqueId);
    return this.lentHeroes.find(hero => isSameHero(hero, place));
  }
}
