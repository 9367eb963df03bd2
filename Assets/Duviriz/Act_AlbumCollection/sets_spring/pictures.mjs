// The emblems and ribbons of the spring album's sets, apart from the cards: the main page shows no card.
import { stockPot, whisk, woodenSpoon } from '../../../../art/drawing/kitchenware.mjs';
import { at, materials } from '../../../../art/drawing/screens.mjs';
import { pancakes } from '../../../../art/drawing/wares.mjs';
import { pile } from '../drawings/card.mjs';
import { farmer, ourCook, pizzaMaster } from '../drawings/chefs.mjs';
import { setPictures } from '../drawings/sets.mjs';
import { springScenes } from '../drawings/spring_scenes.mjs';

const [breakfast, market, pastry, kitchen, blossoms, stage] = springScenes;
const { green, lilac, pink, red, teal, yellow } = materials;

export default setPictures([
    [breakfast, at(0, 0, pancakes, 0.62) + pile('strawberry', [-48, -14, 40]) + pile('blueberries', [50, -14, 40]), yellow],
    [market, pile('carrot', [-44, -38, 74, -24]) + pile('tomato', [44, -32, 68]) + pile('cheese-wedge', [0, -44, 92]), green],
    [pastry, pile('doughnut', [-46, -28, 66]) + pile('shortcake', [46, -34, 72]) + pile('cupcake', [0, -52, 108]), pink],
    [kitchen, at(-42, 0, whisk(), 0.7, -20) + at(42, 0, woodenSpoon, 0.72, 20) + at(0, 0, stockPot(), 0.72), teal],
    [blossoms, pile('dango', [-44, -30, 70]) + pile('kite', [44, -52, 84]) + pile('red-paper-lantern', [0, -52, 106]), lilac],
    [stage, at(-42, 0, farmer, 0.5) + at(46, 0, pizzaMaster, 0.5) + at(2, 2, ourCook, 0.6), red],
], pink);
