/*
 * Keeps one record per button of the bottom bar, with the function that unlocks it, its badge, the
 * screens that belong to it and the calls that open and close them. No state is held here: open
 * and close look up the controllers through DI at the moment they are called, or send an event
 * instead. From a screen's class name, buttonOfScreen finds the way back to the record by
 * searching the screens lists, so a new screen has to be added to the list of its button to be
 * found.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { closeIfOpen } from '#app/utils/close-if-open';

/** Buttons of the home view's bottom bar. */
export enum MainUIBottomKeyName {
  /**
   * The value is no substitute for the clickKey: this one is '主城', while the record of the city
   * has the clickKey 'city'.
   */
  City = '主城',
  Hero = 'hero',
  Bag = 'bag',
  War = 'world',
  Copy = '副本',
  Lol = '联盟',
  Pet = '神兽',
}

export interface BottomButton {
  readonly name: MainUIBottomKeyName;
  /** Name of the function that unlocks the button. */
  readonly clickKey: string;
  readonly button: string;
  readonly sound: string;
  /**
   * Left out for a button without a badge, as the city's.
   */
  readonly badge?: RedDotType;
  /** Class names of the screens that this button opens. */
  readonly screens: readonly string[];
  open(): unknown;
  /**
   * Does nothing for the city and the march, so a caller can call it on every record without
   * telling them apart.
   */
  close(): void;
}

/** Buttons in the order in which their screens close when the player taps another one. */
export const bottomButtons: readonly BottomButton[] = [
  {
    name: MainUIBottomKeyName.Pet,
    clickKey: '神兽',
    button: '按钮_功能_神兵',
    sound: 'sound_icon_monster',
    badge: RedDotType.RDPetMagicAll,
    screens: ['PetMain', 'PetSoul', 'PetMaxInfo', 'PetMagicMain', 'PetSmeltPool'],
    open: () => DI.CtrlMgr.getCtrlPet(pets => pets.clickPet()),
    close() {
      const pets = DI.CtrlMgr.CtrlPet;
      // The controller may not exist yet, and then there is nothing to close. Without this check,
      // reading petMain would throw.
      if (!pets) return;
      closeIfOpen(pets.petMain);
      closeIfOpen(pets.petMagicMain);
    },
  },
  {
    name: MainUIBottomKeyName.Lol,
    clickKey: '联盟',
    button: '按钮_功能_联盟',
    sound: 'sound_icon_union',
    badge: RedDotType.RDGuildAll,
    screens: [
      'GuildMain',
      'GuildMemberList',
      'GuildActive',
      'GuildDonate',
      'GuildSkill',
      'GuildBossMain',
      'GuildLog',
      'GuildJoinMain',
    ],
    open: () =>
      DI.CtrlMgr.getCtrlGuild(guilds => {
        // A missing player record counts like a player without a guild: both load the join screen
        // instead of the guild's main screen.
        if (DI.CacheMgr.getCmdPlayer()?.guildId) guilds.GuildMain.load();
        else guilds.GuildJoinMain.load();
      }),
    // Without a guild controller the optional call is skipped, so closing has no effect.
    close: () => DI.CtrlMgr.CtrlGuild?.guildExit(false),
  },
  {
    name: MainUIBottomKeyName.Copy,
    clickKey: '副本',
    button: '按钮_功能_副本',
    sound: 'sound_icon_battle',
    badge: RedDotType.RDGameCopyAll,
    screens: [
      'GameCopyMain',
      'GameCopyDailyInstance',
      'GameCopyEndlessTrial',
      'GameCopyEndlessTrialRewardPreview',
      'GameCopyEndlessTrialRankMain',
      'GameCopyFriendMain',
      'GameCopyExpeditionChooseLevel',
      'GameCopyExpedition',
      'GameCopyExpeditionShop',
      'GameCopyGodWar',
      'GameCopyGodWarInfo',
    ],
    open: () => DI.CtrlMgr.getCtrlGameCopy(copies => copies.onclickGameCopyMain()),
    close() {
      const copies = DI.CtrlMgr.CtrlGameCopy;
      if (copies) closeIfOpen(copies.gameCopyMain);
    },
  },
  {
    name: MainUIBottomKeyName.Hero,
    clickKey: 'hero',
    button: '按钮_功能_英雄',
    sound: 'sound_icon_hero',
    badge: RedDotType.RDHeroAll,
    screens: ['HeroMain', 'HeroInfo', 'HeroDiscuss', 'HeroBookInfo', 'HeroTalentMain'],
    // Unlike the pets, the guild and the copies, the hero controller is read directly, with no
    // callback and no check, so it must exist before this button is used. The same holds for the
    // bag.
    open: () => DI.CtrlMgr.CtrlHero.clickHero(),
    close: () => closeIfOpen(DI.CtrlMgr.CtrlHero.heroMain),
  },
  {
    name: MainUIBottomKeyName.Bag,
    clickKey: 'bag',
    button: '按钮_功能_背包',
    sound: 'sound_icon_package',
    badge: RedDotType.RDBagAll,
    screens: ['BagMain'],
    open: () => DI.CtrlMgr.CtrlBag.clickBag(),
    close: () => closeIfOpen(DI.CtrlMgr.CtrlBag.BagMain),
  },
  {
    name: MainUIBottomKeyName.City,
    clickKey: 'city',
    button: 'btn_main_city',
    sound: 'sound_icon_city',
    screens: ['MainCity'],
    // Goes through an event instead of a controller, so whoever listens to GOTO_CITY does the
    // switching.
    open: () => DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY, true),
    close() {},
  },
  {
    name: MainUIBottomKeyName.War,
    clickKey: 'world',
    button: 'btn_war',
    sound: 'sound_icon_march',
    badge: RedDotType.RDStageAll,
    screens: [
      'Stage',
      'StageIncomePreview',
      'StageQuickFight',
      'StageMJ',
      'StageMJReward',
      'StageShengXing',
      'StageMeeting',
      'StageChapter',
      'StageClearReward',
      'StageOnlineReward',
    ],
    open() {
      DI.DIEvent.dispatchEvent(DIEventType.MAIN_UI_WIFE_HIDE, true);
      DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
    },
    close() {},
  },
];

/** Returns the button to which a screen belongs. */
export function buttonOfScreen(className: string): BottomButton | undefined {
  // Matches the whole class name: 'HeroInfo' gives the hero button, while a name in none of the
  // lists gives undefined. No screen is listed under two buttons, so the order of the records
  // doesn't affect the result; a name listed twice would go to the earlier record.
  return bottomButtons.find(({ screens }) => screens.includes(className));
}
