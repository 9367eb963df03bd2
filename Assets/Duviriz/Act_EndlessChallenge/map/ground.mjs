// The show's studio on the evening of the broadcast: a lit runway through ten contestants' kitchens, before a full house.
import { at, disc, down, each, edge, glow, line, materials, oval, path, placed, radial, rect, sparkle, star, times } from '../../../../art/drawing/index.mjs';
import { audience, bulb } from '../../../../art/drawing/festive.mjs';
import { cloche } from '../../../../art/drawing/kitchenware.mjs';
import { bananaSplit, cherryCake, milkshake, sundae } from '../../../../art/drawing/treats.mjs';
import { band, beside, beyond, bottom, course, farStrip, mark, top, winding } from '../../../../art/world_ground.mjs';
import { family } from '../../GameMap/base/drawings/props.mjs';
import { magenta, night } from '../drawings/chefs.mjs';
import * as set from '../drawings/set.mjs';
import { curtain, spotlight, starChef } from '../drawings/studio.mjs';

const { gold, iron } = materials;
const width = 2320;
const origin = 1160; // the scene's middle
const outskirts = 600; // behind the curtain
const far = width + outskirts;
const levels = Array.from({ length: 10 }, (_, index) => [origin - 810 + index * 180, index % 2 ? 125 : 75]);
const [floor, rim] = [-70, 196]; // where the wall meets the floor, and the stage's front edge
const lit = ['#ff5fb8', '#ffb347', '#4ac8f0', '#8ad450', '#b07af0'];

// ---- the wall, its lamps and its screens

const wall = rect(0, top, width, floor - top + 4, 0, down('#160630, #3a0f66 .45, #7a1c8a .75, #c83a9c')) + times(30, index => rect(index * 80, -300, 3, 232, 0, '#ffffff12')) +
    each([0.16, 0.5, 0.84], share => glow(width * share, -120, 420, 240, '#ff7ac8'));
const bigStar = at(origin, -214, path(star(5, 178, 92, 20), night.outline, edge(gold.outline, 22)) + path(star(5, 178, 92, 20), down('#5a1c8a, #e0489c'), edge(gold.base, 13)));
const starLamps = lamp =>
    times(30, index => {
        const corner = step => { const angle = ((step * 36 - 90) * Math.PI) / 180; const reach = step % 2 ? 90 : 174; return [Math.cos(angle) * reach, Math.sin(angle) * reach]; };
        const [[x, y], [u, v], share] = [corner(Math.floor(index / 3)), corner(Math.floor(index / 3) + 1), (index % 3) / 3];
        return at(x + (u - x) * share, y + (v - y) * share, lamp);
    });
const flare = disc(0, 0, 22, radial('#fff6c0d0, #ffd84a70 .4, #ffd84a00')) + disc(0, 0, 6.5, '#ffffff');
const truss = (y, width) => rect(0, y, width, 5, 0, iron.light, edge(iron.outline, 1.6)) + rect(0, y + 26, width, 5, 0, iron.light, edge(iron.outline, 1.6)) + line(`M0 ${y + 26}${'l20-20 20 20'.repeat(width / 40)}`, iron.light, 3);

// Stars and garlands of lamps hang where only tablets look.
const pendants =
    times(8, index => line(`M${index * 290} -484Q${index * 290 + 145} -400 ${index * 290 + 290} -484`, '#ffd8f4', 2) + times(9, place => at(index * 290 + 16 + place * 32, -484 + 42 * Math.sin(((place + 0.5) / 9) * Math.PI), bulb, 0.62))) +
    each([145, 435, 725, 1595, 1885, 2175], (x, index) => line(`M${x} -484v${70 + (index % 2) * 24}`, '#ffd8f4', 2) + at(x, -396 + (index % 2) * 24, path(star(5, 26, 13, 4), down(`${gold.light}, ${gold.dark}`), edge(gold.outline, 2.4))));
const drapes = at(-40, top, curtain(150, 482, magenta, 4)) + at(width + 40, top, curtain(150, 482, magenta, 4), '-1 1');
// Beside the stage it hangs down to the house.
const wings = at(width - 4, top, curtain(outskirts + 36, rim + 34 - top, magenta, 12)) + rect(width, rim - 60, outskirts, 96, 0, down('#2c0a4c00, #2c0a4cb0'));

// ---- the stage

const runway = winding([[-40, 100], [levels[0][0] - 130, 100], ...levels, [levels[9][0] + 130, 100], [width + 40, 100]], 0.3);
const tiles = () => {
    const rows = [floor, -46, -18, 16, 56, 104, rim];
    const recede = (x, y) => (origin + (x - origin) * (0.82 + ((y - floor) / (rim - floor)) * 0.18)).toFixed(1);
    return times(6, row => times(34, index => {
        const x = (index - 3) * 84;
        return (index + row) % 2 ? '' : path(`M${recede(x, rows[row])} ${rows[row]}L${recede(x + 84, rows[row])} ${rows[row]} ${recede(x + 84, rows[row + 1])} ${rows[row + 1]} ${recede(x, rows[row + 1])} ${rows[row + 1]}z`, '#ffffff16');
    }));
};
const stage =
    rect(0, floor, width, rim - floor, 0, down('#7a2a9c, #b03ab0 .5, #d860c0')) + tiles() + rect(0, floor, width, 16, 0, down('#2a083c90, #2a083c00')) +
    each(levels, ([x], index) => oval(x, 20, 110, 26, `${lit[index % 5]}38`)) + oval(origin, 6, 190, 34, '#fff0b050') +
    rect(0, rim, width, 40, 0, down('#6a1c84, #32084c')) + rect(0, rim - 5, width, 11, 0, down(`${gold.light}, ${gold.dark}`), edge(gold.outline, 2)) + times(58, index => at(20 + index * 40, rim + 20, bulb, 0.72));
const middle = course(runway);
const carpet = at(0, 6, line(middle, '#3a0840', 74)) + line(middle, gold.outline, 70) + line(middle, gold.base, 65) + line(middle, '#c01c6c', 56) + line(middle, '#e8348c', 46) + line(middle, '#ffffffa0', 3, 'stroke-dasharray="2 16"');
const podium = at(origin, 4, oval(0, 12, 132, 30, magenta.outline) + oval(0, 6, 132, 30, magenta.dark) + oval(0, -2, 132, 30, gold.base, edge(gold.outline, 2.4)) + oval(0, -3, 120, 26, down('#ffd0f0, #f07ac8')) + at(0, -3, path(star(5, 44, 22, 4), '#ffffff70'), '1 .36')) + times(11, index => at(origin + Math.cos((index / 10) * Math.PI) * 126, 12 + Math.sin((index / 10) * Math.PI) * 27, bulb, 0.5));

const marks = [
    band(top, floor + 10, wall + truss(-330, width) + pendants + bigStar + at(origin, -214, starLamps(at(0, 0, bulb, 0.9))) + drapes), band(floor - 2, rim + 44, stage + podium), band(40, 180, carpet), ...levels.map(([x, y]) => mark(x, y, 90, oval(x, y + 10, 56, 26, '#3a084070'))),
    band(top, rim + 60, wings + truss(-512, far)),
    band(rim + 36, bottom, rect(0, rim + 36, far, bottom - rim, 0, down('#2c0a4c, #12041f')) + at(0, bottom + 6, audience({ width: far, rows: 8, haze: '#2c0a4c', far: 0.66, near: 0.42, size: 1.3, seed: 5 }))),
];

// ---- what stands there

const aloft = { isAloft: true };
const cooks = [['#ffffff', '#ffd6b8', '#8a4e28'], ['#ffe0f0', '#c88a5c', '#2c1c1c'], ['#e0f4ff', '#ffe0c8', '#f0b840'], ['#fff0c8', '#eab07a', '#402e48'], ['#f0e0ff', '#ffd6b8', '#c8582c'], ['#ffffff', '#a86c44', '#2c1c1c'], ['#e0ffe8', '#ffd6b8', '#402e48'], ['#ffe8e0', '#eab07a', '#8a4e28']];
const places = [430, 610, 790, 945, 1375, 1530, 1710, 1890];
const colours = ['#4ac8f0', '#ff8a4a', '#8ad450', '#ffcb3d', '#b07af0', '#ff5f7a', '#35c4b0', '#5a8cf0'];

// The house goes on below, row after row, and the rig above.
const house = { left: -beside, right: width + beside };
const spread = (name, across, heights) => heights.flatMap(y => Array.from({ length: Math.ceil((width + 2 * beside) / across) }, (_, index) => [name, house.left + index * across, y, { isAloft: true }]));

export default {
    left: -origin,
    sizeAt: () => 1, // a room isn't deep
    width,
    outskirts,
    around: {
        ...farStrip('far_rig', house, top - beyond, top, rect(house.left, top - beyond, width + 2 * beside, beyond, 0, down('#080112, #160630'))),
        ...farStrip('far_house', house, bottom, bottom + beyond, rect(house.left, bottom, width + 2 * beside, beyond, 0, down('#12041f, #080112'))),
    },
    levels,
    chef: [origin, 4],
    marks,
    drawings: {
        rows: { drawing: times(5, row => at((row % 2) * 22 - 60, row * 42, audience({ width: 1160, rows: 1, haze: '#2c0a4c', near: 0.44, size: 1.3, seed: row + 2 }))), box: [0, -72, 1000, 280], density: 0.5 },
        rig: { drawing: truss(0, 960) + each([100, 340, 580, 820], (x, index) => glow(x, 74, 46, 46, lit[index]) + rect(x - 15, 30, 30, 34, 6, iron.base, edge(iron.outline, 2)) + oval(x, 66, 17, 7, lit[index], edge(iron.outline, 2))), box: [0, -4, 960, 128], density: 0.75 },
        darkness: { drawing: rect(0, 0, 6000, 1100, 0, down('#08011200, #080112f0 .8')), box: [0, 0, 6000, 1100], density: 0.05 },
        ...Object.fromEntries(places.map((_, index) => [`kitchen_${index + 1}`, set.kitchenette(colours[index], index, set.contestant(...cooks[index]))])),
        screen_cake: set.screen(at(0, 6, cherryCake, 1), '#ffb347, #ff5fb8'), screen_sundae: set.screen(at(0, 50, sundae(), 0.62), '#6fe0ff, #3a6ae0'), screen_shake: set.screen(at(0, 50, milkshake(), 0.62), '#b4f26a, #2a9a8a'), screen_cloche: set.screen(at(0, 20, cloche, 1.2), '#d8a8ff, #6a2cc0'), screen_split: set.screen(at(0, 42, bananaSplit(), 0.7), '#ffe27a, #ff7a3c'), screen_star: set.screen(at(0, 14, starChef, 0.56), '#ff9ade, #8a1c9a'),
        jury: set.juryDesk, trophy: set.trophyStand, camera: set.cameraman, entrance: set.entrance, rope: set.rope, family,
        ...Object.fromEntries(lit.map((colour, index) => [`lamp_${index + 1}`, { drawing: spotlight(colour, 0, 420), density: 0.75 }])), star_lamps: { drawing: starLamps(flare), density: 0.75 },
        flashes: placed(sparkle(0, 0, 1.1), [[-170, 12], [-60, -24, 0.7], [40, 20, 0.8], [150, -14, 1.1], [210, 30, 0.6], [-240, -20, 0.8]]),
    },
    things: [
        ...spread('rows', 1000, [572, 782, 992, 1202, 1412]), ['darkness', house.left, bottom, { isAloft: true, foot: 2000 }], ...spread('rig', 960, [-700, -940, -1180, -1420]),
        ...[90, 330, 560, 790, 1530, 1760, 1990, 2230].map((x, index) => [`lamp_${(index % 5) + 1}`, x, -318, { isAloft: true, motion: 'sway' }]), ['star_lamps', origin, -214, { isAloft: true, foot: -200, motion: 'shine' }],
        ['flashes', 420, 300, { ...aloft, motion: 'shine' }], ['flashes', 1190, 330, { ...aloft, motion: 'shine' }], ['flashes', 1880, 290, { ...aloft, motion: 'shine' }],
        ['screen_cake', 330, -190, { ...aloft, size: 0.8 }], ['screen_sundae', 560, -216, { ...aloft, size: 0.8 }], ['screen_star', 790, -190, { ...aloft, size: 0.8 }], ['screen_shake', 1530, -190, { ...aloft, size: 0.8 }], ['screen_cloche', 1760, -216, { ...aloft, size: 0.8 }], ['screen_split', 1990, -190, { ...aloft, size: 0.8 }],
        ...places.map((x, index) => [`kitchen_${index + 1}`, x, 6 - (index % 2) * 10, { size: 1 }]),
        ['entrance', 206, 20, { size: 1.05 }], ['rope', 70, 30], ['rope', 236, 176, { size: 0.9 }], ['jury', 2140, -6, { size: 0.9 }], ['trophy', 2170, 172, { size: 0.95 }],
        ['camera', 436, 190], ['camera', 1156, 190], ['camera', 1876, 190], ['family', 120, 178, { size: 1.3 }],
    ],
};
