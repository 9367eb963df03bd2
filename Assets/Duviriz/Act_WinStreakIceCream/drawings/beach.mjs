// The beach with its ice cream kiosk. Things stand on 0,0.
import { cloudBank } from '../../../../art/drawing/festive.mjs';
import {
    across, at, ballOf, blur, disc, down, edge, faceOf, faint, group, line, material, materials, oval, path, placed, radial,
    rect, rod, seededRandom, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { coneWith, strawberry, vanilla } from './cone.mjs';

const { blue, gold, green, ivory, orange, pine, red, teal, wood, yellow } = materials;
const sand = material('#fff0c4', '#ffe09c', '#eebc6c', '#b07c34');

const shadow = (rx, ry = 7) => oval(0, 0, rx, ry, '#8a5a2050');

const frond = (length, drop) => solid(`M0 0Q${length * 0.5} ${-length * 0.42} ${length} ${drop}Q${length * 0.86} ${drop - 6} ${length * 0.8} ${drop * 0.62 + 2}Q${length * 0.7} ${drop * 0.5 + 8} ${length * 0.6} ${drop * 0.3}Q${length * 0.46} ${drop * 0.3 + 6} ${length * 0.38} ${drop * 0.08}Q${length * 0.2} 8 0 0z`, green, 2);
const coconut = disc(0, 0, 8.5, ballOf(wood), edge(wood.outline, 2));
// 190 high; it leans to the right.
export const palm =
    shadow(34) +
    solid('M-11 0Q-4-84 26-150L42-146Q14-80 12 0z', wood, 2.2, sideOf) +
    line('M-8-24q9 5 19 1M-5-50q9 5 19 2M0-76q9 6 18 3M8-102q9 6 17 4M17-126q8 6 16 5', wood.outline, 2.2, faint(0.6)) +
    at(34, -150, at(0, 0, frond(92, 44), '-1 1') + frond(92, 40) + at(0, 0, frond(84, 14), '-1 1', 16) + at(0, 0, frond(84, 10), 1, -18) +
        at(0, 0, frond(66, 6), '-1 1', 46) + at(0, 0, frond(66, 4), 1, -52) + placed(coconut, [[-9, 8], [9, 9], [0, 14]]));

export function parasol(colours = [red, ivory]) {
    const rib = x => `Q${x * 0.62} -56 ${x} 0`;
    const panel = index => {
        const [from, to] = [-84 + index * 28, -56 + index * 28];
        return path(`M0-58${rib(from)}Q${(from + to) / 2} 9 ${to} 0Q${to * 0.62} -56 0-58z`, colours[index % 2].base, edge(colours[0].outline, 1.6));
    };
    return shadow(30) +
        at(0, 0, rod('M0 0V-150', ivory.base, ivory.outline, 5) +
        at(0, -116, times(6, panel) + path('M0-58Q-52-56-84 0H84Q52-56 0-58z', across('#ffffff50, #ffffff00 .4, #7a1c4a50')) +
        disc(0, -60, 5, ballOf(gold), edge(gold.outline, 1.8))), 1, -8);
}

export const deckchair =
    shadow(50) + rod('M-44 0 30-56M-26-44 26 0', pine.base, pine.outline, 6) +
    solid('M-34-6Q-4-8 26-60L40-52Q10 4-30 6z', teal, 2) + line('M-20 0Q8-10 32-56', '#fff', 5, faint(0.85));

export const beachBall = disc(0, -24, 24, '#fff') + path('M0-48Q-20-36-22-16-10-28 0-24-2-38 0-48z', red.base) +
    path('M0-48Q22-40 24-22 12-30 0-24 4-38 0-48z', yellow.base) + path('M-22-16Q-14 0 4 0 2-14 0-24-10-28-22-16z', blue.base) +
    disc(0, -24, 24, radial('#ffffff90, #ffffff00 .5, #1c4a7a60', 0.34, 0.3, 0.8), edge(blue.outline, 2));

export const sandcastle =
    shadow(58) + solid('M-54 0v-24h8v6h8v-6h8v6h8v-6h8v6h28v-6h8v6h8v-6h8v6h8v-6h8V0z', sand, 2) + solid('M-24-18v-36h8v7h8v-7h16v7h8v-7h8v36z', sand, 2) +
    path('M-9 0v-12a9 9 0 0 1 18 0V0z', sand.outline) +
    line('M0-54v-24', wood.outline, 3) + path('M1-78l22 7-22 8z', red.base);

export const sailboat = path('M-34 0H34L24 14h-46z', faceOf(red), edge(red.outline, 1.8)) + line('M0 0v-60', wood.outline, 3) +
    path('M4-58Q34-30 34-6H4z', faceOf(ivory), edge('#8ab4cc', 1.6)) + path('M-4-50Q-26-26-26-6h22z', faceOf(strawberry), edge(strawberry.outline, 1.6));

const surfboard = colour => solid('M0-124C-22-92-22-30 0 0 22-30 22-92 0-124z', colour, 2.4, sideOf) + line('M0-116V-8', '#fff', 5) +
    line('M-15-76q15 8 30 0M-15-48q15 8 30 0', '#fff', 4, faint(0.8));
export const surfboards = shadow(40) + at(-18, 0, surfboard(orange), 1, -6) + at(18, 0, surfboard(teal), 1, 7);

// 190 wide and 196 high.
export const kiosk =
    shadow(104, 10) +
    rect(-78, -132, 156, 132, 4, faceOf(vanilla), edge(pine.outline, 2.5)) + rect(-64, -116, 128, 56, 3, down('#0b5a78, #1f9cb4'), edge(pine.outline, 2)) +
    at(-32, -78, coneWith(1), 0.15) + at(2, -78, coneWith(2), 0.13) + at(34, -78, coneWith(1), 0.15) +
    times(8, index => rect(-78 + index * 19.5, -46, 9.75, 46, 0, teal.base, faint(0.85))) +
    rect(-78, -46, 156, 46, 2, across('#ffffff30, #ffffff00 .4, #0b5a7860'), edge(pine.outline, 2.2)) +
    rect(-88, -62, 176, 14, 5, faceOf(pine), edge(pine.outline, 2.2)) +
    times(8, index => path(`M${-84 + index * 21}-150h21l${((index - 3) * 2.6).toFixed(1)} 26a${11.8} 10 0 0 1-23.6 0z`, index % 2 ? '#fffdf4' : red.base, edge(red.outline, 1.5))) +
    rect(-88, -158, 176, 13, 5, faceOf(gold), edge(gold.outline, 2.2)) +
    at(0, -166, coneWith(1), 0.2);

export function sea(width, top, height) {
    const random = seededRandom(21);
    const glints = times(Math.round(width / 22), () => {
        const [x, depth] = [random(0, width), random(0.05, 1)];
        return line(`M${x.toFixed(0)} ${(top + depth * height).toFixed(0)}h${(10 + 40 * depth).toFixed(0)}`, '#fff', 2 + 2 * depth, faint(0.45));
    });
    return rect(-20, top, width + 40, height, 0, down('#5fe4ee, #18a4c4')) + glints;
}

export const shore = (width, y, height) => {
    const wave = offset => `M-20 ${y + offset}${times(Math.ceil(width / 200) + 1, () => 'q50-14 100 0t100 0')}V${y + height + 20}H-20z`;
    return path(wave(-10), '#ffffff', faint(0.85)) + path(wave(-2), '#bff4f0') + path(wave(6), down(`${sand.base}, ${sand.light}`));
};

// The whole beach, soft: 1600 by 1080, of which phones show the middle 720.
export const seaside = () =>
    at(0, 180, group(
        rect(-20, -200, 1640, 640, 0, down('#3ab4e8, #a8f0fa .75, #fff6d0')) +
            disc(1180, 110, 190, radial('#fffbe0 .26, #fff3a670 .3, #fff3a600')) +
            at(300, 130, cloudBank(), 1.7) + at(860, 84, cloudBank(), 1.2) + at(1440, 190, cloudBank(), 1.4) +
            path('M-20 400Q120 330 260 362 360 322 470 400z', '#7cd4b4') + path('M1180 400q110-60 210-30 130-40 240 30z', '#7cd4b4') +
            sea(1600, 396, 150) + at(560, 420, sailboat, 0.9) + at(1080, 412, sailboat, 0.6) +
            shore(1600, 530, 390) +
            at(210, 600, kiosk, 1.75) + at(1420, 610, palm, 2.1) + at(1250, 620, parasol(), 1.5) + at(1300, 632, deckchair, 1.3) + at(470, 640, beachBall, 1.3) +
            at(36, 600, palm, 2.2) +
            rect(-20, -200, 1640, 1120, 0, radial('#fffbe090, #fffbe030 .5, #e8963c30', 0.5, 0.5, 0.72)),
        blur(2.2),
    ));
