// The diner's beach road and its fair, at sunset.
import {
    at, ballOf, disc, down, each, edge, faint, gleam, glow, line, living, materials, oval, path, placed, polar, rect, rod, sideOf, star, times,
} from '../../../../../art/drawing/index.mjs';
import { horizon, lake, lawn, range, river, square } from '../../../../../art/world_ground.mjs';
import { arch, blind, festive, flag, glass, house, lamplight, onSide, paint, pane, roofs, spread, walls } from '../../base/drawings/masonry.mjs';
import { pebble, tuft } from '../../base/drawings/nature.mjs';
import { car, person, smoke } from '../../base/drawings/props.mjs';

const { blue, china, gold, iron, ivory, navy, orange, pink, pine, red, steel, straw, teal, wood, yellow } = materials;
const mint = paint('#8fe8d0');

const bun = path('M-60-2C-60-56 60-56 60-2Q0 8-60-2z', ballOf(paint('#f4a840')), edge('#8c4a14', 2)) + gleam('M-44-18q8-14 26-18', 4) +
    placed(oval(0, 0, 3.6, 1.8, '#fff6dc'), [[-20, -20, 1, -20], [0, -32], [6, -14], [24, -26, 1, 20], [38, -13, 1, 30], [-36, -9, 1, -30]]);
const burger = living(
    path('M-58-22h116q2 22-22 22h-72q-24 0-22-22z', down('#f8bc60, #dc8830'), edge('#8c4a14', 2)) + rect(-63, -40, 126, 22, 11, down('#96502c, #5c2a14'), edge('#3c1a0c', 2)) +
    path('M-60-44h120l-8 12-16-3-16 15-20-15-26 10-12-11z', '#ffd23f', edge('#b87408', 1.6)) + rect(-57, -53, 114, 11, 5, red.base, edge(red.outline, 1.6)) +
    path(`M-66-58h132q2 12-11 9${'q-7 9-14 1-4-4-8-1'.repeat(5)}q-13 3-11-9z`, '#8fdc3c', edge('#357c1c', 1.6)),
    [bun, 0, -60, 'follow']);
const shake = rod('M4-60l8-26 10-2', '#ff5c6c', red.outline, 2) + disc(0, -58, 15, ballOf(china), edge('#a898b8', 1.4)) + disc(-2, -76, 5, ballOf(red)) + path('M-19-54h38L12 0h-24z', sideOf(pink), edge(pink.outline, 1.7)) + gleam('M-11-46l4 38');
const fries = each([-14, 14, -7, 7, 0], x => at(x * 0.6, -20, rect(-3.5, -42 + Math.abs(x) / 2, 7, 44, 1.5, '#ffdc5a', edge('#b87408', 1.2)), 1, x)) + path('M-22-40Q0-24 22-40L16 0h-32z', sideOf(red), edge(red.outline, 1.7)) + at(0, -16, path(star(5, 9, 4, 1), '#fff'));
const neon = (course, colour) => line(course, colour, 9, faint(0.35)) + line(course, colour, 4) + line(course, '#fff', 1.4);
const booth = shirt => rect(-22, -74, 44, 38, 8, lamplight, edge(steel.outline, 2)) + at(0, -27, person({ shirt }), 0.95) + rect(-23, -37, 46, 13, 0, red.base) + gleam('M-16-56l10-12', 2.5);

const signStar = glow(0, 0, 56, 56, '#ffb0d0') + path(star(5, 42, 22, 4), down('#fff0a0, #ffb82e'), edge(red.dark, 4)) + times(5, index => disc(...polar(27, index * 72), 3, '#fff'));
export const diner = living(at(-10, 0,
    at(-186, -8, rod('M0 0v-150', steel.base, steel.outline, 4) + neon('M-22-118h40l-9-9m9 9l-9 9', '#ff5ca8')) +
    walls(290, 96, 44, mint) + onSide(145, 0, rect(8, -74, 28, 36, 5, lamplight, edge(steel.outline, 1.6)) + rect(0, -36, 44, 20, 0, red.dark)) + rect(-145, -37, 290, 21, 0, red.base) +
    each([[-112, '#4aa8f2'], [-62, '#ff7a9a'], [62, '#ffd23f'], [112, '#8ad450']], ([x, shirt]) => at(x, 0, booth(shirt))) + gleam('M-144-30h288M-144-23h288', 1.8, 0.9) +
    rect(-145, -16, 290, 16, 0, '#fff', edge(iron.base, 1.4)) + times(36, index => rect(-144 + index * 8, index % 2 ? -16 : -8, 8, 8, 0, iron.base)) +
    at(0, -88, walls(306, 20, 48, steel)) + neon('M-148-98h296', '#ff5ca8') + placed(shake, [[-92, -118, 0.95, -6]]) + placed(fries, [[132, -120, 1.05, 7]]) +
    at(14, -116, walls(110, 18, 22, red)) +
    path(arch(72, 126), sideOf(steel), edge(steel.outline, 2)) + neon('M-28-6v-84a28 28 0 0 1 56 0v84', '#30e0e8') + rect(-20, -66, 40, 66, 4, red.base, edge(red.outline, 1.6)) + line('M0-66V0', red.outline, 1.4) +
    each([-10, 10], x => disc(x, -44, 6, '#fff2b0', edge(steel.base, 2))) + disc(0, -92, 14, '#fff', edge(red.base, 3)) + line('M0-101v9l6 4', iron.base, 2) + rect(-40, -1, 80, 7, 2, steel.base, edge(steel.outline, 1.3))),
    [signStar, -196, -184, 'swing', { turn: -10 }], [burger, 14, -140, 'hop', { size: 1.18 }], ...smoke(-52, -186, 0.9), ...smoke(78, -190, 0.9));

const wheelRadius = 104;
const spoke = index => line(`M0 0L${polar(wheelRadius, index * 22.5)}`, index % 2 ? '#ffd9e8' : '#fff', index % 2 ? 1.6 : 3.4);
const cabin = colours => line('M0 0v7', iron.base, 2) + rect(-12, 10, 24, 14, 2, '#fff2b0', edge(colours.outline, 1.3)) + path('M-15 12Q0-2 15 12zM-15 21h30q0 13-10 13h-10q-10 0-10-13z', colours.base, edge(colours.outline, 1.4));
const wheel = living(
    times(16, spoke) + each([wheelRadius, 62], radius => disc(0, 0, radius, 'none', edge(pink.outline, 8)) + disc(0, 0, radius, 'none', edge('#ff8fb8', 5))) +
        times(24, index => disc(...polar(wheelRadius, index * 15), 2.4, '#fff8c0')) + path(star(8, 22, 13), ballOf(gold), edge(gold.outline, 1.5)),
    ...[red, teal, yellow, blue, red, teal, yellow, blue].map((colours, index) => [cabin(colours), ...polar(wheelRadius, index * 45), 'turnBack']));
const cone = (radius, height, colour, count = 8) => {
    const gore = index => {
        const [x, width] = [((2 * index) / count - 1) * radius, (2 * radius) / count];
        return path(`M0 ${-height}Q${x * 0.3} ${-height * 0.35} ${x} 0q${width / 2} 14 ${width} 0Q${(x + width) * 0.3} ${-height * 0.35} 0 ${-height}z`, index % 2 ? '#fff6e8' : colour.base, edge(colour.outline, 1.2));
    };
    return living(times(count, gore) + path(`M0 ${-height}Q${radius * 0.3} ${-height * 0.35} ${radius} 0H${radius / 2}z`, colour.outline, faint(0.15)), [flag('#ffd23f'), 0, -height]);
};
const horse = colour => rod('M0 14v-56', gold.base, gold.outline, 0.2) + rod('M-7-4l-4 9M7-4l4 9M-7-8l-4-10-5 3', colour, '#8a6a88', 2.2) + oval(0, -7, 10, 5.5, colour, edge('#8a6a88', 1.2)) + rect(-3, -13, 7, 6, 2, red.base);
const hut = colours => house({ width: 40, floors: 1, depth: 22, rise: 17, kind: 'gabled', wall: colours, roof: ivory, ground: spread(4, 40, () => rect(-2, -40, 4, 39, 0, '#ffffffa0')) + rect(-8, -27, 16, 27, 2, colours.dark, edge(colours.outline, 1.2)) });
const board = colours => path('M-6 0C-13-24-8-48 0-58 8-48 13-24 6 0z', sideOf(colours), edge(colours.outline, 1.4)) + gleam('M0-54V-2', 2.4, 0.9);

export const drawings = {
    diner,
    wheel: living(rod('M-58-4L0-146 58-4M-38-52h76', '#b9a4f4', navy.dark, 7) + at(-8, 4, walls(140, 12, 18, pink)), [wheel, 0, -146, 'turn']),
    big_top: living(path('M-66-50V0Q0 18 66 0v-50z', sideOf(ivory), edge(red.outline, 1.5)) + each([-56, -32, 32, 56], x => rect(x - 6, -50, 12, 58 - Math.abs(x) / 9, 0, red.base)) + path('M-20 9Q-4-14 0-42 4-14 20 9z', '#58244c'), [cone(76, 66, red), 0, -50]),
    carousel: living(oval(0, 0, 60, 16, teal.dark, edge(teal.outline, 1.5)) + oval(0, -7, 60, 16, '#ffe8b8', edge(teal.outline, 1.5)) + rect(-11, -66, 22, 60, 4, sideOf(pink), edge(pink.outline, 1.3)) ,
        [horse('#fff'), -38, -20, 'gallop'], [horse('#ffe0a0'), 38, -22, 'gallop', { late: 0.17 }], [horse('#fff'), 2, -12, 'gallop', { late: 0.33 }], [cone(66, 40, teal), 0, -64]),
    huts: each([red, teal, yellow, blue], (colours, index) => at(index * 56 - 84, index * 2, hut(colours))),
    surfboards: at(-17, 0, board(orange), 1, -10) + at(17, 0, board(teal), 0.9, 11) + at(0, 2, board(pink)),
    lifeguard: rod('M-20 0l4-40M20 0l-4-40M-19-6l35-28M19-6l-35-28', '#fff', '#9a7a68', 1.5) + at(-5, -38, walls(42, 32, 14, red) + at(0, -12, pane(26, 13)) + at(0, -32, roofs.hipped(42, 14, 14, yellow))) + disc(-22, -38, 7, 'none', edge('#fff', 5)) + disc(-22, -38, 7, 'none', edge(red.base, 5), 'stroke-dasharray="5.5 5.5" stroke-linecap="butt"'),
    motel: house({ width: 140, kind: 'hipped', rise: 18, wall: paint('#ffb4c4'), roof: teal, trim: teal, opening: pane(18, 15, lamplight) }),
    beach_bar: living(rod('M-30 0v-50M30 0v-50', pine.base, wood.outline, 2) + at(-4, 0, walls(64, 20, 10, wood)) + spread(4, 56, index => rect(-3, -31, 6, 9, 1, festive[index])) +
        path(`M0-90L50-50${'l-6 6-6.5-6'.repeat(8)}z`, sideOf(straw), edge(straw.outline, 1.5)) + line('M0-86l-24 34M0-86l-6 36M0-86l12 36M0-86l30 34', straw.dark, 1.1),
        [person({ shirt: '#ff9a2e', skin: '#b87848', hair: '#2c1c1c' }), 0, -13, 'serve', { size: 0.9, isBehind: true }]),
    ice_van: living(rect(-46, -52, 88, 44, 10, down('#fffdf6 .5, #ffa8c4 .5'), edge(pink.outline, 1.6)) + rect(22, -46, 17, 16, 4, glass, edge(pink.outline, 1.2)) + rect(-36, -44, 48, 17, 2, lamplight) + at(-12, -50, blind(46, 6, teal, 7)) +
        each([-26, 24], x => disc(x, -7, 8, iron.dark) + disc(x, -7, 4, '#fff')), [path('M-9-19H9L0 0z', pine.base, edge(wood.outline, 1.2)) + disc(0, -26, 11, ballOf(pink), edge(pink.outline, 1.2)), -2, -51, 'swing']),
    sandcastle: living(each([[-16, 20], [16, 20], [0, 32]], ([x, height]) => path(`M${x - 10} 0l2 ${-height}h4v4h2v-4h4v4h2v-4h4l2 ${height}z`, sideOf(straw), edge(straw.outline, 1.2))), [flag('#f2564a'), 0, -30, '', { size: 0.6 }], [person({ shirt: '#ff7a9a' }), 38, 2, 'skip', { size: 0.7 }]),
    car_red: car(red),
    car_teal: car(teal),
};

const starfish = path(star(5, 6.5, 2.8, 1), '#ff8a6a', edge('#c8503c', 0.8));
const grass = '#8fd060';

export default {
    kitchen: 2,
    width: 2950,
    colours: { sky: '#9a74dc', haze: '#ffc490', sea: '#4a9ce0', land: '#fddc98', shade: '#d07838', road: '#b4a8c4' },
    distance: glow(1130, horizon - 10, 260, 150, '#fff0b0') + disc(1130, horizon - 8, 58, down('#fffbe0, #ffd060')) + range([[1700, 0], [1860, 40], [1980, 20], [2100, 0]], '#a878b8', '#e8a8a8') + range([[150, 0], [260, 26], [400, 0]], '#a890c8', '#e8b8b0'),
    onSea: times(9, row => rect(1130 - 62 + row * 4 + (row % 2) * 14, horizon + 4 + row * 11, 110 - row * 8, 4, 2, '#ffe8a8', faint(0.85 - row * 0.07))),
    coast: [[160, -180, 30], [560, -150, 30], [860, -170, 30], [1150, -105, 30], [1480, -170, 30], [1800, -196, 30], [2150, -120, 30], [2500, -190, 26], [2900, -230, 14]],
    road: [[0, 60], [110, 60], [520, 240], [930, -50], [1260, 130], [1480, 40], [1800, 245], [2160, -30], [2480, 215], [2740, -40], [2950, -40]],
    levels: { count: 25, from: 150, to: 2800 },
    paving: index => (index % 3 ? '' : rect(-11, -2, 22, 4, 2, '#fff2a8')) + each([-22, 21], y => rect(-9, y, 18, 1.6, 0, '#ffffffb0')),
    sign: [512, 48],
    ground: [
        lawn(230, 300, 150, 74, grass), lawn(520, -30, 290, 96, grass), lawn(2480, -20, 150, 100, grass), lawn(2830, 190, 170, 150, grass), lawn(1520, 330, 150, 62, grass), lawn(1800, -40, 260, 110, grass),
        square(530, 44, 225, 92, '#e8d4e0'), square(1800, 50, 190, 92, '#ffd8c8'), lake(1000, 430, 330, 190, { bank: '#fff0c8' }), lake(2170, 420, 230, 160, { bank: '#fff0c8' }),
        river([[2930, -252], [2975, -160], [2950, -30], [2990, 170], [2930, 380], [2960, 580]]),
    ],
    figures: [['waiter', 1512, 250]],
    things: [
        ['diner', 530, 12, { isLandmark: true }], ['car_red', 372, 78], ['car_teal', 664, 40, { size: 0.9 }], ['palm_left', 765, -62], ['palm_right', 250, -60], ['huts', 1250, -20], ['surfboards', 1400, -50],
        ['lifeguard', 1040, -88], ['lounge_red', 900, 150], ['lounge_teal', 1010, 186], ['sandcastle', 940, 80], ['lounge_teal', 1490, -100], ['beach_bar', 1440, 230], ['couple', 1370, 246],
        ['sailboat_blue', 1060, 340, { motion: 'rock', shadow: 0 }], ['rowboat', 880, 318, { shadow: 0 }], ['rocks', 1120, 470, { shadow: 0 }], ['sailboat_red', 900, 490, { shadow: 0 }], ['whale', 1250, -196, { shadow: 0 }],
        ['wheel', 1800, 10, { shadow: 0.65 }],
        ['big_top', 1620, -56], ['carousel', 1975, -62], ['ice_van', 1880, 104], ['family', 1785, 112], ['couple', 1712, 76],
        ['lounge_red', 2110, 200], ['surfboards', 2220, 170], ['lifeguard', 2160, 136], ['sailboat_red', 2190, 350, { motion: 'rock', shadow: 0 }], ['motel', 2470, -30], ['car_red', 2480, 50], ['table_red', 2480, 124, { size: 0.9 }],
        ['huts', 2640, -128, { size: 0.9 }], ['sailboat_red', 2130, -190, { motion: 'rock', shadow: 0 }], ['pier', 2200, -108, { shadow: 0 }], ['gulls', 960, -230, { motion: 'cross', isAloft: true }],
        ['ice_van', 250, 300], ['family', 330, 318], ['bridge_wood', 2950, -40, { shadow: 0 }], ['cloud_pink', 760, -304, { isAloft: true, size: 1.1 }], ['cloud_pink', 1420, -410, { motion: 'drift', isAloft: true, size: 1.8 }],
        ['cloud_pink', 2350, -306, { isAloft: true, size: 1.1 }], ['cloud_pink', 300, -440, { isAloft: true, size: 1.4 }],
    ],
    trees: { density: 0.13, kinds: ['palm_left', 'palm_right'] },
    shrubs: { density: 0.06, kinds: ['bush_roses', 'rocks', 'bush', 'palm_left', 'bush', 'palm_right'] },
    specks: [line('M-14 0q7-5 14 0t14 0', '#e8b870', 1.6), starfish, line('M-14 0q7-5 14 0t14 0', '#fff0c8', 1.8), tuft('#b0b858'), pebble('#fff4ec'), line('M-10 0q7-4 14 0', '#e8b870', 1.6), tuft('#c8b460')],
};
