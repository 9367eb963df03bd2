// The loading screen's dishes, served on a golden-rimmed plate, and the ingredients that float above them.
import { lightBulb } from '../../../../art/drawing/emblems.mjs';
import { cheeseWheel, cloche } from '../../../../art/drawing/kitchenware.mjs';
import { across, at, blur, disc, down, edge, faint, group, materials, oval, path, picture, placed, radial, rimmed } from '../../../../art/drawing/screens.mjs';
import { cherryCake, lolly, sundae } from '../../../../art/drawing/treats.mjs';
import { pancakes } from '../../../../art/drawing/wares.mjs';
import { blueberry, dippedStrawberry, strawberry } from '../../RidurovOzaze_1_1/drawings/foods.mjs';
import { leaf, onionRing, tomatoSlice } from '../../RidurovOzaze_1_2/drawings/foods.mjs';
import { lemonSlice, olive, prawn, sprig } from '../../RidurovOzaze_1_3/drawings/foods.mjs';
import { burger, coffee, crepe, fries, friedNoodles, lemonade, shake, sushi } from './dishes.mjs';

const { gold } = materials;

const shadow = group(oval(350, 338, 212, 46, '#7a3410') + oval(78, 330, 62, 13, '#7a3410') + oval(622, 330, 62, 13, '#7a3410'), faint(0.4), blur(7));
const platter =
    oval(350, 326, 208, 52, gold.outline) + oval(350, 314, 208, 52, down('#ffe9a0, #e9a32c'), edge(gold.dark, 3)) +
    oval(350, 312, 192, 44, radial('#fff, #efe4f2', 0.5, 0.35, 0.5)) + oval(350, 318, 136, 25, radial('#7a341066 .5, #7a341000'));

// `left` and `right` stand beside the plate.
const served = (dish, left, right) => picture(700, 400, shadow + platter + at(350, 322, dish) + at(78, 326, left) + at(622, 326, right), { density: 1.5 });
const bit = (drawing, scale) => picture(110, 110, at(55, 58, drawing, scale), { density: 1.5 });

// The bar: a covered dish that leaves a trail of steam, which is stretched behind it.
const trail = path('M0 33Q120 26 240 8q16 24 0 48Q120 40 0 33z', across('#ffffff00, #ffffffb0 .5, #fffffff0'), blur(3, 20));
const puff = group(placed(disc(0, 0, 15, radial('#fff, #ffffffd0 .55, #ffffff00')), [[-10, 5], [11, 6, 1.1], [1, -7, 1.3]]));

export default {
    loading_tip: picture(88, 88, at(44, 47, lightBulb, 0.84), { density: 2 }),
    loading_dish: picture(120, 84, at(60, 64, rimmed(cloche), 1.1), { density: 2 }),
    loading_trail: picture(256, 64, trail, { density: 1 }),
    loading_puff: picture(64, 56, at(32, 28, puff), { density: 1 }),
    loading_pancakes: served(at(0, 14, pancakes, 1.86), at(0, -6, coffee, 1.3), at(8, -14, crepe, 1)),
    loading_burger: served(at(0, -14, burger, 2.15), at(0, -4, fries, 1.12), at(0, -6, shake, 1.2)),
    loading_cake: served(at(0, -108, cherryCake, 2.7), at(0, 2, sundae(), 1), at(0, -2, shake, 1.2)),
    loading_noodles: served(at(0, -36, friedNoodles, 2.9), at(0, -14, sushi, 1.2), at(0, -6, lemonade, 1.4)),

    loading_strawberry: bit(at(0, 1.6, strawberry), 2.6),
    loading_dipped_strawberry: bit(at(0, 1.6, dippedStrawberry), 2.6),
    loading_blueberries: bit(placed(blueberry, [[-10, -6], [10, -4], [0, 10]]), 2.3),
    loading_tomato: bit(tomatoSlice, 1.7),
    loading_cheese: bit(at(0, 30, cheeseWheel()), 0.72),
    loading_lettuce: bit(leaf(24, 5), 1.7),
    loading_onion: bit(onionRing, 1.9),
    loading_lolly: bit(at(0, 68, lolly()), 0.74),
    loading_prawn: bit(prawn, 2.2),
    loading_lemon: bit(lemonSlice, 2.6),
    loading_basil: bit(sprig, 2.4),
    loading_olives: bit(placed(olive(), [[-9, 4], [9, 6], [0, -8]]), 2.6),
};
