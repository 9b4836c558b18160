/*
 * Lets players claim rewards for ranking steps that somebody on their server has reached. `enter`
 * records the passes of the whole server, while `afterRequest` adds the player's own and refreshes
 * the badges. The handlers combine these shared passes with the player's own list of taken steps.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { playerCard } from '#sandbox/people/player-card';
import { setBadge } from '#sandbox/red-dot/badges';
import {
  claimableSteps,
  passesOf,
  rankingsWithSteps,
  recordAllSteps,
  recordOwnSteps,
  stepsOf,
  takenBy,
} from './steps';

export function enter(player: Player): void {
  for (const type of rankingsWithSteps) recordAllSteps(player, type);
}

export function afterRequest(player: Player): void {
  for (const type of rankingsWithSteps) {
    // Recording comes before counting, so that a step the player has just reached already shows in
    // the badge.
    recordOwnSteps(player, type);
    setBadge(player, CmdRedPointType.rank_reward, claimableSteps(player, type).length, type);
  }
}

export default handlers({
  CmdRankRewardInfoReqMsg: (player, { type }) => ({
    item: stateOf(player, type),
    pass: passesOf(player, type).map(pass => passCard(player, pass)),
  }),

  CmdRankRewardItemInfoReqMsg: (player, { type, refId }) => ({
    cmdRankItemPass: passesOf(player, type)
      .filter(({ step }) => step === refId)
      .map(pass => passCard(player, pass)),
  }),

  CmdRankRewardTakeReqMsg(player, { type, refId }) {
    const step = stepsOf(type).find(({ id }) => id === refId) ?? refuse('奖励不存在');
    if (takenBy(player, type).includes(refId)) refuse('已领取');
    if (!claimableSteps(player, type).includes(refId)) refuse('还没有人达成');
    // `takenBy` returns the stored array itself, so this push saves the claim. It precedes
    // `stateOf`, which therefore reports the step as taken.
    takenBy(player, type).push(refId);
    player.gain(step.reward);
    return { item: stateOf(player, type) };
  },
});

const stateOf = (player: Player, type: number) => ({
  take: takenBy(player, type),
  canTake: claimableSteps(player, type),
});

function passCard({ world }: Player, { step, who, time }: ReturnType<typeof passesOf>[number]) {
  // If the player isn't found, the pass is still listed, but without a card.
  const climber = world.findPlayer(who);
  return { refId: step, time, cmdPlayerSimpleInfo: climber && playerCard(climber).info };
}
