import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { FestivalPage, LayerFestivalPage } from './page';

/** The festival itself, with the ways to everything that goes on. */
export abstract class FestivalMain extends FestivalPage {
  override getUIClass = () => LayerFestivalMain;
  /** It stays open when one of its pages leads to another feature, which then lies above it. */
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerFestivalMain extends LayerFestivalPage<FestivalMain> {
  protected override readonly page = 'Main';

  override init(): void {
    const { help } = this.proxy.festival;
    this.com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(help));
  }
}
