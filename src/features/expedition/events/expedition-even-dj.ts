/*
 * Asks the server for the enemies of a stage, lists them when the answer arrives, and starts the
 * battle. The stage id is looked up once in `init` and goes into both the info request and the
 * challenge. From the button, `prepare` leads either straight to `fight` or to the line-up first.
 * If a skipped battle doesn't start, `fight` leads back to the line-up.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdEpicChallengeInfoRspMsg, CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { showLife } from '../show-life';
import type { EventPlace } from './event-place';

/** Dialog that shows the enemies blocking the way, and starts the battle. */
export class ExpeditionEvenDJ extends GameLayerProxy<EventPlace> {
  override getUIClass = () => LayerExpeditionEvenDJ;
  override getUrl = () => 'ui://将军远征/组件_将军远征_敌军信息';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionEvenDJ extends GameLayer<ExpeditionEvenDJ> {
  override readonly closesForOthers = true;
  override readonly tables = ['epicNpcRef'] as const;

  private stageRefId = 0;
  private toggle!: Toggle;

  override init([, , { clickEffect }]: EventPlace): void {
    const { com } = this;
    const { ModelExpediton } = DI.ModelMgr;
    // Without a matching NPC row, the stage id falls back to 0.
    this.stageRefId = DI.Ref.RefMgrepicNpcRef.getRef('refId', clickEffect[0]?.npcRefId)?.stageRefId ?? 0;
    com.tm('list_hero', List).init(undefined, showEnemy);
    this.toggle = com.tm('tg', Toggle);
    this.toggle.selected = ModelExpediton.isJumpBattle;
    // The choice is written back to the model, so it outlasts this dialog and sets the toggle the
    // next time.
    this.toggle.setOn('changed', () => {
      ModelExpediton.isJumpBattle = this.toggle.selected;
    });
    com.tm('btn_fight').setClick(this.prepare, this);
  }

  override enter([x, y, { refId }]: EventPlace): void {
    // Listens before the request goes out, so the answer can't arrive unheard.
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_DJ_RETURN, ({ monsters }: CmdEpicChallengeInfoRspMsg) =>
      this.com.tm('list_hero', List).update(monsters),
    );
    void DI.ModelMgr.ModelExpediton.CmdEpicChallengeInfoReqMsg(refId, { x, y }, this.stageRefId);
  }

  /** Returns to a running battle, if there is one. A battle can only be skipped with a saved team. */
  private prepare(): void {
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatByType(enumBattleType.Epic)) return;
    const hasTeam = DI.ModelMgr.ModelHero.getBattleInfosByType(FormationType.Epic).length > 0;
    // Both are needed for the short way: a set toggle without a saved team still leads to the
    // line-up.
    if (this.toggle.selected && hasTeam) void this.askOnce(() => this.fight());
    else this.lineUp();
  }

  private lineUp(): void {
    lineUpToFight(this, { refId: FormationType.Epic, lockType: true, banner: 1 }, () =>
      this.askOnce(() => this.fight()),
    );
  }

  /** If a skipped battle can't start with the saved team, the player can change the team. */
  private async fight(): Promise<void> {
    const [x, y, { refId }] = this.proxy.initParams;
    // Read before the wait, because the player can flip the toggle while the request runs. The
    // decision below must match what was sent.
    const skips = this.toggle.selected;
    const { ModelExpediton } = DI.ModelMgr;
    const hasFought = await ModelExpediton.CmdEpicChallengeReqMsg(refId, { x, y }, this.stageRefId, skips);
    if (!this.isValid) return;
    // A battle that wasn't to be skipped and doesn't start leaves the dialog open, so the player
    // can try again.
    if (hasFought) this.unload();
    else if (skips) this.lineUp();
  }
}

function showEnemy(_index: number, row: Component, hero: CmdMonsterVO): void {
  row.tm('com_hero', ViewHeroItem).updateByVo(hero);
  showLife(row, hero);
}
