import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { isOwn } from '../hero-order';
import { type HeroKey, isSameHero } from './line-up';

/**
 * What a kind of battle changes about placing heroes. Most change nothing. Where friends lend heroes, or heroes stay
 * hurt after a battle, the mode says so in a file of its own, which is found by its name:
 *
 * ```ts
 * // mode-epic.ts
 * export default class EpicMode extends FormationMode {
 *   static override readonly teams = [FormationType.Epic];
 *   override readonly maxLent = 1;
 *
 *   override async load(): Promise<void> {
 *     const state = await DI.ModelMgr.ModelExpediton.CmdEpicPlayerMonsterReqMsg(false);
 *     this.lentHeroes = state?.friendSupport ?? [];
 *   }
 * }
 * ```
 *
 * There is one for as long as the editor shows such a team.
 */
export class FormationMode {
  static readonly teams: readonly number[] = [];

  /** The heroes that friends lend for these battles, … */
  lentHeroes: readonly CmdMonsterVO[] = [];
  /** … and how many of them may stand in the team. */
  readonly maxLent: number = 0;

  /** Asks the server for what the mode has to know. The team is shown afterwards. */
  async load(): Promise<void> {}

  /** How much of his life a hero has left, from 0 to 1; nothing where that plays no part. */
  getLife(_hero: CmdMonsterVO): number | undefined {
    return undefined;
  }

  isDead(hero: CmdMonsterVO): boolean {
    return this.getLife(hero) === 0;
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
