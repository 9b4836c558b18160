import type { SkinName } from '../src/platform/look/skin';
import type { TextStyleName } from '../src/platform/look/text-styles';
import type { ComponentChild } from '../src/platform/ui/design-data';
import type { Element, Leaf, Part } from './element';
import { type ComponentProperties, either, type PartProperties, part, row } from './flows';
import { icon as iconPicture, type Named, named, shape, text } from './leaves';

/** Controllers that switch something on: the off page comes first. */
export const noYes = ['否', '是'] as const;
export const noneSome = ['无', '有'] as const;

export interface KeyWishes extends Omit<PartProperties, 'as' | 'skin'> {
  /** A red dot on the corner while the key's controller 红点 stands on 有; or on the second of these pages. */
  badge?: boolean | readonly [off: string, on: string];
  /** The page that a tap selects on a controller of the component around it; the key is down meanwhile. */
  picks?: ComponentChild['picks'];
}

/** Something to tap, put together from its children. */
export function key(
  name: string,
  properties: KeyWishes & Pick<PartProperties, 'as' | 'skin'>,
  children: Element[],
): Part {
  const { badge, picks, pages, ...rest } = properties;
  const dotPages = badge === true ? noneSome : badge || undefined;
  const made = part(
    name,
    { as: 'button', ...rest, pages: { ...pages, ...(dotPages && { 红点: dotPages }) } },
    dotPages ? [...children, badgeDot(dotPages[1])] : children,
  );
  return picks ? { ...made, child: { ...made.child, picks } } : made;
}

function badgeDot(page: string): Leaf {
  return shape('badgeDot', {
    width: 26,
    height: 26,
    top: -7,
    right: -7,
    on: { 红点: page },
    untouchable: true,
  });
}

// ---- Buttons

const buttonSizes = {
  small: { width: 142, height: 64, text: 28 },
  middle: { width: 260, height: 88, text: 32 },
  big: { width: 420, height: 104, text: 44 },
};

export interface ButtonWishes extends KeyWishes {
  size?: keyof typeof buttonSizes;
  /** A picture before the words. */
  icon?: string;
}

/** One string names the button and is its title. */
type ButtonForm = Named<ButtonWishes, Part>;

const buttonIn = (skin: SkinName & TextStyleName): ButtonForm =>
  named((name, title, { size = 'small', icon, ...properties }) => {
    const { text: textSize, ...box } = buttonSizes[size];
    const raised = { margin: [0, 0, 4, 0] } as const;
    const children = icon
      ? [
          row({ main: 'centre', gap: 8, live: true, ...raised }, [
            iconPicture('icon', icon),
            text[skin]('title', title, { size: textSize }),
          ]),
        ]
      : [
          text[skin]('title', title, {
            left: 12,
            right: 12,
            centre: 'y',
            align: 'centre',
            size: textSize,
            ...raised,
          }),
        ];
    return key(name ?? title, { skin, ...box, ...properties }, children);
  });

const keyIn =
  (skin: SkinName, size: number) =>
  (name: string, properties: KeyWishes = {}): Part => {
    const ground = shape(skin, { width: size, height: size });
    return key(name, { width: size, height: size, ...properties }, [ground]);
  };

/**
 * Buttons by rank: gold for the one thing to do, `second` beside it, `danger`, and `off` for what can't be done
 * yet; and keys with a sign.
 *
 * ```ts
 * button('btn_get', '领取', { badge: true }), button.second('再看看', { size: 'middle' })
 * ```
 */
export const button = Object.assign(buttonIn('primary'), {
  second: buttonIn('secondary'),
  danger: buttonIn('danger'),
  off: buttonIn('disabled'),

  close: keyIn('closeKey', 50),
  back: keyIn('backKey', 74),
  help: keyIn('helpKey', 46),
  plus: keyIn('squarePlus', 50),
  minus: keyIn('squareMinus', 50),
  previous: arrow('arrowLeft'),
  next: arrow('arrowRight'),

  /** A round key with its name below; the picture comes from the name unless `icon` says another. */
  round: named<KeyWishes & { icon?: string }, Part>((name, title, { icon = title, ...properties }) =>
    key(name ?? title, { width: 66, height: 94, ...properties }, [
      shape('roundKey', { width: 66, height: 66 }),
      iconPicture('icon', icon, { size: 47, left: 9.5, top: 9.5 }),
      text.outlined('title', title, { centre: 'x', top: 62 }),
    ]),
  ),

  /** A picture with its name below, for teal strips; the picture comes from the name unless `icon` says another. */
  plain: named<KeyWishes & { icon?: string }, Part>((name, title, { icon = title, ...properties }) =>
    key(name ?? title, { width: 84, height: 92, ...properties }, [
      iconPicture('icon', icon, { size: 58, centre: 'x', top: 2 }),
      text.name('title', title, { centre: 'x', bottom: 0, size: 22 }),
    ]),
  ),

  /** Words to tap. */
  link: named<KeyWishes, Part>((name, title, properties) =>
    key(name ?? title, properties, [text.link('title', title)]),
  ),

  /** A place to tap without a picture. */
  ghost: (name: string, properties: KeyWishes): Part => key(name, properties, []),
});

function arrow(skin: SkinName) {
  return (name: string, properties: KeyWishes = {}): Part =>
    key(name, { width: 45, height: 76, ...properties }, [shape(skin)]);
}

/** Says that something is over: `stamp('已领取')`, or `stamp.gone('售完')` for what nobody can get any more. */
export const stamp = Object.assign(stampIn('stamp'), { gone: stampIn('stampGone') });

function stampIn(skin: 'stamp' | 'stampGone'): Named<Omit<PartProperties, 'as' | 'skin'>, Part> {
  return named((name, title, properties) =>
    part(name ?? title, { skin, width: 124, height: 56, rotation: -6, pivot: [0.5, 0.5], ...properties }, [
      text[skin]('title', title, { centre: 'both' }),
    ]),
  );
}

// ---- What is switched

const upDown = { button: ['up', 'down'] } as const satisfies ComponentProperties['pages'];

/** A switch. */
export function toggle(name: string, properties: KeyWishes = {}): Part {
  return key(name, { as: 'toggle', width: 64, height: 34, pages: upDown, ...properties }, [
    shape('toggleOff', { on: { button: 'up' } }),
    shape('toggleOn', { on: { button: 'down' } }),
  ]);
}

/**
 * A box to tick, with or without words that belong to it. With `picks` it is one of several of which one is
 * ticked.
 */
export function check(name: string, title = '', properties: KeyWishes = {}): Part {
  const box = { width: 34, height: 34 };
  return key(
    name,
    {
      as: properties.picks ? 'button' : 'toggle',
      direction: 'row',
      cross: 'centre',
      gap: 12,
      pages: upDown,
      ...properties,
    },
    [
      either([
        shape('checkOff', { ...box, on: { button: 'up' } }),
        shape('checkOn', { ...box, on: { button: 'down' } }),
      ]),
      ...(title ? [text.second('title', title)] : []),
    ],
  );
}

/** A key that unfolds a list of choices; the first one is chosen. Code may give it others. */
export function dropDown(
  name: string,
  items: readonly [string, ...string[]],
  properties: KeyWishes = {},
): Part {
  const { width = 190 } = properties;
  const option = (item: string): Part =>
    key(item, { height: 50 }, [text.onTeal('title', item, { left: 14, right: 14, centre: 'y' })]);
  return key(name, { as: 'combo', skin: 'dropDown', height: 50, ...properties, width }, [
    text.strongOnTeal('title', items[0], { left: 20, right: 44, centre: 'y', size: 24 }),
    part(
      'options',
      {
        hidden: true,
        skin: 'tealPanel',
        direction: 'column',
        live: true,
        hug: 8,
        padding: 8,
        left: 0,
        top: 50,
        width,
      },
      items.map(option),
    ),
  ]);
}

/** A key of a row of tabs. `bar` is the bottom bar, where the chosen one stands out; `strip` lies above a list. */
export function tab(
  name: string,
  title: string,
  properties: KeyWishes & { in?: 'bar' | 'strip' } = {},
): Part {
  const { in: place = 'bar', ...rest } = properties;
  const [up, down] = [{ on: { button: 'up' } }, { on: { button: 'down' } }];
  const inBar = place === 'bar';
  return key(name, { width: inBar ? undefined : 122, height: inBar ? 104 : 54, pages: upDown, ...rest }, [
    shape('tabOff', inBar ? { left: 0, right: 0, top: 14, height: 74, ...up } : up),
    shape('tabOn', inBar ? { left: -3, right: -3, top: -8, height: 96, ...down } : down),
    text.tabOff('title', title, {
      left: 8,
      right: 8,
      top: inBar ? 31 : 7,
      height: 40,
      align: 'centre',
      size: inBar ? 28 : 24,
      when: { button: { down: inBar ? { style: 'tabOn', y: 20 } : { style: 'tabOn' } } },
    }),
  ]);
}

// ---- Bars

export interface BarWishes extends Omit<PartProperties, 'as' | 'skin'> {
  /** What it is filled with: running, done, or an enemy's. */
  skin?: 'barRun' | 'barDone' | 'barEnemy';
  value?: number;
  max?: number;
  /** Writes value and maximum on the bar by itself. */
  numbers?: boolean;
}

/** A bar that shows how far something is. Its words stand on it. */
export function bar(name: string, title = '', properties: BarWishes = {}): Part {
  const { skin = 'barRun', value, max, numbers, ...rest } = properties;
  const userData = given({ value, max, numbers: numbers && 1 });
  const words = text.outlined('title', title, { left: 8, right: 8, centre: 'y', align: 'centre' });
  return part(name, { as: 'progress', skin: 'barTrack', height: 26, userData, ...rest }, [
    shape(skin, { name: 'bar' }),
    (title !== '' || numbers) && words,
  ]);
}

/** A bar that a finger sets. */
export function slider(name: string, properties: Omit<BarWishes, 'numbers'> = {}): Part {
  const { skin = 'barRun', value, max, ...rest } = properties;
  const track = { left: 0, right: 0, centre: 'y', height: 16 } as const;
  return part(name, { as: 'slider', height: 36, userData: given({ value, max }), ...rest }, [
    shape('barTrack', track),
    shape(skin, { name: 'bar', ...track }),
    shape('knob', { name: 'grip', width: 36, height: 36 }),
  ]);
}

function given(values: Record<string, number | false | undefined>): Record<string, number> | undefined {
  const entries = Object.entries(values).filter((entry): entry is [string, number] => !!entry[1]);
  return entries.length ? Object.fromEntries(entries) : undefined;
}
