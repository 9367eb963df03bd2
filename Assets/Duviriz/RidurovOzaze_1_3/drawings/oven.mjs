// The wood-fired oven: plaster at first, then blue mosaic, then red and gold. It is drawn on the stage.
import {
    at, ballOf, block, blur, byLevel, clip, cylinder, disc, down, each, edge, faint, flat, gleam, glow, group, line, materials, mix,
    mottled, oval, path, pattern, polar, radial, rect, rod, sideOf, sparkle, star, times,
} from '../../../../art/drawing/index.mjs';
import { sandstone } from './palette.mjs';

const { cobalt, copper, gold, iron, ivory, red, terracotta, wood } = materials;

// The dome, the arch and the mouth are drawn around the middle of the sill.
const sill = [1034, 606];
const dome = 'M-160 0C-168-130-96-212 0-212S168-130 160 0z';
const mouth = 'M-120 0A120 128 0 0 1 120 0z';

const logEnd =
    disc(0, 0, 11, wood.dark, edge('#3d1e0e', 1.2)) + disc(0, 0, 8.5, radial('#ffe0a8, #e2a560')) + disc(0, 0, 4.5, 'none', edge(wood.base, 1.2));

const tongue = 'M0 0C-22 0-22-22-12-34q2 8 6 10C-8-40-2-52 6-60 4-44 20-36 20-18 20-6 12 0 0 0z';
const flame = path(tongue, down('#ff5a1e, #ff9a24')) + at(0, 0, path(tongue, down('#ffc42e, #fff6b0')), 0.62);

const mosaic = ({ light, base, dark }) =>
    pattern(36, 24, rect(0, 0, 36, 24, 0, dark) +
        each([[0, 0, 0.1], [12, 0, 0.6], [24, 0, 0], [-6, 12, 0.3], [6, 12, 0], [18, 12, 0.8], [30, 12, 0.3]], ([x, y, share]) =>
            rect(x + 0.7, y + 0.7, 10.6, 10.6, 2, mix(base, light, share))));

function shell(lv, material) {
    const bareBricks = each([[-112, -140], [-96, -153], [-82, -166], [92, -158], [106, -145]], ([x, y]) => rect(x - 12, y, 26, 11, 3, material.dark, faint(0.55)));
    const plaster = path(dome, ballOf(material)) + path(dome, material.dark, mottled('.06 .08', 0.42), faint(0.22)) + bareBricks;
    const tiles = path(dome, mosaic(material)) + path(dome, radial(`#ffffff55, #ffffff00 .45, ${material.outline}aa`, 0.33, 0.2, 0.85));
    return (lv > 1 ? tiles : plaster) + path(dome, 'none', edge(material.outline, 2.5)) + gleam('M-122-136q26-44 76-60', 5, 0.45);
}

function arch(material) {
    const count = 15;
    const point = (radius, index) => polar(radius, -90 + (index * 180) / count).map((value, axis) => (axis ? value * 1.07 : value)).join(' ');
    const stone = (index, outer) => `M${point(118, index)}L${point(outer, index)}L${point(outer, index + 1)}L${point(118, index + 1)}z`;
    const face = index => down(`${mix(material.light, material.base, (index % 3) * 0.35)}, ${mix(material.base, material.dark, 0.4)}`);
    return times(count, index => path(stone(index, index % 2 ? 150 : 143), face(index), edge(material.outline, 1.8)));
}

// Three fires around the middle of the sill, each with three flames: their places, which way they face, and how large they are.
const fires = [[-60, -64, 1], [60, -64, -1], [0, -76, 1]];
const tongues = [[-18, -2, 0.7, -12], [20, -2, -0.65, 10], [0, 0, 1, 0]];
const facing = (side, size) => `${side * size} ${Math.abs(size)}`;

function fire() {
    const logs = rod('M-34 2l62-8M-26-8l60 10', '#5a2a14', '#240e06', 9) + line('M-20 0h8M10-2h10', '#ff9a2e', 2.5);
    const blaze = each(tongues, ([x, y, size, turn]) => at(x, y, flame, facing(1, size), turn)) + logs;
    const inside =
        path(mouth, radial('#d9541a, #7a2410 .55, #2e0f0a', 0.5, 0.6, 0.62)) + oval(0, 4, 140, 78, down('#f09a48, #b8744a .5')) +
        glow(0, -76, 96, 44, '#ffb030') + each(fires, ([x, y, side]) => at(x, y, blaze, facing(side, 0.8))) +
        line('M-34-108h0M30-112h0M-78-84h0M82-80h0', '#ffd870', 3) + line('M-120 0A120 128 0 0 1 120 0', '#1e0a06', 18, faint(0.6), blur(4));
    return group(inside, clip(path(mouth, '#000')));
}

// Those that burn, on the stage: the tall ones, and one beside each outer one.
export const ovenFlames = fires.flatMap(([x, y, side]) => tongues.slice(x ? 1 : 2).map(([right, lower, size, turn]) =>
    [sill[0] + 1.03 * (x + 0.8 * side * right), sill[1] + 1.11 * (y + 0.8 * lower), 0.86 * side * size, side * turn]));

const chimney = metal =>
    rect(-19, -58, 38, 70, 4, sideOf(metal), edge(metal.outline)) + rect(-24, -66, 48, 14, 5, sideOf(metal), edge(metal.outline)) +
    oval(0, -65, 19, 4, metal.outline);

function oven(lv) {
    const [walls, stones, metal] = [[terracotta, sandstone, iron], [cobalt, ivory, copper], [red, gold, gold]][lv - 1];
    const hearth = block({ left: 874, right: 1204, back: 590, front: 630, height: 36, radius: 12, material: walls, top: down('#b8744a .4, #e0b080') });
    const woodStore = rect(922, 636, 234, 27, 8, '#2e160c', edge(stones.dark, 2)) + times(10, index => at(938 + index * 22.4, 650, logEnd, 1 - (index % 3) * 0.06));
    const emblem = disc(0, 0, 17, ballOf(metal), edge(metal.outline, 1.8)) + (lv > 2 ? path(star(5, 12, 5.5), '#fff') : at(0, 11, flame, 0.38));
    const shine = lv > 2 ? sparkle(-104, -160, 0.9) + sparkle(136, -96, 0.7) : '';
    return hearth + woodStore + at(...sill, at(104, -156, chimney(metal)) + shell(lv, walls) + fire() + arch(stones) + at(0, -183, emblem) + shine, '1.03 1.11');
}

export const ovenDrawings = {
    oven_flame: group(flame, clip(rect(-30, -70, 60, 58))), // without the part behind the logs
    oven: byLevel(oven),
    baking_stone: at(0, 2, cylinder({ radius: 58, height: 4, material: terracotta, top: down('#a8502a, #8a4426') })) + flat(0, 2, 48, 'none', edge(terracotta.light, 1.5), faint(0.4)),
    oven_heat: glow(0, 2, 80, 50, '#ff8a24') + each([[-52, -8, -16], [52, -8, 16]], ([x, y, turn]) => at(x, y, flame, 0.5, turn)),
};
