/*
 * A full screen with nothing but the shared login background.
 */
import { component, use } from '#design';

export default component({ width: 720, height: 1280 }, [
  use('com_bg', 'ui://登录/组件_底图', { left: 0, right: 0, top: 0, bottom: 0 }),
]);
