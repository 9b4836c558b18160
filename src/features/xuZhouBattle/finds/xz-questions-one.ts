/*
 * Asks the single question named by the event's first id, sends the chosen letter and marks the
 * right answer before the layer closes itself. The reward tip and the event on the map are brought
 * up to date as soon as the server answers, even if the layer has been closed by then.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestXuzhouBattleKnowledgeChallenge } from '#app/generated/requests';
import { LayerOrder } from '#framework/ui/layer-order';
import { XZ_enent } from '../event-kinds';
import type { MapEvent } from '../model-xu-zhoubattle';
import { ask, type QuestionRow, questionOf, showResult, showRewardTip } from './question';

/** A single question. */
export class XZquestionsOne extends GameLayerProxy<MapEvent> {
  override getUIClass = () => LayerXZquestionsOne;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_学识挑战_单个答题';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Milliseconds for which the right answer is shown. */
const resultTime = 2500;

class LayerXZquestionsOne extends GameLayer<XZquestionsOne> {
  override readonly closesForOthers = true;
  override readonly tables = ['xuzhouBattleQuestionRef'] as const;

  /** While the answer is being sent or its result is shown. */
  private isLocked = false;

  override init({ eventInfo }: MapEvent): void {
    const question = questionOf(eventInfo?.refId[0]);
    // Without an event or a question row nothing is asked, and the answers get no click handler.
    if (question) ask(this.com, question, '未选中', letter => void this.answer(question, letter));
  }

  private async answer(question: QuestionRow, letter: string): Promise<void> {
    if (this.isLocked) return;
    this.isLocked = true;
    const { stageRefId } = this.proxy.initParams;
    const answer = await DI.Net.send(
      new RequestXuzhouBattleKnowledgeChallenge({
        stageRefId,
        event: XZ_enent.xueshitiaozhan1,
        tlCmdAnswerInfo: [{ refId: question.refId, answer: [letter] }],
      }),
    );
    // Stays locked after success, because the layer is about to close; a failed request frees the
    // answers for another try.
    this.isLocked = !!answer;
    if (!answer) return;
    showRewardTip(answer.reward);
    DI.ModelMgr.ModelXuZhoubattle.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    // The steps below touch the layer's own components and timer, so they need it to be still
    // open.
    if (!this.isValid) return;
    showResult(this.com, question, letter);
    this.toolSet.addDelay(resultTime, this.unload, this);
  }
}
