import { component, use } from '#design';

const [side, headSide] = [74, 104];
const share = side / headSide;

/** A hero of a friend's team, scaled down so that the whole team fits. */
export default component({ width: side, height: side }, [
  use('com_hero', 'ui://公用0组件/公用_武将头像框_小', { left: 0, top: 0, scale: [share, share] }),
]);
