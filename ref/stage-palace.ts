/*
 * Generates the 240 floors of the palace and what surrounds them: tasks, a paid pass, a shop, the
 * currency item and the sweep privilege. Floors and tasks are computed from the floor or step
 * number, so `floors` sets the size of both. Clearing floors pays charms, which the shop takes as
 * its currency. The armies come from the campaign's chapters, ten floors to a chapter.
 */
import { TaskType } from '#app/enum/campaign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { chapters } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { shards } from './shared/hero-shards';
import { pass, passTasks } from './shared/pass';
import type { Privileges } from './shared/privilege';
import { powerAgainst, troop } from './shared/troops';
import { daily, fromFloor, inAll, monthly, reduced, shop, weekly } from './shared/wares';

const { gold, diamonds, heroExperience } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
} = Item;
/**
 * The same id as `token` in `ref/stage-voyage.ts`, which defines the item; the two must stay
 * equal.
 */
const sailingToken = 201200;
/** Reward of every floor, and currency of the palace's shop. */
const charm = 201201;
const palace = eCARD_FUNCTION_TYPE.DG;

export const privileges = {
  palaceSweepCount: {
    type: 72,
    name: '地宫扫荡',
    // Three sweeps at level 0 and one more for every three levels: level 7 gives 3 + 2 = 5.
    atVip: level => 3 + Math.floor(level / 3),
    line: times => `地宫每日可扫荡${times}次`,
  },
} satisfies Privileges;

const floors = 240;
/**
 * Ids run on without gaps, so a floor finds its predecessor by subtracting one: floor 2 is
 * 32_000_002 and names 32_000_001 as `preStage`. Floor 1 has 0 there.
 */
const firstFloor = 32_000_001;
/** Scenes of the idle march and of battles. */
const [tomb, hall] = [2, 1016];
/** Every tenth floor has a captain. */
const captainEvery = 10;

/** Growth of the guards. The first floors are easy for players who have just unlocked the palace. */
const growthAt = (floor: number): number => Math.round(92 + 0.65 * floor);

// ---- Tasks of the floors, with the rewards of the pass

const floorsAStep = 10;
/**
 * Makes one task for every ten floors, 24 in all, so that step 3 asks for floor 30. `floors`
 * should stay a multiple of `floorsAStep`, or the division no longer gives a whole number of
 * steps.
 */
const steps = (type: TaskType, rewardOf: (step: number) => Goods[]) =>
  passTasks(
    type,
    numbers(1, floors / floorsAStep).map(step => ({
      name: `通关地宫第${step * floorsAStep}层`,
      finishCondition: { type: 'palaceFloors', target: step * floorsAStep },
      reward: rewardOf(step),
    })),
  );

/**
 * Every third step gives a rare voucher in place of two common ones. Step 3 pays 80 diamonds, 90
 * charms and one rare voucher.
 */
const freeTasks = steps(TaskType.DG_1, step => [
  goods(diamonds, 50 + 10 * step),
  goods(charm, 60 + 10 * step),
  step % 3 ? goods(commonVoucher, 2) : goods(rareVoucher, 1),
]);

/**
 * Every fourth step gives shards in place of vouchers, and their number grows with the step: 14 at
 * step 4, 34 at step 24.
 */
const passRewards = steps(TaskType.DG_2, step => [
  goods(diamonds, 150 + 20 * step),
  goods(charm, 200 + 20 * step),
  step % 4 ? goods(rareVoucher, 2) : goods(shardsOf5Stars, 10 + step),
]);

/**
 * `passRewards` goes into the pass here and into `taskRef_8` below, so both hold the same tasks.
 */
const palacePass = pass({
  type: 1201,
  key: 'Ghoul2',
  price: 128,
  reward: [goods(diamonds, 1280), goods(charm, 1500), goods(ironEssence, 3)],
  tasks: passRewards,
});

/**
 * A ware lists name, id, amount and price, then its limit and conditions. Spreading `shards` fills
 * the first two places. Stricter floor conditions open the rarer wares later, up to floor 180.
 */
const stall = shop({ id: 450, key: 'ghoul', name: '摸金商城', currency: charm }, [
  ['求贤令', commonVoucher, 1, 40, daily(5)],
  ['突破丹', ascensionPill, 50, 60, daily(5)],
  ['启航令', sailingToken, 1, 30, daily(3)],
  ['四星武将碎片', shardsOf4Stars, 10, 240, weekly(5)],
  ['招贤令', rareVoucher, 1, 160, weekly(10), reduced(80), fromFloor(20)],
  ['五星武将碎片', shardsOf5Stars, 10, 600, weekly(3), fromFloor(40)],
  ['轮回石', rebirthStone, 1, 400, weekly(2), fromFloor(60)],
  ['玄铁之精', ironEssence, 1, 420, weekly(3), fromFloor(90)],
  [...shards('虞姬'), 10, 800, monthly(6), fromFloor(120)],
  [...shards('项羽'), 30, 3000, inAll(3), fromFloor(180)],
]);

export default {
  stageRef_32: numbers(1, floors).map(floor => {
    // Subtracting 1 keeps floor 10 with floors 1 to 9, so a captain stands with the army of the
    // nine floors before. The remainder starts again at the first chapter should the floors
    // outnumber the chapters.
    const { army, captain } = chapters[Math.floor((floor - 1) / captainEvery) % chapters.length];
    // Decides two things: whether `troop` gets a captain or `undefined`, and whether the first
    // clear pays 50 diamonds or 20.
    const isLed = floor % captainEvery === 0;
    // Used for both the displayed power and the enemy troop, so that the two agree. It goes from
    // 93 on floor 1 to 248 on floor 240.
    const growth = growthAt(floor);
    return {
      stageRefId: firstFloor + floor - 1,
      fightType: 32,
      preStage: floor > 1 ? firstFloor + floor - 2 : 0,
      stageName: `地宫第${floor}层`,
      playerLevel: 30 + Math.floor(floor / 5),
      pow: powerAgainst(growth),
      scene: hall,
      rollScene: tomb,
      enemy: troop({ army, captain: isLed ? captain : undefined, growth, turn: floor }),
      firstReward: [
        goods(diamonds, isLed ? 50 : 20),
        goods(charm, 10 + Math.floor(floor / 5)),
        goods(heroExperience, rounded(4000 * floor ** 0.6)),
        goods(ascensionPill, 20 + Math.floor(floor / 5)),
      ],
      reward: [
        goods(charm, 20 + Math.floor(floor / 4)),
        goods(gold, rounded(20_000 * floor ** 0.5)),
        goods(heroExperience, rounded(6000 * floor ** 0.6)),
      ],
    };
  }),

  taskRef_7: freeTasks,
  taskRef_8: passRewards,
  rechargeRef: [palacePass.kind],
  rechargeTypeRef_1201: [palacePass.offer],

  shopLabelRef: [stall.label],
  shopRef: stall.wares,

  itemRef_2: [
    item(charm, '摸金符', 4, '地宫深处所得，可在摸金商城换取珍物。', {
      tips: '作用于:摸金商城',
      goto: palace,
      obtainMethod: [palace],
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.mojinxiaowei,
      '地宫寻宝',
      `地宫共${floors}层，每${captainEvery}层有守将坐镇，胜者方可再下一层。`,
      '首次通关可得首通奖励；每日可扫荡最近通关的一层，次数随特权提升。',
      '下探越深，通关奖励越丰；通关二百层后，可解锁摸金战令。',
    ),
  ],
} satisfies Tables;
