// People, vehicles and street furniture that several districts share, each with its foot at 0,0.
import {
    at, ballOf, clip, cylinder, disc, down, each, edge, faint, flat, gleam, glow, group, line, living, materials, oval, path, placed, rect, rod, sideOf, times,
} from '../../../../../art/drawing/index.mjs';
import { blind, face, flag, garland, glass, paint, pennant, spread, stone, walls } from './masonry.mjs';
import { wake } from './nature.mjs';

const { blue, china, iron, ivory, red, wood, pine, yellow } = materials;

export function person({ shirt, hair = '#6b3c22', skin = '#ffcfa4', hat = '' }) {
    const { base, outline } = paint(shirt);
    return (
        line('M-3-9V-1M3-9V-1', '#4a4470', 3.6) + rod('M-6-20l-3 8M6-20l3 8', skin, paint(skin).outline, 0.4) +
        path('M-7-8Q-8-24 0-24T7-8z', down(`${paint(shirt).light}, ${base} .5`), edge(outline, 1.1)) + disc(0, -30, 7.6, skin, edge(paint(skin).outline, 1.1)) +
        path('M-8-29C-10-42 10-42 8-29Q5-35-1-34-6-33-8-29z', hair) + disc(-2.8, -29.5, 1, '#38202c') + disc(2.8, -29.5, 1, '#38202c') + line('M-1.6-26q1.6 1.4 3.2 0', '#a8443c', 0.9) + hat
    );
}

export const brimmed = (colour, width = 12) => oval(0, -35, width, 3.6, colour, edge(paint(colour).outline, 1)) + path('M-5-36q1-9 5-9t5 9z', colour, edge(paint(colour).outline, 1)) + line('M-5-37h10', '#e8432e', 1.8);
export const couple = living('', [person({ shirt: '#4aa8f2', skin: '#c88a5c', hair: '#2c1c1c' }), -9, 0, 'talk'], [person({ shirt: '#ff7a9a', hair: '#f0b840' }), 10, 2, 'listen', { size: 0.95 }]);
const toyBalloon = line('M0 0Q8-26 4-48', '#fff', 1.2) + oval(4, -58, 10, 12, ballOf(red), edge(red.outline, 1.4));
export const family = living('',
    [person({ shirt: '#ffd23f', hat: brimmed('#fbe3a2') }), -8, 0, 'talk'],
    [living(person({ shirt: '#35b0b6', hair: '#c8582c' }), [toyBalloon, 9, -13, 'swing', { isBehind: true }]), 12, 2, 'skip', { size: 0.72 }]);

export function parasol({ base, outline }) {
    const dome = 'M-30-42Q-22-64 0-65 22-64 30-42 22-37 15-40 8-35 0-39-8-35-15-40-22-37-30-42z';
    return rod('M0 0v-66', '#fff', '#8a7a70', 0.6) + path(dome, base) + group(path('M0-66Q-14-58-16-36h10Q-6-56 0-66 6-56 6-36h10Q14-58 0-66z', '#fffaf0') + path('M4-66Q22-56 20-34h14v-30z', outline, faint(0.2)), clip(path(dome, '#000'))) + path(dome, 'none', edge(outline, 1.4));
}

export const cafeTable = (colours, shirt) => living(
    at(0, 2, parasol(colours), 1.05) + at(0, -13, cylinder({ radius: 15, height: 6, material: china })) + flat(-5, -13, 4.5, '#f4c060') + flat(7, -14, 3, '#ff8a8a'),
    [person({ shirt }), -21, -2, 'talk', { size: 0.85, isBehind: true }], [person({ shirt: '#b19cf8', hair: '#2c1c1c', skin: '#e0a474' }), 21, -2, 'listen', { size: 0.85, isBehind: true }]);

export const lounge = (colours, towel) => face([[4, 8], [14, -8], [52, -8], [44, 8]], towel, paint(towel).outline) + line('M14 7l9-14M36 7l8-14', '#fff', 3) + at(0, 0, parasol(colours), 1, -9);

export const stall = (colours, goods) => living(
    rod('M-28 0v-52M28 0v-52', pine.base, wood.outline, 1.5) + at(-3, 0, walls(58, 19, 9, pine)) +
    spread(3, 56, index => placed(disc(0, 0, 3.8, ballOf(goods[index]), edge(goods[index].outline, 0.8)), [[-5, -21], [5, -21], [0, -20], [-2, -26], [3, -26]])) + at(0, -68, blind(58, 16, colours, 7)),
    [person({ shirt: '#fff' }), 2, -14, 'serve', { size: 0.85, isBehind: true }]);

const jets = each([1, -1], side => at(0, 0, line('M0 0C0-34 24-28 27 32M0 0C2-20 12-18 13 0', '#c8f4ff', 3) + gleam('M0-4C0-34 23-28 26 20', 1.1, 1), `${side} 1`));
const drop = disc(0, 0, 2.4, '#e8fbff', edge('#8ad8f4', 0.8));
export const fountain = living(
    at(0, -14, cylinder({ radius: 42, height: 11, material: stone }) + flat(0, 0, 35, down('#2c9cd8, #8ae4f4'), edge(stone.dark, 1.5)) + flat(0, 1, 20, 'none', edge('#ffffff90', 1.4))) +
    rect(-5, -46, 10, 33, 4, sideOf(stone), edge(stone.outline, 1.3)) + at(0, -48, cylinder({ radius: 18, foot: 8, height: 8, material: stone, top: '#8ae4f4' })),
    [jets, 0, -50, 'spurt'], [drop, 0, -56, 'splash'], [drop, 0, -56, 'splash', { size: '-1 1', late: 0.45 }]);

export const streetLamp =
    glow(0, -56, 18, 18, '#fff0a0') + rod('M0 0v-48M-4 0h8', iron.light, iron.outline, 1) + path('M-4-48l-3-13h14l-3 13z', '#fff2a8', edge(iron.outline, 1.3)) + path('M-9-61l9-7 9 7z', iron.base);
export const bench = rod('M-16 0v-20M16 0v-20', iron.light, iron.outline, 0.2) + rod('M-19-20h38M-19-14h38M-21-7h42', pine.base, wood.outline, 1.6);
export const fence = rod('M-44-7h88M-44-15h88', ivory.base, ivory.outline, 0.6) + spread(6, 96, () => path('M-3 0v-19l3-4 3 4V0z', '#fffdf6', edge(ivory.outline, 1.1)));
export const bunting = rod('M-70 0v-66M70 0v-66', pine.base, wood.outline, 1) + garland([-70, -64], [70, -64], 9, pennant);
export const barrels = placed(at(0, -22, cylinder({ radius: 10, height: 19, material: wood, top: pine.base })) + line('M-10-15q10 8 20 0M-10-7q10 8 20 0', iron.base, 1.5), [[9, -4], [-9, 0]]);

export const sailboat = ({ base, outline }) =>
    wake(42) + rod('M0-10v-72', wood.light, wood.outline, 0.6) + path('M3-80Q30-52 32-19H3z', down('#fff, #e4ecf8'), edge(china.outline, 1.3)) + path('M3-46h22l4 11H3z', base) +
    path('M-3-72Q-22-46-30-19h27z', '#fff6e0', edge(ivory.outline, 1.3)) + path('M-36-15h72Q30 1 20 1h-42Q-32-2-36-15z', base, edge(outline, 1.5)) + gleam('M-32-11h64', 2, 0.9);
export const rowboat = ({ base, outline }) =>
    wake(32) + oval(0, -10, 27, 7, wood.dark, edge(outline, 1.3)) + at(2, 0, person({ shirt: '#ff9a2e', hat: brimmed('#fbe3a2') }), 0.8) + path('M-27-10Q0 0 27-10 24 2 12 2h-24Q-24 2-27-10z', base, edge(outline, 1.3)) + line('M-4-14L-34-34v30', '#6b4a3a', 1);

const puff = each(['#a8b0cc', '#fff'], (colour, index) => each([[0, 0, 10], [-9, 4, 7], [9, 5, 6]], ([x, y, r]) => disc(x, y + 2 - index * 2, r, colour)));
// Puffs by turns, as parts of what smokes or steams.
export const smoke = (x, y, size = 1) => [0, 0.25, 0.5].map(late => [puff, x, y, 'puff', { late, size, isBehind: true }]);

export const steamer = living(
    wake(118) + placed(rect(-10, -40, 20, 40, 3, sideOf(red), edge(red.outline, 1.5)) + rect(-10, -40, 20, 9, 2, iron.base), [[-24, -76, 1, -6], [14, -76, 1, -6]]) +
    at(-8, -58, walls(92, 22, 10, china)) + at(-8, -32, walls(146, 27, 12, china)) + at(-8, -70, spread(5, 84, () => rect(-5, -4, 10, 9, 2, glass))) + at(-8, -48, spread(8, 136, () => disc(0, 0, 4.4, '#ffe27a', edge(china.outline, 1.2)))) +
    path('M-104-36H76l36-10Q104-10 84 2H-88Q-102-12-104-36z', down('#4a78d8, #23469e'), edge('#182e6e', 1.8)) + line('M-100-29H78l28-8', '#fff', 3) + line('M-88-2H86', red.base, 5) +
    garland([18, -114], [108, -48], 7, index => at(0, 0, pennant(index), 0.7), 6),
    [flag('#ffd23f'), -96, -36], ...smoke(-30, -116, 1.2), ...smoke(8, -116, 1.2));

// It runs from the shore out to sea.
export const pier =
    each([[18, 0], [32, -26], [46, -52]], ([x, y]) => at(x, y, rod('M0 0v11', wood.dark, wood.outline, 3))) + face([[-24, 0], [14, -58], [48, -58], [20, 0]], pine.base, wood.outline) +
    times(8, index => line(`M${index * 4.2 - 20} ${-6.5 * (index + 1)}h${43 - index}`, pine.dark, 1)) + rect(-24, 0, 44, 5, 1, wood.base, edge(wood.outline, 1.2)) +
    each([[-21, 2], [18, 2], [-3, -28], [33, -28], [15, -56], [46, -56]], ([x, y]) => at(x, y, rod('M0 0v-9', pine.light, wood.outline, 1.6)));
// A stage that runs into the sea at the left.
export const landing =
    spread(4, 170, () => rod('M-26 0v16', wood.dark, wood.outline, 3)) + face([[-112, 4], [-100, -24], [66, -24], [58, 4]], pine.base, wood.outline) +
    times(13, index => line(`M${index * 12.8 - 98} 3l9-26`, pine.dark, 1)) + rect(-112, 4, 170, 6, 1, wood.base, edge(wood.outline, 1.2)) +
    each([[-109, 5], [-52, 5], [4, 5], [-97, -24], [-46, -24], [6, -24]], ([x, y]) => at(x, y, rod('M0 0v-12', pine.light, wood.outline, 2.2))) + line('M-109-5q28 9 57 0 28 9 56 0M-97-34q25 8 51 0 26 8 52 0', '#fff6e0', 1.8);

export function balloon({ base, outline }) {
    const skin = 'M-9-24C-20-40-36-52-36-74a36 36 0 0 1 72 0C36-52 20-40 9-24z';
    return line('M-8-24l2 14M8-24l-2 14', wood.outline, 1) + rect(-8, -11, 16, 11, 3, pine.base, edge(wood.outline, 1.2)) + path(skin, base) +
        group(oval(0, -68, 24, 46, '#fff6e0') + oval(0, -68, 10, 46, yellow.base) + path('M14-112C44-80 24-44 0-22h40v-90z', outline, faint(0.22)), clip(path(skin, '#000'))) + path(skin, 'none', edge(outline, 1.5)) + gleam('M-27-82q4-14 16-20');
}

// The road runs through it along y = 0, and shows between its two parapets.
export function bridge({ light, base, dark, outline }) {
    const posts = y => spread(5, 230, index => at(0, y - [0, 9, 12, 9, 0][index], rect(-6, -17, 12, 22, 2.5, down(`${light}, ${base}`), edge(outline, 1.4)) + disc(0, -20, 5, light, edge(outline, 1.3))));
    const rail = y => rod(`M-92 ${y - 8}Q0 ${y - 32} 92 ${y - 8}`, light, outline, 6);
    return (
        path('M-100-28Q0-54 100-28V30H-100z', down('#f4dcb0, #fff0cf')) + spread(13, 200, index => line(`M0 ${-30 - 10 * Math.sin(index / 3.8)}V30`, '#d9b482', 1.2)) + rail(-28) + posts(-28) +
        path('M-56 72Q0 18 56 72z', '#1c3c78', faint(0.4)) + path('M-100 26Q0 2 100 26V62L56 70Q46 38 0 38T-56 70L-100 62z', down(`${base}, ${dark}`), edge(outline, 1.7)) +
        line('M-60 66Q-48 33 0 33T60 66', light, 5, 'stroke-dasharray="9 3" stroke-linecap="butt"') + rail(32) + posts(32)
    );
}

export const car = ({ light, base, dark, outline }) =>
    path('M-20-22l7-13h26l11 13z', glass, edge(outline, 1.5)) + line('M-13-35h26M1-35v13', '#fff', 2.6) +
    path('M-42-8l-3-20 16 6h58q14 2 14 14z', down(`${light}, ${base} .4, ${dark}`), edge(outline, 1.5)) + path('M-40-19l44 3-42 4z', '#fff') + rod('M-44-7h88', china.base, china.outline, 0.6) + disc(39, -16, 2.6, '#fff6b0') +
    each([-24, 25], x => disc(x, -6, 8, iron.dark) + disc(x, -6, 4.4, '#fff', edge(china.dark, 1.4)));

export const lighthouse = (() => {
    const tower = 'M-26 0L-16-118h32L26 0Q0 11-26 0z';
    return (
        path(tower, sideOf(china)) + group(each([-22, -72], y => path(`M-28 ${y}q28 11 56 0v-24q-28 11-56 0z`, sideOf(red))), clip(path(tower, '#000'))) + path(tower, 'none', edge(red.outline, 1.6)) +
        rect(-6, -14, 12, 19, 5, blue.dark) + rect(-3, -62, 6, 10, 3, blue.dark) + at(0, -122, cylinder({ radius: 23, height: 5, material: iron })) + glow(0, -138, 40, 30, '#fff6b0') +
        rect(-12, -148, 24, 27, 3, '#ffe880', edge(iron.base, 1.8)) + line('M-4-148v26M4-148v26', iron.base, 1.2) + path('M-17-147Q-12-164 0-167 12-164 17-147z', sideOf(red), edge(red.outline, 1.5)) + disc(0, -169, 3, yellow.base)
    );
})();
