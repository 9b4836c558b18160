/*
 * Compares a hero at his present rank with the same hero one rank higher, and lists the cost of
 * that step. The layer fills itself once in `init`, from the hero in the proxy's parameters. The
 * button checks the conditions again, sends the request and closes the layer on success.
 */
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { DI } from '../../controller/di';
import type { CmdMonsterVO } from '../../generated/messages';
import { AttributeType } from '../battle/fight-enum';
import { textColor } from '../enum/colours';
import { GameLayer, GameLayerProxy } from '../ui-base/game-layer';
import { UIExtendUtil } from '../ui-extend/ui-extend-util';
import type { ViewHeroItem } from '../ui-extend/widgets/view-hero-item';
import { MonsterVO } from './monster-vo';

/** Shows what the next rank brings a hero and what it costs, and gives it to him. */
export class HeroUpRank extends GameLayerProxy<{ data: CmdMonsterVO }> {
  static override __cname = 'HeroUpRank';

  override getUIClass() {
    return LayerHeroUpRank;
  }

  override getUrl() {
    return 'ui://武将/组件_武将进阶';
  }
}

/** The rows of the comparison. */
const attributes = {
  com_lv: AttributeType.levelLimit,
  com_atk: AttributeType.atk,
  com_hp: AttributeType.maxHp,
  com_def: AttributeType.def,
  com_speed: AttributeType.speed,
};

class LayerHeroUpRank extends GameLayer<HeroUpRank> {
  static override __cname = 'LayerHeroUpRank';

  override init({ data: hero }: { data: CmdMonsterVO }): void {
    const { com } = this;
    const { monsterRefId, level, star, caste } = hero;
    com.tm<ViewHeroItem>('com_hero').updateByVo(hero);
    com.setSelectedPage('进阶', `${caste + 1}`);
    // Both records share level, stars and skills, so the rows differ only by rank: a `caste` of 2
    // gives records for ranks 2 and 3.
    const [now, then] = [caste, caste + 1].map(
      rank => new MonsterVO(monsterRefId, level, star, hero.skill, hero, rank),
    );
    // The keys are component names and form the paths, such as `com_atk.lb_value_last`.
    for (const [name, type] of Object.entries(attributes)) {
      com.tm2(`${name}.lb_value_last`).text = written(now.getBaseProByType(type));
      com.tm2(`${name}.lb_grow_up`).text = written(then.getBaseProByType(type));
    }
    this.showSkill(hero);
    this.showCost(now);
    com.tm('btn_up').setClick(this.rankUp, this);
  }

  /**
   * Compares the hero with a copy one rank higher, so his own record stays unchanged. Only the
   * first skill gained is shown; without one, or without its row, the page is `无`.
   */
  private showSkill(hero: CmdMonsterVO): void {
    const [gained] = DI.ModelMgr.ModelHero.getSkillChange(hero, { ...hero, caste: hero.caste + 1 });
    const row = gained && DI.Ref.RefMgrskillRef.getRef('id', gained.skillRefId);
    this.com.setSelectedPage('新技能', row ? '有' : '无');
    if (row) this.com.tm('lb_skill').text = FW.G_W(row.name);
  }

  /**
   * The cost comes from the present rank's row. Each of the goods is checked on its own, and the
   * first goes to `img_res1` and `lb_res1`.
   */
  private showCost({ casteCfg }: MonsterVO): void {
    const { ModelBag } = DI.ModelMgr;
    for (const [at, goods] of (casteCfg?.cost ?? []).entries()) {
      const colour = ModelBag.checkGoodsEnough([goods]) ? textColor.Green : textColor.Red;
      ModelBag.setResIcon(this.com.tm2(`img_res${at + 1}`), goods.refId, false);
      UIExtendUtil.setText(this.com.tm2(`lb_res${at + 1}`), BigNum.shortNum(goods.number), colour);
    }
  }

  private async rankUp(): Promise<void> {
    const { data } = this.proxy.initParams;
    const { num, tip } = DI.ModelMgr.ModelHero.getHeroCanRankUp(data);
    if (!num) {
      DI.showTipFW(tip);
      return;
    }
    const done = await DI.ModelMgr.ModelHero.cmdMonsterCasteUpReqMsg(data.monsterUniqueId);
    // The layer may have been closed during the request, hence `isValid`. After a refusal it stays
    // open.
    if (done && this.isValid) this.unload();
  }
}

/**
 * Rounds before grouping the digits, so 12345.6 becomes `12,346`.
 */
function written(value: number): string {
  return Math.round(value).toLocaleString('en');
}
