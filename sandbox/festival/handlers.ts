import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { nameOfTable, visit } from '#sandbox/events/visits';
import { lotteryAnswers } from './lottery';
import { Riddles } from './riddles';

// What several festivals ask with the same messages.

const { info, wins, choose, draw } = lotteryAnswers();

/** What the player has earned since his last request counts already. */
function riddlesOf(player: Player, activityId: string) {
  const jsonName = nameOfTable(player, activityId, Riddles);
  const [table, at] = visit(player, { activityId, jsonName }, Riddles);
  table.follow(at);
  return [table, at] as const;
}

export default handlers({
  CmdActivityLikeSummonInfoReqMsg: info,
  CmdActivityLikeSummonLikeInfoReqMsg: wins,
  CmdActivityLikeSummonSelectLikeReqMsg: choose,
  CmdActivityLikeSummonReqMsg: draw,

  CmdActivityMidAutumnQuestionInfoReqMsg(player, { activityId }) {
    const [table, at] = riddlesOf(player, activityId);
    return { activityId, ...table.info(at) };
  },

  CmdActivityMidAutumnQuestionOpenReqMsg(player, { activityId }) {
    const [table, at] = riddlesOf(player, activityId);
    table.open(at);
    return { activityId, ...table.info(at) };
  },

  /** Tells the right answer, too. Who has given it is rewarded. */
  CmdActivityMidAutumnQuestionSelecterReqMsg(player, { activityId, answer: given }) {
    const [table, at] = riddlesOf(player, activityId);
    const { refId, answer, reward } = table.answer(at, given);
    return {
      activityId,
      ...(reward.length && { reward: player.gain(reward) }),
      cmdQuestionInfo: { refId, answer },
      cmdMidAutumnInfo: table.info(at).cmdMidAutumnInfo,
    };
  },
});
