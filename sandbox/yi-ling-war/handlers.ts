/*
 * Answers the requests of the war by joining the lasting progress from `./camps` with the attempts
 * of the day, which are counted here. A battle or sweep first checks the camp, then its stars, and
 * only then takes an attempt, so a refusal costs nothing. After requests, the badge is set from
 * the same numbers.
 */
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRedPointType } from '#app/generated/enums';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows, settingsOf } from '#sandbox/core/tables';
import { isBot } from '#sandbox/people/presence';
import type { Rankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import { starsOfBot } from './bots';
import {
  campInReach,
  campsOf,
  claimableChestCount,
  isWarOpen,
  openChest,
  openedChests,
  reachedChapters,
  starsIn,
  starsOfChapter,
  totalStars,
} from './camps';
import { stormCamp } from './storm';

/**
 * `bots.ts` has its own copy of this number. Both have to agree.
 */
const allStars = 3;
const today = dailyState('yi ling attempts', () => ({ used: 0, bought: 0 }));

const setting = settingsOf('yiLingConfigRef');

/**
 * Bought attempts add to the daily ones: with 5 a day, 2 bought and 6 used, 1 is left. `buyNumber`
 * is how many can still be bought.
 */
function attempts(player: Player) {
  const { used, bought } = today(player);
  const battleNumberMax = setting('battleNumber');
  return {
    battleNumber: battleNumberMax + bought - used,
    battleNumberMax,
    buyNumber: setting('buyNumber') - bought,
  };
}

/**
 * Comes before the battle, so a defeat costs an attempt too.
 */
function useAttempt(player: Player): void {
  if (attempts(player).battleNumber <= 0) refuse('挑战次数不足');
  today(player).used++;
}

export const rankings: Rankings = {
  YiLing: player => (isBot(player) ? starsOfBot(player) : totalStars(player)),
};

export function afterRequest(player: Player): void {
  // 4 attempts and 2 chests make 6.
  const waiting = isWarOpen(player) ? attempts(player).battleNumber + claimableChestCount(player) : 0;
  setBadge(player, CmdRedPointType.yi_ling, waiting);
}

export default handlers({
  CmdYiLingHomePageReqMsg: player => ({
    chapter: reachedChapters(player).map(chapter => ({
      chapter,
      star: starsOfChapter(player, chapter),
      reward: openedChests(player, chapter),
    })),
    ...attempts(player),
  }),

  CmdYiLingAllStageReqMsg: (player, { chapter }) => ({
    stage: takenCamps(player, chapter),
    reward: openedChests(player, chapter),
  }),

  CmdYiLingChapterRewardReqMsg(player, { chapter, star }) {
    // The chest must be opened first, so that `info` already includes it.
    return { reward: openChest(player, chapter, star), info: openedChests(player, chapter) };
  },

  CmdYiLingStartBattleReqMsg(player, { stageRefId }) {
    const camp = campInReach(player, stageRefId);
    // A camp that was never won gives `undefined` here and passes. The same value makes a sweep
    // refuse.
    if (starsIn(player, camp)?.length === allStars) refuse('本关卡已完美通过');
    useAttempt(player);
    const report = stormCamp(player, camp);
    return { report, stage: takenCamps(player, camp.chapter), ...attempts(player) };
  },

  CmdYiLingSweepReqMsg(player, { refId }) {
    const camp = campInReach(player, refId);
    if (starsIn(player, camp)?.length !== allStars) refuse('三星通关后方可扫荡');
    useAttempt(player);
    // Gives the reward of a repeated victory without a battle. Stars don't change.
    const reward = player.gain(camp.afterReward);
    const { battleNumber, battleNumberMax } = attempts(player);
    return { reward, battleNumber, battleNumberMax };
  },

  CmdYiLingBuyNumberReqMsg(player) {
    if (!isWarOpen(player)) refuse('功能未开启');
    if (attempts(player).buyNumber <= 0) refuse('已达最大购买次数');
    const [price] = rows('gamePriceRef').where('type', eActivityCopyPrice.YILING_WAR)!.rows;
    // Paid before it is counted: if the payment throws, `bought` stays as it was.
    player.pay(price.cost);
    today(player).bought++;
    return attempts(player);
  },
});

const takenCamps = (player: Player, chapter: number) =>
  campsOf(chapter).flatMap(camp => {
    const conditions = starsIn(player, camp);
    // An empty list is truthy, so a camp won without stars is still listed.
    return conditions ? [{ stageRefId: camp.refId, conditions }] : [];
  });
