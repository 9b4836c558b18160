import { component, use } from '#design';
import { inset } from '../公用0组件/cell';

/** A vice general in the codex. A tap or a long press opens the details. */
export default component({ width: 144, height: 206 }, [
  use('com_icon', 'ui://公用0组件/公用_副将卡牌', inset(0)),
  use('按钮_长按点击', 'ui://公用0组件/公用_按钮_空_长按点击', inset(0)),
]);
