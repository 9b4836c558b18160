/*
 * Shows the comments on a hero and lets the player write, rate and delete them, or like the hero.
 * No count or row is changed locally: each action goes through `ask`, which sends the request and
 * then has `load` fetch everything anew. The hero's id comes from the parameters the screen was
 * opened with, and is part of every request.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { MonsterEvaluationActionType } from '#app/generated/enums';
import type { CmdMonsterEvaluationInfoVO, CmdMonsterVO } from '#app/generated/messages';
import {
  RequestMonsterEvaluation,
  RequestMonsterEvaluationAction,
  RequestMonsterEvaluationDelete,
  RequestMonsterEvaluationInfo,
  RequestMonsterEvaluationLike,
} from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { RequestMsg } from '#framework/proto/request-msg';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

interface DiscussParams {
  /** Id of the hero in `monsterRef`. */
  refId: number;
  /** The player's own hero, if the screen was opened from there. */
  cmdMonsterVO?: CmdMonsterVO;
}

/** Players' comments on a hero. */
export class HeroDiscuss extends GameLayerProxy<DiscussParams> {
  override getUIClass = () => LayerHeroDiscuss;
  override getUrl = () => 'ui://武将/组件_武将_评论';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroDiscuss extends GameLayer<HeroDiscuss> {
  override init({ refId, cmdMonsterVO }: DiscussParams): void {
    const { com } = this;
    const head = com.tm('com_hero', ViewHeroItem);
    // The player's own hero is drawn from its own data; without one, the id alone has to do.
    if (cmdMonsterVO) head.updateByVo(cmdMonsterVO);
    else head.updateByRefId(refId);
    com.tm('lb_name').text = FW.G_W(DI.Ref.RefMgrmonsterRef.getRef('refId', refId)?.name ?? '');
    com.tm('list', List).initVirtualList(this, this.showComment);
    com.tm('btn_like').setClick(() => this.ask(new RequestMonsterEvaluationLike({ monsterRefId: refId })));
    com.tm('btn_send').setClick(this.send, this);
    void this.load();
  }

  private get monsterRefId(): number {
    return this.proxy.initParams.refId;
  }

  private async load(): Promise<void> {
    const { monsterRefId, com } = this;
    const answer = await DI.Net.send(new RequestMonsterEvaluationInfo({ monsterRefId }));
    // After a failed request the former comments stay as they are, and a screen closed in the
    // meantime isn't touched.
    if (!answer || !this.isValid) return;
    const { info, like, likeCount } = answer;
    com.tm('btn_like').setSelectedPage('已赞', like);
    com.tm('btn_like').tm('title').text = `${likeCount}`;
    // Sorts a copy, with the most approved comments first: good counts of 2, 7 and 4 are listed as
    // 7, 4, 2.
    com.tm('list', List).update(info.toSorted((left, right) => right.goodCount - left.goodCount));
    com.setSelectedPage('有无', info.length > 0);
  }

  private showComment(_index: number, row: Component, comment: CmdMonsterEvaluationInfoVO): void {
    const { playerId, playerName, info, goodCount, badCount, type, time } = comment;
    const { monsterRefId } = this;
    row.tm('lb_name').text = playerName;
    // Both times are in seconds, so the label shows the age of the comment and not its date.
    row.tm('lb_time').text = TimeUtil.timeSec2HMSStr3V2(TimeUtil.nowSec() - time);
    row.tm('lb_text').text = info;
    // `type` is the player's own vote on this comment. It can equal only one of the two values, so
    // at most one button is marked.
    const keys = [
      ['btn_good', MonsterEvaluationActionType.good, goodCount],
      ['btn_bad', MonsterEvaluationActionType.bad, badCount],
    ] as const;
    for (const [name, vote, count] of keys) {
      const key = row.tm(name);
      key.tm('title').text = `${count}`;
      key.setSelectedPage('已赞', type === vote);
      key.setClick(() =>
        this.ask(new RequestMonsterEvaluationAction({ monsterRefId, playerId, type: vote })),
      );
    }
    row.setSelectedPage('自己', isOwn(comment));
    // The request names just the hero, which is enough because `send` refuses a second comment by
    // the same player.
    row.tm('btn_delete').setClick(() => this.ask(new RequestMonsterEvaluationDelete({ monsterRefId })));
  }

  private async send(): Promise<void> {
    const input = this.com.tm('input');
    const info = input.text.trim();
    // Looks for an own comment among those loaded, so a refusal costs no request.
    const comments = this.com.tm('list', List).getItemDatas<CmdMonsterEvaluationInfoVO>();
    if (!info) {
      DI.showTipFW('请输入评论内容');
    } else if (comments.some(isOwn)) {
      DI.showTipFW('已评论过该武将');
    } else if (await this.ask(new RequestMonsterEvaluation({ monsterRefId: this.monsterRefId, info }))) {
      DI.showTipFW('评论成功');
      // The text is removed only after success, so a failed comment can be sent again without
      // retyping. The tip appears even if the screen was closed meanwhile, but the input may be
      // touched only while it is open.
      if (this.isValid) input.text = '';
    }
  }

  /** Sends a request and reloads the comments. Until they are shown, a second tap would withdraw a vote. */
  private async ask<Answer>(request: RequestMsg<unknown, Answer>): Promise<boolean> {
    // `askOnce` has to enclose the reload too. If it covered only the request, the buttons would
    // work again while the old votes are still shown.
    const answer = await this.askOnce(async () => {
      const done = await DI.Net.send(request);
      if (done) await this.load();
      // Reports the outcome of the request alone, so a comment that was accepted counts as sent
      // even if the reload fails.
      return done;
    });
    return !!answer;
  }
}

function isOwn({ playerId }: CmdMonsterEvaluationInfoVO): boolean {
  return playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}
