import type { ChainedStage } from './progress/stage-chain';

/** Returns the chapter of a stage. Ids of stages in one chapter differ only in the last two digits. */
export const chapterOf = (stageRefId: number): number => Math.floor(stageRefId / 100);

/** Whether a stage is the last one of its chapter. */
export const endsChapter = ({ ref, nextStage }: ChainedStage): boolean =>
  chapterOf(nextStage) !== chapterOf(ref.stageRefId);

/** Splits a name such as "3-4" into chapter and stage. */
export const numbersOf = (stageName: string): string[] => stageName.split('-');
