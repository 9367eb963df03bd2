// Tools and containers of a kitchen and a market. They stand on 0,0, and are about 130 high.
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, polar,
    radial, rect, rod, round, sideOf, solid, star, times,
} from './screens.mjs';
import { heartOutline } from './treasure.mjs';

const { china, copper, gold, ivory, pine, red, steel, teal, wood } = materials;

export const woodenSpoon = round(
    rect(-6, -86, 12, 86, 6, sideOf(pine), edge(pine.outline, 2)) + oval(0, -104, 22, 29, faceOf(pine), edge(pine.outline, 2)), 3, '#7a3400') +
    oval(0, -105, 14, 20, down(`${pine.dark}, ${pine.base}`), faint(0.7)) + gleam('M-3-70v54', 2.5, 0.5);

// Wires that bulge from its handle.
export const whisk = (grip = wood, wire = steel) => {
    const loop = reach => `M0-54C${-reach}-72 ${-reach * 1.25}-132 0-136 ${reach * 1.25}-132 ${reach}-72 0-54z`;
    return each([30, 19, 8], reach => line(loop(reach), wire.outline, 5) + line(loop(reach), wire.base, 2.8)) + gleam('M-25-104q4-22 16-28', 2, 0.9) +
        round(solid('M-9-62h18l3 14-4 42q-1 6-8 6t-8-6l-4-42z', grip, 2.2, sideOf), 3, '#4a1c00') + rect(-11, -66, 22, 9, 4, faceOf(gold), edge(gold.outline, 2));
};

// Tools in a stoneware pot.
export const crock = (glaze = teal) =>
    at(-18, -60, woodenSpoon, 0.72, -16) + at(20, -62, whisk(), 0.62, 15) + at(2, -64, woodenSpoon, 0.66, 3) +
    round(solid('M-36-66h72q6 34-4 60-2 6-10 6h-44q-8 0-10-6-10-26-4-60z', glaze, 2.4, sideOf), 5) + rect(-40, -70, 80, 11, 5, faceOf(ivory), edge(glaze.outline, 2)) +
    at(0, -28, path(heartOutline, '#fff', faint(0.85)), 0.5) + gleam('M-26-48v24', 5, 0.5);

export const rollingPin = round(
    rod('M-66 0H66', red.base, red.outline, 11) + rect(-46, -15, 92, 30, 9, down(`${pine.light}, ${pine.base} .5, ${pine.dark}`), edge(pine.outline, 2.2)), 4, '#7a3400') +
    gleam('M-36-8h44', 3, 0.6);

const steam = x => line(`M${x}-112q-8-10 0-18t0-18`, '#fff', 5, faint(0.75));
export const stockPot = (metal = copper) =>
    each([-20, 4, 26], steam) + mirrored(rod('M54-58q24-2 22 16-2 10-20 8', gold.base, gold.outline, 6)) +
    round(solid('M-58-74H58L54-10Q52 0 40 0h-80q-12 0-14-10z', metal, 2.6, sideOf), 7, '#5a1400') +
    rect(-62, -80, 124, 11, 5.5, faceOf(metal), edge(metal.outline, 2.4)) +
    round(solid('M-58-80Q-50-104 0-106 50-104 58-80z', metal, 2.6), 5, '#5a1400') + disc(0, -110, 9, ballOf(gold), edge(gold.outline, 2.2)) +
    gleam('M-42-58v34', 7, 0.55) + gleam('M-40-90q12-8 26-9', 3.5, 0.7);

// A stand mixer, seen from its side.
export const mixer = (enamel = material('#ffb8cc', '#ff6f94', '#d83a68', '#8a1c42')) =>
    round(solid('M-62 0q-4-14 12-16h88q6-34-2-58l34-4q12 40 4 78z', enamel, 2.6), 6, '#7a0c3a') +
    at(-24, -22, line('M0-34C-16-30-18 0 0 4 18 0 16-30 0-34M0-34V4', steel.outline, 5) + line('M0-34C-16-30-18 0 0 4 18 0 16-30 0-34M0-34V4', steel.light, 2.6)) +
    round(solid('M-62-52h76q0 40-24 40h-28q-24 0-24-40z', china, 2.4, sideOf), 5) + rect(-66, -56, 84, 8, 4, faceOf(china), edge(china.outline, 2)) + gleam('M-50-42q2 16 12 20', 4, 0.9) +
    round(solid('M-58-78q-6-32 24-36 50-8 88 2 26 8 20 36-6 10-30 10h-86q-14 0-16-12z', enamel, 2.6), 7, '#7a0c3a') +
    rect(-36, -68, 24, 12, 3, faceOf(steel), edge(steel.outline, 2)) + line('M-58-84h132', '#fff', 4, faint(0.8)) + disc(52, -96, 7, ballOf(gold), edge(gold.outline, 2)) +
    gleam('M-44-100q20-8 50-7', 5, 0.75);

// An egg that counts the minutes.
export const eggTimer = (shell = red) =>
    round(solid('M0-124C40-124 58-70 58-46 58-16 34 0 0 0S-58-16-58-46C-58-70-40-124 0-124z', china, 2.6, ballOf), 7) +
    path('M-58-50Q0-28 58-50 58-16 34-2 0 4-34-2-58-16-58-50z', faceOf(shell), edge(shell.outline, 2.4)) +
    times(13, index => at((index - 6) * 8.6, -36 + 8 * Math.cos((index - 6) / 3.9), line(`M0 0v${index % 3 ? 6 : 10}`, '#fff', 2.6))) +
    solid('M0-46-8-60H8z', shell, 2) + gleam('M-34-74q4-26 20-36', 7, 0.9);

export const recipeBook = (cover = red, emblem = at(0, 8, whisk(pine, gold), 0.5)) =>
    round(solid('M-48-122H46q8 0 8 8V-8q0 8-8 8H-48z', material(cover.dark, cover.dark, cover.outline, cover.outline), 2.4), 3) +
    rect(-46, -116, 94, 110, 3, faceOf(ivory), edge(cover.outline, 1.6)) + line('M50-110v100M46-110v100', ivory.dark, 1.4) +
    path('M22-20h14v34l-7-7-7 7z', faceOf(gold), edge(gold.outline, 1.8)) +
    round(solid('M-54-126H36q8 0 8 8V-18q0 8-8 8H-54z', cover, 2.6), 5) + rect(-56, -126, 14, 116, 4, cover.dark, edge(cover.outline, 2.2)) +
    rect(-34, -116, 68, 96, 6, 'none', edge(gold.light, 2.4)) + disc(0, -70, 27, faceOf(ivory), edge(gold.dark, 2.4)) + at(0, -32, emblem) +
    gleam('M-36-120h40', 3, 0.7);

// Slats around what lies in it, 130 wide and 50 high.
export const crate = (inside, timber = pine) =>
    rect(-62, -56, 124, 20, 3, timber.outline) + at(0, -46, inside) +
    each([-44, -21], y => rect(-66, y, 132, 20, 4, down(`${timber.light}, ${timber.base} .5, ${timber.dark}`), edge(timber.outline, 2.2))) +
    mirrored(rect(46, -46, 15, 47, 3, sideOf(timber), edge(timber.outline, 2.2)) + placed(disc(0, 0, 1.8, timber.outline), [[53.500, -34], [53.500, -11]]));

export const cheeseWheel = () => {
    const rind = material('#ffe9a0', '#ffc83c', '#e8960f', '#9a5a08');
    return round(solid('M-64-58V-18Q-64 6 0 6T64-18V-58z', rind, 2.6, sideOf), 6, '#9a4a00') +
        oval(0, -58, 64, 26, down(`${rind.base}, ${rind.light}`), edge(rind.outline, 2.6)) +
        path('M0-58 62-52Q58-36 26-34z', rind.outline, faint(0.9)) + path('M0-58 26-34V4Q10 7 0 6z', down('#fff0a8, #ffd75a')) + path('M0-58 62-52V-12Q56-2 26 4V-34z', down('#8a5008, #c87c10')) +
        line('M0-58 26-34V4M0-58 62-52', rind.outline, 2) +
        each([[-40, -60, 7, 3], [-14, -70, 6, 2.6], [26, -72, 5, 2.2]], ([x, y, rx, ry]) => oval(x, y, rx, ry, rind.dark)) +
        each([[-44, -24, 7], [-24, -8, 5], [-16, -34, 4]], ([x, y, radius]) => disc(x, y, radius, rind.dark)) + gleam('M-50-44v14', 5, 0.7);
};

// A heart full of truffles.
const truffles = [['#a8683a', '#5a2e16'], ['#fff3dc', '#c89a6c'], ['#ffb0c8', '#b8486c'], ['#84482c', '#38180e']];
const truffle = index => {
    const [light, outline] = truffles[index % 4];
    return disc(0, 0, 11.5, ballOf(material('#fff', light, outline, outline)), edge(outline, 1.6)) + (index % 3 ? line('M-7-3q7-6 14 0M-7 3q7-6 14 0', '#fff', 1.8, faint(0.85)) : disc(0, -3, 3.4, '#ffd23f'));
};
const trufflePlaces = [[-34, -22], [-12, -26], [12, -26], [34, -22], [-38, -2], [-18, -4], [4, -6], [24, -4], [42, -4], [-22, 18], [-1, 15], [20, 18], [0, 36]];
export const truffleBox = () =>
    at(0, -62, at(0, 6, path(heartOutline, red.outline, edge(red.outline, 3)), 2.5) + round(at(0, 0, path(heartOutline, faceOf(red), edge(red.outline, 1.2)), 2.5), 6, '#6a0020') +
        at(0, 1, path(heartOutline, '#5a0c1c'), 2.12) + group(each(trufflePlaces, ([x, y], index) => at(x, y, truffle(index * 3 + (index >> 1)))), clip(path(heartOutline, '#000', 'transform="translate(0 1) scale(2.12)"'))));

export const blossomTree = (petals = ['#ffe4ee', '#ffa6ca', '#e4609a'], bark = wood) => {
    const [light, base, dark] = petals;
    const puffs = [[-62, -50, 17], [62, -50, 17], [-38, -46, 20], [38, -46, 20], [-52, -72, 24], [52, -74, 24], [0, -58, 25], [-32, -98, 26], [32, -100, 26], [0, -114, 25], [-14, -80, 27], [20, -78, 26]];
    const blossom = index => {
        const [x, y] = polar(10 + 54 * Math.sqrt((index + 0.5) / 30), index * 137.5);
        return at(x, y * 0.66 - 82, each([0, 72, 144, 216, 288], turn => disc(...polar(2.6, turn), 2.1, '#fff')) + disc(0, 0, 1.5, '#ffd23f'), 0.9 + (index % 3) * 0.2);
    };
    return solid('M-14 0q8-26 2-54L-34-74l8-6 22 16 4-20 6 20 24-14 6 6-24 20q-4 30 6 52z', bark, 2.4, sideOf) +
        each(puffs, ([x, y, radius]) => disc(x, y + 3, radius + 2, dark)) + each(puffs, ([x, y, radius]) => disc(x, y, radius, ballOf(material(light, base, dark, dark)))) +
        times(30, blossom);
};

export const pepperMill = (timber = wood) =>
    round(solid('M-24 0q-4-22 8-40-10-14-8-30h48q2 16-8 30 12 18 8 40z', timber, 2.4, sideOf), 5, '#2a0c00') + rect(-22, -78, 44, 10, 4, faceOf(gold), edge(gold.outline, 2)) +
    round(solid('M-24-78q-2-30 24-34 26 4 24 34z', timber, 2.4, sideOf), 5, '#2a0c00') + disc(0, -116, 7, ballOf(gold), edge(gold.outline, 2)) + gleam('M-12-92q1-8 7-11M-13-24v14', 4, 0.6);

// A silver cover over a plate, 96 wide and 50 high.
export const cloche =
    oval(0, 2, 48, 9, '#eef4ff', edge('#5a6a94', 2.4)) + solid('M-40 0C-40-48 40-48 40 0Q0 10-40 0z', steel, 2.6, ballOf) + disc(0, -42, 6, ballOf(gold), edge(gold.outline, 2)) + gleam('M-26-12q4-16 16-21', 5, 0.9);

// What is still to come: a covered dish as pale as the kit's paper, 120 wide, on the line y = 22.
const paper = material('#fffdf4', '#ffedca', '#f2cd92', '#c08a4c');
const brass = material('#fff6cf', '#ffdd86', '#ecb04e', '#b5762a');
const cover = 'M-47 6C-49-24-32-47 0-47S49-24 47 6Q0 19-47 6z';
const stamp = path(star(5, 14, 7.2, 3), down('#dfa860, #f6d39a'));
export const coveredDish =
    oval(0, 20, 60, 9, radial('#8a522660 .5, #8a522600')) +
    oval(0, 13, 60, 13.5, paper.dark, edge(paper.outline, 2.4)) + oval(0, 9, 60, 13.5, faceOf(paper), edge(paper.outline, 2.4)) + oval(0, 9, 50, 10, radial('#c98f4a .6, #e9bd7c')) +
    path('M-7-44q7-8 14 0z', brass.dark, edge(brass.outline, 2.2)) + disc(0, -53, 8, ballOf(brass), edge(brass.outline, 2.4)) + disc(-2.6, -55.6, 2, '#fff') +
    path(cover, radial('#ffffff, #fff1d2 .42, #f7d7a2 .8, #eec080', 0.36, 0.26, 0.8)) +
    group(
        line('M44-14Q40-34 20-44', '#fff8e6', 5, faint(0.75)) + at(2, -15.2, path(star(5, 14, 7.2, 3), '#fffdf6')) + at(2, -17, stamp) +
            path('M-50-7Q0 8 50-7V20H-50z', down('#ffc4ae, #f0937e')) + line('M-50-7Q0 8 50-7', '#fffaf0', 2.2, faint(0.95)) + line('M-50-9Q0 6 50-9', '#c9765a', 1.6, faint(0.7)),
        clip(path(cover, '#000')),
    ) +
    line(cover, paper.outline, 2.8) + gleam('M-36-13q2-16 15-24', 6, 1) + disc(-13, -40, 2.8, '#fff');
