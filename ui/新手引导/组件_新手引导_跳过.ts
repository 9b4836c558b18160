import { button, component } from '#design';

/** Skip button above a dialogue's text. */
export default component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  button.second('按钮_跳过', '跳过', { right: 20, bottom: 322, width: 120, height: 60 }),
]);
