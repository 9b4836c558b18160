import { component, icon, shape, text } from '#design';
import { editionPages } from '../样板/edition-pages';

/** A button to a screen where heroes get stronger. */
export default component({ width: 270, height: 116, skin: 'row', pages: editionPages }, [
  icon('img_way', '', { size: 64, left: 18, centre: 'y' }),
  text.strong('text_name', '武将列表', { left: 94, right: 48, centre: 'y' }),
  shape('arrowRight', { width: 22, height: 38, right: 18, centre: 'y' }),
]);
