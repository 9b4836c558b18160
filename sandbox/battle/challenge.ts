import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO, CmdGameExtend } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Body, MessageName, Messages } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { encode, withDefaults } from '#sandbox/core/wire';
import type { GoodsList } from '#sandbox/economy/goods';
import { countAction } from '#sandbox/task/actions';
import { playerArmy } from './armies';
import type { Army } from './army';
import { fight } from './battle';
import { keepReport } from './battle-archive';
import { type HpRatios, withHpRatios } from './hp-ratios';

export interface Challenge {
  /** The player's team that fights: a `refId` of `teamRef`. Or whoever else follows him. */
  team: number | Army;
  /** Which of its heroes fight, where not all of them do. */
  fighters?: readonly Int64[];
  enemies: Army;
  /** What helps the player's team in this battle. */
  gains?: Army['gains'];
  /** What its heroes have left of their lives, if they have fought before. */
  hpRatios?: HpRatios;
  /** An `enumBattleType`. */
  fightType: enumBattleType;
  /** Where there is one. */
  stageRefId?: number;
  /** When it begins, where it follows another one: in milliseconds. */
  begins?: number;
  /** What a victory brings. */
  reward?: GoodsList;
  /** Keeps the report as long as the event lasts, see {@link keepReport}. */
  event?: string;
  /** What else the result tells, see {@link extension}. */
  extend?(report: CmdBattleReportVO): CmdGameExtend;
}

/**
 * Lets one of a player's teams fight anybody, and keeps the report for those who want to see the battle again. What
 * comes of it is up to the caller, the reward included:
 *
 * ```ts
 * CmdLadderBattleCSReqMsg(player, { playerId }) {
 *   const enemies = defendingArmy(player.world.getPlayer(playerId), FormationType.Ladder);
 *   const report = challenge(player, { team: FormationType.Ladder, enemies, fightType: enumBattleType.ladder, reward });
 *   if (isWon(player, report)) player.gain(reward);
 *   return { report };
 * },
 * ```
 */
export function challenge(player: Player, options: Challenge): CmdBattleReportVO {
  const { team, fighters, enemies, gains, hpRatios = {}, fightType, stageRefId, reward = [] } = options;
  const { world } = player;
  const { event, extend, begins = world.now } = options;
  const army = typeof team === 'number' ? playerArmy(player, team, fighters) : team;
  const own = withHpRatios(army, hpRatios);
  if (!own.heroes.some(({ location }) => location)) refuse('上阵武将已全部阵亡');
  const report = fight({
    left: { ...own, gains },
    right: enemies,
    seed: world.random.below(2 ** 31),
    fightType,
    report: { stageRefId, battleId: String(world.newId()), battleStartTime: begins },
  });
  if (isWon(player, report)) {
    const tlCmdGoods: readonly Goods[] = [reward].flat();
    report.cmdBattleReward = withDefaults('CmdBattleReward', { playerId: player.id, reward: { tlCmdGoods } });
  }
  report.cmdGameExtend = extend?.(report) ?? null;
  countAction(player, `battle ${fightType}`);
  keepReport(world, report, event);
  return report;
}

export function isWon({ id }: Player, { winPlayerId }: CmdBattleReportVO): boolean {
  return winPlayerId === id;
}

/** How much harm the player's team has done. */
export function damageOf({ statistics, leftBattleInfo }: CmdBattleReportVO): number {
  const own = statistics.filter(({ playerId }) => playerId === leftBattleInfo.playerInfo.playerId);
  return own.reduce((sum, { damage }) => sum + damage, 0);
}

/**
 * A message inside of another one:
 *
 * ```ts
 * extend: report => extension('CmdBattleExtendGuildBoss', { totalDamage: damageOf(report) }),
 * ```
 */
export function extension<Name extends MessageName>(
  name: Name,
  message: Body<Messages[Name]>,
): CmdGameExtend {
  return { clazzName: name, message: encode(name, message) };
}
