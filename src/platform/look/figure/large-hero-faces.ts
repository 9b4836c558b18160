/** Where the face lies in a hero's large drawing, from the middle of its lower edge. */
export const faces: Readonly<Record<string, readonly [x: number, y: number]>> = {
  赵云: [4, -516],
  吕布: [4, -516],
  诸葛亮: [14, -510],
  貂蝉: [8, -498],
  项羽: [26, -508],
  孙尚香: [-6, -506],
  关羽: [-8, -524],
  典韦: [4, -498],
  张辽: [-30, -528],
  司马懿: [86, -506],
  曹操: [14, -500],
  甄宓: [34, -500],
  乐进: [-6, -398],
  张飞: [0, -462],
  周瑜: [-22, -500],
  黄月英: [-62, -500],
  甘宁: [52, -486],
  周泰: [-30, -454],
  廖化: [44, -470],
  西施: [6, -404],
  妇好: [2, -468],
  姜子牙: [-40, -404],
  大乔: [-8, -488],
  董卓: [-6, -424],
  黄盖: [-32, -472],
  少年: [-49, -440],
  女君主: [29, -440],
  白起: [1, -487],
  虞姬: [-14, -437],
  张良: [10, -459],
  蒙恬: [66, -440],
  张角: [1, -413],
};

/**
 * What the small copy of a large drawing shows of it, in its units: the face in the middle, so far below the upper
 * edge. The build makes the copies: often dozens of heroes are shown at once, and drawings take ten times as long.
 */
export const headCopy = { width: 270, height: 430, face: 156 };
