import type { Activities } from '#sandbox/events/activities';

/** The gift for talking, which belongs to the chat and has no button. */
export const activities: Activities = { chat: { name: '聊天有礼', days: 1 } };
