import {
  button,
  claimButtons,
  component,
  type Design,
  type Element,
  list,
  picture,
  row,
  shape,
  stack,
  stamp,
  text,
} from '#design';
import { saleMark } from '../offers/buy-button';
import type { Festival } from './festivals';

const width = 688;
const height = 148;

const smallGoods = 'ui://联盟/组件_联盟_物品';

interface RowOptions {
  festival: Festival;
  pages: Design['controllers'];
  /** Picture on the left. */
  emblem: readonly Element[];
  /** Texts above the goods. */
  texts?: readonly Element[];
  goods: string;
  buttons: readonly Element[];
}

/** A row of a festival's list: picture, goods, buttons. */
function festivalRow({ festival: { hue }, pages, emblem, texts, goods, buttons }: RowOptions): Design {
  return component({ width, height, hue, pages }, [
    shape('feastRow', { left: 0, right: 0, top: 0, bottom: 0 }),
    stack({ left: 6, width: 114, top: 6, bottom: 6 }, emblem),
    ...(texts ? [row({ left: 140, right: 22, top: 12, height: 34, main: 'between' }, texts)] : []),
    list(goods, smallGoods, {
      left: 138,
      width: 366,
      top: texts ? 52 : 30,
      height: 90,
      layout: 'row',
      gap: 7,
      padding: [2, 2, 2, 2],
    }),
    stack({ right: 16, width: 158, height: 84, ...(texts ? { bottom: 14 } : { centre: 'y' }) }, buttons),
  ]);
}

interface PackOptions {
  festival: Festival;
  pages: Design['controllers'];
  /** Name of the text with the remaining purchases. */
  limit: string;
  goods: string;
  buttons: readonly Element[];
}

/** A row with a pack to buy. */
export const festivalPack = ({ festival, limit, buttons, ...more }: PackOptions): Design =>
  festivalRow({
    festival,
    emblem: [
      picture(festival.prizeFrame, { centre: 'x', top: 2, width: 96, height: 104, fit: 'contain' }),
      text.outlined(limit, '剩余:3', { left: 0, right: 0, bottom: 2, align: 'centre', size: 23 }),
    ],
    buttons: [...buttons, saleMark({ left: -12, top: -14 })],
    ...more,
  });

interface TierOptions {
  festival: Festival;
  /** Controller, and its pages for unreached, claimable and claimed rewards. */
  state: readonly [controller: string, pages: readonly [string, string, string]];
  /** Pictures before and after the goal is reached. */
  drawings: readonly [before: string, after: string];
  /** Scale of the second picture, for drawings with a margin of light. */
  grown?: number;
  texts: readonly Element[];
  goods: string;
  buttons: readonly Element[];
}

/** A row with a goal and its rewards. The picture changes when the goal is reached. */
export function festivalTier({
  festival,
  state,
  drawings,
  grown = 1,
  texts,
  goods,
  buttons,
}: TierOptions): Design {
  const [controller, pages] = state;
  const [far, ready, taken] = pages;
  const whole = (size: number) => ({ centre: 'both', width: size, height: size, fit: 'contain' }) as const;
  return festivalRow({
    festival,
    pages: { [controller]: pages },
    emblem: [
      picture(drawings[0], { ...whole(108), on: { [controller]: far } }),
      picture(drawings[1], { ...whole(108 * grown), on: { [controller]: [ready, taken] } }),
    ],
    texts,
    goods,
    buttons,
  });
}

/** Usual `state` of {@link festivalTier}. */
export const tierState = ['状态', ['未完成', '可领取', '已领取']] as const;

/** Usual texts of a recharge goal. */
export const tierTexts: readonly Element[] = [
  text.strong('lb_title', '累计充值300元', { grow: 1 }),
  text.power('lb_recharge', '123/300'),
];

export const tierButtons: readonly Element[] = claimButtons({ state: tierState, get: 'btn_get' });

/** Buy button, and the stamp 已购买 when the pack is sold out. */
export const packButtons: readonly Element[] = [
  button('btn_get', '¥ 30', { width: 158, height: 78, badge: ['0', '1'], on: { 限购: '否' } }),
  stamp.gone('已购买', { centre: 'both', on: { 限购: '是' } }),
];
