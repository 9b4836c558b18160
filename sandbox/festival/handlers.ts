/*
 * Connects the messages of two shared festival activities, a lottery and riddles, to the tables
 * that keep their state. The lottery functions get no table name here, so they look up the lottery
 * by the requested activity. The riddle messages go through `riddlesOf`, change the table if
 * needed and read `info` last, so that the reply shows the new state.
 */
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { eventTable, nameOfTable } from '#sandbox/events/running-activities';
import { lotteryHandlers } from './lottery';
import { Riddles } from './riddles';

// Messages that several festivals share.

const { info, wins, choose, draw } = lotteryHandlers();

/** Returns the activity's riddles, including those earned since the last request. */
function riddlesOf(player: Player, activityId: string) {
  const jsonName = nameOfTable(player, activityId, Riddles);
  const [table, context] = eventTable(player, { activityId, jsonName }, Riddles);
  table.update(context);
  return [table, context] as const;
}

export default handlers({
  CmdActivityLikeSummonInfoReqMsg: info,
  CmdActivityLikeSummonLikeInfoReqMsg: wins,
  CmdActivityLikeSummonSelectLikeReqMsg: choose,
  CmdActivityLikeSummonReqMsg: draw,

  CmdActivityMidAutumnQuestionInfoReqMsg(player, { activityId }) {
    const [table, context] = riddlesOf(player, activityId);
    return { activityId, ...table.info(context) };
  },

  CmdActivityMidAutumnQuestionOpenReqMsg(player, { activityId }) {
    const [table, context] = riddlesOf(player, activityId);
    table.open(context);
    return { activityId, ...table.info(context) };
  },

  /** Always returns the correct answer. Only the player who gave it gets the reward. */
  CmdActivityMidAutumnQuestionSelecterReqMsg(player, { activityId, answer: given }) {
    const [table, context] = riddlesOf(player, activityId);
    // Closes the riddle, so `info` must be read afterwards. A wrong answer gives an empty
    // `reward`, whose length 0 spreads to nothing, so the reply has no such field.
    const { refId, answer, reward } = table.answer(context, given);
    return {
      activityId,
      ...(reward.length && { reward: player.gain(reward) }),
      cmdQuestionInfo: { refId, answer },
      cmdMidAutumnInfo: table.info(context).cmdMidAutumnInfo,
    };
  },
});
