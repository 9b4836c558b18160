import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { UIObject } from '#platform/ui/ui-object';

/** Returns the index of a portrait's frame, which is better for heroes with four or five stars. */
function frameOf(stars: number): number {
  if (stars === 5) return 2;
  return stars >= 4 ? 1 : 0;
}

/** Shows a hero as a hanging portrait. */
export function showSoul(card: UIObject, heroId: number): void {
  const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', heroId);
  if (!hero) return;
  card.tm('img_back').icon = ResourceMgr.handlePath(hero.backUrl);
  card.tm('img_hero').icon = ResourceMgr.handlePath(hero.cardUrl);
  card.tm('lb_name').text = FW.G_W(hero.name);
  card.tm('star').setSelectedIndex('星星', hero.initialStar);
  card.tm('job').setSelectedIndex('职业', hero.type);
  card.tm('camp.camp').setSelectedIndex('阵容', hero.camp);
  card.setSelectedIndex('品质', frameOf(hero.initialStar));
}
