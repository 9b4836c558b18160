/*
 * Runs a cycle on timers: a random pause, a line spoken by one hero, the time for talking, then
 * the next pause. The next round starts only after the speaker has finished, so no two talk at
 * once.
 */
import { ToolSet } from '#framework/tool-set';
import { DI } from '../../controller/di';
import { drawn } from './drawn';
import type { OwnTeam } from './own-team';

/** In milliseconds. */
const talkTime = 5000;
const shortestPause = 1500;
const longestPause = 6000;

/** Lets the heroes talk on their way, never two at a time. */
export class TeamTalk {
  private readonly tools = ToolSet.createToolSet();

  constructor(private readonly team: OwnTeam) {}

  start(): void {
    this.stop();
    // A random value of 0.5 gives 1500 + 0.5 * 4500 = 3750 ms.
    const pause = shortestPause + Math.random() * (longestPause - shortestPause);
    this.tools.addDelay(pause, this.talk, this);
  }

  stop(): void {
    this.tools.removeAll();
  }

  private talk(): void {
    const talkers = [...this.team.running.values()].filter(({ canTalk }) => canTalk);
    const [speaker] = drawn(talkers, 1);
    const [words] = drawn(DI.Ref.RefMgrautoTalkRef.getRefAll(), 1);
    // If nobody can talk now, the cycle goes on with a new pause.
    if (!speaker || !words) {
      this.start();
      return;
    }
    speaker.say(words.content);
    this.tools.addDelay(
      talkTime,
      () => {
        speaker.setTalking(false);
        this.start();
      },
      this,
    );
  }
}
