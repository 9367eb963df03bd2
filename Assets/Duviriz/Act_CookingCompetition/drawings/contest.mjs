// A cooking contest before an audience. What stands has its foot at 0,0.
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, gleam, lettering, line, material, materials, mirrored, oval, path, placed, radial, rect,
    rod, seededRandom, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../art/drawing/treasure.mjs';

const { blue, china, copper, gold, green, iron, navy, orange, pine, red, steel, wood, yellow } = materials;

// The points of the contest: an omelette on a plate, around its middle, 90 across.
export const plate =
    disc(2, 5, 42, '#14244e', faint(0.35)) + disc(0, 0, 42, faceOf(china), edge(blue.outline, 3)) + disc(0, 0, 35, 'none', edge(blue.base, 3.5)) +
    disc(0, 0, 27, '#e8eef8') +
    solid('M-25 4C-27-14-10-22 4-21 20-20 28-8 24 6 20 19 4 20-6 18-18 18-24 14-25 4z', yellow, 2.4, ballOf) +
    line('M-14 2q5-9 9 0t9 0 9-2', red.base, 5) + gleam('M-16-7q6-8 16-9', 3, 0.8) +
    placed(solid('M0 0q-9-3-8-13Q2-14 3-3z', green, 1.6), [[20, -15], [22, -13, 1, 50]]);

export const trophy =
    oval(0, 0, 118, 16, '#0c163480') +
    solid('M-96-54H96L108 0H-108z', wood, 4) + rect(-54, -42, 108, 30, 5, faceOf(gold), edge(gold.outline, 3)) +
    solid('M-22-128h44l20 76h-84z', gold, 4, sideOf) + oval(0, -130, 32, 11, gold.light, edge(gold.outline, 3.5)) +
    mirrored(rod('M92-300h44q10 96-78 122', gold.base, gold.outline, 15) + gleam('M104-300h24q6 40-12 70', 3)) +
    solid('M-106-318H106Q110-136 0-132-110-136-106-318z', gold, 4.5, sideOf) + oval(0, -318, 106, 19, down('#b86a0a, #ffcb3d'), edge(gold.outline, 4)) +
    at(0, -232, solid(star(5, 56, 27, 8), material('#fffdf0', '#fff6c8', '#ffd968', gold.outline), 4)) + gleam('M-82-296q0 72 28 112', 11, 0.7);

const faces = ['#ffd6b8', '#eab07a', '#a86c44', '#ffe9d6'];
const shirts = ['#ff8a5a', '#ffd24a', '#5fc8f0', '#f06a9a', '#8ad070', '#b890f0'];

// Rows of people behind a barrier.
export function stand(width, rows, seed = 3) {
    const random = seededRandom(seed);
    const fan = (row, index) => {
        const [x, y] = [index * 34 + (row % 2) * 17 + random(-3, 3), -24 - (rows - 1 - row) * 30 + random(-2, 2)];
        const shirt = shirts[Math.floor(random(0, 6))];
        const raised = random() > 0.62 ? line(`M${x - 10} ${y + 14}L${x - 15} ${y - 14}M${x + 10} ${y + 14}L${x + 15} ${y - 14}`, shirt, 6) : '';
        return raised + path(`M${x - 15} ${y + 40}V${y + 16}Q${x} ${y + 4} ${x + 15} ${y + 16}V${y + 40}z`, shirt) +
            disc(x, y, 10.5, faces[Math.floor(random(0, 4))]) +
            path(`M${x - 11} ${y - 1}a11 11 0 0 1 22 0q-11-7-22 0z`, ['#402e48', '#8a4e28', '#f0c050'][Math.floor(random(0, 3))]);
    };
    return times(rows, row => rect(-10, -12 - (rows - 1 - row) * 30, width + 20, 42, 0, '#1c2f66') + times(Math.ceil(width / 34), index => fan(row, index))) +
        rect(-10, -6, width + 20, 26, 4, faceOf(orange), edge(orange.outline, 2.4)) +
        times(Math.floor(width / 60), index => at(30 + index * 60, 7, path(star(5, 8, 4, 1), '#fff6c8')));
}

const judge = (shirt, hair, mark) =>
    path('M-22 0V-24Q0-40 22-24V0z', shirt) + disc(0, -46, 15, faces[0]) + path('M-16-46a16 16 0 0 1 32 0Q0-58-16-46z', hair) +
    line('M-7-45v.1M7-45v.1', '#3a1c1c', 4) + line('M-5-38q5 5 10 0', '#9a3a36', 2.4) +
    line('M22-16L30-34', shirt, 8) + at(34, -54, rect(-15, -18, 30, 34, 4, '#fff', edge(navy.outline, 2.4)) + lettering(mark, 25, red.base, edge('#fff', 1)));
export const judges =
    at(-74, -34, judge('#f2564a', '#402e48', '9')) + at(0, -34, judge('#4aa8f2', '#8a4e28', '10')) + at(74, -34, judge('#6cc548', '#e6e4f0', '10')) +
    rect(-120, -40, 252, 42, 5, faceOf(navy), edge(navy.outline, 2.6)) + rect(-126, -46, 264, 11, 4, faceOf(pine), edge(pine.outline, 2.4)) +
    placed(goldStar, [[-66, -16, 0.4], [6, -16, 0.5], [78, -16, 0.4]]);

// A cooking station: a hob with a steaming pot, and a pan.
export const station =
    rect(-84, -58, 168, 58, 6, faceOf(steel), edge(steel.outline, 2.6)) + rect(-90, -66, 180, 12, 5, iron.base, edge(iron.outline, 2.2)) +
    rect(-68, -44, 60, 36, 5, down('#3a2448, #c8642c'), edge(steel.outline, 2)) + each([18, 38, 58], x => disc(x, -34, 5.5, faceOf(red), edge(red.outline, 1.6))) +
    at(-38, -66, mirrored(rod('M26-20h11', copper.dark, copper.outline, 4.5)) + solid('M-28-32h56v26q0 6-6 6h-44q-6 0-6-6z', copper, 2.4, sideOf) +
        oval(0, -32, 28, 6, copper.light, edge(copper.outline, 2.2)) + line('M-10-46q-7-9 0-18M10-46q-7-9 0-18', '#fff', 4.5, faint(0.7))) +
    at(40, -66, rod('M26-8 58-18', wood.base, wood.outline, 6) + solid('M-30-12h60q-4 12-14 12h-32q-10 0-14-12z', iron, 2.4) +
        oval(0, -12, 30, 6, iron.light, edge(iron.outline, 2)) +
        oval(0, -14, 18, 4, yellow.base));

export const spotlight = (x, turn, length = 290) => at(x, -6, path(`M-14 0h28l60 ${length}h-148z`, down('#fff3b080, #fff3b000')), 1, turn);
export const glowAt = (x, y, radius) => disc(x, y, radius, radial('#ffd89ac0, #ffd89a00'));
