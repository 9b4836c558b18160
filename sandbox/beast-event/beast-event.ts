/*
 * Answers the requests of a beast event by passing them to the event's tables: a dice board, a
 * treasure cave and several lists of boxes. Most handlers go through `at`, which finds the running
 * event and returns the table together with the player's context, or refuses. Code that also runs
 * without a request for the event checks for a run first, so that it stays silent instead of
 * refusing. Progress lives in the contexts, while the class itself holds only the rules that tell
 * the two events apart.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { KyLinBoxType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { armyOf, stageArmy } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { hasReport, saveReport } from '#sandbox/battle/battle-archive';
import type { BattleKind } from '#sandbox/battle/battle-kinds';
import { getStage } from '#sandbox/battle/stage-battles';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import type { ActivityType } from '#sandbox/events/activities';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { EventTasks } from '#sandbox/events/event-tasks';
import { eventTable, type Kind } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { awaken } from '#sandbox/pet/handlers-illusions';
import { DiceBoard } from './dice-board';
import { TreasureCave } from './treasure-cave';

/** Differences between the two events. */
interface BeastRules {
  type: ActivityType;
  /** Table names. */
  tables: Readonly<Record<'board' | 'cave' | 'spirit' | 'tasks' | 'lines' | 'array', string>>;
  /**
   * Price and gift of a single waking, which players can repeat to gain points for the spirit
   * boxes.
   */
  waking: { cost: Goods; gift: Goods };
  /** The illusion that the player gets with the last spirit box. */
  illusion: number;
}

/** Ids of the demo battles that show the beast's skill, by activity. */
const shows = sharedState('beastShows', () => ({}) as Record<string, string>);
const showLevel = 80;

/**
 * Shared implementation of the two events around divine beasts, which differ in their messages and tables. All requests
 * are refused while the event isn't running.
 */
export class BeastEvent {
  constructor(private readonly rules: BeastRules) {}

  /**
   * Finds a table of the running event by its role in the rules. `kind` is the class of the table
   * and determines the type of the result.
   */
  private at<Table extends EventTable>(
    player: Player,
    table: keyof BeastRules['tables'],
    kind: Kind<Table>,
  ): [table: Table, context: EventContext] {
    const { type, tables } = this.rules;
    // The run is looked up for each call, so handlers notice the end of the event without being
    // told.
    const { id: activityId } = runOfType(player.world, type) ?? refuse('活动已结束');
    return eventTable(player, { activityId, jsonName: tables[table] }, kind);
  }

  // ---- Board

  readonly board = (player: Player) => {
    const [board, context] = this.at(player, 'board', DiceBoard);
    return board.info(context);
  };

  readonly roll = (player: Player, { diceType, number }: { diceType: number; number: number }) => {
    const [board, context] = this.at(player, 'board', DiceBoard);
    return board.roll(context, diceType, number);
  };

  readonly buyGoldDie = (player: Player) => {
    const [board, context] = this.at(player, 'board', DiceBoard);
    return board.buyGoldDie(context);
  };

  readonly guards = (_player: Player, { stageRefId }: { stageRefId: number }) => ({
    monsters: stageArmy(getStage(stageRefId)).heroes.map(({ hero }) => hero),
  });

  /**
   * Returns the rules for battles on the board.
   *
   * @param tell called after a victory with all stages that the player has won so far
   */
  battles(tell?: (player: Player, winStageRefIds: readonly number[]) => void): BattleKind {
    return {
      team: FormationType.main,
      // Runs before the battle and refuses stages that the player's field doesn't allow.
      check: (player, { stageRefId }) => {
        const [board, context] = this.at(player, 'board', DiceBoard);
        board.checkFight(context, stageRefId);
      },
      // The first victory over a stage gives its first reward, and later ones give the regular
      // reward. This must be asked before `won` records the stage, otherwise the first victory
      // would already count as a repeated one.
      reward: (player, { stageRefId, firstReward = [], reward = [] }) => {
        const [board, context] = this.at(player, 'board', DiceBoard);
        return board.isWon(context, stageRefId) ? reward : firstReward;
      },
      won: (player, { stageRefId }) => {
        // The event may end while the client plays the replay.
        if (!runOfType(player.world, this.rules.type)) return;
        const [board, context] = this.at(player, 'board', DiceBoard);
        // The victory is recorded before `tell` is called, so the list already includes this
        // stage.
        const won = board.win(context, stageRefId);
        tell?.(player, won);
      },
    };
  }

  // ---- Treasure cave

  readonly cave = (player: Player) => {
    const [cave, context] = this.at(player, 'cave', TreasureCave);
    return cave.info(context);
  };

  readonly wish = (player: Player, { refId }: { refId: number }) => {
    const [cave, context] = this.at(player, 'cave', TreasureCave);
    // A refused choice ends the request here, and the previous wish stays.
    cave.choose(context, refId);
    return { groupList: cave.treasures(context) };
  };

  readonly draw = (player: Player) => {
    const [cave, context] = this.at(player, 'cave', TreasureCave);
    // The order of the properties matters: the draw marks the treasure as taken before the list is
    // read, so the client sees it as drawn in the same answer.
    return { reward: player.gain(cave.draw(context)), groupList: cave.treasures(context) };
  };

  readonly refill = (player: Player) => {
    const [cave, context] = this.at(player, 'cave', TreasureCave);
    return cave.refill(context);
  };

  // ---- Spirit

  readonly spirit = (player: Player) => {
    const [boxes, context] = this.at(player, 'spirit', EventTasks);
    const accumulate = statesOf(boxes, context, KyLinBoxType.KyLinZhenLing_Accumulate);
    return { number: boxes.paymentProgress(context).number, accumulate };
  };

  readonly wake = (player: Player) => {
    // Called only for its refusal. It has to come before the payment, or players could pay after
    // the end of the event.
    this.at(player, 'spirit', EventTasks);
    const { cost, gift } = this.rules.waking;
    player.pay(cost);
    // No points are added here. The boxes get their number from the progress of their own task
    // type.
    return { reward: player.gain(gift) };
  };

  /** Unlocks the illusion when the player has reached all boxes. Must be called in `afterRequest`. */
  followSpirit(player: Player): void {
    // `at` would refuse without a run, and this method follows requests that may have nothing to
    // do with the event.
    if (!runOfType(player.world, this.rules.type)) return;
    const [boxes, context] = this.at(player, 'spirit', EventTasks);
    // A status of 2 or 3 means reached, whether the box is claimed or not. With the states 3, 2, 2
    // and 1 the illusion stays locked, and with 3, 2, 2 and 2 it is unlocked. The condition
    // remains true afterwards, so later calls awaken it again.
    if (boxes.records(context).every(({ status }) => status! > 1)) awaken(player, this.rules.illusion);
  }

  /** Returns the report of a demo battle with the beast's skill. */
  readonly show = ({ world }: Player) => {
    const { type, illusion } = this.rules;
    const known = shows(world)[type];
    // The battle is fought once for each world and activity and then reused. If its report is no
    // longer in the archive, a new battle replaces it.
    if (known && hasReport(world, known)) return { reportId: known };
    const heroes = rows('monsterRef').rows.filter(({ initialStar }) => initialStar === 5);
    // Five heroes in table order. The teams start at 0 and 5, so they share no row.
    const team = (from: number) => heroes.slice(from, from + 5).map(({ refId }) => refId);
    const beast = { refId: rows('magicCubeRef').rows[0].refId, skillLevel: 1, illusionRefId: illusion };
    const report = fight({
      left: armyOf(team(0), { playerId: 1, name: '神兽', level: showLevel, beast }),
      right: armyOf(team(5), { name: '妖邪', level: showLevel }),
      seed: world.random.below(2 ** 31),
      fightType: enumBattleType.kyLin,
      report: { battleId: String(world.newId()), battleStartTime: world.now },
    });
    saveReport(world, report, `${type} show`);
    // Remembered only after the report is saved, so that the id leads to a report in the archive.
    shows(world)[type] = report.battleId;
    return { reportId: report.battleId };
  };

  // ---- Array, and boxes of all pages

  /** Returns the sum of the tables' badges, or 0 while the event isn't running. */
  unclaimedCount(player: Player, ...tables: (keyof BeastRules['tables'])[]): number {
    // Badges are also counted outside the event, where a refusal from `at` would be wrong.
    if (!runOfType(player.world, this.rules.type)) return 0;
    const waiting = tables.map(name => {
      // The base class is enough here, since each kind of table counts its own rewards: the board
      // its common dice, the cave its affordable draws.
      const [table, context] = this.at(player, name, EventTable);
      return table.unclaimedCount(context);
    });
    return waiting.reduce((sum, number) => sum + number, 0);
  }

  readonly array = (player: Player) => {
    // Lines and points have separate tables, and each needs its own context. The number in the
    // answer comes from the point boxes.
    const [lines, atLines] = this.at(player, 'lines', EventTasks);
    const [boxes, context] = this.at(player, 'array', EventTasks);
    return {
      number: boxes.paymentProgress(context).number,
      additional: statesOf(lines, atLines, KyLinBoxType.KyLinZhiZhen_Additional),
      accumulate: statesOf(boxes, context, KyLinBoxType.KyLinZhiZhen_Accumulate),
    };
  };

  readonly takeBox = (player: Player, { refId, type }: { refId: number; type: number }) => {
    const { KyLinZhiZhen_Additional, KyLinZhiZhen_Accumulate } = KyLinBoxType;
    // Maps the box type of the request to a table. Types other than these two find no name and
    // fall back to the spirit boxes.
    const names = { [KyLinZhiZhen_Additional]: 'lines', [KyLinZhiZhen_Accumulate]: 'array' } as const;
    const [boxes, context] = this.at(player, names[type as keyof typeof names] ?? 'spirit', EventTasks);
    // Taking the box comes first and refuses if it is claimed or not reached yet, so nothing is
    // gained in these cases.
    return { reward: player.gain(boxes.take(context, refId)) };
  };
}

/** Boxes use the same states as tasks: 1 is open, 2 claimable, 3 claimed. */
const statesOf = (boxes: EventTasks, context: EventContext, type: KyLinBoxType) =>
  boxes.records(context).map(({ taskRefId: id, status: state }) => ({ id, type, state }));
