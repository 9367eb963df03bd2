// The magician's theatre.

import {
    across, at, ballOf, blur, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored, oval,
    path, placed, radial, rect, seededRandom, shade, sideOf, solid, sparkle, star, times,
} from '../../../../art/drawing/screens.mjs';
import { coveredHat, golden, midnight, openHat, rabbit, silk } from './magic.mjs';

const { gold } = materials;
const velvet = material('#ff7f92', '#d4264c', '#8e0f34', '#4a0420');

const tassel = solid('M-9-20h18l3 12q4 22-2 38-10 6-20 0-6-16-2-38z', gold, 2.4) + line('M-5-4v32M0-4v34M5-4v32', gold.dark, 2) +
    disc(0, -22, 9, ballOf(gold), edge(gold.outline, 2.4));

// A curtain drawn to the left edge and tied there: 230 by 1080.
export function curtain(cloth = velvet, trim = gold) {
    const [top, tie, foot] = [0, 640, 1080];
    const folds = 6;
    const edgeAt = index => {
        const share = index / folds;
        return { upper: -30 + share * 250, waist: -30 + share * 118, lower: -30 + share * 200 };
    };
    const side = ({ upper, waist, lower }) => `C${upper} ${tie * 0.55} ${waist + (upper - waist) * 0.3} ${tie * 0.86} ${waist} ${tie}C${waist} ${tie + 120} ${lower} ${tie + 180} ${lower} ${foot}`;
    const back = ({ upper, waist, lower }) => `C${lower} ${tie + 180} ${waist} ${tie + 120} ${waist} ${tie}C${waist + (upper - waist) * 0.3} ${tie * 0.86} ${upper} ${tie * 0.55} ${upper} ${top}`;
    const fold = index => {
        const [one, other] = [edgeAt(index), edgeAt(index + 1)];
        return path(`M${one.upper} ${top}${side(one)}H${other.lower}${back(other)}z`,
            across(`${cloth.dark}, ${cloth.light} .3, ${cloth.base} .55, ${cloth.dark}`));
    };
    const hem = edgeAt(folds);
    const course = `M${hem.upper} ${top}${side(hem)}`;
    return (
        times(folds, fold) + line(course, cloth.outline, 14) + line(course, trim.base, 8) + line(course, trim.light, 2.6) +
        solid('M-40 618Q30 650 100 612l6 26Q34 684-40 650z', trim, 3) + gleam('M-30 636q60 16 118-8', 3, 0.8) + at(90, 662, tassel, 1.5, -6) +
            at(66, 668, tassel, 1.3, 8)
    );
}

// Swags along the upper edge, with a golden fringe.
export function valance(width, depth, cloth = velvet, span = 200) {
    const swag = index => {
        const x = index * span;
        const shape = `M${x} 0h${span}V${depth * 0.4}Q${x + span / 2} ${depth * 1.5} ${x} ${depth * 0.4}z`;
        const crease = share => `M${x + 6} ${depth * 0.36 * share}Q${x + span / 2} ${depth * 1.4 * share} ${x + span - 6} ${depth * 0.36 * share}`;
        const fringe = `M${x} ${depth * 0.4}Q${x + span / 2} ${depth * 1.5} ${x + span} ${depth * 0.4}`;
        return path(shape, down(`${cloth.dark}, ${cloth.base} .5, ${cloth.light} .86, ${cloth.base}`)) +
            line(crease(0.7) + crease(0.42), cloth.dark, 5, faint(0.6)) +
            line(fringe, gold.outline, 11) + line(fringe, gold.base, 7) + line(fringe, '#fff3b0', 7, 'stroke-dasharray="2 6"');
    };
    return times(Math.ceil(width / span), swag) + times(Math.ceil(width / span) + 1, index => at(index * span, depth * 0.42 + 12, tassel, 0.9));
}

// The back of the stage: hung cloth, `width` by `height`.
const drapes = (width, height, colours, step = 64) =>
    times(Math.ceil(width / step), index => rect(index * step, 0, step + 1, height, 0, across(`${colours[1]}, ${colours[0]} .4, ${colours[1]}`)));

const beam = (x, turn, colour, length = 560) => at(x, -20, path(`M-16 0h32l110 ${length}h-252z`, down(`${colour}70, ${colour}00`)), 1, turn);

const card = (suit, colour) => rect(-17, -24, 34, 48, 5, '#fff', edge('#4a2a7a', 2.4)) + at(0, 1, path(suit, colour), 0.62);
const suits = [card('M0 22C-12 12-24 4-24-8c0-14 20-16 24-2 4-14 24-12 24 2C24 4 12 12 0 22z', '#ff3f6e'), card('M0-24 18 0 0 24-18 0z', '#ff3f6e'),
    card(star(5, 24, 12, 3), '#2a2430')];
export const fan = mirrored('') + each([[-34, 2, -34], [0, -6, 0], [34, 2, 34]], ([x, y, turn], index) => at(x, y, suits[index], 1, turn));

const dove = solid('M-34 6C-22-10-4-12 10-6 14-18 30-20 34-8l10 4-9 4C34 16 10 24-12 14-22 18-34 22-44 20z',
    material('#ffffff', '#ffffff', '#cfd8f0', '#6f6aa8'), 2.4) +
    solid('M-8-2C-20-26-14-44 4-52 2-38 14-26 14-6z', material('#ffffff', '#f2f4ff', '#bfc8ea', '#6f6aa8'), 2.4) + disc(26, -9, 2.6, '#2c1c54');

// A star-spangled cabinet, 104 wide and 190 high.
export const cabinet =
    shade(0, 0, 62, 8) + rect(-50, -176, 100, 172, 5, sideOf(midnight), edge(midnight.outline, 3)) +
        rect(-58, -190, 116, 18, 5, faceOf(gold), edge(gold.outline, 2.6)) + rect(-56, -12, 112, 14, 4, faceOf(gold), edge(gold.outline, 2.6)) +
    line('M0-172V-14', midnight.outline, 3) + each([-1, 1], side => rect(side * 24 - 18, -160, 36, 138, 4, 'none', edge('#ffd23e', 2.4))) +
    placed(path(star(5, 11, 5.5, 2), '#ffe27a'), [[-24, -130], [24, -130], [-24, -56], [24, -56]]) +
        placed(path('M-4-14A14 14 0 1 0 8 10 11 11 0 0 1-4-14z', '#ffe27a'), [[-24, -93], [24, -93]]) + disc(-6, -92, 3, gold.light) +
        disc(6, -92, 3, gold.light);

// A round table with a cloth to the floor, 150 wide and 84 high.
export const table = thing =>
    shade(0, 0, 80, 9) + solid('M-62-76H62L74-8q-14 10-25 0-12 10-24 0-13 10-25 0-13 10-25 0-12 10-24 0-12 10-25 0z', silk, 2.8, sideOf) +
        line('M-34-68l-8 58M0-68v58M34-68l8 58', silk.dark, 4, faint(0.6)) +
    oval(0, -78, 72, 11, faceOf(midnight), edge(midnight.outline, 2.8)) + line('M-70-76Q0-56 70-76', '#ffd23e', 3.4) + at(0, -78, thing);

const crystalBall = solid('M-22 0h44l-7-12h-30z', gold, 2.4) +
    disc(0, -34, 29, radial('#ffffff, #b8f0ff .35, #7a6cf0 .75, #4a2cb0', 0.36, 0.3, 0.75), edge('#2c1c74', 2.6)) +
    glow(0, -34, 56, 50, '#b49cff') + sparkle(6, -32, 0.9) + gleam('M-17-44q4-9 13-12', 4, 0.9);

const boards = (width, top, height, colours) => {
    const middle = width / 2;
    return rect(-10, top, width + 20, height, 0, down(`${colours[0]}, ${colours[1]}`)) +
        line(times(27, index => `M${middle + (index - 13) * 64} ${top}L${middle + (index - 13) * 64 * 1.3} ${top + height}`), '#2a1410', 2.6,
            faint(0.45)) + line(`M0 ${top + 2}H${width}`, '#fff', 2, faint(0.3));
};


// Behind the title, 1600 by 272.
export const theatreHeader =
    beam(330, -14, '#ffe9b0', 320) + beam(620, -6, '#fff4d8', 320) + beam(980, 6, '#fff4d8', 320) + beam(1270, 14, '#ffe9b0', 320) +
    boards(1600, 236, 36, ['#c88a3c', '#5a2c18']) +
    at(1270, 256, table(at(0, 0, crystalBall)), 0.98) + at(1416, 252, cabinet, 0.94) + at(170, 252, cabinet, 0.86) +
        at(540, 258, coveredHat(golden.felt, golden.band, golden.cloth), 0.5) + at(1120, 258, openHat() + at(0, -122, rabbit, 1.1), 0.5) +
    at(1150, 96, fan, 0.8, 12) + at(482, 128, fan, 0.7, -14) + at(1040, 150, dove, 0.8) + at(1330, 74, dove, '-0.7 0.7') +
    valance(1600, 44);

// The stage: 1600 by 1080, of which phones show the middle 720.
export const theatreScene = () => {
    const random = seededRandom(12);
    const floor = 610;
    const glitter = times(60, () => at(random(200, 1400), random(180, 560), path(star(4, random(3, 8), 1.6, 0.3), '#fff'), 1, 0));
    return group(
        drapes(1600, floor, ['#7440b8', '#2c1464']) + rect(0, 0, 1600, floor, 0, radial('#ffb86a90, #d860a000 .6, #140830a0', 0.5, 0.72, 0.75)) +
            group(glitter, faint(0.5)) +
            boards(1600, floor, 470, ['#c88a3c', '#4a2416']) + oval(800, 690, 640, 110, radial('#fff0b8d0, #ffd87a60 .55, #ffd87a00')) +
            beam(260, -20, '#ffe9b0', 900) + beam(1340, 20, '#ffe9b0', 900) + beam(560, -8, '#fff4d8', 900) + beam(1040, 8, '#fff4d8', 900),
        blur(1.6),
    ) + rect(0, 0, 1600, 1080, 0, radial('#22104a00 .5, #140830b0', 0.5, 0.52, 0.72));
};
