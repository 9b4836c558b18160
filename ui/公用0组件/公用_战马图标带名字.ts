import { component, text, use } from '#design';

export default component({ width: 124, height: 140 }, [
  use('com_head', 'ui://公用0组件/公用_战马图标', { centre: 'x', top: 0 }),
  text.strong('lb_name', '赤兔', { left: 0, right: 0, top: 108, height: 32, align: 'centre', size: 24 }),
]);
