import { column, customButton, type Element, icon, shape, stack, text, use } from '#design';
import { inset } from '../../公用0组件/cell';

interface Side {
  /** The number behind the names of its parts. */
  at: 1 | 2;
  /** What it is, above it. */
  title: string;
  /** The name of that title, where code writes it. */
  titleName?: string;
  /** Whether it can be chosen. */
  isButton?: boolean;
}

/** One piece in the light: `com_icon…` shows it, `btn_icon…` changes it, `lb_desc…` names it. */
const side = ({ at, title, titleName, isButton }: Side): Element =>
  column({ width: 236, gap: 8, cross: 'centre' }, [
    titleName ? text.value(titleName, title, { size: 24 }) : text.value(title, { size: 24 }),
    stack({ width: 236, height: 190 }, [
      shape('halo', { ...inset(-14), alpha: 0.35 }),
      stack({ centre: 'both', width: 150, height: 150 }, [
        shape('slot', inset(0)),
        ...(isButton
          ? [
              customButton(`btn_icon${at}`, inset(0), [
                shape('plus', { width: 52, height: 52, centre: 'both' }),
              ]),
            ]
          : []),
        use(`com_icon${at}`, 'ui://公用0组件/公用_道具_all', { ...inset(0), untouchable: isButton }),
      ]),
    ]),
    text.strongOnTeal(`lb_desc${at}`, '', {
      self: 'stretch',
      height: 38,
      align: 'centre',
      fit: 'shrink',
      size: 28,
    }),
  ]);

/** A piece and what it becomes. */
export const exchange = (from: Omit<Side, 'at'>, to: Omit<Side, 'at'>): Element =>
  stack({ height: 286 }, [
    stack({ left: 0, top: 0, width: 236, height: 286 }, [side({ ...from, at: 1 })]),
    icon('金箭头', { size: 76, centre: 'x', top: 96, rotation: -90, pivot: [0.5, 0.5] }),
    stack({ right: 0, top: 0, width: 236, height: 286 }, [side({ ...to, at: 2 })]),
  ]);
