/**
 * How screens are written. A design names its children in the order in which they are drawn, about a line each;
 * rows, columns and stacks give them their places, and the skin's styles their look. The file's name is the
 * component's address: `ui/示例/组件_商队补给.ts` is `ui://示例/组件_商队补给`.
 *
 * ```ts
 * export default dialog('商队补给', { pages: { 状态: ['可换购', '已换完'] } }, [
 *   text('text_desc', '北地商队入城，今日可换购三次。', { align: 'centre' }),
 *   list('list_goods', 'ui://示例/组件_商队补给_货物', { layout: 'row', gap: 8 }),
 *   row({ main: 'between' }, [
 *     button.second('btn_later', '再看看', { size: 'middle' }),
 *     button('btn_buy', '换购', { size: 'middle', on: { 状态: '可换购' } }),
 *   ]),
 * ]);
 * ```
 *
 * - A string that stands alone is shown; before another one it is the name by which code finds the child.
 * - `on` says on which pages an element shows, `when` what differs on a page.
 * - `left`, `right`, `top`, `bottom` and `centre` pin an element to what holds it; `grow` gives it the room that is
 *   left. From the design's own layout follows how everything moves when the screen is taller.
 * - `hug` lets a window grow with a `column({ live: true })` that it holds.
 * - `part` is a component within the component; `use` and `list` show components that have files of their own.
 * - `claimButtons` stand where a reward is taken, `emptyNote` where a list has nothing to show: the same everywhere.
 * - What several designs share lies beside them in a file with a small first letter.
 *
 * `npm run look -- ui://示例/组件_商队补给` draws it, filled as `组件_商队补给.example.ts` says.
 */
export type { TransitionStep } from '#platform/ui/design-data';
export type { Design, Element } from './element';
export { bar, slider } from './form/bars';
export { type ButtonOptions, button, customButton, noneSome, noYes, stamp } from './form/buttons';
export { claimButtons, claimPages } from './form/claims';
export { column, component, either, part, row, stack } from './form/flows';
export { ask, centredVertically, dialog, field, page, reward, stage } from './form/frames';
export { clip, icon, input, list, loader, paragraph, picture, shape, text, use } from './form/leaves';
export { emptyNote } from './form/notes';
export { check, dropDown, tab, toggle } from './form/switches';
