// What the player digs with, and what she digs through. A cell is 56 by 56.
import {
    across, at, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mix, path, placed, rect, rounded,
    seededRandom, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, steel, wood } = materials;

// Around its middle, with the head at the upper left: 108 across.
const shaft = 'M-6-52q6-5 12 0L8 50q-8 8-16 0z';
export const uprightPickaxe =
    solid(shaft, wood, 2.8, sideOf) + line('M-2-30v66', wood.light, 2.6, faint(0.7)) +
    path('M-7 22h14l1 26q-8 7-16 0z', '#c8323c', edge('#74141e', 2.4)) + line('M-7 29l14 5M-7.500 37l15 5', '#ff9a86', 3) +
    at(0, -46,
        solid('M-64 26C-54-6-28-20 0-20S54-6 64 26C44 8 24 6 0 6S-44 8-64 26z', steel, 3) +
            path('M-60 21C-50-4-26-15 0-15S50-4 60 21C46 0 26-6 0-6S-46 0-60 21z', '#fff', faint(0.65)) +
            solid('M-12-24h24q4 0 4 4l-2 28q0 4-4 4h-20q-4 0-4-4l-2-28q0-4 4-4z', gold, 2.8) + disc(0, -6, 4.5, '#fff6c0', edge(gold.outline, 1.8)));
export const pickaxe = at(6, 6, uprightPickaxe, 1, -45);

// ---- bricks

const stones = [
    material('#f7d9c0', '#cf9f82', '#976550', '#4f2a22'),
    material('#f0cdb6', '#c19076', '#8a5a49', '#4a2720'),
    material('#ffe4cc', '#dbb094', '#a5735a', '#583026'),
];

const crackOf = (course, width = 2.2) => line(course, '#fff0e0', width, faint(0.5), 'transform="translate(1 1.400)"') +
    line(course, '#3c1c18', width);

// Hewn: four bevels around a rough face.
function brick(stone, seed, details = '') {
    const random = seededRandom(seed);
    const near = (x, y, reach) => [x + random(-reach, reach), y + random(-reach, reach)];
    const outer = [near(3.5, 3.5, 1.2), near(52.5, 3.5, 1.2), near(52.5, 52.5, 1.2), near(3.5, 52.5, 1.2)];
    const inner = [near(11, 11, 2), near(45, 11, 2), near(45, 43, 2), near(11, 43, 2)];
    const block = path(rounded(outer, 6), '#000');
    const bevel = (side, colour) => path(`M${[outer[side], outer[(side + 1) % 4], inner[(side + 1) % 4], inner[side]].join('L')}z`, colour);
    const chisel = times(4, () => {
        const [x, y] = [random(14, 36), random(16, 38)];
        return line(`M${x} ${y}l${random(4, 8)} ${random(-2, 2)}`, random() < 0.5 ? stone.dark : stone.light, 2, faint(0.55));
    });
    return (
        rect(0, 0, 56, 56, 0, '#45232a') + path(rounded(outer, 6), stone.base) +
        group(bevel(3, mix(stone.base, stone.light, 0.4)) + bevel(0, stone.light) + bevel(1, mix(stone.base, stone.dark, 0.6)) +
            bevel(2, stone.dark), clip(block)) +
        path(rounded(inner, 4), down(`${mix(stone.base, stone.light, 0.5)}, ${stone.base} .7, ${mix(stone.base, stone.dark, 0.25)}`)) + chisel +
            group(details, clip(block)) +
        line(rounded(outer, 6), stone.outline, 2.6)
    );
}

const moss = path('M4 14Q4 4 14 3h17q-2 7-8 6-2 7-8 4-3 8-7 5-3 4-4-4z', '#8ccf4a', edge('#4c8426', 1.6)) + line('M9 7h12', '#d4f59a', 2);

export const bricks = [
    brick(stones[0], 5),
    brick(stones[1], 9, crackOf('M53 20l-9 4-3 8-8 3')),
    brick(stones[2], 13),
    brick(stones[0], 21, moss),
    brick(stones[1], 27),
    brick(stones[2], 33, crackOf('M14 53l2-9 9-4 1-8')),
];

export const chips = ['M6 20 11 7 24 5 28 17 19 27z', 'M5 13 16 4 27 11 24 25 10 26z', 'M8 8 22 6 27 20 13 26z'].map((outline, index) =>
    solid(outline, stones[index], 2.4) + gleam(['M13 10l8-1', 'M11 12l5-4', 'M12 11l7-1'][index], 2.4, 0.7));

// The earth behind the bricks.
export const bed =
    rect(0, 0, 56, 56, 0, '#5a3430') + rect(2, 2, 52, 52, 8, down('#3c2028, #4c2a2c')) +
    placed(disc(0, 0, 2.6, '#6e443a'), [[14, 16], [40, 12, 0.7], [30, 34, 1.2], [10, 42, 0.7], [45, 42]]) +
        placed(disc(0, 0, 1.6, '#2c1620'), [[24, 12], [44, 27], [17, 30], [33, 46]]);

// ---- the frame around them, 120 by 120 and sliced 44 from each side

const beam = (x, y, width, height, upright) =>
    rect(x, y, width, height, 5, (upright ? across : down)(`${wood.light}, ${wood.base} .35, ${wood.dark}`), edge(wood.outline, 2.8)) +
    (upright ? line(`M${x + 9} ${y}V${y + height}M${x + 18} ${y}V${y + height}`, wood.dark, 1.8,
        faint(0.7)) : line(`M${x} ${y + 9}H${x + width}M${x} ${y + 18}H${x + width}`, wood.dark, 1.8, faint(0.7)));
const bracket = metal =>
    solid('M2 8Q2 2 8 2h32q3 0 3 4v18q0 4-4 4H28V39q0 4-4 4H6q-4 0-4-4z', metal, 2.8) +
    placed(disc(0, 0, 3.4, '#fff6c0', edge(gold.outline, 1.8)), [[34, 16], [15, 15], [15, 34]]);
const [upper, lower] = [bracket(gold) + gleam('M8 7h26', 2.6, 0.8), bracket({ ...gold, light: gold.dark, dark: gold.light })];
export const frame =
    line('M31 31h58v58h-58z', '#2c121c', 8, faint(0.55)) +
    beam(4, 4, 26, 112, true) + beam(90, 4, 26, 112, true) + beam(4, 4, 112, 26, false) + beam(4, 90, 112, 26, false) +
        each([[0, 0, upper, '1 1'], [120, 0, upper, '-1 1'], [0, 120, lower, '1 -1'], [120, 120, lower, '-1 -1']],
        ([x, y, drawing, scale]) => at(x, y, drawing, scale));

export const plate = rect(3, 7, 184, 66, 33, wood.outline) + rect(3, 3, 184, 64, 32, faceOf(wood), edge(wood.outline, 3)) +
    rect(12, 11, 166, 47, 23, '#4a2410', edge('#ffe0a0', 2)) + gleam('M34 8h100', 3, 0.5);
