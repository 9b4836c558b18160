import { column, paragraph, reward, text, use } from '#design';

/** A hero has learnt a skill. */
export default reward('领悟新技能', { gap: 30 }, [
  use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', {
    margin: [22, 0],
    scale: [1.5, 1.5],
    pivot: [0.5, 0.5],
  }),
  column({ gap: 30, cross: 'centre', live: true }, [
    column({ skin: 'panel', width: 560, padding: [24, 28, 30, 28], gap: 14, live: true }, [
      text.h2('lb_name', '银枪破阵', { self: 'centre' }),
      paragraph('lb_desc', '对攻击最高的敌人造成286%攻击的伤害', { align: 'centre' }),
    ]),
    text.onTeal('点击任意处继续'),
  ]),
]);
