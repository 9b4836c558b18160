/*
 * Shows the player's log, newest entries first, and puts a link behind those that lead somewhere.
 * `linkOf` packs an action, a player and a battle into the target of the link, and a click brings
 * this text back to be taken apart with `linkParts`. The action then either prepares a revenge
 * attack or asks for the report of a battle. The text written by `linkOf` and the pattern must
 * therefore change together.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdSilkRecord } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { parseInt64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIEvent } from '#platform/ui/ui-event';

/** The player's log, with links to revenge attacks and battle replays. */
export class SilkRecord extends GameLayerProxy {
  override getUIClass = () => LayerSilkRecord;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_丝路记录';
}

/** Link type for each value of `showDetail`. */
const links: Readonly<Record<number, string | undefined>> = { 1: 'revenge', 2: 'goto' };
const linkColour = '#01b326';
/**
 * `event:revenge+42*7*` gives `revenge`, `42` and `7`. The player must be a number, while the
 * battle can be any text without an asterisk, even an empty one.
 */
const linkParts = /^event:(\w+)\+(\d+)\*([^*]*)\*/;

class LayerSilkRecord extends GameLayer<SilkRecord> {
  override readonly tables = ['silkRecordRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showEvent);
  }

  override enter(): void {
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const answer = await DI.ModelMgr.ModelSilk.CmdSilkRecordListReqMsg();
    // The layer may have been closed during the request, and then there is nothing left to update
    // or unload.
    if (!this.isValid) return;
    if (!answer) return this.unload();
    this.com.setSelectedPage('有无', answer.record.length > 0);
    // `toSorted` returns a new array, so the answer keeps its own order.
    this.com.tm('list', List).update(answer.record.toSorted((one, other) => other.time - one.time));
  }

  private showEvent(_index: number, row: Component, record: CmdSilkRecord): void {
    row.tm('lb_time').text = TimeUtil.time2String2_(record.time * 1000);
    // `trim` removes the space that is left over when the record has no link.
    row.tm('lb_desc').text = `${record.msg} ${linkOf(record)}`.trim();
    row.tm('lb_desc').setOn('clickLink', this.clickLick, this);
  }

  private clickLick({ data }: UIEvent): void {
    // A text that doesn't match leaves `does` undefined, which fits neither branch below.
    const [, does, player, battleId] = linkParts.exec(String(data)) ?? [];
    const playerId = parseInt64(player);
    if (does === links[1]) {
      // The attack is sent from the callback, not by the click itself, so the player can set up
      // his team first.
      lineUpToFight(this, { refId: FormationType.silk, lockType: true, banner: 1 }, () => {
        void DI.ModelMgr.ModelSilk.cmdSilkCamelChallengeCSReqMsg(playerId, 0);
      });
    } else if (does === links[2]) {
      // The player in the link decides the type of the report: his own id asks for `silkAtk`,
      // another id for `silkDef`.
      const isOwn = playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
      const type = isOwn ? enumBattleType.silkAtk : enumBattleType.silkDef;
      void DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, type);
    }
  }
}

/** Returns the markup of a record's link, or an empty text. */
function linkOf({ refId, extra }: CmdSilkRecord): string {
  // A record without a row in the table gets 0 for `showDetail`. `links` has no entry for 0, so
  // such a record stays plain text.
  const { showDetail = 0, detailText = '' } = DI.Ref.RefMgrsilkRecordRef.getRef('refId', refId) ?? {};
  const does = links[showDetail];
  const goal = extra && DI.Net.protoMgr.decodeDataByName('CmdSilkRecordExtend', extra.message);
  if (!does || !goal) return '';
  const target = `event:${does}+${goal.targetPlayerId}*${goal.battleId}*`;
  return `[url=${target}][color=${linkColour}][u]${FW.G_W(detailText)}[/u][/color][/url]`;
}
