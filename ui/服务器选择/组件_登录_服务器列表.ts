import { column, dialog, list, row } from '#design';

export default dialog('选择服务器', {}, [
  row({ height: 800, gap: 14, cross: 'stretch' }, [
    column({ width: 150, skin: 'well', padding: 8 }, [
      list('list_tab', 'ui://服务器选择/组件_分页', { grow: 1, gap: 6, selection: 'single' }),
    ]),
    list('list', 'ui://服务器选择/组件_服务器', { grow: 1, gap: 8 }),
  ]),
]);
