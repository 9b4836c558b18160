import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { LegionMerit, type Merit } from './legion-merit';
import { LegionReward, type LegionRewardParams } from './legion-reward';

interface LegionParams extends LegionRewardParams {
  merits: readonly Merit[];
  /** Initial tab. */
  tab?: '军功' | '犒赏';
}

/** A full screen with tabs. Open it with `legion.load({ merits, tasks, endTime })`. */
export class Legion extends GameLayerProxy<LegionParams> {
  override getUIClass = () => LayerLegion;
  override getUrl = () => 'ui://示例/组件_军团';
}

class LayerLegion extends GameLayer<Legion> {
  override init({ merits, tasks, endTime, tab = '军功' }: LegionParams): void {
    this.proxy.addTab(LegionMerit, merits);
    this.proxy.addTab(LegionReward, { tasks, endTime });
    const keys = this.com.tmc('分页');
    keys.onChanged(this.showTab, this);
    keys.setSelectedPage(tab);
    this.showTab();
  }

  /** Shows the tab of the selected button. */
  private showTab(): void {
    const tab = this.com.tmc('分页').selectedPage === '军功' ? LegionMerit : LegionReward;
    this.proxy.switchTab(tab);
  }
}
