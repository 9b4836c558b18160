/*
 * A festival page that asks the server for the riddle state when it is entered and when a day
 * begins, and sends an open request when a lamp is clicked. Both answers end in `show`, which
 * updates the task marks and the count in `lb_cost`, then hands the riddle, if there is one, to
 * `showAnswer` of the proxy's `riddles`.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdMidAutumnInfo } from '#app/generated/messages';
import type { FestivalRiddles } from './riddles';

const lamps = 3;

/** Page with lanterns that open riddles, and the tasks that earned one today. */
export abstract class RiddlePage extends GameTabProxy {
  abstract readonly riddles: FestivalRiddles;

  override getUIClass = () => TabRiddles;
}

class TabRiddles extends GameTab<RiddlePage> {
  override init(): void {
    for (let lamp = 0; lamp < lamps; lamp++) this.com.tm(`item_${lamp}`).setClick(this.open, this);
  }

  override enter(): void {
    this.whenDayBegins(this.refresh, 1500);
    void this.refresh();
  }

  private get activityId(): string {
    return DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(this.proxy.riddles.type)?.id ?? '';
  }

  private async refresh(): Promise<void> {
    this.show(await this.proxy.riddles.askState(this.activityId));
  }

  private async open(): Promise<void> {
    this.show(await this.askOnce(() => this.proxy.riddles.open(this.activityId)));
  }

  /** Shows the state, and opens the current riddle if there is one. */
  private show(answer: Awaited<ReturnType<FestivalRiddles['askState']>>): void {
    // A refused request gives `undefined`, and the page may have closed while the request ran.
    if (!answer || !this.isValid) return;
    this.showSources(answer.cmdMidAutumnInfo);
    if (answer.cmdQuestionInfo) this.proxy.riddles.showAnswer(answer.cmdQuestionInfo);
  }

  private showSources(info: CmdMidAutumnInfo): void {
    const { questionByLogin, questionByTaskDaiyActivePoints, questionByRechargeAccum } = info;
    const sources = [questionByLogin, questionByTaskDaiyActivePoints, questionByRechargeAccum];
    // The position in `sources` is the number in the component's name: the second one, for
    // activity points, marks `task_1`.
    for (const [at, isEarned] of sources.entries()) {
      this.com.tm(`task_${at}`).setSelectedPage('选中', !!isEarned);
    }
    this.com.tm('lb_cost').text = String(info.questionOpenTimes ?? 0);
  }
}
