// The juices. Each has its own bottle and its own fruit, so that nobody needs to see its colour.
import { ware } from '../../../../art/drawing/things.mjs';
import {
    across, at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, placed, rect, rod,
    sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, pine, red, steel, teal, yellow } = materials;

const sphere = 'M-17-84V-50C-74-38-74 98 0 98S74-38 17-50V-84z';
const column = 'M-17-84V-62C-40-56-42-46-42-28V80Q-42 98-26 98H26Q42 98 42 80V-28C42-46 40-56 17-62V-84z';
const flask = 'M-17-84V-52L-64 76Q-68 98-46 98H46Q68 98 64 76L17-52V-84z';
const block = 'M-17-84V-50H-42Q-60-50-60-32V80Q-60 98-42 98H42Q60 98 60 80V-32Q60-50 42-50H17V-84z';
const crystal = 'M-17-84V-60L-60-20V52L-32 98H32L60 52V-20L17-60V-84z';
const gourd = 'M-17-84V-66C-52-56-48-18-34-4-72 14-66 98 0 98S72 14 34-4C48-18 52-56 17-66V-84z';
const goblet = 'M-17-84V-60H-46Q-64-58-60-40L-38 82Q-35 98-20 98H20Q35 98 38 82L60-40Q64-58 46-60H17V-84z';

// By the number of its colour.
export const drinks = {
    101: { glass: sphere, juice: material('#ff9c9c', '#f5344a', '#b8142e', '#74101e'), fruit: 'strawberry' },
    102: { glass: column, juice: material('#ffc878', '#ff8a1a', '#d65806', '#863404'), fruit: 'tangerine' },
    103: { glass: flask, juice: material('#fff6a8', '#ffd629', '#e69e0c', '#8c5c04'), fruit: 'pineapple' },
    104: { glass: block, juice: material('#c8f492', '#62c43a', '#2f8626', '#1c5418'), fruit: 'kiwi-fruit' },
    105: { glass: crystal, juice: material('#d2fffa', '#3cd8dc', '#1294a4', '#0c5a66'), fruit: 'ice' },
    106: { glass: gourd, juice: material('#a4caff', '#2f6cf2', '#183cb0', '#122468'), fruit: 'blueberries' },
    107: { glass: goblet, juice: material('#e2b8ff', '#9c44e8', '#661aac', '#3e0e6c'), fruit: 'grapes' },
};

// 215 high, its foot at 0,100: clear glass, filled up to its neck.
const bubbles = placed(disc(0, 0, 4, '#fff', faint(0.5)), [[-34, 66], [-26, 84, 0.7], [36, 74, 0.8], [30, -12, 0.9], [-30, -16, 0.7], [2, 86, 0.8]]);
export const bottle = ({ glass, juice, fruit }) =>
    path(glass, '#f0fbff') +
    group(rect(-80, -46, 160, 150, 0, across(`${juice.dark}, ${juice.base} .3, ${juice.light} .4, ${juice.base} .58, ${juice.dark}`)) + rect(-80, 40, 160, 64, 0, down(`${juice.dark}00, ${juice.dark}b0`)) + oval(0, -46, 60, 6, juice.light) + bubbles, clip(path(glass, '#000'))) +
    line(glass, juice.outline, 5.5) + gleam('M-9-76v20', 5, 0.9) +
    solid('M-17-88-15-108Q-14-112-10-112H10Q14-112 15-108L17-88z', pine, 3.6, sideOf) + rect(-22, -90, 44, 12, 5, faceOf(gold), edge(gold.outline, 3.4)) +
    disc(0, 32, 39, faceOf(material('#ffffff', '#fffaf0', '#f4e2c8', '')), edge(juice.outline, 4)) + ware(fruit, 0, 32, 60) +
    gleam('M-38 78q-8-8-9-18', 6, 0.65);

// What is left of a broken one: its foot with the label, in a puddle, and crossed out.
const puddle = [[0, 34, 45, 11], [-24, 38, 21, 8], [26, 39, 20, 7.5]];
const shards = 'M-37 26-41-18-30-4-23-28-10-10 2-30 11-9 24-27 30-6 41-20 37 26Q36 36 26 36H-26Q-36 36-37 26z';
export const stain = ({ juice, fruit }) => {
    const spill = (wider, paint) => each(puddle, ([x, y, rx, ry]) => oval(x, y, rx + wider, ry + wider, paint));
    return at(52, 50, spill(2.6, juice.outline) + spill(0, juice.base) + gleam('M-36 35q5-6 14-7', 3, 0.7) +
        path(shards, across(`${juice.dark}, ${juice.base} .3, ${juice.light} .42, ${juice.base} .6, ${juice.dark}`), edge(juice.outline, 3.4)) + path('M-39-14-30-1-23-23-10-6 2-25 11-5 24-22 30-2 39-15 38-2Q0 14-38-2z', '#f0fbff', faint(0.65)) +
        disc(2, 6, 27, '#fffaf0', edge(juice.outline, 3)) + ware(fruit, 2, 6, 42) + at(-31, -27, disc(0, 0, 19, '#fff') + disc(0, 0, 16, faceOf(red)) + line('M-7-7 7 7M7-7-7 7', '#fff', 6)));
};

// ---- the mixer: a jug on its motor. The jug's mouth is at y = -96, 128 wide; the foot at y = 102.

const jug = 'M-62-94H62L46 40H-46z';
const coral = material('#ffb8a0', '#ff6f54', '#d8432e', '#84201a');
const button = (x, tone) => disc(x, 74, 6.5, ballOf(tone), edge(tone.outline, 2.2));
export const mixer =
    rod('M58-66Q92-66 84-26 78 8 50 8', '#e4f6ff', '#4a7ca0', 11) +
    path(jug, '#ffffff', faint(0.34)) + path(jug, across('#ffffff60, #ffffff00 .3, #ffffff00 .7, #4a8ab050'), edge('#4a7ca0', 4.5)) +
    line('M24-58h20M28-34h14M22-10h18', '#4a7ca0', 3.6) + gleam('M-48-76 -36 22', 9, 0.85) + oval(0, -94, 62, 9, '#ffffff66', edge('#4a7ca0', 4)) +
    line('M-16 34 0 24 16 34M0 24V40', steel.outline, 6) + line('M-16 34 0 24 16 34M0 24V40', steel.light, 2.6) +
    solid('M-48 38H48L64 92Q66 102 56 102H-56Q-66 102-64 92z', coral, 4, ({ light, base, dark }) => across(`${dark}, ${base} .15, ${light} .32, ${base} .55, ${dark}`)) +
    rect(-52, 34, 104, 11, 5, sideOf(steel), edge(steel.outline, 3)) + button(-32, yellow) + button(32, teal) + disc(0, 74, 15, faceOf(gold), edge(gold.outline, 3)) + line('M0 74 6 65', gold.outline, 4);
// What is in the jug; it lies in the same place, and is clipped from above while it rises.
export const mix = path('M-59-72H59L44 38H-44z', down('#ffb03c, #ff5f7a .5, #b04ce8')) + oval(0, -72, 58, 8, '#ffd68a') +
    placed(disc(0, 0, 5, '#fff', faint(0.4)), [[-30, -40], [20, -50, 1.3], [34, -14, 0.8], [-14, 6, 1.2], [12, 22, 0.8], [-30, 18, 0.7], [0, -22]]);

// ---- a drink that is ready: with a slice, a straw and an umbrella. It stands on 0,0, 210 high.

export const slice = (radius, peel = '#ff9a1f', flesh = '#ffc65a') => disc(0, 0, radius, peel, edge('#a8500c', 2.6)) + disc(0, 0, radius * 0.84, '#fff4d8') +
    times(8, index => at(0, 0, path(`M0-2L${-radius * 0.24} ${-radius * 0.7}Q0 ${-radius * 0.86} ${radius * 0.24} ${-radius * 0.7}z`, flesh), 1, index * 45));
const umbrella = at(0, 0, line('M0 0V-84', '#a8683a', 4) + path('M-46-70Q-30-106 0-108 30-106 46-70 34-78 23-70 12-78 0-70-12-78-23-70-34-78-46-70z', '#ff6fa8', edge('#8e1c4a', 3)) +
    path('M-23-70Q-18-98 0-108 18-98 23-70 12-78 0-70-12-78-23-70z', '#ffe27a', edge('#8e1c4a', 2.4)));
export const cocktail = (colours = '#ffd23f, #ff8a3c .5, #ff4a6a') => {
    const glass = 'M-54-150H54Q60-90 34-62 12-44 12-26V-14H-12V-26Q-12-44-34-62-60-90-54-150z';
    return at(26, -112, umbrella, 0.95, 22) + rod('M-4-70-30-204', '#fff', '#c43a5a', 7) + `<path d="M-4-70-30-204" fill="none" stroke="#ff6f86" stroke-width="7" stroke-dasharray="8 10" stroke-linecap="butt"/>` +
        path(glass, '#eefaff') + group(rect(-70, -132, 140, 100, 0, down(colours)) + oval(0, -132, 56, 7, '#fff0b0') + placed(rect(-11, -11, 22, 22, 5, '#ffffff90', edge('#ffffff', 2)), [[-18, -112, 1, 16], [18, -104, 0.9, -12]]), clip(path(glass, '#000'))) +
        line(glass, '#3a7aa0', 4) + gleam('M-42-136q-1 34 12 54', 7, 0.85) + oval(0, -8, 40, 9, '#eefaff', edge('#3a7aa0', 4)) + at(-50, -146, slice(27));
};
