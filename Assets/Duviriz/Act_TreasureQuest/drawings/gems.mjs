// Cut stones that fill the cells of a shape, and the sockets that wait for them.
import {
    at, blur, clip, down, each, edge, faint, group, line, material, mix, path, radial, sheer, sparkle,
} from '../../../../art/drawing/screens.mjs';

const cell = 56;

// A pale stone has a `shine` of its own, as its light would be white.
const stones = {
    ruby: material('#ffc2cc', '#ff4a6e', '#c4123f', '#6e0626'),
    sapphire: material('#bfe6ff', '#3d8dff', '#1746c8', '#0c2272'),
    emerald: material('#c6ffd8', '#2fd67c', '#0a8a52', '#04502f'),
    amethyst: material('#f0d2ff', '#b45cff', '#6c20c4', '#3a0c78'),
    topaz: material('#fff3b8', '#ffc02e', '#e07a08', '#7c3a04'),
    aquamarine: material('#e0fffb', '#46e4e4', '#0f92ac', '#06505f'),
    rose: material('#ffe0f2', '#ff7cc4', '#d0308c', '#7a1050'),
    peridot: material('#f4ffc0', '#a8e22e', '#5a9a0c', '#335c04'),
    garnet: material('#ffd0b0', '#ff7a3a', '#cc3a12', '#6e1a06'),
    diamond: { ...material('#ffffff', '#c4e4ff', '#5f98e0', '#2c4f86'), shine: '#5aa4f4' },
    indigo: material('#d6d8ff', '#7a7cff', '#3c38cc', '#1e1a72'),
    opal: { ...material('#ffffff', '#e2d4ff', '#8f8ad8', '#4a3c8a'), shine: '#9a78f8', hues: ['#ff7cc8', '#6cc0ff', '#7af0c0', '#ffd95e'] },
};

// Shape rows as strings, a stone, and how much of each outer corner is cut off.
export const gems = {
    '1x2': { rows: ['1', '1'], stone: stones.emerald, corner: 15 },
    '2x1_A': { rows: ['11'], stone: stones.topaz, corner: 15 },
    '2x2_A': { rows: ['11', '11'], stone: stones.sapphire, corner: 22 },
    '3x1': { rows: ['111'], stone: stones.ruby, corner: 17 },
    '1x3': { rows: ['1', '1', '1'], stone: stones.amethyst, corner: 18 },
    '2x1_B': { rows: ['11'], stone: stones.aquamarine, corner: 18 },
    '2x2_B': { rows: ['11', '11'], stone: stones.rose, corner: 32 },
    '3x2': { rows: ['111', '111'], stone: stones.peridot, corner: 26 },
    '2x2_C': { rows: ['11', '11'], stone: stones.diamond, corner: 40 },
    ir4_A: { rows: ['01', '11', '01'], stone: stones.garnet, corner: 14 },
    ir4_B: { rows: ['111', '010'], stone: stones.indigo, corner: 14 },
    cross5: { rows: ['010', '111', '010'], stone: stones.opal, corner: 15 },
};

// ---- outlines: closed rings of points, clockwise

// The corners of the cells' common outline.
function cornersOf(rows) {
    const full = (column, row) => rows[row]?.[column] === '1';
    const sides = new Map();
    const side = (from, to) => sides.set(from.join(), to);
    rows.forEach((cells, row) => [...cells].forEach((_, column) => {
        if (!full(column, row)) return;
        const [left, top, right, bottom] = [column, row, column + 1, row + 1];
        if (!full(column, row - 1)) side([left, top], [right, top]);
        if (!full(column + 1, row)) side([right, top], [right, bottom]);
        if (!full(column, row + 1)) side([right, bottom], [left, bottom]);
        if (!full(column - 1, row)) side([left, bottom], [left, top]);
    }));
    const ring = [];
    const first = [...sides.keys()][0].split(',').map(Number);
    let point = first;
    do {
        ring.push(point);
        point = sides.get(point.join());
    } while (point.join() !== first.join());
    const turns = ([x, y], index) => {
        const [[fromX, fromY], [toX, toY]] = [ring.at(index - 1), ring[(index + 1) % ring.length]];
        return (x - fromX) * (toY - y) !== (y - fromY) * (toX - x);
    };
    return ring.filter(turns).map(([x, y]) => [x * cell, y * cell]);
}

const directionOf = ([x, y], [u, v]) => {
    const length = Math.hypot(u - x, v - y);
    return [(u - x) / length, (v - y) / length];
};
const along = ([x, y], [right, lower], distance) => [x + right * distance, y + lower * distance];
const middle = ([x, y], [u, v]) => [(x + u) / 2, (y + v) / 2];

// Moves every side inwards by `depth`.
function inset(ring, depth) {
    return ring.map((point, index) => {
        const [one, other] = [directionOf(ring.at(index - 1), point), directionOf(point, ring[(index + 1) % ring.length])];
        const reach = depth / (1 + one[0] * other[0] + one[1] * other[1]);
        return along(point, [-(one[1] + other[1]), one[0] + other[0]], reach);
    });
}

// Cuts the outer corners off; a notch between cells loses only a little.
const cutCorners = (ring, cut) =>
    ring.flatMap((point, index) => {
        const [before, after] = [directionOf(point, ring.at(index - 1)), directionOf(point, ring[(index + 1) % ring.length])];
        const outer = before[0] * after[1] - before[1] * after[0] < 0;
        const depth = outer ? cut : 5;
        return [along(point, before, depth), along(point, after, depth)];
    });

// Splits long sides, so that facets have about the same size.
const split = (ring, longest) =>
    ring.flatMap((point, index) => {
        const next = ring[(index + 1) % ring.length];
        const parts = Math.max(1, Math.round(Math.hypot(next[0] - point[0], next[1] - point[1]) / longest));
        return Array.from({ length: parts }, (_, part) => [point[0] + ((next[0] - point[0]) * part) / parts, point[1] +
            ((next[1] - point[1]) * part) / parts]);
    });

const outlineOf = points => `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}z`;
const ringOf = ({ rows, corner }, margin) => cutCorners(inset(cornersOf(rows), margin), corner);

// ---- stones

// What a facet looks like that faces this way: from -1, away from the light, to 1.
const toneOf = ({ light, base, dark }, facing) => (facing > 0 ? mix(base, light, facing) : mix(base, dark, -facing));

export function gem(shape) {
    const { rows, stone } = gems[shape];
    const [width, height] = [rows[0].length * cell, rows.length * cell];
    const slim = Math.min(width, height) === cell || rows.join('').includes('0');
    const hueOf = index => (stone.hues ? { ...stone, base: stone.hues[index % 4], dark: mix(stone.hues[index % 4], stone.dark, 0.7) } : stone);
    const facet = (corners, index, extra) => {
        const [right, lower] = directionOf(corners[0], corners[1]);
        return path(outlineOf(corners), toneOf(hueOf(index), Math.max(-1, Math.min(1, (right * 0.8 - lower * 0.55) * 0.85 + extra))));
    };
    // Each side has two steps down to the table, of which the outer one is cut into triangles.
    const girdle = split(ringOf(gems[shape], 3), slim ? 28 : 24);
    const crown = inset(girdle, slim ? 8 : 11);
    const table = inset(girdle, slim ? 12 : 19);
    const facets = each(girdle, (point, index) => {
        const after = (index + 1) % girdle.length;
        const peak = middle(crown[index], crown[after]);
        return (
            facet([point, girdle[after], crown[after], crown[index]], index, index % 2 ? 0.05 : -0.12) +
            facet([point, girdle[after], peak], index + 1, index % 2 ? 0.22 : 0.02) +
            facet([crown[index], crown[after], table[after], table[index]], index + 2, index % 2 ? 0.1 : 0.36)
        );
    });
    const inner = outlineOf(table);
    const depths = each(table, (point, index) =>
        path(outlineOf([point, table[(index + 1) % table.length], [width / 2, height / 2]]),
            stone.hues?.[index % 4] ?? (index % 2 ? stone.dark : stone.light), sheer(stone.hues ? 0.4 : 0.2)));
    const bands = each([[0.2, 9], [0.32, 4], [0.72, 12]], ([share, size]) => {
        const x = share * (width + height);
        return path(`M${x} 0h${size}L${x + size - height} ${height}h${-size}z`, '#fff', sheer(0.34));
    });
    return (
        path(outlineOf(girdle), stone.dark) + facets +
        path(inner, down(`${mix(stone.base, stone.dark, 0.42)}, ${stone.base} .45, ${mix(stone.base, stone.light, 0.8)}`)) +
        group(depths + bands, clip(path(inner, '#000'))) +
        line(inner, stone.light, 1.2, faint(0.8)) +
        path(inner, radial(`${stone.light}80, ${stone.light}00`, 0.66, 0.8, 0.55)) +
        line(outlineOf(girdle), stone.outline, 2.6) +
        sparkle(...along(crown[0], [1, 0], 3), 0.7)
    );
}

// Carved into the door, with a glimmer of the stone it waits for.
export function socket(shape) {
    const { stone } = gems[shape];
    const [rim, hole] = [ringOf(gems[shape], 1.5), ringOf(gems[shape], 6)];
    const dent = outlineOf(hole);
    return (
        path(outlineOf(rim), down('#ffe9a8, #e0982c .5, #9a5a14'), edge('#5e3210', 2)) +
        path(dent, mix(stone.outline, '#1c1030', 0.62)) +
        group(path(dent, stone.base, sheer(0.3)) + line(dent, '#0c0618', 9, faint(0.5), 'transform="translate(0 3)"'), clip(path(dent, '#000'))) +
        line(outlineOf(inset(hole, 8)), stone.base, 2, faint(0.55), 'stroke-dasharray="5 6"') + line(dent, '#5e3210', 1.8)
    );
}

// The light that a gem sheds when it comes to its socket: wide and faint on the door, bright at its edge, and over its facets.
export const shineSize = 320; // its picture is a square around the gem's middle
export function shine(shape) {
    const { rows, stone } = gems[shape];
    const hue = stone.shine ?? stone.base;
    const light = (margin, softness, colour, strength) =>
        group(path(outlineOf(ringOf(gems[shape], margin)), colour, blur(softness, 200)), faint(strength));
    return at((shineSize - rows[0].length * cell) / 2, (shineSize - rows.length * cell) / 2,
        light(-16, 24, hue, 0.8) + light(-3, 8, hue, 0.75) + light(1, 4, mix(hue, stone.light, 0.5), 0.7) + light(12, 5, hue, 1));
}

export const sizeOf = shape => [gems[shape].rows[0].length * cell, gems[shape].rows.length * cell];
