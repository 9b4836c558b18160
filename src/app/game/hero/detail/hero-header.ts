/*
 * Draws the top of the hero screen from his record and the reference tables. It keeps no state, so
 * it has to be called again when the hero or his record changes. Buttons that don't apply to him
 * are hidden, and two of them can carry a red dot.
 */
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { isUnlocked, unlocks } from '../gear/unlocks';
import { RDHeroSkin } from '../skins/rd-hero-skin';
import { showJob } from './show-job';
import { showStars } from './show-stars';

/** Shows a hero's name and camp, and the buttons that apply to him. */
export function showHeader(com: Component, hero: CmdMonsterVO): void {
  const { Ref, ModelMgr } = DI;
  const { monsterRefId, monsterUniqueId, star, level, caste, camp, isLock } = hero;
  const row = Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
  // Without a reference row, whatever was drawn before stays.
  if (!row) return;
  const ground = Ref.RefMgrcampBgRef.getRef('camp', row.camp)?.campHeroBg;
  com.tm('scene').icon = ResourceMgr.handlePath(ground ?? '');
  com.tm('title').text = FW.G_W(row.name) + (ModelMgr.ModelHeroAwake.getHeroAwakeStr(monsterUniqueId) ?? '');
  com.tm('com_type').setSelectedIndex('阵容', row.camp);
  // Camp 0 or none falls back to the camp of the reference row, which com_type shows in any case.
  com.tm('com_joined').setSelectedIndex('阵容', camp || row.camp);
  showJob(com.tm('img_job'), com.tm('lb_job'), row.type);
  showStars(com.tm('com_star'), star);
  com.setSelectedPage('锁定', isLock);

  const voices = Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.soundSay ?? [];
  com.tm('btn_say').visible = voices.length > 0;
  com.tm('btn_skin').visible = ModelMgr.ModelHero.getTlRefSkin(monsterRefId).length > 0;
  com.tm('btn_awake').visible = isUnlocked(hero, unlocks.awakening());
  com.tm('btn_goto_up_star').visible = isUnlocked(hero, unlocks.starHall());
  // A hero at level 1 and caste 0 has nothing to reset.
  com.tm('btn_reset').visible = level > 1 || caste > 0;
  com.tm('btn_tanlent').visible = !!Ref.RefMgrmonsterTalentSiteRef.getRef('monsterRefId', monsterRefId);
  com.tm('btn_tanlent').setSelectedPage('红点', ModelMgr.ModelHero.getHeroCanTalent(hero).num > 0);
  // Counts 0 if getRD finds no red dot.
  const skins =
    ModelMgr.ModelRedDot.getRD(RedDotType.RDHeroSkin, RDHeroSkin)?.getNumByRefId(monsterRefId) ?? 0;
  com.tm('btn_skin').setSelectedPage('红点', skins > 0);
}
