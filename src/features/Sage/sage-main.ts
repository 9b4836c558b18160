/*
 * Main screen of the hall, with one tab for swaps and one for summons. The controller 选项 of
 * `com_page` decides which is open: `showPage` sets the background to match, switches the tab and
 * has it update. The camp shown on the screen follows the event `SAGE_BG_REFRESH` instead.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { JumpId } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { sageCamps } from './sage-camps';
import { SageConvert } from './sage-convert';
import { SageSummon } from './sage-summon';

/** Sage hall: summons by camp, and hero swaps. */
export class SageMain extends GameLayerProxy {
  override getUIClass = () => LayerSageMain;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_主界面';
}

class LayerSageMain extends GameLayer<SageMain> {
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.SAGE));
    com.tm('btn_shop').setClick(() => CtrlMgr.CtrlSage!.SageShop.load('sage'));
    com.tm('btn_exchange').setClick(() => DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.sageExchange));
    this.listen(DI.DIEvent, DIEventType.SAGE_BG_REFRESH, this.showCamp);
    this.proxy.addTab(SageConvert);
    this.proxy.addTab(SageSummon);
    com.tm('com_page').tmc('选项').onChanged(this.showPage, this);
    // Opens the tab for the page selected at the start. It comes last because both tabs must have
    // been added by then, and the camp listener is already in place.
    this.showPage();
  }

  private showPage(): void {
    const page = this.com.tm('com_page').tmc('选项').selectedPage;
    this.com.setSelectedPage('背景', page);
    this.proxy.switchTab(page === '转换' ? SageConvert : SageSummon)?.updateView();
  }

  /** The design has the pictures of each camp on a page, so only the camp's name matters. */
  private showCamp(_back: string, figure: string): void {
    // Finds the camp whose name occurs in the picture's name: a figure containing 蜀国 selects the
    // page 蜀国. The `!` relies on each figure's name containing one of `sageCamps`.
    const camp = sageCamps.find(name => figure.includes(name))!;
    this.com.setSelectedPage('阵营', camp);
    this.com.tm('com_name').setSelectedPage('阵营', camp);
  }
}
