// The backgrounds of the spring album's cards, one for each set.
import { at, disc, down, each, edge, faint, line, material, materials, mirrored, oval, path, placed, radial, rect, times } from '../../../../art/drawing/screens.mjs';
import { board, bushes, checked, eaves, frameOf, garland, half, lamps, meadow, planks, whole } from './card.mjs';

const { pine, wood } = materials;
const flower = (petal, heart = '#fff3b0') => times(5, index => at(0, 0, oval(0, -5, 3.6, 4.6, petal), 1, index * 72)) + disc(0, 0, 2.6, heart);

// A sunny window over the breakfast table.
const breakfast =
    whole(down('#ffe9b0, #fff6d8')) + times(12, index => rect(-half + index * 16, -half, 7, 140, 0, '#ffdf98', faint(0.5))) +
    frameOf(-46, -88, 92, 84, rect(-60, -92, 120, 100, 0, down('#7fd4ff, #d8f6ff')) + disc(26, -66, 14, '#fff6b0') + bushes(-4, '#8fd46a', [[-40, 22], [-10, 18], [20, 24], [46, 18]]) +
        bushes(2, '#6cbc4e', [[-24, 16], [8, 14], [36, 18]])) +
    mirrored(path('M40-92h52v120H72Q84-40 40-92z', down('#ff9fb4, #ffc4cf')) + line('M56-92Q84-44 80 28M74-92Q92-50 88 28', '#ff7f9a', 2, faint(0.6))) +
    checked(34, '#7cc4f4');

// A stall before the trees of the square.
const market =
    whole(down('#9be0ff, #e6fbe0 .6')) + bushes(-8, '#8fd88a', [[-84, 30], [-44, 24], [0, 30], [46, 26], [84, 32]]) + bushes(14, '#67b95c', [[-66, 26], [-20, 22], [24, 26], [68, 28]]) +
    rect(-half, 22, 184, 20, 0, '#b8e8a0') + mirrored(rect(76, -60, 8, 100, 2, down(`${pine.light}, ${pine.dark}`))) +
    eaves(30, ['#5cc060', '#fffaf0']) + planks(36, wood);

// The patisserie's wall with its shelf.
const jar = (sweets, x) => at(x, -26,
    rect(-11, -30, 22, 30, 5, '#ffffffb0', edge('#c890b0', 1.4)) + each([[-5, -5], [3, -6], [-2, -12], [6, -13], [-6, -17], [2, -19]], ([u, v]) => disc(u, v, 3.6, sweets)) +
        rect(-12, -34, 24, 6, 2, '#ff8cb4'));
const pastry =
    whole(down('#ff8cba, #ffc4da')) + times(12, index => rect(-half + index * 16, -half, 8, 140, 0, '#fff', faint(0.22))) +
    garland(-92, 13, ['#ff6f9c', '#fff', '#8fe0d0']) + rect(-half, -26, 184, 6, 0, '#fff8f0') + rect(-half, -20, 184, 5, 0, '#c8608c', faint(0.35)) +
    jar('#ff6f9c', -72) + jar('#6fd8c8', -44) + jar('#ffd050', 46) + jar('#a888f0', 74) +
    board(36, material('#ffffff', '#fff4f2', '#ecb8cc', '#a86a88')) + line('M-92 60Q-40 52-10 70T92 58M-60 92Q-20 76 30 84', '#f0d4de', 2.4);

// Green tiles, a rail and a worktop.
const tile = (column, row) => rect(-half + column * 26 - (row % 2) * 13, -half + row * 17, 24, 15, 2.5, row % 3 === column % 3 ? '#5ccabc' : '#45b8ac');
const kitchen =
    whole('#2c9490') + times(9, row => times(9, column => tile(column, row))) + whole(radial('#ffffff50, #0c4a5040', 0.4, 0.3, 0.8)) +
    rect(-half, -70, 184, 5, 2, down('#ffe9a0, #c8860c')) +
    each([[-74, '#ff8a5a'], [74, '#ffd257']], ([x, colour]) => line(`M${x}-66v22`, '#e8f4f8', 4) + path(`M${x - 10}-44h20v10a10 12 0 0 1-20 0z`, colour, edge('#1c5a5a', 1.4))) +
    each([-54, 54], x => line(`M${x}-66v26`, '#e8f4f8', 3.4) + oval(x, -34, 7, 10, '#d0e0ea', edge('#1c5a5a', 1.2))) +
    planks(34, pine);

// An evening under cherry trees.
const bough = line('M96-78Q50-84 20-66M62-82Q50-70 44-58', '#7a3c4a', 6) + placed(flower('#ffd0e4'), [[22, -68, 1.5], [40, -76, 1.8], [50, -60, 1.6], [62, -84, 1.9], [74, -72, 1.7], [84, -86, 1.8], [34, -58, 1.2], [88, -62, 1.3]]);
const blossoms =
    whole(down('#7a6ae0, #ff9cc0 .55, #ffd8b0')) + disc(-34, -8, 26, '#fff2c8', faint(0.8)) +
    path('M-92 22-46-22-30-14-8-34 34 10 60-6 92 16V40H-92z', '#a86cc0', faint(0.55)) + meadow(34, '#8a66b8', '#5f9a5c') +
    mirrored(bough) + lamps(-60, 20, '#ffcf70', 6) + placed(flower('#ffc0dc'), [[-70, 70, 1.2], [-44, 80], [54, 74, 1.1], [78, 64]]);

// A stage with stars.
const stage =
    whole(radial('#5cd0e8, #1c86b8 .55, #0c4478', 0.5, 0.35, 0.8)) + mirrored(path('M58-92h34v150H74Q88-20 58-92z', down('#ff5f7c, #b01c48')) + line('M72-92Q94-20 86 50', '#ff9ab0', 2.4, faint(0.6))) +
    mirrored(path('M10-92 64 60H26L-2-92z', '#fff4b0', faint(0.22))) + eaves(16, ['#ff6f84', '#e84464'], 6) + lamps(-72, 8, '#ffe9a0', 8) +
    oval(0, 74, 104, 30, down('#ffcf5a, #b8680c')) + oval(0, 68, 104, 28, down('#9aecf4, #2c9cc0'));

export const springScenes = [breakfast, market, pastry, kitchen, blossoms, stage];
