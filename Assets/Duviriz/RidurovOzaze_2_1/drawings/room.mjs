// A terrace under paper bunting, in an adobe town between the walls of a canyon, in the heat of noon.
import {
    at, backdrop, band, canopy, disc, down, dropShadow, each, edge, faint, foreground, glow, group, line, materials, mix, path, pattern,
    placed, quad, recede, rect, rounded, times, worktop,
} from '../../../../art/drawing/index.mjs';
import { fiesta, turquoise } from './palette.mjs';

const { terracotta } = materials;

// ---- the view

function mesa([x, width, top, colour]) {
    const cliff = (330 - top) * 0.55;
    const outline = [[-70, 330 - top], [-12, cliff], [0, 12], [14, 0], [width - 18, 0], [width - 4, 16], [width + 10, cliff], [width + 80, 330 - top]];
    const shade = [[width * 0.68, 0], ...outline.slice(4), [width * 0.8, 330 - top], [width * 0.72, cliff]];
    const strata = `M2 ${cliff * 0.3}h${width - 6}M-4 ${cliff * 0.62}h${width + 6}M-10 ${cliff}h${width + 18}`;
    return at(x, top, path(rounded(outline, 8), colour) + path(rounded(shade, 8), '#8a3f78', faint(0.2)) + line(strata, '#ffe0b0', 7, faint(0.3)));
}

const farMesas = [[430, 90, 178, '#e6a0a0'], [552, 44, 196, '#e6a0a0'], [850, 130, 186, '#e6a0a0']];
const nearMesas = [[-220, 380, 64, '#dd7754'], [215, 120, 128, '#e68a62'], [1040, 62, 122, '#e68a62'], [1170, 460, 78, '#dd7754']];

const archway = (x, y, width, height, colour) => path(`M${x} ${y}v${width / 2 - height}a${width / 2} ${width / 2} 0 0 1 ${width} 0V${y}z`, colour);

function house([x, width, top, wall, door]) {
    const beams = times(Math.floor(width / 28), index => disc(x + 18 + index * 28, top + 17, 4.5, '#94573c'));
    return (
        rect(x, top, width, 345 - top, 12, wall) + rect(x + width * 0.3, top - 10, width * 0.4, 24, 10, wall) +
        rect(x + width - 16, top + 3, 16, 342 - top, 8, '#8a3f78', faint(0.14)) + beams +
        archway(x + 20, 340, 36, 58, door) + rect(x + width - 60, top + 38, 28, 28, 5, door)
    );
}

const houses = [
    [-170, 150, 236, '#fbd9a6', '#3db5b0'], [70, 140, 244, '#f8bcae', '#5f7fd6'], [200, 160, 228, '#fde3b8', '#3db5b0'],
    [400, 130, 258, '#f9cb7c', '#c96a8c'], [900, 130, 256, '#f8bcae', '#3db5b0'], [1090, 160, 232, '#fde3b8', '#5f7fd6'],
    [1240, 140, 250, '#9edbc8', '#c96a5c'], [1450, 160, 236, '#f9cb7c', '#3db5b0'],
];

const belfry =
    path('M-58 0v-66h16q0-22 18-26v-24q24-30 48 0v24q18 4 18 26h16V0z', '#fff2dc') +
    archway(-12, -80, 24, 36, '#c9806c') + path('M-8-90q2-16 8-16t8 16z', '#ffd257') + archway(-18, 0, 36, 52, '#b56a50');

const saguaro =
    line('M0 0v-128M0-44q-34 2-34-22v-26M0-62q32 2 32-22v-24', '#4c9f6c', 23) +
    line('M-5 0v-128M-38-68v-24M28-86v-22', '#86cc86', 6);

const streak = rect(-90, -8, 180, 16, 8, '#f6fff4') + rect(-40, -20, 110, 18, 9, '#f6fff4') + rect(-130, 4, 120, 12, 6, '#f6fff4');

const canyon =
    glow(1130, 104, 130, 110, '#fff8cc') + disc(1130, 104, 36, '#fffef0') +
    group(placed(streak, [[500, 116, 0.8], [960, 104, 0.9], [260, 10, 1], [760, -10, 0.8], [1200, -50, 1.1]]), faint(0.7)) +
    each(farMesas, mesa) + band(286, 60, '#efb48c') + each(nearMesas, mesa) + band(318, 70, '#f6cf9c') +
    each(houses, house) + at(618, 338, belfry, 0.9) +
    placed(saguaro, [[28, 350, 1.25], [382, 346, 0.9], [822, 344, 1], [1058, 346, 0.8], [1412, 350, 1.2]]);

// ---- the bunting

// Cut paper: the holes are real, so the sky shows through them.
export function flag(colour, index) {
    const diamond = ([x, y, size]) => `M${x} ${y - size}l${size} ${size}l${-size} ${size}l${-size} ${-size}z`;
    const hole = ([x, y, size]) => `M${x - size} ${y}a${size} ${size} 0 1 0 ${2 * size} 0a${size} ${size} 0 1 0 ${-2 * size} 0z`;
    const motif = index % 2
        ? each([[0, 15, 4], [8, 21, 4], [5, 30, 4], [-5, 30, 4], [-8, 21, 4]], hole)
        : each([[0, 15, 5], [8, 23, 5], [0, 31, 5], [-8, 23, 5]], diamond);
    const border = each([-22, 22], x => each([12, 23, 34], y => diamond([x, y, 3.2])));
    const sheet = `M-31 0h62v42${times(5, () => 'a6.2 7 0 0 1-12.4 0')}z`;
    return path(sheet + motif + border, down(`${mix(colour, '#fff', 0.18)}, ${colour}`), 'fill-rule="evenodd"');
}

function bunting() {
    const [span, flags, sag] = [360, 5, 13];
    const swag = number =>
        line(`M0 9q${span / 2} ${2 * sag} ${span} 0`, '#fff3dc', 2.5) +
        times(flags, index => {
            const share = (index + 0.5) / flags;
            const count = number * flags + index;
            return at(share * span, 9 + 4 * sag * share * (1 - share), flag(fiesta[count % fiesta.length], count), 1, 8 - 16 * share);
        });
    const { base, dark, outline } = materials.wood;
    const reeds = band(-100, 100, pattern(16, 100, rect(0, 0, 16, 100, 0, '#a8703a') + rect(1, 0, 13, 100, 0, '#dfae68')));
    const beam = band(-20, 30, down(`${base}, ${dark} .7, ${outline}`));
    return canopy(group(times(6, number => at((number - 1) * span, 0, swag(number))) + reeds + beam, dropShadow('#6a2a4a', 5, 3, 0.3)));
}

// ---- the wall

// Sun-dried clay, where the plaster has come off in places. No other kitchen has a plain wall.
const brick = ([x, y, width]) => rect(x, y, width, 21, 6, down('#dc8e54, #c4703a'), edge('#a45a30', 1.6)) + line(`M${x + 7} ${y + 5}h${width - 16}`, '#f4b47c', 2, faint(0.8));
const bareBricks = at(0, 0, path('M-6 8Q10-10 40-4T104-8Q142-4 134 22 146 44 122 58 96 76 66 64 30 78 12 60-14 46-6 8z', '#b8683a') + each([[4, 2, 52], [60, 2, 62], [-4, 26, 34], [34, 26, 54], [92, 26, 40], [12, 49, 48], [64, 49, 50]], brick));
const straws = times(26, index => line(`M${(index * 83) % 470} ${404 + ((index * 47) % 130)}l${8 + (index % 3) * 4} ${(index % 5) - 2}`, index % 2 ? '#ffe2ac' : '#c88a4c', 2.2, faint(0.7)));
const wall = pattern(480, 600, rect(0, 0, 480, 600, 0, down('#f2b878 .66, #e09a5c .95')) +
    placed(disc(0, 0, 50, '#ffd8a0', faint(0.35)), [[90, 440, '1.4 .6'], [330, 500, '1.5 .5'], [240, 420, '1 .4']]) + straws + at(300, 430, bareBricks, 0.9));

// Glazed tiles in two shades of sand.
function worktopTiles() {
    const { left, right, back, front } = worktop;
    const columns = 18;
    const xOf = index => left + (index * (right - left)) / columns;
    const rows = [back, 460, 499, 541, 586, 634, front];
    const joints = times(columns + 1, index => `M${xOf(index)} ${front}L${recede(xOf(index), front, back)} ${back}`) + each(rows, y => `M0 ${y}h1440`);
    const tile = (column, row) => quad(recede(xOf(column), front, rows[row + 1]), recede(xOf(column + 1), front, rows[row + 1]), rows[row], rows[row + 1]);
    const darker = times(rows.length - 1, row => times(columns, column => ((row + column) % 2 ? rounded(tile(column, row), 3) : '')));
    return path(darker, '#e8a070', faint(0.2)) + line(joints, '#fff6e6', 2, faint(0.7));
}

const tumbleweed = group(
    disc(0, 0, 24, '#c79a5c', faint(0.4)) +
    times(12, index => at(0, 0, line('M-24 3C-18-26 18-26 22-4S-4 20-13 5 4-13 11 0', index % 2 ? '#9c7038' : '#d8ac6a', 2), 1, index * 30)),
    faint(0.9),
);

export const room = {
    tumbleweed,
    backdrop: backdrop({ sky: '#1fa8c0, #4fcbcf .3, #b4eed6 .58, #fff0b4 .78', view: canyon, veil: '#ffe0d010, #ffe9dc55' }),
    canopy: bunting(),
    foreground: foreground({
        bar: { light: '#62d6c4', base: '#2fb4aa', dark: '#178488', outline: '#0d565e' },
        wall,
        floor: terracotta,
        cupboard: { light: '#f79a6c', base: '#cf5f38', dark: '#9c3c22', outline: '#652414' },
        handles: turquoise,
        top: { light: '#fdebcf', base: '#efc9a0', dark: '#c98a5c', outline: '#8c5430' },
        texture: worktopTiles(),
    }),
};
