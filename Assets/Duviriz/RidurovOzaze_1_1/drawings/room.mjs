// A stall under an awning, on the square of a seaside town.
import {
    at, awning, backdrop, band, bricks, disc, each, faint, foreground, gull, line, materials, oval, path, placed, rect, times,
} from '../../../../art/drawing/index.mjs';

const pane =
    rect(-21, 2, 42, 42, 3, '#6d7fb5', faint(0.3)) + path('M-13 46v-34a13 13 0 0 1 26 0v34z', '#8fc0e6', 'stroke="#fff8ee" stroke-width="4"') +
    rect(-18, 42, 36, 9, 4, '#7cc27a') + line('M-11 42h0M0 41h0M11 42h0', '#ff8fa3', 7);
const tree = rect(-6, -70, 12, 70, 4, '#b08868') + disc(-34, -88, 36, '#6fbf73') + disc(34, -90, 38, '#62b56e') + disc(0, -122, 46, '#82cd7a') + disc(-14, -134, 24, '#a2de8c');
const parasol =
    line('M0 0v-80', '#a78f86', 4) + path('M-62-62Q-40-98 0-102 40-98 62-62z', '#fff3e2') + path('M-22-62Q-16-92 0-102 16-92 22-62z', '#ff9c8c') +
    oval(0, -14, 34, 6, '#fff3e2');
const cloud = rect(-70, -10, 140, 32, 16, '#e8f6ff') + disc(-22, -12, 26, '#e8f6ff') + disc(18, -18, 32, '#e8f6ff');
const lighthouse = path('M-15 0l5-96h20l5 96z', '#fff8ee') + path('M-13.5-26l1-22h25l1 22zM-11-70l1-20h20l1 20zM-14-110l14-16 14 16z', '#f58a7c') + rect(-9, -110, 18, 14, 0, '#ffe9a0');

function house([x, width, top, wall, roof]) {
    const columns = Math.round(width / 66);
    return (
        rect(x + width * 0.68, top - 52, 16, 30, 2, wall) + path(`M${x - 5} ${top}l20-38h${width - 30}l20 38z`, roof) +
        rect(x, top, width, 330 - top, 0, wall) + rect(x - 5, top - 3, width + 10, 8, 3, '#fff6ea') +
        rect(x + width - 12, top + 5, 12, 325 - top, 0, '#6d5a9a', faint(0.12)) +
        times(columns, index => at(x + ((index + 0.5) * width) / columns, top + 20, pane)) +
        rect(x + 20, 268, width - 44, 58, 4, '#86b0d6') + path(`M${x + 20} 252h${width - 44}l8 24H${x + 12}z`, roof)
    );
}

const houses = [
    [-220, 190, 158, '#cdb9e8', '#8f8cc4'], [-30, 200, 138, '#f7b9a4', '#c98a94'], [170, 190, 168, '#f9d78e', '#df9678'],
    [360, 200, 150, '#a9d8c8', '#7e9cc4'], [880, 190, 160, '#cdb9e8', '#8f8cc4'], [1070, 200, 136, '#f9cf9a', '#df8c7c'],
    [1270, 200, 162, '#f5b3c2', '#8f9cc9'], [1470, 190, 144, '#a9d8c8', '#7e9cc4'],
];

const square =
    placed(cloud, [[1010, 96, 0.6], [404, 84, 0.6], [1290, 72, 0.55], [640, 20, 0.8], [250, -10, 0.7], [1120, -30, 0.9]]) +
    rect(500, 236, 440, 90, 0, '#62bfe8') + path('M700 240q70-44 190-24v24z', '#9fd3c0') + at(770, 226, lighthouse, 0.8) +
    each(houses, house) + band(322, 60, '#dcc3b0') +
    placed(tree, [[575, 335, 1.1], [868, 335, 1.05], [10, 345], [1420, 345]]) +
    placed(parasol, [[290, 350], [690, 345, 0.9], [1260, 350]]);

export const room = {
    gull: gull('#ffffff'),
    backdrop: backdrop({ sky: '#48b2f2, #6cc6f7 .3, #bfeaff .78', view: square }),
    canopy: awning(materials.red, materials.ivory),
    foreground: foreground({
        bar: materials.pine,
        wall: bricks(materials.teal),
        cupboard: materials.teal,
        top: { light: '#e2eff9', base: '#b0cbe2', dark: '#7f93b0', outline: '#5b6f90' },
    }),
};
