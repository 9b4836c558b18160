/*
 * Times the zombie game with a constantly refilled crowd. After the screen has entered, the battle
 * state is set directly and the bullet data is replaced by fixed values. Untimed frames let the
 * crowd form, then each sample covers refilling, healing, steering the hero and drawing.
 */
import { DI } from '#app/controller/di';
import { FieldState } from '#app/game/small-game/field-battle';
import { BattleDataDefendZombie } from '#features/defendZombie/defend-battle';
import { type Display, median } from './display';
import { prepareGame } from './prepare-game';

const count = 300;
const frameCount = 300;
const common = 1;

/** Returns the median script time per frame, in milliseconds, while 300 zombies chase a hero who runs and shoots. */
export async function fightSwarm(display: Display): Promise<number> {
  await prepareGame(display);
  await import('#features/defendZombie/index');
  const { main } = (await display.whileLoading(DI.CtrlMgr.getCtrlDefendZombie()))!;
  main.load();
  await display.until(() => main.ui?.isEnter);
  const battle = BattleDataDefendZombie.instance;
  const hero = battle.player!;
  battle.state = FieldState.start;
  hero.heal(1e9);
  battle.getbulletData = () => ({ atk: 200, number: 6, moveSpeed: 500 });
  const refill = () => {
    // Relies on createMonster adding to tlMonster, otherwise the loop would not end.
    while (battle.tlMonster.length < count) battle.createMonster({ id: common, hp: 200 });
  };
  refill();
  // Wait until the zombies have spread.
  for (let frame = 0; frame < 400; frame++) await display.timeFrame(() => {});
  const times: number[] = [];
  for (let frame = 0; frame < frameCount; frame++) {
    times.push(
      await display.timeFrame(() => {
        refill();
        // Healing in each frame keeps the hero's health up, so the fight can last through all
        // samples.
        hero.heal(1e9);
        // The first argument grows by 2 per frame and wraps to 0 at frame 180.
        hero.playMove((frame * 2) % 360, 16);
      }),
    );
  }
  main.unload();
  return median(times);
}
