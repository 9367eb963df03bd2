// Sweets, and the factory that makes them. What stands has its foot at 0,0.
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, placed, polar,
    rect, rod, round, seededRandom, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, green, lilac, orange, pink, red, steel, teal, yellow } = materials;

// The event's candy: a striped round in a twisted wrapper, around its middle, 92 wide.
const twist = solid('M22-9 45-24q5 9 1 15 4 5 1 10 4 6-1 15L22 9q5-9 0-18z', pink, 2.6) + line('M28-5 40-10M28 4l12 6', pink.outline, 2, faint(0.6));
const swirl = times(6, index => {
    const [x1, y1] = polar(27, index * 60), [x2, y2] = polar(27, index * 60 + 30);
    return path(`M0 0Q${x1 * 0.6 + y1 * 0.35} ${y1 * 0.6 - x1 * 0.35} ${x1} ${y1}L${x2} ${y2}Q${x2 * 0.6 + y2 * 0.35} ${y2 * 0.6 - x2 * 0.35} 0 0z`, pink.dark);
});
export const sweet =
    at(0, 0, twist) + at(0, 0, twist, 1, 180) +
    round(disc(0, 0, 27, '#fff') + group(swirl, clip(disc(0, 0, 27, '#000'))), 5, '#8a1f4c') +
    disc(0, 0, 27, 'none', edge(pink.outline, 3)) + gleam('M-16-12q5-8 14-9', 4, 0.9);

// A jar with a lid, 150 wide and 190 high.
const balls = [pink, yellow, teal, lilac, green, orange];
export function jar(count, seed = 4) {
    const random = seededRandom(seed);
    const glass = 'M-56-150H56Q75-140 75-116V-22Q75 0 52 0H-52Q-75 0-75-22V-116Q-75-140-56-150z';
    const heap = times(count, index => {
        const row = Math.floor(index / 5);
        return disc(-54 + (index % 5) * 27 + (row % 2) * 13 + random(-3, 3), -16 - row * 21, 15, ballOf(balls[index % balls.length]), edge(balls[index % balls.length].outline, 2));
    });
    return path(glass, '#ffffff66') + group(heap, clip(path(glass, '#000'))) + path(glass, '#ffffff22', edge('#9a3f74', 4)) +
        gleam('M-58-112v72', 8, 0.7) + rect(-64, -178, 128, 32, 10, faceOf(red), edge(red.outline, 3.5)) + gleam('M-50-168h60', 4, 0.6);
}

// ---- the factory

const chimney = (x, height, colour) =>
    rect(x - 18, -height, 36, height, 4, sideOf(colour), edge(colour.outline, 2.6)) + times(3, index => rect(x - 18, -height + 14 + index * 26, 36, 9, 0, '#fff', faint(0.75))) +
    rect(x - 23, -height - 10, 46, 14, 6, faceOf(colour), edge(colour.outline, 2.4)) +
    placed(oval(0, 0, 20, 14, '#ffe2f2', faint(0.85)), [[x + 6, -height - 28], [x + 26, -height - 48, 1.3], [x + 58, -height - 66, 1.6]]);
const window = disc(0, 0, 20, down('#fff3b0, #ffb84d'), edge(pink.outline, 3.5)) + line('M-19 0h38M0-19v38', pink.outline, 2.4);
export const factory =
    chimney(-88, 226, pink) + chimney(-34, 196, teal) +
    solid('M-140 0V-118L-96-156V-118L-52-156V-118L-8-156V-118H140V0z', material('#fff2fa', '#ffc6e2', '#f08abb', '#9a2f68'), 3.2) +
    placed(window, [[-100, -72], [-48, -72], [4, -72]]) +
    rect(40, -104, 84, 104, 10, faceOf(lilac), edge(lilac.outline, 3)) + at(82, -60, sweet, 0.72) +
    rect(-150, -10, 300, 14, 6, faceOf(gold), edge(gold.outline, 2.6));

// A conveyor belt with sweets on it.
export const belt = width =>
    rect(0, -18, width, 18, 9, faceOf(steel), edge(steel.outline, 2.4)) + times(Math.floor(width / 34), index => disc(17 + index * 34, -9, 5, steel.dark)) +
    times(Math.floor(width / 74), index => at(40 + index * 74, -36, sweet, 0.62, index * 17));

const lollipop = colour => rod('M0 0v-70', '#fff', colour.outline, 5) + disc(0, -92, 30, ballOf(colour), edge(colour.outline, 3)) +
    line('M0-92q8-8 12 2t-12 12-20-10 14-24 26 16', '#fff', 4, faint(0.8));
export const lollipops = placed(lollipop(yellow), [[0, 0]]) + at(52, 0, lollipop(teal), 0.78) + at(-46, 0, lollipop(red), 0.7);
export const landscape = (width, ground) =>
    each([[0, '#ffb0d8'], [24, '#ff94c8']], ([drop, colour]) => path(`M0 ${ground + drop - 20}${times(Math.ceil(width / 160), index => `q80-${40 - (index % 2) * 18} 160 0`)}V${ground + 140}H0z`, colour)) +
    at(width * 0.13, ground + 6, factory, 0.86) + at(width * 0.3, ground + 10, lollipops, 0.8) + at(width * 0.73, ground + 8, lollipops, 1) +
    at(width * 0.84, ground + 6, factory, '-0.8 0.8') + at(width * 0.95, ground + 12, lollipops, 0.9) + at(width * 0.44, ground + 24, belt(260), 0.9);
