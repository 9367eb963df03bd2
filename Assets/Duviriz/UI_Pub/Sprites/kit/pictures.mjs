import { coveredDish } from '../../../../../art/drawing/kitchenware.mjs';
import { at, faint, group, line, mirrored, picture, star } from '../../../../../art/drawing/screens.mjs';
import { padlock } from '../../../../../art/drawing/tokens.mjs';

// The kit's paper: what a cook scribbles in her margins, as a tile.
const sketch = course => line(course, '#8a4a3a', 2.6);
const cupcake = sketch('M-14 2l4 17h20l4-17zM-14 2c-8-8 2-13 4-12 0-12 20-12 20 0 2-1 12 4 4 12M-4 7v8M4 7v8');
const cup = sketch('M-15-6h26v10q0 11-13 11t-13-11zM11-2c12-2 10 12-1 11M-7-12q-3-4 0-8M3-12q-3-4 0-8');
const cherries = mirrored(sketch('M2 10a8 8 0 1 0 16 0 8 8 0 1 0-16 0M10 2Q8-10 0-17'));
const hat = sketch('M-11 16V2c-14-2-10-19 2-15 3-9 15-9 18 0 12-4 16 13 2 15v14zM-11 9h22');
const dot = sketch(star(4, 6, 2, 0.5));
const doodles =
    at(40, 40, cupcake, 1, -14) + at(120, 40, dot) + at(200, 40, cup, 1, 12) + at(280, 40, dot) +
    at(40, 110, dot) + at(120, 110, hat, 1, 12) + at(200, 110, dot) + at(280, 110, cherries, 1, -12);

export default {
    doodles: picture(320, 140, group(at(0, -4, doodles), faint(0.11)), { density: 1.5 }),
    dish_locked: picture(128, 102, at(62, 64, coveredDish) + at(98, 64, padlock, 0.36)), // a booster or an upgrade that isn't open yet
};
