/*
 * Applies the shared seven-day layer and day page to the goals event. The two proxies name the
 * design and the class for it; the two classes supply `goalEdition` and its tables and inherit
 * their behaviour.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { GameTabProxy } from '#app/base/game-tab';
import { LayerOrder } from '#framework/ui/layer-order';
import { DayPage, type DayParams } from './day-page';
import { goalEdition, goalTables } from './editions';
import { LayerSevenDays } from './layer-seven-days';

/** Goals of a player's first seven days. */
export class ActivitySevenDayGoal extends GameLayerProxy {
  /**
   * The class is declared further down, which works because the arrow function reads it when
   * called.
   */
  override getUIClass = () => LayerActivitySevenDayGoal;
  override getUrl = () => 'ui://七日任务/组件_七日任务';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

export class ProxyTabActivitySevenDayGoalCommon extends GameTabProxy<DayParams> {
  override getUIClass = () => TabActivitySevenDayGoalCommon;
  override getUrl = () => 'ui://七日任务/组件_七日任务_页签';
}

class LayerActivitySevenDayGoal extends LayerSevenDays<ActivitySevenDayGoal> {
  override readonly tables = goalTables;
  protected override readonly edition = goalEdition;
  protected override readonly page = ProxyTabActivitySevenDayGoalCommon;
}

class TabActivitySevenDayGoalCommon extends DayPage<ProxyTabActivitySevenDayGoalCommon> {
  /**
   * Repeated from the layer, because the page reads its tasks and gifts from the same tables.
   */
  override readonly tables = goalTables;
  protected override readonly edition = goalEdition;
}
