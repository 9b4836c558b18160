/*
 * Binds the shared seven-day screen and day page to the manoeuvre's edition and tables. The proxy
 * opens the layer, and the layer's `page` names the tab proxy that it adds for each day. Layer and
 * tab must use the same edition, or the buttons and the page would show different events.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { GameTabProxy } from '#app/base/game-tab';
import { LayerOrder } from '#framework/ui/layer-order';
import { DayPage, type DayParams } from './day-page';
import { maneuverEdition, maneuverTables } from './editions';
import { LayerSevenDays } from './layer-seven-days';

/** The seven-day manoeuvre, which follows the goals. */
export class SevenManeuver extends GameLayerProxy {
  /**
   * A function rather than a value, because the layer class is declared further down and does not
   * exist yet while this class is being defined.
   */
  override getUIClass = () => LayerSevenManeuver;
  override getUrl = () => 'ui://七日任务/组件_七日任务';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class SevenManeuverCommon extends GameTabProxy<DayParams> {
  override getUIClass = () => TabSevenManeuverCommon;
  override getUrl = () => 'ui://七日任务/组件_七日任务_页签';
}

class LayerSevenManeuver extends LayerSevenDays<SevenManeuver> {
  override readonly tables = maneuverTables;
  protected override readonly edition = maneuverEdition;
  protected override readonly page = SevenManeuverCommon;
}

class TabSevenManeuverCommon extends DayPage<SevenManeuverCommon> {
  override readonly tables = maneuverTables;
  protected override readonly edition = maneuverEdition;
}
