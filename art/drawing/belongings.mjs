// What people wear, carry and hang up, and flowers: each thing is drawn around its middle, and is about 100 across.
import {
    across, at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, placed, polar, rect, rod, round, sideOf, solid, times,
} from './screens.mjs';
import { tulip } from './tokens.mjs';
import { basket, crown, goldStar } from './treasure.mjs';
import { balloon } from './wares.mjs';

const { blue, china, gold, green, navy, orange, pine, pink, red, steel, straw, wood, yellow } = materials;
const ink = '#3a1c1c';

export const hibiscus =
    times(5, index => at(0, 0, path('M0-2C-22-10-28-34-14-46-6-50 6-50 14-46 28-34 22-10 0-2z', down('#ffa0c0, #ff4c84 .6, #c81c58'), edge('#860f3a', 3)) + line('M0-10V-38M-4-14-11-34M4-14 11-34', '#c81c58', 2.4, faint(0.7)), 1, index * 72)) + disc(0, 0, 9, '#a8103c') +
    rod('M0 0 17-24', '#ffe27a', '#b8780c', 4) + placed(disc(0, 0, 3, '#ffd23f', edge('#b8780c', 1.2)), [[12, -26], [19, -29], [23, -23], [17, -19], [11, -18]]);

const wrapping = solid('M-34 0 0 48 34 0Q16 10 0 4-16 10-34 0z', china, 3);
export const bouquet =
    placed(tulip(pink), [[-24, -6, 0.72, -30], [24, -6, 0.72, 30]]) + placed(tulip(yellow), [[-9, -14, 0.76, -10]]) + placed(tulip(red), [[11, -14, 0.76, 12]]) + placed(disc(0, 0, 5, '#fff', edge('#b8a0c0', 1.6)) + disc(0, 0, 2, '#ffd23f'), [[-32, -10], [0, -8], [32, -10], [-16, -2], [17, -2]]) +
    wrapping + line('M-14 6 0 44M14 6 0 44', china.dark, 2.6) + at(0, 30, solid('M0 0-16-9-14 9zM0 0 16-9 14 9z', pink, 2.6) + disc(0, 0, 5, pink.base, edge(pink.outline, 2)));

export const knife = at(0, 0, rect(-10, 8, 20, 42, 7, sideOf(wood), edge(wood.outline, 3.2)) + placed(disc(0, 0, 2.6, gold.light, edge(wood.outline, 1.2)), [[0, 20], [0, 38]]) + rect(-11, 2, 22, 9, 2, faceOf(gold), edge(gold.outline, 2.6)) +
    solid('M-10 2V-34Q-10-52 14-52 26-20 20 2z', steel, 3.2, ({ light, base, dark }) => across(`${dark}, ${light} .3, ${base}`)) + line('M14-46Q22-22 16-2', '#fff', 3.4, faint(0.9)), 1, 34);

const scale = (x, y) => path(`M${x - 7} ${y}a7 7 0 0 0 14 0`, 'none', edge('#fff', 2.4));
const carp = ({ light, base, dark, outline }) =>
    path('M-44-12H24Q40-18 50-14 42 0 50 14 40 18 24 12H-44Q-50 0-44-12z', down(`${light}, ${base} .5, ${dark}`), edge(outline, 3)) + oval(-44, 0, 5, 12, '#fff', edge(outline, 2.6)) + disc(-28, -2, 7, '#fff', edge(outline, 2)) + disc(-29, -2, 3.6, ink) + each([-10, 4, 18], x => scale(x, -5) + scale(x + 7, 3)) + line('M32-10 44-9M34 0h10M32 10l12-1', '#fff', 2.4);
export const carpStreamer = rod('M-48 52V-46', pine.base, wood.outline, 4.5) + disc(-48, -49, 6, ballOf(gold), edge(gold.outline, 2.4)) + line('M-48-30h10M-48 0h10M-48 28h10', wood.outline, 2) + at(6, -30, carp(navy), 0.92, -4) + at(6, 0, carp(red), 0.88, 3) + at(2, 28, carp(blue), 0.76, -3);

export const windChime =
    line('M0-52v14', ink, 2.6) + solid('M-30-8C-34-40 34-40 30-8 26 0 16 2 0 2S-26 0-30-8z', material('#f0fcff', '#a8e4f8', '#54a8d4', '#22607e'), 3.2, ballOf) + placed(path('M0 0Q5-9 10 0 5 6 0 0zM0 0l-5-4v8z', red.base), [[-14, -14], [6, -18, 0.9]]) + oval(0, -4, 25, 5, '#e8fbff', edge('#22607e', 2)) + gleam('M-20-18q4-10 13-12', 4, 0.95) +
    line('M0-2v18', ink, 2.4) + disc(0, 10, 4, gold.base, edge(gold.outline, 1.8)) + rect(-11, 16, 22, 36, 2, down('#fff, #ffe4ec'), edge(pink.outline, 2.8)) + at(0, 30, times(5, index => disc(...polar(4.4, index * 72), 3.4, pink.base)) + disc(0, 0, 2.2, gold.base)) + line('M-5 43h10', pink.base, 2.4);

export const drum =
    rod('M-40-40-12-18', pine.base, wood.outline, 5) + rod('M40-40 12-18', pine.base, wood.outline, 5) + solid('M-42-12V26Q-42 44 0 44T42 26V-12z', red, 3.4, sideOf) + line('M-40-2-26 36-11 4 4 40 18 4 30 34 40-2', '#fff4d8', 4) +
    line('M-42 22Q-42 40 0 40T42 22', gold.outline, 9) + line('M-42 22Q-42 40 0 40T42 22', gold.base, 5) + oval(0, -12, 42, 15, gold.base, edge(gold.outline, 3.2)) + oval(0, -14, 36, 11.5, '#fffaf0', edge(gold.outline, 2)) + placed(disc(0, 0, 6, ballOf(pine), edge(wood.outline, 2.4)), [[-10, -16], [10, -16]]);

export const magicWand = at(0, 0, rod('M0-12V50', navy.base, navy.outline, 7) + rect(-5, 38, 10, 13, 3, '#fff', edge(navy.outline, 2.4)) + at(0, -26, goldStar, 0.86) + placed(path('M0-9Q1-1 9 0 1 1 0 9-1 1-9 0-1-1 0-9z', '#fff6c0'), [[-26, -6, 0.9], [26, -44, 1], [28, 2, 0.7]]), 1, 28);

const lens = rect(5, -17, 41, 35, 15, down('#5a3a8c, #ff6a9c .7, #ffc06a'), edge('#2c1440', 5)) + line('M14-6 24-12M15 4 33-8', '#fff', 3.6, faint(0.7));
export const sunglasses = mirrored(rod('M44-8 52-18', '#5a3a7a', '#2c1440', 4)) + at(-50, 0, lens) + lens + line('M-5-6Q0-12 6-6', '#2c1440', 5.5);

export const sunHat =
    oval(0, 16, 52, 19, faceOf(straw), edge(straw.outline, 3.4)) + line('M-46 18Q0 42 46 18M-38 11Q0 30 38 11', straw.dark, 2.4, 'stroke-dasharray="5 5"') + solid('M-30 14C-32-42 32-42 30 14Q0 26-30 14z', straw, 3.2, ballOf) + solid('M-31 2Q0 15 31 2V14Q0 26-31 14z', pink, 2.8) +
    at(22, 9, times(5, index => disc(...polar(7, index * 72), 5.4, '#fff', edge(pink.outline, 1.6))) + disc(0, 0, 4, gold.base)) + gleam('M-20-12q4-10 12-13', 4.5, 0.7);

export const guitar = at(0, 0,
    rod('M0-6V-40', wood.dark, wood.outline, 8) + rect(-8, -56, 16, 18, 4, faceOf(wood), edge(wood.outline, 3)) + placed(disc(0, 0, 2.6, steel.light, edge(steel.outline, 1.4)), [[-10, -51], [-10, -43], [10, -51], [10, -43]]) +
    round(solid('M0-14C18-18 26-6 20 6 32 14 32 46 0 46S-32 14-20 6C-26-6-18-18 0-14z', orange, 3.4, ballOf), 5, '#6a1c00', 0.36, 0.12) + disc(0, 10, 9, '#4a2010', edge(gold.dark, 3)) + rect(-12, 30, 24, 6, 2, wood.dark, edge(wood.outline, 1.8)) + line('M-3-52V32M0-52V32M3-52V32', '#fff4d8', 1.2) + gleam('M-20 16q-2 12 5 20', 4, 0.7), 1, 28);

export const hen =
    solid('M26-2C38-30 54-22 48-8 54-4 50 10 36 14z', china, 3) + round(solid('M-26-34C-10-44 2-30 4-16 16-6 28-10 38 0 42 26 22 40 0 40S-34 28-32 4C-32-12-38-26-26-34z', china, 3.4, ballOf), 6, '#6a5a9a', 0.36, 0.12) +
    solid('M-30-34C-36-46-26-50-22-42-20-52-8-50-12-40-6-44 0-38-6-32z', red, 2.6) + solid('M-34-22-48-16-33-12z', gold, 2.6) + solid('M-32-12q-5 9 1 13 6-3 5-12z', red, 2.2) + disc(-22, -24, 3.6, ink) + disc(-23, -25, 1.2, '#fff') + solid('M0 6C16 0 30 8 28 20 14 30 0 22 0 6z', china, 2.8) + line('M-8 40v8M-14 50h12M10 40v8M4 50h12', gold.outline, 4);

const scoop = tone => disc(0, 0, 20, ballOf(tone), edge(tone.outline, 3)) + gleam('M-11-5q3-8 9-9', 3.6, 0.8);
export const iceCream =
    rod('M18-20 34-46', pine.base, wood.outline, 6) + at(-20, -4, scoop(material('#c07a48', '#8a4a24', '#5c2a12', '#38160a'))) + at(20, -4, scoop(pink)) + at(0, -16, scoop(material('#fffdf0', '#fff0c8', '#e8cc94', '#94703c'))) + at(0, -39, disc(0, 0, 7, ballOf(red), edge(red.outline, 2.4))) +
    solid('M-44 4H44C40 26 24 34 8 36V42H22V49H-22V42H-8V36C-24 34-40 26-44 4z', material('#e4fbff', '#8cdcf4', '#3c9ccc', '#1c5c84'), 3.2, sideOf) + gleam('M-32 12q4 8 10 12', 4, 0.9);

// ---- three of the game's dishes, small

const bun = material('#ffdf9a', '#f5a940', '#d47a1e', '#96500f');
export const burger =
    solid('M-40 20H40V30Q40 42 26 42H-26Q-40 42-40 30z', bun, 3.2) + solid('M-46 12Q-38 24-30 15-22 25-14 15-6 25 2 15 10 25 18 15 26 25 34 15 42 22 46 12V6H-46z', green, 2.8) + rect(-42, -4, 84, 15, 7, faceOf(material('#b8683a', '#8a4420', '#5e2a10', '')), edge('#451c0a', 3)) + solid('M-42-6H42L26 6 14-4z', gold, 2.4) +
    solid('M-42-8C-42-52 42-52 42-8Q0 0-42-8z', bun, 3.2, ballOf) + placed(oval(0, 0, 3.6, 2.1, '#fff8e0'), [[-20, -24, 1, -30], [0, -32], [20, -24, 1, 30], [-8, -18], [12, -16]]) + gleam('M-32-16q4-11 13-15', 4, 0.7);
export const pizzaSlice = at(0, 0,
    solid('M-40-30 0 50 40-30z', gold, 3.2) + placed(disc(0, 0, 9, ballOf(red), edge(red.outline, 2.4)), [[-14, -12], [14, -16], [1, 14]]) + placed(solid('M0 0Q8-10 14-4 10 6 0 0z', green, 1.8), [[-2, -6], [14, 2, 0.9, 50], [-12, 6, 0.8, 20]]) + solid('M-46-32Q0-56 46-32 50-22 42-22 0-42-42-22-50-22-46-32z', bun, 3.2), 1, -12);
export const sushi =
    solid('M-46 10Q-46-8-30-8H30Q46-8 46 10T30 30H-30Q-46 30-46 10z', china, 3.2, ballOf) + solid('M-50 4C-48-34 44-38 52 0 44 10 36-4 0-4S-42 14-50 4z', material('#ffc09a', '#ff8450', '#dc4c20', '#8c2a0c'), 3.2) + line('M-32-6l10-14M-16-8l10-17M14-8l9-16M29-6l8-12', '#ffe8d8', 3.6) + rect(-8, -27, 16, 57, 2, '#27403a', edge('#122018', 2.8)) + placed(line('M-2 0h4', '#b8c4dc', 3), [[-30, 16], [-20, 23], [24, 18], [34, 12]]);

// By the names under which things.mjs lists them.
export const belongings = {
    hibiscus, bouquet, drum, sunglasses, guitar, sushi, crown, chicken: hen, pizza: pizzaSlice, hamburger: burger, 'kitchen-knife': knife, 'carp-streamer': carpStreamer, 'wind-chime': windChime, 'magic-wand': magicWand, 'womans-hat': sunHat, 'ice-cream': iceCream,
    balloon: at(0, -12, balloon(red, 'M0 52Q-8 60 0 66'), 0.82), basket: at(0, 46, basket(''), 0.66),
};
