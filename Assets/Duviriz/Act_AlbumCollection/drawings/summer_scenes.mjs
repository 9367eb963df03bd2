// The backgrounds of the summer album's cards, one for each set.
import { bigTop, bigWheel, firework } from '../../../../art/drawing/festive.mjs';
import { at, disc, down, each, edge, faint, line, material, materials, mirrored, oval, path, radial, rect, times } from '../../../../art/drawing/screens.mjs';
import { bushes, checked, eaves, garland, half, lamps, meadow, planks, whole } from './card.mjs';

const { wood } = materials;

// An ice cream parlour's wall, with a round window and a checkered counter.
const parlour =
    whole(down('#7fe4d8, #c8fff0')) + times(12, index => rect(-half + index * 16, -half, 8, 140, 0, '#fff', faint(0.3))) +
    each([-58, 58], x => disc(x, -30, 25, '#fff') + disc(x, -30, 20, down('#5cc4ff, #d0f4ff')) + disc(x + 5, -36, 6, '#fff8c0')) +
    eaves(22, ['#ff7aa8', '#fffaf4']) + rect(-half, 20, 184, 16, 0, down('#ff9cc0, #e8608c')) + checked(36, '#ff9cc0');

// A blanket under a tree.
const picnic =
    whole(down('#5cc0ff, #d8f6ff .6')) + disc(58, -66, 17, '#fff3a0') + each([[-50, -62], [14, -74]], ([x, y]) => bushes(y, '#fff', [[x - 12, 9], [x, 13], [x + 13, 9]])) +
    bushes(-2, '#8fdc74', [[-84, 26], [-36, 18], [30, 20], [80, 28]]) + meadow(14, '#7ccc5a', '#5fb544') +
    line('M-78 20Q-70-30-84-92', '#8a5a34', 14) + bushes(-84, '#4fa83c', [[-88, 32], [-52, 24], [-22, 14]]) + checked(46, '#ff5f5f');

// Lamps over a street at dusk.
const house = (x, width, height, colour) => rect(x, 30 - height, width, height + 10, 0, colour) +
    times(6, index => rect(x + 6 + (index % 2) * (width / 2 - 1), 38 - height + (index >> 1) * 20, 8, 11, 1, index % 3 ? '#ffe08a' : '#ffb85a'));
const street =
    whole(down('#3a3f9c, #8a5ac0 .45, #ff9c7a')) + house(-96, 38, 84, '#4a3c8c') + house(-54, 32, 62, '#5c48a0') + house(-18, 36, 78, '#4f4094') + house(22, 34, 58, '#5f4aa4') + house(60, 40, 90, '#48398a') +
    lamps(-78, 12) + lamps(-56, 14, '#ffc070', 6) + rect(-half, 26, 184, 12, 0, down('#ff7a4a, #d8441c')) + planks(36, wood);

// Sea, sand and palm leaves.
const frond = (turn, length = 84) => at(0, 0, path(`M0 0Q${length * 0.5}-24 ${length} 6 ${length * 0.5}-4 0 0z`, '#2f9a4a') + path(`M0 0Q${length * 0.5}-6 ${length} 6 ${length * 0.5} 12 0 0z`, '#1f7f40'), 1, turn);
const beach =
    whole(down('#2cb4f4, #a8ecff .5')) + disc(44, -58, 18, '#fff6b0') + disc(44, -58, 30, '#fff6b0', faint(0.35)) +
    rect(-half, -14, 184, 60, 0, down('#1c9cdc, #5cdce0')) + line('M-80-2h24M-30 6h34M30-4h30M50 12h30M-70 16h30', '#fff', 2.6, faint(0.7)) +
    path('M-92 34Q-40 22 10 32T92 28V92H-92z', '#fff') + path('M-92 40Q-40 28 10 38T92 34V92H-92z', down('#ffe6a0, #f8c870')) +
    at(-92, -84, frond(4, 96) + frond(28, 92) + frond(52, 80) + frond(-14, 80)) + at(96, -92, frond(160, 80) + frond(136, 74) + frond(112, 66));

// The pier.
const harbour =
    whole(down('#58b8f8, #e0f8ff .55')) + each([[-60, -64], [40, -72]], ([x, y]) => bushes(y, '#fff', [[x - 14, 10], [x, 15], [x + 15, 10]])) +
    path('M-92-4-60-24-30-8-4-4z', '#7ab890') + rect(-half, -6, 184, 60, 0, down('#2486d8, #1c5cb0')) + line('M-84 6h30M-40 14h34M10 4h30M44 18h36M-10 24h24', '#a8e0ff', 2.6, faint(0.8)) +
    mirrored(rect(70, -30, 13, 80, 4, down('#c88a50, #7a4420'), edge('#4a2410', 1.4)) + oval(76.5, -30, 7, 3, '#e8b078')) +
    line('M-77-16Q0 22 77-16', '#f4e4c0', 4) + planks(38, material('#e8b888', '#b87c4c', '#7c4a28', '#4a2410'));

// The fair at night.
const carnival =
    whole(down('#0c2470, #2a6ad8 .5, #ff9ac4')) + at(-52, 40, bigWheel(), 0.6) + at(64, 40, bigTop(), 0.56) +
    at(40, -64, firework('#ffd86a'), 0.7) + at(-6, -74, firework('#6fe8ff'), 0.45) + garland(-92, 12, ['#ffd23e', '#ff7ab0', '#5fd0ff']) +
    meadow(46, '#2450a8', '#183a88') + oval(0, 84, 104, 30, radial('#ffd86a90, #ffd86a00'));

export const summerScenes = [parlour, picnic, street, beach, harbour, carnival];
