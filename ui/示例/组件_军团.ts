import { page, part } from '#design';

/** A page with tabs: the page of the tab that is shown fills `tabPage`. */
export default page('军团', { help: 'btn_help', tabs: '分页', pages: { 分页: ['军功', '犒赏'] } }, [
  part('tabPage', { grow: 1 }, []),
]);
