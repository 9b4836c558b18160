import { button, component, row, text } from '#design';

export default component({ width: 720, height: 1280 }, [
  row({ left: 16, top: 20, height: 56, skin: 'plate', padding: [0, 20], gap: 14, live: true }, [
    text.value('text_level', 'LV.1'),
    text.strongOnTeal('text_name', '青衫客'),
  ]),
  button.round('btn_logout', '登出', { icon: 'exit-door gold', right: 19, top: 20 }),
]);
