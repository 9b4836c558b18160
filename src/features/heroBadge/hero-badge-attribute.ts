/*
 * Shows a badge's details in a window of its own. It opens from the rows of the badge list and
 * passes the badge to `showBadgeFacts` without a next step, as nothing can be upgraded here.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { CmdBadgeVO } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';
import { showBadgeFacts } from './show-badge-facts';

/** Details of a badge, which the player may not own yet. */
export class HeroBadgeAttribute extends GameLayerProxy<{ badge: CmdBadgeVO }> {
  override getUIClass = () => LayerHeroBadgeAttribute;
  override getUrl = () => 'ui://武将徽章/组件_武将_徽章属性';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroBadgeAttribute extends GameLayer<HeroBadgeAttribute> {
  override readonly tables = ['attributeRef'] as const;

  override init({ badge }: { badge: CmdBadgeVO }): void {
    showBadgeFacts(this.com, badge);
  }
}
