/** PixiJS writes functions at run time, which a strict page forbids. With this it does without. */
import 'pixi.js/unsafe-eval';
