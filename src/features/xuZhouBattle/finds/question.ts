import { DI } from '#app/controller/di';
import type { CmdGoodsList } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

export type QuestionRow = RefRow<'xuzhouBattleQuestionRef'>;

const letters = ['A', 'B', 'C', 'D'];
/** Pages of an unmarked answer: before and after the question was answered. */
type Unmarked = '未选中' | '未选择';

export function questionOf(refId: number | undefined): QuestionRow | undefined {
  return DI.Ref.RefMgrxuzhouBattleQuestionRef.getRef('refId', refId);
}

/** Shows a question and its four answers. */
export function ask(
  com: Component,
  { question, option }: QuestionRow,
  page: Unmarked,
  onAnswer: (letter: string) => void,
): void {
  com.tm('lb_ans').text = FW.G_W(question);
  for (const [at, letter] of letters.entries()) {
    const key = com.tm(`com_ans${at}`);
    com.tm(`com_ans${at}.lb_tips`).text = FW.G_W(option[letter] ?? '');
    key.setSelectedPage('对错', page);
    key.setClick(() => onAnswer(letter));
  }
}

/** Marks the right answers and, if it was wrong, the player's. */
export function showResult(com: Component, { answer }: QuestionRow, chosen: string): void {
  for (const [at, letter] of letters.entries()) {
    const page = answer.includes(letter) ? '对' : letter === chosen ? '错' : '未选中';
    com.tm(`com_ans${at}`).setSelectedPage('对错', page);
  }
}

export function showRewardTip(reward: CmdGoodsList | null): void {
  const goods = reward?.tlCmdGoods ?? [];
  DI.showTip(goods.length ? DI.ModelMgr.ModelXuZhoubattle.getRewardTip(goods) : FW.G_W('没有奖励获得'));
}
