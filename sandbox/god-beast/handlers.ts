/*
 * Sets up the activity `kylin` on top of the shared beast event. `activities` fills its tables
 * with rows and rule objects such as the dice board and the treasure cave, and `beast` is told the
 * names of those tables. Requests pass through `of`, which checks the activity's id, calls a
 * method of `beast` and adds the id to the answer. Prices and limits come from shared constants,
 * so that the settings and the rules agree.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { GodBeastRefName } from '#features/godBeast/table-names';
import {
  arrayBoxes,
  arrayTaskRows,
  boardFields,
  drawCost,
  freePack,
  goldDice,
  huntPrizes,
  lineBoxes as lineRows,
  refills,
  spiritBoxes,
  treasurePacks,
  wakingCost,
  wakingGift,
} from '#ref/shared/beast-event';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { BeastEvent } from '#sandbox/beast-event/beast-event';
import { DiceBoard } from '#sandbox/beast-event/dice-board';
import { arrayTasksDone, lineBoxes, pointBoxes } from '#sandbox/beast-event/tables';
import { TreasureCave } from '#sandbox/beast-event/treasure-cave';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { type Activities, buttonSettings, checkActivity } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { tasks } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';
import type { TaskProgress } from '#sandbox/task/progress';

const firstStage = 61_000_001;
/**
 * Used twice: as the setting `bossId` and as an option of the dice board. Both have to name the
 * same stage.
 */
const boss = 61_000_006;
const illusion = 1100106;
/**
 * Goes into the setting `lotteryDayCount` and into the treasure cave, so the number in the
 * settings is also the one that the cave works with.
 */
const dayLimit = 100;
const daily = 1;

/**
 * The same rows feed the task table and the progress below. Separate calls with different
 * arguments would let the two drift apart.
 */
const arrayTasks = arrayTaskRows(1, 0);
/**
 * Links three places: the progress is registered under this key, and the boxes for lines and for
 * points refer to it. A different spelling in one of them would break the link.
 */
const arrayTaskType = 'godBeastTasks';

export const taskProgress: TaskProgress = { [arrayTaskType]: arrayTasksDone(arrayTasks) };

/**
 * The key `kylin` has to match the `type` of `beast` and the name that `of` checks.
 */
export const activities: Activities = {
  kylin: {
    name: '神兽驱邪',
    ...scheduleOf('godbeast'),
    tables: {
      [GodBeastRefName.GodBeastConfigRef]: [
        ...buttonSettings('godbeast', '活动_神兽'),
        { key: 'buySpecialDiceConsume', value: goldDice },
        { key: 'bossId', value: boss },
        { key: 'lotteryConsume', value: [drawCost] },
        { key: 'lotteryRestConsume', value: refills },
        { key: 'lotteryDayCount', value: dayLimit },
        { key: 'activationConsume', value: [wakingCost] },
        { key: 'petSkinId', value: illusion },
        { key: 'propDesc', value: '真灵苏醒后，神兽可幻化为“辟邪”' },
      ],
      [GodBeastRefName.GodBeastExplorekRef]: new DiceBoard(boardFields(firstStage), { boss, goldDice }),
      [GodBeastRefName.GodBeastLotteryRef]: new TreasureCave(huntPrizes, {
        cost: drawCost,
        refills,
        dayLimit,
      }),
      [GodBeastRefName.GodBeastSkinRef]: pointBoxes(spiritBoxes, 'CmdActivityKyLinZhenLingActivationReqMsg'),
      [GodBeastRefName.GodBeastTaskRef]: tasks(arrayTasks),
      [GodBeastRefName.GodBeastTaskAdditionRef]: lineBoxes(lineRows, arrayTaskType),
      [GodBeastRefName.GodBeastTaskAccumulateRef]: pointBoxes(arrayBoxes, arrayTaskType),
      [GodBeastRefName.GodBeastRechargeRef]: packs([
        { refId: 1, name: '每日神兽赠礼', count: 1, buyType: daily, reward: freePack },
        ...treasurePacks(2),
      ]),
    },
  },
};

/**
 * The names under `tables` are keys of the tables above. A table that is renamed or replaced there
 * must be changed here too.
 */
const beast = new BeastEvent({
  type: 'kylin',
  tables: {
    board: GodBeastRefName.GodBeastExplorekRef,
    cave: GodBeastRefName.GodBeastLotteryRef,
    spirit: GodBeastRefName.GodBeastSkinRef,
    tasks: GodBeastRefName.GodBeastTaskRef,
    lines: GodBeastRefName.GodBeastTaskAdditionRef,
    array: GodBeastRefName.GodBeastTaskAccumulateRef,
  },
  waking: { cost: wakingCost, gift: wakingGift },
  illusion,
});

export const battles: BattleKinds = { [enumBattleType.ActGodBeast]: beast.battles() };

/**
 * Runs after requests of the player, so the spirit is also followed up when the request had
 * nothing to do with this activity.
 */
export function afterRequest(player: Player): void {
  beast.followSpirit(player);
}

/** Adapts a handler to messages that contain the activity's id, which the answer repeats. */
const of =
  <Asked, Answer extends object>(answer: (player: Player, asked: Asked) => Answer) =>
  (player: Player, asked: Asked & { activityId: string }) => {
    // Checked before the answer is computed, so that an id refused here can't change the player's
    // data.
    checkActivity(player, asked.activityId, 'kylin');
    return { activityId: asked.activityId, ...answer(player, asked) };
  };

/**
 * Methods such as `beast.board` are handed over without their object, and `of` calls them as plain
 * functions. They therefore have to work without a `this` from the caller.
 */
export default handlers({
  CmdActivityKyLinTanSuoInfoReqMsg: of(beast.board),
  CmdActivityKyLinUseDiceReqMsg: of((player, asked: { diceType: number; number: number }) => {
    // The roll comes first, because the position is read from the board afterwards and must be the
    // one after the move. It replaces a `position` in the result of the roll.
    const rolled = beast.roll(player, asked);
    return { ...rolled, position: beast.board(player).position };
  }),
  CmdActivityKyLinBuySpecialDiceReqMsg: of(beast.buyGoldDie),
  CmdActivityKyLinStageInfoReqMsg: of(beast.guards),
  CmdActivityKyLinTanBaoInfoReqMsg: of(player => {
    // The answer carries the total number of draws twice, as `allLotteryNumber` and as
    // `lotteryNumber`.
    const cave = beast.cave(player);
    return { ...cave, lotteryNumber: cave.allLotteryNumber };
  }),
  CmdActivityKyLinSelectLikeReqMsg: of(beast.wish),
  CmdActivityKyLinLotteryReqMsg: of(beast.draw),
  CmdActivityKyLinResettingReqMsg: of(beast.refill),
  CmdActivityKyLinZhenLingInfoReqMsg: of(beast.spirit),
  CmdActivityKyLinZhenLingActivationReqMsg: of(beast.wake),
  CmdActivityKyLinShowBattleReqMsg: of(beast.show),
  CmdActivityKyLinZhiZhenInfoReqMsg: of(beast.array),
  CmdActivityKyLinBoxRewardReqMsg: of(beast.takeBox),
});
