import { component, use } from '#design';
import { inset } from '../公用0组件/cell';

/** A vice general in the codex; a tap or a long press tells more about him. */
export default component({ width: 144, height: 206 }, [
  use('com_icon', 'ui://公用0组件/公用_副将卡牌', inset(0)),
  use('按钮_长按点击', 'ui://公用0组件/公用_按钮_空_长按点击', inset(0)),
]);
