/*
 * Places a narrow column of tabs on the left and the list of servers beside it, in a row 700 high
 * below the header picture.
 */
import { column, dialog, list, noneSome, row } from '#design';
import { notedList } from '../样板/noted-list';
import { passGate } from './pass-gate';

export default dialog('选择服务器', { pages: { 有无: noneSome } }, [
  passGate,
  row({ height: 700, gap: 14, cross: 'stretch' }, [
    column({ width: 150, skin: 'well', padding: 8 }, [
      list('list_tab', 'ui://服务器选择/组件_分页', { grow: 1, gap: 6, selection: 'single' }),
    ]),
    column({ grow: 1 }, [
      notedList('ui://服务器选择/组件_服务器', { height: 700, gap: 8, note: '尚无角色' }),
    ]),
  ]),
]);
