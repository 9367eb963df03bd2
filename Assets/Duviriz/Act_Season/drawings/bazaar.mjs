// The evening market's stalls and houses, each standing on 0,0.
import {
    across, at, ballOf, clip, contact, disc, down, each, edge, faint, gleam, glow, group, line, material, materials,
    mirrored, oval, path, placed, radial, rect, rod, sideOf, times,
} from '../../../../art/drawing/index.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { blind, garland, onSide, walls } from '../../GameMap/base/drawings/masonry.mjs';
import { bush, cypress, leaves } from '../../GameMap/base/drawings/nature.mjs';
import { lantern } from './booths.mjs';
import { drum, flatness, lagoon, rimPoint } from './tents.mjs';

const { gold, green, iron, orange, pine, red, steel, wood } = materials;
export const saffron = material('#ffe6a0', '#ffb02e', '#e07a1a', '#8a3f0c');
export const wine = material('#f29ab0', '#c2355c', '#8a1c46', '#4e0c2c');
export const indigo = material('#a8a4f4', '#5a4ac8', '#362a8c', '#1c1450');
export const sandstone = material('#ffe2bc', '#f0b884', '#c07c5c', '#6e3c38');
export const clay = material('#ffc89a', '#e08a54', '#a8542e', '#5e2814');
const colours = [saffron, wine, lagoon, indigo];
const lamplight = down('#ffb040, #fff0a8');

// A pointed arch, as doors and windows have here.
export const ogee = (width, height) => `M${-width / 2} 0V${width * 0.45 - height}Q${-width / 2} ${-height + width * 0.1} 0 ${-height}Q${width / 2} ${-height + width * 0.1} ${width / 2} ${width * 0.45 - height}V0z`;
export const dome = (radius, { light, base, dark, outline }) =>
    path(`M${-radius} 0C${-radius * 1.3} ${-radius * 0.9} ${-radius * 0.5} ${-radius * 1.2} 0 ${-radius * 1.75}C${radius * 0.5} ${-radius * 1.2} ${radius * 1.3} ${-radius * 0.9} ${radius} 0z`, across(`${base}, ${light} .3, ${base} .55, ${dark}`), edge(outline, 2.2)) +
    line(`M${-radius * 0.4} 0C${-radius * 0.56} ${-radius * 0.8} ${-radius * 0.2} ${-radius * 1.2} 0 ${-radius * 1.7}M${radius * 0.4} 0C${radius * 0.56} ${-radius * 0.8} ${radius * 0.2} ${-radius * 1.2} 0 ${-radius * 1.7}`, dark, 1.8, faint(0.6)) +
    rod(`M0 ${-radius * 1.72}v-12`, gold.base, gold.outline, 3) + disc(0, -radius * 1.72 - 15, 5.5, ballOf(gold), edge(gold.outline, 1.6));

const lampAt = (x, y, colour, size = 1) => at(x, y, lantern(colour, true), size);
const grounded = (reach, drawing) => contact(0, -4, reach, reach * 0.14) + drawing;

// ---- the shawarma

export const spit = (() => {
    const meat = 'M-44-104C-54-96-50-84-42-76L-27-8Q0 6 27-8L42-76C50-84 54-96 44-104 20-116-20-116-44-104z';
    const slices = times(11, index => line(`M${-50 + index * 2.5} ${-96 + index * 8.6}q${50 - index * 2.5} 13 ${100 - index * 5} 0`, index % 2 ? '#7a3414' : '#ffc27a', 3.2, faint(0.7)));
    return rod('M0 12V-138', steel.base, steel.outline, 5) + path(meat, across('#8a3c18, #e0843c .3, #c0602a .6, #7a3010')) + group(slices + gleam('M-30-92L-18-18', 9, 0.28), clip(path(meat, '#000'))) + line(meat, '#4e1c0a', 2.8) +
        oval(0, -108, 24, 8, '#ffb0a0', edge('#a83c34', 2)) + at(0, -122, disc(0, 0, 13, ballOf(red), edge(red.outline, 2)) + path('M-6-11l6-5 6 5z', green.base)) + oval(0, 3, 40, 9, sideOf(steel), edge(steel.outline, 2.2));
})();

const hatch = (width, height, drawing) => path(ogee(width + 14, height + 9), sandstone.light, edge(sandstone.outline, 2)) + path(ogee(width, height), lamplight, edge(sandstone.outline, 2)) + drawing;
const counter = (width, y) => rect(-width / 2, y, width, 10, 3, down(`${pine.light}, ${wood.base}`), edge(wood.outline, 2));
const server = at(0, 0, path('M-24 0v-16q0-15 24-15t24 15V0z', lagoon.base, edge(lagoon.outline, 1.8)) + path('M-17-44q-2-20 17-20t17 20l4 22H-21z', '#402e48') + disc(0, -42, 15, '#eab07a', edge('#8c5228', 1.8)) + path('M-17-45q4-18 17-18t17 18q-17-10-34 0z', wine.base, edge(wine.outline, 1.6)) +
    times(5, index => disc(-11 + index * 5.5, -49 - (index % 4 ? 1.6 : 0), 2, gold.light)) + placed(disc(0, 0, 2, '#3a1c1c'), [[-5, -40], [5, -40]]) + line('M-5-33q5 5 10 0', '#8e1f2e', 2));

// The market's kitchen, 440 wide and 380 high.
export const kitchen = grounded(230,
    at(-16, 0, walls(380, 168, 44, sandstone)) + rect(-206, -30, 380, 30, 0, clay.base, edge(clay.outline, 2)) + times(19, index => path(`M${-206 + index * 20}-30l10 12 10-12z`, index % 2 ? saffron.base : lagoon.base)) +
    at(-16, -34, hatch(150, 120, at(-40, -14, spit, 0.58) + at(30, 0, server))) + at(-16, -44, counter(178, 0)) + at(-140, -36, hatch(58, 92, '')) + at(108, -36, hatch(58, 92, '')) + at(-140, -44, ware('stuffed-flatbread', 0, -14, 40)) + at(108, -44, ware('teapot', 0, -15, 40)) +
    at(-140, -42, counter(74, 0)) + at(108, -42, counter(74, 0)) + at(-16, -164, blind(390, 32, wine, 17)) + at(-16, -166, path('M-194 0h388l26-26H-168z', down(`${sandstone.light}, ${sandstone.base}`), edge(sandstone.outline, 2))) +
    at(-150, -186, dome(34, lagoon)) + at(138, -186, dome(34, lagoon)) + at(-6, -186, drum(76, 20, sandstone) + dome(70, saffron), '1 .92') + at(66, -188, spit, 0.98, 8) +
    each([[-196, -120, wine], [-84, -116, saffron], [52, -116, lagoon], [166, -120, wine]], ([x, y, colour]) => lampAt(x, y, colour, 0.95)));

// ---- stalls, about 200 wide and 190 high

const stall = (cloth, back, goods, wares = '') => grounded(112,
    at(-8, 0, walls(172, 128, 30, back)) + rect(-88, -126, 160, 88, 3, down('#6a2c4a, #ffa050'), edge(back.outline, 2)) + wares + at(-8, -2, walls(184, 42, 26, pine)) + each([-82, -46, -10, 26, 62], x => path(`M${x - 16}-4h32v-26h-32z`, wood.base, edge(wood.outline, 1.4))) +
    goods + at(-8, -128, blind(186, 30, cloth, 9)) + at(-8, -128, path('M-92 0l12-22H90l2 22z', down(`${cloth.light}, ${cloth.base}`), edge(cloth.outline, 2))) + lampAt(-92, -108, saffron, 0.9) + lampAt(78, -108, saffron, 0.9));

const cone = ([light, base, dark], x) => at(x, -44, path('M-19-2L0-36 19-2z', across(`${base}, ${light} .35, ${dark}`), edge(dark, 1.6)) + oval(0, 0, 22, 7, wood.light, edge(wood.outline, 1.8)) + path('M-22 0q3 14 12 14h20q9 0 12-14-22 9-44 0z', pine.base, edge(wood.outline, 1.8)));
export const spices = stall(saffron, clay, each([['#ffb88a', '#e8542c', '#a82c1c'], ['#fff09a', '#ffc42e', '#c8860c'], ['#c8e88a', '#7cb04a', '#4a7a2c'], ['#e8a0c8', '#a84a8a', '#6a2458']], (colour, index) => cone(colour, -72 + index * 42)),
    each([-60, -20, 20], (x, index) => at(x, -86, path('M-9 0v-16h-3v-6h24v6h-3V0z', sideOf(colours[index]), edge(colours[index].outline, 1.6)))));
export const fruits = stall(green, sandstone, each([[red, '#ff9a86'], [orange, '#ffc670'], [green, '#b4ec8a'], [wine, '#f29ab0']], ([fruit], index) =>
    at(-72 + index * 42, -42, placed(disc(0, 0, 8.5, ballOf(fruit), edge(fruit.outline, 1.4)), [[-10, -5], [10, -5], [0, -6], [-5, -16], [6, -16], [0, -26]]) + path('M-21-2q3 12 11 12h20q8 0 11-12z', pine.base, edge(wood.outline, 1.8)))),
    each([[-58, 'pineapple'], [-16, 'grapes'], [26, 'watermelon']], ([x, name]) => ware(name, x, -82, 38)));

const magicLamp = at(0, 0, path('M-22-8Q-20 4 0 4T20-6q12-2 16-14l-14 4Q8-20-14-18-24-16-22-8z', sideOf(gold), edge(gold.outline, 2)) + path('M-6-18q6-10 12 0z', gold.light, edge(gold.outline, 1.6)) + line('M-22-8q-12-10 0-12', gold.outline, 5) + line('M-22-8q-12-10 0-12', gold.base, 2.4) + path('M-10 4h20l4 6h-28z', gold.base, edge(gold.outline, 1.6)));
export const lamps = stall(indigo, wine, each([-66, -10, 46], x => at(x, -50, magicLamp)), each([[-66, wine], [-38, saffron], [-10, lagoon], [18, indigo], [46, saffron]], ([x, colour], index) => lampAt(x, -112 + (index % 2) * 14, colour, 0.86)));

const weave = (width, height, { light, base, dark, outline }, second) =>
    rect(-width / 2, 0, width, height, 2, base, edge(outline, 2)) + rect(6 - width / 2, 6, width - 12, height - 12, 1, 'none', edge(second.base, 4)) + rect(12 - width / 2, 12, width - 24, height - 24, 1, dark, edge(light, 1.6)) +
    times(Math.max(1, Math.floor((height - 30) / 24)), index => at(0, 27 + index * 24, path('M0-11L14 0 0 11-14 0z', second.base, edge(second.light, 1.6)) + path('M0-5L7 0 0 5-7 0z', light))) + times(Math.floor(width / 5), index => line(`M${3 - width / 2 + index * 5} ${height}v6M${3 - width / 2 + index * 5} 0v-5`, light, 1.8));
const roll = ({ light, base, dark, outline }) => rect(-9, -64, 18, 64, 8, across(`${base}, ${light} .35, ${dark}`), edge(outline, 1.8)) + oval(0, -60, 7, 4, dark, edge(light, 1.4));
export const carpets = grounded(118, rod('M-104 0V-164M104 0V-164M-110-160H110', pine.base, wood.outline, 7) + at(-62, -156, weave(72, 128, wine, saffron)) + at(18, -156, weave(70, 136, indigo, saffron)) + at(84, -156, weave(40, 112, lagoon, wine), 0.96) +
    at(-92, 4, roll(saffron), 1, -6) + at(-72, 8, roll(lagoon), 1, 4) + at(66, 6, roll(wine)) + at(86, 8, roll(indigo), 1, 7) + lampAt(-104, -166, saffron) + lampAt(104, -166, saffron));

const jar = (colour, size) => at(0, 0, path('M-12-52h24l-3 10C22-34 24-8 10 0H-10C-24-8-22-34-9-42z', sideOf(colour), edge(colour.outline, 2)) + line('M-17-26q17 8 34 0', saffron.light, 3) + line('M-18-20q18 8 36 0', colour.outline, 1.6) + oval(0, -52, 12, 4, colour.dark, edge(colour.outline, 1.8)), size);
export const pottery = grounded(70, at(-42, -4, jar(clay, 1.15)) + at(36, -6, jar(lagoon, 1.3)) + at(-6, 2, jar(wine, 0.95)) + at(-62, 8, jar(saffron, 0.7)) + at(16, 10, jar(clay, 0.72)) + at(60, 8, jar(indigo, 0.8)));

// ---- where one sits down: a tent over cushions, 300 wide and 230 high

const cushion = ({ light, base, dark, outline }) => path('M-26-2Q-30-22-20-22 0-28 20-22 30-22 26-2 30 8 20 6 0 12-20 6-30 8-26-2z', radial(`${light}, ${base} .7, ${dark}`), edge(outline, 1.8)) + disc(0, -8, 3, gold.base, edge(gold.outline, 1.2));
export const teaTent = grounded(158,
    oval(0, -6, 146, 34, wine.dark, edge(wine.outline, 2)) + oval(0, -8, 138, 30, wine.base, edge(saffron.base, 5)) + oval(0, -8, 104, 21, 'none', edge(saffron.light, 3)) + rod('M0-10V-190', pine.base, wood.outline, 6) +
    path('M0-214C-30-150-90-120-150-104L-138-20C-120-60-112-84-96-96-60-120-24-140 0-170 24-140 60-120 96-96 112-84 120-60 138-20L150-104C90-120 30-150 0-214z', across(`${wine.base}, ${wine.light} .25, ${wine.base} .5, ${wine.dark}`), edge(wine.outline, 2.4)) +
    path('M0-214C-20-150-50-124-78-108-46-122-18-144 0-170 18-144 46-122 78-108 50-124 20-150 0-214z', saffron.base, edge(saffron.outline, 1.6)) + times(11, index => disc(-140 + index * 28, -104 - 66 * (1 - Math.abs(index - 5) / 5) ** 1.6 + 6, 4, gold.light, edge(gold.outline, 1.2))) +
    at(0, -214, disc(0, -4, 8, ballOf(gold), edge(gold.outline, 2))) + lampAt(0, -160, saffron, 1.1) + at(-92, -10, cushion(lagoon)) + at(94, -10, cushion(indigo)) + at(-54, 6, cushion(saffron), 0.95) + at(60, 8, cushion(wine), 0.95) +
    at(2, -2, drum(34, 12, materials.copper, '#ffe0a8') + ware('teapot', -4, -20, 40) + at(20, -4, ware('teacup-without-handle', 0, -4, 18))));

// ---- houses, and a fountain

export const house = (width, height, wall, cap, windows = 2) => at(-16, 0,
    walls(width, height, 40, wall) + line(`M${-width / 2} ${18 - height}h${width}`, cap.base, 6) + times(Math.round(width / 17), index => rect(-width / 2 + index * 17 + 2, -height - 10, 10, 12, 2, wall.light, edge(wall.outline, 1.4))) +
    times(windows * 2, index => at((Math.floor(index / 2) + 0.5 - windows / 2) * (width / windows), index % 2 ? -20 : 30 - height + 52, path(ogee(26, 42), wall.dark, edge(wall.outline, 1.6)) + path(ogee(20, 36), (index + windows) % 3 ? lamplight : indigo.dark) + line('M0 0v-34M-10-12h20', wall.outline, 1.4))) + at(0, 0, path(ogee(34, 58), cap.base, edge(cap.outline, 2)) + disc(9, -24, 2.4, gold.base)) +
    onSide(width / 2, 0, rect(14, 40 - height, 12, 22, 3, '#ffc860', edge(wall.outline, 1.4))) + at(16, -height - 8, dome(width * 0.24, cap)));

const water = down('#c8f4ff, #3cb4dc');
export const starFountain = grounded(128, at(0, -34, drum(120, 26, lagoon, '#2c8cc0') + oval(0, 0, 110, 110 * flatness, water, edge(lagoon.outline, 2)) + times(11, index => { const [x, y] = rimPoint(120, (index + 0.5) / 11); return at(x, y + 14, path('M0-9L8 0 0 9-8 0z', index % 2 ? saffron.base : '#fff', edge(lagoon.outline, 1.2)), `${(1 - (x / 120) ** 2 * 0.7).toFixed(2)} 1`); })) +
    at(0, -88, path('M-10 0h20l6 50q-16 6-32 0z', sideOf(sandstone), edge(sandstone.outline, 2))) + at(0, -92, path('M-50 0a50 12 0 0 0 100 0q-14 20-50 20T-50 0z', sideOf(lagoon), edge(lagoon.outline, 2)) + oval(0, 0, 50, 12, water, edge(lagoon.outline, 2))) +
    mirrored(line('M0-96C8-140 34-136 40-96M40-88q14 10 16 46', '#c8f4ff', 5) + line('M0-96C8-140 34-136 40-96M40-88q14 10 16 46', '#fff', 2)) + placed(disc(0, 0, 2.6, '#fff'), [[-12, -138], [14, -134], [0, -146]]));

// 140 high, with a lantern.
export const torch = glow(0, -118, 62, 62, '#ffc860') + contact(0, 0, 18, 5) + rod('M0 0v-104M0-100q0-18 14-18', iron.light, iron.outline, 4) + path('M-10 2l4-12h12l4 12z', iron.light, edge(iron.outline, 1.5)) + lampAt(14, -120, saffron, 1.15);
export const string = (from, to, count, sag = 26) => garland(from, to, count, index => lantern(colours[index % 4], true), sag);

// 130 high, with a rug between her humps.
export const camel = ware('two-hump-camel', 0, -62, 136) +
    at(28, -80, path('M-12-4Q0 6 12-4L15 32Q0 40-15 32z', wine.base, edge(wine.outline, 2)) + line('M-14 26Q0 34 14 26', saffron.base, 4) + path('M0 4l8 9-8 9-8-9z', saffron.base, edge(saffron.light, 1.4)));

// Plants in pots, 120 and 190 high.
const tub = ({ light, base, outline }) => path('M-24-30H24L18 0H-18z', sideOf({ light, base, dark: outline, outline }), edge(outline, 2)) + rect(-28, -36, 56, 10, 4, light, edge(outline, 2)) + line('M-20-16H20', saffron.light, 3);
export const roseTub = grounded(34, at(0, -28, bush(leaves.deep, '#ff9cc4'), 1.25) + tub(clay));
export const cypressTub = grounded(34, at(0, -26, cypress, 1.25) + tub(lagoon));
export const sacks = grounded(58, each([[-30, saffron, 'ear-of-corn'], [30, clay, 'coconut'], [0, sandstone, 'onion']], ([x, colour, name], index) =>
    at(x, index === 2 ? 8 : 0, path('M-24-4Q-30-34-18-44H18Q30-34 24-4 0 6-24-4z', sideOf(colour), edge(colour.outline, 2)) + oval(0, -44, 20, 7, colour.dark, edge(colour.outline, 2)) + ware(name, -7, -50, 24) + ware(name, 7, -51, 24))));
