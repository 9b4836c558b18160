import type { GuideTest } from '#app/game/guide/condition';
import type { GuideCommand } from '#app/game/guide/script/commands';

/**
 * A part of the guide. Those that can begin do so in their `order`, one at a time, as long as they aren't finished.
 * A feature that wants one of its own writes it into its own file in `ref/`.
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
