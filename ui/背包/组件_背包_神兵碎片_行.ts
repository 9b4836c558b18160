import { component, list, row, shape, use } from '#design';

const withName = 'ui://公用0组件/公用_道具_all_name';

/** A divine weapon, and the materials that it takes with how much of them the player owns. */
export default component({ width: 680, height: 172, skin: 'row' }, [
  row({ padding: [14, 20], gap: 16 }, [
    use('com_item', withName),
    shape('line', { width: 1, height: 120 }),
    list('list', withName, { grow: 1, height: 140, layout: 'row', gap: 4 }),
  ]),
]);
