import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

type HeroRow = RefRow<'monsterRef'>;

/** Seconds of half a turn. */
const halfTurn = 0.14;

export const heroOf = (refId: number): HeroRow => DI.Ref.RefMgrmonsterRef.getRef('refId', refId)!;

/** Returns the page for the card's glow: brighter for more stars. */
export function lightOf({ initialStar }: HeroRow): string {
  if (initialStar === 5) return '2';
  return initialStar >= 4 ? '1' : '0';
}

/** Shows a hero on the front of a card. Works for large and small cards. */
export function showHeroOn(face: UIObject, hero: HeroRow): void {
  face.tm('img_hero').icon = ResourceMgr.handlePath(hero.cardUrl);
  face.tm('lb_name').text = FW.G_W(hero.name);
  face.setSelectedPage('星星', hero.initialStar);
  face.setSelectedPage('职业', `${hero.type}`);
  face.setSelectedPage('品质', lightOf(hero));
  face.setSelectedIndex('阵容', hero.camp);
}

/** Turns a card over. Calls `onEdge` halfway, to switch to the other side. */
export function turnCard(card: UIObject, onEdge: () => void): void {
  Tween.to(1, 0, halfTurn, {
    target: card,
    ease: 'sineIn',
    onStep: width => card.setScale(width, 1),
    onEnd() {
      onEdge();
      Tween.to(0, 1, halfTurn, { target: card, ease: 'sineOut', onStep: width => card.setScale(width, 1) });
    },
  });
}

export function openBook({ refId, initialStar }: HeroRow): void {
  const data = { monsterRefId: refId, star: initialStar, level: 1 };
  DI.CtrlMgr.CtrlHero.bookInfo.loadAndSetLayer(LayerOrder.EjectLevel, { data, list: [] });
}
