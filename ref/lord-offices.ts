/*
 * Derives the rows for the lord's offices from a few lists and formulas: one row per office, then
 * three tasks and an exam stage for the offices from the second on. An office row refers to its
 * tasks and exam by id, and taskId and examId compute those ids for both sides. stagesBefore sets
 * the campaign goal as well as the strength of the examiners, so changing it moves both.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { heroNamed } from './shared/hero-team';
import { charcoal, drawings, highestOffice, ore } from './shared/lord-goods';
import { goalColumns } from './shared/task-goals';

const [mansion, campaign] = [eCARD_FUNCTION_TYPE.LordMain, 101];

/** Icons of the offices. */
const seals = ['绿令', '蓝令', '玉印', '蓝印', '紫印', '紫色虎符', '橙色虎符', '银冠', '金冠', '朱冠'];

/** The exams from the second office on, with their examiners. Sturdy ones come first. */
const exams: [name: string, scene: number, examiners: string[]][] = [
  ['乡勇校阅', 101, ['廖化', '黄盖', '乐进']],
  ['太平旧部', 101, ['董卓', '廖化', '张角', '黄月英']],
  ['曹营试剑', 103, ['典韦', '乐进', '张辽', '甄宓']],
  ['江东试水', 105, ['周泰', '黄盖', '甘宁', '大乔']],
  ['西凉试勇', 106, ['董卓', '吕布', '张角', '貂蝉', '张辽']],
  ['汉中试义', 103, ['张飞', '关羽', '赵云', '黄月英', '诸葛亮']],
  ['许都大考', 1018, ['典韦', '张辽', '司马懿', '甄宓', '乐进']],
  ['赤壁大考', 105, ['周泰', '甘宁', '周瑜', '大乔', '孙尚香']],
  ['群神之试', 107, ['妇好', '项羽', '姜子牙', '西施', '白起']],
];

/** Stages of the campaign whose enemies are as strong as the examiners. */
const stagesBefore = (office: number): number => 38 + office * 8;

const examId = (office: number): number => 78_000_000 + office;

/** Tasks for an office. They count only while it is the lord's next one. */
const needs = (office: number): [desc: string, type: string, target: number, jumpId: number][] => [
  ['装备评分达到#', 'lordScore', rounded(1800 * (office - 1) ** 1.7), mansion],
  ['打造等级达到#级', 'lordForgeLevel', Math.min(office * 3 - 4, 30), mansion],
  ['通关主线#关', 'stagesWon', stagesBefore(office), campaign],
];
/**
 * Sets aside ten ids per office: office 2 uses 57_021 to 57_023. The place is the position in
 * needs, so reordering those rows gives the ids to other tasks.
 */
const taskId = (office: number, place: number): number => 57_000 + office * 10 + place + 1;

/**
 * Office 1 has to stay out: exams begins with office 2, so its index would be -1, and needs would
 * ask for forge level -1.
 */
const higherOffices = numbers(2, highestOffice);

export default {
  compomentOfficialRef: numbers(1, highestOffice).map(id => ({
    id,
    icon: seals[id - 1],
    taskRefId: id === 1 ? [] : needs(id).map((_need, place) => taskId(id, place)),
    // The first office has no exam.
    stageRefId: id === 1 ? 0 : examId(id),
    monsterRefIds: id === 1 ? [] : exams[id - 2][2].map(name => heroNamed(name).refId),
  })),

  taskRef_57: higherOffices.flatMap(office =>
    needs(office).map(([desc, type, target, jumpId], place) => {
      const name = desc.replace('#', target.toLocaleString('en'));
      // finishCondition is taken out because it gains the office below. Left in asked, which is
      // spread last, it would overwrite that addition.
      const { finishCondition, ...asked } = goalColumns(
        { type: 'forOffice', condition: type, jumpId },
        target,
      );
      // The place picks one reward: ore, drawings or charcoal. For office 2 these are 200 ore, 4
      // drawings and 4 charcoal. A fourth need would find no reward in this list.
      return {
        taskRefId: taskId(office, place),
        type: TaskShowType.LordOffice,
        name,
        desc: name,
        count: target,
        reward: [[goods(ore, 100 * office), goods(drawings, 2 + office), goods(charcoal, 2 + office)][place]],
        finishCondition: { ...finishCondition, subCondition: office },
        ...asked,
      };
    }),
  ),

  stageRef_78: higherOffices.map(office => {
    const [stageName, scene, examiners] = exams[office - 2];
    // Office 2 gives 54 - 5 = 49, hence rank 1, level 18 + 29 = 47 and 4 stars. Office 10 gives
    // 113, hence rank 3, level 85 and 6 stars.
    const beyond = stagesBefore(office) - 5;
    const rank = Math.floor(beyond / 32);
    return {
      stageRefId: examId(office),
      fightType: enumBattleType.compoment,
      stageName,
      scene,
      enemy: examiners.map((name, place) => ({
        monsterRefId: heroNamed(name).refId,
        level: 18 + Math.floor(0.6 * beyond),
        star: 3 + rank,
        caste: rank,
        location: place + 1,
      })),
      firstReward: [
        { refId: Currency.diamonds, number: 100 * office },
        goods(ore, 200 * office),
        goods(drawings, 5 + office),
        goods(charcoal, 5 + office),
      ],
    };
  }),
} satisfies Tables;
