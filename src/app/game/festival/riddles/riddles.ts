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

/** A riddle as players read it. Only the server knows its answer. */
export interface Riddle {
  refId: number;
  question: string;
  options: string[];
  /** For who answers it right. */
  reward: Goods[];
}

/** What tells apart the riddles of the festivals. Their page is `RiddlePage`, and `RiddlePaper` the one with the answers. */
export interface FestivalRiddles {
  readonly type: CmdActivityTypeEnum;
  /** Rows as `Riddle`. */
  readonly table: string;

  askState(activityId: string): Promise<CmdActivityMidAutumnQuestionInfoRspMsg | undefined>;
  open(activityId: string): Promise<CmdActivityMidAutumnQuestionOpenRspMsg | undefined>;
  showAnswer(riddle: CmdQuestionInfo): void;
}

// The festivals share these messages, which are named after the first that had riddles. Nothing comes back when the
// server refuses.

export const askRiddles = (activityId: string): Promise<CmdActivityMidAutumnQuestionInfoRspMsg | undefined> =>
  DI.Net.send(new RequestActivityMidAutumnQuestionInfo({ activityId }));

export const openRiddle = (activityId: string): Promise<CmdActivityMidAutumnQuestionOpenRspMsg | undefined> =>
  DI.Net.send(new RequestActivityMidAutumnQuestionOpen({ activityId }));

export const answerRiddle = (
  activityId: string,
  answer: string,
): Promise<CmdActivityMidAutumnQuestionSelecterRspMsg | undefined> =>
  DI.Net.send(new RequestActivityMidAutumnQuestionSelecter({ activityId, answer }));
