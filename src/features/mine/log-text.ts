import type { Goods } from '#app/ref/row-shapes';

/** Kinds of log entries. */
export enum MINELOG_STATE {
  /** The player took a mine. */
  CAPTURE = 1,
  /** The player collected the mine's yield. */
  REWARD = 2,
  /** The player's mine was attacked. */
  OCCUPIED = 3,
  /** The player attacked another player's mine. */
  ATTACK = 4,
}

/** Outcome of a defence. */
export enum ML_OCCUPIED_STATE {
  O_S_N = 1,
  /** Held, but the wall was damaged. */
  O_S_L = 2,
  /** Lost: the player moved to a mine one level lower. */
  O_F_B = 3,
  /** Lost, without another mine to move to. */
  O_F_N = 4,
}

/** Outcome of an attack. */
export enum ML_ATTACK_STATE {
  /** The player took the mine. */
  A_S_SE_N = 1,
  /** Failed, but the defender's wall was damaged. */
  A_F_SE_L = 2,
  /** Failed, without damage to the wall. */
  A_F_OT_N = 3,
}

/** Details of a log entry. Which are set depends on its kind. */
export interface MineLogDetail {
  mineLev?: number;
  tlReward?: readonly Goods[];
  subState?: ML_OCCUPIED_STATE | ML_ATTACK_STATE;
  /** Attacker, and the damage to the player's wall. */
  serverId?: number;
  attackName?: string;
  loseNum?: number;
  /** Defender, and the damage to that player's wall. */
  attServerId?: number;
  attackOtherName?: string;
  otherLose?: number;
}

/** Format of goods in log texts: colour, name and amount. */
export const goodsTemplate = ' [color={0}]【{1}】[/color]x{2} ';

type LogText = readonly [template: string, ...values: unknown[]];

const attacker = '[color=#ff4e4e]【{0}服】{1}[/color]';

/**
 * Returns the template of a log text and the values of its placeholders. `undefined` for unknown kinds.
 *
 * @param list - formats goods
 */
export function logText(
  kind: MINELOG_STATE,
  detail: MineLogDetail,
  list: (goods: readonly Goods[]) => string,
): LogText | undefined {
  const { mineLev = 1, tlReward = [] } = detail;
  switch (kind) {
    case MINELOG_STATE.CAPTURE:
      return ['占领了【{0}级矿脉】,成功采集矿山', mineLev];
    case MINELOG_STATE.REWARD:
      return ['开采【{0}级矿脉】获得{1}', mineLev, list(tlReward)];
    case MINELOG_STATE.OCCUPIED:
      return defenceText(detail, () => list(tlReward));
    case MINELOG_STATE.ATTACK:
      return attackText(detail);
    default:
      return undefined;
  }
}

function defenceText(
  { subState, mineLev = 1, serverId = 0, attackName = '', loseNum }: MineLogDetail,
  rewards: () => string,
): LogText | undefined {
  const by = [serverId, attackName];
  const { O_S_N, O_S_L, O_F_B, O_F_N } = ML_OCCUPIED_STATE;
  switch (subState) {
    case O_S_N:
      return [`【防守成功】遭受${attacker}攻击,本次防守成功,没有任何损失!【复仇】`, ...by];
    case O_S_L:
      return [
        `【防守成功】遭受${attacker}攻击,本次防守成功,但是矿脉耐久度{2}!【复仇】`,
        ...by,
        loseNum || -1,
      ];
    case O_F_B:
      return [
        `【防守失败】遭受${attacker}攻击,本次防守失败,矿脉被占领,退到【{2}级矿脉】中继续采集!【复仇】`,
        ...by,
        mineLev - 1,
      ];
    case O_F_N:
      return [
        `【防守失败】遭受${attacker}攻击,本次防守失败,矿脉被占领,本次采集获得{2}【复仇】`,
        ...by,
        rewards(),
      ];
    default:
      return undefined;
  }
}

function attackText({
  subState,
  attServerId = 0,
  attackOtherName = '',
  otherLose,
}: MineLogDetail): LogText | undefined {
  const target = [attServerId, attackOtherName];
  const { A_S_SE_N, A_F_SE_L, A_F_OT_N } = ML_ATTACK_STATE;
  switch (subState as ML_ATTACK_STATE) {
    case A_S_SE_N:
      return [`【进攻成功】攻击${attacker},成功将其矿脉抢占,开始采集矿山!`, ...target];
    case A_F_SE_L:
      return [`【进攻失败】攻击${attacker}矿脉失败,但是致其矿脉耐久度{2}!`, ...target, otherLose || -1];
    case A_F_OT_N:
      return [`【进攻失败】攻击${attacker}矿脉失败,对方没有任何损失!`, ...target];
    default:
      return undefined;
  }
}
