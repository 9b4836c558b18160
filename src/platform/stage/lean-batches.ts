import { BatchTextureArray } from 'pixi.js';

/**
 * Fixes a memory leak: PixiJS keeps every texture that a batch has ever drawn. After an hour of play this would take
 * more memory than the screens.
 */
BatchTextureArray.prototype.clear = function () {
  this.ids = {};
  this.textures = [];
  this.count = 0;
};
