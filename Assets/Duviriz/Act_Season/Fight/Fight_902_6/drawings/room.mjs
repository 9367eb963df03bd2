// A stall in the bazaar, when the lamps are lit and the sky is still warm.
import {
    at, backdrop, band, canopy, disc, down, dropShadow, each, edge, faint, foreground, glow, group, line, materials, path,
    pattern, placed, radial, recede, rect, times, worktop,
} from '../../../../../../art/drawing/index.mjs';
import { brass, emerald, indigo, khatam, pomegranate, saffron } from './palette.mjs';

const { gold, wood } = materials;

// ---- the view

const keyhole = (x, y, width, height, fill, ...attributes) =>
    path(`M${x} ${y}V${y - height * 0.55}Q${x - width * 0.1} ${y - height * 0.8} ${x + width / 2} ${y - height}Q${x + width * 1.1} ${y - height * 0.8} ${x + width} ${y - height * 0.55}V${y}z`, fill, ...attributes);

const dome = (x, y, radius, colour) =>
    at(x, y, path(`M${-radius} 0C${-radius * 1.25} ${-radius * 0.8} ${-radius * 0.4} ${-radius * 1.2} 0 ${-radius * 1.7}C${radius * 0.4} ${-radius * 1.2} ${radius * 1.25} ${-radius * 0.8} ${radius} 0z`, colour) + line(`M0 ${-radius * 1.7}v${-radius * 0.35}`, '#ffe0a0', 5) + rect(-radius * 1.05, -2, radius * 2.1, 12, 3, '#ffe6c0', faint(0.7)));

function house([x, width, top, wall, light]) {
    const windows = each([0.2, 0.5, 0.8].slice(0, width > 130 ? 3 : 2), share => keyhole(x + width * share - 11, top + 62, 22, 36, light));
    const battlements = times(Math.floor(width / 22), index => rect(x + 4 + index * 22, top - 9, 13, 12, 2, wall));
    return battlements + rect(x, top, width, 350 - top, 4, wall) + rect(x + width - 18, top, 18, 350 - top, 0, '#3b1650', faint(0.18)) + windows + line(`M${x} ${top + 14}h${width}`, '#ffe6c0', 4, faint(0.5));
}

const houses = [
    [-170, 170, 196, '#b0567e', '#ffd27a'], [10, 120, 236, '#c96a6a', '#ffd27a'], [120, 150, 206, '#e08a62', '#ffe08a'], [262, 110, 246, '#b8607e', '#ffd27a'],
    [950, 130, 232, '#c96a6a', '#ffe08a'], [1072, 160, 200, '#e08a62', '#ffd27a'], [1224, 120, 238, '#b8607e', '#ffe08a'], [1336, 180, 190, '#c96a6a', '#ffd27a'], [1500, 130, 220, '#b0567e', '#ffd27a'],
];
const stallOf = (cloth, pale) => rect(-62, -54, 124, 54, 3, '#5a2a58') + each([-42, -14, 14, 42], (x, index) => path(`M${x - 15}-26Q${x}-56 ${x + 15}-26z`, ['#f4b020', '#d8401e', '#86b23a', '#f08a5a'][index])) + rect(-66, -28, 132, 28, 3, '#8a4a3a') +
    times(8, index => path(`M${-72 + index * 18}-96h18v24a9 9 0 0 1-18 0z`, index % 2 ? pale : cloth));
const palm = line('M0 0Q10-70 2-140', '#8a5a50', 11) + each([-100, -60, -22, 22, 60, 100], turn => at(2, -140, path('M0 0Q10-42 0-76-14-42 0 0z', '#4c9a78'), 1, turn)) + each([-80, -40, 0, 40, 80], turn => at(2, -140, path('M0 0Q8-34 0-62-10-34 0 0z', '#7cc08a'), 1, turn));
const glimmer = (x, y, colour) => disc(x, y, 20, radial(`${colour}c0, ${colour}00`)) + disc(x, y, 6, '#fff6d0');

const bazaar =
    glow(700, 236, 420, 170, '#fff0b0') + disc(700, 250, 62, '#fff6d0') + placed(rect(-110, -7, 220, 14, 7, '#ffe4c4', faint(0.75)), [[420, 96, 1], [1010, 70, 1.2], [640, 150, 0.8], [180, 40, 0.9], [1280, 130, 0.8]]) +
    group(each([[350, 120], [470, 90], [560, 70], [770, 80], [850, 110], [930, 70]], ([x, width]) => rect(x, 262 - (x % 17), width, 100, 3, '#d8848a')) + dome(410, 262, 34, '#e09a90') + dome(880, 256, 40, '#e09a90') + rect(602, 186, 20, 120, 3, '#d8848a') + dome(612, 188, 12, '#e09a90'), faint(0.8)) +
    each(houses, house) + dome(195, 204, 54, '#3fa89a') + dome(1152, 198, 58, '#4a7ac0') + dome(1424, 188, 50, '#3fa89a') + rect(326, 120, 26, 240, 4, '#e08a62') + rect(320, 150, 38, 10, 3, '#ffe6c0') + dome(339, 122, 15, '#4a7ac0') +
    band(318, 60, down('#e8a878, #d88a6a')) + placed(palm, [[262, 340, 1], [970, 338, 0.9], [1310, 344, 1.05]]) +
    at(110, 342, stallOf('#dc3c4e', '#fff2dc'), 0.95) + at(470, 338, stallOf('#2fae7c', '#fff2dc'), 0.85) + at(835, 338, stallOf('#4c62c8', '#fff2dc'), 0.85) + at(1180, 342, stallOf('#f7a52e', '#fff2dc'), 0.95) +
    line('M-220 132L-160 150Q120 232 339 160Q620 226 970 190Q1180 226 1600 140L1660 128', '#7a3a5a', 3) + each([[-60, 176, '#ffb04a'], [60, 192, '#ff7a6a'], [180, 192, '#ffd24a'], [440, 186, '#6ad8b0'], [560, 200, '#ffb04a'], [690, 206, '#ff7a6a'], [820, 202, '#ffd24a'], [1090, 200, '#ffb04a'], [1230, 196, '#6ad8b0'], [1380, 180, '#ff7a6a']], ([x, y, colour]) => glimmer(x, y + 10, colour));

// ---- a cloth with tassels, and mosaic lamps

function cloths() {
    const [width, count] = [120, 19];
    const stripes = [pomegranate, saffron, emerald];
    const cloth = index => {
        const { light, base, dark, outline } = stripes[index % stripes.length];
        return at((index - 4.5) * width, 0, path(`M0-100H${width}V8L${width / 2} 36 0 8z`, down(`${dark} .5, ${base} .85, ${light}`), edge(outline, 1.5)) + line(`M0 2L${width / 2} 29 ${width} 2`, brass.light, 4) + line(`M0-6L${width / 2} 20 ${width}-6`, brass.dark, 1.6) + at(width / 2, 4, khatam(8, brass.base)) +
            at(width / 2, 36, disc(0, 0, 4.5, brass.light, edge(brass.outline, 1.2)) + path('M-5 4H5L7 20Q0 23-7 20z', base, edge(outline, 1.2))));
    };
    const lampOf = ({ light, base }, x) =>
        at(x, 8, glow(0, 34, 40, 38, light) + line('M0-40V14', brass.outline, 2.4) + path('M-9 16L0 8 9 16z', brass.base, edge(brass.outline, 1.3)) + path('M-11 16Q-22 32-11 48H11Q22 32 11 16z', radial(`#fffbd8, ${light} .45, ${base}`), edge(brass.outline, 1.6)) +
            line('M-17 32H17M-4 16Q-8 32-4 48M4 16Q8 32 4 48', brass.base, 1.8) + path('M-9 48H9L0 57z', brass.base, edge(brass.outline, 1.3)));
    const lamps = times(8, index => lampOf([saffron, emerald, pomegranate, indigo][index % 4], (index - 0.5) * 240 + 60));
    return canopy(group(times(count, cloth), dropShadow('#3b1650', 6, 4, 0.35)) + lamps);
}

// ---- tiles with stars, and a marble top with a star inlay

const zellige = pattern(64, 64,
    rect(0, 0, 64, 64, 0, '#f6ead2') + each([[0, 0], [64, 0], [0, 64], [64, 64]], ([x, y]) => at(x, y, khatam(17, indigo.base) + khatam(8, saffron.base))) + at(32, 32, khatam(22, emerald.base) + khatam(14, '#f6ead2') + khatam(8, pomegranate.base)) +
    line('M32 0v8M32 56v8M0 32h8M56 32h8', emerald.dark, 3));

function marble() {
    const { left, right, back, front } = worktop;
    const joints = times(7, index => {
        const x = left + ((index + 1) * (right - left)) / 8;
        return `M${x} ${front}L${recede(x, front, back)} ${back}`;
    });
    const veins = 'M60 560q90-40 150 10t190-30M500 520q60 34 130-6t160 16M900 540q70-30 120 4t180-24M300 470q90 20 140-16M760 660q80-30 170-6M1010 450q70 20 130 0';
    return line(veins, '#b9a6c4', 3, faint(0.3)) + line(joints, '#bda88e', 1.8, faint(0.5)) + line(`M0 548H1440`, '#bda88e', 1.8, faint(0.5));
}

export const room = {
    backdrop: backdrop({ sky: '#5c4a9c, #a85a94 .28, #f08a78 .48, #ffc07a .64', view: bazaar, veil: '#ffe0d010, #fff0dc48' }),
    canopy: cloths(),
    foreground: foreground({
        bar: { light: '#e8a46a', base: '#bc6a36', dark: '#8a4220', outline: '#5a2812' },
        wall: zellige,
        floor: wood,
        cupboard: emerald,
        handles: gold,
        top: { light: '#fffdf6', base: '#f0e6da', dark: '#c0aa94', outline: '#7c644e' },
        texture: marble(),
    }),
};
