/*
 * Shows a wrapped description inside the popup for goods.
 */
import { component, text } from '#design';

export default component({ width: 588, height: 42, hug: 4, direction: 'column' }, [
  text.onTeal('lb_desc', '普通招募所用。', { self: 'stretch', fit: 'wrap', size: 25 }),
]);
