// The cantina's adobe town between the walls of a canyon, in the heat of noon.
import {
    at, ballOf, disc, down, each, edge, faint, gleam, glow, line, living, material, materials, oval, path, placed, rect, rod, sideOf, times,
} from '../../../../../art/drawing/index.mjs';
import { field, horizon, river, square, terrace } from '../../../../../art/world_ground.mjs';
import { arch, blind, door, festive, flowerBox, garland, house, lamplight, onSide, paint, pane, roofs, spread, walls } from '../../base/drawings/masonry.mjs';
import { agave, daisy, foliage, pebble, tuft } from '../../base/drawings/nature.mjs';
import { brimmed, person, smoke } from '../../base/drawings/props.mjs';

const { cobalt, gold, green, iron, ivory, pine, red, terracotta, wood, yellow } = materials;
export const turquoise = material('#9af0de', '#2cc4b4', '#14908e', '#0d5f64');
export const rosa = material('#ff9cc6', '#ee4a92', '#b8266c', '#7c164a');
export const redRock = material('#f8b880', '#e08450', '#b0543c', '#74301f');

const sombrero = path('M-22-8Q-16-52 0-52T22-8z', sideOf(yellow), edge(yellow.outline, 1.8)) + line('M-19-19q19 7 38 0', turquoise.base, 6) +
    path('M-58-20Q0 2 58-20 50 8 0 8T-58-20z', sideOf(rosa), edge(rosa.outline, 1.8)) + line('M-44-9l8 8 8-4 9 8 9-6 10 7 10-7 9 6 9-8 8 4 8-8', '#ffe680', 2);
const taco = living(
    path('M-58-6C-62-92 74-96 72-10z', '#e09c2c', edge('#94540c', 2)) + times(9, index => at(4, -8, disc(0, -60, 12, '#84d43c', edge('#357c1c', 1.5)), 1, index * 19 - 76)) +
    times(8, index => at(2, -6, disc(0, -54, 9, '#8c4424', edge('#4c2010', 1.2)), 1, index * 20 - 70)) + times(5, index => at(3, -8, rect(-5, -68, 10, 10, 2.5, red.base, edge(red.outline, 1.2)) + line('M9-66l6 8', '#ffe680', 3), 1, index * 32 - 66)) +
    path('M-68 0C-70-78 58-80 60-4Q0 6-68 0z', down('#ffe488, #f8b838'), edge('#94540c', 2)) + placed(oval(0, 0, 3.4, 2.2, '#d48c24'), [[-40, -16], [-18, -38], [4, -16], [22, -38], [40, -14], [-16, -10, 0.7]]) + gleam('M-54-22q8-22 30-29', 3.5),
    [sombrero, -29, -64, 'follow', { size: 0.68, turn: -18 }]);
const paper = index => path('M-7 0h14v14l-3.5-3-3.5 3-3.5-3-3.5 3z', festive[index % 5], edge(paint(festive[index % 5]).outline, 0.8)) + disc(0, 6, 2, '#fff');
const chillies = line('M0 0v30', wood.outline, 1) + times(5, index => each([-3, 3], x => at(x, 7 + index * 5, oval(0, 0, 2.4, 5, red.base, edge(red.outline, 0.7)), 1, -x * 9)));
const climber = foliage([[0, -40, 13], [-12, -26, 12], [8, -22, 13], [-6, -8, 11]], material('#ffc0e4', '#f45cb0', '#c02c84', '#781c58'));
const gable = (half, colours) => path(`M${-half} 2v-12q${half * 0.4} 0 ${half * 0.45}-16h${half * 0.15}a${half * 0.4} ${half * 0.32} 0 0 1 ${half * 0.8} 0h${half * 0.15}q${half * 0.05} 16 ${half * 0.45} 16v12z`, colours.base, edge(colours.outline, 1.8));
const wing = (colour, shirt) => {
    const wall = paint(colour);
    return walls(100, 88, 36, wall) + at(0, -88, roofs.flat(100, 36, 0, wood, wall)) + at(0, -16, path(arch(52, 44), lamplight, edge(turquoise.dark, 4)) + at(0, 10, person({ shirt, skin: '#d89c68', hair: '#2c1c1c' }))) +
        rect(-50, -16, 100, 16, 0, '#fff', edge(cobalt.outline, 1.2)) + at(0, -8, spread(8, 100, index => path('M0-6l5 6-5 6-5-6z', index % 2 ? cobalt.base : yellow.dark))) + at(0, -68, blind(62, 12, turquoise, 7));
};

export const cantina = living(at(-16, 0,
    at(-118, -4, wing('#ff94b8', '#fff')) + walls(140, 132, 40, paint('#ffb45c')) + at(124, 0, wing('#ff94b8', '#8ad450') + onSide(50, 0, at(18, -36, pane(14, 22)))) + at(0, -132, gable(70, paint('#ffc878'))) +
    path(arch(64, 82), lamplight, edge(turquoise.outline, 10)) + path(arch(64, 82), 'none', edge(turquoise.base, 7)) + each([-1, 1], side => path(`M${side * 28} -12v-32q${side * -16} 0 ${side * -27}-12v44z`, wood.base, edge(wood.outline, 1.4))) +
    at(0, -100, spread(3, 120, () => pane(16, 18, lamplight, turquoise) + at(0, 2, flowerBox(26, '#ff8a1c')))) + at(-166, -44, climber) + at(84, -70, climber, 0.8) +
    rod('M-160-96v-34M186-104v-30', pine.base, wood.outline, 1) + garland([-160, -128], [-66, -140], 5, paper, 7) + garland([66, -140], [186, -132], 6, paper, 7) + rect(-40, -1, 80, 7, 2, terracotta.light, edge(terracotta.outline, 1.3))),
    [chillies, -68, -76, 'swing'], [chillies, 36, -76, 'swing'], [taco, -14, -158, 'hop', { size: 1.25 }]);

const adobe = (colour, options) => house({ wall: paint(colour), roof: wood, kind: 'flat', trim: turquoise, depth: 30, ...options });
const belfry = walls(34, 118, 16, ivory) + at(0, -88, path(arch(18, 24), '#7a5450')) + at(0, -40, pane(8, 16)) + path('M-16-120C-16-156 30-156 30-126z', ballOf(turquoise), edge(turquoise.outline, 1.5));
const bell = path('M-6 13q1-13 6-13t6 13z', gold.base, edge(gold.outline, 0.8)) + disc(0, 14, 2, gold.dark);
const player = (shirt, instrument) => person({ shirt, skin: '#d89c68', hair: '#2c1c1c', hat: brimmed('#ffd86a', 17) }) + instrument;
const guitar = rod('M-2-13l15-8', wood.dark, wood.outline, 0.1) + oval(-3, -12, 7, 5.5, '#f0a040', edge(wood.outline, 1)) + disc(-2, -13, 1.8, wood.outline);
const wheels = places => each(places, x => disc(x, -9, 10, red.base, edge(iron.dark, 2.4)) + disc(x, -9, 2.6, gold.base));

export const drawings = {
    cantina,
    adobe_sand: adobe('#f8cc94', { width: 84, floors: 1 }),
    adobe_rose: adobe('#ff9cb4', { width: 66 }),
    adobe_blue: adobe('#7cc4f0', { width: 60, floors: 1, trim: yellow }),
    adobe_sun: adobe('#ffd45c', { width: 92, kind: 'hipped', rise: 18, roof: terracotta, trim: rosa }),
    mission: living(at(-8, 0, at(-56, 0, belfry) + walls(80, 74, 20, ivory) + at(0, -74, gable(40, ivory)) + door(wood, 30, 46) + disc(0, -72, 10, '#7cc4f0', edge(terracotta.base, 3)) + at(56, 0, belfry)), [bell, -64, -106, 'toll'], [bell, 48, -106, 'toll', { late: 0.04 }]),
    band: living('', [player('#3b3458', guitar), -28, 0, 'play'], [player('#3b3458', path('M0-25l16-5v11z', gold.base, edge(gold.outline, 1))), 28, 0, 'play'], [player('#f2564a', guitar), 0, 7, 'play']),
    paper_flags: rod('M-80 0v-70M80 0v-70', pine.base, wood.outline, 1) + garland([-80, -68], [80, -68], 9, paper, 12),
    water_tower: rod('M-22 0l5-60M22 0l-5-60M-20-8l37-44M20-8l-37-44', wood.base, wood.outline, 1.6) + path('M-26-100v40q26 12 52 0v-40z', sideOf(pine), edge(wood.outline, 1.5)) + line('M-26-72q26 12 52 0M-26-88q26 12 52 0', iron.base, 2) + path('M-31-99L0-122l31 23Q0-87-31-99z', sideOf(red), edge(red.outline, 1.5)),
    train: living(line('M-150 2h270', wood.dark, 9, 'stroke-dasharray="5 9" stroke-linecap="butt"') + line('M-152 0h272', iron.light, 3) +
        at(-86, -12, walls(88, 38, 10, yellow) + at(0, -14, spread(4, 84, () => pane(11, 14))) + at(0, -38, walls(96, 6, 12, red))) + wheels([-112, -60]) + line('M-42-16h20', iron.base, 3) +
        rect(10, -48, 74, 32, 13, down(`${green.light}, ${green.dark}`), edge(green.outline, 1.6)) + line('M34-47v30M58-47v30', gold.base, 2.5) + path('M63-47l-7-26h24l-7 26z', sideOf(iron), edge(iron.outline, 1.4)) + path('M80-20l20 18H78z', red.base, edge(red.outline, 1.3)) +
        at(-4, -14, walls(40, 46, 8, red) + at(0, -22, pane(18, 15)) + at(0, -46, walls(48, 5, 10, iron))) + wheels([-6, 34, 62]), ...smoke(68, -76, 1.2)),
};

export const mesas = (places, colour, haze) => each(places, ([x, width, height]) =>
    at(x, horizon + 2, path('M-70 0L-48-36-44-94-36-100H6l4-14h26l6 20 4 58L72 0z', down(`${colour}, ${haze}`)) + path('M22-114h14l6 20 4 58L72 0H30z', '#6a3060', faint(0.14)) + line('M-44-72h87M-46-50h90', '#fff', 3, faint(0.16)), `${width / 100} ${height / 100}`));
export const flagstones = (index, random) => each(index % 2 ? [-14, 14] : [0], y => (random() < 0.7 ? rect(-9, y - 7, 18, 14, 5, random() < 0.5 ? '#ffffff80' : '#f4cc9c') : ''));
const maize = line('M0 0v-20M0-6l-6-6M0-10l6-6', '#5ca83c', 2.2) + oval(-2, -14, 2, 4, '#ffd84a');

export default {
    kitchen: 1,
    width: 2500,
    colours: { sky: '#38b0e0', haze: '#fff4e4', sea: '#2cb8d0', land: '#f6c07c', shade: '#b8502c', road: '#fff0d4' },
    distance: glow(1180, -400, 130, 130, '#fffbe0') + disc(1180, -400, 40, '#fffef4') + mesas([[260, 240, 52], [940, 300, 40], [1500, 180, 60], [2100, 340, 46]], '#dca8a8', '#f8dcc0') + mesas([[60, 160, 70], [520, 110, 64], [1230, 130, 58], [1800, 150, 72], [2400, 120, 60]], '#e08c6c', '#f8cc9c'),
    coast: [[0, -290, 0], [600, -282, 0], [1200, -294, 0], [1900, -282, 0], [2480, -290, 0]],
    road: [[-60, 130], [215, 185], [430, -70], [840, 242], [1260, -90], [1620, 230], [1980, -70], [2290, 150], [2500, 90]],
    levels: { count: 21, from: 215, to: 2360 },
    paving: flagstones,
    sign: [840, 50],
    ground: [
        terrace(130, -130, 190, 74, 52, '#f6c488', redRock), square(840, 40, 235, 106, '#fadcc0'), field(440, 270, 190, 104, '#d08c58', [at(0, 0, agave, 0.5)], 27), square(1265, 200, 130, 68, '#fadcc0'),
        terrace(1620, -110, 200, 66, 40, '#f6c488', redRock), field(1980, 300, 230, 100, '#b87848', [maize], 16), terrace(2270, -170, 150, 50, 46, '#f6c488', redRock), terrace(820, 440, 240, 60, 60, '#f6c488', redRock),
        river([[2490, -226], [2460, -90], [2500, 90], [2550, 270], [2490, 440], [2520, 580]], '#c8d478'),
    ],
    figures: [['singer', 1354, 234], ['cat', 1776, 268]],
    things: [
        ['cantina', 846, 14, { isLandmark: true }], ['table_rosa', 700, 84, { size: 0.9 }], ['band', 984, 58, { size: 0.9 }], ['butte_tall', 90, -130], ['butte_wide', 220, -112, { size: 0.7 }], ['saguaro', 10, -90], ['adobe_sand', 180, 70], ['donkey', 270, 40], ['adobe_rose', 590, -140], ['adobe_blue', 500, -160],
        ['adobe_sun', 1110, -130], ['adobe_sand', 1230, -180], ['adobe_rose', 1350, -164], ['water_tower', 440, 160], ['paper_flags', 1265, 130, { shadow: 0 }], ['fountain', 1265, 214], ['stall_chillies', 1175, 200], ['adobe_blue', 1110, 350],
        ['mission', 1620, -100], ['adobe_rose', 1490, -90], ['adobe_sun', 1750, -86], ['stall_melons', 1580, 80], ['family', 1660, 100], ['train', 2004, 186, { size: 0.85 }], ['butte_wide', 2270, -166], ['butte_tall', 1960, -170, { size: 0.9 }], ['donkey', 2280, 30], ['adobe_sand', 2240, 330],
        ['butte_wide', 820, 460], ['waterfall', 2490, -190, { shadow: 0 }], ['bridge', 2500, 90, { shadow: 0 }], ['balloon', 400, -282, { motion: 'hover', isAloft: true }], ['birds', 1420, -290, { motion: 'cross', isAloft: true }],
        ['cloud', 700, -390, { motion: 'drift', isAloft: true, size: 1.4 }], ['cloud', 1900, -420, { isAloft: true, size: 1.6 }],
    ],
    trees: { density: 0.07, kinds: ['saguaro', 'saguaro_young', 'saguaro', 'tree_jacaranda'] },
    shrubs: { density: 0.09, kinds: ['prickly_pear', 'rocks', 'agave', 'bush_dry'] },
    specks: [pebble('#e8986c'), tuft('#b8a048'), line('M-14 0q7-5 14 0t14 0', '#dc9858', 1.6), daisy('#ff8a3c'), line('M-14 0q7-5 14 0t14 0', '#ffd8a4', 1.8), tuft('#a0a850'), daisy('#f45cb0')],
};
