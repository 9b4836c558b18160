import type { Activities } from '#sandbox/events/activities';

/** Reward for chatting. The chat shows it, so it has no button. */
export const activities: Activities = { chat: { name: '聊天有礼', days: 1 } };
