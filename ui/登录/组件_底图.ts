import { component, loader, picture } from '#design';

/** Background before the city: the game's own picture, or one from the channel. */
export default component({ width: 720, height: 1280, pages: { cLoginType: ['def', 'other'] } }, [
  picture('login/back', { fit: 'cover', on: { cLoginType: 'def' } }),
  loader('img_bg', { fit: 'cover', on: { cLoginType: 'other' } }),
]);
