import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { FairPage, LayerFairPage } from './page';

/** The fair itself, with the ways to everything that goes on. */
export abstract class FairMain extends FairPage {
  override getUIClass = () => LayerFairMain;
  /** It stays open when one of its pages leads to another feature, which then lies above it. */
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerFairMain extends LayerFairPage<FairMain> {
  protected override readonly page = 'Main';

  override init(): void {
    const { help } = this.proxy.fair;
    this.com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(help));
  }
}
