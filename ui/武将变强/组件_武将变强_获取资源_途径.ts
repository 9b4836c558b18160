import { button, component, row } from '#design';
import { heading } from './entry';

export default component({ width: 640, height: 92, skin: 'row' }, [
  row({ left: 16, right: 16, centre: 'y', gap: 14 }, [
    ...heading('道具_铜钱'),
    button.second('btn_goto', '前往'),
  ]),
]);
