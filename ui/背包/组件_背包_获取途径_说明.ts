import { component, paragraph } from '#design';

export default component({ width: 572, height: 42, hug: 4, direction: 'column' }, [
  paragraph('lb_desc', '普通招募所用。'),
]);
