// Two restaurants that are still being built, on the shore of a lagoon.
import { at, disc, down, edge, faint, line, living, materials, path, placed, rect, rod, sideOf, times } from '../../../../../art/drawing/index.mjs';
import { range, square } from '../../../../../art/world_ground.mjs';
import { arch, flag, paint, spread, walls } from '../../base/drawings/masonry.mjs';
import { daisy, pebble, tuft } from '../../base/drawings/nature.mjs';
import { brimmed, person } from '../../base/drawings/props.mjs';
import { flagstones } from './canyon.mjs';

const { iron, orange, pine, red, terracotta, wood, yellow } = materials;

const builder = person({ shirt: '#ff9a2e', hat: brimmed('#ffd23f', 9) });
const scaffold = rod('M-104 4v-128M-36 4v-128M36 4v-128M104 4v-128M-104 0l68-56M104-60l-68-56', '#c8d4e4', '#56688a', 0.8) + rod('M-112-58h224M-112-112h224', pine.base, wood.outline, 3);
const tarpaulin = ({ light, base, dark, outline }) =>
    path('M-98-96Q-92-136-50-142-20-190 16-186T84-150q40 0 50 26l-4 40-30 10q-24 14-50-2-24 18-50 0-26 16-50-2-26 12-48-18z', down(`${light}, ${base}`), edge(outline, 1.8)) + line('M10-182Q-30-140-50-80M18-182Q8-130 0-78M28-180Q52-140 50-78M84-148q14 30 16 72', dark, 2, faint(0.7));
const site = (wall, cover, behind = '') => living(
    behind + at(-20, 0, walls(190, 104, 42, wall) + spread(3, 180, () => path(arch(36, 50), '#6a5058', edge(wall.outline, 1.4)) + rod('M-20-14l40-16M-20-32l40 14', pine.base, wood.outline, 2)) + tarpaulin(cover) + scaffold),
    [builder, 50, -61, 'work'], [flag('#f2564a'), -124, -124]);

export const drawings = {
    site_blue: site(paint('#f4e0c0'), paint('#68b8f0')),
    site_green: site(paint('#f0b090'), paint('#68d0a8'), at(-92, -6, walls(56, 176, 26, paint('#f0b090')) + at(0, -128, path(arch(22, 32), '#6a5058')) + rod('M-28-178l40-44 42 30M12-222l16 44', pine.base, wood.outline, 2))),
    tower_crane: living(walls(40, 12, 12, iron) + rod('M-8-12v-200M8-12v-200M-130-190H46M-130-190L0-228l46 38', yellow.base, yellow.outline, 1.4) + line(`M-8-14${'l16-11-16-11'.repeat(8)}`, yellow.outline, 1.6) +
        rect(26, -188, 22, 20, 2, iron.light, edge(iron.outline, 1.3)) + rect(-20, -186, 22, 20, 4, '#a8e0ff', edge(yellow.outline, 2)),
        [line('M0 0v26l-16 14h32L0 26', iron.base, 1.3) + rod('M-24 42h48', red.base, red.outline, 3), -108, -188, 'swing']),
    barrier: rod('M-26 0v-26M26 0v-26', '#fff', iron.light, 1) + rect(-36, -28, 72, 13, 2, '#fff', edge(red.outline, 1.3)) + times(4, index => path(`M${index * 17 - 33} -16l6-11h8l-6 11z`, red.base)) +
        at(50, 4, path('M-9 0L-2-24h4L9 0z', sideOf(orange), edge(orange.outline, 1.2)) + line('M-5-11h10', '#fff', 3)),
    bricks: living(placed(walls(20, 10, 10, terracotta), [[-22, 0], [0, 0], [22, 0], [-11, -10], [11, -10], [0, -20]]) + disc(48, -2, 4, terracotta.base), [builder, -48, 4, 'work']),
};

const shore = {
    colours: { sky: '#38b0e0', haze: '#e8fbf4', sea: '#28b0dc', land: '#a4d468', road: '#fff0d4' },
    paving: flagstones,
    trees: { density: 0.16, kinds: ['palm_left', 'palm_right', 'tree_jungle'] },
    shrubs: { density: 0.07, kinds: ['bush_flowers', 'rocks', 'agave'] },
    specks: [tuft('#6ca83c'), pebble('#f0e0c0'), daisy('#fff'), tuft('#ccec88')],
};

export const firstSite = {
    ...shore,
    kitchen: 2,
    isClosed: true,
    width: 620,
    distance: range([[100, 0], [240, 30], [420, 0]], '#80c0c0', '#c0e8e4'),
    coast: [[300, -170, 26], [600, -140, 26]],
    road: [[0, 140], [310, 235], [620, 120]],
    sign: [300, 84],
    ground: [square(300, 20, 200, 96, '#ecd0a0')],
    things: [
        ['site_blue', 296, 4], ['palm_left', 60, -40], ['palm_right', 116, -84], ['tree_jacaranda', 596, -10], ['bush_flowers', 20, 10], ['tower_crane', 470, -30], ['barrier', 130, 60, { shadow: 0 }], ['bricks', 470, 60], ['sailboat', 90, -230, { motion: 'rock', shadow: 0 }], ['cloud', 300, -380, { isAloft: true, size: 1.4 }],
    ],
};

export const secondSite = {
    ...shore,
    kitchen: 3,
    isClosed: true,
    width: 1000,
    distance: range([[500, 0], [660, 40], [780, 18], [900, 0]], '#80c0c0', '#c0e8e4'),
    coast: [[250, -170, 26], [700, -50, 26], [1000, -20, 26]],
    road: [[0, 120], [290, 235], [600, 160], [740, 160]],
    sign: [270, 84],
    exit: [740, 170],
    ground: [square(270, 20, 190, 96, '#ecd0a0'), { ...square(740, 160, 140, 76, '#fadcc0'), endsRoad: true }],
    things: [
        ['site_green', 270, 4], ['palm_left', 70, -70, { size: 0.9 }], ['palm_right', 450, -40], ['bush_flowers', 530, 30], ['couple', 640, 50], ['bricks', 110, 40], ['barrier', 430, 66, { shadow: 0 }], ['pier', 700, -26, { shadow: 0 }], ['steamer', 760, -130, { motion: 'rock', shadow: 0, size: 1.2 }],
        ['birds', 520, -240, { motion: 'cross', isAloft: true }], ['cloud', 600, -420, { isAloft: true, size: 1.6 }],
    ],
};
