import {
  button,
  column,
  type Design,
  dialog,
  type Element,
  row,
  shape,
  slider,
  stack,
  text,
  use,
} from '#design';
import { inset } from '../../公用0组件/cell';

/**
 * Window to choose how many pieces of an item to use.
 *
 * @param does - title of the button that uses them
 */
export const useWindow = (title: string, hue: number, does: string, header: Element): Design =>
  dialog(title, { hue, padding: [26, 34, 34, 34], gap: 22 }, [
    header,
    row({ gap: 24 }, [
      stack({ width: 132, height: 132 }, [
        shape('halo', { ...inset(-26), alpha: 0.8 }),
        use('com_icon', 'ui://公用0组件/公用_道具图标', inset(4)),
      ]),
      column({ grow: 1, gap: 10 }, [
        text.h2('lb_consume_name', '竞猜券', { self: 'stretch', size: 34 }),
        text.second('lb_consume_num', '拥有数量：12', { self: 'stretch', size: 27 }),
      ]),
    ]),
    column({ skin: 'well', padding: [18, 20, 22, 20], gap: 16 }, [
      text.strong('lb_use_count', '使用数量：12', { self: 'stretch', align: 'centre', size: 30 }),
      row({ gap: 14, height: 64 }, [
        button.minus('btn_reduce', { width: 58, height: 58 }),
        slider('sli_progress', { grow: 1, value: 12, max: 12 }),
        button.plus('btn_add', { width: 58, height: 58 }),
        button.second('btn_max', '最多', { width: 112, height: 64 }),
      ]),
    ]),
    button('btn_use', does, { size: 'big', self: 'centre', width: 420 }),
  ]);
