/*
 * One rich-text paragraph for the notice dialog's list.
 */
import { component, paragraph } from '#design';

export default component({ width: 572, direction: 'column', live: true, hug: 0 }, [
  paragraph('desc', '欢迎来到关山。烽火未熄，城门已开，诸将候令。', { rich: true }),
]);
