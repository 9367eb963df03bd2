// A juice bar on the beach, and who runs it.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting } from '../../../../art/drawing/festive.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { sunHat, shirt, skirt } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, blur, disc, down, each, edge, faint, gleam, glow, group, line, material, materials, mirrored, path, placed, rect,
    seededRandom, shade, sheer, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, pine, steel, straw, wood } = materials;
const coral = material('#ffb49c', '#ff7a5c', '#dc4c34', '#8e2818');
const lagoon = material('#c8fbf4', '#5fd8d0', '#26a0a8', '#10606e');

// ---- the barkeeper

const shaker =
    solid('M-21-18H21L16 36Q15 42 8 42H-8Q-15 42-16 36z', steel, 2.6, sideOf) + solid('M-23-18Q-21-50 0-52 21-50 23-18z', steel, 2.6, sideOf) + rect(-24, -22, 48, 8, 4, sideOf(gold), edge(gold.outline, 2.2)) +
    solid('M-9-50V-62H9V-50z', steel, 2.4, sideOf) + gleam('M-12-38q3-6 8-8M-12-6 -9 24', 3.4, 0.9);
const print = placed(disc(0, 0, 5.5, '#fff', faint(0.95)) + disc(0, 0, 2.4, '#ffd23f'), [[-28, 84], [-34, 108], [26, 92], [33, 116], [-14, 112], [12, 108, 0.8], [-26, 132, 0.9], [20, 138]]);
const figureWith = leftArm => cook({
    hat: sunHat(coral), clothes: shirt(lagoon, print) + skirt(coral), mood: moods.joyful, lean: 3,
    behind: left(leftArm) + at(116, 46, shaker, 1.08, 14) + arm([90, 126], [112, 66], hands.fist, '', lagoon, lagoon),
});
export const barkeeper = figureWith(arm([92, 104], [58, 140], hands.fist, '', lagoon, lagoon)); // at work, behind the mixer
export const hostess = figureWith(arm([84, 122], [104, 76], hands.open, '', lagoon, lagoon));

// ---- fruit in crates, 150 wide. A crate stands on 0,0.

const heap = (fruit, size = 50, seed = 3) => {
    const random = seededRandom(seed);
    return each([[4, -84, 0.86], [5, -66, 1]], ([count, y, scale]) => times(count, index => ware(fruit, (index - (count - 1) / 2) * (118 / count) + random(-3, 3), y + random(-3, 3), size * scale, Math.round(random(-24, 24)))));
};
export const crate = (fruit, size, seed) =>
    shade(0, 2, 86, 9) + rect(-68, -70, 136, 30, 4, wood.outline) + heap(fruit, size, seed) +
    each([-56, -28], y => rect(-74, y, 148, 25, 4, down(`${pine.light}, ${pine.base} .4, ${pine.dark}`), edge(pine.outline, 3)) + gleam(`M-64 ${y + 6}H36`, 2.4, 0.5)) +
    mirrored(rect(52, -58, 17, 58, 3, sideOf(pine), edge(pine.outline, 3)) + placed(disc(0, 0, 2.2, pine.outline), [[60.500, -44], [60.500, -16]]));

// ---- the counter, in bamboo

const cane = (x, y, height) => rect(x, y, 24, height, 9, sideOf(straw), edge(straw.outline, 2.4)) + times(Math.ceil(height / 70), index => rect(x - 2, y + 36 + index * 70 + (x % 3) * 9, 28, 5, 2.5, straw.dark));
// It ends at the right.
export const counter = (width, height) =>
    rect(-20, 20, width + 6, height, 0, straw.outline) + times(Math.floor((width - 14) / 24), index => cane(index * 24, 22, height)) +
    rect(-20, 24, width + 6, 34, 0, down('#5b321690, #5b321600')) + rect(-20, 2, width + 17, 32, 12, down(`${wood.light}, ${wood.base} .5, ${wood.dark}`), edge(wood.outline, 3.6)) + gleam(`M6 9H${width - 16}`, 3, 0.6) +
    line(`M30 19H${width * 0.4}M${width * 0.55} 21H${width - 40}`, `${wood.dark}99`, 2.4);

// The plank on which the bottles stand; it is stretched between its ends.
export const plank = (width, height) =>
    rect(10, 46, width - 20, height - 40, 0, down('#b86034, #7a3418')) + line(`M10 76H${width - 10}M10 106H${width - 10}`, '#6a2a12', 3, faint(0.6)) + rect(10, 46, width - 20, 26, 0, down('#3a140880, #3a140800')) +
    rect(0, 30, width, 36, 14, down(`${wood.light}, ${wood.base} .5, ${wood.dark}`), edge(wood.outline, 3.6)) + gleam(`M16 38H${width - 16}`, 3, 0.6);

// ---- the beach

const frond = 'M0 0C26-20 34-70 8-124 6-100 0-90-4-82-6-60-18-30 0 0z';
const palm = (turns = [-104, -74, -46, -16, 20, 52, 82, 112]) =>
    line('M0 0Q-16-100 14-210', '#8a5028', 22) + line('M0 0Q-16-100 14-210', '#c48448', 15) + times(8, index => line(`M${-9 + index * 1.4 - (index < 4 ? index * 2 : 8 - index * 0.3)} ${-20 - index * 24}q8 5 15 0`, '#8a5028', 2.4)) +
    each(turns, (turn, index) => at(14, -212, path(frond, index % 2 ? '#3fae5a' : '#62c860', edge('#1f6a34', 2.6)) + line('M1-6Q14-60 8-112', '#1f6a3480', 1.8), turn < 0 ? '-1 1' : 1, turn)) +
    placed(disc(0, 0, 11, ballOf(wood), edge(wood.outline, 2.4)), [[4, -202], [24, -198], [14, -188]]);
const sailBoat = path('M-34 0H34L24 16H-22z', '#fff', edge('#3a6a9a', 2)) + path('M0-6V-76L38-6z', '#ff8a6a') + path('M-4-6V-62L-28-6z', '#fff6e0');
const beachUmbrella = line('M0 0 12-150', '#fff', 7) + at(12, -150, path('M-92 26Q-70-40 0-44 70-40 92 26 62 10 31 26 0 10-31 26-62 10-92 26z', '#ff6f6f', edge('#b8343c', 3)) + path('M-31 26Q-26-30 0-44 26-30 31 26 0 10-31 26z', '#fff6e0'), 1, 6);

const sea = horizon =>
    rect(-20, horizon, 1640, 150, 0, down('#1f8fc8, #3cc0d0 .6, #9af0e0')) + each([[120, 26, 90], [420, 50, 60], [760, 30, 110], [1040, 60, 70], [1330, 36, 100]], ([x, y, width]) => line(`M${x} ${horizon + y}h${width}`, '#ffffff99', 3.4));
const thatch = (y, colour, seed) => {
    const random = seededRandom(seed);
    return path(`M-20 ${y - 260}V${y}${times(56, index => `L${-20 + (index + 0.5) * 30} ${(y + random(10, 28)).toFixed(1)}L${-20 + (index + 1) * 30} ${y}`)}V${y - 260}z`, colour, edge('#8a5a1c', 3)) +
        line(times(110, index => `M${-20 + index * 15} ${y - 256}L${-16 + index * 15} ${y - 4}`), '#8a5a1c', 2, faint(0.35));
};

// 1600 by 1080, of which phones show the middle 720: a thatched roof, bamboo posts, and the sea behind them.
export const beach =
    rect(-20, -20, 1640, 1120, 0, down('#2f8ae8 .1, #7ad0fa .42, #fff0c0 .56')) + glow(560, 520, 320, 320, '#fff2b0') + disc(560, 520, 66, '#fffbe0') +
    placed(path('M-70 18a18 18 0 0 1 6-35 26 26 0 0 1 44-16 34 34 0 0 1 58 10 22 22 0 0 1 30 22 12 12 0 0 1-2 19z', '#fff', sheer(0.8)), [[240, 400], [900, 360, 1.3], [1380, 440]]) +
    sea(556) + at(330, 580, sailBoat, 0.9) + at(1100, 586, sailBoat, '-0.7 0.7') + path('M-20 700Q300 660 760 694T1620 690V1100H-20z', down('#fff0c4, #f6c884 .6, #e8a860')) + line('M-20 698Q300 658 760 692T1620 688', '#ffffffcc', 8) +
    at(500, 760, beachUmbrella, 1.1) + at(60, 800, palm(), 1.9) + at(1540, 800, palm(), '-2 2');
export const bar = group(beach, blur(1.6)) +
    group(each([28, 1526], x => cane(x, 190, 900) + cane(x + 22, 190, 900)) + rect(-20, 200, 1640, 60, 0, down('#3a1a0880, #3a1a0800')) + thatch(236, '#e0a848', 5) + thatch(206, '#f4c464', 9) + thatch(170, '#ffd884', 3), blur(0.8)) +
    bunting([-10, 226], [800, 226], 30, ['#ff6f6f', '#fff6e0', '#4fc3e8', '#ffd23f'], 13) + bunting([800, 226], [1610, 226], 30, ['#ff6f6f', '#fff6e0', '#4fc3e8', '#ffd23f'], 13);
