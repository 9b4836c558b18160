/*
 * Fills a folding list with every row of commonProblemsRef when the tab is set up. FoldingList
 * gets the names of its two buttons and the callback showQuestion, which writes the question and
 * its answer into a row.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { FoldingList } from './folding-list';

/** Frequent questions and their answers. */
export class NormalHeroStrongerQuestion extends GameTabProxy {
  override getUIClass = () => TabNormalHeroStrongerQuestion;
  override getUrl = () => 'ui://武将变强/组件_武将变强_常见问题';
}

class TabNormalHeroStrongerQuestion extends GameTab<NormalHeroStrongerQuestion> {
  override readonly tables = ['commonProblemsRef'] as const;

  override init(): void {
    const list = new FoldingList(this.com.tm('list', List), {
      unfold: 'btn_fold',
      fold: 'btn_unfold',
      show: showQuestion,
    });
    list.show(DI.Ref.RefMgrcommonProblemsRef.getRefAll());
  }
}

/**
 * Uses nothing but its arguments, so FoldingList can call it without the tab as `this`.
 */
function showQuestion(row: Component, { name, desc }: RefRow<'commonProblemsRef'>): void {
  row.tm('lb_title').text = FW.G_W(name);
  row.tm('lb_desc').text = FW.G_W(desc);
}
