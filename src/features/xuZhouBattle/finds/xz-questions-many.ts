/*
 * Runs a series of questions whose progress is the list of confirmed answers in the map event: its
 * length picks the next question, which is how a reopened layer resumes. Each answer is sent
 * together with all earlier ones and joins that list only after the server has accepted it. The
 * result is then marked on screen until a delay brings the next question or, after the last,
 * closes the layer. A lock holds from the tap until the next question, so one question can't be
 * answered twice.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdAnswerInfo } from '#app/generated/messages';
import { RequestXuzhouBattleKnowledgeChallenge2 } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';
import { XZ_enent } from '../event-kinds';
import type { MapEvent } from '../model-xu-zhoubattle';
import { ask, type QuestionRow, questionOf, showResult, showRewardTip } from './question';

/** Three questions in a row, with the rewards at the end. The player can leave and continue later. */
export class XZquestionsMany extends GameLayerProxy<MapEvent> {
  override getUIClass = () => LayerXZquestionsMany;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_学识挑战_连续答题';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Milliseconds for which a result is shown, and the last one. */
const [resultTime, lastResultTime] = [2000, 2500];

class LayerXZquestionsMany extends GameLayer<XZquestionsMany> {
  override readonly closesForOthers = true;
  override readonly tables = ['xuzhouBattleQuestionRef'] as const;

  /** While an answer is being sent or its result is shown. */
  private isLocked = false;

  override init(): void {
    showGoods(this.com.tm('list_reward', List), Utils.mergeGoods(this.questions.flatMap(rewardOf)));
    this.askNext();
  }

  private get questions(): QuestionRow[] {
    // Ids without a question row are skipped, as flatMap drops the empty array.
    return this.proxy.initParams.eventInfo?.refId.flatMap(id => questionOf(id) ?? []) ?? [];
  }

  /** Answers confirmed by the server. They are stored in the event. */
  private get given(): CmdAnswerInfo[] {
    return this.proxy.initParams.eventInfo?.rate ?? [];
  }

  private askNext(): void {
    this.isLocked = false;
    // With one answer given, index 1 picks the second question. Once all are answered there is
    // none, and only the earnings are shown.
    const question = this.questions[this.given.length];
    if (question) ask(this.com, question, '未选择', letter => void this.answer(question, letter));
    this.showEarned();
  }

  private showEarned(): void {
    const { com, questions } = this;
    // Answers are matched to questions by refId, not by position.
    const right = questions.filter(({ refId, answer }) =>
      this.given.some(given => given.refId === refId && given.answer[0] === answer[0]),
    );
    // The wider type admits that fewer than two goods may be earned; the loop then hides the icon
    // and empties the label of the free place.
    const earned: (Goods | undefined)[] = Utils.mergeGoods(right.flatMap(rewardOf));
    for (const place of [0, 1]) {
      const goods = earned[place];
      const icon = com.tm(`ld_prop${place}`);
      icon.visible = !!goods;
      if (goods) DI.ModelMgr.ModelBag.setResIcon(icon, goods.refId, false);
      com.tm(`lb_prop${place}`).text = goods ? BigNum.shortNumNew(goods.number) : '';
    }
  }

  private async answer(question: QuestionRow, letter: string): Promise<void> {
    if (this.isLocked) return;
    this.isLocked = true;
    const { stageRefId } = this.proxy.initParams;
    const answers = [...this.given, { refId: question.refId, answer: [letter] }];
    // Counts the answer being given: with two stored and three questions, the third makes this
    // true.
    const isEnd = answers.length === this.questions.length;
    const answer = await DI.Net.send(
      new RequestXuzhouBattleKnowledgeChallenge2({
        stageRefId,
        event: XZ_enent.xueshitiaozhan2,
        tlCmdAnswerInfo: answers,
        isEnd,
      }),
    );
    // A failed request unlocks the buttons for another try. After success the lock stays until the
    // next question is asked.
    this.isLocked = !!answer;
    if (!answer) return;
    // Stored before the check for a closed layer, since the answer counts even if the player has
    // left.
    this.given.push(answers.at(-1)!);
    if (isEnd) {
      showRewardTip(answer.reward);
      DI.ModelMgr.ModelXuZhoubattle.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    }
    if (!this.isValid) return;
    this.showEarned();
    showResult(this.com, question, letter);
    if (isEnd) this.toolSet.addDelay(lastResultTime, this.unload, this);
    else this.toolSet.addDelay(resultTime, this.askNext, this);
  }
}

const rewardOf = ({ reward }: QuestionRow): Goods[] => reward;
