/*
 * Checks finished log texts, with placeholders filled in, including cases where details are
 * missing or the kind is unknown. The formatter for goods returns an empty text, so the reward
 * case ends right after its verb.
 */
import { expect, it } from 'vitest';
import { StringUtil } from '#framework/string-util';
import { logText, MINELOG_STATE, type MineLogDetail, ML_ATTACK_STATE, ML_OCCUPIED_STATE } from './log-text';

const { CAPTURE, REWARD, OCCUPIED, ATTACK } = MINELOG_STATE;
const robber = { serverId: 2, attackName: '甲' };
const target = { attServerId: 4, attackOtherName: '乙' };

// Missing details fall back to defaults: no level reads as 1, and a damaged wall without a number
// reads as -1. A mine lost at level 5 sends the player to 5 - 1 = 4.
it.each<[string, MINELOG_STATE, MineLogDetail, string | undefined]>([
  ['a level is the first one unless it is said', CAPTURE, {}, '占领了【1级矿脉】,成功采集矿山'],
  ['nothing was dug out', REWARD, { mineLev: 3 }, '开采【3级矿脉】获得'],
  [
    'a wall was damaged, nobody knows how much',
    OCCUPIED,
    { ...robber, subState: ML_OCCUPIED_STATE.O_S_L },
    '【防守成功】遭受[color=#ff4e4e]【2服】甲[/color]攻击,本次防守成功,但是矿脉耐久度-1!【复仇】',
  ],
  [
    'a mine was lost, and the way is down',
    OCCUPIED,
    { ...robber, mineLev: 5, subState: ML_OCCUPIED_STATE.O_F_B },
    '【防守失败】遭受[color=#ff4e4e]【2服】甲[/color]攻击,本次防守失败,矿脉被占领,退到【4级矿脉】中继续采集!【复仇】',
  ],
  [
    'an attack has only damaged a wall',
    ATTACK,
    { ...target, otherLose: -3, subState: ML_ATTACK_STATE.A_F_SE_L },
    '【进攻失败】攻击[color=#ff4e4e]【4服】乙[/color]矿脉失败,但是致其矿脉耐久度-3!',
  ],
  ['it is not said how it ended', ATTACK, target, undefined],
  ['an unknown event', 9 as MINELOG_STATE, {}, undefined],
])('the log has the right text when %s', (_when, kind, detail, text) => {
  // Without a log text, `template` is `undefined` and the comparison skips formatting.
  const [template, ...values] = logText(kind, detail, () => '') ?? [];
  expect(template && StringUtil.format(template, ...values)).toBe(text);
});
