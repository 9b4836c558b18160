import { button, component, row, text } from '#design';

/** A way to more of some goods. */
export default component({ width: 552, height: 82, skin: 'row' }, [
  row({ padding: [0, 12, 0, 24], gap: 12 }, [
    text.strong('lb_name', '神秘商店', { grow: 1, fit: 'shrink' }),
    button('btn_goto', '前往', { width: 132, height: 60 }),
  ]),
]);
