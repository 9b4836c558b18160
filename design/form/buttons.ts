import type { SkinName } from '#platform/look/skin';
import type { TextStyleName } from '#platform/look/text-styles';
import type { ComponentChild } from '#platform/ui/design-data';
import type { Element, Leaf, Part } from '../element';
import { type PartProperties, part, row } from './flows';
import { icon as iconPicture, type Named, named, shape, text } from './leaves';

/** Pages of controllers that switch something on. The first page is off. */
export const noYes = ['否', '是'] as const;
export const noneSome = ['无', '有'] as const;

export interface ButtonOptions extends Omit<PartProperties, 'as' | 'skin'> {
  /** Red dot on the corner. It shows while the button's controller 红点 is on 有, or on the second of these pages. */
  badge?: boolean | readonly [off: string, on: string];
  /** Controller and page of the parent that a tap selects. The button stays down while the page is selected. */
  picks?: ComponentChild['picks'];
}

/** A button with any content. */
export function customButton(
  name: string,
  properties: ButtonOptions & Pick<PartProperties, 'as' | 'skin'>,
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

const buttonSizes = {
  small: { width: 142, height: 64, text: 28 },
  middle: { width: 260, height: 88, text: 32 },
  big: { width: 420, height: 104, text: 44 },
};

interface TitledButtonOptions extends ButtonOptions {
  size?: keyof typeof buttonSizes;
  /** Picture in front of the title. */
  icon?: string;
}

/** A single string is both the title and the name of the button. */
type ButtonForm = Named<TitledButtonOptions, Part>;

const buttonIn = (style: SkinName & TextStyleName): ButtonForm =>
  named((name, title, { size = 'small', icon, ...properties }) => {
    const { text: textSize, ...box } = buttonSizes[size];
    const label = text[style]('title', title, { size: textSize });
    const face = icon
      ? row({ ...raised, main: 'centre', gap: 8, live: true }, [iconPicture('icon', icon), label])
      : text[style]('title', title, {
          ...raised,
          left: edge,
          right: edge,
          centre: 'y',
          align: 'centre',
          size: textSize,
        });
    return customButton(name ?? title, { skin: style, ...box, ...properties }, [face]);
  });

/** Minimum distance between the title and the sides of the button. */
const edge = 18;

/** Raises the title slightly: the face of a button lies above its middle. */
const raised = { margin: [0, 0, 4, 0] } as const;

const imageButton =
  (skin: SkinName, size: number) =>
  (name: string, properties: ButtonOptions = {}): Part => {
    const background = shape(skin, { width: size, height: size });
    return customButton(name, { width: size, height: size, ...properties }, [background]);
  };

/**
 * Buttons by importance: `button` for the main action, `button.second` for others, `button.danger`, and `button.off`
 * for actions that aren't available. Others have a picture, such as `button.close`.
 *
 * ```ts
 * button('btn_get', '领取', { badge: true }), button.second('再看看', { size: 'middle' })
 * ```
 */
export const button = Object.assign(buttonIn('primary'), {
  second: buttonIn('secondary'),
  danger: buttonIn('danger'),
  off: buttonIn('disabled'),

  close: imageButton('closeButton', 50),
  back: imageButton('backButton', 74),
  help: imageButton('helpButton', 46),
  plus: imageButton('squarePlus', 50),
  minus: imageButton('squareMinus', 50),
  previous: arrow('arrowLeft'),
  next: arrow('arrowRight'),

  /** A round button with its title below. Default icon: the picture that has the title's name. */
  round: named<ButtonOptions & { icon?: string }, Part>((name, title, { icon = title, ...properties }) =>
    customButton(name ?? title, { width: 66, height: 94, ...properties }, [
      shape('roundButton', { width: 66, height: 66 }),
      iconPicture('icon', icon, { size: 47, left: 9.5, top: 9.5 }),
      text.outlined('title', title, { centre: 'x', top: 62 }),
    ]),
  ),

  /** An icon with its title below, for teal backgrounds. Default icon: the picture that has the title's name. */
  plain: named<ButtonOptions & { icon?: string }, Part>((name, title, { icon = title, ...properties }) =>
    customButton(name ?? title, { width: 84, height: 92, ...properties }, [
      iconPicture('icon', icon, { size: 58, centre: 'x', top: 2 }),
      text.name('title', title, { centre: 'x', bottom: 0, size: 22 }),
    ]),
  ),

  /** A text link. */
  link: named<ButtonOptions, Part>((name, title, properties) =>
    customButton(name ?? title, properties, [text.link('title', title)]),
  ),

  /** An invisible button. */
  ghost: (name: string, properties: ButtonOptions): Part => customButton(name, properties, []),
});

function arrow(skin: SkinName) {
  return (name: string, properties: ButtonOptions = {}): Part =>
    customButton(name, { width: 45, height: 76, ...properties }, [shape(skin)]);
}

/** A tilted stamp for final states: `stamp('已领取')`, or `stamp.gone('售完')` for what is no longer available. */
export const stamp = Object.assign(stampIn('stamp'), {
  gold: stampIn('stampGold'),
  gone: stampIn('stampGone'),
});

function stampIn(
  skin: 'stamp' | 'stampGold' | 'stampGone',
): Named<Omit<PartProperties, 'as' | 'skin'>, Part> {
  return named((name, title, properties) =>
    part(name ?? title, { skin, width: 124, height: 56, rotation: -6, pivot: [0.5, 0.5], ...properties }, [
      text[skin]('title', title, { centre: 'both' }),
    ]),
  );
}
