export const chineseNumbers = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

/** Pages of the controllers 进阶 and 阶数: the numbers of the ranks. */
export const rankPages = chineseNumbers.map((_number, rank) => `${rank}`);

/** Changes an element on the page of each rank. */
export function perRank<Change>(change: (rank: number) => Change): Record<string, Change> {
  return Object.fromEntries(rankPages.map((page, rank) => [page, change(rank)]));
}
