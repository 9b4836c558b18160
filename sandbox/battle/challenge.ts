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
import { saveReport } from './battle-archive';
import { type HpRatios, withHpRatios } from './hp-ratios';

export interface Challenge {
  /** The player's team that fights, a `refId` of `teamRef`, or another army in its place. */
  team: number | Army;
  /** Ids of the team's heroes that take part. Default: all. */
  fighters?: readonly Int64[];
  enemies: Army;
  /** Additional attributes for the player's team. */
  gains?: Army['gains'];
  /** HP ratios of the player's heroes. Default: full HP. */
  hpRatios?: HpRatios;
  fightType: enumBattleType;
  stageRefId?: number;
  /** Start in milliseconds, for a battle that follows another one. Default: now. */
  begins?: number;
  /** Reward to show for a victory. The caller has to give it to the player. */
  reward?: GoodsList;
  /** Stores the report until the event ends, see {@link saveReport}. */
  event?: string;
  /** Returns additional data for the result screen, see {@link extension}. */
  extend?(report: CmdBattleReportVO): CmdGameExtend;
}

/**
 * Simulates a battle of the player against any army and stores the report. The caller handles the result, including the
 * reward:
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
  saveReport(world, report, event);
  return report;
}

export function isWon({ id }: Player, { winPlayerId }: CmdBattleReportVO): boolean {
  return winPlayerId === id;
}

/** Returns the total damage of the player's team. */
export function damageOf({ statistics, leftBattleInfo }: CmdBattleReportVO): number {
  const own = statistics.filter(({ playerId }) => playerId === leftBattleInfo.playerInfo.playerId);
  return own.reduce((sum, { damage }) => sum + damage, 0);
}

/**
 * Packs a message into the generic extension field of another one:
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
