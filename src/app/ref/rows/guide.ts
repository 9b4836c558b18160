import type { GuideTest } from '#app/game/guide/condition';
import type { GuideCommand } from '#app/game/guide/script/commands';

/**
 * A section of the guide. Unfinished sections whose triggers hold run one at a time, in their `order`.
 *
 * To add a section for a feature, write it and its steps into the feature's file in `ref/`, with the id of its
 * function:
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
 * If a section spans several screens, each step must work from every screen that the player may return to: see
 * `ref/guide.ts`.
 */
interface GuideSectionRow {
  id: number;
  /** Only for the log. */
  name: string;
  order: number;
  /** 2: never starts by itself. */
  triggerType: number;
  /** 2: only shows a hint. Others darken the screen and only allow the guide's taps. */
  force: number;
  /** Table of its steps. */
  stepJsonName: `guideStep_${number}`;
  /** Conditions, all of which must hold for the section to start. */
  trigger: readonly GuideTest[];
  /** 1: starts later in the game. Popups with offers don't wait for its end. */
  isLater?: number;
  /** 1: isn't saved as finished, so it can run again. */
  noSaveGuild?: number;
}

export interface GuideStepRow {
  id: number;
  script?: readonly GuideCommand[];
  /** The whole section ends if all of these hold. */
  finish?: readonly GuideTest[];
  /** The step is skipped if all of these hold. */
  skip?: readonly GuideTest[];
  /** The step is also skipped if any of these holds. */
  skipOr?: readonly GuideTest[];
  /** If the step is skipped, continue with this one. */
  jumpToStep?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    /** Dialogue of the opening battle. */
    guideStartTalkRef: { id: number; script: readonly Extract<GuideCommand, { type: 'talk' }>[] };
    guideSectionRef: GuideSectionRow;
    [steps: `guideStep_${number}`]: GuideStepRow;
  }
}
