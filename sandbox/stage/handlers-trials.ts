/*
 * Answers the requests that the types of trial have in common by passing them to the trial
 * registered for the type in the world's rules. Only the marks for automatic battle are kept here;
 * stages, counts and sweeps come from the trial itself.
 */
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import type { Trial } from './trials';

/** Whether the client continues with the next stage automatically, by type of trial. */
const autoMarks = playerState('trialAutoMarks', () => ({}) as Record<number, number>);

export default handlers({
  CmdCommonTrialInfoReqMsg(player, { type }) {
    const trial = trialOf(player, type);
    const [stage, challengeInfo] = [trial.stages(player), trial.counts(player)];
    return { stage, challengeInfo, type, isAutoBattle: autoMarks(player)[type] };
  },

  CmdCommonTrialIsAutoReqMsg(player, { type, isAutoBattle }) {
    autoMarks(player)[type] = isAutoBattle;
    return { type, isAutoBattle };
  },

  CmdCommonTrialSweepReqMsg(player, { type, refId, times }) {
    const trial = trialOf(player, type);
    // The sweep has to run before the counts are read, or the reply would show the number left
    // before it.
    const reward = player.gain(trial.sweep(player, refId, times));
    return { type, challengeInfo: trial.counts(player), reward };
  },
});

function trialOf({ world }: Player, type: number): Trial {
  return world.rules.trials[type] ?? refuse('暂未开放');
}
