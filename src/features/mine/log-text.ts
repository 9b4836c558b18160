import type { Goods } from '#app/ref/row-shapes';

/** What the log of the mine tells. */
export enum MINELOG_STATE {
  /** The player has taken a mine. */
  CAPTURE = 1,
  /** He has taken out what it yields. */
  REWARD = 2,
  /** Somebody has attacked his mine. */
  OCCUPIED = 3,
  /** He has attacked somebody else's. */
  ATTACK = 4,
}

/** How a defence has ended. */
export enum ML_OCCUPIED_STATE {
  /** Held without loss. */
  O_S_N = 1,
  /** Held, but the wall was damaged. */
  O_S_L = 2,
  /** Lost: he has moved back by a level. */
  O_F_B = 3,
  /** Lost, with nowhere to go. */
  O_F_N = 4,
}

/** How an attack has ended. */
export enum ML_ATTACK_STATE {
  /** The mine is his. */
  A_S_SE_N = 1,
  /** Failed, but the other one's wall was damaged. */
  A_F_SE_L = 2,
  /** Failed, and the other one has lost nothing. */
  A_F_OT_N = 3,
}

/** What there is to say about an event. */
export interface MineLogDetail {
  mineLev?: number;
  tlReward?: readonly Goods[];
  subState?: ML_OCCUPIED_STATE | ML_ATTACK_STATE;
  /** Who has attacked the player, and what his wall has lost. */
  serverId?: number;
  attackName?: string;
  loseNum?: number;
  /** Whom the player has attacked, and what that one's wall has lost. */
  attServerId?: number;
  attackOtherName?: string;
  otherLose?: number;
}

/** Goods in the text of an event: their colour, name and number. */
export const goodsTemplate = ' [color={0}]【{1}】[/color]x{2} ';

type Words = readonly [template: string, ...values: unknown[]];

const attacker = '[color=#ff4e4e]【{0}服】{1}[/color]';

/**
 * The words for an event, with the values of their placeholders; nothing where there is nothing to say.
 *
 * @param list - writes down goods
 */
export function logWords(
  kind: MINELOG_STATE,
  detail: MineLogDetail,
  list: (goods: readonly Goods[]) => string,
): Words | undefined {
  const { mineLev = 1, tlReward = [] } = detail;
  switch (kind) {
    case MINELOG_STATE.CAPTURE:
      return ['占领了【{0}级矿脉】,成功采集矿山', mineLev];
    case MINELOG_STATE.REWARD:
      return ['开采【{0}级矿脉】获得{1}', mineLev, list(tlReward)];
    case MINELOG_STATE.OCCUPIED:
      return defenceWords(detail, () => list(tlReward));
    case MINELOG_STATE.ATTACK:
      return attackWords(detail);
    default:
      return undefined;
  }
}

function defenceWords(
  { subState, mineLev = 1, serverId = 0, attackName = '', loseNum }: MineLogDetail,
  rewards: () => string,
): Words | undefined {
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

function attackWords({
  subState,
  attServerId = 0,
  attackOtherName = '',
  otherLose,
}: MineLogDetail): Words | undefined {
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
