/**
 * Layout of the campaign's screens, from top to bottom: landscape, with the resource bar over it, road, challenge bar
 * and home buttons. On taller displays, landscape and road grow in proportion to their heights.
 */
/** Part of the landscape that the resource bar covers. */
export const resourceBarHeight = 128;
export const landHeight = 650;
export const roadHeight = 306;
export const barHeight = 200;
export const buttonsHeight = 124;
