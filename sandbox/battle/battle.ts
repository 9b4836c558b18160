/*
 * Plays out a battle round by round and records it as timed actions, one list per round. `run`
 * alternates `beginRound`, which brings in fighters, with `playRound`, which mixes fighters' turns
 * with those of the helpers. Skills write into an `ActionDraft`, and everything recorded passes
 * through `write`, which stamps the clock and then moves it on. Luck comes from one seeded
 * generator, so adding, dropping or reordering a draw changes the rest of the battle.
 */
import type { enumBattleType } from '#app/enum/battle-type';
import { AttributeType, CampType } from '#app/enum/fight';
import { actionTime, helpShowTime, marchTime } from '#app/game/battle/action-time';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleAction, CmdBattleReportVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { Random } from '#sandbox/core/random';
import { findRow, rows, settingOf } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { ActionDraft } from './action-draft';
import type { Army } from './army';
import type { Fighter } from './fighter';
import { type Helper, type Ploy, Side } from './side';
import { chooseSkill, passiveSkills } from './skill-choice';
import { applyTurnBuffs, countDownBuffs, SkillUse } from './skill-use';

const defaultLimit = 20;
/** The beasts' power rises by 1 each round. At this value they act, and it is reset. */
const beastPower = 3;
/** Beauties act in round 2 and then every 3 rounds. */
const firstBeautyRound = 2;
const beautyRounds = 3;

interface BattleOptions {
  left: Army;
  right: Army;
  /** Battles with the same seed and armies are identical. */
  seed: number;
  fightType: enumBattleType;
  /** Further fields of the report, such as `battleId` and `battleStartTime`. */
  report?: Body<CmdBattleReportVO>;
}

interface Help {
  side: Side;
  helper: Helper | Ploy;
  type: ActionType;
}

/**
 * Simulates a battle and returns the report that clients replay. The left side only wins if all enemies are defeated
 * before the last round ends.
 *
 * ```ts
 * const left = playerArmy(player, FormationType.main);
 * const report = fight({ left, right: stageArmy(stage), seed: 7, fightType: enumBattleType.stage });
 * ```
 */
export function fight(options: BattleOptions): CmdBattleReportVO {
  return new Battle(options).run();
}

class Battle {
  private readonly left: Side;
  private readonly right: Side;
  private readonly sides: readonly Side[];
  private readonly fighters: readonly Fighter[];
  private readonly random: Random;
  /**
   * Indexed by round, with entry 0 for what happens before round 1. `courseOf` relies on that
   * extra entry when it counts rounds.
   */
  private readonly combats: Body<CmdBattleAction>[][] = [];
  /** Start of the next action, in milliseconds. */
  private time: number;
  private round = 0;
  /**
   * One counter for both sides, so their beasts act in the same rounds: 3, 6, 9 and so on.
   */
  private power = 0;

  constructor(private readonly options: BattleOptions) {
    const { left, right, seed, report } = options;
    // With six heroes on the left, the right side gets 7 here, which keeps the ids of both sides
    // apart. Id 0 belongs to helpers.
    this.left = new Side(CampType.Left, left, 1, right);
    this.right = new Side(CampType.Right, right, left.heroes.length + 1, left);
    this.sides = [this.left, this.right];
    this.fighters = this.sides.flatMap(({ fighters }) => fighters);
    this.random = new Random(seed);
    this.time = (report?.battleStartTime ?? 0) + marchTime;
  }

  run(): CmdBattleReportVO {
    const limit = findRow('fightRef', this.options.fightType, 'type')?.limitRound ?? defaultLimit;
    this.beginRound();
    // The limit is inclusive: with 20, round 20 is still played. A side that is already beaten
    // after the opening `beginRound` means no round at all.
    while (!this.sides.some(({ isBeaten }) => isBeaten) && this.round < limit) {
      this.round++;
      this.beginRound();
      this.playRound();
    }
    return this.report;
  }

  /**
   * Adds the fighters that join in this round and applies their passive skills. Also runs once before the first round.
   */
  private beginRound(): void {
    // Has to come first, because `write` appends to the last list.
    this.combats.push([]);
    // Both sides reinforce before the first passive skill is applied. The passives then share one
    // draft and become a single action at most.
    const newcomers = this.sides.flatMap(side => side.reinforce(this.round));
    if (newcomers.length && this.round) this.time += helpShowTime;
    const draft = new ActionDraft();
    for (const fighter of newcomers) {
      for (const skill of passiveSkills(fighter))
        new SkillUse(fighter, skill, this.field, draft).applyPassive();
    }
    this.add(draft);
  }

  private playRound(): void {
    const helps = this.helpsDue();
    // The order is fixed here for the whole round, so later speed changes only matter in the next
    // one. Luck is drawn for every fighter on the field, even without a tie in speed.
    const order = this.fighters
      .filter(({ isFighting }) => isFighting)
      .map(fighter => ({
        fighter,
        speed: fighter.attribute(AttributeType.speed),
        luck: this.random.below(1000),
      }))
      .sort((a, b) => b.speed - a.speed || b.luck - a.luck);
    // Spreads the helpers' actions over the round. In a row, their animations would stop the fighters for about ten
    // seconds.
    const turnsBetween = Math.max(Math.floor(order.length / (helps.length + 1)), 1);
    for (const [turn, { fighter }] of order.entries()) {
      // With 10 fighters and 2 helpers, `turnsBetween` is 3: helpers act before the turns at index
      // 3 and 6, and at 9 the list is already empty.
      if (turn && turn % turnsBetween === 0) this.callNext(helps);
      this.takeTurn(fighter);
    }
    // Calls those left over, such as three of four helpers when only two fighters are on the
    // field.
    while (helps.length) this.callNext(helps);
  }

  /** Returns the helpers that act in this round. */
  private helpsDue(): Help[] {
    const { round, sides } = this;
    // Must precede the search below, which compares the raised power with `beastPower`.
    if (sides.some(({ beast }) => beast)) this.showPower(this.power + 1);
    const perRound = settingOf('skyBookConfigRef', 'perRound');
    const due: [ActionType, (side: Side) => Helper | undefined][] = [
      [
        ActionType.skyBook,
        ({ ploys }) => ploys.find(({ message }) => round % perRound === message.firstRound % perRound),
      ],
      [ActionType.maid, ({ beauty }) => (round % beautyRounds === firstBeautyRound ? beauty : undefined)],
      [ActionType.magicCube, ({ beast }) => (this.power >= beastPower ? beast : undefined)],
    ];
    // Stratagems come first, then beauties, then beasts, and within each kind left before right.
    // `find` yields one helper per side and kind at most.
    return due.flatMap(([type, find]) =>
      sides.flatMap(side => {
        const helper = find(side);
        return helper ? { side, helper, type } : [];
      }),
    );
  }

  private callNext(helps: Help[]): void {
    const help = helps.shift();
    if (!help) return;
    this.act(help);
    const { magicCube } = ActionType;
    // If both sides have a beast, the first leaves the power at 3 and the second resets it. The
    // reset also happens when `act` returned early, so the count starts again from 0.
    if (help.type === magicCube && !helps.some(({ type }) => type === magicCube)) this.showPower(0);
  }

  /** True while a side has no fighter on the field, since skills need a target. */
  private get isRoundOver(): boolean {
    return this.sides.some(({ isFieldEmpty }) => isFieldEmpty);
  }

  private takeTurn(fighter: Fighter): void {
    if (this.isRoundOver) return;
    const before = new ActionDraft();
    applyTurnBuffs(fighter, before);
    this.add(before);
    // The order dates from the start of the round, so the fighter may have fallen since, or just
    // now through a buff.
    if (!fighter.isFighting) return;
    const draft = new ActionDraft();
    if (!fighter.isStopped) {
      new SkillUse(fighter, chooseSkill(fighter, this.fighters), this.field, draft).run();
    }
    // Also runs for a stopped fighter; otherwise a buff that stops it would never run out.
    countDownBuffs(fighter, draft);
    this.add(draft);
  }

  private showPower(power: number): void {
    this.power = power;
    this.write({ type: ActionType.updateMagicCubePower, magicCubePower: power });
  }

  private act({ side, helper, type }: Help): void {
    if (this.isRoundOver) return;
    if ('message' in helper) helper.message.releaseRound = this.round;
    const draft = new ActionDraft(type);
    const skill = findRow('skillRef', helper.skillId, 'id')!;
    new SkillUse(helper.actor, skill, this.field, draft).run();
    const skyBookInfo = type === ActionType.skyBook ? side.skyBookMessage : undefined;
    // Bypasses `add`, so a helper's action is recorded even if its draft is empty.
    this.write({ ...draft.message, skyBookInfo }, side);
  }

  private get field() {
    const { fighters, random, options, round } = this;
    const effects = rows('fightRoundRef').where('type', options.fightType)?.where('round', round)
      ?.rows[0]?.effect;
    const bonus = effects?.find(([type]) => type === AttributeType.damageAdd)?.[1] ?? 0;
    return { fighters, random, bonus };
  }

  private add(draft: ActionDraft): void {
    if (!draft.isEmpty) this.write(draft.message);
  }

  private write(message: Body<CmdBattleAction>, side?: Side): void {
    const action = withDefaults('CmdBattleAction', { ...message, curTime: this.time, round: this.round });
    this.combats.at(-1)!.push(action);
    // Comes after the stamp, so `curTime` is the start of an action and not its end.
    this.time += actionTime(action, side?.beauties ?? [], findRow);
  }

  private get report(): CmdBattleReportVO {
    const { left, right, sides, fighters, combats, options } = this;
    const helpers = sides.flatMap(({ beast, beauty, ploys }) => [beast, beauty, ...ploys]);
    const actors = [
      ...fighters.filter(({ arrival }) => arrival !== undefined),
      ...helpers.flatMap(helper => helper?.actor ?? []),
    ];
    // `stageRefId` follows the spread because `challenge` may pass it as `undefined`, which would
    // otherwise hide the value from the table.
    return withDefaults('CmdBattleReportVO', {
      battleId: '',
      fightType: options.fightType,
      ...options.report,
      stageRefId:
        options.report?.stageRefId ?? findRow('stageRef_13', options.fightType, 'fightType')?.stageRefId,
      leftBattleInfo: left.message,
      rightBattleInfo: right.message,
      tlCmdBattleCombat: combats.map(tlCmdBattleAction => ({ tlCmdBattleAction })),
      winPlayerId: (right.isBeaten ? left : right).army.playerId,
      statistics: actors.map(({ statistics }) => statistics.message),
      battleEndTime: this.time,
    });
  }
}
