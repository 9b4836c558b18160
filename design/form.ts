/**
 * How screens are written. A design names its children in the order in which they are drawn, about a line each;
 * rows, columns and stacks give them their places, and the skin's styles their look.
 *
 * ```ts
 * // ui/商队/组件_补给.ts is the component ui://商队/组件_补给
 * export default dialog('商队补给', {}, [
 *   text('text_desc', '北地商队入城，今日可换购三次。', { align: 'centre' }),
 *   row({ main: 'between' }, [button.second('btn_cancel', '再看看'), button('btn_buy', '换购')]),
 * ]);
 * ```
 */
export type { TransitionStep } from '../src/platform/ui/design-data';
export type { Design, Element } from './element';
export { bar, slider } from './form/bars';
export { button, key, noneSome, noYes, stamp } from './form/buttons';
export { column, component, either, part, row, stack } from './form/flows';
export { ask, dialog, field, page, reward, stage } from './form/frames';
export { clip, icon, input, list, loader, paragraph, picture, shape, text, use } from './form/leaves';
export { check, dropDown, tab, toggle } from './form/switches';
