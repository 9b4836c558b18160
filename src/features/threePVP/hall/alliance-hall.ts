/*
 * Combines the tabs for finding a team, for invitations and for the player's own team. The opener
 * can ask for a page; otherwise it depends on whether the player has a team. While the hall is
 * open, events keep the red dots current, and gaining or losing a team switches the page. All of
 * this reads the shared model, and the layer itself only remembers whether there was a team.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showPages } from '#app/game/festival/show-pages';
import { Proxy3v3AllianceFindTeam } from './find-team';
import { Proxy3v3AllianceInvite } from './invitations';
import { Proxy3v3AllianceMyTeam } from './my-team';

/**
 * The values serve as indices into the array of pages, so both must keep the same order.
 */
export enum eAlliancePage {
  findTeam,
  invite,
  myTeam,
}

interface HallParams {
  toPage: eAlliancePage;
}

/** Hall in which players find a team. */
export class Proxy3v3AllianceHall extends GameLayerProxy<HallParams | undefined> {
  override getUIClass = () => Layer3v3AllianceHall;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_结盟大厅';
}

/** In the order of `eAlliancePage`. */
const pages = [
  { name: '查找队伍', key: '查找队伍', tab: Proxy3v3AllianceFindTeam },
  { name: '收到邀请', key: '收到邀请', tab: Proxy3v3AllianceInvite },
  { name: '我的队伍', key: '我的队伍', tab: Proxy3v3AllianceMyTeam },
];

class Layer3v3AllianceHall extends GameLayer<Proxy3v3AllianceHall> {
  override readonly closesForOthers = true;

  /**
   * What was last seen in the model. Comparing with it tells a real change from an event that
   * leaves membership as it was.
   */
  private hasTeam = false;

  override init(params?: HallParams): void {
    // Must be set before homePage is read in the next line.
    this.hasTeam = !!DI.ModelMgr.Model3v3.myTeam;
    // Uses ?? because findTeam is 0, which || would treat as missing.
    showPages(this, '分页', pages, params?.toPage ?? this.homePage);
  }

  override enter(): void {
    const { HOME_3V3_PAGE_INFO_CREATE_TEAM, HOME_3V3_PAGE_INFO_QUICK_TEAM } = DIEventType;
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_UPDATE, this.showBadges);
    this.listen(DI.DIEvent, HOME_3V3_PAGE_INFO_CREATE_TEAM, this.followTeam);
    this.listen(DI.DIEvent, HOME_3V3_PAGE_INFO_QUICK_TEAM, this.followTeam);
    this.showBadges();
  }

  private get homePage(): eAlliancePage {
    return this.hasTeam ? eAlliancePage.myTeam : eAlliancePage.findTeam;
  }

  /** Switches to the right page when the player joins or leaves a team. */
  private followTeam(): void {
    const hasTeam = !!DI.ModelMgr.Model3v3.myTeam;
    // If the player still has a team, or still has none, the page he is looking at stays open.
    if (hasTeam !== this.hasTeam) {
      this.hasTeam = hasTeam;
      // Pages are selected by name here, so the index is translated through the array.
      this.com.setSelectedPage('分页', pages[this.homePage].name);
    }
    this.showBadges();
  }

  private showBadges(): void {
    const { tlApplyPlayer, tlInviteTeam } = DI.ModelMgr.Model3v3;
    this.com.tm('收到邀请').setSelectedPage('红点', tlInviteTeam.length > 0);
    this.com.tm('我的队伍').setSelectedPage('红点', tlApplyPlayer.length > 0);
  }
}
