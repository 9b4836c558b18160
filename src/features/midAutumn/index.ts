/*
 * Registers the event's controller, which owns the main screen. Opening the event loads that
 * screen, and a riddle's answer sheet is added to it as a panel, with the riddle as its parameter.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdQuestionInfo } from '#app/generated/messages';
import { MidAutumnMain } from './main';
import { MidAutumnAnswer } from './pages';

export class CtrlMidAutumn extends CtrlBehavior {
  declare static readonly instance: CtrlMidAutumn;

  readonly main = this.createUI(MidAutumnMain);

  openMain(): void {
    this.main.load();
  }

  showAnswer(riddle: CmdQuestionInfo): void {
    this.main.addPanel(MidAutumnAnswer, riddle);
  }
}

DI.CtrlMgr.initCtrl(CtrlMidAutumn);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMidAutumn: CtrlMidAutumn;
  }
}
