// What food lies in and on, and the small parts of appliances. All but the tub are drawn around 0,0.
import { ballOf, block, contact, cylinder, flat, gleam, materials, quad, recede, sideOf, tilt } from './depth.mjs';
import { at, clip, dashed, disc, down, each, edge, faint, group, line, mix, oval, path, polar, radial, rect, rod, rounded, seededRandom, times } from './pen.mjs';

const { china, iron, steel, straw, wood } = materials;

// One drawing for each of the upgrade levels 1, 2 and 3.
export const byLevel = draw => [1, 2, 3].map(draw);

// Draws something `count` times along a flat circle: the dots on a plate's rim.
export const ring = (radius, count, draw) =>
    times(count, index => {
        const [x, y] = polar(radius, (index * 360) / count);
        return draw(x, y * tilt, index);
    });

// A heap of small things. Each row is [y, count], from back to front; `draw` gets a position and a random generator.
export function heap(rows, spacing, draw, seed = 9) {
    const random = seededRandom(seed);
    return each(rows, ([y, count]) =>
        times(count, index => draw((index - (count - 1) / 2) * spacing + random(-2, 2), y + random(-2, 2), random)));
}

// `decor` is drawn on its rim.
export const plate = ({ radius = 73, material = china, decor = '' } = {}) =>
    flat(0, 6, radius - 2, material.dark, edge(material.outline, 1.5)) +
    flat(0, 0, radius, down(`${material.light}, ${material.base}`), edge(material.outline, 1.5)) +
    decor +
    flat(0, 2, radius * 0.68, down(`${mix(material.base, material.dark, 0.5)}, ${material.light} .6`));

// Its opening is around 0,0. `decor` is clipped to its side, and `contents` are drawn over the opening.
export function bowl({ radius = 68, height = 72, material, lip = china, decor = '', contents = '' }) {
    const foot = radius * 0.45;
    const side =
        `M${-radius} 0Q${-radius} ${height * 0.75} ${-foot} ${height - 5}Q0 ${height + 5} ${foot} ${height - 5}` +
        `Q${radius} ${height * 0.75} ${radius} 0z`;
    return (
        contact(5, height - 9, radius, radius * 0.38) +
        path(side, ballOf(material)) + group(decor, clip(path(side, '#000'))) + path(side, 'none', edge(material.outline)) +
        flat(0, 0, radius + 2, lip.light, edge(material.outline)) +
        flat(0, 0, radius - 7, down(`${lip.dark}, ${lip.base}`)) +
        contents
    );
}

// A woven mat, which keeps the place of a dish that an upgrade will add.
export const strawMat =
    flat(0, 0, 45, straw.base, edge(straw.outline, 1.2)) + each([37, 27, 17], radius => flat(0, 0, radius, 'none', edge(straw.dark, 2), dashed(4, 4)));

// A round iron plate on which something is fried.
export const griddle = ({ radius = 75, material = steel } = {}) =>
    contact(2, 14, radius * 1.17) +
    cylinder({ radius, height: 10, material }) +
    flat(0, 0, radius - 6, radial(`${iron.light}, ${mix(iron.base, iron.dark, 0.6)}`, 0.4, 0.35, 0.7), edge(iron.outline, 1.5)) +
    each([0.64, 0.35], share => flat(0, 0, radius * share, 'none', edge('#8b90a8', 1.2), faint(0.6))) +
    at(0, 0, gleam('M-59-12q12-18 40-23', 3, 0.3), radius / 75);

// An open box on the stage. `contents` are drawn around the middle of its opening, and `decor` around that of its front.
export function tub({ left, right, back, front, height = 36, material, contents = '', decor = '' }) {
    const [middle, y] = [(left + right) / 2, (back + front) / 2];
    return (
        block({ left, right, back, front, height, radius: 13, material, top: material.light }) +
        path(rounded(quad(left + 8, right - 8, back + 6, front - 7), 9), down(`${material.outline}, ${material.dark}`)) +
        at(recede(middle, front, y), y, contents) +
        at(middle, front + height / 2, decor)
    );
}

export const knob = (turn = 0, material = steel) =>
    disc(0, 2.5, 12, '#2a2446', faint(0.4)) +
    disc(0, 0, 11.5, down(`${material.light}, ${material.base}`), edge(material.outline, 1.5)) +
    at(0, 0, line('M0-1v-7', material.outline, 3.5), 1, turn);

export const lamp = colour => disc(0, 0, 4.5, colour, edge('#2a2446', 1.2), 'stroke-opacity=".6"') + disc(-1.2, -1.4, 1.4, '#fff');

// A pipe or a nozzle that hangs from 0,0.
export const spout = (material = steel) =>
    rect(-6, 0, 12, 22, 4, sideOf(material), edge(material.outline, 1.5)) +
    oval(0, 21, 3.5, 1.5, material.outline) +
    rect(-17, -6, 34, 16, 6, sideOf(material), edge(material.outline, 1.5));

// ---- for a deep fryer: the basket, the foam around what cooks in it, and a skimmer, which keeps a later place

const wires = line(times(13, index => `M${(index - 6) * 9 - 22}-34l44 74M${(index - 6) * 9 + 22}-34l-44 74`), '#f4e2b8', 1.5, faint(0.55));
export const fryBasket =
    oval(0, 3, 46, 29, '#6a340850') + group(wires, clip(oval(0, 3, 46, 29, '#000'))) + oval(0, 5, 47, 30, 'none', edge('#6a4a2a', 4)) +
    oval(0, 3, 47, 30, 'none', edge(steel.dark, 4.5)) + oval(0, 2.4, 47, 30, 'none', edge(steel.light, 2));

const foam = [
    [-50, 2, 5], [-44, 14, 3.5], [-34, 22, 5.5], [-20, 29, 4], [-6, 31, 6], [9, 30, 3.5], [22, 26, 5], [35, 19, 4], [46, 10, 6],
    [51, -3, 3.5], [44, -14, 5], [-46, -12, 4], [-34, -20, 5], [-18, -25, 3], [30, -22, 3.5], [-54, -6, 2.5], [-27, 31, 2.5], [41, 25, 2.5],
];
export const fryBubbles = each(foam, ([x, y, size]) =>
    disc(x, y, size, radial('#fffbe2, #ffe9a0c0', 0.35, 0.3, 0.7), edge('#e0a83a', 1)) + disc(x - size * 0.3, y - size * 0.35, size * 0.25, '#fff'));

export const skimmer = (metal = steel, grip = wood) =>
    contact(2, 8, 36, 16) + flat(0, 2, 31, metal.base, edge(metal.outline, 1.6)) + ring(20, 9, (x, y) => disc(x, y + 2, 2.3, metal.outline)) +
    disc(0, 2, 2.3, metal.outline) + rod('M27-8L47-22', grip.base, grip.outline, 6);
