import { DI } from '#app/controller/di';
import type { CmdEventInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { ToolSet } from '#framework/tool-set';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';
import { EventType, XZ_enent } from '../event-kinds';
import { showRewardTip } from './question';

const url = 'ui://徐州之战/组件_掉落';
const cell = 60;
/** Centre of the first cell, relative to the centre of the area. */
const first = { x: -240, y: 180 };

/** Milliseconds until a question is answered automatically. */
const autoAnswerDelay = 1000;

interface Place {
  stageRefId: number;
  find: CmdEventInfo;
}

interface Keys {
  /** Where collected events fly to, by kind. */
  targets: { readonly [kind: number]: UIObject | undefined };
  /** Disabled while a question is being answered. */
  autoAnswer: UIObject;
  open(stageRefId: number, event: number): void;
}

/** Events on the map. Each is created once and removed when the server has removed it. */
export class MapEvents {
  /** Events by stage and position. `undefined` for those that were removed here before the server confirmed it. */
  private readonly drops = new Map<string, Component | undefined>();
  private readonly flying = new Set<Component>();
  private answering = 0;

  constructor(
    private readonly screen: Component,
    private readonly toolSet: ToolSet,
    private readonly keys: Keys,
  ) {}

  refresh(): void {
    const stages = DI.ModelMgr.ModelXuZhoubattle.rsp?.stages ?? [];
    const places = stages.flatMap(({ tlCmdStageEventInfo: finds }) =>
      (finds?.tlCmdEventInfo ?? []).map(find => ({ stageRefId: finds!.stageRefId, find })),
    );
    const lying = new Map(places.filter(({ find }) => find.show).map(place => [keyOf(place), place]));
    for (const [key, drop] of this.drops) {
      if (lying.has(key)) continue;
      this.drops.delete(key);
      if (drop) FW.UIPackageMgr.deleteObject(drop);
    }
    for (const [key, place] of lying) {
      if (!this.drops.has(key)) this.drops.set(key, this.creatEventDrop(place));
      const drop = this.drops.get(key);
      if (drop && isAutoAnswered(place.find)) this.answer(key, place, drop);
    }
  }

  private creatEventDrop(place: Place): Component | undefined {
    const { find, stageRefId } = place;
    const kind = DI.Ref.RefMgrxuzhouBattleEventRef.getRef('id', find.event);
    const drop = FW.UIPackageMgr.createCom2(url, 'pool');
    if (!kind || !drop) return undefined;
    const area = this.screen.tm('middle.com_area_drop', Component);
    const [column, line] = find.coordinate.split('_').map(Number);
    area.addChild(drop);
    drop.setPosition(
      first.x + cell * (column - 1) + (area.width - drop.width) / 2,
      first.y - cell * (line - 1) + (area.height - drop.height) / 2,
    );
    drop.tm('btn_drop').icon = `ui://徐州之战/${kind.icon.replace(/\.\w+$/, '')}`;
    drop.tm('marker').visible = true;
    drop.tm('btn_drop').setClick(() => this.onClickDrop(place, kind));
    if (kind.type !== EventType.collected) return drop;
    this.collect(drop, find.event);
    void DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleEventReqMsg(stageRefId, find.event);
    return undefined;
  }

  private onClickDrop({ stageRefId, find }: Place, { type }: RefRow<'xuzhouBattleEventRef'>): void {
    if (type === EventType.opened) this.keys.open(stageRefId, find.event);
    if (type !== EventType.pickedUp) return;
    void DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattlePickUpThingsReqMsg(
      stageRefId,
      find.event,
      find.refId[0],
    );
  }

  /** Makes a find fly to the button of its kind, above everything else. */
  private collect(drop: Component, event: number): void {
    const { screen } = this;
    const target = this.keys.targets[event]!;
    const from = screen.globalToLocal(...pointOf(drop, 0, 0));
    const to = screen.globalToLocal(...pointOf(target, target.width / 2, target.height / 2));
    screen.addChild(drop);
    drop.setPosition(from.x, from.y);
    this.takeOff(drop);
    const end = [to.x - drop.width / 2, to.y - drop.height / 2];
    Tween.to([from.x, from.y], end, 0.5 + Math.random(), {
      delay: 0.5,
      target: drop,
      ease: 'expoIn',
      onStep: (x, y) => drop.setPosition(x, y),
      onEnd: () => this.land(drop),
    });
  }

  /** Lets taps through to what is below. */
  private takeOff(drop: Component): void {
    drop.touchable = false;
    this.flying.add(drop);
  }

  private land(drop: Component): void {
    drop.touchable = true;
    this.flying.delete(drop);
    FW.UIPackageMgr.deleteObject(drop);
  }

  /** Sent once only. Without an answer from the server, the question is shown again the next time the map opens. */
  private answer(key: string, { stageRefId, find }: Place, drop: Component): void {
    this.drops.set(key, undefined);
    this.takeOff(drop);
    this.answering++;
    this.keys.autoAnswer.touchable = false;
    this.toolSet.addDelay(
      autoAnswerDelay,
      async () => {
        this.land(drop);
        this.answering--;
        this.keys.autoAnswer.touchable = !this.answering;
        // A double tap may have switched automatic answers off again: show the question.
        if (!isAutoAnswered(find)) {
          this.drops.delete(key);
          this.refresh();
          return;
        }
        const { ModelXuZhoubattle } = DI.ModelMgr;
        const reward = await ModelXuZhoubattle.CmdXuzhouBattleEventReqMsg(stageRefId, find.event);
        if (reward) showRewardTip(reward);
      },
      this,
    );
  }

  clear(): void {
    for (const drop of this.flying) {
      Tween.kill(drop);
      this.land(drop);
    }
    for (const drop of this.drops.values()) if (drop) FW.UIPackageMgr.deleteObject(drop);
    this.drops.clear();
  }
}

const keyOf = ({ stageRefId, find }: Place): string => `${stageRefId} ${find.coordinate}`;

function pointOf(object: UIObject, x: number, y: number): [number, number] {
  const point = object.localToGlobal(x, y);
  return [point.x, point.y];
}

function isAutoAnswered({ event }: CmdEventInfo): boolean {
  const isQuestion = event === XZ_enent.xueshitiaozhan1 || event === XZ_enent.xueshitiaozhan2;
  return isQuestion && !!DI.ModelMgr.ModelXuZhoubattle.rsp?.isAutoAnswer;
}
