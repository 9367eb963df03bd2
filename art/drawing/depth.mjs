// What gives a kitchen its depth: one vanishing point, one tilt for all that is round, and light from the upper left.
// Positions are on the stage, the 1440 by 720 pixels that a phone shows, with y running down.
import { across, at, blur, down, edge, faint, line, oval, path, polar, radial, rounded, seededRandom } from './pen.mjs';

// A circle that lies flat is this much as high as it is wide.
export const tilt = 0.58;
const vanishing = { x: 720, y: -1000 };

// The x at the height `y` of an edge that runs into the depth from the point `x`, `from`.
export const recede = (x, from, y) => vanishing.x + ((x - vanishing.x) * (y - vanishing.y)) / (from - vanishing.y);

// The corners of a rectangle that lies flat. `left` and `right` are those of its front edge.
export const quad = (left, right, back, front) =>
    [[recede(left, front, back), back], [recede(right, front, back), back], [right, front], [left, front]];

export const moved = (points, right, lower) => points.map(([x, y]) => [x + right, y + lower]);

// Turns a drawing that was made in perspective on the stage into one around this point, as the look of a slot must be.
export const around = ([x, y], drawing) => at(-x, -y, drawing);

// ---- materials: four tones of one hue

export const material = (light, base, dark, outline) => ({ light, base, dark, outline });

export const materials = {
    red: material('#ff9a86', '#f2564a', '#c4312e', '#8a1f22'),
    orange: material('#ffc670', '#ff9a2e', '#dd6c14', '#96450c'),
    yellow: material('#fff0a0', '#ffd23f', '#e8a418', '#9a6208'),
    green: material('#b4ec8a', '#6cc548', '#3f9632', '#27661f'),
    teal: material('#8fe3dc', '#35b0b6', '#1c7f8c', '#135f6b'),
    blue: material('#9fdcff', '#4aa8f2', '#2670c9', '#1c4f9a'),
    cobalt: material('#86b0f6', '#386ad2', '#23469e', '#182e6e'),
    navy: material('#7f8fd6', '#47529f', '#2d3370', '#1d2050'),
    lilac: material('#e0d6ff', '#b19cf8', '#8269dd', '#5843ad'),
    pink: material('#ffd9de', '#ff9aaa', '#ee637c', '#b53450'),
    ivory: material('#fffdf6', '#fbefd8', '#dfc59c', '#96703f'),
    china: material('#ffffff', '#edf3fc', '#b4c2da', '#7a8db2'),
    wood: material('#e2a560', '#c47c3a', '#8f4e1e', '#63341a'),
    pine: material('#fcd596', '#f0b86e', '#c47f38', '#9a5320'),
    straw: material('#fbe3a2', '#e6b866', '#b98436', '#7f541c'),
    terracotta: material('#f7a877', '#dd7746', '#ad4c2a', '#73301b'),
    steel: material('#f4f9ff', '#cfdbe9', '#8c9db6', '#56688a'),
    iron: material('#737890', '#4a4e64', '#2c2e3f', '#20212c'),
    copper: material('#ffd0a8', '#e88a4e', '#b4552a', '#74321a'),
    gold: material('#fff3b0', '#ffcb3d', '#dd9412', '#8f560a'),
};

// Paints for a material's top, an upright round side, and a ball.
export const topOf = ({ light, base }) => down(`${base}, ${light}`);
export const sideOf = ({ light, base, dark }) => across(`${base}, ${light} .2, ${base} .52, ${dark}`);
export const ballOf = ({ light, base, dark }) => radial(`${light}, ${base} .55, ${dark}`, 0.33, 0.3, 0.8);

// ---- shadows and light

// The soft shadow where a thing touches what it stands on.
export const contact = (x, y, rx, ry = rx * tilt) => oval(x, y, rx, ry, radial('#2a24468c .5, #2a244600'));
export const glow = (x, y, rx, ry, colour) => oval(x, y, rx, ry, radial(`${colour}e6 .3, ${colour}00`));
export const gleam = (course, width = 3, opacity = 0.6) => line(course, '#fff', width, faint(opacity));

// ---- solids

// A circle that lies flat.
export const flat = (x, y, radius, fill, ...attributes) => oval(x, y, radius, radius * tilt, fill, ...attributes);

// A box on the stage, with its shadow and a lit front edge. The four edges are those of its top; it reaches `height` lower.
export function block({ left, right, back, front, height, radius = 14, material, top = topOf(material) }) {
    const upper = quad(left, right, back, front);
    const lower = moved(upper, 0, height);
    const rightSide = upper[1][0] > right ? lower[1] : upper[2];
    const leftSide = upper[0][0] < left ? lower[0] : upper[3];
    const hull = [upper[0], upper[1], rightSide, lower[2], lower[3], leftSide];
    return (
        path(rounded(moved(lower, 4, 6), radius), '#2a2446', faint(0.5), blur(5)) +
        path(rounded(hull, radius), down(`${material.base} .6, ${material.dark}`), edge(material.outline, 2.5)) +
        path(rounded(upper, radius), top) +
        gleam(`M${left + radius} ${front}H${right - radius}`, 2.5, 0.65)
    );
}

// A cylinder whose top is around 0,0. With a smaller `foot` radius it tapers, like a cup.
export function cylinder({ radius, height, foot = radius, material, top = topOf(material) }) {
    const side = `M${-radius} 0L${-foot} ${height}a${foot} ${foot * tilt} 0 0 0 ${2 * foot} 0L${radius} 0z`;
    return path(side, sideOf(material), edge(material.outline, 1.8)) + flat(0, 0, radius, top, edge(material.outline, 1.8));
}

// The outline of something round and hand-made that lies flat: a crêpe, a patty, a pool of sauce.
export function wavyDisc(radius, { waves = 15, depth = 0.06, seed = 12 } = {}) {
    const random = seededRandom(seed);
    const point = (_, index) => {
        const [x, y] = polar(radius * (1 + (index % 2 ? 1 : -1) * random(depth / 6, depth)), (index * 180) / waves);
        return [x, y * tilt];
    };
    return rounded(Array.from({ length: 2 * waves }, point), radius);
}
