import type { GuideTest } from '#app/game/guide/condition';
import type { GuideCommand } from '#app/game/guide/script/commands';

/**
 * A part of the guide. Those that can begin do so in their `order`, one at a time, as long as they aren't finished.
 *
 * A feature that wants one of its own writes it and its steps into its own file in `ref/`, with an id of its function:
 *
 * ```ts
 * guideSectionRef: [
 *   {
 *     id: 1601,
 *     name: '神兽',
 *     order: 100,
 *     triggerType: 1,
 *     force: 2,
 *     isLater: 1,
 *     stepJsonName: 'guideStep_1601',
 *     trigger: [{ test: 'checkLevel', level: 22 }, { test: 'noPanel', except: 'MainCity' }],
 *   },
 * ],
 * guideStep_1601: [{ id: 1, script: [{ type: 'finishGuide' }, { type: 'click', params: { … } }] }],
 * ```
 *
 * A section that leads over several screens should begin each of its steps from wherever the player may come back to:
 * `ref/guide.ts` shows how.
 */
interface GuideSectionRow {
  id: number;
  /** For the log. */
  name: string;
  order: number;
  /** 2 for those that never begin by themselves. */
  triggerType: number;
  /** 2 only gives a hint; any other leads the player: all else lies in the dark meanwhile. */
  force: number;
  /** The table of its steps. */
  stepJsonName: `guideStep_${number}`;
  /** It begins when all of these hold. */
  trigger: readonly GuideTest[];
  /** 1 for one that waits until the player has come further. Offers don't wait for its end. */
  isLater?: number;
  /** 1 begins again whenever it can. */
  noSaveGuild?: number;
}

export interface GuideStepRow {
  id: number;
  script?: readonly GuideCommand[];
  /** When all of these hold, the whole section is done. */
  finish?: readonly GuideTest[];
  /** When all of these hold, the step is left out. */
  skip?: readonly GuideTest[];
  /** When one of these holds, too. */
  skipOr?: readonly GuideTest[];
  /** Then the steps up to that one are left out with it. */
  jumpToStep?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    /** What is said in the opening battle. */
    guideStartTalkRef: { id: number; script: readonly Extract<GuideCommand, { type: 'talk' }>[] };
    guideSectionRef: GuideSectionRow;
    [steps: `guideStep_${number}`]: GuideStepRow;
  }
}
