import {
  button,
  column,
  component,
  type Design,
  type Element,
  noYes,
  row,
  shape,
  stack,
  text,
  use,
} from '#design';
import { inset } from '../../公用0组件/cell';

/** Width of rows in a {@link gearDialog}. */
export const trayWidth = 616;

interface CandidateOptions {
  hue: number;
  height: number;
  /** Name of the cell, and its component in `公用0组件`. */
  cell?: string;
  cellKind?: string;
  cellSize?: number;
  pages?: Design['controllers'];
  /** Whether one of the rows can be the equipped piece. Default: `true`. */
  canBeOn?: boolean;
  /** Texts beside the cell. */
  lines: readonly Element[];
  /** Buttons on the right. */
  buttons: readonly Element[];
  buttonsWidth?: number;
}

/** A row with a piece of gear to equip. The equipped piece has a gold border, on the page 是 of 选中. */
export function candidate({
  hue,
  height,
  cell = 'com_icon',
  cellKind = '公用_道具_all',
  cellSize = 104,
  pages,
  canBeOn = true,
  lines,
  buttons,
  buttonsWidth = 136,
}: CandidateOptions): Design {
  return component({ width: trayWidth, height, hue, pages: { ...(canBeOn && { 选中: noYes }), ...pages } }, [
    shape('tray', inset(0)),
    ...(canBeOn ? [shape('trayOn', { ...inset(0), on: { 选中: '是' } })] : []),
    row({ ...inset(0), padding: [0, 16, 0, 18], gap: 18 }, [
      use(cell, `ui://公用0组件/${cellKind}`, { width: cellSize, height: cellSize }),
      column({ grow: 1, gap: 4, main: 'centre', live: true }, lines),
      stack({ width: buttonsWidth, height }, buttons),
    ]),
  ]);
}

/** Equip button with the gain in power above it, or unequip button for the equipped piece. */
export const wearButtons = (on: string, off: string): Element[] => [
  gain(),
  rowButton(on, '穿戴', { on: { 选中: '否' }, place: { bottom: 16 } }),
  rowButton(off, '卸下', { skin: 'secondary', on: { 选中: '是' } }),
];

/** Change of the hero's power if he equips the piece. */
export const gain = (): Element =>
  text.good('lb_gain', '战力+1,280', {
    left: -20,
    right: -10,
    top: 22,
    height: 32,
    align: 'centre',
    fit: 'shrink',
    size: 23,
    on: { 选中: '否' },
  });

interface RowButtonOptions {
  skin?: 'primary' | 'secondary';
  on?: Record<string, string>;
  place?: object;
}

export const rowButton = (
  name: string,
  title: string,
  { skin = 'primary', on, place = { centre: 'y' } }: RowButtonOptions = {},
): Element =>
  (skin === 'primary' ? button : button.second)(name, title, { width: 136, height: 66, on, ...place });

/** Name of a piece of gear. Code sets its quality's colour. */
export const pieceName = (name: string, label: string): Element =>
  text.strongOnTeal(name, label, { self: 'stretch', height: 36, fit: 'shrink', size: 28 });

/** A secondary text below the name. */
export const pieceLine = (name: string, label: string, more: object = {}): Element =>
  text.onTeal(name, label, {
    self: 'stretch',
    height: 32,
    fit: 'shrink',
    size: 23,
    color: '#D8CFB4',
    ...more,
  });
