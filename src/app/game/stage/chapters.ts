import type { ChainedStage } from './progress/stage-chain';

/** Stages of one chapter have the same id but for the last digits. */
export const chapterOf = (stageRefId: number): number => Math.floor(stageRefId / 100);

/** Whether a stage is the last one of its chapter. */
export const endsChapter = ({ ref, nextStage }: ChainedStage): boolean =>
  chapterOf(nextStage) !== chapterOf(ref.stageRefId);

/** Of "3-4": the chapter and the stage in it. */
export const numbersOf = (stageName: string): string[] => stageName.split('-');
