// A station in an autumn valley, where the dining train takes its guests on board: the train itself, and the place around it.
import { at, clip, contact, disc, down, each, edge, glow, group, line, materials, path, placed, rect, seededRandom, times } from '../../../../art/drawing/index.mjs';
import { band, beside, beyond, bottom, farStrip, horizon, lake, mark, sizeAt, top } from '../../../../art/world_ground.mjs';
import { strewn } from '../../../../art/world_layout.mjs';
import { bush, cloud, gulls, hay, leaves, tuft, tree } from '../../GameMap/base/drawings/nature.mjs';
import * as props from '../../GameMap/base/drawings/props.mjs';
import { drawings as ofShores, inTheSky } from '../../GameMap/base/drawings/shores.mjs';
import { waving } from '../drawings/conductor.mjs';
import * as station from '../drawings/station.mjs';
import { beam, carriage, flatWagon, locomotive, steam, track, wagonRail } from '../drawings/train.mjs';
import { dusk, fir, forest, peak } from '../drawings/valley.mjs';

const { red, gold, orange, yellow } = materials;
const width = 2000;
const outskirts = 900; // the valley has the same heights at its left end and where these begin
const far = width + outskirts;
const origin = 1000; // the scene's middle
const rails = 56;
const stops = [0, 1, 2, 3, 4].map(index => origin - 420 + index * 175);
const last = origin + 455; // the open wagon with the reward's box
const inTrain = 0.9; // the vehicles' scale

// ---- the valley

const sky = rect(0, horizon, far, 200, 0, '#ffd890') + dusk(top, horizon + 80, far + 40) + glow(1240, horizon - 10, 560, 260, '#fff3b8') + disc(1240, horizon - 34, 52, '#fffbe4');
const mountains =
    each([[0, 1.7], [640, 1.6], [1560, 2], [width, 1.7], [2420, 2.1], [far, 1.4]], ([x, size]) => at(x, horizon + 80, peak('#9a84c8', '#f4b8b8'), size)) + each([[340, 1.2], [880, 0.9], [1320, 1.1], [1800, 1.1], [2200, 1], [2660, 1.2]], ([x, size]) => at(x, horizon + 80, peak('#b09ad8', '#ffccba'), size));
const hills =
    path('M0-206Q220-258 470-214T1010-222 1520-214 2000-206 2440-226 2900-206V0H0z', down('#d88a78, #c07a70')) + at(30, -206, forest(400, 22, 3, '#9a84a0', '#68588a', 0.5)) + at(1500, -204, forest(470, 24, 8, '#9a84a0', '#68588a', 0.5)) +
    at(2120, -206, forest(600, 30, 5, '#9a84a0', '#68588a', 0.5)) + at(830, -136, station.viaduct, 1.02) + path('M0-140Q260-190 560-150T1180-158 2000-140 2900-150V80H0z', down('#f8bc58, #d8843c'));
const meadow = 'M0-70Q300-116 700-84T1400-90 2000-70 2900-80V540H0z';

function grasses() {
    const random = seededRandom(7);
    return Array.from({ length: 370 }, (_, index) => {
        const [x, y] = [random(0, far), index < 90 ? random(-60, 20) : random(270, bottom)].map(Math.round);
        return mark(x, y, 20, at(x, y, tuft(['#f4d070', '#c8c04c', '#7c9440'][index % 3]), sizeAt(y).toFixed(2)));
    });
}

// ---- the line and its platform

const [back, front] = [76, 236];
const end = width + 420;
// Its slabs recede like the carriages' own edges, and grow towards the player.
const platform = () => {
    const edges = path(`M0 ${back - 8}H${end - 140}L${end} ${front}V${front + 40}H0z`, '#000');
    const rows = [0, 20, 43, 69, 98, 130, 160];
    const recede = (x, y) => (origin + (x - origin) * (0.9 + ((y - back) / (front - back)) * 0.1)).toFixed(1);
    const joint = (row, index) => {
        const x = index * 92 + (row % 2) * 46 - 160;
        return `M${recede(x, back + rows[row])} ${back + rows[row]}L${recede(x, back + rows[row + 1])} ${back + rows[row + 1]}`;
    };
    const tinted = (row, index) => {
        const [x, y, u] = [index * 92 + (row % 2) * 46 - 160, back + rows[row], back + rows[row + 1]];
        return (index * 7 + row * 5) % 4 ? '' : path(`M${recede(x, y)} ${y}L${recede(x + 92, y)} ${y} ${recede(x + 92, u)} ${u} ${recede(x, u)} ${u}z`, index % 3 ? '#fff6e450' : '#d8a88450');
    };
    const slabs = rows.slice(1);
    return group(
        rect(0, front, end, 26, 0, down('#b87858, #8a5444')) + times(51, index => rect(index * 48 - 10, front + 3, 45, 17, 4, ['#c88a68', '#b87a5c', '#d09874'][index % 3], edge('#8a5444', 1.4))) + rect(0, front + 24, end, 14, 0, down('#3a201c70, #3a201c00')) +
        rect(0, back, end, front - back, 0, down('#ecd0ac, #fae8cc')) + each(slabs, (_, row) => times(32, index => tinted(row, index))) + line(each(slabs, (y, row) => `M0 ${back + y}H${end}${times(32, index => joint(row, index))}`), '#c89a74', 1.8) +
        rect(0, back, end, 10, 0, '#fff4dc', edge('#b88a68', 1.6)) + line(`M0 ${back + 17}H${end}`, '#ffc83a', 5, 'stroke-dasharray="26 10" stroke-linecap="butt"') + rect(0, front - 8, end, 10, 0, '#fff4dc', edge('#b88a68', 1.6)) + line(`M${end - 143} ${back}L${end - 4} ${front}`, '#fff4dc', 9),
        clip(edges),
    );
};
// A red carpet leads along the train, with a mat before each carriage.
const carpet =
    rect(stops[0] - 92, 122, last - stops[0] + 150, 66, 12, red.outline) + rect(stops[0] - 92, 118, last - stops[0] + 150, 66, 12, down('#f2645a, #c8343c')) + rect(stops[0] - 84, 125, last - stops[0] + 134, 52, 8, 'none', edge(gold.base, 3)) +
    each(stops, x => path(`M${x - 26} 84H${x + 26}L${x + 32} 122H${x - 32}z`, down('#d84a48, #e85a50'), edge(red.outline, 1.8)));

const marks = [
    band(top, -100, sky + mountains + hills), band(-130, bottom, path(meadow, down('#ecbc50, #d0983c .2, #98903c .6, #5c7438'))), ...grasses(),
    ...[lake(620, 440, 230, 60, { bank: '#f4dca0' }), lake(1500, 456, 260, 56, { bank: '#f4dca0' })].map(({ outline, drawing }) => ({ left: Math.min(...outline.map(([x]) => x)) - 30, right: Math.max(...outline.map(([x]) => x)) + 30, back: 380, front: 540, drawing })),
    band(10, 90, path(`M0 34Q1000 18 2000 34T2900 34V78H0z`, down('#b49a88, #8a7068')) + at(far / 2, rails - 16, track(far)) + at(far / 2, rails, track(far))), band(back - 2, front + 40, platform() + carpet),
];

// ---- what stands there. The train keeps its size at any depth.

const vehicle = { size: inTrain / sizeAt(rails), shadow: 0 };
const aloft = (size, motion) => ({ isAloft: true, size, motion });
const beyondEnds = ([name, distance, ...rest]) => [width + distance, width + 2 * outskirts - distance, -distance, distance - 2 * outskirts].map(x => [name, x, ...rest]);
const random = seededRandom(23);
const valley = { left: -beside, right: width + beside };
const things = [
    ...[
        ['maple', 70, -96, { size: 0.85 }], ['fir', 150, -84, { size: 0.85 }], ['chalet_blue', 300, -112, { size: 0.75 }], ['chalet_red', 390, -100, { size: 0.7 }], ['golden', 470, -92, { size: 0.85 }], ['hay', 600, -96, { size: 0.8 }], ['fir', 700, -98, { size: 0.85 }], ['maple', 780, -84, { size: 0.9 }],
        ['bench', 70, 222, { size: 1.2 }], ['lantern', 170, 98], ['planter', 230, 224], ['signal', 520, 66], ['fence', 480, 190], ['fence', 572, 190], ['fence', 664, 190], ['golden', 780, 176], ['bush_red', 420, 300], ['fir', 640, 270, { size: 1.1 }],
        ['maple', 90, 350, { size: 1.1 }], ['bush', 210, 380], ['golden', 330, 430, { size: 1.2 }], ['fir', 470, 400, { size: 1.1 }], ['hay', 560, 360, { size: 1.2 }], ['maple', 800, 380, { size: 1.2 }], ['golden', 690, 500, { size: 1.2 }], ['fir', 130, 510, { size: 1.2 }],
    ].flatMap(beyondEnds),
    ...strewn(random, ['grove_gold', 'grove_fir', 'grove_red'], { ...valley, back: 560, front: bottom + beyond }, [430, 190], random => ({ size: random(0.7, 0.85), shadow: 0 })),
    ...inTheSky(random, valley.left, valley.right),
    ['chalet_red', 280, -120, { size: 0.75 }], ['chalet_blue', 200, -104, { size: 0.8 }], ['chalet_red', 1440, -126, { size: 0.7 }], ['chalet_blue', 1530, -112, { size: 0.75 }], ['church', 1370, -116, { size: 0.8 }], ['hay', 1080, -104, { size: 0.8 }], ['hay', 1130, -98, { size: 0.7 }],
    ...[[60, -96], [120, -78], [360, -100], [420, -84], [1620, -96], [1690, -80], [1900, -96], [1960, -76], [560, -96], [1260, -98]].map(([x, y], index) => [['maple', 'fir', 'golden'][index % 3], x, y, { size: 0.85 }]),
    ['locomotive', origin - 620, rails, vehicle], ...stops.map((x, index) => [`carriage_${index + 1}`, x, rails, vehicle]), ['wagon', last, rails, vehicle],
    ['beam', origin - 620, rails, { ...vehicle, isAloft: true }], ['steam', origin - 660, -104, { ...aloft(0.85, 'hover'), foot: 57 }], ['steam', origin - 610, -140, { ...aloft(1.15, 'drift'), foot: 58 }],
    ['water_tower', 1690, 40, { size: 1.1 }], ['signal', 1610, 62],
    // on the platform
    ['station', 1850, 118, { size: 1.05 }], ['board', 1662, 118, { size: 0.85 }], ['lantern', origin - 508, 98], ['lantern', origin + 368, 98], ['lantern', 130, 98],
    ['conductor', origin - 574, 224, { size: 0.46, motion: 'rock' }], ['waiter', origin - 332, 220], ['luggage', origin - 160, 222, { size: 0.95 }], ['guests', origin + 14, 222], ['bench', origin + 196, 220, { size: 1.2 }], ['waver', origin + 372, 222, { motion: 'rock' }], ['family', origin + 560, 206, { size: 1.2 }], ['luggage', origin + 640, 222, { size: 0.8 }], ['planter', 120, 224], ['planter', 300, 224], ['guests', 210, 190], ['planter', 1740, 226],
    // before it
    ['table_red', 300, 330, { size: 1.1 }], ['table_gold', 450, 346, { size: 1.1 }], ['maple', 120, 350, { size: 1.15 }], ['golden', 30, 400, { size: 1.1 }], ['bush', 220, 388], ['maple', 1770, 352, { size: 1.1 }], ['golden', 1890, 372, { size: 1.2 }], ['fir', 1660, 384, { size: 0.9 }], ['bush', 1560, 350], ['stall', 1400, 336, { size: 1.15 }], ['couple', 1310, 340], ['fence', 620, 318], ['fence', 712, 318], ['bush_red', 800, 326], ['fence', 890, 318], ['fence', 982, 318], ['bush', 1070, 326], ['fence', 1160, 318],
    ['golden', 960, 430, { size: 1.1 }], ['maple', 1080, 466, { size: 1.2 }], ['fir', 380, 500], ['golden', 1860, 500, { size: 1.2 }], ['bush_red', 1200, 440], ['hay', 860, 500, { size: 1.2 }], ['fir', 80, 510, { size: 1.1 }],
    ['gulls', 560, -300, aloft(0.9, 'drift')], ['cloud', 300, -330, aloft(1.3, 'drift')], ['cloud', 980, -440, aloft(1.5, 'drift')], ['cloud', 1560, -330, aloft(1, 'drift')], ['cloud', 1840, -450, aloft(1.4)],
];

// The wood before the station, by the group.
const trees = { maple: tree('round', leaves.maple), golden: tree('wide', { light: '#fff0a0', base: '#ffc040', dark: '#d88a2c', outline: '#84480c' }), fir: fir() };
const grove = (...plants) => each(plants, ([, x, y]) => contact(x + 8, y, 50, 15)) + each(plants, ([name, x, y, size]) => at(x, y, trees[name], size)) + placed(tuft('#9cac50'), [[-150, 20], [-60, 34], [40, 30], [140, 24], [-110, -30], [100, -34]]);
const groves = {
    grove_gold: grove(['fir', -60, -30, 1], ['golden', 70, -16, 1.1], ['maple', -110, 6, 1], ['golden', -10, 16, 1.2]),
    grove_fir: grove(['maple', 10, -36, 1], ['fir', -80, -8, 1.3], ['fir', 90, -4, 1.1], ['fir', 20, 18, 1.2]),
    grove_red: grove(['golden', -30, -34, 0.9], ['maple', 80, -10, 1.2], ['fir', -100, 0, 1.1], ['maple', -20, 20, 1.1]),
};

export default {
    background: 'DiningCarBackground',
    outskirts,
    around: {
        ...farStrip('far_sky', valley, top - beyond, top, rect(valley.left, top - beyond, width + 2 * beside, beyond, 0, down('#241c5c, #5a5ac0'))),
        ...farStrip('far_meadow', valley, bottom, bottom + beyond, rect(valley.left, bottom, width + 2 * beside, beyond, 0, down('#5c7438, #3c5834'))),
    },
    left: -origin,
    width,
    levels: stops.map(x => [x, 150]),
    box: [last, 8],
    marks,
    drawings: {
        stars: ofShores.stars, ...groves,
        locomotive, beam, steam, wagon: flatWagon + wagonRail, ...Object.fromEntries(stops.map((_, index) => [`carriage_${index + 1}`, carriage(index)])),
        chalet_red: station.chalet('#fff0d8', '#c8503c'), chalet_blue: station.chalet('#f4dcc0', '#6a78b8'), church: station.chapel, station: station.stationHouse, board: station.board, lantern: station.lantern, luggage: station.luggage,
        waiter: station.waiter, guests: station.guests, waver: station.waver, water_tower: station.waterTower, signal: station.signal, planter: station.planter, conductor: at(0, -216, waving),
        maple: tree('round', leaves.maple), golden: tree('wide', { light: '#fff0a0', base: '#ffc040', dark: '#d88a2c', outline: '#84480c' }), fir: fir(), bush: bush({ light: '#e8d868', base: '#b8a83c', dark: '#7c7c34', outline: '#4a4a1c' }), bush_red: bush(leaves.maple, '#ffd890'), hay, gulls, cloud: cloud('#ffe4d8', '#f0a8b4'),
        family: props.family, couple: props.couple, bench: props.bench, fence: props.fence, stall: props.stall(orange, [red, yellow, orange]), table_red: props.cafeTable(red, '#ffd23f'), table_gold: props.cafeTable(yellow, '#ff7a9a'),
    },
    things,
};
