import { DI } from '#app/controller/di';
import { ToolSet } from '#framework/tool-set';
import type { OwnTeam } from './own-team';
import { pickRandom } from './pick-random';

/** In milliseconds. */
const talkTime = 5000;
const minInterval = 1500;
const maxInterval = 6000;
/** Maximum number of characters by slot. The campaign's buttons would cover longer texts of the heroes in front. */
const maxTextLength: Readonly<Record<number, number>> = { 1: 6, 2: 8 };

/** Shows random speech bubbles of the heroes, one at a time. */
export class TeamTalk {
  private readonly tools = ToolSet.createToolSet();

  constructor(private readonly team: OwnTeam) {}

  start(): void {
    this.stop();
    const pause = minInterval + Math.random() * (maxInterval - minInterval);
    this.tools.addDelay(pause, this.talk, this);
  }

  stop(): void {
    this.tools.removeAll();
  }

  private talk(): void {
    const talkers = [...this.team.running].filter(([, { canTalk }]) => canTalk);
    const [[place, speaker] = []] = pickRandom(talkers, 1);
    const longest = maxTextLength[place ?? 0] ?? Number.POSITIVE_INFINITY;
    const all = DI.Ref.RefMgrautoTalkRef.getRefAll().filter(({ content }) => content.length <= longest);
    const [words] = pickRandom(all, 1);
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
