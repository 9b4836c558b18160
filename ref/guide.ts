/*
 * Scripts the tutorial as data: an ordered list of sections, the steps of each section, and the
 * dialogues of the opening battle. A section row names its step table through `stepJsonName`, and
 * each step holds a script of actions such as talk, click or wait, often with tests for when it is
 * finished. Small builders and shared constants supply the recurring actions. A new section needs
 * both an entry in `sections` and a table `guideStep_` with the same id.
 */
import { HeroId } from '#app/enum/hero-id';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import type { GuideTest } from '#app/game/guide/condition';
import type { Tables } from '#app/ref/ref-rows';

/**
 * The mood only selects the picture: without one, the icon is `hall/adviser-calm`. Each mood in
 * the type needs a picture of that name.
 */
const adviser = (desc: string, mood: 'calm' | 'glad' | 'urgent' = 'calm') => ({
  name: '黄月英',
  icon: `hall/adviser-${mood}`,
  desc,
});
/**
 * The name doubles as the file name of the picture, so `hero('吕布', …)` uses `hero/吕布`. A changed
 * spelling would alter the caption and the picture path at once.
 */
const hero = (name: string, desc: string) => ({ name, icon: `hero/${name}`, desc });
/**
 * Takes any number of lines in speaking order, and both kinds of speaker may be mixed in one talk.
 * `as const` stays on `type` alone, which keeps the literal 'talk' while the list remains an
 * ordinary array.
 */
const talk = (...tlTalk: (ReturnType<typeof adviser> | ReturnType<typeof hero>)[]) => ({
  type: 'talk' as const,
  params: { tlTalk },
});

/**
 * Closes the first step of sections 1000, 1 and 2, right after the adviser has spoken and before
 * the steps that ask for clicks. Without `as const`, `type` would widen to string and no longer
 * identify the action.
 */
const saveGuide = { type: 'saveGuide' } as const;
/**
 * Occurs exactly once in each section, but not always at the end. Sections 1 to 5 place it after
 * the click that matters, such as the upgrade or the free draw, and leave closing the panels to a
 * later step. Section 6 runs it before its only click. Keep this order when adding steps, so that
 * mere tidying up stays behind it.
 */
const finishGuide = { type: 'finishGuide' } as const;
/**
 * Sections 2 to 5 begin with this, because their first click or talk expects the city, whatever
 * screen the player was on. Section 1 ends with it instead, after closing the hero's panel. The
 * same object is used in several scripts, so it must not be altered for one of them.
 */
const toCity = {
  type: 'restoreToMainCity',
  params: { type: MainCityUiType.City, unLoadAll: 1 },
} as const;

/** Condition: the main screen is open without any panel. */
const atHome: readonly GuideTest[] = [{ test: 'noPanel', except: 'MainCity' }];

/** A hero of every new player. */
const firstHero = HeroId.zhugeLiang;
/**
 * The task that section 3 has the player click in `TaskShowMain`. It follows the draw in section
 * 2, so the two sections have to stay in this order.
 */
const firstDraw = 2005;

/**
 * The position in this list becomes `order`, independent of the id: section 1000 comes first with
 * order 0, and section 6 last with order 6. Moving an entry changes the sequence without touching
 * its steps, but the dialogue refers to what came before: section 1 speaks of the first victory
 * and section 3 of the draw.
 */
const sections: [id: number, name: string, force: 1 | 2][] = [
  // The only section that shows battle results.
  [1000, '初战告捷', 1],
  [1, '厉兵秣马', 1],
  [2, '求贤若渴', 1],
  [3, '论功行赏', 1],
  [4, '飞鸽传书', 1],
  [5, '七日好礼', 1],
  [6, '系统手册', 2],
];

/**
 * Every section has the same trigger, `atHome`, so `order` is what distinguishes those that are
 * waiting. Consecutive steps often repeat one `finish` test: in section 1000 the first three steps
 * all check for one won stage, while the fourth, which waits for the battle to end, has none. The
 * badge tests use `isNot: 1`, so they hold once the badge is gone. In a click, `tlTlName` is a
 * list of paths, which is why even a single button name sits in two pairs of brackets. The opening
 * dialogues are a separate table, with ids from 2 to 6.
 */
export default {
  guideSectionRef: sections.map(([id, name, force], order) => ({
    id,
    name,
    order,
    force,
    triggerType: 1,
    stepJsonName: `guideStep_${id}` as const,
    trigger: atHome,
  })),

  guideStep_1000: [
    {
      id: 1,
      finish: [{ test: 'checkStage', won: 1 }],
      script: [
        talk(
          adviser('主公，这座城便是我们的根基。小女子黄月英，愿为主公出谋划策。', 'glad'),
          adviser('黄巾余党正在城外作乱，请主公点兵出征！', 'urgent'),
        ),
        saveGuide,
      ],
    },
    {
      id: 2,
      finish: [{ test: 'checkStage', won: 1 }],
      skip: [{ test: 'checkInMainCity', type: MainCityUiType.Stage }],
      script: [
        {
          type: 'click',
          params: {
            cname: 'MainUIBottom',
            tlTlName: [['btn_war']],
            tips: '点击征战，前往战场！',
            fingerScale: 1.3,
          },
        },
      ],
    },
    {
      id: 3,
      finish: [{ test: 'checkStage', won: 1 }],
      script: [
        {
          type: 'click',
          params: {
            cname: 'StageBottom',
            tlTlName: [['btn_challenge']],
            tips: '敌军就在前方，向他们挑战！',
            fingerScale: 1.6,
          },
        },
        {
          type: 'click',
          params: {
            cname: 'HeroFormation',
            tlTlName: [['btn_fight']],
            tips: '众将已列阵，主公一声令下即可出战！',
            fingerScale: 1.6,
          },
        },
        { type: 'waitUI', params: { cname: 'SceneBattleNew', isOpen: 1 } },
      ],
    },
    {
      id: 4,
      script: [
        { type: 'waitBattleFinish' },
        {
          type: 'click',
          params: {
            cname: 'BattleStageWin',
            patience: 3000,
            tlTlName: [['btn_confirm']],
            tips: '旗开得胜！战利品已收下，我们回营。',
            flipy: 1,
            tipsFlipy: 1,
          },
        },
        finishGuide,
      ],
    },
  ],

  guideStep_1: [
    {
      id: 1,
      finish: [{ test: 'checkHeroLevel', heroRefId: firstHero, level: 2, oper: '>=' }],
      script: [
        talk(adviser('首战大捷！再往前，敌军会越来越强。趁此机会，让武将们操练操练吧。', 'glad')),
        saveGuide,
      ],
    },
    {
      id: 2,
      finish: [{ test: 'checkHeroLevel', heroRefId: firstHero, level: 2, oper: '>=' }],
      script: [
        {
          type: 'click',
          params: { cname: 'MainUIBottom', tlTlName: [['按钮_功能_英雄']], tips: '主公的武将都在这里。' },
        },
        {
          type: 'click',
          params: { cname: 'HeroMain', refId: firstHero, tips: '看看诸葛先生。', fingerScale: 1.5 },
        },
        {
          type: 'click',
          params: {
            cname: 'HeroInfo',
            tlTlName: [['btn_up']],
            tips: '消耗武将经验即可升级，按住可以连升。',
            fingerScale: 1.5,
          },
        },
        finishGuide,
      ],
    },
    {
      id: 3,
      script: [
        { type: 'delay', params: { time: 700 } },
        {
          type: 'click',
          params: { cname: 'HeroInfo', comType: 'close', tips: '诸葛先生更强了！我们回城去。' },
        },
        toCity,
      ],
    },
  ],

  guideStep_2: [
    {
      id: 1,
      finish: [{ test: 'checkBadge', badge: 'RDSummonAll', isNot: 1 }],
      script: [toCity, talk(adviser('一个好汉三个帮。听说招贤馆来了几位豪杰，主公不去见见？')), saveGuide],
    },
    {
      id: 2,
      finish: [{ test: 'checkBadge', badge: 'RDSummonAll', isNot: 1 }],
      script: [
        toCity,
        {
          type: 'clickWorld',
          params: {
            cname: 'MainCity',
            tlTlName: [['按钮_武将招募']],
            tips: '招贤馆就在这里。',
            fingerScale: 1.4,
          },
        },
        {
          type: 'click',
          params: {
            cname: 'Summon',
            tlTlName: [['list', '#0', 'btn_one']],
            tips: '今日可以免费招募。',
            fingerScale: 1.5,
          },
        },
        finishGuide,
      ],
    },
    {
      id: 3,
      script: [
        {
          type: 'click',
          params: {
            cname: 'SummonSingle',
            tlTlName: [['按钮_牌']],
            tips: '翻开看看，是哪位英雄？',
            fingerScale: 3,
          },
        },
        { type: 'click', params: { cname: 'SummonSingle', comType: 'close', tips: '又添一员良将！' } },
        { type: 'click', params: { cname: 'Summon', comType: 'close' } },
      ],
    },
  ],

  guideStep_3: [
    {
      id: 1,
      finish: [{ test: 'checkBadge', badge: 'RDTaskDaily', isNot: 1 }],
      script: [
        toCity,
        {
          type: 'click',
          params: {
            cname: 'MainUIRight',
            tlTlName: [['com', '按钮_功能_任务']],
            tips: '方才招募有功，任务奖励已经备好。',
          },
        },
        {
          type: 'click',
          params: {
            cname: 'TaskShowMain',
            refId: firstDraw,
            tips: '每日完成任务，都有赏赐。',
            fingerScale: 1.2,
          },
        },
        finishGuide,
      ],
    },
    { id: 2, script: [{ type: 'click', params: { cname: 'TaskShowMain', comType: 'close' } }] },
  ],

  guideStep_4: [
    {
      id: 1,
      finish: [{ test: 'checkBadge', badge: 'RDMail', isNot: 1 }],
      script: [
        toCity,
        {
          type: 'click',
          params: {
            cname: 'MainUIRight',
            tlTlName: [['com', '按钮_功能_邮件']],
            tips: '有人给主公寄来了书信。',
          },
        },
        {
          type: 'click',
          params: { cname: 'Mail', tlTlName: [['list', '#0']], tips: '拆开看看吧。', fingerScale: 1.5 },
        },
        {
          type: 'click',
          params: {
            cname: 'MailInfo',
            tlTlName: [['btn_get']],
            tips: '随信还有一份心意。',
            fingerScale: 1.5,
          },
        },
        finishGuide,
      ],
    },
    {
      id: 2,
      script: [
        { type: 'click', params: { cname: 'MailInfo', comType: 'close' } },
        { type: 'click', params: { cname: 'Mail', comType: 'close' } },
      ],
    },
  ],

  guideStep_5: [
    {
      id: 1,
      finish: [{ test: 'checkBadge', badge: 'RDSignInAct', isNot: 1 }],
      script: [
        toCity,
        {
          type: 'click',
          params: { cname: 'MainUITopRight', comType: 'SIGN_IN_ACT', tips: '连来七日，日日有礼。' },
        },
        {
          type: 'click',
          params: { cname: 'SignInAct', tlTlName: [['btn_get']], tips: '这是今天的。', fingerScale: 1.5 },
        },
        finishGuide,
      ],
    },
    {
      id: 2,
      script: [
        { type: 'click', params: { cname: 'SignInAct', comType: 'close' } },
        talk(
          adviser('主公已熟悉城中诸事，往后的路，便由主公来定了！', 'glad'),
          adviser('若一时不知何去何从，就继续出征，或翻翻系统手册。'),
        ),
      ],
    },
  ],

  guideStep_6: [
    {
      id: 1,
      script: [
        finishGuide,
        {
          type: 'click',
          params: {
            cname: 'MainUIRight',
            tlTlName: [['com', '按钮_功能_系统手册']],
            tips: '城中百业，手册里都有，初次尝试还有奖励。',
          },
        },
      ],
    },
  ],

  // ---- Dialogues of the opening battle

  guideStartTalkRef: [
    {
      id: 2,
      script: [talk(hero('吕布', '虎牢关前，谁敢与我一战？'), hero('周泰', '众将听令，随我挡住他！'))],
    },
    {
      id: 3,
      script: [talk(hero('张飞', '周将军且退！三姓家奴休走，燕人张飞在此！'))],
    },
    { id: 4, script: [talk(hero('吕布', '好一个燕人张飞……今日暂且作罢，撤！'))] },
    {
      id: 5,
      script: [
        talk(
          hero('张飞', '哈哈！吕布败走，虎牢关破啦！'),
          hero('诸葛亮', '此战之胜，当归主公。敢问主公尊姓大名？'),
        ),
      ],
    },
    { id: 6, script: [talk(adviser('主公，城中父老已等候多时，请随我来。', 'glad'))] },
  ],
} satisfies Tables;
