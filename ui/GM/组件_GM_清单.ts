import { dialog, list, text } from '#design';

/** Facts about the client or the player, a line each. */
export default dialog(text.title('title', '对象池', { centre: 'both' }), { width: 680 }, [
  list('list', 'ui://GM/组件_GM_行', { height: 820, gap: 6 }),
]);
