/*
 * Plays a new account in a real page from the agreement to the end of the guide and expects no
 * errors. The player is stopped even if a step fails.
 */
import { expect, it } from 'vitest';
import { Player } from './player';

it('a player who follows the guide wins the first battles and claims the first gifts', {
  timeout: 900_000,
}, async () => {
  const player = await Player.start({ isGuided: true });
  try {
    await player.agree();
    await player.register('xuande');
    await player.tap('LoginServerNotice.确定');
    await player.tap('Login.btn_login');
    await player.tap('GuideStart.按钮_出战');
    // Returns when the server has saved every section as done.
    await player.followGuide();
    expect(player.errors).toEqual([]);
  } finally {
    await player.stop();
  }
});
