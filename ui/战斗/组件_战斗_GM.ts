/*
 * Strip at the bottom of the display with labelled inputs in four rows, the last of which also
 * holds the buttons to run the test and to close the panel.
 */
import { button, column, component, input, row, text } from '#design';

/**
 * The fixed label width lines up the inputs of different rows. Fields grow equally, so three share
 * a full row, and two share what the buttons leave. Each input starts at '0'.
 */
const field = (name: string, label: string) =>
  row({ grow: 1, gap: 6 }, [
    text.onTeal(label, { width: 92, size: 22 }),
    input(name, '0', { grow: 1, height: 48 }),
  ]);

/** Test panel that overrides animation values of the tables while a battle runs. */
export default component({ width: 720, height: 1280 }, [
  column({ left: 0, right: 0, bottom: 0, skin: 'strip', padding: [14, 16], gap: 10 }, [
    row({ gap: 12 }, [field('modelid', '模型'), field('skill_id', '技能'), field('isSkill', '技能动作')]),
    row({ gap: 12 }, [field('skillTime', '总时长'), field('hitTime', '命中'), field('hurtTime', '受击延迟')]),
    row({ gap: 12 }, [field('hitDelayTime', '施法延迟'), field('posX', '施法X'), field('posY', '施法Y')]),
    row({ gap: 12 }, [
      field('posBX', '子弹X'),
      field('posBY', '子弹Y'),
      button('fightBtn', '测试', { size: 'small', width: 140 }),
      button.close('btn_close'),
    ]),
  ]),
]);
