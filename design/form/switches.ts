/*
 * Builds two-state buttons and a drop-down list on top of `customButton`. A two-state button holds
 * the shapes for both states as children, and the page of its controller `button` decides which of
 * them shows. Properties from the caller are spread after the defaults and so replace them,
 * `pages` included.
 */
import type { Leaf, Part } from '../element';
import { type ButtonOptions, customButton, noYes } from './buttons';
import { either, part } from './flows';
import { icon, shape, text } from './leaves';

const upDown = { button: ['up', 'down'] } as const;
/**
 * The page names here must match those in `upDown`, since the shapes are shown by them.
 */
const whenUp = { on: { button: 'up' } };
const whenDown = { on: { button: 'down' } };

/** An on/off switch. */
export function toggle(name: string, properties: ButtonOptions = {}): Part {
  return customButton(name, { as: 'toggle', width: 64, height: 34, pages: upDown, ...properties }, [
    shape('toggleOff', whenUp),
    shape('toggleOn', whenDown),
  ]);
}

/** A checkbox with an optional label. With `picks` it works as a radio button. */
export function check(name: string, title: string | Leaf = '', properties: ButtonOptions = {}): Part {
  const box = { width: 34, height: 34 };
  // An empty title adds no text child, and a leaf given as title is used as it is, with its own
  // name and style.
  return customButton(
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
      either([shape('checkOff', { ...box, ...whenUp }), shape('checkOn', { ...box, ...whenDown })]),
      ...(title ? [typeof title === 'string' ? text.second('title', title) : title] : []),
    ],
  );
}

/** A drop-down list. The first item is selected. Code can replace the items. */
export function dropDown(
  name: string,
  items: readonly [string, ...string[]],
  properties: ButtonOptions = {},
): Part {
  // Read out here because the panel of options takes the same width as the button.
  const { width = 190 } = properties;
  // The text of an item is also the name of its button.
  const option = (item: string): Part =>
    customButton(item, { height: 50 }, [text.onTeal('title', item, { left: 14, right: 14, centre: 'y' })]);
  // `width` comes after the spread, so that an explicit undefined still gives 190. The panel's
  // `top` of 50 equals the default height, which puts it right below the button.
  return customButton(name, { as: 'combo', skin: 'dropDown', height: 50, ...properties, width }, [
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

/** A tab in the footer. `tab.strip` is the small variant for strips above a list. */
export const tab = Object.assign(barTab, { strip: stripTab });

interface BarTabOptions extends ButtonOptions {
  /** Shows a lock while the tab's controller 锁定 is on 是. */
  locks?: boolean;
}

function barTab(name: string, title: string, { locks = false, ...properties }: BarTabOptions = {}): Part {
  // The lock icon and the title's fading refer to the controller 锁定, so all three depend on
  // `locks` together.
  const pages = locks ? { ...upDown, 锁定: noYes } : upDown;
  // Both shapes end at the same lower edge, 14 + 74 = 88 and -8 + 96 = 88, so a selected tab grows
  // upwards by 22. Its title moves up with it, from 31 to 20.
  return customButton(name, { height: 104, pages, ...properties }, [
    shape('tabOff', { left: 0, right: 0, top: 14, height: 74, ...whenUp }),
    shape('tabOn', { left: -3, right: -3, top: -8, height: 96, ...whenDown }),
    ...(locks ? [icon('锁', { size: 34, right: 4, top: 18, on: { 锁定: '是' } })] : []),
    text.tabOff('title', title, {
      left: 8,
      right: 8,
      top: 31,
      height: 40,
      align: 'centre',
      when: {
        button: { down: { style: 'tabOn', y: 20 } },
        ...(locks && { 锁定: { 是: { alpha: 0.5 } } }),
      },
    }),
  ]);
}

/**
 * Like `barTab`, this has to stay a function declaration: `tab` is put together further up and
 * relies on hoisting.
 */
function stripTab(name: string, title: string, properties: ButtonOptions = {}): Part {
  return customButton(name, { width: 122, height: 54, pages: upDown, ...properties }, [
    shape('tabOff', whenUp),
    shape('tabOn', whenDown),
    text.tabOff('title', title, {
      left: 8,
      right: 8,
      centre: 'y',
      align: 'centre',
      size: 24,
      when: { button: { down: { style: 'tabOn' } } },
    }),
  ]);
}
