/*
 * Imitates the mini-game API with answers that follow the channel's mood. Most methods come from
 * the `answer` factory, which records the call under a given name and then invokes the callback
 * that fits. Dialogs and toasts have handlers of their own, since they record their content.
 * Members in `others` are spread last, so a caller can replace any default.
 */
import type { HostAnswer, MiniGameApi } from '#app/game/sdk/hosts/mini-game-api';
import type { ChannelDouble } from './channel-double';

/** Test double of Douyin's API for mini-games. Toasts and dialogs are recorded as calls to the channel. */
export function douyinDouble(channel: ChannelDouble, others: Partial<MiniGameApi> = {}): MiniGameApi {
  /** Calls back depending on the channel's mood. */
  const answer =
    <Answer>(name: string, value: Answer) =>
    (question: HostAnswer<Answer>) => {
      // The recorded value is the whole question, including its callbacks. The mood is read at the
      // time of the call, and a silent channel triggers neither callback.
      channel.hear(name, question);
      if (channel.mood === 'willing') question.success?.(value);
      if (channel.mood === 'refusing') question.fail?.({ errNo: 21105 });
    };
  return {
    getSystemInfoSync: () => ({ platform: 'android', SDKVersion: '2.6.1' }),
    getLaunchOptionsSync: () => ({ scene: '021001', query: {} }),
    setKeepScreenOn: answer('keepScreenOn', {}),
    showShareMenu: answer('shareMenu', {}),
    // A dialog is answered in every mood: willing confirms it, while refusing and silent both
    // count as not confirmed. The callback is split off so that the record holds just the content.
    showModal: ({ success, ...modal }) => {
      channel.hear('modal', modal);
      success?.({ confirm: channel.mood === 'willing' });
    },
    showToast: ({ title }) => channel.hear('toast', title),
    shareAppMessage: answer('share', {}),
    addShortcut: answer('addShortcut', {}),
    checkShortcut: answer('checkShortcut', { status: { exist: true } }),
    checkScene: answer('checkScene', { isExist: true }),
    navigateToScene: answer('navigateToScene', {}),
    ...others,
  };
}
