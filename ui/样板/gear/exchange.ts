import { column, customButton, type Element, icon, shape, stack, text, use } from '#design';
import { inset } from '../../公用0组件/cell';

interface Side {
  /** Suffix of the children's names: `com_icon1`. */
  at: 1 | 2;
  /** Heading above the piece. */
  title: string;
  /** Name of the heading, if code sets it. */
  titleName?: string;
  /** Whether a tap on the piece chooses another one. */
  isButton?: boolean;
}

/** A piece of gear: `com_icon…` shows it, `btn_icon…` changes it, `lb_desc…` is its name. */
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

/** A piece of gear, an arrow, and what the piece becomes. */
export const exchange = (from: Omit<Side, 'at'>, to: Omit<Side, 'at'>): Element =>
  stack({ height: 286 }, [
    stack({ left: 0, top: 0, width: 236, height: 286 }, [side({ ...from, at: 1 })]),
    icon('金箭头', { size: 76, centre: 'x', top: 96, rotation: -90, pivot: [0.5, 0.5] }),
    stack({ right: 0, top: 0, width: 236, height: 286 }, [side({ ...to, at: 2 })]),
  ]);
