// The crêperie's seaside town, on a bright morning.
import {
    at, ballOf, disc, down, each, edge, faint, gleam, line, living, materials, oval, path, placed, rect, rod, sideOf, times,
} from '../../../../../art/drawing/index.mjs';
import { field, lake, range, river, square, terrace } from '../../../../../art/world_ground.mjs';
import {
    arch, blind, door, flag, flowerBox, house, lamplight, onSide, paint, pane, roofs, shuttered, slate, spread, stone, walls,
} from '../../base/drawings/masonry.mjs';
import { daisy, lilyPad, tuft } from '../../base/drawings/nature.mjs';
import { person, smoke } from '../../base/drawings/props.mjs';

const { blue, china, gold, ivory, lilac, pink, pine, red, teal, terracotta, wood, yellow } = materials;

const berry = path('M0 13C-16 2-12-11 0-9 12-11 16 2 0 13z', ballOf(red), edge(red.outline, 1.4)) + path('M-8-9l5-1 3-6 3 6 5 1-8 4z', '#58b83c', edge('#27661f', 1)) +
    placed(oval(0, 0, 0.8, 1.2, '#ffe9a0'), [[-5, -1], [1, 0], [6, -2], [-2, 5], [3, 6]]);
const whipped = each([[-24, 0, 15], [24, 0, 15], [0, -4, 22], [0, -22, 14]], ([x, y, r]) => disc(x, y, r, ballOf(china), edge('#a898b8', 1.5))) + path('M-8-30Q-2-36 2-46 12-36 7-29z', '#fff');
const filling = at(0, -10, whipped) + placed(berry, [[-30, -8, 1.15, -24], [30, -8, 1.15, 24], [0, -4, 1.25]]) + placed(disc(0, 0, 5.5, ballOf(materials.cobalt), edge('#182e6e', 1)), [[-15, -26], [17, -28]]);
const crepe = living(
    path('M54-62Q20-56-30-24L0 20z', '#f8c868', edge('#96541c', 2)) + path('M-54-62Q-4-58 32-28L0 20z', down('#ffe6a0, #f4b854'), edge('#96541c', 2)) +
    placed(oval(0, 0, 4, 2.2, '#cf8430', faint(0.6)), [[-32, -48], [-14, -42, 1.3], [6, -32], [-22, -32, 0.8], [36, -48]]) + path('M-28-20Q0-10 28-20L0 22z', pink.base, edge(pink.outline, 1.8)) + gleam('M-18-10q18 6 36 0M-10 2q10 3 20 0', 3, 0.9),
    [path('M-54-62Q0-100 54-62L0 20z', '#e8a648', edge('#96541c', 2)), 0, 0, '', { isBehind: true }], [filling, 0, -60, 'follow', { isBehind: true }]);

const shopWindow = drawing => rect(-32, -62, 64, 44, 4, lamplight, edge(teal.outline, 2)) + drawing + rect(-36, -21, 72, 6, 2, pine.base, edge(wood.outline, 1.3));
const toque = path('M-6-35v-6c-6-8 2-10 6-7 4-3 12-1 6 7v6z', '#fff', edge(china.outline, 1));
const cakes = spread(3, 58, index => oval(0, -23, 9, 2.5, '#fff') + rect(-7, -33, 14, 9, 3, ['#f4b854', '#ff9aaa', '#a8683c'][index], edge(wood.outline, 0.9)) + disc(0, -35, 2.6, red.base));
const dormer = path(arch(24, 30), ivory.light, edge(slate.outline, 1.4)) + at(0, -4, pane(12, 15));

// A restaurant, with what it serves on its roof.
export const restaurant = dish => living(at(-20, 0,
    at(-128, -6, walls(74, 70, 30, paint('#ffc4c8')) + at(0, -70, roofs.pitched(74, 30, 30, slate, pink)) + at(-4, -22, pane(30, 26, lamplight) + at(0, 3, flowerBox(40)))) +
    walls(220, 142, 50, paint('#ffeccb')) + onSide(110, 0, each([-28, -102], y => at(25, y, pane(18, 26)))) + rect(-110, -84, 220, 84, 2, down(`${teal.base}, ${teal.dark}`), edge(teal.outline, 1.8)) +
    at(-66, 0, shopWindow(at(0, -16, person({ shirt: '#fff', hat: toque }), 0.92))) + at(66, 0, shopWindow(cakes)) + door(red, 34, 54) + at(0, -27, pane(16, 16, lamplight)) +
    at(0, -108, spread(4, 210, () => at(0, 0, shuttered(teal), 1.3) + at(0, 3, flowerBox(30)))) + at(0, -92, blind(224, 22, red, 13)) +
    at(0, -142, roofs.hipped(220, 50, 38, slate) + placed(dormer, [[-62, -4], [84, -4]])) +
    at(12, -166, disc(0, -2, 28, ballOf(gold), edge(gold.outline, 2)) + disc(0, -2, 22, teal.base), 1.08) + rect(-28, -1, 56, 7, 2, stone.light, edge(stone.outline, 1.3))),
    [flag('#f2564a'), -72, -192], [flag('#ffd23f'), 56, -192], [dish, -8, -166, 'hop', { size: 1.08 }]);
export const creperie = restaurant(crepe);

const shop = colours => at(-20, 0, door(colours)) + at(12, -9, pane(30, 17, lamplight)) + at(0, -38, blind(66, 9, colours, 7));
const sail = rod('M0 0v-72', wood.base, wood.outline, 1.2) + rect(2, -72, 19, 54, 1, '#fffaf0', edge(wood.outline, 1.3)) + line('M11-72v54M2-58h19M2-45h19M2-31h19', pine.dark, 1);

export const drawings = {
    creperie,
    house_rose: house({ wall: paint('#ffb8bc'), roof: slate, hasChimney: true, ground: shop(teal) }),
    house_butter: house({ width: 58, kind: 'gabled', wall: paint('#ffe08a'), roof: red, trim: blue, depth: 32 }),
    house_sky: house({ width: 60, floors: 3, kind: 'gabled', wall: paint('#a4d8fa'), roof: terracotta, trim: ivory, depth: 30 }),
    house_lilac: house({ width: 92, kind: 'hipped', wall: paint('#d4c0fa'), roof: slate, trim: yellow }),
    cottage: living(house({ width: 76, floors: 1, wall: ivory, roof: red, rise: 32, hasChimney: true }), ...smoke(17, -88)),
    barn: house({ width: 70, floors: 1, kind: 'gabled', wall: paint('#e8604c'), roof: slate, depth: 46, rise: 34, ground: rect(-17, -33, 34, 33, 0, '#b8382e', edge('#fff', 2.5)) + line('M-17-33L17 0M17-33L-17 0', '#fff', 2.5) }),
    windmill: living(path('M-34 0L-22-92h44L34 0Q0 13-34 0z', sideOf(ivory), edge(ivory.outline, 1.6)) + at(0, 6, door(blue)) + at(0, -44, pane(10, 13)) + path('M-28-90Q-22-122 0-128 22-122 28-90 0-80-28-90z', sideOf(red), edge(red.outline, 1.6)),
        [times(4, index => at(0, 0, sail, 1, index * 90 + 20)) + disc(0, 0, 6, ballOf(gold), edge(gold.outline, 1.4)), 0, -100, 'turn']),
};

const tulip = colour => line('M0 0v-7M0 0l-4-5M0 0l4-5', '#3f9632', 1.8) + path('M-4-13l2 2 2-3 2 3 2-2q1 8-4 8t-4-8z', colour, edge(paint(colour).outline, 0.7));
const lavender = oval(0, -2, 7, 4, '#58985c') + line('M-5-4l-2-6M0-5v-8M5-4l2-6', lilac.dark, 4) + line('M-6-8l-1-2M0-9v-4M6-8l1-2', lilac.light, 2);
export const cobbles = colour => (index, random) =>
    each(index % 2 ? [-16, 0, 16] : [-8, 8], y => (random() < 0.62 ? rect(-6.5, y - 6, 13, 12, 4.5, random() < 0.5 ? '#ffffff70' : colour) : ''));

export default {
    kitchen: 1,
    width: 2050,
    colours: { sky: '#56b4f4', haze: '#e0f6ff', sea: '#3aa4ea', land: '#86cf54', road: '#fbe6bc' },
    distance: range([[-260, 0], [120, 52], [300, 24], [420, 0]], '#7cbcc8', '#b8e4ec') + range([[1050, 0], [1240, 34], [1400, 18], [1600, 58], [1900, 0]], '#86c0cc', '#bce6ec'),
    coast: [[0, -130, 20], [190, -205, 12], [400, -178, 24], [800, -160, 22], [1120, -190, 22], [1500, -232, 14], [1800, -206, 20], [2040, -170, 26]],
    road: [[-60, 140], [215, 190], [440, -60], [850, 240], [1290, -60], [1650, 205], [1950, 60], [2050, 60]],
    levels: { count: 15, from: 215, to: 1900 },
    paving: cobbles('#eccb94'),
    sign: [864, 40],
    ground: [
        square(850, 40, 235, 112, '#f6dcc0'), terrace(190, -168, 82, 30, 20, '#94d65c', stone), lake(440, 262, 122, 56, { afloat: lilyPad }),
        square(1300, 190, 130, 66, '#f6dcc0'), terrace(1650, -70, 130, 52, 24, '#94d65c', paint('#d8a468')),
        field(1420, 345, 230, 92, '#b07c4c', ['#ff5c6c', '#ffd23f', '#ff9cd0', '#fff'].map(tulip)), field(1830, 290, 170, 96, '#c09a68', [lavender], 17),
        field(760, 420, 280, 96, '#b07c4c', ['#ffd23f', '#ff8a3c', '#ff5c6c'].map(tulip)),
        river([[2070, -220], [2030, -90], [2050, 70], [2010, 260], [2080, 440], [2050, 580]]),
    ],
    figures: [['accordionist', 1204, 230], ['cat', 592, 226]],
    things: [
        ['creperie', 860, 12, { isLandmark: true }], ['table_red', 716, 70, { size: 0.9 }], ['table_teal', 996, 70, { size: 0.9 }], ['lighthouse', 190, -166, { size: 0.95 }],
        ['house_sky', 640, -104], ['house_rose', 556, -128, { size: 0.9 }], ['tree_round', 330, -104, { size: 0.8 }], ['tree_apple', 450, 86, { size: 0.85 }], ['house_butter', 1090, -92], ['house_rose', 1168, -128], ['house_lilac', 1290, -140], ['house_sky', 1400, -150], ['house_butter', 1470, -112],
        ['cottage', 215, 20], ['house_butter', 110, -20], ['fence', 200, 62], ['house_rose', 56, 66], ['family', 500, 160], ['bench', 420, 172], ['street_lamp', 556, 196],
        ['swan', 450, 276, { motion: 'paddle', shadow: 0 }], ['fountain', 1300, 196], ['stall_fruit', 1240, 128], ['stall_flowers', 1350, 124], ['couple', 1385, 214], ['street_lamp', 1150, 214],
        ['bunting', 1295, 96, { shadow: 0 }], ['house_lilac', 1150, 372], ['cottage', 120, 350], ['windmill', 1650, -66, { shadow: 0.45 }],
        ['hay', 1570, -52], ['sheep', 1730, -54], ['cow', 1630, 84], ['sheep', 1700, 50], ['barn', 1860, -50], ['fence', 1650, 320], ['bridge_stone', 2050, 60, { shadow: 0 }],
        ['pier', 440, -162, { shadow: 0 }], ['sailboat_red', 350, -226, { motion: 'rock', shadow: 0, size: 0.9 }], ['sailboat_blue', 1130, -246, { motion: 'rock', shadow: 0, size: 0.7 }],
        ['gulls', 570, -256, { motion: 'cross', isAloft: true }], ['cloud', 330, -400, { motion: 'drift', isAloft: true, size: 1.5 }], ['cloud', 1230, -308, { isAloft: true }],
        ['cloud', 860, -450, { isAloft: true, size: 1.2 }], ['cloud', 1750, -390, { isAloft: true, size: 1.7 }], ['balloon_red', 1880, -250, { motion: 'hover', isAloft: true }],
        ...[[330, 120, 'blue'], [720, 350, 'yellow'], [1440, 290, 'blue'], [1790, 230, 'yellow']].map(([x, y, colour]) => [`butterfly_${colour}`, x, y, { isAloft: true, foot: y + 40 }]),
    ],
    trees: { density: 0.3, kinds: ['tree_round', 'tree_apple', 'tree_tall', 'tree_wide'] },
    shrubs: { density: 0.09, kinds: ['bush', 'bush_roses', 'rocks', 'bush_roses'] },
    specks: [tuft('#58a83c'), daisy('#fff'), tuft('#b4e878'), daisy('#ffb4d0'), tuft('#58a83c'), daisy('#ffe86a')],
};
