// The open sea with its islands, as it is seen from a ship. `y` is the horizon, and things stand on 0,0.
import {
    at, ballOf, disc, down, each, edge, gleam, glow, line, material, materials, path, placed, rect, seededRandom, sheer, times,
} from '../../../../art/drawing/screens.mjs';
import { cloudBank } from '../../../../art/drawing/festive.mjs';

const { wood } = materials;
const leaf = material('#b4ec7a', '#58bc4c', '#2c8a48', '#1a5a38');

const frond = 'M0 0C26-20 34-70 8-124 6-100 0-90-4-82-6-60-18-30 0 0z';
export const palm =
    line('M0 0Q-16-100 14-210', wood.outline, 21) + line('M0 0Q-16-100 14-210', '#d09a58', 14) + times(8, index => line(`M${-8 - Math.sin(index / 2.6) * 5} ${-18 - index * 24}q8 5 14 0`, wood.dark, 2.4)) +
    each([-104, -74, -46, -16, 20, 52, 82, 112], (turn, index) => at(14, -212, path(frond, down(index % 2 ? `${leaf.base}, ${leaf.dark}` : `${leaf.light}, ${leaf.base}`), edge(leaf.outline, 2.6)), turn < 0 ? '-1 1' : 1, turn)) +
    placed(disc(0, 0, 11, ballOf(wood), edge(wood.outline, 2.4)), [[4, -202], [24, -198], [14, -188]]);

// A hill in the sea, hazy with the distance.
export const isle = (width, height, colour, haze) =>
    path(`M${-width / 2} 0Q${-width * 0.38} ${-height * 0.5} ${-width * 0.2} ${-height * 0.55}T${width * 0.08} ${-height}Q${width * 0.2} ${-height} ${width * 0.26} ${-height * 0.5}T${width / 2} 0z`, down(`${colour}, ${haze}`));

export function sea(y, bottom, { width = 1640, left = -20, seed = 4 } = {}) {
    const random = seededRandom(seed);
    const glints = times(70, () => {
        const depth = random() ** 1.6;
        const [x, reach] = [random(left, left + width), 12 + depth * 60];
        return line(`M${x.toFixed(0)} ${(y + 8 + depth * (bottom - y)).toFixed(0)}q${reach / 2} ${3 + depth * 6} ${reach.toFixed(0)} 0`, ['#ffffff50', '#ffffff80', '#ffffffb0'][Math.floor(random(0, 3))], 1.6 + depth * 3);
    });
    return rect(left, y, width, bottom - y, 0, down('#1483cc, #16b2d8 .35, #46dcdc .75, #9af4e6')) + rect(left, y, width, 26, 0, down('#ffffff90, #ffffff00')) + glints;
}

export const beach = width =>
    path(`M${-width / 2} 24Q${-width * 0.4} ${-width * 0.1} ${-width * 0.1} ${-width * 0.11}T${width / 2} 20Q${width * 0.4} ${width * 0.12} 0 ${width * 0.12}T${-width / 2} 24z`, '#ffffffb0', edge('#ffffffb0', 14)) +
    path(`M${-width / 2} 20Q${-width * 0.4} ${-width * 0.1} ${-width * 0.1} ${-width * 0.11}T${width / 2} 16Q${width * 0.4} ${width * 0.1} 0 ${width * 0.1}T${-width / 2} 20z`, down('#fff6d4, #f4cc8c'), edge('#d8a868', 2));

// 1600 by 1080, of which phones show the middle 720.
export const openSea =
    rect(-20, -20, 1640, 640, 0, down('#1c7ee0, #5cc4fa .6, #e4fbff .95')) + glow(1180, 330, 330, 330, '#fff6c0') + disc(1180, 330, 62, '#fffce8') +
    placed(cloudBank('#ffffff'), [[330, 350, 1.6], [760, 250, 0.9], [1420, 420, 1.3], [90, 480, 1], [980, 470, 0.8]]) +
    at(300, 612, isle(520, 120, '#5ab0c8', '#a8e4ec')) + at(1360, 612, isle(460, 160, '#5aa8d0', '#a8e0f0')) + at(820, 612, isle(260, 50, '#8ccce0', '#c4f0f4')) +
    sea(610, 1100) +
    at(110, 950, beach(420) + at(-70, -34, palm, 1.5) + at(30, -24, palm, '-1.1 1.1')) + at(1510, 960, beach(360) + at(40, -30, palm, '-1.45 1.45'));

export const splash = each([[-26, -6, 7], [-12, -16, 9], [4, -20, 8], [20, -12, 7], [34, -3, 5]], ([x, y, radius]) => disc(x, y, radius, '#fff', sheer(0.9))) + gleam('M-34 2q36-12 74 0', 5, 1);

// Water before a hull, with its crest along y = 0.
export function swell(width, height) {
    const crests = Math.round(width / 46);
    const step = width / crests;
    const crest = `M${-width / 2} 0${`q${step / 4} -9 ${step / 2} 0t${step / 2} 0`.repeat(crests)}`;
    return path(`${crest}Q${width * 0.42} ${height} 0 ${height}T${-width / 2} 0z`, down('#3fdce0, #1296d0'), edge('#0d5f9c', 3)) + line(crest, '#fff', 6) +
        line(`M${-width * 0.3} ${height * 0.45}q20 8 40 0M${width * 0.05} ${height * 0.6}q24 9 48 0M${width * 0.2} ${height * 0.32}q18 7 36 0`, '#ffffffa0', 3.4);
}

// Along a ship's hull, 320 across.
export const foam =
    path('M-160 4Q-120-10-84 0T-10 0 64-2 150-2Q120 16 60 14T-60 18-160 4z', '#ffffffe0') + line('M-150 16q24 9 48 0t48 0 48 0 48 0 48 0M-110 29q20 7 40 0t40 0 40 0', '#ffffffb0', 4) + at(120, 0, splash, 0.8) + at(-130, 4, splash, '-.6 .5');
