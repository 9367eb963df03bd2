// A stall on the fairground, in the light of a late afternoon. The map's own attractions stand in the gaps of the view.
import {
    at, backdrop, band, canopy, disc, down, dropShadow, each, edge, faint, foreground, glow, group, line, materials, path,
    pattern, placed, recede, rect, times, worktop,
} from '../../../../../../art/drawing/index.mjs';
import { bigTop, booth, bunting, coaster, hills } from '../../../../../../art/drawing/festive.mjs';
import { grape, marquee, mint, raspberry } from './palette.mjs';

const { gold, pine } = materials;

// ---- the view

const cloud = path('M-70 18a18 18 0 0 1 6-35 26 26 0 0 1 44-16 34 34 0 0 1 58 10 22 22 0 0 1 30 22 12 12 0 0 1-2 19z', '#fff');
const tree = (leaf, light) => rect(-6, -50, 12, 52, 4, '#a8705a') + disc(0, -86, 42, leaf) + disc(-28, -66, 28, leaf) + disc(29, -68, 27, leaf) + disc(-10, -98, 24, light);
const roundTree = tree('#5cb87a', '#9ce08e');
const lampPost = rect(-3, -130, 6, 132, 3, '#7a5a9a') + disc(0, -136, 26, '#fff3b0', faint(0.5)) + disc(0, -136, 11, '#fffbe0');

// Mirrored on the left, where only the widest monitors reach.
const range = (...hill) => each(['1 1', '-1 1'], side => at(-160, 0, hills(1800, ...hill), side));

const fairground =
    glow(1060, 70, 220, 150, '#fff6c8') + disc(1060, 70, 40, '#fffdf0') +
    group(placed(cloud, [[190, 60, 0.9], [620, 30, 1.1], [840, 110, 0.6], [1370, 90, 0.8], [-60, 150, 0.7]]), faint(0.85)) +
    range(236, 350, '#b6dcc8', { seed: 9, step: 190, height: 16 }) +
    at(560, 292, coaster(330, 150, '#c48ad8', 5), 1) +
    range(276, 360, '#8ed0a0', { seed: 4, step: 210, height: 10 }) +
    placed(bigTop(), [[46, 312, 1.05], [1372, 312, 1.1]]) + at(1510, 312, bigTop(['#5fb8f0', '#fff6ea'], '#1c4f8a'), 0.9) + at(-90, 314, bigTop(['#ffb83a', '#fff6ea'], '#8a4a0c'), 0.9) +
    placed(roundTree, [[1110, 308, 0.7], [-20, 318, 0.7], [1600, 318, 1], [360, 306, 0.65], [560, 302, 0.55], [860, 302, 0.55]]) +
    band(296, 70, down('#a6dc8a, #8fcf7a')) + path('M-200 348L-160 346C200 330 420 318 720 318S1240 330 1600 346L1640 348V380H-200z', '#f8dcae') +
    placed(booth(), [[1330, 334, 0.9], [-130, 334, 1]]) + at(118, 334, booth(['#5fd0ff', '#fff6e0'], '#1c4f8a'), 0.9) + placed(lampPost, [[336, 340, 0.9], [720, 330, 0.75], [1110, 340, 0.9]]) +
    bunting([336, 222], [720, 232], 14, marquee, 14) + bunting([720, 232], [1110, 224], 14, marquee, 14) + bunting([-100, 224], [336, 222], 14, marquee, 15) + bunting([1110, 224], [1560, 224], 16, marquee, 16);

// ---- the curtain over the stall

function curtain() {
    const [width, count] = [180, 11];
    const swag = ({ base, light, dark, outline }, index) => {
        const cloth = `M0-100H${width}V12Q${width / 2} 78 0 12z`;
        const folds = each([0, 1, 2], row => line(`M4 ${-8 + row * 4}Q${width / 2} ${20 + row * 17} ${width - 4} ${-8 + row * 4}`, row % 2 ? light : dark, 4, faint(0.5)));
        const fringe = line(`M0 12Q${width / 2} 78 ${width} 12`, gold.dark, 9, 'stroke-dasharray="2.6 3.4" stroke-linecap="butt"') + line(`M0 10Q${width / 2} 74 ${width} 10`, gold.base, 4.5);
        return at((index - 1) * width - 130, 0, path(cloth, down(`${dark} .45, ${base} .8, ${light}`), edge(outline, 1.5)) + folds + fringe);
    };
    const tassel = index =>
        at((index - 1) * width - 130, 0, rect(-7, 6, 14, 9, 4, gold.light, edge(gold.outline, 1.4)) + path('M-7 15h14l4 26q-11 7-22 0z', down(`${gold.base}, ${gold.dark}`), edge(gold.outline, 1.4)) + line('M-3 20l-2 20M3 20l2 20', gold.outline, 1.4, faint(0.6)) +
            disc(0, 2, 10, raspberry.base, edge(raspberry.outline, 1.5)) + disc(0, 2, 5, gold.light, edge(gold.outline, 1)));
    return canopy(group(times(count, index => swag([raspberry, grape][index % 2], index)) + times(count, tassel), dropShadow('#5a1c5a', 6, 4, 0.3)));
}

// ---- the wall and the worktop

const harlequin = pattern(56, 84, rect(0, 0, 56, 84, 0, '#fbf0d8') + path('M28 0L56 42 28 84 0 42z', mint.base) + path('M28 8L50 42 28 76 6 42z', 'none', edge('#fbf0d8', 1.5), faint(0.7)) + each([[0, 0], [56, 0], [0, 84], [56, 84], [28, 0]], ([x, y]) => disc(x, y, 4, gold.base)) + disc(28, 84, 4, gold.base));

// Painted boards.
function boards() {
    const { left, right, back, front } = worktop;
    const joints = times(15, index => {
        const x = left + ((index + 1) * (right - left)) / 16;
        return `M${x} ${front}L${recede(x, front, back)} ${back}`;
    });
    return line(joints, '#9a86c4', 1.8, faint(0.4)) + at(2, 0, line(joints, '#fff', 1.5, faint(0.6)));
}

export const room = {
    backdrop: backdrop({ sky: '#6ac2f4, #a8dcf8 .3, #ffd8e4 .52, #fff0cc .68', view: fairground, veil: '#ffe6f408, #fff0f838' }),
    haze: { box: [-200, -140, 1840, 520], density: 0.1, drawing: rect(-200, -140, 1840, 520, 0, '#ffeef6', faint(0.2)) },
    canopy: curtain(),
    foreground: foreground({
        bar: { light: '#ffe49a', base: '#f9c04a', dark: '#d28a1c', outline: '#8a540a' },
        wall: harlequin,
        floor: pine,
        cupboard: raspberry,
        handles: gold,
        top: { light: '#fbf8ff', base: '#e0d8f4', dark: '#a294cc', outline: '#5e4e90' },
        texture: boards(),
    }),
};
