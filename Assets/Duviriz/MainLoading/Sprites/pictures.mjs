// The start screen: the cook's kitchen at golden hour, with what she cooks, and the world outside her window.
import { neckerchief } from '../../../../art/drawing/cook.mjs';
import { bigWheel } from '../../../../art/drawing/festive.mjs';
import { cheeseWheel, crock, eggTimer, mixer, pepperMill, recipeBook, stockPot } from '../../../../art/drawing/kitchenware.mjs';
import {
    at, disc, dropShadow, each, edge, faceOf, faint, group, line, materials, mirrored, oval, picture, placed, polar, rod, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { thumbUp } from '../../../../art/drawing/tokens.mjs';
import { cherryCake, sundae } from '../../../../art/drawing/treats.mjs';
import { pancakes } from '../../../../art/drawing/wares.mjs';
import { house, paint } from '../../GameMap/base/drawings/masonry.mjs';
import { bush, cypress, leaves, sheep, tree } from '../../GameMap/base/drawings/nature.mjs';
import { strawberry } from '../../RidurovOzaze_1_1/drawings/foods.mjs';
import { cat } from '../../UI_Pub/Avatars/portraits.mjs';
import { burger, coffee, lemonade } from '../../UI_Pub/Loading/dishes.mjs';

const { china, gold, green, orange, yellow } = materials;
const shape = name => `<shape name="${name}"/>`;
const standing = drawing => group(drawing, dropShadow('#6b3218', 5, 4, 0.4));

// The cat's paws are at 0,0.
const catTail = rod('M34-8C78-10 84 40 62 66', yellow.base, yellow.outline, 15) + line('M70 18l12 2M68 42l11 5', orange.dark, 5);
const catBody =
    solid('M-34 0C-44-40-26-70 0-70S44-40 38 0z', yellow) + line('M34-44l-13 3M38-26l-14 1', orange.dark, 5) +
    placed(oval(0, 0, 14, 9, faceOf(yellow), edge(yellow.outline, 2.4)), [[-14, -4], [14, -4]]);
const catHead = neckerchief() + cat;
const catLids = mirrored(at(26, 5, disc(0, 0, 17, yellow.base) + line('M-13 2C-8 11 8 11 13 2', '#3a1c1c', 4.4)));
export const sittingCat = catTail + catBody + at(-4, -92, catHead, 0.6, -5);

const bloom = (x, y, colour, size = 1) =>
    line(`M${x} ${y}V488`, green.dark, 5) +
    at(x, y, times(7, index => at(...polar(13, index * 51.4), disc(0, 0, 9, faceOf(colour), edge(colour.outline, 1.8)))) + disc(0, 0, 8.5, faceOf(gold), edge(gold.outline, 1.8)), size);
const flowers = each([956, 1004, 1050, 1098, 1132], x => at(x, 492, bush(leaves.fresh), 0.95)) +
    bloom(970, 446, materials.pink) + bloom(1018, 426, materials.orange, 1.15) + bloom(1070, 440, materials.lilac) + bloom(1116, 432, materials.red, 1.05);

const cottage = house({ width: 66, floors: 1, wall: paint('#ffe2b8'), roof: paint('#f2684a') });
const view = at(930, 452, cottage, 0.8) + placed(tree('round', leaves.fresh), [[872, 456, 0.6], [994, 458, 0.7]]) + at(1080, 432, bigWheel({ legs: '#a86a50', frame: '#ffd8a0', rim: '#fff2d0' }), 0.4) + placed(cypress, [[740, 474, 0.8], [766, 480, 0.62], [1130, 462, 0.7]]) + placed(sheep, [[842, 478, 0.8], [884, 490, 0.9]]);

const shelves =
    at(232, 270, recipeBook(), 0.68) + at(318, 270, crock(), 0.7) + at(410, 270, cheeseWheel(), 0.72) +
    at(236, 412, mixer(), 0.7) + at(328, 412, pepperMill(), 0.72) + at(408, 412, eggTimer(), 0.62) +
    at(1682, 342, stockPot(materials.teal), 0.62); // seen on wide screens only

const dish = oval(0, 4, 94, 21, china.outline) + oval(0, 0, 94, 21, faceOf(china), edge(china.outline, 2.4)) + oval(0, -1, 70, 13, china.dark, faint(0.5));

const left = at(282, 172, stockPot(), 1.05) + at(400, 176, coffee, 1.15) + at(520, 180, pancakes, 0.92) + placed(strawberry, [[628, 170, 1.5, -10], [662, 176, 1.4, 14]]);
const right = at(1012, 178, lemonade, 1.2) + at(1090, 180, sundae(), 0.8) + at(1216, 174, dish) + at(1216, 158, burger, 1.12) + at(1524, 112, cherryCake, 1.4);

export default {
    cat_tail: picture(80, 110, standing(at(16 - 34, 16.5 + 8, catTail)), { density: 1.5 }),
    cat_body: picture(104, 100, standing(at(52, 85, catBody)), { density: 1.5 }),
    cat_head: picture(112, 140, at(56, 75, catHead, 0.6), { density: 1.5 }),
    cat_lids: picture(64, 28, at(32, 11, catLids, 0.6), { density: 1.5 }),
    kitchen_back: picture(1760, 900, shape('start_room') + view + shape('start_window') + standing(flowers) + at(0, 0, shape('start_sill')) + standing(shelves), { density: 1 }),
    kitchen_counter: picture(1760, 470, shape('start_counter') + standing(left + right), { density: 1 }),
    like_us: picture(64, 64, at(32, 32, thumbUp, 0.6)),
};
