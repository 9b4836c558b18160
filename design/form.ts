/**
 * Functions that designs are written with. A design lists its children in drawing order, the last one on top. Rows,
 * columns and stacks place them, styles of the skin paint them. The file's path gives the component's address:
 * `ui/示例/组件_商队补给.ts` is `ui://示例/组件_商队补给`.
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
 * - With two strings, the first is the child's name for code and the second its text. A single string is the text.
 * - `pages` defines controllers with their pages. `on` shows an element only on some pages, `when` changes it there.
 * - `left`, `right`, `top`, `bottom` and `centre` pin an element to its container; `grow` gives it the free space. On a
 *   taller display the same rules apply.
 * - `live: true` makes a dialog follow the height of its content.
 * - `part` defines a component within the component; `use` and `list` show components of other files.
 * - `claimButtons` and `emptyNote` keep buttons for rewards and messages of empty lists the same everywhere.
 * - Helpers for several designs stand beside them, in files whose names begin with a small letter.
 *
 * `npm run look -- ui://示例/组件_商队补给` draws it with the data of `组件_商队补给.example.ts`.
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
