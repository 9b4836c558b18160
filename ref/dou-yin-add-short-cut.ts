/*
 * Defines the button and the rewards for adding a desktop shortcut, plus a task for coming back
 * through Douyin. The shortcut reward is a constant, while the login reward belongs to the task,
 * so each can change without the other.
 */
import { Currency, Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

const { gold, diamonds } = Currency;
const { commonVoucher, ascensionPill, experienceChest } = Item;

/**
 * The task needs `cameToday` to reach 1. Its reward has fewer diamonds than the shortcut, 50
 * against 200, but adds two experience chests.
 */
export default {
  functionActOpenRef: [serviceButton('douYinAddShortCut', '桌面', 903)],

  constantConfigRef: [
    {
      key: 'shortcutReward',
      value: [
        { refId: diamonds, number: 200 },
        { refId: commonVoucher, number: 3 },
        { refId: ascensionPill, number: 100 },
        { refId: gold, number: 100_000 },
      ],
    },
  ],

  taskRef_46: [
    {
      taskRefId: 46_001,
      type: TaskShowType.DouyinLogin,
      name: '侧边栏好礼',
      finishCondition: { type: 'cameToday', target: 1 },
      reward: [
        { refId: diamonds, number: 50 },
        { refId: experienceChest, number: 2 },
        { refId: gold, number: 20_000 },
      ],
    },
  ],
} satisfies Tables;
