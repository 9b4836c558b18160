/*
 * Lays out the blacklist page, which has a top strip but no actions below, hence the 0 given to
 * playerList.
 */
import { component, row, shape, text } from '#design';
import { hue, limit, pageSize, playerList } from './friend-page';

/**
 * With no controller here, lb_empty stays hidden until code shows it by name.
 */
export default component(pageSize, [
  shape('strip', { left: 0, right: 0, top: 0, height: 60, hue }),
  row({ left: 24, right: 24, top: 8, height: 44, main: 'between' }, [
    limit('黑名单'),
    text.secondOnTeal('不再收到他们的消息', { size: 22 }),
  ]),
  playerList(0, 60),
  text.second('lb_empty', '四海之内皆兄弟', { centre: 'x', top: 420, size: 28, hidden: true }),
]);
