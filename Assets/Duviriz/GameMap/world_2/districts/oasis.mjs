// Beyond the river the land turns green, around a stepped pyramid.
import { at, disc, each, edge, line, living, materials, oval, path, rect, rod, times } from '../../../../../art/drawing/index.mjs';
import { field, lake, peak, range, square, terrace } from '../../../../../art/world_ground.mjs';
import { paint, spread, walls } from '../../base/drawings/masonry.mjs';
import { agave, daisy, lilyPad, tuft, wake } from '../../base/drawings/nature.mjs';
import { flagstones, redRock } from './canyon.mjs';

const { pink } = materials;
const limestone = paint('#e8d4a4');

const step = index => at(index * 3, -index * 27, walls(210 - index * 36, 23, 36 - index * 4, limestone) + at(0, -15, spread(10 - index * 2, 200 - index * 36, () => rect(-5, 0, 10, 6, 1, limestone.dark))));

const flamingo = living(
    wake(10) + line('M0 0v-22M3-22l6 8-8 2', pink.dark, 1.5) + path('M-9-29Q4-40 17-23 0-17-9-29z', pink.base, edge(pink.outline, 1.2)),
    [rod('M0 0c-10-8 8-16-1-24', pink.base, pink.outline, 1.4) + line('M-4-24l-4 6', '#3b2f40', 2.6) + disc(-1, -24, 0.9, '#3b2f40'), -7, -29, 'fish']);

export const drawings = {
    pyramid: at(-18, 0, times(5, step) + at(15, -134, walls(46, 30, 16, limestone) + rect(-8, -20, 16, 20, 1, '#54383c') + at(0, -28, walls(54, 8, 18, paint('#e87850')))) +
        path('M-26 6L0-134h28L26 6z', limestone.light, edge(limestone.outline, 1.6)) + times(17, index => line(`M${index * 1.48 - 25} ${-index * 8}H${26 + index * 0.1}`, limestone.dark, 1.4))),
    stone_head: walls(36, 48, 14, paint('#b8bca0')) + each([-9, 9], x => oval(x, -30, 5, 3, '#54583c')) + line('M-18-38h36M0-30l-4 11h8', '#54583c', 1.8) + rect(-8, -14, 16, 6, 3, '#54583c') + oval(6, -52, 14, 4, '#6cb84c'),
    flamingos: living('', [flamingo, -16, 0], [flamingo, 18, 6, '', { size: '-.9 .9', late: 0.3 }]),
};

const marigold = disc(0, -4, 6, '#4c9c3c') + disc(0, -8, 5, '#ff9a1c', edge('#c8580c', 1)) + disc(-1, -9, 2, '#ffd060');

export default {
    width: 2150,
    colours: { sky: '#38b0e0', haze: '#e4fbe0', sea: '#2cb8d0', land: '#84c858', road: '#fff0d4' },
    distance: peak(1150, 460, 70, '#7ca0b8', '#c4e4d4', '#fff') + range([[0, 0], [300, 50], [600, 22], [820, 36], [1000, 0]], '#70b898', '#b8e0b0') + range([[1300, 0], [1550, 44], [1900, 0]], '#70b898', '#b8e0b0'),
    coast: [[300, -284, 0], [900, -294, 0], [1500, -282, 0], [1850, -240, 12], [2140, -190, 24]],
    road: [[0, 90], [120, 90], [360, -110], [760, 244], [1170, -100], [1500, 225], [1800, -20], [2020, 140], [2150, 140]],
    levels: { count: 19, from: 140, to: 1960 },
    paving: flagstones,
    lastBox: [2090, 140],
    ground: [
        lake(380, 250, 140, 88, { afloat: lilyPad }), square(765, 10, 200, 92, '#ecdcb4'), lake(1170, 260, 130, 90, { bank: '#d8dcb0', afloat: lilyPad }), terrace(1500, -110, 160, 60, 36, '#94d060', redRock),
        field(1500, 50, 130, 64, '#a87444', [marigold]), field(1810, 260, 190, 104, '#c08c58', [at(0, 0, agave, 0.5)], 27), field(760, 410, 280, 90, '#a87444', [marigold]),
    ],
    things: [
        ['flamingos', 350, 250, { shadow: 0 }], ['flamingos', 440, 280, { shadow: 0, size: 0.85 }], ['palm_left', 360, 130], ['pyramid', 770, -10, { size: 1.25 }], ['stone_head', 660, 70], ['stone_head', 866, 70], ['family', 770, 90],
        ['waterfall', 1170, 196, { shadow: 0 }], ['rowboat', 1170, 290, { motion: 'rock', shadow: 0 }], ['adobe_sun', 1490, -112], ['adobe_blue', 1590, -92], ['palm_right', 1390, -100], ['donkey', 1500, 130], ['stall_melons', 1810, 160],
        ['balloon', 930, -282, { motion: 'hover', isAloft: true }], ['birds', 520, -280, { motion: 'cross', isAloft: true }], ['cloud', 500, -400, { isAloft: true, size: 1.5 }], ['cloud', 1600, -390, { motion: 'drift', isAloft: true, size: 1.3 }],
        ...[[250, 60, 'blue'], [980, 130, 'yellow'], [1560, 20, 'blue'], [1900, 330, 'yellow']].map(([x, y, colour]) => [`butterfly_${colour}`, x, y, { isAloft: true, foot: y + 40 }]),
    ],
    trees: { density: 0.3, kinds: ['palm_left', 'tree_jungle', 'palm_right', 'tree_jacaranda', 'tree_jungle'] },
    shrubs: { density: 0.07, kinds: ['bush_flowers', 'agave', 'bush_flowers', 'rocks'] },
    specks: [tuft('#4c9c3c'), daisy('#ff8a3c'), tuft('#b4e878'), daisy('#f45cb0'), tuft('#4c9c3c'), daisy('#fff')],
};
