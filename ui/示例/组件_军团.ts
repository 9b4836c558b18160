import { page, part } from '#design';

/** A screen with tabs. The selected tab's page is added to `tabPage`. */
export default page('军团', { help: 'btn_help', tabs: '分页', pages: { 分页: ['军功', '犒赏'] } }, [
  part('tabPage', { grow: 1 }, []),
]);
