// Plants, rocks and animals, each with its foot at 0,0.
import {
    across, at, ballOf, clip, disc, down, each, edge, faint, gleam, group, line, living, material, materials, oval, path, placed, polar, rect, rod, rounded, sideOf, times,
} from '../../../../../art/drawing/index.mjs';
import { paint, stone } from './masonry.mjs';

const { wood, green, orange } = materials;
export const leaves = {
    fresh: material('#c6f07a', '#72c544', '#3f9638', '#25622a'),
    deep: material('#8fdc78', '#3fa450', '#24784a', '#175034'),
    olive: material('#dbe6a8', '#9fb86c', '#6c8c58', '#44603c'),
    blossom: material('#fff0f5', '#ffb9d2', '#f07fae', '#b04878'),
    maple: material('#ffc070', '#f4703c', '#c8403a', '#80222c'),
    jacaranda: material('#ecd8ff', '#bc96f4', '#8a66d4', '#553c98'),
};

// A mass of leaves from puffs [x, y, radius], lit from the upper left.
export function foliage(puffs, { light, base, dark, outline }) {
    const dabs = ([x, y, r]) => times(3, index => oval(x - r * 0.5 + index * r * 0.3, y - r * (0.3 + (index % 2) * 0.3), r * 0.17, r * 0.11, light));
    return (
        each(puffs, ([x, y, r]) => disc(x, y, r + 1.7, outline)) +
        each(puffs, puff => {
            const [x, y, r] = puff;
            return disc(x, y, r, dark) + disc(x - r * 0.1, y - r * 0.14, r * 0.82, down(`${light} -.5, ${base} .6`)) + dabs(puff);
        })
    );
}

const trunk = (height, width = 5) =>
    path(`M${-width - 4} 0q5-5 4 ${-height}h${2 * width}q-1 ${height - 5} 4 ${height}q${-width - 4} 4 ${-2 * width - 8} 0z`, sideOf(wood), edge(wood.outline, 1.5));
const crowns = {
    round: [[2, -76, 21], [-20, -62, 19], [22, -60, 19], [-22, -42, 16], [22, -41, 16], [0, -48, 22]],
    tall: [[0, -92, 15], [-11, -72, 17], [12, -70, 17], [-14, -46, 17], [14, -45, 17], [0, -54, 18]],
    wide: [[-12, -76, 19], [16, -78, 18], [-34, -58, 17], [37, -58, 17], [-16, -47, 17], [20, -47, 17], [2, -60, 19]],
};

export function tree(crown, colours, fruit) {
    const places = [[-24, -52], [-8, -72], [14, -66], [26, -46], [4, -42], [-14, -38], [8, -84]];
    return trunk(40) + foliage(crowns[crown], colours) + (fruit ? placed(oval(0, 0, 4.2, 3.8, ballOf(fruit), edge(fruit.outline, 0.9)), places) : '');
}

export const bush = (colours, bloom) =>
    foliage([[0, -20, 14], [-16, -10, 11], [16, -10, 11], [0, -8, 11]], colours) +
    (bloom ? placed(disc(0, 0, 3.2, bloom) + disc(0, 0, 1.1, '#ffe680'), [[-18, -12], [-6, -24], [7, -21], [17, -11], [-3, -9], [7, -6]]) : '');

export const cypress =
    trunk(14, 3) + path('M0-112C12-92 19-56 16-28Q13-8 0-9-13-8-16-28C-19-56-10-92 0-112z', sideOf(leaves.deep), edge(leaves.deep.outline, 1.6)) +
    placed(line('M-3 0q3 5 6 0', leaves.deep.outline, 1.1, faint(0.5)), [[-1, -86], [5, -68], [-7, -58], [7, -44], [-4, -34], [5, -22]]);

const bough = (x, y, size) => at(x, y, foliage([[0, -6, 13], [-16, 0, 10], [16, 0, 10], [0, 2, 10]], leaves.deep), `${size * 1.25} ${size * 0.8}`);
export const stonePine = rod('M0 0q4-36-2-70M1-44l-20-26M1-48l20-22', wood.base, wood.outline, 5) + bough(0, -92, 1.2) + bough(-24, -78, 0.95) + bough(24, -77, 0.95);
export const gardenPine = rod('M0 0c16-22-18-34 0-70M4-24l22-12M-4-44l-18-8', wood.dark, wood.outline, 6) + bough(2, -78, 0.9) + bough(-24, -54, 0.75) + bough(27, -38, 0.75);

export function palm(lean) {
    const frond = (turn, colour) =>
        at(0, 0, path('M0 0Q24-24 54 4l-11-4-1 6-9-8-3 6-7-8-5 6-5-6z', colour, edge(green.outline, 1.4)) + line('M3-2Q24-16 46-1', green.light, 1.2), 1, turn);
    const half = frond(38, green.dark) + frond(-42, green.base) + frond(0, green.base);
    const stem = `M0 0Q${lean * 0.1} -50 ${lean} -92`;
    return (
        rod(stem, '#d9a05e', wood.outline, 8) + line(stem, wood.dark, 8, 'stroke-dasharray="1.6 8" stroke-linecap="butt"', faint(0.7)) +
        at(lean, -94, at(0, 0, half, '-.92 1') + half + placed(disc(0, 0, 5, ballOf(wood), edge(wood.outline, 1)), [[-5, 5], [5, 6]]))
    );
}

export const bamboo = each([[-18, 88, -7], [14, 96, 6], [-5, 116, -2], [4, 74, 3], [23, 66, 11]], ([x, height, turn]) => {
    const sprig = each([-50, -10, 30], angle => at(0, 0, path('M0 0q10-6 22 0-12 4-22 0z', '#9ad85a', edge('#386423', 0.9)), 1, angle));
    return at(x, 0, rod(`M0 0v${-height}`, '#b4dc62', '#386423', 3.4) + times(Math.floor(height / 18), joint => line(`M-3 ${-12 - joint * 18}h6`, '#386423', 1.3)) +
        at(0, -height, sprig) + at(0, 14 - height, sprig, '-1 1'), 1, turn);
});

const cactusGreen = material('#b4e68a', '#5cb45c', '#38884e', '#1f5836');
export const saguaro = arms => {
    const course = `M0-4V-84${arms}`;
    return rod(course, cactusGreen.dark, cactusGreen.outline, 15) + at(-2, 0, line(course, cactusGreen.base, 10) + at(-2, 0, line(course, cactusGreen.light, 2.2))) + disc(2, -93, 4, '#ff7fb0', edge('#a82c64', 1));
};
export const pricklyPear = placed(
    oval(0, -13, 10, 14, ballOf(cactusGreen), edge(cactusGreen.outline, 1.4)) + placed(disc(0, 0, 0.9, '#f4ffd0'), [[-4, -17], [3, -20], [4, -10], [-3, -8]]),
    [[-9, -18, 0.8, -35], [8, -20, 0.85, 25], [0, 0], [14, 0, 0.7, 40]]) + placed(oval(0, 0, 3, 4, '#f2487e', edge('#8c1c48', 0.9)), [[-22, -38], [17, -44], [23, -38]]);
export const agave = each([-72, 72, -48, 48, -22, 22, 0], turn => at(0, 0, path('M-5 0Q-7-20 0-38 7-20 5 0z', across('#b0ecd8, #3f9c98'), edge('#1f5c64', 1.2)), 1, turn));

export function rocks({ light, base, dark, outline } = stone) {
    const rock = path(rounded([[-22, 0], [-19, -19], [-4, -30], [15, -24], [24, 0], [2, 4]], 5), base, edge(outline, 1.6)) +
        path('M14-23L22-1 3 3 6-14z', dark) + path('M-17-19L-4-28 13-23 5-15z', light);
    return placed(rock, [[0, 0], [24, 5, 0.5], [-23, 5, 0.34]]);
}

const streaks = gleam('M-12-16l-2 20M0-8v24M12-18l2 18', 2.2, 0.9);
export const waterfall = rock => living(
    placed(rocks(rock), [[-34, -34, 1.5], [36, -36, 1.4], [0, -50, 1.2]]) + path('M-20-62Q0-70 20-62L26 0h-52z', down('#58c4ec, #d8f8ff'), edge('#2c7cb8', 1.4)) + placed(rocks(rock), [[-50, 4, 1.2], [48, 4, 1.1]]),
    [streaks, 0, -38, 'pour'], [streaks, 0, -38, 'pour', { late: 0.33 }],
    [each([-20, -7, 7, 20], x => disc(x, 0, 9, '#fff')), 0, 0, 'foam']);

// Pillars of banded rock on a slope of rubble. Each is [x, width, height].
export function butte(pillars, rock) {
    const { light, base, dark, outline } = rock;
    const reach = Math.max(...pillars.map(([x, width]) => Math.abs(x) + width / 2)) + 26;
    const pillar = ([x, width, height]) => {
        const half = width / 2;
        const shape = rounded([[-half - 4, -14], [-half, -height * 0.5], [2 - half, -height * 0.56], [3 - half, -height], [half - 4, -height - 5], [half, -height * 0.7], [half - 2, -height * 0.62], [half + 5, -14]], 4);
        const strata = times(Math.floor(height / 24), index => line(`M${-half - 4} ${20 - height + index * 24}l${width * 0.66} 3 ${width * 0.5}-7`, index % 2 ? outline : light, index % 2 ? 1.3 : 5, faint(0.45)));
        const faces = path(`M${half * 0.3} ${-height}l4 ${height / 2}-3 ${height / 2}h${width}v${-height - 9}z`, dark) + path(`M${-half} ${-height - 9}h${width}v9l${-width * 0.35} 9 ${-width * 0.65}-4z`, light);
        return at(x, 0, path(shape, base) + group(faces + strata, clip(path(shape, '#000'))) + path(shape, 'none', edge(outline, 1.6)));
    };
    const slope = [[-reach, 0], [22 - reach, -26], [-reach * 0.3, -20], [0, -30], [reach * 0.35, -19], [reach - 22, -27], [reach, 0], [reach * 0.3, 10], [-reach * 0.4, 9]];
    return each(pillars, pillar) + path(rounded(slope, 6), across(`${light}, ${base} .5, ${dark}`), edge(outline, 1.5)) + at(reach * 0.3, 10, rocks(rock), 0.6);
}

export const cloud = (light = '#fff', shade = '#c4d8f4') => each([[2, 5, shade], [0, 0, light]], ([x, y, colour]) =>
    at(x, y, each([[-52, -12, 18], [-24, -26, 26], [12, -34, 30], [44, -18, 22], [68, -8, 13]], puff => disc(...puff, colour)) + rect(-70, -16, 148, 22, 11, colour)));

export const hay = path('M-20 0Q-24-30 0-38 24-30 20 0 0 7-20 0z', ballOf(materials.yellow), edge('#9a6208', 1.4)) + line('M-10-4q-2-14 4-24M4-2q4-12 0-26M13-6q1-8-3-16', '#c98a14', 1.1);

// ---- animals

const legs = (places, colour) => each(places, x => line(`M${x} -10V0`, colour, 3.2));
const eye = (x, y) => disc(x, y, 1.2, '#2c1c24');

export const sheep = living(
    legs([-9, -3, 5, 10], '#54424c') + foliage([[-8, -20, 8], [4, -22, 9], [10, -16, 7], [-8, -13, 7], [2, -13, 8]], materials.china),
    [oval(0, 0, 6, 7, '#64505c', edge('#382830', 1)) + disc(1, -7, 4, '#fff') + disc(-2, 0, 1.3, '#fff'), -18, -20, 'graze']);

const cowHead = oval(0, 0, 8, 9, '#fff', edge('#6b5560', 1.3)) + line('M-5-8l-2-5M5-8l2-5', '#8a6a50', 1.8) + oval(-1, 6, 7, 4.5, '#ffb4b8', edge('#a8606c', 1)) + eye(-4, -2) + eye(3, -2);
export const cow = living(
    legs([-12, -6, 10, 16], '#6b5560') + rect(-17, -31, 38, 23, 10, ballOf(materials.china), edge('#6b5560', 1.3)) + oval(8, -24, 7, 5, '#7a4a34') + oval(-5, -15, 5, 4, '#7a4a34'),
    [line('M0 0q5 4 3 12', '#8a6a50', 1.8), 21, -26, 'swish'], [cowHead, -21, -29, 'graze']);

const donkeyHead = rod('M-6-14l-1-11M-2-13l4-10M0 0l-5-11', '#a89cac', '#54485c', 3) + at(-9, -8, oval(0, 0, 10, 6, '#a89cac', edge('#54485c', 1.3)) + disc(-6, 0, 4, '#f0e8ec'), 1, -28) + eye(-7, -11);
export const donkey = living(
    legs([-10, -5, 9, 14], '#6c6070') + rect(-14, -29, 32, 20, 9, '#a89cac', edge('#54485c', 1.3)) + rect(-6, -30, 16, 15, 2, '#ee4a92', edge('#7c164a', 1)) + line('M-5-24h14M-5-20h14', '#ffd23f', 1.6),
    [line('M0 0q6 3 4 12', '#54485c', 2), 17, -25, 'swish', { isBehind: true }], [donkeyHead, -12, -24, 'nod']);

export const wake = width => oval(0, 0, width, width * 0.2, '#ffffff55', edge('#ffffffb0', 1.3));

// It swims to and fro. Between its two sides one sees it from the front; where nothing moves, that view is too small to be seen.
const feathers = edge('#7a8db2', 1.2);
const swanAside = living(
    path('M-12-8Q-2-16 8-12l9-5Q18 2 0 1-13 1-12-8z', '#fff', feathers) + line('M-2-7q6 3 11-3', '#b4c2da', 1.2),
    [rod('M0 0c-6-8 4-14-2-20', '#fff', '#7a8db2', 2.6) + path('M-4-22l-7 4 8 0z', orange.base) + eye(-2, -20), -9, -6, 'dip']);
const swanAhead =
    path('M-10-6Q-11-15-5-14 0-10 5-14 11-15 10-6 9 1 0 1-9 1-10-6z', '#fff', feathers) + rod('M0-4Q-1-14 0-22', '#fff', '#7a8db2', 2.8) +
    oval(0, -24.5, 3.4, 4, '#fff', feathers) + path('M-2-24.500h4L0-18.500z', orange.base) + disc(-1.7, -26, 0.9, '#2c1c24') + disc(1.7, -26, 0.9, '#2c1c24');
export const swan = living(wake(19), [swanAside, 0, 0, 'aside'], [swanAhead, 0, 0, 'ahead', { size: 0.01 }]);

export const crane = living(
    line('M0 0v-22M5 0l-1-22', '#54424c', 1.5) + path('M-9-32Q6-40 19-22 0-16-9-32z', '#fff', edge('#6a7098', 1.2)) + path('M11-30l10 10-12-2z', '#3b2f40'),
    [rod('M0 0c-8-8 3-14-3-22', '#fff', '#6a7098', 1.6) + line('M-5-22l-9 3', '#e8a418', 1.8) + disc(-3, -24, 2, '#e8432e'), -6, -31, 'fish']);

// They swim in rings, which are seen from the side.
const koiFish = colour => at(0, -17, path('M-13 0Q-4-7 7-1l7-4-2 5 2 5-7-4Q-4 7-13 0z', '#fff6ec') + oval(-5, 0, 5, 3, colour) + oval(4, 0, 2.5, 1.6, colour));
const shoal = living('', [koiFish('#ff6a30'), 0, 0, 'circle'], [koiFish('#e8302e'), 26, 18, 'circle', { turn: 150, size: 0.85 }], [koiFish('#ffb830'), 34, -16, 'circle', { turn: 250, size: 0.7 }]);
export const koi = living('', [shoal, 0, 0, '', { size: '1.25 .75' }]);

const gull = path('M-19-3Q-8-15 0-3 8-15 19-3 8-7 0 3-8-7-19-3z', '#fff', edge('#6a86b8', 1));
export const gulls = living('', [gull, 0, 0, 'flap'], [gull, 34, -14, 'flap', { size: 0.75, turn: 10, late: 0.15 }], [gull, -28, -18, 'flap', { size: 0.6, turn: -8, late: 0.3 }]);

export function butterfly(colour) {
    const { light, outline } = paint(colour);
    const wings = each([-1, 1], side => at(0, 0, path('M0 0C2-9 12-11 11-4 11 0 5 1 0 0z', colour, edge(outline, 1)) + path('M0 0C7 0 9 4 6 7 3 8 0 4 0 0z', light, edge(outline, 1)), `${side} 1`)) + line('M0-4V4', outline, 1.8);
    return living('', [living('', [wings, 0, 0, 'flit', { turn: 14 }]), 0, 0, 'wander', { size: 1.15 }]);
}

const spout = gleam('M0 0v-12q-2-10-12-6M0-12q2-10 12-6', 3, 0.9);
export const whale = living(
    wake(52),
    [living(path('M-42 0C-46-40 10-40 24-10Q34-10 36-24l-9-8q10-2 13 3 5-6 13-3l-8 9Q44-2 30 1z', ballOf(materials.blue), edge(materials.blue.outline, 1.6)) +
        disc(-24, -13, 2, '#1c2c50') + line('M-40-6q10 5 20 1', materials.blue.outline, 1.3), [spout, -14, -32, 'blow']), 0, 0, 'surface']);

// ---- what is painted into the ground

export const tuft = colour => line('M-5 0l-2-5M0 0v-8M5 0l2-6', colour, 1.7);
export const daisy = colour => oval(1, 3, 4, 2, '#1c503033') + times(5, index => disc(...polar(2.6, index * 72), 1.9, colour)) + disc(0, 0, 1.4, '#ffc42e');
export const pebble = colour => oval(1, 1.5, 5.5, 3, '#5a2c2033') + oval(0, 0, 5, 3.2, colour, edge(paint(colour).dark, 0.9));
export const lilyPad = path('M0 0l10-3a11 6 0 1 0 0 5z', '#6cc860', edge('#2c7844', 1)) + disc(-3, -3, 3.2, '#ffc4dc', edge('#e070a0', 0.8));
