/*
 * Item for the list in 组件_左UI_功能: one button, as wide as that list, with a centred title.
 */
import { component, part, text } from '#design';

export default component({ width: 164, height: 50 }, [
  part('btn_buff', { as: 'button', skin: 'plate', width: 164, height: 50 }, [
    text.strongOnTeal('title', '神将试炼', { left: 10, right: 10, centre: 'y', align: 'centre', size: 24 }),
  ]),
]);
