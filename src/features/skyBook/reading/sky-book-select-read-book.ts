/*
 * Offers the chapters that the bag can pay for and starts the study of the chosen one in the slot
 * given on opening. Each change of items rebuilds the list, so the choice is checked again every
 * time. One button serves two cases: with a chapter chosen it starts the study, and without one it
 * leads to the sources of chapters.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

type Chapter = RefRow<'skyBookPloyAppreciateProbRef'>;

/** Selects the lost chapter to study. Opened with the position of the slot, from 1. */
export class SkyBookSelectReadBook extends GameLayerProxy<number> {
  override getUIClass = () => LayerSkyBookSelectReadBook;
  override getUrl = () => 'ui://天书/组件_天书_选择残章';
}

class LayerSkyBookSelectReadBook extends GameLayer<SkyBookSelectReadBook> {
  override readonly closesForOthers = true;
  override readonly tables = ['skyBookPloyAppreciateProbRef'] as const;

  private chosen: Chapter | undefined;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, this.showChapter, this.choose);
    com.tm('btn_sure').setClick(this.read, this);
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.refresh);
  }

  private refresh(): void {
    const { com } = this;
    const { ModelBag } = DI.ModelMgr;
    const chapters = DI.Ref.RefMgrskyBookPloyAppreciateProbRef.getRefAll().filter(({ cost }) =>
      ModelBag.checkGoodsEnough(cost),
    );
    // A choice that can still be paid for is kept; otherwise the last chapter in the list takes
    // its place. For an empty list `at(-1)` gives `undefined`, and the button's text, the label
    // and `read` all go by that.
    if (!this.chosen || !chapters.includes(this.chosen)) this.chosen = chapters.at(-1);
    com.setSelectedPage('有无', chapters.length > 0);
    com.tm('list', List).update(chapters);
    com.tm('btn_sure').text = FW.G_W(this.chosen ? '开始鉴析' : '获取残章');
    com
      .tm('lb_select', Label)
      .setVar('select', this.chosen ? 1 : 0)
      .flushVars();
  }

  private showChapter(_index: number, cell: Component, chapter: Chapter): void {
    const [{ refId }] = chapter.cost;
    cell.tm('com_icon', ViewGoods).updateByRefId(refId, DI.ModelMgr.ModelBag.getBagItemNum(refId));
    cell.setSelectedPage('选中', chapter === this.chosen);
  }

  private choose(_index: number, _cell: Component, chapter: Chapter): void {
    this.chosen = chapter;
    // The chapters stay the same, so redrawing the cells is enough to move the highlight.
    this.com.tm('list', List).refreshVirtualList();
  }

  /** Starts the study. Without chapters, shows where to get some. */
  private async read(): Promise<void> {
    if (!this.chosen) {
      // Reads the whole table, because the filtered list is empty in this case.
      const [first] = DI.Ref.RefMgrskyBookPloyAppreciateProbRef.getRefAll();
      DI.CtrlMgr.CtrlBag.showItemFrom(first.cost[0].refId);
      return;
    }
    // The request names the chapter by its quality, not by its refId.
    const { quality } = this.chosen;
    const { ModelSkyBook } = DI.ModelMgr;
    const position = this.proxy.initParams;
    // Closes after an accepted request only; after a refusal the choice is still there.
    if (await this.askOnce(() => ModelSkyBook.cmdPloyAppreciateReqMsg(position, quality))) this.unload();
  }
}
