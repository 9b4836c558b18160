/*
 * Dialog that explains one skill: picture, name and level on top, the description in a well, and a
 * line about the next level below. The texts are samples.
 */
import { column, dialog, paragraph, picture, row, text } from '#design';

export default dialog('技能详情', { width: 600, gap: 20, live: true }, [
  row({ gap: 20 }, [
    picture('icon', '技能_攻击', { width: 96, height: 96 }),
    column({ grow: 1, gap: 6 }, [
      text.h2('lb_name', '银枪破阵', { self: 'stretch', fit: 'shrink' }),
      text.second('lb_lv', '5级', { size: 24 }),
    ]),
  ]),
  column({ skin: 'well', padding: [18, 22, 20, 22], live: true }, [
    paragraph('lb_desc', '对攻击最高的敌人造成286%攻击的伤害'),
  ]),
  text.power('lb_next', '6星提升至4级', { self: 'centre', size: 24 }),
]);
