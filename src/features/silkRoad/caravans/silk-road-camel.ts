import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdSilkCamelStatus } from '#app/generated/enums';
import type { CmdSilkCamel } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';

/** Camel grades, which are also part of the names of their animations. The gold camel is the last. */
export const gradeNames = ['一级', '二级', '三级', '四级', '五级', '六级', '黄金'] as const;
const gold = gradeNames.length;

/** Length of a track in pixels. The gold camel's is shorter. */
const wayLength = 1900;
const goldWayLength = 1800;
/** Caravans on far tracks are smaller. The gold camel always has the scale of the nearest track. */
const scaleOn = (line: number): number => 0.75 - 0.05 * (6 - line);
const nearestLine = 8;
/** Height of a caravan at scale 1, and of its name, in pixels. */
const [caravanHeight, nameHeight] = [160, 32];

/** Creates a moving camel. Grades start at 1. */
export const createCamel = (grade: number, isCombat = false): SoldierAni =>
  SoldierAni.createHeroByUrl(`soldierAni_骆驼_${gradeNames[grade - 1]}`, isCombat);

/** Start and arrival, in seconds. */
interface Journey {
  start: number;
  end: number;
}

/** Sprite of a caravan or of the gold camel. */
export class SilkRoadCamel {
  static readonly URL = 'ui://丝绸之路/组件_丝绸之路_场景骆驼';

  readonly com: Component;
  remove = false;

  private readonly camel: SoldierAni;

  /** Creates the sprite of a player's caravan. */
  static of(info: CmdSilkCamel): SilkRoadCamel {
    const isOwn = info.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
    const sprite = new SilkRoadCamel(info.camelLevel, { start: 0, end: 0 }, isOwn);
    const { basicInfo } = info.info ?? {};
    sprite.com.tm('tag.lb_name').text = basicInfo?.name ?? '';
    if (isOwn) {
      const head = sprite.com.tm('com_player', ViewNewPlayerHeadItem);
      void head.updateHead2(basicInfo?.avatarRefId, basicInfo?.avatarFrameRefId);
      head.setClick(() =>
        DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.playerId, enumBattleType.silkDef)),
      );
    }
    sprite.com.tm('btn_click').setClick(sprite.tapped, sprite);
    sprite.update(info);
    return sprite;
  }

  /** Creates the sprite of the gold camel. */
  static gold(journey: Journey, onTap: () => void): SilkRoadCamel {
    const sprite = new SilkRoadCamel(gold, journey);
    sprite.com.tm('tag.lb_name').text = FW.G_W('◆黄金骆驼◆');
    sprite.com.setSelectedIndex('boss', 1);
    sprite.com.setSelectedIndex('被劫', 0);
    sprite.com.tm('btn_click').setClick(onTap);
    return sprite;
  }

  private constructor(
    readonly grade: number,
    private journey: Journey,
    private readonly isOwn = false,
  ) {
    this.com = FW.UIPackageMgr.createCom(isOwn ? `${SilkRoadCamel.URL}m` : SilkRoadCamel.URL, 'pool')!;
    this.com.visible = true;
    this.com.setSelectedIndex('boss', 0);
    this.camel = createCamel(grade);
    this.camel.playMove();
    this.com.tm('pos', Component).addChild(this.camel.container);
  }

  /** Latest data from the server. `undefined` for the gold camel. */
  info: CmdSilkCamel | undefined;

  /** Whether the caravan has arrived. */
  get isDone(): boolean {
    return TimeUtil.now() / 1000 >= this.journey.end;
  }

  update(info: CmdSilkCamel): void {
    this.info = info;
    this.journey = { start: info.startTime, end: info.endTime };
    const isRobbed = info.status !== CmdSilkCamelStatus.normal && !info.pickup;
    this.com.setSelectedPage('被劫', isRobbed);
  }

  /** Adds the sprite to a track. Tracks start at 1. */
  placeOn(track: Component, line: number): void {
    const scale = scaleOn(this.grade === gold ? nearestLine : line);
    this.com.tm('pos').setScale(scale, scale);
    // The player's own caravan shows his avatar there, so its name stays below.
    if (!this.isOwn) this.com.tm('tag').y = -caravanHeight * scale - nameHeight;
    track.addChild(this.com);
    this.walk();
  }

  /** Moves the sprite to its current position, or removes it after the arrival. */
  walk(): void {
    if (this.remove) return;
    if (this.isDone) {
      this.leave();
      return;
    }
    const { start, end } = this.journey;
    const share = (TimeUtil.now() / 1000 - start) / (end - start);
    this.com.x = -share * (this.grade === gold ? goldWayLength : wayLength);
  }

  showName(isShown: boolean): void {
    this.com.setSelectedPage('名字', isShown);
  }

  leave(): void {
    if (this.remove) return;
    this.remove = true;
    this.com.visible = false;
    this.camel.destroy();
    FW.UIPackageMgr.deleteObject(this.com);
  }

  private tapped(): void {
    const { info } = this;
    if (!info) return;
    if (info.playerId === DI.CacheMgr.getCmdPlayer()?.playerId) DI.showTipFW('您的商队正在运输...');
    else if (this.isDone) DI.showTipFW('商队已消失,请刷新');
    else if (info.pickup) DI.showTipFW('商队已被拾取');
    else DI.CtrlMgr.CtrlsilkRoad!.silkRoadCamelInfo.load(info);
  }
}
