// The shop's front, and the items that are no heaps.
import { forbidden, playMark, television } from '../../../../../art/drawing/emblems.mjs';
import {
    at, disc, down, edge, faceOf, faint, lettering, line, materials, path, picture, placed, radial, rect, rimmed, shade,
    twinkles,
} from '../../../../../art/drawing/screens.mjs';
import { gem, gemHeap, violet } from '../../../../../art/drawing/treasure.mjs';

const { gold, teal } = materials;

const item = (drawing, lights) => picture(220, 150, at(110, 136, shade(0, -2, 92) + rimmed(drawing, '#fff', 2.2) + twinkles(lights)));

const panel = x =>
    rect(x, 56, 100, 54, 8, down('#63341a, #8f4e1e'), edge('#4a2410', 2)) +
    rect(x + 8, 63, 84, 40, 5, down('#b9702f, #94501e'), edge('#d8964e', 1.5)) +
    path(`M${x + 50} 74l11 9-11 9-11-9z`, faceOf(gold), edge(gold.outline, 1.5));

const bulb = (x, y) =>
    disc(x, y + 14, 26, radial('#ffe98ac0, #ffb04a00')) + rect(x - 3.5, y - 1, 7, 8, 2, gold.dark) + disc(x, y + 14, 8, radial('#fff, #fff6c0 .6, #ffd23f'));

export default {
    // One repeat of the string of lights under the awning.
    shop_lights: picture(240, 80, line('M0 4Q120 64 240 4', '#2c1260', 2.5) + bulb(40, 21) + bulb(120, 34) + bulb(200, 21), { density: 1.5 }),
    shop_no_ads: item(
        at(24, -56, television(teal, lettering('AD', 38, teal.outline)), 1.14) + at(-50, -44, disc(0, 0, 30, '#ffffff50') + forbidden, 1.02),
        [[-66, -102, 0.8], [94, -108, 0.7]],
    ),
    shop_free_diamonds: item(
        at(-14, -56, television(violet, playMark), 1.14) + at(60, 0, gemHeap(84, 60, 0.62, 7)) + placed(gem, [[70, -88, 0.6, 20], [-76, -13, 0.6, -20]]),
        [[-90, -88, 0.8], [48, -114, 0.8]],
    ),
    shop_counter: picture(
        240, 120,
        rect(0, 0, 240, 120, 0, down('#8f4e1e, #9a5622 .5, #6b3412')) +
            panel(10) + panel(130) +
            rect(0, 42, 240, 14, 0, down('#2a120880, #2a120800')) +
            rect(0, 0, 240, 32, 0, down('#d9b4c8, #fff1ec .6, #fffaf4')) +
            line('M20 8q30 2 44 12t40 6M140 6q20 10 50 10t34 9', '#d9a8b8', 1.2, faint(0.5)) +
            rect(0, 31, 240, 11, 0, faceOf(gold)) + rect(0, 41, 240, 2, 0, gold.outline),
        { density: 1.5 },
    ),
    // A further row below it, which only a tablet shows.
    shop_drawers: picture(240, 66, rect(0, 0, 240, 66, 0, '#6b3412') + at(0, -46, panel(10) + panel(130)), { density: 1.5 }),
};
