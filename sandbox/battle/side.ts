/*
 * Builds one army's state for a battle: its fighters and the helpers behind them. The constructor
 * gathers all bonuses first, creates the fighters with them, and then the helpers, which need the
 * finished list of fighters. During the battle, `reinforce` brings waiting fighters onto the
 * field, and the getters tell whether anyone is there or still to come. The message getters turn
 * the current state into report data.
 */
import type { CampType } from '#app/enum/fight';
import { CmdMaidTeamType, CmdStatisticsObjType } from '#app/generated/enums';
import type { CmdBattleInfo, CmdMaidInfo, CmdSkyBookInfo, CmdSkyBookPloyInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { findRow, rows } from '#sandbox/core/tables';
import type { Army } from './army';
import { arrayGains } from './array-gains';
import { campGains } from './camp-gains';
import { Companion } from './companion';
import { Fighter } from './fighter';
import { FighterStatistics } from './fighter-statistics';
import { reliefGains } from './relief-gains';

/** A helper behind the army, and its skill. */
export interface Helper {
  /**
   * Acts for the helper and keeps statistics of its own, apart from those of the fighters.
   */
  actor: Companion;
  skillId: number;
}

export interface Ploy extends Helper {
  message: CmdSkyBookPloyInfo;
}

/** Value of `type` for a beast's skill itself. Other rows are bonuses to it. */
const ownSkill = 1;

/** One side during a battle. */
export class Side {
  readonly fighters: readonly Fighter[];
  readonly beauties: readonly CmdMaidInfo[];
  readonly beast: Helper | undefined;
  /** Several beauties act as one helper. */
  readonly beauty: Helper | undefined;
  readonly ploys: readonly Ploy[];

  /** @param firstId id of the first fighter; the others follow */
  constructor(
    readonly camp: CampType,
    readonly army: Army,
    firstId: number,
    enemy: Army,
  ) {
    const { playerId, heroes, beauties = [] } = army;
    // Collected once for the whole army and shared by its fighters. The array's bonus also depends
    // on the enemy.
    const gains = [
      ...campGains(army),
      ...reliefGains(army),
      ...arrayGains(army, enemy),
      ...(army.gains ?? []),
    ];
    this.fighters = heroes.map((entry, index) => {
      // With `firstId` 6, three heroes get the ids 6, 7 and 8.
      const id = firstId + index;
      const statistics = new FighterStatistics({ playerId, camp, id, refId: entry.hero.monsterRefId });
      return new Fighter(id, camp, entry, statistics, gains);
    });
    const { main, assist } = CmdMaidTeamType;
    // The first beauty is the main one, the others assist. Sites count from 0, ids from 1.
    this.beauties = beauties.map((beauty, site) => {
      return { ...beauty, site, type: site ? assist : main, id: site + 1 };
    });
    // Has to follow the fighters, since `helper` hands them to each companion.
    this.beast = this.findBeast();
    this.beauty = this.findBeauty();
    this.ploys = this.findPloys();
  }

  /**
   * Heroes without a location don't count. Those still waiting to join do, so a side with an empty
   * field may not be beaten yet.
   */
  get isBeaten(): boolean {
    return this.fighters.every(({ location, hasFallen }) => !location || hasFallen);
  }

  get isFieldEmpty(): boolean {
    return !this.fighters.some(({ isFighting }) => isFighting);
  }

  /** Adds the fighters that join in this round, and returns them. If the field is empty, the next one joins early. */
  reinforce(round: number): Fighter[] {
    // A hero due in round 2 waits during round 1, unless the field is empty: then the first one
    // waiting joins alone. Heroes without a round are due at once. Setting `arrival` keeps a
    // fighter from being returned again.
    const waiting = this.fighters.filter(({ arrival, location }) => location && arrival === undefined);
    const due = waiting.filter(({ entry }) => (entry.round ?? 0) <= round);
    const coming = !due.length && this.isFieldEmpty ? waiting.slice(0, 1) : due;
    for (const fighter of coming) fighter.arrival = round;
    return coming;
  }

  get message(): Body<CmdBattleInfo> {
    const { playerId, name, server, teamRefId = 0, power = 0, reliefCamp, beast, array } = this.army;
    return {
      teamRefId,
      power,
      playerInfo: { playerId, name, reliefCamp, serverId: server?.id, serverName: server?.name },
      monsterInfo: this.fighters.map(({ message }) => message),
      magicCube: beast && {
        magicCubeId: beast.refId,
        magicSkillLevel: beast.skillLevel,
        magicCubeIllusionRefId: beast.illusionRefId,
        id: 1,
      },
      maidInfo: [...this.beauties],
      skyBookInfo: this.skyBookMessage,
      tacticalInfo: array,
    };
  }

  /** The sky book's current state. */
  get skyBookMessage(): Body<CmdSkyBookInfo> | undefined {
    // Copies each message, so that later changes to a ploy don't alter a message that was already
    // built.
    const ploy = this.ploys.map(({ message }) => ({ ...message }));
    return ploy.length ? { refId: 1, camp: this.camp, ploy } : undefined;
  }

  private findBeast(): Helper | undefined {
    const { beast } = this.army;
    const skills = beast && rows('magicCubeSkillExtraEffectRef').where('magicCubeRef', beast.refId);
    // Narrows the rows by beast, level and type. If no row is left, the beast doesn't act.
    const skill = skills?.where('skillLevel', beast!.skillLevel)?.where('type', ownSkill)?.rows[0];
    return skill && this.helper(skill.skillRefId!, CmdStatisticsObjType.MagicCube, 1, beast!.refId);
  }

  private findBeauty(): Helper | undefined {
    const { beauties = [] } = this.army;
    const [first] = beauties;
    const skills = first && rows('maidSkillRef').where('refId', first.refId);
    const skill = skills?.where('skillLevel', first.skillLevel)?.rows[0];
    // The first beauty determines the skill: her own if she is alone, the assist skill if there
    // are more.
    const skillId = beauties.length > 1 ? skill?.assistSkillRefId : skill?.skillRefId;
    return skillId ? this.helper(skillId, CmdStatisticsObjType.Maid, 1, first.refId) : undefined;
  }

  private findPloys(): Ploy[] {
    const { ploys = [] } = this.army;
    return ploys.map(({ refId, star }, index) => {
      const site = index + 1;
      // `star` is the index into the skill list, and the first number of that entry is the skill.
      const skillId = findRow('skyBookPloyRef', refId)!.skill[star][0];
      return {
        ...this.helper(skillId, CmdStatisticsObjType.Skybook, site, refId),
        // One stratagem is used per round, in the order of their slots.
        message: { refId, star, site, firstRound: site, releaseRound: 0, id: site },
      };
    });
  }

  private helper(skillId: number, type: CmdStatisticsObjType, id: number, refId: number): Helper {
    const { camp, fighters, army } = this;
    // Ids start at 1 for each sort of helper, so `type` is needed to tell their statistics apart.
    const statistics = new FighterStatistics({ playerId: army.playerId, camp, id, refId }, type);
    return { skillId, actor: new Companion(camp, fighters, statistics) };
  }
}
