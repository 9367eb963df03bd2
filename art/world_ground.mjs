// Paints a world's ground: sky, sea, land, what lies flat on it, and the road. worlds.md describes the coordinates.
import {
    across, at, clip, down, each, edge, faint, group, line, mix, moved, oval, path, polar, radial, rect, rounded, seededRandom, times,
} from './drawing/index.mjs';

export const [top, horizon, bottom] = [-540, -276, 540];
// A finger can pull a map past its ends by a whole screen: the widest phone's, and a tablet's height.
export const [beside, beyond] = [1780, 1100];
export const roadWidth = 54;
// The land ends before the player's feet, where a tablet sees its beach.
export const shoreEnd = 760;
const shallows = '#7fe3ea';
export const openSea = '#3aa4ea'; // at all worlds' outer edges

// Things shrink towards the horizon.
export const sizeAt = y => 1 + Math.max(y, horizon) / (y < 0 ? 750 : 1800);

const tenth = value => Math.round(value * 10) / 10;
export const course = points => `M${points.map(([x, y]) => `${tenth(x)} ${tenth(y)}`).join('L')}`;
const lowered = (points, drop) => moved(points, 0, drop);

// Points along a curve that is level at each of the given ones. Further values of a point are interpolated like its y.
export function winding(points, grip = 0.5) {
    const between = ([x, ...from], [u, ...to]) => {
        const count = Math.ceil(Math.hypot(u - x, to[0] - from[0]) / 12);
        return Array.from({ length: count }, (_, index) => {
            const t = index / count;
            const rise = t * t * (3 - 2 * t);
            const run = rise + 3 * grip * t * (1 - t) * (1 - 2 * t); // as a Bézier curve whose handles have the length `grip`
            return [x + (u - x) * run, ...from.map((value, place) => value + (to[place] - value) * rise)];
        });
    };
    return [...points.slice(1).flatMap((point, index) => between(points[index], point)), points.at(-1)];
}

// `count` places [x, y, degrees] at equal distances along a curve, from its first point to its last.
export function along(points, count) {
    const lengths = points.slice(1).map(([x, y], index) => Math.hypot(x - points[index][0], y - points[index][1]));
    const step = lengths.reduce((sum, length) => sum + length) / (count - 1);
    let [piece, passed] = [0, 0];
    return Array.from({ length: count }, (_, index) => {
        while (piece < lengths.length - 1 && passed + lengths[piece] < index * step) passed += lengths[piece++];
        const [[x, y], [u, v], share] = [points[piece], points[piece + 1], (index * step - passed) / lengths[piece]];
        return [x + (u - x) * share, y + (v - y) * share, (Math.atan2(v - y, u - x) * 180) / Math.PI].map(tenth);
    });
}

export function boundsOf(points, margin = 0) {
    const [xs, ys] = [0, 1].map(axis => points.map(point => point[axis]));
    return {
        left: Math.min(...xs) - margin,
        right: Math.max(...xs) + margin,
        back: Math.min(...ys) - margin,
        front: Math.max(...ys) + margin,
    };
}

export const shifted = (points, right) => points.map(([x, ...rest]) => [x + right, ...rest]);

export function isInside(outline, x, y) {
    const crosses = ([a, b], index) => {
        const [c, d] = outline.at(index - 1);
        return b > y !== d > y && x < a + ((c - a) * (y - b)) / (d - b);
    };
    return outline.filter(crosses).length % 2 === 1;
}

// ---- patches: a `drawing` that lies flat, and its `outline`, within which nothing grows unless it `isFertile`

export function blob(x, y, rx, ry) {
    const random = seededRandom(Math.abs(Math.round(x * 7 + y)) + 1);
    const [first, second] = [random(0, 6), random(0, 6)];
    return Array.from({ length: 60 }, (_, index) => {
        const angle = (index * Math.PI) / 30;
        const [u, v] = polar(1 + 0.07 * Math.sin(3 * angle + first) + 0.045 * Math.sin(5 * angle + second), index * 6);
        return [x + u * rx, y + v * ry];
    });
}

export const ripple = line('M-12 0q6 4 12 0 6 4 12 0', '#fff', 1.8, faint(0.55));

function sprinkled(outline, area, draw) {
    const { left, right, back, front } = boundsOf(outline);
    const random = seededRandom(Math.abs(Math.round(left + front)) + 1);
    return times(Math.round(((right - left) * (front - back)) / area), () => {
        const [x, y] = [random(left, right), random(back, front)].map(tenth);
        return isInside(outline, x, y) ? at(x, y, draw(random, x, y), tenth(random(0.7, 1.2))) : '';
    });
}

// The far bank shows its face, which sinks the water into the land.
function water(outline, bank, floating = () => ripple) {
    const [rim, surface] = [outline, lowered(outline, 11)].map(points => `${course(points)}z`);
    const surf = each([64, 42, 22], width => line(surface, shallows, width, faint(0.3))) + line(surface, '#fff', 7, faint(0.85));
    const face = path(rim + surface, mix(bank, '#7a4030', 0.5), 'fill-rule="evenodd"');
    const ripples = sprinkled(lowered(outline, 16), 4200, floating);
    const inside = group(path(surface, '#3cb4e4') + surf + face + ripples, clip(path(rim, '#000')));
    const sand = line(rim, bank, 30, faint(0.35)) + line(rim, bank, 17);
    return { outline, drawing: sand + inside + line(rim, mix(bank, '#5a3020', 0.5), 1.5) };
}

// What is `afloat` keeps to the banks, as carp swim in the middle.
export function lake(x, y, rx, ry, { bank = '#f8e4b0', afloat } = {}) {
    const middle = blob(x, y + 11, rx * 0.62, ry * 0.62);
    const isLeaf = (random, u, v) => afloat && random() < 0.7 && !isInside(middle, u, v);
    return water(blob(x, y, rx, ry), bank, (...place) => (isLeaf(...place) ? afloat : ripple));
}

// It runs from the back to the front, through points [x, y].
export function river(points, bank = '#f8e4b0') {
    const middle = winding([...points, [points.at(-1)[0], shoreEnd]].map(([x, y]) => [y, x]), 0.36);
    const side = sign => middle.map(([y, x]) => [x + sign * (46 + 4 * Math.sin(y / 31 + sign)) * sizeAt(y) ** 1.6, y]);
    return water([...side(-1), ...side(1).reverse()], bank);
}

export function square(x, y, rx, ry, colour) {
    const outline = blob(x, y, rx, ry);
    const [rim, joint] = [`${course(outline)}z`, mix(colour, '#8a5a48', 0.3)];
    const ring = index => {
        const reach = (index + 1) * 22;
        const stones = edge(mix(colour, index % 2 ? '#ffffff' : joint, 0.4), 7);
        return oval(x, y, reach, reach * (ry / rx), 'none', stones, 'stroke-dasharray="15 4" stroke-linecap="butt"');
    };
    const paving = group(times(Math.round(rx / 20), ring), clip(path(rim, '#000')));
    const kerb = at(0, 5, path(rim, joint, edge(joint, 7)));
    return { outline, drawing: kerb + path(rim, colour) + paving + line(rim, mix(colour, '#ffffff', 0.55), 6) };
}

export function lawn(x, y, rx, ry, colour) {
    const outline = blob(x, y, rx, ry);
    const [rim, shade] = [`${course(outline)}z`, mix(colour, '#1c5a40', 0.35)];
    const grass = path(rim, down(`${mix(colour, '#fff8b0', 0.35)}, ${colour}`));
    const tufts = sprinkled(outline, 900, () => line('M-4 0l-1-4M1 0v-6', shade, 1.5));
    return { outline, isFertile: true, drawing: at(0, 4, path(rim, shade)) + grass + tufts };
}

// Raised ground: its top is around x, y, and its cliff reaches `height` lower.
export function terrace(x, y, rx, ry, height, colour, rock) {
    const outline = blob(x, y, rx, ry);
    const layer = (drop, ...paints) => path(`${course(lowered(outline, drop))}z`, ...paints);
    const stratum = index => layer(height * (1 - index / 5), mix(rock.dark, index % 2 ? rock.light : rock.base, 0.25 + index * 0.13));
    const crack = ([u, v], index) => {
        const start = tenth(v + 6 + (index % 3) * height * 0.2);
        return line(`M${tenth(u)} ${start}v${height * 0.35}`, rock.outline, 1.3, faint(0.35));
    };
    const front = outline.slice(17, 44);
    const shadow = at(12, 9, layer(height, '#38284a', faint(0.2)));
    const cliff = layer(height, rock.dark, edge(rock.outline, 3)) + times(5, stratum) + each(front, crack);
    const grass = layer(0, down(`${mix(colour, '#fffbd0', 0.4)}, ${colour}`), edge(mix(colour, '#28402c', 0.3), 1.5));
    return {
        outline: outline.map(([u, v]) => [u, v > y ? v + height + 14 : v]),
        drawing: shadow + cliff + layer(4, mix(colour, '#28402c', 0.35)) + grass,
    };
}

// Rows of plants; `crops` are drawn by turns, a row each.
export function field(x, y, width, depth, soil, crops, gap = 15) {
    const lean = depth * 0.5;
    const [left, right, back, front] = [x - width / 2, x + width / 2, y - depth / 2, y + depth / 2];
    const outline = [[left + lean / 2, back], [right + lean / 2, back], [right - lean / 2, front], [left - lean / 2, front]];
    const [rows, count, length] = [Math.round(depth / (gap * 1.2)), Math.round((width - 20) / gap), width - 28];
    const row = index => {
        const share = (index + 0.7) / rows;
        const [start, level] = [outline[0][0] - lean * share + 14, back + depth * share].map(tenth);
        const plant = place => at(tenth(start + (place * length) / (count - 1)), level - (place % 2), crops[index % crops.length]);
        return line(`M${start} ${level}h${length}`, mix(soil, '#3a2030', 0.25), 6) + times(count, plant);
    };
    const rim = rounded(outline, 14);
    const earth = at(0, 4, path(rim, mix(soil, '#3a2030', 0.35))) + path(rim, soil, edge(mix(soil, '#fff0c0', 0.4), 2.5));
    return { outline, drawing: earth + times(rows, row) };
}

// ---- the distance

// A range of hills on the horizon, through points [x, height].
export function range(points, colour, haze, grip = 0.36) {
    const crest = winding(points.map(([x, height]) => [x, horizon - height]), grip);
    return path(`${course(crest)}V${horizon + 2}H${points[0][0]}z`, down(`${colour}, ${haze}`));
}

export function peak(x, width, height, colour, haze, cap) {
    const mountain = path('M-100 0Q-40-30-13-96q13-6 26 0Q40-30 100 0z', down(`${colour}, ${haze}`));
    const shade = path('M13-96Q40-30 100 0H24Q22-50 4-98z', '#30286a', faint(0.13));
    const snow = path('M-13-96q13-6 26 0 6 15 15 30l-12-6-5 12-10-11-9 12-6-13-14 6q9-15 15-30z', cap);
    return at(x, horizon + 2, mountain + shade + snow, `${width / 200} ${height / 100}`);
}

// ---- the whole

// A mark is a drawing with its bounds, so that a tile holds only what reaches into it.
export const mark = (x, y, reach, drawing) => ({ ...boundsOf([[x, y]], reach), drawing });
export const band = (back, front, drawing) => ({ left: -Infinity, right: Infinity, back, front, drawing });
const within = (shape, marks) => marks.map(one => ({ ...one, shape }));

// The districts' colours, which run into each other within `reach` of a border.
function blended({ districts, left: start, right: end }, colourOf, reach) {
    const stops = ({ left, width: own, colours }) => {
        const margin = Math.min(reach, own / 2);
        return [left + margin, left + own - margin].map(x => `${colourOf(colours)} ${(x - start) / (end - start)}`);
    };
    return across(districts.flatMap(stops).join(', '));
}

const hazeOf = ({ left, width, colours: { haze } }) =>
    oval(left + width / 2, horizon, width * 0.62 + 250, 230, radial(`${haze}, ${haze}b0 .45, ${haze}00`));

function paintSky(world) {
    const { left: start, right: end, districts } = world;
    const sky = rect(start, top, end - start, horizon - top + 8, 0, blended(world, colours => colours.sky, 600)) + each(districts, hazeOf);
    return [band(top, horizon + 8, sky + each(districts, ({ left, distance }) => at(left, 0, distance)))];
}

function paintLand(world) {
    const { left: start, right: end, coast, districts } = world;
    const random = seededRandom(9);
    const closed = points => `${course(points)}V${bottom + 200}H${start}z`;
    const meadow = closed(coast.map(([x, y, beach]) => [x, y + beach * (1 + 0.2 * Math.sin(x / 43))]));
    const knoll = (_, index) => {
        const [x, y, reach] = [start + index * 70 + random(-40, 40), random(-220, 480), random(130, 300)].map(Math.round);
        const { shade = '#20603c' } = (districts.findLast(district => district.left <= x) ?? districts[0]).colours;
        const crest = `M${-reach} 0C${-reach / 2} ${-reach * 0.36} ${reach / 2} ${-reach * 0.36} ${reach} 0z`;
        const hollow = oval(reach * 0.2, -reach * 0.16, reach, reach * 0.26, radial(`${shade}3c, ${shade}00`));
        const drawing = at(x, y, hollow + path(crest, down('#fffcc878, #fffcc800 .85')));
        return { left: x - reach, right: x + reach * 1.2, back: y - reach * 0.42, front: y + reach * 0.1, drawing };
    };
    const light = down('#fffbd070, #fffbd000 .4, #48402000 .6, #48402028');
    const grass = path(meadow, blended(world, colours => colours.land, 110)) + path(meadow, light);
    const beach = line(course(world.front), '#fce9b8', 110);
    return [
        band(top, shoreEnd, path(closed(coast), '#fce9b8') + grass + beach),
        ...within(meadow, Array.from({ length: Math.round((end - start) / 70) }, knoll)),
        ...world.specks.map(([x, y, drawing]) => mark(x, y, 20, at(x, y, drawing, tenth(sizeAt(y))))),
    ];
}

// From the last district to the first, so that the river at a district's end lies over both its banks.
function paintPatches({ districts }, isWanted) {
    const paint = left => ({ outline, drawing }) => ({ ...boundsOf(shifted(outline, left), 20), drawing: at(left, 0, drawing) });
    return [...districts].reverse().flatMap(({ left, ground }) => ground.filter(isWanted).map(paint(left)));
}

// It is painted after the land, and so cuts the rivers off at their mouths.
function paintSea(world) {
    const { left: start, right: end, districts, front: near } = world;
    const random = seededRandom(5);
    const coast = world.coast.filter(([x]) => x >= near[0][0] && x <= near.at(-1)[0]);
    const shoreOf = height => `${course([...coast.map(([x, y]) => [x, Math.max(y, height)]), ...[...near].reverse()])}z`;
    const shore = shoreOf(top);
    const open = rect(start, horizon, end - start, shoreEnd - horizon, 0, openSea);
    const deep = rect(start, horizon, end - start, 500 - horizon, 0, blended(world, colours => colours.sea, 400));
    const mist = rect(start, horizon, end - start, 60, 0, down('#ffffff66, #ffffff00'));
    const breakers = at(0, -13, line(course(coast), '#fff', 2, 'stroke-dasharray="60 22 24 30"', faint(0.7))) + at(0, 17, line(course(near), '#fff', 3, 'stroke-dasharray="80 30 34 40"', faint(0.7)));
    const surf = each([84, 56, 30], size => line(shore, shallows, size, faint(0.33))) + breakers + line(shore, '#fff', 8);
    const ships = each(districts, ({ left, onSea = '' }) => at(left, 0, onSea));
    const wave = () => {
        const [x, y] = [random(start + 26, end - 26), random(horizon + 8, shoreEnd - 8)].map(tenth);
        return mark(x, y, 20, at(x, y, ripple, tenth(Math.min(1.5, 0.4 + (y - horizon) / 220))));
    };
    const waves = Array.from({ length: Math.round(((end - start) * (shoreEnd - horizon)) / 3700) }, wave);
    const water = `M${start} ${horizon}V${shoreEnd}H${end}V${horizon}z${shoreOf(horizon)}`; // all but the land, which is a hole in it
    return within(water, [band(horizon, shoreEnd, open + deep + mist + surf + ships), ...waves]);
}

// What goes on around the tiles: the sky, which deepens, and the open sea, which has the colour of the map's camera below the mist.
export function farAround(world) {
    const wide = { ...world, left: world.left - beside, right: world.right + beside };
    const strip = (from, to, ...paint) => rect(wide.left, from, wide.right - wide.left, to - from, 0, ...paint);
    const sky = strip(top - beyond, horizon + 20, blended(wide, colours => colours.sky, 600)) + each(world.districts, hazeOf) + strip(top - beyond, top, down('#1c3c90b0, #1c3c9000'));
    const mist = strip(horizon, horizon + 70, openSea) + strip(horizon, horizon + 60, down('#ffffff66, #ffffff00'));
    return { ...farStrip('far_sky', wide, top - beyond, horizon, sky), ...farStrip('far_mist', wide, horizon, horizon + 70, mist, 10) };
}

// Pictures that are so soft that they need few texels. They lie side by side, because nothing may be drawn that is far wider than a screen.
export function farStrip(name, { left, right }, from, to, drawing, texel = 20) {
    const widest = 6000;
    const whole = length => Math.ceil(length / texel) * texel;
    const count = Math.ceil((right - left) / widest);
    const width = whole((right - left) / count);
    const part = index => [`${name}_${index + 1}`, { drawing, box: [left + index * width, from, width, whole(to - from)], density: 1 / texel }];
    return Object.fromEntries(Array.from({ length: count }, (_, index) => part(index)));
}

function paintRoad({ route, stops, colours: { road }, paving }) {
    const random = seededRandom(3);
    const kerb = mix(road, '#7a4838', 0.45);
    const layers = [
        { drop: 5, colour: '#30402c', wider: 20, opacity: 0.14 },
        { drop: 4, colour: kerb, wider: 9 },
        { colour: kerb, wider: 9 },
        { colour: mix(road, '#ffffff', 0.6), wider: 6 },
        { colour: road, wider: -2 },
    ];
    const bed = each(layers, ({ drop = 0, colour, wider, opacity = 1 }, index) => {
        // Each layer starts a little earlier than the one below, so that no seam shows where two roads meet.
        const middle = course([[route[0][0] - index * 1.5, route[0][1]], ...route]);
        return at(0, drop, line(middle, colour, roadWidth + wider, faint(opacity), 'stroke-linecap="butt"'));
    });
    const pad =
        oval(0, 3, 22, 17, kerb, faint(0.6)) + oval(0, 0, 22, 17, mix(road, '#ffffff', 0.55), edge(kerb, 1.2)) +
        oval(0, 0, 13, 9.5, 'none', edge(kerb, 1.2), faint(0.4));
    const stones = along(route, Math.round(route.length * 0.72));
    return [
        { ...boundsOf(route, 50), drawing: bed },
        ...stones.map(([x, y, turn], index) => mark(x, y, 40, at(x, y, paving(index, random), 1, turn))),
        ...stops.map(([x, y]) => mark(x, y, 30, at(x, y, pad))),
    ];
}

export function paintGround(world, shadows) {
    const marks = [
        paintSky(world), paintLand(world), paintPatches(world, patch => !patch.endsRoad), paintSea(world),
        ...world.districts.filter(({ road }) => road).map(paintRoad), paintPatches(world, patch => patch.endsRoad), shadows,
    ].flat();
    return painterOf(marks);
}

// Returns what draws the marks within a box [left, top, width, height]. The renderer needs a layer for each clip and each
// opacity, which is slow, and aborts on a layer far outside the picture. So neighbours share a clip, and opacity goes into the paints.
export function painterOf(marks) {
    return ([x, y, width, height]) => {
        const isSeen = ({ left, right, back, front }) => right > x && left < x + width && front > y && back < y + height;
        const runs = [];
        for (const { drawing, shape } of marks.filter(isSeen))
            if (runs.length && runs.at(-1).shape === shape) runs.at(-1).drawing += drawing;
            else runs.push({ drawing, shape });
        const ground = each(runs, ({ drawing, shape }) => (shape ? group(drawing, clip(path(shape, '#000'))) : drawing));
        return ground.replace(/ opacity=("[^"]*")/g, ' fill-opacity=$1 stroke-opacity=$1');
    };
}
