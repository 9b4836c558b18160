import { type ButtonOptions, customButton, type Element, noneSome, shape, text } from '#design';
import { inset } from '../../公用0组件/cell';

interface ListTabOptions extends ButtonOptions {
  /** Controller of the red dot, with its pages for off and on. */
  dot?: readonly [controller: string, pages: readonly [string, string]];
  /** Controller of the selection, with its pages for no and yes. */
  chosen?: readonly [controller: string, pages: readonly [string, string]];
}

/** A tab for the `edge` of {@link listPage}. */
export const listTab = (
  name: string,
  title: string,
  {
    dot: [controller, pages] = ['红点', noneSome],
    chosen: [chooser, [no, yes]] = ['button', ['up', 'down']],
    ...more
  }: ListTabOptions,
): Element =>
  customButton(name, { grow: 1, height: 64, ...more, pages: { [chooser]: [no, yes], [controller]: pages } }, [
    shape('tabOff', { ...inset(0), on: { [chooser]: no } }),
    shape('tabOn', { ...inset(0), on: { [chooser]: yes } }),
    text.tabOff('title', title, {
      left: 10,
      right: 10,
      centre: 'y',
      align: 'centre',
      size: 29,
      when: { [chooser]: { [yes]: { style: 'tabOn' } } },
    }),
    shape('badgeDot', { width: 26, height: 26, top: -7, right: -7, on: { [controller]: pages[1] } }),
  ]);
