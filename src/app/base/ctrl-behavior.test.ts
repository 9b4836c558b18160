/*
 * Two controllers ask for the same screen and get one proxy; only the exit of the controller that
 * created it unloads the screen.
 */
import { expect, it, vi } from 'vitest';
import { UIBase } from '#framework/ui/ui-base';
import { UIBaseProxy } from '#framework/ui/ui-base-proxy';
import { CtrlBehavior } from './ctrl-behavior';

class View extends UIBase {}

class Mail extends UIBaseProxy {
  override getUIClass(): new () => View {
    return View;
  }
  override getUrl(): string {
    return 'ui://邮件/组件_邮件';
  }
}

it('shares a screen with other controllers and closes it with the one that created it', async () => {
  const owner = new CtrlBehavior();
  const guest = new CtrlBehavior();
  const mail = owner.createUI(Mail);
  expect(guest.createUI(Mail)).toBe(mail);
  const unload = vi.spyOn(mail, 'unload');
  mail.load();
  await guest.exit();
  expect(unload).not.toHaveBeenCalled();
  await owner.exit();
  // The spy still runs the real `unload`, so this exit finds the screen closed and skips it.
  await owner.exit();
  expect(unload).toHaveBeenCalledOnce();
});
