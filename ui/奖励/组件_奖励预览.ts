import { column, dialog, list, text } from '#design';
import { hoard } from '../样板/scenes/lit-scene';

/** Preview of rewards. */
export default dialog('奖励预览', { live: true }, [
  hoard(),
  text('text_desc', '通关后可获得以下奖励', { align: 'centre', fit: 'wrap', self: 'stretch' }),
  column({ skin: 'well', padding: [20, 0, 8, 0], cross: 'centre', live: true }, [
    list('list_goods', 'ui://公用0组件/公用_道具_all_name', {
      layout: 'wrap',
      align: 'centre',
      width: 520,
      height: 520,
      gap: 8,
      crossGap: 12,
      shrinks: true,
    }),
  ]),
]);
