import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterAwake } from '#app/generated/requests';
import { askBeforeLoss } from '#app/widgets/ask-before-loss';
import { ViewSkilltem } from '#app/widgets/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { attributeWords } from '../gear/gear-gain';
import { heroMaterials } from '../hero-materials';
import type { AwakeningStar } from './model-hero-awake';

/** A hero wakes his stars, one level after the other. Other heroes are used up for it. */
export class HeroAwake extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroAwake;
  override getUrl = () => 'ui://武将/组件_武将_觉醒';
}

class LayerHeroAwake extends GameLayer<HeroAwake> {
  override readonly closesForOthers = true;
  override readonly tables = ['monsterAwakeConfigRef', 'monsterAwakeStarSkillRef', 'skillRef'] as const;

  private hero!: CmdMonsterVO;

  override init(): void {
    this.com.tm('list', List).init(this, this.showStar);
  }

  override enter(heroId: Int64): void {
    followHero(this, heroId, hero => this.show(hero));
  }

  private show(hero: CmdMonsterVO): void {
    this.hero = hero;
    this.com.tm('list', List).update(DI.ModelMgr.ModelHeroAwake.stars);
    this.showSkill();
  }

  /** The skill that he has, or else the first one that he can have, and what it takes to go on. */
  private showSkill(): void {
    const { com, hero } = this;
    const steps = DI.Ref.RefMgrmonsterAwakeStarSkillRef.getRefAll();
    const at = steps.findIndex(({ skillId }) => skillId === hero.monsterAwakeSkillRefId);
    const skill = DI.Ref.RefMgrskillRef.getRef('id', steps[Math.max(at, 0)].skillId);
    const next = steps[at + 1];
    com.tm('com_skill_icon', ViewSkilltem).updateByRefId(skill?.id ?? 0, skill?.level);
    com.tm('com_skill_icon').grayed = at < 0;
    com.tm('lb_skill').text = FW.G_W(skill?.name ?? '');
    com.tm('lb_skill_desc').text = FW.G_W(skill?.desc ?? '');
    com.tm('lb_next').text = next
      ? StringUtil.format(FW.G_W(at < 0 ? '星命总等级达到{0}时领悟' : '星命总等级达到{0}时提升'), next.level)
      : FW.G_W('已达最高等级');
  }

  private showStar(index: number, row: Component, { name, effect }: AwakeningStar): void {
    const type = index + 1;
    const level = this.levelOf(type);
    const now = effect[level - 1];
    const next = effect[level];
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_lv').text = StringUtil.format(FW.G_W('{0}级'), level);
    row.tm('lb_now').text = now ? attributeWords(now) : FW.G_W('尚未觉醒');
    row.tm('lb_next').text = next ? attributeWords(next) : '';
    row.tm('btn_awake').visible = !!next;
    row.tm('btn_awake').setClick(() => this.choose(type, level));
  }

  private levelOf(type: number): number {
    return this.hero.monsterAwake.find(star => star.type === type)?.level ?? 0;
  }

  private choose(type: number, level: number): void {
    const need = DI.ModelMgr.ModelHeroAwake.stuffAt(level);
    if (!need) return;
    const { monsterUniqueId: mId, monsterRefId } = this.hero;
    const camp = DI.ModelMgr.ModelHero.getCampById(monsterRefId);
    DI.CtrlMgr.CtrlHero.openLayerHeroAwakeHeroSelect({
      mId,
      need: { ...need, camp },
      cb: used =>
        askBeforeLoss(heroMaterials, used, () => {
          const ids = used.map(({ monsterUniqueId }) => monsterUniqueId);
          void this.awake(type, ids);
        }),
    });
  }

  private async awake(type: number, ids: Int64[]): Promise<void> {
    const { monsterUniqueId } = this.hero;
    const stuff = [{ index: 0, monsterUniqueId: ids }];
    const answer = await DI.Net.send(new RequestMonsterAwake({ monsterUniqueId, type, stuff }));
    if (!answer) return;
    DI.showTipFW('觉醒成功');
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }
}
