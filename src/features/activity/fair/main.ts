import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { FairPage, LayerFairPage } from './page';

/** Main page of the fair, with buttons to all others. */
export abstract class FairMain extends FairPage {
  override getUIClass = () => LayerFairMain;
  /** Stays open, below the other feature, when one of its pages leads there. */
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerFairMain extends LayerFairPage<FairMain> {
  protected override readonly page = 'Main';

  override init(): void {
    const { help } = this.proxy.fair;
    this.com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(help));
  }
}
