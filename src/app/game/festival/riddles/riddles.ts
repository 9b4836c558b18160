import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type {
  CmdActivityMidAutumnQuestionInfoRspMsg,
  CmdActivityMidAutumnQuestionOpenRspMsg,
  CmdActivityMidAutumnQuestionSelecterRspMsg,
  CmdQuestionInfo,
} from '#app/generated/messages';
import {
  RequestActivityMidAutumnQuestionInfo,
  RequestActivityMidAutumnQuestionOpen,
  RequestActivityMidAutumnQuestionSelecter,
} from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';

/** Table row of a riddle. Only the server knows the right answer. */
export interface Riddle {
  refId: number;
  question: string;
  options: string[];
  /** Reward for the right answer. */
  reward: Goods[];
}

/** Differences between the riddles of the festivals, which share `RiddlePage` and `RiddlePaper`. */
export interface FestivalRiddles {
  readonly type: CmdActivityTypeEnum;
  /** Table of `Riddle` rows. */
  readonly table: string;

  askState(activityId: string): Promise<CmdActivityMidAutumnQuestionInfoRspMsg | undefined>;
  open(activityId: string): Promise<CmdActivityMidAutumnQuestionOpenRspMsg | undefined>;
  showAnswer(riddle: CmdQuestionInfo): void;
}

// All festivals share these messages, which are named after the first one with riddles. Requests return `undefined` if
// the server refuses.

export const askRiddles = (activityId: string): Promise<CmdActivityMidAutumnQuestionInfoRspMsg | undefined> =>
  DI.Net.send(new RequestActivityMidAutumnQuestionInfo({ activityId }));

export const openRiddle = (activityId: string): Promise<CmdActivityMidAutumnQuestionOpenRspMsg | undefined> =>
  DI.Net.send(new RequestActivityMidAutumnQuestionOpen({ activityId }));

export const answerRiddle = (
  activityId: string,
  answer: string,
): Promise<CmdActivityMidAutumnQuestionSelecterRspMsg | undefined> =>
  DI.Net.send(new RequestActivityMidAutumnQuestionSelecter({ activityId, answer }));
