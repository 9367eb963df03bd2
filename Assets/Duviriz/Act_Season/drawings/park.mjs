// The ground of the fairground. Positions are pixels from the map's 0,0. Its lowest strip lies behind the path of gifts, when the
// player looks at what stands above it.
import {
    at, down, each, edge, glow, line, mix, oval, path, placed, radial, rect, seededRandom, times,
} from '../../../../art/drawing/index.mjs';
import { coaster } from '../../../../art/drawing/festive.mjs';
import { house, paint } from '../../GameMap/base/drawings/masonry.mjs';
import * as nature from '../../GameMap/base/drawings/nature.mjs';

export const park = { left: -1500, top: -650, width: 3000, height: 1432 };
const horizon = -420;
const { daisy, leaves, pebble, tree, tuft } = nature;

const bottom = park.top + park.height;
const hillsOf = (heights, colour, haze) => {
    const step = park.width / (heights.length - 1);
    const crest = heights.map((height, index) => (index ? `S${park.left + (index - 0.5) * step} ${horizon - height} ${park.left + index * step} ${horizon - height}` : `M${park.left} ${horizon - height}`)).join('');
    return path(`${crest}V${horizon + 30}H${park.left}z`, down(`${colour}, ${haze}`));
};

const town = each([[-1340, 0.8, '#ffb8bc'], [-1270, 0.7, '#ffe08a'], [-1190, 0.75, '#a4d8fa'], [-430, 0.7, '#ffe08a'], [-360, 0.8, '#d4c0fa'], [-280, 0.65, '#ffb8bc'], [300, 0.7, '#a4d8fa'], [1240, 0.75, '#ffb8bc'], [1320, 0.7, '#ffe08a']], ([x, size, colour]) =>
    at(x, horizon - 2, house({ wall: paint(mix(colour, '#e8c8e0', 0.3)), roof: paint('#b48cc8') }), size));

const sky =
    rect(park.left, park.top, park.width, horizon - park.top + 10, 0, down('#7cc0f8, #c8dcff .55, #ffe6d0')) + glow(820, horizon - 20, 420, 170, '#fff2c0') +
    placed(nature.cloud('#ffffff', '#dcd4f4'), [[-1180, -560, 0.9], [-420, -590, 1.2], [330, -545, 0.7], [1180, -580, 1.05]]) +
    hillsOf([40, 70, 30, 60, 88, 46, 30, 74, 40, 62, 30], '#a8b4e4', '#dcd8f0') + at(-1060, horizon, coaster(520, 120, '#b49ad8')) + town + hillsOf([14, 30, 10, 22, 34, 16, 8, 26, 12, 26, 12], '#86c48c', '#9cd484');

const land = (() => {
    const random = seededRandom(12);
    const knoll = () => {
        const [x, y, reach] = [random(park.left, -park.left), random(horizon + 40, bottom), random(130, 290)].map(Math.round);
        return at(x, y, oval(reach * 0.2, -reach * 0.1, reach, reach * 0.24, radial('#20603c30, #20603c00')) + path(`M${-reach} 0C${-reach / 2} ${-reach * 0.34} ${reach / 2} ${-reach * 0.34} ${reach} 0z`, down('#fffcc870, #fffcc800 .85')));
    };
    return rect(park.left, horizon, park.width, bottom - horizon, 0, down('#b4dc74, #94d05c .35, #7cc44c')) + times(42, knoll);
})();

// ---- the paths: each layer of all of them, so that they run into each other

const sand = '#fbe4bc';
const kerb = mix(sand, '#8a4a3c', 0.42);
const plaza = (grow = 0) => oval(0, 190, 500 + grow, 176 + grow, 'COLOUR');
// A curve through points [x, y], as many more of them.
function curve(points) {
    const all = [points[0], ...points, points.at(-1)];
    const piece = ([x, y], index) => {
        const [[a, b], [u, v], [c, d]] = [all[index], all[index + 2], all[index + 3]];
        const between = (from, start, end, to, t) => Math.round(start + 0.5 * t * (end - from + t * (2 * from - 5 * start + 4 * end - to + t * (3 * (start - end) + to - from))));
        return Array.from({ length: 8 }, (_, step) => [between(a, x, u, c, step / 8), between(b, y, v, d, step / 8)]);
    };
    return [...points.slice(0, -1).flatMap(piece), points.at(-1)];
}
const courses = [
    [104, [-1150, 720], [-1150, 420], [-1110, 270], [-960, 205], [-760, 210], [-300, 226]],
    [96, [300, 226], [600, 272], [900, 250], [1150, 214], [1340, 250], [1540, 330]],
    [76, [-840, 214], [-820, 120], [-850, 20], [-760, -60], [-620, -110]],
    [80, [520, 260], [590, 160], [570, 60], [640, -70]],
    [76, [900, 250], [930, 150], [1090, 60]],
    [84, [1060, 230], [1040, 320], [1090, 400]],
    [56, [-420, 260], [-450, 350], [-380, 430]],
    [56, [250, 290], [310, 360], [450, 440]],
    [60, [-620, -130], [-420, -215], [0, -240], [420, -205], [640, -110]],
].map(([width, ...points]) => ({ width, points: curve(points) }));
const courseOf = ({ points }) => `M${points.map(point => point.join(' ')).join('L')}`;
const pads = [[-1060, 40, 200], [-620, -140, 200], [1090, 8, 205], [640, -110, 190], [1090, 430, 240], [-760, 330, 112], [-450, 112, 140], [450, 142, 156], [752, 204, 150], [-380, 420, 104], [0, -30, 260], [-490, 205, 130], [520, 225, 130]];
const network = (colour, grow, drop) =>
    at(0, drop, each(courses, course => line(courseOf(course), colour, course.width + grow)) + plaza(grow / 2).replace('COLOUR', colour) + each(pads, ([x, y, reach]) => oval(x, y, reach + grow / 2, reach * 0.34 + grow / 2, colour)));
const rings = each([[470, '#fff0d4'], [400, '#f4cfa4'], [330, '#fff0d4'], [260, '#f6b8a8'], [190, '#fff0d4']], ([radius, colour]) =>
    oval(0, 190, radius, radius * 0.352, 'none', edge(colour, 20), 'stroke-dasharray="26 5" stroke-linecap="butt"'));
const stones = (() => {
    const random = seededRandom(31);
    return each(courses, ({ width, points }) => each(points, ([x, y]) => times(3, () => {
        const reach = width / 2 - 16;
        return rect(Math.round(x + random(-reach, reach) - 9), Math.round(y + random(-reach, reach)), Math.round(random(12, 22)), 8, 4, random() < 0.5 ? '#fff6e090' : '#e8bc8c80');
    })));
})();

const specks = (() => {
    const random = seededRandom(77);
    const kinds = [tuft('#5aa83c'), daisy('#fff'), tuft('#6cb444'), daisy('#ffb8dc'), tuft('#5aa83c'), daisy('#e8c8ff'), pebble('#f0e4d0')];
    const isPaved = (x, y) =>
        Math.hypot(x / 530, (y - 190) / 205) < 1 || pads.some(([u, v, reach]) => Math.hypot((x - u) / (reach + 16), (y - v) / (reach * 0.34 + 16)) < 1) || courses.some(({ width, points }) => points.some(([u, v]) => Math.hypot(x - u, y - v) < width / 2 + 22));
    return times(230, index => {
        const [x, y] = [random(park.left, -park.left), random(horizon + 50, bottom)].map(Math.round);
        return times(1 + (index % 4), () => {
            const [u, v] = [x + random(-30, 30), y + random(-14, 14)].map(Math.round);
            return isPaved(u, v) ? '' : at(u, v, kinds[index % kinds.length], (1 + (v + 420) / 900).toFixed(2));
        });
    });
})();

const hedge = times(38, index => at(park.left + index * 82, horizon + 34 + (index % 3) * 7, nature.bush(index % 4 ? leaves.fresh : leaves.deep, index % 5 === 2 ? '#ff9cc4' : undefined), 1.5));
const farTrees = (() => {
    const random = seededRandom(5);
    const kinds = [tree('round', leaves.fresh), tree('tall', leaves.deep), tree('wide', leaves.fresh), tree('round', leaves.blossom), nature.cypress];
    return times(26, index => at(Math.round(park.left + index * 118 + random(-30, 30)), horizon + 20 + Math.round(random(-6, 10)), kinds[Math.floor(random(0, 5))], random(0.95, 1.25).toFixed(2)));
})();

export const ground =
    (sky + land + farTrees + hedge + network('#30402c24', 24, 8) + network(kerb, 10, 5) + network(mix(sand, '#ffffff', 0.6), 8, 0) + network(sand, -3, 0) +
        stones + rings + specks)
        .replace(/ opacity=("[^"]*")/g, ' fill-opacity=$1 stroke-opacity=$1');
