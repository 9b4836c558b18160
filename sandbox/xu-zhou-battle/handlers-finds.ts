/*
 * Handles the finds beside the stages, from pickups and questions to bets, and the use of poison,
 * medicine and the travelling merchant. Requests about a find get it from `findOf`, which refuses
 * hidden ones, and end in `finish`, which hides it and pays out, so a find pays only once. Poison
 * and medicine go through `use`, which limits them per run, and then change the HP ratios stored
 * in the run.
 */
import type { CmdAnswerInfo, CmdEventInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { EventType, XZ_enent } from '#features/xuZhouBattle/event-kinds';
import { drugRefId, keyRefId, merchantShop, poisonRefId, shopRefId } from '#features/xuZhouBattle/run-rules';
import type { Int64 } from '#framework/proto/int64';
import { persistentArmy } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingsOf } from '#sandbox/core/tables';
import { shopItemsOf } from '#sandbox/economy/shops';
import { actionsSince, countAction } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';
import { heroesOf } from './fights';
import { findOf, findsAt, restockMerchant } from './finds';
import { currentRun, type Run, stagesLeft, xuZhouOf } from './run';

const { jinchuangyao, duyao, yunyoushangren, baoxiang, yaoshi, junzi } = XZ_enent;
const { xueshitiaozhan1, xueshitiaozhan2, changlefang } = XZ_enent;

/**
 * The name under which `finish` counts and `taskProgress` reads; both have to use the same one.
 */
const finds = 'xuZhou finds';

/** Goods that a kind of find gives. */
const counterOf: { [kind in XZ_enent]?: number } = {
  [jinchuangyao]: drugRefId,
  [duyao]: poisonRefId,
  [yunyoushangren]: shopRefId,
  [yaoshi]: keyRefId,
};

/** Share of HP that poison leaves at least. */
const minHpRatio = 0.01;

/** Possible payouts of a bet, in percent of the stake. */
const multipliers = [100, 100, 100, 100, 200, 200, 200, 300, 500, 900];

const setting = settingsOf('xuzhouBattleConfigRef');
const questionOf = (refId: number) => getRow('xuzhouBattleQuestionRef', refId);

export const taskProgress: TaskProgress = {
  xuZhouFinds: (player, _condition, since) => actionsSince(player, finds, since),
};

export default handlers({
  /** Collects a find. Questions can be answered automatically if the player has enabled it. */
  CmdXuzhouBattleEventReqMsg(player, { stageRefId, event }) {
    const { run, isAutoAnswer } = xuZhouOf(player);
    const find = findOf(run, stageRefId, event);
    const { type } = getRow('xuzhouBattleEventRef', event, 'id');
    const isQuestion = event === xueshitiaozhan1 || event === xueshitiaozhan2;
    // Two sorts pass: kinds that are simply collected, and questions while automatic answering is
    // on. Everything else has its own request.
    if (type !== EventType.collected && !(isQuestion && isAutoAnswer)) refuse('无法进行该操作');
    // Automatic answers count as correct, so the rewards of all questions of the find are given.
    // Any other kind that gets here needs an entry in `counterOf`.
    const reward = isQuestion
      ? find.refId.flatMap(id => questionOf(id).reward)
      : [{ refId: counterOf[event as XZ_enent]!, number: 1 }];
    return finish(player, run, stageRefId, find, reward);
  },

  CmdXuzhouBattlePickUpThingsReqMsg(player, { stageRefId, event }) {
    const run = currentRun(player);
    const find = findOf(run, stageRefId, event);
    const { random } = player.world;
    switch (event) {
      case yaoshi:
        return finish(player, run, stageRefId, find, [{ refId: keyRefId, number: 1 }]);
      case junzi:
        return finish(player, run, stageRefId, find, [random.pick(setting('supplies'))]);
      case baoxiang:
        // A chest costs one key, paid before its content is drawn.
        player.pay({ refId: keyRefId, number: 1 });
        return finish(player, run, stageRefId, find, [random.pick(setting('boxRewardC'))]);
      default:
        refuse('无法进行该操作');
    }
  },

  // ---- Questions

  CmdXuzhouBattleKnowledgeChallengeReqMsg(player, { stageRefId, tlCmdAnswerInfo }) {
    const run = currentRun(player);
    const find = findOf(run, stageRefId, xueshitiaozhan1);
    return finish(player, run, stageRefId, find, earned(find, tlCmdAnswerInfo));
  },

  /** Answers the next one of several questions. The request repeats all earlier answers, which are ignored. */
  CmdXuzhouBattleKnowledgeChallenge2ReqMsg(player, { stageRefId, tlCmdAnswerInfo }) {
    const run = currentRun(player);
    const find = findOf(run, stageRefId, xueshitiaozhan2);
    // With one answer stored, the request must carry exactly two. This stops a client from
    // skipping a question or answering one again.
    if (tlCmdAnswerInfo.length !== find.rate.length + 1) refuse('请按顺序作答');
    find.rate = [...find.rate, tlCmdAnswerInfo.at(-1)!];
    // Until the last question is answered the find stays visible and nothing is paid, not even for
    // correct answers so far.
    if (find.rate.length < find.refId.length) return { cmdStageEventInfo: findsAt(run, stageRefId) };
    return finish(player, run, stageRefId, find, earned(find, find.rate));
  },

  CmdXuzhouBattleBettingReqMsg(player, { stageRefId, index }) {
    const run = currentRun(player);
    const find = findOf(run, stageRefId, changlefang);
    // `index` comes from the client; one that matches no stake is refused here, before anything is
    // drawn or paid.
    const stake = setting('guessItem')[index] ?? refuse('请先选定彩头');
    const multiplier = player.world.random.pick(multipliers);
    player.pay(stake);
    // The payout includes the stake, which was taken above. For a stake of 20, a multiplier of 100
    // just returns the 20, and 300 gives 60.
    const won = stake.map(({ refId, number }) => ({ refId, number: (number * multiplier) / 100 }));
    return { multiplier, ...finish(player, run, stageRefId, find, won) };
  },

  // ---- Medicine, poison and merchants

  /** Refuses more poison than the player can use in this run: the rest would be lost. */
  CmdXuzhouBattleBuyDuYaoReqMsg(player) {
    const { used } = currentRun(player);
    // Poison already used and poison still in the bag count together. With a limit of 5, a player
    // who used 3 and holds 2 can't buy more.
    if ((used[poisonRefId] ?? 0) + player.count(poisonRefId) >= setting('maxPoison')) {
      refuse('本轮毒药已足够使用');
    }
    player.pay(setting('poisonPrice'));
    player.gain({ refId: poisonRefId, number: 1 });
  },

  CmdXuzhouBattleDuYaoReqMsg(player, { stageRefId }) {
    const run = currentRun(player);
    const left = stagesLeft(run);
    if (!left.includes(stageRefId)) refuse('该敌将已被击败');
    // Stages with an extra effect resist poison until they are the last one left on the floor.
    if (getRow('stageRef_36', stageRefId, 'stageRefId').extraEffect && left.length > 1) {
      refuse('该敌将免疫毒药');
    }
    // The entry has to be created in the run itself. Changes to a mere fallback object would be
    // lost, and the defenders would return with full HP.
    run.holders[stageRefId] ??= {};
    const lives = run.holders[stageRefId]!;
    const holders = persistentArmy(stageRefId).heroes.map(({ hero }) => hero.monsterUniqueId);
    const lifeOf = (id: Int64) => lives[id] ?? 1;
    // Checked before `use`, so that no poison is spent when it would have no effect on any
    // defender.
    if (holders.every(id => lifeOf(id) <= minHpRatio)) refuse('该敌将已奄奄一息，不需要使用毒药');
    use(player, run, poisonRefId, 'maxPoison');
    // The setting is in percent of full HP, not of what is left. At 30, a defender falls from 1 to
    // 0.7, and one at 0.2 stops at 0.01.
    for (const id of holders) lives[id] = Math.max(lifeOf(id) - setting('poisoning') / 100, minHpRatio);
  },

  CmdXuzhouBattleJinChuangYaoReqMsg(player, { monsterId }) {
    const run = currentRun(player);
    const life = run.lives[monsterId] ?? 1;
    // Medicine can't revive: a ratio of 0 is refused, and so are heroes who aren't part of the
    // run.
    if (!run.heroes.includes(monsterId) || !life) refuse('武将已阵亡');
    if (life >= 1) refuse('当前武将生命值已满');
    use(player, run, drugRefId, 'maxMedication');
    // Healing stops at full HP: with a setting of 30, a hero at 0.9 gets 1 and not 1.2.
    run.lives[monsterId] = Math.min(life + setting('healing') / 100, 1);
    return { selfMonsters: heroesOf(player, run), info: { refId: drugRefId, number: run.used[drugRefId] } };
  },

  CmdXuzhouBattleShopYunYouReqMsg(player) {
    currentRun(player);
    player.pay({ refId: shopRefId, number: 1 });
    // Must come before `shopItemsOf`, which is to list the new stock. `index` holds the ids of the
    // items just offered.
    const index = restockMerchant(player);
    return { index, shops: shopItemsOf(player, getRow('shopLabelRef', merchantShop, 'id')) };
  },
});

/**
 * Takes one item and counts it for this run. The limit is on use and not on possession, and it is
 * checked before paying.
 */
function use(player: Player, run: Run, refId: number, limit: 'maxPoison' | 'maxMedication'): void {
  const used = run.used[refId] ?? 0;
  if (used >= setting(limit)) refuse('本轮使用次数已达上限');
  player.pay({ refId, number: 1 });
  run.used[refId] = used + 1;
}

/** Rewards for the correct answers. */
function earned({ refId }: CmdEventInfo, answers: readonly CmdAnswerInfo[]): Goods[] {
  // Goes through the find's own questions rather than the answers sent. Answers to other questions
  // therefore earn nothing, and of several answers to one question the first counts.
  return refId.flatMap(id => {
    const { answer, reward } = questionOf(id);
    const given = answers.find(({ refId }) => refId === id)?.answer[0] ?? '';
    return answer.includes(given) ? reward : [];
  });
}

function finish(player: Player, run: Run, stageRefId: number, find: CmdEventInfo, reward: readonly Goods[]) {
  // The find is hidden, not removed: its cell stays taken at this stage, and the client is still
  // sent it with `show` off. This has to precede `findsAt`, whose result reports the change.
  find.show = false;
  countAction(player, finds);
  return { reward: player.gain(mergeGoods(reward)), cmdStageEventInfo: findsAt(run, stageRefId) };
}
