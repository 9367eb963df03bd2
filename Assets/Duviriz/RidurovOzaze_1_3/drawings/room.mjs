// A terrace under a lemon pergola, above a Mediterranean bay in the golden afternoon.
import {
    at, backdrop, band, canopy, disc, down, dropShadow, each, faint, foreground, glow, group, gull, line, materials, mottled,
    oval, path, pattern, placed, recede, rect, seededRandom, star, times,
} from '../../../../art/drawing/index.mjs';
import { leaf, lemon } from './foods.mjs';

const { cobalt, terracotta } = materials;

// ---- the bay

const horizon = 226;

const sun = glow(720, 204, 330, 170, '#ffe9a8') + disc(720, 202, 50, '#fffbe0');
const cloud = rect(-110, -8, 220, 18, 9, '#fff6e4') + rect(-60, -22, 130, 22, 11, '#fff6e4') + rect(-90, 5, 170, 7, 3.5, '#ffe6bd');
const glitter = each([[234, 120], [248, 84], [262, 140], [278, 70], [294, 124], [312, 90], [330, 150]], ([y, width], index) =>
    rect(720 - width / 2 + (index % 2 ? 12 : -8), y, width, 7, 3.5, '#fff1c0', faint(0.9 - index * 0.07)));
const sailingBoat = path('M2-8v-74q34 34 40 74z', '#fff6ea') + path('M-3-8v-58q-14 34-30 58z', '#ffb59c') + path('M-42-3h88l-14 16h-62z', '#6a5596');
const cypress = path('M0-74q18 40 11 74h-22q-7-34 11-74z', '#4f7f6c');

function house(x, y, random) {
    const walls = ['#ffd98e', '#ffb097', '#fff0dc', '#f79a96', '#ffc678', '#f5c4cf'];
    const [width, wall] = [random(50, 64), walls[Math.floor(random(0, walls.length))]];
    const pane = left => rect(left, 13, 9, 15, 4, random() < 0.4 ? '#fff6b8' : '#8a6a9c');
    const roof = path(`M-4 2l9-13h${width - 10}l9 13z`, '#cf6a52');
    return at(x, y, rect(0, 0, width, 70, 0, wall) + rect(width - 9, 0, 9, 70, 0, '#7a4a8c', faint(0.2)) + roof + pane(10) + pane(30));
}

// Rows of houses climb a cliff that falls to the sea on its right. Each row is [y, count].
function village(seed, rows, landmark) {
    const random = seededRandom(seed);
    const cliff = path('M-220 40Q0 30 150 110t230 110q70 30 110 110h-710z', down('#7f9a78, #8a7a96 .7, #6f6498'));
    const terraces = each(rows, ([y, count]) => times(count, index => house(index * 66 - 190 + random(-8, 8), y + random(-9, 9), random)));
    return cliff + placed(cypress, [[96, 112], [124, 124], [318, 214], [418, 290]]) + landmark + terraces + rect(-220, 318, 730, 40, 6, '#c99a94');
}

const church = rect(186, 122, 60, 70, 0, '#fff0dc') + path('M184 124a32 38 0 0 1 64 0z', '#58b0a0') + rect(212, 72, 8, 18, 2, '#fff0dc');
const lighthouse = path('M462 322l6-104h22l6 104z', '#fff0dc') + rect(464, 212, 30, 8, 2, '#cf6a52') + glow(479, 203, 34, 30, '#fff6b8') + path('M466 196l13-15 13 15z', '#cf6a52');

const bay =
    sun + placed(cloud, [[470, 96, 0.9], [960, 120, 0.75], [760, 30, 1.1], [240, -30, 1], [1230, -10, 1.2]]) +
    path(`M800 ${horizon}q70-20 110-58h34q50 44 150 58zM380 ${horizon}q110-50 230 0z`, '#8fa0c8') +
    band(horizon, 160, down('#9fdcd8, #3fb0d0 .3, #2a86c4 .75')) + glitter +
    at(586, 276, sailingBoat, 0.9) + at(846, 252, sailingBoat, '-.55 .55') +
    village(3, [[110, 4], [160, 7], [212, 8], [264, 9]], church) +
    at(1440, 10, village(8, [[124, 5], [170, 6], [216, 8], [264, 9]], lighthouse), '-1 1');

// ---- the pergola

function pergola() {
    const random = seededRandom(21);
    const beam = band(-8, 30, down(`${materials.wood.base}, ${materials.wood.outline}`));
    const sides = [-208, -184, 1616, 1640]; // seen on the widest monitors only
    const foliage = (y, tone) =>
        each(sides, x => at(x, y, leaf(tone), 1.6, x % 180 + 180)) +
        times(74, index => at(index * 24 - 160, y + random(-9, 9), leaf(tone), random(1.3, 1.8), random(110, 250)));
    const lemons = times(15, index => at(index * 121 - 130 + random(-20, 20), random(30, 44), lemon, 0.8, random(65, 115)));
    const bulb = glow(0, 8, 22, 22, '#ffe9a0') + rect(-3, -4, 6, 7, 1, '#4a3a3a') + oval(0, 9, 6, 7.5, '#fffbe0');
    const garland = times(8, index => at(index * 240 - 240, 26, line('M0 0q120 62 240 0', '#4a3a3a', 2) + at(60, 25, bulb) + at(120, 33, bulb) + at(180, 25, bulb)));
    const roof = band(-100, 100, '#2f6a34') + each([-84, -60, -36], (y, index) => foliage(y, index % 2));
    return canopy(garland + group(roof + beam + foliage(-14, 0) + foliage(8, 0) + lemons + foliage(2, 1), dropShadow('#5a2a5a', 7, 4, 0.3)));
}

// ---- the terrace

const majolica = pattern(52, 52,
    rect(0, 0, 52, 52, 0, '#c9b79c') + rect(1, 1, 50, 50, 3, '#fff6e4') +
    each([[0, 0], [52, 0], [0, 52], [52, 52]], ([x, y]) => disc(x, y, 13, cobalt.base) + disc(x, y, 6, '#fff6e4')) +
    at(26, 26, path(star(4, 21, 8, 5), cobalt.base) + at(0, 0, path(star(4, 13, 6, 3), '#ffc42e'), 1, 45) + disc(0, 0, 3.5, terracotta.base)) +
    rect(0, 0, 52, 52, 0, '#b8683a', faint(0.2))); // in the counter's shade

const joints = times(15, index => `M${index * 100 - 30} 672L${recede(index * 100 - 30, 672, 424)} 424`) + each([478, 537, 602], y => `M0 ${y}h1320`);
const stoneTiles = rect(0, 420, 1320, 256, 0, '#d9a56e', mottled('.012 .05', 0.46), faint(0.25)) + line(joints, '#b98354', 2, faint(0.4));

export const room = {
    gull: gull('#fffdf2'),
    backdrop: backdrop({ sky: '#3f86d8, #79b8ea .3, #ffe6b0 .58, #ffc878 .72', view: bay, veil: '#fff0d014, #ffeed44a' }),
    canopy: pergola(),
    foreground: foreground({
        bar: terracotta,
        wall: majolica,
        floor: terracotta,
        cupboard: cobalt,
        handles: materials.copper,
        top: { light: '#fdebcb', base: '#e9c596', dark: '#b98354', outline: '#7f5230' },
        texture: stoneTiles,
    }),
};
