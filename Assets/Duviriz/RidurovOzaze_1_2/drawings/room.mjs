// A chrome-and-neon diner by the beach road, at sunset.
import {
    at, backdrop, band, canopy, checks, clip, disc, down, dropShadow, each, edge, faint, glow, group, gull, line, materials, path,
    pattern, quad, recede, rect, room as extent, rounded, seededRandom, times, worktop, worktopShadow,
} from '../../../../art/drawing/index.mjs';

const { red, steel } = materials;

// Polished metal mirrors the sky above a dark horizon.
export const chrome = down('#ffffff, #d5e2f2 .38, #66759c .52, #b9c7e0 .68, #f4f9ff');
export const neonPink = '#ff4fa8', neonBlue = '#35e0ff';
export const neon = (course, colour, width = 4) =>
    line(course, colour, width * 4.5, faint(0.16)) + line(course, colour, width * 2.8, faint(0.28)) +
    line(course, colour, width * 1.4) + line(course, '#fff', width * 0.55);

const wallToWall = y => `M${extent.left} ${y}h${extent.width}`;

// ---- the view

const frond = path('M0 0q44-40 104 6-18-8-26-2-6-12-20-8-6-10-20-4-16-2-38 8z', '#4b4a9c');
const palm =
    path('M-9 0q-4-120 28-214l10 3Q6-120 11 0z', '#6b4f9e') +
    each([[1, -62], [1, -24], [1, 14], [1, 48], [-1, 52], [-1, 12], [-1, -28]], ([side, turn]) => at(24, -212, frond, `${side} 1`, turn));

const wheel = x => disc(x, -14, 19, '#453c72') + disc(x, -14, 12, '#fff6f0') + disc(x, -14, 6, '#b9c7e0');
const convertible = paint =>
    path('M26-52l-14-26h6l24 26z', '#e8f8ff') + at(-52, -66, rect(-46, -7, 92, 14, 7, '#ffe27a'), 1, 14) +
    path('M-124-16l-6-52 56 16H92q30 4 30 36z', paint) + path('M-122-42H60l-90 14h-92z', '#fff6f0') +
    rect(-130, -20, 260, 8, 4, '#eef2ff') + wheel(-70) + wheel(72);

const burgerSign =
    rect(-5, 40, 10, 170, 0, '#6b5aa6') + disc(0, 0, 62, '#4b3a8c') + neon('M-56 0a56 56 0 1 0 112 0 56 56 0 1 0-112 0', neonPink) +
    neon('M-32-8q2-26 32-26t32 26zM-30 20h60q0 12-14 12h-32q-14 0-14-12z', '#ffc23d', 3) + neon('M-34 6q8-8 17 0t17 0 17 0 17 0', '#7dff8a', 3);

const lifeguardHut =
    line('M-26 0l8-48M26 0l-8-48M-24-8l44-34', '#c98aa0', 5) + rect(-28, -88, 56, 42, 3, '#7fdad6') + rect(-18, -80, 36, 18, 2, '#fff0d0') +
    path('M-40-86l40-22 40 22z', '#ff8a8a');

const streak = ([x, y, width]) => rect(x, y, width, 16, 8, '#ffd2d0', faint(0.6)) + rect(x + width * 0.3, y - 11, width * 0.5, 16, 8, '#ffd2d0', faint(0.45));

const beachRoad =
    each([[-100, 90, 260], [330, 112, 220], [900, 96, 280], [1280, 130, 220], [560, 20, 240], [1100, -20, 200], [120, -30, 220]], streak) +
    glow(720, 226, 420, 150, '#ffe2a0') + disc(720, 212, 78, down('#fffbe0, #ffd76a')) +
    path('M1040 232q110-70 230-44t330-30h60v74zM-220 232v-50h60q150-20 290 50z', '#b583c4') +
    band(230, 56, down('#6f8fdc, #62d0dc')) + line('M650 238h140M670 250h100M630 262h70M730 262h80M690 274h64', '#fff0b8', 5) +
    band(282, 8, '#fff6f0') + band(288, 24, '#ffd9a8') + band(310, 70, '#8a7cb4') + band(308, 5, '#fff0e0') +
    line(wallToWall(336), '#ffe9a8', 4, 'stroke-dasharray="50 44"') +
    at(905, 304, lifeguardHut, 0.85) + at(128, 176, burgerSign) +
    each([[-70, 1], [286, 0.86], [520, -0.7], [1080, 0.8], [1340, -0.95], [1500, 0.8]], ([x, size]) => at(x, 310, palm, `${size} ${Math.abs(size)}`)) +
    at(440, 342, convertible('#5fdcd0'), 0.8) + at(1190, 342, convertible('#ff8fb0'), '-.8 .8');

// ---- the fascia over the guests

const fascia =
    group(band(-100, 166, '#33286b'), dropShadow('#33286b', 8, 5, 0.35)) +
    band(-100, 100, pattern(36, 100, rect(0, 0, 36, 100, 0, red.dark) + rect(2, 0, 32, 100, 10, red.base))) + band(-8, 14, chrome) +
    neon(wallToWall(20), neonBlue) + neon(wallToWall(40), neonPink) + band(53, 14, chrome, edge(steel.outline, 1.5));

// ---- the counter and the worktop

const counter =
    band(396, 26, down('#1d1c3c99, #1d1c3c00')) +
    band(extent.counter, 36, down(`${red.dark}, ${red.base} .5, #ff7f70`)) +
    path(each([60, 430, 480, 860, 1210, 1260], x => `M${x} 346h${x % 60 ? 16 : 56}l-26 36h${x % 60 ? -16 : -56}z`), '#fff', faint(0.16)) +
    band(380, 21, chrome, edge(steel.outline, 1.5)) + line(wallToWall(386) + wallToWall(396), steel.dark, 1, faint(0.7)) +
    band(extent.counter - 1, 3, steel.light);

const wall = band(390, 170, checks('#fff6f0', '#3a3560', 26)) + band(390, 170, down('#33286b55, #33286b22')) + band(536, 18, chrome, edge(steel.outline, 1.5));

function floorTiles() {
    const rows = [extent.floor, 584, 623, 667, 716, 770, extent.bottom];
    const tile = (column, back, front) => {
        const [left, right] = [0, 1].map(side => recede((column + side) * 90 - 360, extent.bottom, front));
        return `M${quad(left, right, back, front).join('L')}z`;
    };
    const dark = times(rows.length - 1, row => times(12, index => tile(2 * index + (row % 2), rows[row], rows[row + 1])));
    const height = extent.bottom - extent.floor;
    return band(extent.floor, height, '#e9e2f0') + path(dark, '#3a3560') + band(extent.floor, height, down('#33286b77, #33286b11'));
}

// Padded like the seats of a booth, with a neon tube under the worktop's edge.
function cabinet() {
    const [left, width] = [worktop.left + 14, worktop.right - worktop.left - 28];
    const pleat = index => rect(left + 2 + index * 47.3, 680, 46, 92, 14, down(`${red.dark}, ${red.base} .4, ${red.dark}`)) + line(`M${left + 13 + index * 47.3} 722v28`, red.light, 4, faint(0.5));
    return (
        rect(left, 680, width, 160, 0, red.outline) + times(27, pleat) + rect(left, 766, width, 14, 0, chrome) +
        rect(left, 780, width, 60, 0, checks('#fff6f0', '#3a3560', 20)) + neon(`M${left + 12} 705h${width - 24}`, neonBlue)
    );
}

// Mint laminate with a print of boomerangs, in a ribbed chrome edge.
function laminate() {
    const { left, right, back, front } = worktop;
    const top = rounded(quad(left, right, back, front), 22);
    const random = seededRandom(7);
    const boomerang = index => {
        const shape = path('M-16 6Q0-16 16 6 0-4-16 6z', 'none', edge(index % 3 ? '#fff' : '#3fae9c', 1.8));
        return at((index % 22) * 62 + random(-18, 18), 436 + Math.floor(index / 22) * 44 + random(-12, 12), at(0, 0, shape, 1, random(0, 360)), '1 .6');
    };
    return (
        rect(left + 1, front - 22, right - left - 2, 45, 15, steel.base, edge(steel.outline)) + rect(left + 3, front, right - left - 6, 21, 10, chrome) +
        path(top, down('#7fd6c0, #c2f5e2'), edge('#f4f9ff', 4)) + group(times(132, boomerang), faint(0.5), clip(path(top, '#000')))
    );
}

export const room = {
    gull: gull('#7a4fa6'),
    backdrop: backdrop({ sky: '#5a4fc0, #a86fd6 .3, #ff9ab4 .52, #ffc996 .7', view: beachRoad, veil: '#ffd9ec14, #f0dcfa4d' }),
    canopy: canopy(fascia),
    foreground: {
        box: [extent.left, 342, extent.width, extent.bottom - 342],
        drawing: floorTiles() + wall + counter + worktopShadow() + cabinet() + laminate(),
    },
};
