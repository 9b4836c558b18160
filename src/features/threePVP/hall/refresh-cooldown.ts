import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import type { AnyView } from '#framework/ui/ui-base';
import type { UIObject } from '#platform/ui/ui-object';

/**
 * Disables a refresh button during its cooldown and counts down on it.
 *
 * @param interval - setting with the cooldown in seconds
 */
export function startCooldown(
  view: AnyView,
  key: UIObject,
  interval: 'teamRefreshInterval' | 'playerRefreshInterval',
): void {
  const seconds = DI.Ref.setting('threeVThreeConfigRef', interval);
  const title = key.text;
  const wake = () => {
    key.text = title;
    key.enabled = true;
  };
  key.enabled = false;
  showTimeLeft(view, key, TimeUtil.now() / 1000 + seconds, {
    write: left => `${title}(${left})`,
    onEnd: wake,
  });
  view.onClose(wake);
}
