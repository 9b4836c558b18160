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
 * Why the player can't do something: what he is told. The text is empty where he sees the reason already; without one
 * he can.
 */
export type Refusal = string | undefined;

/**
 * What a kind of battle changes about placing heroes. Most change nothing. Where friends lend heroes, or heroes stay
 * hurt after a battle, a file `formation-….ts` in the feature's folder says so. It is found by its name and comes with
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
 * There is one for as long as the editor shows such a team. Teams that march at the same time extend
 * `JoinedTeamsMode`.
 */
export class FormationMode {
  static readonly teams: readonly number[] = [];

  /** The heroes that friends lend for these battles. */
  lentHeroes: readonly CmdMonsterVO[] = [];
  /** How many lent heroes may stand in the team. */
  get maxLent(): number {
    return 0;
  }

  /**
   * @param teamRefId - the one of its teams that the editor shows
   * @param onlyCamp - the camp that all heroes have to be of, if any
   */
  constructor(
    protected readonly teamRefId = 0,
    readonly onlyCamp?: number,
  ) {}

  /** Asks the server for what the mode has to know. The team is shown afterwards. */
  async load(): Promise<void> {}

  // ---- The editor

  /** The teams that march together. Who changes one of them changes between these alone. */
  get listedTeams(): readonly number[] | undefined {
    return undefined;
  }

  /** What such a team is called among them. */
  titleOf({ name }: RefRow<'teamRef'>): string {
    return name;
  }

  /** The page of 布阵类型 that has what only these teams need, and the text behind the help button. */
  readonly page: string = '无';
  readonly help: NormalInfoType = NormalInfoType.WU_JINAG_BU_ZHEN;

  /** Fills that page. Called several times a second, so that times run down. */
  showState(_com: Component): void {}

  /** What the key on that page does. */
  use(): void {}

  /** A team that was never set begins as the main team. */
  get beginsAsMain(): boolean {
    return this.teamRefId !== FormationType.main;
  }

  /** Whether the team can be saved with nobody in it. */
  readonly canBeEmpty: boolean = false;

  /** Whether the server hears of every change at once: nothing is lost when the player turns to another team. */
  readonly savesAtOnce: boolean = false;

  /** Whether the player can fight from here while he changes between these teams. */
  readonly canFight: boolean = false;

  /** Asked when the team is saved and the player wants to fight. */
  refuseFight(): Refusal {
    return undefined;
  }

  // ---- Heroes

  /** How much of his life a hero has left, from 0 to 1; nothing where that plays no part. */
  getLife(_hero: CmdMonsterVO): number | undefined {
    return undefined;
  }

  isDead(hero: CmdMonsterVO): boolean {
    return this.getLife(hero) === 0;
  }

  /** Whether a hero marches with another team at the same time. */
  isElsewhere(_hero: CmdMonsterVO): boolean {
    return false;
  }

  /** Takes such a hero out of the other team, where a tap does that. */
  recall?(hero: CmdMonsterVO): Promise<void>;

  /** Whether a hero can stand in the team at all. */
  canMarch(hero: CmdMonsterVO): boolean {
    return this.isOfCamp(hero) && !this.isDead(hero) && !this.isElsewhere(hero);
  }

  /** What counts is the camp of his kind, not the one that he has changed to. */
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

  /** The divine beasts that stand behind other teams at the same time. */
  get takenBeasts(): readonly number[] {
    return [];
  }

  /**
   * Where two teams march together: those who stand behind both, and which team is shown. Pickers then show whom the
   * other one has.
   *
   * @param companionOf - gives the beast or the beauty of a team
   */
  pairOf(_companionOf: (team: CmdFormationVO) => number): CompanionChoice[2] {
    return undefined;
  }

  /** Everybody whom the player can place: whoever is bound to another hero can't march. */
  getTlHeros(): CmdMonsterVO[] {
    return [...this.lentHeroes, ...DI.ModelMgr.ModelHero.getAllHeroNoFetter()];
  }

  /** Who stands on a place of a saved team; nobody when he is gone meanwhile. */
  findHero(place: HeroKey): CmdMonsterVO | undefined {
    if (isOwn(place)) return DI.ModelMgr.ModelHero.getInfoByUid(place.monsterUniqueId);
    return this.lentHeroes.find(hero => isSameHero(hero, place));
  }
}
