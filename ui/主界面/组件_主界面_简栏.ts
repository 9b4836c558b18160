/*
 * Lays out a bar at the top of the display. `main: 'between'` pushes the plate with level and name
 * to the left and the logout button to the right.
 */
import { button, column, component, part, row, text } from '#design';

export default component({ width: 720, height: 1280 }, [
  column({ left: 16, right: 16, top: 0, live: true }, [
    part('组件_通用_全面屏适配', { height: 1 }, []),
    row({ height: 110, main: 'between' }, [
      row({ height: 56, skin: 'plate', padding: [0, 20], gap: 14, live: true }, [
        text.value('text_level', 'LV.1'),
        text.strongOnTeal('text_name', '青衫客'),
      ]),
      button.round('btn_logout', '登出', { icon: 'exit-door gold' }),
    ]),
  ]),
]);
