import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { stageArmy } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { hasReport, saveReport } from '#sandbox/battle/battle-archive';
import { isWon } from '#sandbox/battle/challenge';
import { getStage } from '#sandbox/battle/stage-battles';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';
import { armyOfBot, floorsOfBot } from './bots';
import type { Tower } from './tower';

/** A victory on a floor. */
interface Victory {
  playerId: Int64;
  /** Duration of the battle in milliseconds. */
  timeConsuming: number;
  power: number;
  battleId: string;
}

interface Records {
  fastest?: Victory;
  weakest?: Victory;
}

/** Records by server and stage. */
const records = sharedState('towerRecords', () => ({ floors: {} as Record<string, Records | undefined> }));
/** The player's fastest victory on each stage. */
const own = playerState('towerPasses', () => ({ stages: {} as Record<number, Victory | undefined> }));

function recordsOf({ world, serverId }: Player, stageRefId: number): Records | undefined {
  return records(world).floors[`${serverId}-${stageRefId}`];
}

/** Records a victory if it is the fastest or the one with the least power, and saves its report. */
export function recordVictory(player: Player, report: CmdBattleReportVO): void {
  const { world, serverId } = player;
  const { stageRefId, battleId, battleStartTime, battleEndTime, leftBattleInfo } = report;
  const pass: Victory = {
    playerId: player.id,
    timeConsuming: Number(battleEndTime) - Number(battleStartTime),
    power: Number(leftBattleInfo.power),
    battleId,
  };
  const { floors } = records(world);
  const key = `${serverId}-${stageRefId}`;
  const { fastest, weakest } = floors[key] ?? {};
  const { stages } = own(player);

  const mine = quicker(stages[stageRefId], pass);
  const best = {
    fastest: quicker(fastest, pass),
    weakest: weakest && weakest.power <= pass.power ? weakest : pass,
  };
  stages[stageRefId] = mine;
  floors[key] = best;
  if ([mine, best.fastest, best.weakest].includes(pass)) saveReport(world, report, 'towers');
}

const quicker = (former: Victory | undefined, pass: Victory): Victory =>
  former && former.timeConsuming <= pass.timeConsuming ? former : pass;

/** The records of a floor: of the server, and the player's own. */
export function bestVictoriesOf(player: Player, tower: Tower, stageRefId: number) {
  if (!recordsOf(player, stageRefId)) climbAsBots(player, tower, stageRefId);
  const { fastest, weakest } = recordsOf(player, stageRefId) ?? {};
  const tell = (pass: Victory | undefined) => pass && victoryInfo(player.world, tower, pass);
  return {
    fastestPass: tell(fastest),
    lowestPowerPass: tell(weakest),
    myPass: tell(own(player).stages[stageRefId]),
  };
}

function victoryInfo(world: World, { kind }: Tower, { playerId, ...pass }: Victory) {
  const holder = world.findPlayer(playerId);
  if (!holder) return undefined;
  // Only the climb tower's message contains the player's id, which opens the profile.
  const id = kind === 'climb' ? { playerId } : undefined;
  const { nickname, avatarId: avatarRefId } = holder.role;
  // Reports of old battles have been deleted.
  const battleId = hasReport(world, pass.battleId) ? pass.battleId : '';
  return { ...id, ...pass, battleId, nickname, avatarRefId };
}

/** Lets the strongest and the weakest bot set the first records of a floor. */
function climbAsBots(player: Player, tower: Tower, stageRefId: number): void {
  const { floor } = tower.floors.find(floor => floor.stageRefId === stageRefId)!;
  const climbers = botsOf(player.world, player.serverId)
    .filter(bot => floorsOfBot(bot, tower) >= floor)
    .sort((one, other) => one.role.power - other.role.power);
  const { fightType } = tower;
  const enemies = stageArmy(getStage(stageRefId));
  for (const bot of new Set([climbers[0], climbers.at(-1)])) {
    if (!bot) continue;
    const { world } = bot;
    const report = fight({
      left: armyOfBot(bot, tower),
      right: enemies,
      seed: world.random.below(2 ** 31),
      fightType,
      report: { stageRefId, battleId: String(world.newId()), battleStartTime: world.now },
    });
    if (isWon(bot, report)) recordVictory(bot, report);
  }
}
