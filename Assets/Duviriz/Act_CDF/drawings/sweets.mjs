// Sweets, loose and in jars. Loose ones are drawn around their middle, what stands has its foot at 0,0.
import {
    at, ballOf, clip, disc, down, edge, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, polar, radial, rect,
    rod, seededRandom, sideOf, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, orange, teal, yellow } = materials;
export const cherry = material('#ff9cb4', '#f7396a', '#c01446', '#7c0a34');
export const candyPink = material('#ffd2ea', '#ff86c0', '#dc4a94', '#8e2064');
export const grape = material('#e2bcff', '#a862f0', '#7434c4', '#461a86');
export const mint = material('#d0fff0', '#5fe0bc', '#22a488', '#0e5c50');

// Light on something round, of this radius, that is boiled sugar.
const glaze = radius =>
    disc(0, 0, radius, radial('#ffffff00 .55, #5a002c80', 0.42, 0.38, 0.66)) + oval(-radius * 0.3, -radius * 0.48, radius * 0.42, radius * 0.24, '#fff', faint(0.85), 'transform="rotate(-24)"') +
    gleam(`M${radius * 0.34} ${radius * 0.66}Q${radius * 0.62} ${radius * 0.46} ${radius * 0.7} ${radius * 0.16}`, radius * 0.1, 0.55);

// Stripes that turn around the middle; `colours` take turns.
const swirl = (radius, colours, count) => times(count, index => {
    const [from, to, bend] = [(index * 360) / count, ((index + 1) * 360) / count, 62];
    const [x1, y1] = polar(radius + 1, from), [x2, y2] = polar(radius + 1, to);
    const [u1, v1] = polar(radius * 0.6, from - bend), [u2, v2] = polar(radius * 0.6, to - bend);
    return path(`M0 0Q${u1} ${v1} ${x1} ${y1}A${radius + 1} ${radius + 1} 0 0 1 ${x2} ${y2}Q${u2} ${v2} 0 0z`, colours[index % colours.length]);
});
const drop = (radius, colours, count, outline) =>
    group(disc(0, 0, radius, colours[0]) + swirl(radius, colours, count), clip(disc(0, 0, radius, '#000'))) + glaze(radius) + disc(0, 0, radius, 'none', edge(outline, radius * 0.1));

// The event's candy: a striped drop in a twisted wrapper, 96 wide.
const fan = ({ light, base, dark, outline }) =>
    path('M20-6C30-12 38-22 44-25q5 5 3 11 5 3 3 9 4 5 0 10 2 6-3 9 2 6-3 11C38 22 30 12 20 6z', radial(`${dark}, ${base} .45, ${light}`, 0, 0.5, 1), edge(outline, 2.6)) +
    line('M27-5 43-15M28 0H46M27 5 43 15', outline, 1.8, faint(0.5)) + line('M31-8 42-18M31 3 45 6', '#fff', 2, faint(0.8));
export const wrapped = (colour, stripe = '#fff6fa') => mirrored(fan(colour)) + drop(27, [colour.base, stripe], 12, colour.outline);
export const sweet = wrapped(mint); // not red, as the booster is

const lollipop = (colours, outline) => rod('M0 0v-64', '#fffaf4', '#b08aa0', 5.5) + at(0, -86, drop(33, colours, colours.length * 3, outline)) ;
export const lollipops = [
    lollipop(['#ff5f8f', '#fff2f8', '#ffb03c'], '#8e1c4a'), lollipop(['#34c8b4', '#f4fffc', '#7ae0ff'], '#0e5c66'), lollipop(['#a862f0', '#fff4ff', '#ff86c0'], '#461a86'),
];

const gumdrop = ({ light, base, dark, outline }) =>
    path('M-24 16C-24-10-16-24 0-24S24-10 24 16Q24 21 18 21H-18Q-24 21-24 16z', radial(`${light}, ${base} .5, ${dark}`, 0.36, 0.3, 0.8), edge(outline, 2.6)) +
    placed(disc(0, 0, 1.7, '#fff', faint(0.9)), [[-14, 6], [-4, 12], [8, 8], [16, 14], [-16, 15], [2, 0], [13, -2], [-8, -4], [5, 16], [18, 4]]) + gleam('M-13-6Q-11-16-3-18', 4.5, 0.9);

// One of soft gum, 58 high.
const bear = ({ light, base, dark, outline }) => {
    const paint = radial(`${light}, ${base} .55, ${dark}`, 0.35, 0.3, 0.85);
    const limb = (x, y, rx, ry) => oval(x, y, rx, ry, paint, edge(outline, 2.4));
    return mirrored(limb(12, 24, 8, 7) + disc(11, -26, 6, paint, edge(outline, 2.4))) + limb(0, 9, 16, 19) + limb(0, -15, 15, 13.5) + mirrored(limb(12, 5, 6.5, 5.5)) +
        mirrored(disc(5, -17, 1.9, outline)) + oval(0, -11, 3.4, 2.4, outline, faint(0.8)) + gleam('M-9-20q2-4 6-5M-9 8q0-7 4-9', 3, 0.85);
};

export const cane = stripe => {
    const course = 'M-8 34V-14Q-8-32 8-32T22-16';
    return line(course, stripe.outline, 17) + line(course, '#fffaf6', 12.5) + `<path d="${course}" fill="none" stroke="${stripe.base}" stroke-width="12.500" stroke-dasharray="8 9" stroke-linecap="butt"/>` + gleam('M-11 28V-14Q-10-30 6-34', 2.6, 0.75);
};
const gumball = ({ outline, ...tones }) => disc(0, 0, 15, ballOf({ ...tones }), edge(outline, 1.8)) + oval(-5, -7, 4.6, 3, '#fff', faint(0.9), 'transform="rotate(-24)"');

// Gumballs that fill a box up to its heaped top, from the line y = 0.
const balls = [cherry, yellow, mint, grape, orange, candyPink, teal];
export function gumballs(width, height, size = 1, seed = 4) {
    const random = seededRandom(seed);
    const [step, lift] = [27 * size, 22 * size];
    const columns = Math.ceil(width / step);
    return times(Math.ceil(height / lift), row => times(columns, column => at(
        -width / 2 + (column + (row % 2 ? 0.9 : 0.4)) * step + random(-2, 2), -12 * size - row * lift - (row > 1 ? 10 * size * Math.sin((Math.PI * (column + 0.5)) / columns) : 0) + random(-2, 2),
        gumball(balls[Math.floor(random(0, balls.length))]), size, 0)));
}

// A jar with a lid, 150 wide and 190 high. `inside` stands on its floor.
const glass = 'M-52-152H52Q75-142 75-116V-22Q75 0 52 0H-52Q-75 0-75-22V-116Q-75-142-52-152z';
export const jar = (inside = gumballs(150, 122), lid = cherry) =>
    path(glass, down('#ffffff, #ffe6f4'), faint(0.75)) + group(inside, clip(path(glass, '#000'))) +
    path(glass, radial('#7a2a7a00 .6, #7a2a7a70', 0.45, 0.42, 0.75), edge('#8e3a78', 4)) + gleam('M-59-116v76', 9, 0.85) + gleam('M-59-26v4', 9, 0.85) + gleam('M60-112v40', 4, 0.6) +
    rect(-64, -182, 128, 34, 11, sideOf(lid), edge(lid.outline, 3.6)) + times(9, index => line(`M${-52 + index * 13}-174v18`, lid.outline, 2, faint(0.35))) + gleam('M-52-174h56', 4, 0.7) +
    disc(0, -188, 11, ballOf(gold), edge(gold.outline, 3));

// What runs over a conveyor belt; each stands on y = 0.
export const wares = [at(0, -30, sweet, 1.05), at(0, -23, gumdrop(candyPink), 1.1), at(0, -31, bear(orange), 1.05), at(0, -29, wrapped(grape), 1.02), at(0, -23, gumdrop(yellow), 1.1), at(0, -31, bear(cherry), 1.05)];
