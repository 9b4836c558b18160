/*
 * Sets up the soul recruitment event and answers its requests. The activity combines the tables
 * for draws, treasures, shop, packs and tasks, and the handlers fetch the draw pool or the
 * treasures from the running activity together with a context for the player. Progress isn't
 * stored here: draws and soul fire are counted as actions, from which the tasks and the purchase
 * limit are worked out. Table objects needed in two places are created once and shared.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { SoulRecruitRefName as names } from '#features/soulRecruit/table-names';
import { type GoodsPair, goodsOfPairs } from '#ref/shared/goods';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { type Activities, buttonSettings, checkActivity } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { EventContext } from '#sandbox/events/event-table';
import { tasks } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';
import { eventTable } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { actionsSince, countAction } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';
import { bannerPacks, exchangeItems, giftPacks, jadePacks } from './goods-for-sale';
import { countFire, FireTasks, soulFire } from './soul-fire';
import { SoulPool } from './soul-pool';
import { boxes, dailyTasks, giftTasks, treasures, unlockTaskRows } from './soul-tasks';
import { Steps } from './steps';
import { Treasures, UnlockTasks } from './treasures';

const { baiQi, xiangYu, fuHao, jiangZiya, yuJi, mengTian } = HeroId;
const { shardsOf5Stars, rebirthStone, rareVoucher, choiceChest, shardsOf4Stars, ascensionPill } = Item;

const souls = [baiQi, xiangYu, fuHao, jiangZiya, yuJi, mengTian];

/** Other prizes with their weights. */
const prizes: readonly [weight: number, ...goods: GoodsPair][] = [
  [1, shardsOf5Stars, 30],
  [2, rebirthStone, 1],
  [3, 900602, 10],
  [3, 900402, 10],
  [6, shardsOf5Stars, 5],
  [8, rareVoucher, 1],
  [12, soulGoods.jade, 50],
  [15, choiceChest, 1],
  [20, shardsOf4Stars, 5],
  [30, soulGoods.jade, 20],
  [40, ascensionPill, 30],
  [60, soulGoods.jade, 10],
];

const firePrice: Goods = { refId: Currency.diamonds, number: 10 };
/**
 * The target of the most demanding box, which serves as the limit for buying fire.
 */
const maxFire = Math.max(...boxes.map(({ finishCondition }) => finishCondition.target));

/**
 * Used both as a table of the activity and in `isGiftEarned`, which must see the same tasks.
 */
const gifts = tasks(giftTasks);
/**
 * The treasures get this object too, so the table of tasks and the treasures work with the same
 * one.
 */
const unlockTasks = new UnlockTasks(unlockTaskRows);

/**
 * The prizes get their ids from their order, 101 to 112, so inserting one shifts those after it.
 * Their weights add up to 200.
 */
export const activities: Activities = {
  summon: {
    name: '魂将招募',
    ...scheduleOf('soulRecruit'),
    tables: {
      [names.SoulRecruitConfigRef]: [
        ...buttonSettings('soulRecruit', '活动_魂招'),
        { key: 'drawCost', value: [{ refId: soulGoods.banner, number: 1 }] },
        { key: 'pointCost', value: [firePrice] },
      ],
      [names.SoulRecruitLotteryRef]: new SoulPool(
        souls,
        prizes.map(([weight, ...goods], index) => ({
          refId: 101 + index,
          type: 1,
          weight,
          reward: goodsOfPairs([goods]),
        })),
      ),
      [names.SoulRecruitParyRef]: new Treasures(treasures, unlockTasks, names.SoulRecruitParyTaskRef),
      [names.SoulRecruitParyTaskRef]: unlockTasks,
      [names.SoulRecruitChangeRef]: new Steps(exchangeItems),
      [names.SoulRecruitChangeRechargeRef]: packs(jadePacks),
      [names.SoulRecruitLimitRef]: packs(bannerPacks),
      [names.SoulRecruitGiftRef]: gifts,
      [names.SoulRecruitGiftRechargeRef]: packs(giftPacks, {
        // A text locks the pack and is the reason for it, undefined leaves it open.
        lock: (player, { refId }) => (isGiftEarned(player, refId) ? undefined : '任务未完成'),
      }),
      [names.SoulRecruitTaskRef]: new FireTasks(dailyTasks),
      [names.SoulRecruitBoxTaskRef]: tasks(boxes),
    },
  },
};

/**
 * Gift pack 203 needs task 203, for example. States after the achieved one count too, so a pack
 * stays open when its task moves on. Without a running event there are no records, and the status
 * counts as 0.
 */
function isGiftEarned(player: Player, id: number): boolean {
  const run = runOfType(player.world, 'summon');
  const records = run && gifts.records(new EventContext(player, run, names.SoulRecruitGiftRef));
  const status = records?.find(({ taskRefId }) => taskRefId === id)?.status;
  return (status ?? 0) >= TaskState.TaskState_Achieved;
}

/**
 * Both kinds of progress count actions from `since` on, so earlier ones don't matter.
 */
export const taskProgress: TaskProgress = {
  [soulFire.type]: (player, _condition, since) => actionsSince(player, soulFire.action, since),
  soulsCalled: (player, _condition, since) => actionsSince(player, 'souls called', since),
};

/**
 * Returns the table along with the player's context, which the pool's methods need to find his
 * state.
 */
const poolOf = (player: Player, activityId: string) =>
  eventTable(player, { activityId, jsonName: names.SoulRecruitLotteryRef }, SoulPool);

const treasuresOf = (player: Player, activityId: string) =>
  eventTable(player, { activityId, jsonName: names.SoulRecruitParyRef }, Treasures);

export default handlers({
  CmdActivitySummonInfoReqMsg(player, { activityId }) {
    const [pool, context] = poolOf(player, activityId);
    return { activityId, leftBind: pool.drawsLeft(context), likeRewardRefId: pool.state(context).wish };
  },

  CmdActivitySummonSelectLikeReqMsg(player, { activityId, likeRewardRefId }) {
    const [pool, context] = poolOf(player, activityId);
    pool.choose(context, likeRewardRefId);
    return { activityId };
  },

  CmdActivitySummonReqMsg(player, { activityId, num }) {
    const [pool, context] = poolOf(player, activityId);
    // The draw comes before the count, so a draw that is refused doesn't advance any task.
    const reward = player.gain(pool.draw(context, num));
    countAction(player, 'souls called', num);
    // Read after the draw, so the client gets the new number of draws left.
    return { activityId, reward, leftBind: pool.drawsLeft(context) };
  },

  CmdActivitySummonPrayInfoReqMsg(player, { activityId }) {
    const [table, context] = treasuresOf(player, activityId);
    return { activityId, refId: table.chosen(context) };
  },

  /** Chooses treasures, which the player gets immediately. */
  CmdActivitySummonPraySelecterReqMsg(player, { activityId, refId }) {
    const [table, context] = treasuresOf(player, activityId);
    // The choice is made first, as its result is the reward. If it throws, the player gains
    // nothing.
    player.gain(table.choose(context, refId));
    return { activityId, refId };
  },

  CmdActivitySummonBuyPointReqMsg(player, { activityId, point }) {
    checkActivity(player, activityId, 'summon');
    // The check above has passed, so a run is expected to exist.
    const run = runOfType(player.world, 'summon')!;
    // Counts from the start of the run, converted from seconds to milliseconds. If the limit were
    // 100 and 70 were counted, 30 could still be bought.
    const missing = maxFire - actionsSince(player, soulFire.action, run.start * 1000);
    // Refuses zero and negative numbers before they can reach the price.
    if (point < 1) refuse('数量错误');
    if (point > missing) refuse('已达到购买次数上限');
    player.pay(firePrice, point);
    const fire = [{ refId: soulGoods.fire, number: point }];
    // The limit above looks at counted actions, not at the bag, so the purchase has to be counted
    // in addition to the gain.
    countFire(player, fire);
    return { reward: player.gain(fire) };
  },
});
