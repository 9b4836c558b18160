/** Size of the area that the client draws on, in UI units. Updated by the stage when the window is resized. */
export const displaySize = { width: 720, height: 1280 };
