import { list, page } from '#design';

/** The shared cells, cards and avatars in their states. */
export default page('格子', { padding: [20, 16] }, [
  list('list_cells', 'ui://公用0组件/公用_道具_all', {
    grow: 1,
    layout: 'wrap',
    gap: 16,
    crossGap: 18,
    padding: [8, 4, 8, 4],
  }),
]);
