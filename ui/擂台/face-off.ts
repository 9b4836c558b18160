/*
 * Draws two players facing each other, one above the seam and one below. faceOff measures
 * everything from the bottom edge and stacks it in drawing order: each half with its hero and
 * fade, then the leader cards and team rows, and the versus sign last. The side becomes part of
 * the element names, so code can fill both halves alike.
 */
import { button, type Element, icon, picture, row, shape, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';
import { ourHalf, theirHalf } from '../公用0组件/two-halves';

/**
 * The upper side is the player's own half, the lower one the opponent's.
 */
type Side = 'up' | 'down';

/**
 * The upper half hangs on seam and the lower one on foot, so a page can move either without
 * touching the other.
 */
interface FaceOff {
  /** Distance between the lower edge and the border of the halves. */
  seam: number;
  /** Distance between the lower edge and the lower team. */
  foot: number;
  /** Uses smaller heroes, for pages with other content below. */
  isLow?: boolean;
}

/**
 * Heights in pixels, with the gap between team row and leader card. The low set also switches the
 * card to a compact power row.
 */
const sizes = {
  high: { leader: 230, hero: 502, gap: 34 },
  low: { leader: 168, hero: 352, gap: 8 },
};
/**
 * Also used to place the leader cards, which sit on top of the team rows.
 */
const teamHeight = 108;

/** Avatar, name, power and camps of a player. */
const leader = (side: Side, isLow: boolean, place: object): Element => {
  const { leader: height } = sizes[isLow ? 'low' : 'high'];
  // Shared by the camp picture and the invisible button over it, so the area that reacts matches
  // what is seen.
  const camp = { left: 18, bottom: 6, width: 308, height: 54 };
  return stack({ width: 344, height, ...place }, [
    stack({ left: 0, right: 0, top: 0, height: 108 }, [
      shape('contestHeader', { ...inset(0), hue: side === 'up' ? 205 : 4 }),
    ]),
    use(`com_player_${side}`, 'ui://公用0组件/公用_组件_玩家头像_level', {
      left: 10,
      top: 8,
      width: 92,
      height: 92,
    }),
    text.card(`lb_name_${side}`, '拔山客', { left: 114, right: 12, top: 14, height: 42, size: 29 }),
    text.onTeal(`lb_lv_${side}`, '92级', { left: 114, top: 60, size: 24, color: '#FFF1C2' }),
    isLow
      ? row({ right: 14, top: 58, height: 36, gap: 4, live: true }, [
          icon('战力', { size: 28 }),
          text.value(`lb_power_${side}`, '14628000', { size: 25 }),
        ])
      : row({ left: 0, right: 0, top: 116, height: 46, main: 'centre', gap: 6, live: true }, [
          icon('战力', { size: 38 }),
          text.number(`lb_power_${side}`, '14628000', { size: 36 }),
        ]),
    use(`com_camp_${side}`, 'ui://公用0组件/公用_八卦', camp),
    button.ghost(`btn_camp_${side}`, camp),
  ]);
};

/** Six heroes and a supporter. */
const team = (side: Side, bottom: number): Element =>
  row(
    { left: 14, right: 14, bottom, height: teamHeight, skin: 'glass', padding: [0, 12], main: 'between' },
    [0, 1, 2, 3, 4, 5, 6].map(at =>
      use(`com_hero_${side}_${at}`, 'ui://公用0组件/公用_武将头像框', { width: 88, height: 88 }),
    ),
  );

/** Comparison of two players, each with his best hero and his team. */
export function faceOff({ seam, foot, isLow = false }: FaceOff): readonly Element[] {
  const { hero: height, gap } = sizes[isLow ? 'low' : 'high'];
  // The own team stands 48 above the seam, which leaves room for the versus sign.
  const ownFoot = seam + 48;
  // Sizes a hero by a share of the full height and keeps the ratio 0.936. At 502 high, share 1
  // gives 470 by 502 and share 0.915 gives 430 by 459.
  const hero = (side: Side, name: string, share: number, place: object) =>
    picture(`img_hero_${side}`, `武将_半身像_${name}`, {
      width: Math.round(height * share * 0.936),
      height: Math.round(height * share),
      ...place,
    });
  // Later elements cover earlier ones, so the cards and team rows stay readable over the heroes.
  // With seam 500 and foot 100 in the high layout, the own card starts at 500 + 48 + 108 + 34 =
  // 690. The lower card starts at 100 + 108 + 16 = 224, as its gap is capped at 16.
  return [
    ...ourHalf(seam),
    hero('up', '赵云', 1, { left: isLow ? 0 : -70, bottom: ownFoot - 2 }),
    shape('fadeBottom', { left: 0, right: 0, bottom: seam + 20, height: 180, hue: 205 }),
    ...theirHalf(seam),
    hero('down', '关羽', 0.915, { right: isLow ? 10 : -60, bottom: foot - 2 }),
    shape('fadeBottom', { left: 0, right: 0, bottom: 0, height: foot + 162, hue: 4 }),
    leader('up', isLow, { right: 14, bottom: ownFoot + teamHeight + gap }),
    team('up', ownFoot),
    leader('down', isLow, { left: 14, bottom: foot + teamHeight + Math.min(gap, 16) }),
    team('down', foot),
    shape('versus', { centre: 'x', bottom: seam - 58, width: 112, height: 112 }),
    text.event('战', { centre: 'x', bottom: seam - 46, size: 76 }),
  ];
}
