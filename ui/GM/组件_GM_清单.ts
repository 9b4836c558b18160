import { dialog, list, text } from '#design';

/** Window with a list of texts, for debug information. */
export default dialog(text.title('title', '对象池', { centre: 'both' }), { width: 680 }, [
  list('list', 'ui://GM/组件_GM_行', { height: 820, gap: 6 }),
]);
