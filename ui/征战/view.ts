/**
 * How the screens of the campaign share the display, from top to bottom: the land through which the team marches (the
 * bar of resources lies over its sky), the chapter's road, the bar with the challenge, and the keys of the home view.
 * What a display is higher than 1280 goes to the land and the road, in shares of their heights.
 */
/** So far down the bar of resources reaches over the land. */
export const resourceBarHeight = 128;
export const landHeight = 650;
export const roadHeight = 306;
export const barHeight = 200;
export const buttonsHeight = 124;
