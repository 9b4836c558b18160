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

/** The width of what stands in a list on velvet. */
export const trayWidth = 616;

interface CandidateOptions {
  hue: number;
  height: number;
  /** The name of the cell, and which component it is. */
  cell?: string;
  cellKind?: string;
  cellSize?: number;
  pages?: Design['controllers'];
  /** False where none of them is worn. */
  canBeOn?: boolean;
  /** What stands beside the cell, below each other. */
  lines: readonly Element[];
  /** What can be done with it, at the right. */
  buttons: readonly Element[];
  buttonsWidth?: number;
}

/** A piece that may be worn. The one that is worn, on 选中, has a gold edge. */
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

/** Put it on, below what that does to the hero's power, or take off what is worn. */
export const wearButtons = (on: string, off: string): Element[] => [
  gain(),
  rowButton(on, '穿戴', { on: { 选中: '否' }, place: { bottom: 16 } }),
  rowButton(off, '卸下', { skin: 'secondary', on: { 选中: '是' } }),
];

/** Code writes here how much stronger the hero would become. */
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

/** The name of a piece; code gives it the colour of its quality. */
export const pieceName = (name: string, label: string): Element =>
  text.strongOnTeal(name, label, { self: 'stretch', height: 36, fit: 'shrink', size: 28 });

/** A quiet line below it. */
export const pieceLine = (name: string, label: string, more: object = {}): Element =>
  text.onTeal(name, label, {
    self: 'stretch',
    height: 32,
    fit: 'shrink',
    size: 23,
    color: '#D8CFB4',
    ...more,
  });
