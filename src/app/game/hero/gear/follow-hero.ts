import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import type { Int64 } from '#framework/proto/int64';
import type { AnyView } from '#framework/ui/ui-base';
import { UIMgr } from '#framework/ui/ui-mgr';
import { showFloatingChanges } from './change-floats';

/** Milliseconds for which changes are grouped. */
const burst = 20;

/**
 * Shows a hero on a gear screen, and again after each group of changes. Also shows how his attributes have changed,
 * unless another screen is open above. Call it in `enter`:
 *
 * ```ts
 * this.hero = followHero(this, heroId, hero => this.showHero(hero));
 * …
 * this.hero.turnTo(other.monsterUniqueId);
 * ```
 */
export function followHero(
  view: AnyView,
  heroId: Int64,
  show: (hero: CmdMonsterVO) => void,
): { turnTo(heroId: Int64): void } {
  let shownId = heroId;
  /** The hero's record when changes were last shown. */
  let known: CmdMonsterVO | undefined;
  let isDue = false;

  const refresh = () => {
    isDue = false;
    const hero = DI.CacheMgr.getCmdMonsterVO(shownId);
    if (!hero) {
      view.unload();
      return;
    }
    const isSame = known?.monsterUniqueId === shownId;
    if (known && isSame && UIMgr.instance.getAllRunning().at(-1) === view.proxy)
      showFloatingChanges(known, hero);
    known = Func.deepClone(hero);
    show(hero);
  };
  const refreshSoon = () => {
    if (isDue) return;
    isDue = true;
    view.toolSet.addDelay(burst, refresh, view);
  };

  for (const hub of [DI.CacheMgr.updated, DI.CacheMgr.removed]) {
    view.listen(hub, 'CmdMonsterVO', ({ monsterUniqueId }) => {
      if (monsterUniqueId === shownId) refreshSoon();
    });
  }
  view.listen(DI.DIEvent, DIEventType.HERO_POWER_CHANGE, refreshSoon);
  refresh();
  return {
    turnTo(id) {
      shownId = id;
      refresh();
    },
  };
}
