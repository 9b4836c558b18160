import { component, icon, row, text } from '#design';

/** An attribute that all beauties give together. */
export default component({ width: 310, height: 54 }, [
  row({ left: 6, right: 16, top: 0, bottom: 0, gap: 10 }, [
    icon('img_icon', '属性_攻击', { size: 46 }),
    text.second('lb_name', '攻击:', { grow: 1 }),
    text.power('lb_num', '8,640', { size: 32 }),
  ]),
]);
