// The pizzeria's hills above a bay, with lemon groves, vineyards and ruins, in the golden afternoon.
import {
    at, ballOf, disc, each, edge, faint, gleam, glow, line, living, materials, oval, path, placed, polar, rect, rod, sideOf, times,
} from '../../../../../art/drawing/index.mjs';
import { field, lake, peak, range, river, square, terrace } from '../../../../../art/world_ground.mjs';
import { arch, blind, door, flowerBox, garland, house, lamplight, onSide, paint, roofs, shuttered, spread, stone, walls } from '../../base/drawings/masonry.mjs';
import { daisy, foliage, leaves, pebble, tuft, wake } from '../../base/drawings/nature.mjs';
import { brimmed, person, smoke } from '../../base/drawings/props.mjs';
import { cobbles } from './seaside.mjs';

const { blue, gold, green, iron, ivory, red, teal, terracotta, wood, yellow } = materials;
const sandstone = paint('#ecc890');
const marble = paint('#f6ead8');

const pizza = living(disc(3, 4, 62, '#a85c20', edge('#74380f', 2)), [
    disc(0, 0, 62, ballOf(paint('#f0b058')), edge('#8c4a14', 2)) + disc(0, 0, 52, '#e0442c') + disc(0, 0, 44, '#ffdc70') + times(11, index => disc(...polar(39, index * 33), 9.5, '#ffdc70')) +
    times(3, index => at(0, 0, line('M0-50V50', '#d8942c', 1.4), 1, index * 60)) + times(6, index => at(...polar(32, index * 60 + 30), disc(0, 0, 10, ballOf(red), edge(red.outline, 1.2)) + disc(-3, -2, 1.4, '#ffd0c0') + disc(3, 3, 1.2, '#ffd0c0'))) +
    times(6, index => disc(...polar(40, index * 60 + 2), 3.4, 'none', edge('#3a2650', 2.6))) + times(3, index => at(0, 0, path('M0 0Q-10-10 0-21 10-10 0 0z', green.base, edge(green.outline, 1.1)), 1, index * 120 + 20)), 0, 0, 'roll'], [gleam('M-50-26q10-22 34-29', 3.5), 0, 0]);
const lemons = places => placed(oval(0, 0, 4, 5, ballOf(yellow), edge(yellow.outline, 0.9)), places);
const pergola =
    rod('M-44 0v-72M30-14v-62', marble.light, marble.outline, 4) + at(-22, -6, person({ shirt: '#4aa8f2' }), 0.9) + at(16, -6, person({ shirt: '#ff7a9a', hair: '#2c1c1c' }), 0.9) +
    path('M-24-20h42l5 18h-52z', '#fff', edge(red.outline, 1.3)) + line('M-14-20l-2 18M-3-20v18M8-20l2 18M-26-11h46', red.base, 4, faint(0.6), 'stroke-linecap="butt"') +
    rod('M-54-72h104', wood.base, wood.outline, 3) + foliage([[-20, -90, 14], [14, -92, 15], [-44, -80, 13], [-14, -78, 12], [12, -78, 12], [38, -82, 14]], leaves.deep) + lemons([[-46, -70], [-24, -82], [-6, -68], [18, -86], [30, -70]]);
const oven =
    at(10, -56, walls(16, 40, 8, terracotta)) + path('M-42-22C-42-86 42-86 42-22z', ballOf(terracotta), edge(terracotta.outline, 1.7)) + line('M-38-42q38 8 76 0M-27-59q27 6 54 0', terracotta.outline, 1, faint(0.5)) + at(-4, 0, walls(88, 24, 10, stone)) +
    at(0, -24, path(arch(40, 30), '#4a1c14', edge(sandstone.light, 4)) + glow(0, -8, 22, 16, '#ff9a2e'));
const fire = path('M-11 0q-3-9 4-14 0 5 4-8 12 10 14 22z', '#ffd23f');

export const pizzeria = living(at(-14, 0,
    at(-146, 0, pergola) + walls(196, 138, 48, paint('#ffcf78')) + onSide(98, 0, at(24, -96, shuttered(green))) +
    spread(3, 186, index => path(arch(46, 66), lamplight, edge(sandstone.outline, 8)) + path(arch(46, 66), 'none', edge(sandstone.light, 5)) + (index === 1 ? door(wood, 36, 58) : at(0, -8, person({ shirt: index ? '#fff' : '#8ad450', hair: '#2c1c1c' })) + at(0, -16, flowerBox(46, '#f2564a')) + rect(-23, -11, 46, 11, 0, sandstone.base))) +
    each([[-62, green], [0, ivory], [62, red]], ([x, colours]) => at(x, -78, blind(48, 14, colours, 5))) + at(0, -100, spread(4, 186, () => at(0, 0, shuttered(green), 1.25) + at(0, 3, flowerBox(26, '#f2564a')))) +
    at(0, -138, roofs.hipped(196, 48, 32, terracotta)) + rod('M-16-160v-24M44-160v-24', iron.light, iron.outline, 2) + at(160, 6, oven) +
    garland([-190, -78], [-98, -118], 6, () => glow(0, 3, 7, 7, '#fff0a0') + disc(0, 3, 2.6, '#fffbe0'), 8)),
    [pizza, 0, -222, 'hop', { size: 0.98 }], [fire, 146, -18, 'flicker'], ...smoke(159, -92));

const villa = (colour, options) => house({ wall: paint(colour), roof: terracotta, kind: 'hipped', rise: 18, trim: green, ...options });
const column = height => rect(-6, -height, 12, height, 1, sideOf(marble), edge(marble.outline, 1.3)) + line(`M-2 0v${-height}M2 0v${-height}`, marble.dark, 0.8) + rect(-9, -height - 4, 18, 6, 2, marble.light, edge(marble.outline, 1.2));
const arcade = (count, width, height, fill = '#7a5450') => spread(count, width, () => path(arch((width / count) * 0.56, height), fill, edge(sandstone.outline, 1)));
const drum = (radius, height) => path(`M${-radius} ${-height}V0Q0 ${radius * 0.4} ${radius} 0V${-height}Q0 ${radius * 0.4 - height} ${-radius} ${-height}z`, sideOf(sandstone), edge(sandstone.outline, 1.5)) +
    times(9, index => {
        const share = Math.sin((index - 4) * 0.29);
        return at(share * radius, radius * 0.2 * (1 - share * share) - 4, path(arch(radius * 0.17 * Math.sqrt(1 - share * share), height - 11), '#7a5450'));
    });

export const drawings = {
    pizzeria,
    villa_ochre: villa('#ffd070', { width: 84 }),
    villa_coral: villa('#ff9c80', { width: 56, floors: 3, trim: teal }),
    villa_cream: villa('#fff0d0', { width: 66, kind: 'pitched', trim: blue, hasChimney: true }),
    farmhouse: living(villa('#f4c898', { width: 104, floors: 1, kind: 'pitched', rise: 24, hasChimney: true }), ...smoke(24, -82)),
    bell_tower: at(-8, 0, walls(40, 150, 18, paint('#f0a078')) + door(wood) + disc(0, -86, 12, '#fff', edge(wood.outline, 1.6)) + line('M0-94v8l5 3', iron.base, 1.6) + at(0, -112, walls(46, 5, 19, marble) + at(0, -8, arcade(2, 36, 24))) + at(0, -150, roofs.hipped(40, 18, 40, teal))),
    basilica: at(8, -76, rect(-36, -24, 72, 34, 3, sideOf(marble), edge(marble.outline, 1.5)) + at(0, -4, arcade(5, 64, 14)) + rect(-5, -84, 10, 16, 3, marble.light, edge(marble.outline, 1.2)) + disc(0, -87, 3.5, gold.base) + path('M-40-22C-40-88 40-88 40-22Q0-14-40-22z', ballOf(terracotta), edge(terracotta.outline, 1.6)) + line('M0-71V-18M0-71Q-24-58-22-20M0-71Q24-58 22-20', marble.light, 2)) +
        house({ width: 112, kind: 'gabled', rise: 24, depth: 30, wall: marble, roof: terracotta, opening: path(arch(12, 20), '#6a9cd8', edge(marble.outline, 1)), ground: arcade(3, 100, 32, wood.dark) }),
    temple: at(-10, 0, walls(140, 8, 26, marble) + at(3, -9, walls(126, 7, 20, marble)) + at(2, -18, spread(5, 124, index => column([62, 62, 62, 38, 18][index]))) + at(-23, -83, walls(74, 11, 10, marble)) + path('M-62-95L2-120l5 10-4 6 9 9z', marble.light, edge(marble.outline, 1.5))) + at(70, 6, foliage([[0, -8, 10], [-12, -4, 7]], leaves.fresh)),
    arena: oval(0, -62, 96, 24, sandstone.dark, edge(sandstone.outline, 1.5)) + path('M-96-62v-26Q-60-118 30-112l8 12 18 2 6 18Q-40-98-96-62z', sandstone.base, edge(sandstone.outline, 1.5)) + each([[-76, -80], [-52, -88], [-26, -92], [0, -92], [24, -91]], ([x, y]) => at(x, y, path(arch(10, 14), '#7a5450'))) +
        oval(0, -54, 64, 12, '#f4dca8') + drum(100, 31) + at(0, -31, drum(97, 30)),
    gondola: wake(50) + at(26, -6, person({ shirt: '#fff', hat: brimmed('#fbe3a2') }), 0.9) + at(-10, 0, person({ shirt: '#ff7a9a', hair: '#f0b840' }), 0.8) + path('M-54-26Q-44-8 0-10T52-22Q46 2 20 2h-44Q-48 0-54-26z', '#3b3458', edge('#1d1830', 1.4)) + line('M-44-9Q0-2 42-9', gold.base, 1.4) + line('M20-28L42 6', wood.base, 2),
};

const vine = line('M0 0v-8', wood.dark, 2) + disc(0, -11, 8.5, '#4c9c3c', edge('#2c6428', 1)) + disc(-2, -13, 5, '#84c850') + placed(disc(0, 0, 2.1, '#7c3ca8'), [[2, -8], [5.5, -8], [3.8, -5]]);
const sunflower = line('M0 0v-10', '#3f9632', 2) + oval(3, -4, 4, 2, '#58a83c') + disc(0, -13, 6, '#ffd020', edge('#d8900c', 1)) + disc(0, -13, 2.6, '#7a4418');
const wheat = line('M-4 0l-2-10M0 0v-13M4 0l2-10', '#ffe488', 2.6);
const tomato = disc(0, -6, 7, '#58a83c', edge('#2c6428', 1)) + disc(-2, -5, 2.4, '#f2402e') + disc(3, -8, 2.2, '#f2402e');
const [turf, cliff] = ['#b8d460', paint('#dca874')];

export default {
    kitchen: 3,
    width: 4300,
    colours: { sky: '#84c4f8', haze: '#ffe4a4', sea: '#2f9cdc', land: '#aecb54', road: '#fbdcb0' },
    distance: peak(1330, 520, 72, '#9a90c0', '#dcd0c0', '#8478b0') + range([[2000, 0], [2300, 66], [2560, 34], [2860, 84], [3150, 40], [3480, 74], [3900, 30], [4300, 70], [4600, 0]], '#9cb4c0', '#e4e0b8') +
        range([[2150, 0], [2450, 40], [2700, 16], [3050, 44], [3350, 18], [3750, 48], [4200, 0]], '#a0c080', '#d4dc98'),
    coast: [[200, -226, 10], [560, -200, 10], [900, -216, 10], [1130, -150, 14], [1330, -92, 18], [1560, -170, 14], [1900, -226, 10], [2250, -284, 0], [2700, -296, 0], [3100, -282, 0], [3500, -300, 0], [3900, -284, 0], [4280, -292, 0]],
    road: [[0, -40], [110, -40], [540, 242], [930, -100], [1330, 170], [1640, -60], [1990, 240], [2340, -130], [2660, 150], [2900, -20], [3200, 245], [3540, -120], [3880, 215], [4160, 30], [4300, 30]],
    levels: { count: 40, from: 168, to: 4150 },
    paving: cobbles('#eab484'),
    sign: [494, 44],
    ground: [
        square(545, 40, 230, 104, '#f4d0a8'), field(930, 270, 220, 130, '#c09058', [vine], 21), field(180, 290, 150, 90, '#a87444', [tomato], 18), square(1330, -10, 130, 56, '#f4d0a8'), field(1330, 340, 260, 90, '#b88850', [sunflower]),
        lake(1650, 330, 150, 110), terrace(1990, -130, 200, 70, 34, turf, cliff), square(1990, 74, 112, 56, '#f4d0a8'), field(2350, 150, 170, 110, '#dca840', [wheat], 11), field(2400, 300, 270, 110, '#b88850', [sunflower]),
        terrace(2690, -130, 140, 54, 36, turf, cliff), field(2880, 230, 190, 130, '#c09058', [vine], 21), field(2990, -190, 220, 70, '#c09058', [vine], 19), square(3210, 0, 150, 66, '#f0dcb8'),
        lake(3540, 270, 150, 84), field(3880, -190, 260, 76, '#dca840', [wheat], 11), field(3890, 24, 130, 84, '#a87444', [tomato], 18), field(2800, 440, 300, 100, '#dca840', [wheat], 12),
        river([[4290, -232], [4330, -120], [4300, 40], [4260, 230], [4330, 420], [4300, 580]], '#d8dcb0'),
    ],
    things: [
        ['pizzeria', 545, 14, { isLandmark: true }], ['barrels', 700, 84], ['cypress', 330, -96], ['cypress', 765, -110], ['villa_coral', 250, -130], ['farmhouse', 950, 140], ['barrels', 1030, 160], ['villa_cream', 1070, -130],
        ['stall_fruit', 1270, -2], ['stall_flowers', 1390, -4], ['couple', 1330, 36], ['pier', 1320, -78, { shadow: 0 }], ['sailboat_red', 1250, -168, { motion: 'rock', shadow: 0 }], ['sailboat_blue', 1450, -200, { motion: 'rock', shadow: 0 }],
        ['gulls', 1560, -250, { motion: 'cross', isAloft: true }], ['gondola', 1650, 306, { motion: 'swim', shadow: 0 }], ['villa_cream', 1650, 180], ['villa_ochre', 1700, -146],
        ['basilica', 1990, -128], ['bell_tower', 2098, -122], ['villa_coral', 1885, -112], ['villa_cream', 1830, -124], ['villa_ochre', 1940, -72], ['villa_cream', 2060, -68], ['villa_coral', 2150, -104, { size: 0.85 }],
        ['fountain', 1990, 84], ['family', 2060, 96], ['hay', 2340, 60], ['hay', 2380, 72], ['temple', 2690, -118], ['cypress', 2590, -120], ['cypress', 2796, -116], ['sheep', 2640, 30], ['sheep', 2690, 4], ['sheep', 2700, 52],
        ['farmhouse', 2900, 140], ['barrels', 2820, 156], ['arena', 3215, -16, { size: 1.25 }], ['couple', 3170, 56], ['family', 3250, 70], ['stone_pine', 3370, -140], ['villa_ochre', 3545, 130], ['cypress', 3470, 150],
        ['rowboat', 3520, 280, { shadow: 0 }], ['swan', 3610, 270, { motion: 'paddle', shadow: 0 }], ['windmill', 3900, -66, { shadow: 0.45 }], ['cow', 4060, -70], ['hay', 3790, -90],
        ['farmhouse', 4110, 260], ['villa_cream', 4090, -170], ['villa_coral', 4160, -140], ['villa_ochre', 3560, -206, { size: 0.9 }], ['waterfall', 4290, -196, { shadow: 0 }], ['bridge_red', 4300, 30, { shadow: 0 }], ['balloon_teal', 2480, -256, { motion: 'hover', isAloft: true }],
        ['cloud', 900, -304, { isAloft: true, size: 1.1 }], ['cloud', 1420, -400, { motion: 'drift', isAloft: true, size: 1.2 }], ['cloud', 2200, -420, { isAloft: true, size: 1.8 }], ['cloud', 3100, -380, { isAloft: true, size: 1.4 }], ['cloud', 3700, -450, { isAloft: true, size: 1.6 }],
        ...[[190, 230, 'yellow'], [930, 220, 'blue'], [1380, 280, 'blue'], [2280, 240, 'blue'], [2560, 60, 'yellow'], [2950, 330, 'yellow'], [3760, 110, 'blue']].map(([x, y, colour]) => [`butterfly_${colour}`, x, y, { isAloft: true, foot: y + 40 }]),
    ],
    trees: { density: 0.24, kinds: ['cypress', 'tree_lemon', 'tree_olive', 'stone_pine', 'tree_lemon'] },
    shrubs: { density: 0.09, kinds: ['bush', 'rocks', 'bush_roses', 'cypress'] },
    specks: [tuft('#84a43c'), daisy('#f2503c'), tuft('#dce888'), daisy('#fff'), tuft('#84a43c'), pebble('#f0e0c0'), daisy('#c8a0f4')],
};
