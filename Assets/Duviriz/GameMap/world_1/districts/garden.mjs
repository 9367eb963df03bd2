// The sushi bar's gardens at nightfall, and the harbour from which a ship leaves for the next world.
import {
    at, ballOf, disc, down, each, edge, faint, glow, line, living, material, materials, oval, path, placed, rect, rod, seededRandom, sideOf, sparkle, times,
} from '../../../../../art/drawing/index.mjs';
import { field, lake, peak, range, square, terrace } from '../../../../../art/world_ground.mjs';
import { garland, lamplight, onSide, paint, roofs, spread, walls } from '../../base/drawings/masonry.mjs';
import { daisy, lilyPad, pebble, rocks, tuft, waterfall } from '../../base/drawings/nature.mjs';
import { person } from '../../base/drawings/props.mjs';

const { china, gold, ivory, teal } = materials;
export const vermilion = material('#ff8560', '#e8432e', '#b32620', '#6e1416');
const indigo = material('#8ca0e8', '#4f64b8', '#2f3c88', '#1a2052');
const granite = material('#dcdcec', '#a8acc8', '#787ca4', '#444870');
const timber = material('#a8704c', '#7c4c34', '#54302a', '#2c1718');

const screen = (width, height) => rect(-width / 2, -height, width, height, 1, lamplight, edge(timber.outline, 1.6)) +
    spread(Math.round(width / 10), width, () => line(`M0 0v${-height}`, timber.base, 0.9)) + times(Math.round(height / 11), row => line(`M${-width / 2} ${-row * 11}h${width}`, timber.base, 0.9));
const lantern = (colour = '#ff6a48') => glow(0, 10, 19, 19, '#ffc870') + oval(0, 10, 8, 10, ballOf(paint(colour)), edge(vermilion.outline, 1)) + line('M-3 0h6M-3 20h6', '#2c1718', 2.4) + line('M-7 7h14M-7 13h14', vermilion.outline, 0.6, faint(0.6));
const storey = (width, height, count, frame = timber, roof = indigo, rise = 26) =>
    walls(width, height, 18, { ...ivory, outline: frame.outline }) + at(0, -6, spread(count, width, () => screen(width / count - 14, height - 18))) +
    times(count + 1, index => rect((index / count - 0.5) * (width - 5) - 2.5, -height, 5, height, 0, frame.base, edge(frame.outline, 1))) + at(0, -height, roofs.curled(width, 18, rise, roof));
const plinth = width => at(0, 8, walls(width, 9, 22, granite));

const nigiri = rect(-46, -34, 92, 34, 16, ballOf(china), edge('#7c7898', 1.8)) + placed(oval(0, 0, 3.4, 1.6, '#c8cce0'), [[-30, -10, 1, 20], [-18, -6], [22, -8, 1, -20], [34, -14]]) +
    path('M-56-24C-52-66 48-68 58-26 50-18 40-32 0-32S-48-14-56-24z', down('#ffb070, #f4642a'), edge('#a8380f', 2)) + line('M-38-30l12-18M-22-34l12-19M18-34l10-17M34-30l8-13', '#ffe8d0', 2.6) + path('M-9-57h18V0H-9z', '#27403a', edge('#122018', 1.4));
const maki = filling => path('M-25-34V-8a25 12 0 0 0 50 0v-26z', sideOf(material('#4c7060', '#27403a', '#182824', '#0c1814')), edge('#0c1814', 1.6)) + oval(0, -34, 25, 14, '#fff', edge('#1c302a', 3.4)) + oval(-2, -34, 10, 6, filling) + oval(8, -33, 5, 4, '#8fd040');

export const sushiBar = living(at(-10, -6,
    plinth(286) + walls(260, 88, 30, { ...timber, light: timber.base }) + onSide(130, 0, at(15, -24, screen(18, 40))) + each([-88, 88], x => at(x, -14, screen(68, 54))) + rect(-44, -72, 88, 72, 0, lamplight, edge(timber.outline, 1.6)) +
    at(0, -10, person({ shirt: '#fff', hair: '#2c1c1c', hat: line('M-7-34h14', '#fff', 2.6) })) + rect(-44, -20, 88, 20, 1, '#f7d9a2', edge(timber.outline, 1.4)) + spread(4, 88, () => rect(-10, -76, 20, 22, 1, indigo.base, edge(indigo.outline, 1)) + disc(0, -64, 4, 'none', edge('#fff', 1.6))) +
    each([-128, -49, 49, 128], x => rect(x - 4, -88, 8, 88, 1, sideOf(vermilion), edge(vermilion.outline, 1.2))) + at(-4, -88, roofs.curled(276, 30, 36, indigo)) + at(4, -116, storey(170, 44, 4, vermilion, indigo, 26)) +
    at(13, -190, rect(-98, -4, 196, 11, 3, '#f7d9a2', edge('#96622c', 1.7)))),
    [rod('M-158 53L-4-9M-150 65L4 9', vermilion.base, vermilion.outline, 2.5), 91, -283, 'lift', { isBehind: true }],
    [maki('#dc2848'), -67, -200, 'follow', { size: 0.9 }], [maki('#ff8240'), 75, -200, 'follow', { size: 0.9, late: 0.04 }], [nigiri, 3, -199, 'hop', { size: 1.1 }],
    ...[-150, -76, 56, 146].map(x => [lantern(), x, -88, 'swing', { size: 1.25 }]));

const gate = rod('M-27 0l3-68M27 0l-3-68M-36-54h72M0-54v-14', vermilion.base, vermilion.outline, 5) + rod('M-42-72Q0-64 42-72', vermilion.base, vermilion.outline, 5) + rod('M-46-79Q0-70 46-79', '#3b2f40', '#140e1a', 3) + line('M-27 0v-7M27 0v-7', '#3b2f40', 9);
const parasol = disc(0, 0, 15, vermilion.base, edge(vermilion.outline, 1.2)) + times(8, index => at(0, 0, line('M0 0V-14', vermilion.outline, 1, faint(0.6)), 1, index * 45)) + disc(0, 0, 10, 'none', edge('#fff', 2));
const petal = path('M0-4Q5-1 0 4-5-1 0-4z', '#ffd0e2', edge('#f07fae', 0.8));
const firefly = glow(0, 0, 9, 9, '#f4ff9c') + disc(0, 0, 2, '#fffff0');

export const drawings = {
    petals: living('', [petal, -18, 0, 'fall'], [petal, 12, 8, 'fall', { late: 0.2, size: 0.8 }], [petal, 34, -6, 'fall', { late: 0.4 }]),
    fireflies: living('', [firefly, 0, 0, 'glimmer'], [firefly, 34, -14, 'glimmer', { size: '-.8 .8' }], [firefly, -30, -22, 'glimmer', { size: '.9 -.9' }]),
    sushi_bar: sushiBar,
    pagoda: at(-9, -4, plinth(104) + times(4, floor => at(floor, -floor * 46, storey(80 - floor * 13, 34, floor > 1 ? 1 : 2, vermilion, teal, 18))) + at(12, -190, rod('M0 0v-34M-6-9h12M-5-16h10M-3-23h6', gold.base, gold.outline, 0.6))),
    castle: at(-9, 0, path('M-92 0Q-76-18-74-44H88Q90-18 106 0z', sideOf(granite), edge(granite.outline, 1.6)) + line('M-80-14H94M-76-29H90M-50 0v-14M-10 0v-14M64 0v-14M-30-14v-15M44-14v-15M-52-29v-15M66-29v-15', granite.outline, 1, faint(0.5)) + rect(-6, -26, 28, 26, 3, timber.dark) +
        times(3, floor => at(floor * 2, -44 - floor * 47, storey(136 - floor * 40, 34, 4 - floor, china, teal, 22))) + each([-6, 32], x => disc(x, -200, 4.5, ballOf(gold), edge(gold.outline, 1)))),
    tea_house: at(-9, -4, plinth(100) + storey(86, 44, 2, timber, indigo, 32) + at(-50, -40, lantern(), 0.8)),
    town_house: at(-9, 0, storey(72, 38, 2, timber, granite, 16) + at(2, -48, storey(56, 30, 2, timber, indigo, 22))),
    torii: gate,
    torii_path: each([[44, -30, 0.72], [22, -15, 0.86], [0, 0, 1]], ([x, y, size]) => at(x - 20, y, gate, size)),
    stone_lantern: glow(0, -31, 24, 24, '#ffe090') + rect(-5, -22, 10, 22, 2, sideOf(granite), edge(granite.outline, 1.2)) + rect(-8, -37, 16, 14, 2, '#ffe68c', edge(granite.outline, 1.6)) + path('M-11-24h22l-3 5h-16zM-16-36Q-5-40 0-49 5-40 16-36zM-10 0v-4h20v4z', granite.base, edge(granite.outline, 1.2)),
    lanterns: living(rod('M-70 0v-72M70 0v-72', timber.base, timber.outline, 1.5) + garland([-70, -70], [70, -70], 0, () => '', 10),
        ...[-66, -62, -60, -62, -66].map((y, index) => [lantern(index % 2 ? '#ffe8b0' : '#ff6a48'), 28 * index - 56, y, 'swing', { size: 0.8 }])),
    strollers: living('', [person({ shirt: '#4f64b8', hair: '#241b2c' }), -10, 0, 'talk'],
        [parasol, 14, -34, 'twirl'], [person({ shirt: '#ffb9d2', hair: '#241b2c' }), 10, 2, 'listen']),
    rocks_grey: rocks(granite),
    waterfall: waterfall(granite),
};

const tea = oval(0, -4, 11, 7.5, '#2f8850') + oval(-1, -6, 9, 4.5, '#6cc468');
const rice = line('M-3 0l-2-7M0 0v-9M3 0l2-7', '#a8e878', 1.7);
const stars = (random => times(130, () => sparkle(Math.round(random(200, 4700)), Math.round(random(-540, -310)), random(0.1, 0.42).toFixed(2))))(seededRandom(8));
const [moss, bank, gravel] = ['#62b884', '#b8c4c0', '#dcd8e4'];

export default {
    kitchen: 4,
    width: 4750,
    colours: { sky: '#34368c', haze: '#e89cc8', sea: '#4a6cc8', land: '#4ca880', road: '#e4dcec' },
    distance: stars + at(1420, -330, glow(0, 0, 80, 80, '#c8b0e8') + disc(0, 0, 26, '#fff8dc') + disc(-8, -5, 5, '#f0e4c0') + disc(8, 9, 3.4, '#f0e4c0')) +
        range([[0, 0], [300, 70], [620, 36], [900, 62], [1400, 16], [1680, 44], [2000, 0]], '#6c64b0', '#b890c8') + peak(2130, 560, 80, '#5c60b4', '#c098d0', '#f8f0ff') + range([[2500, 0], [2800, 56], [3100, 26], [3400, 64], [3900, 0]], '#6c64b0', '#b890c8'),
    coast: [[300, -286, 0], [800, -296, 0], [1400, -282, 0], [1750, -250, 4], [2130, -150, 10], [2500, -240, 4], [2900, -290, 0], [3400, -280, 0], [3800, -230, 8], [4150, -150, 14], [4480, -40, 16], [4750, -10, 16]],
    road: [[0, 30], [120, 30], [550, 242], [950, -110], [1280, 215], [1600, -100], [1900, 170], [2130, 20], [2440, 240], [2770, -120], [3130, 240], [3480, -100], [3800, 215], [4080, 0], [4330, 150], [4520, 150]],
    levels: { count: 40, from: 150, to: 4220 },
    paving: (index, random) => (index % 2 ? '' : each(index % 4 ? [[-22, 26], [6, 16]] : [[-22, 16], [-4, 26]], ([y, height]) => rect(-14, y, 28, height, 5, random() < 0.5 ? '#f8f4fc' : '#cfc6e0', edge('#b0a4c8', 1)))),
    sign: [522, 54],
    lastBox: [4335, 150],
    exit: [4520, 160],
    ground: [
        square(550, 40, 230, 102, gravel), lake(950, 250, 140, 92, { bank, afloat: lilyPad }), terrace(1280, -76, 140, 54, 32, moss, granite), square(1610, 210, 116, 66, gravel), field(1880, -80, 170, 90, '#3c7c58', [tea], 17),
        lake(2120, 300, 150, 76, { bank, afloat: lilyPad }), square(2440, 30, 130, 72, gravel), field(2780, 170, 180, 84, '#6cb8c8', [rice]), field(2760, 290, 260, 100, '#6cb8c8', [rice]), terrace(3130, -70, 180, 62, 38, moss, granite),
        lake(3480, 250, 130, 90, { bank, afloat: lilyPad }), field(3790, -110, 200, 84, '#3c7c58', [tea], 17), field(1400, 400, 280, 100, '#3c7c58', [tea], 18), { ...square(4520, 150, 130, 80, gravel), endsRoad: true },
    ],
    things: [
        ['sushi_bar', 550, 16, { isLandmark: true }], ['stone_lantern', 410, 92], ['stone_lantern', 690, 92], ['tree_cherry', 330, -50, { size: 1.25 }], ['tree_cherry', 770, -96, { size: 1.2 }], ['bamboo', 250, -90],
        ['koi', 920, 262, { shadow: 0 }], ['crane', 1030, 230, { shadow: 0 }], ['tea_house', 950, 124], ['pagoda', 1280, -66], ['garden_pine', 1180, -62], ['tree_maple', 1375, -66], ['strollers', 1280, 90],
        ['rocks_grey', 1570, 204], ['rocks_grey', 1660, 232, { size: 0.7 }], ['garden_pine', 1610, 130], ['town_house', 1560, -190], ['town_house', 1660, -186], ['tea_house', 1900, 50, { size: 0.85 }],
        ['torii', 2130, -186, { size: 1.5, shadow: 0 }], ['rowboat', 2290, -226, { motion: 'rock', shadow: 0 }], ['stone_lantern', 2070, -84], ['stone_lantern', 2190, -84], ['koi', 2090, 304, { shadow: 0 }], ['crane', 2200, 280, { shadow: 0 }],
        ['torii_path', 2130, 190, { shadow: 0.6 }], ['town_house', 2380, -60], ['tea_house', 2490, -70], ['town_house', 2580, -150], ['lanterns', 2440, 24, { shadow: 0 }], ['stall_fruit', 2400, 76], ['strollers', 2480, 96], ['crane', 2790, 180, { shadow: 0 }], ['tree_cherry', 2770, 90, { size: 0.85 }],
        ['castle', 3130, -54], ['tree_cherry', 3005, -50], ['tree_cherry', 3262, -52], ['torii', 3130, 134, { shadow: 0.5 }], ['waterfall', 3480, 186, { shadow: 0 }], ['koi', 3450, 264, { shadow: 0 }], ['tea_house', 3800, 50], ['strollers', 3800, 116],
        ['town_house', 4060, 230], ['lanterns', 4200, 300, { shadow: 0 }], ['town_house', 4000, -100], ['lighthouse', 4200, -86], ['steamer', 4540, -112, { motion: 'rock', shadow: 0, size: 1.25 }], ['pier', 4490, -10, { shadow: 0 }], ['barrels', 4600, 50], ['stone_lantern', 4370, 60],
        ['sailboat_blue', 4050, -236, { shadow: 0, size: 0.8 }], ['gulls', 4340, -240, { motion: 'cross', isAloft: true }], ['cloud_pink', 1840, -310, { motion: 'drift', isAloft: true }], ['cloud_pink', 3600, -380, { isAloft: true, size: 1.3 }],
        ...[[330, -130], [1215, -150], [2770, 30], [3010, -130], [4010, -20]].map(([x, y]) => ['petals', x, y, { isAloft: true, foot: y + 110 }]),
        ...[[760, 190], [1500, 90], [1790, 250], [2320, 110], [2960, 60], [3640, 60], [4110, 110]].map(([x, y]) => ['fireflies', x, y, { isAloft: true }]),
    ],
    trees: { density: 0.24, kinds: ['tree_cherry', 'bamboo', 'tree_cherry', 'garden_pine', 'tree_maple'] },
    shrubs: { density: 0.08, kinds: ['bush_azalea', 'rocks_grey', 'bush_azalea', 'stone_lantern'] },
    specks: [tuft('#2f8864'), oval(0, 0, 3.4, 2, '#ffc8e0'), tuft('#84d4a0'), daisy('#c8c0ff'), oval(0, 0, 3, 1.8, '#ffe0ee'), pebble('#b8bcd4'), glow(0, 0, 7, 7, '#f4ff9c') + disc(0, 0, 1.5, '#fff')],
};
