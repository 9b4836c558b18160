/*
 * Formation screen on a grassland scene, with a tab for each of three teams. The team's power and
 * the button for automatic formation lie over the field, while the camp marks and the save and
 * fight buttons go in the rows below it.
 */
import { button, field, icon, row, shape, text } from '#design';

export default field(
  {
    scene: '布阵_草原_场景',
    pages: { 队伍: ['首领一队', '首领二队', '首领三队'] },
    tabs: '队伍',
    below: [
      row({ gap: 24 }, [
        shape('campAll', { width: 46, height: 46 }),
        shape('campWei', { width: 46, height: 46 }),
        shape('campShu', { width: 46, height: 46 }),
      ]),
      row({ gap: 16 }, [
        button.second('btn_save', '保存', { size: 'middle', width: 196 }),
        button('btn_fight', '挑战', { size: 'middle', grow: 1 }),
      ]),
    ],
  },
  [
    row({ left: 16, top: 24, height: 50, skin: 'plate', gap: 12, padding: [0, 14] }, [
      icon('战力', { size: 36 }),
      text.value('text_power', '128.6万'),
    ]),
    button.second('btn_auto', '一键布阵', { right: 16, top: 18 }),
  ],
);
