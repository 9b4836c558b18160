/*
 * A popup that looks up the table row of a riddle, shows its question, options and reward, and
 * sends the chosen option to the server. `init` reads the row that `initAsync` has found, so the
 * lookup must come first. The answer marks the buttons, and after a delay the popup closes and
 * shows the goods won.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdQuestionInfo } from '#app/generated/messages';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import { answerRiddle, type FestivalRiddles, type Riddle } from './riddles';

/** Milliseconds before the popup closes after a right answer. */
const timeToSee = 900;
/** Milliseconds before the popup closes after a wrong answer, so that the player can read the right one. */
const timeToLearn = 2200;

/** Popup with a riddle and its possible answers. The player can answer once. */
export abstract class RiddlePaper extends GameLayerProxy<CmdQuestionInfo> {
  abstract readonly riddles: Pick<FestivalRiddles, 'type' | 'table'>;

  override getUIClass = () => LayerRiddlePaper;
}

class LayerRiddlePaper extends GameLayer<RiddlePaper> {
  override readonly closesForOthers = true;

  private row: Riddle | undefined;
  private activityId = '';
  private isAnswered = false;

  override async initAsync(riddle: CmdQuestionInfo): Promise<void> {
    await super.initAsync(riddle);
    const { type, table } = this.proxy.riddles;
    const rows = await DI.ModelMgr.ModelAct.tableOf<Riddle>(type, table);
    this.row = rows?.find(({ refId }) => refId === riddle.refId);
    this.activityId = rows?.actId ?? '';
  }

  override init(): void {
    const { question = '', options = [], reward } = this.row ?? {};
    this.com.tm('lb_question').text = FW.G_W(question);
    showGoods(this.com.tm('list_reward', List), reward);
    for (const [at, option] of options.entries()) {
      const key = this.com.tm(`btn_answer${at}`);
      key.text = FW.G_W(option);
      // Sends the option as it stands in the table, not the text on the button, because `mark`
      // finds the button by its place in `options`.
      key.setClick(() => this.answer(option));
    }
  }

  private async answer(option: string): Promise<void> {
    if (this.isAnswered) return;
    // Set before the request, so that a second click while it runs sends nothing. Only a refused
    // request clears it again.
    this.isAnswered = true;
    const answer = await answerRiddle(this.activityId, option);
    if (!this.isValid) return;
    if (!answer) {
      this.isAnswered = false;
      return;
    }
    // The order matters. For a right answer both calls reach the same button, and the second
    // replaces '答错' with '答对'. For a wrong one each call marks its own button.
    this.mark(option, '答错');
    this.mark(answer.cmdQuestionInfo?.answer ?? '', '答对');
    const goods = answer.reward?.tlCmdGoods;
    this.toolSet.addDelay(
      goods ? timeToSee : timeToLearn,
      () => {
        this.unload();
        if (goods) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
      },
      this,
    );
  }

  private mark(option: string, page: string): void {
    const at = this.row?.options.indexOf(option) ?? -1;
    this.com.find(`btn_answer${at}`)?.setSelectedPage('结果', page);
  }
}
