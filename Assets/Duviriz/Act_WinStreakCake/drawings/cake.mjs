// A cake that grows tier by tier. A tier stands on 0,0, the middle of its foot, and the next one `rise` higher.
import { promised } from '../../../../art/drawing/festive.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, radial, rect,
    rimmed, seededRandom, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { heartOutline, ruby } from '../../../../art/drawing/treasure.mjs';

const { china, gold, green } = materials;
export const rose = material('#ffd0e2', '#ff92bc', '#e85a92', '#a82a62');
export const mint = material('#dcfff4', '#98ecd2', '#4cc4a2', '#1c7f6a');
export const cream = material('#fffdf6', '#fff3e0', '#f2d2b0', '#b8805a');
export const cocoa = material('#b8744a', '#84482c', '#582c1a', '#38180e');

const flatness = 0.15; // how much of a tier's top is seen

// Calls `draw` along the front of a ring, foreshortened at its sides.
const around = (radius, count, draw, from = -84) =>
    times(count, index => {
        const angle = ((from + ((index + 0.5) * -2 * from) / count) * Math.PI) / 180;
        const [sine, cosine] = [Math.sin(angle), Math.cos(angle)];
        return at(sine * radius, cosine * radius * flatness, draw(index), `${(0.42 + 0.58 * cosine).toFixed(3)} 1`);
    });

const bodyOf = (radius, height) =>
    `M${-radius} ${-height}V0A${radius} ${radius * flatness} 0 0 0 ${radius} 0V${-height}z`;

// Glaze that runs down from the front of the rim in drops.
function glaze(radius, height, drops, icing, seed) {
    const random = seededRandom(seed);
    const points = Array.from({ length: drops * 2 + 1 }, (_, index) => {
        const angle = ((-90 + (index * 90) / drops) * Math.PI) / 180;
        return [radius * Math.sin(angle), -height + radius * flatness * Math.cos(angle) + (index % 2 ? random(height * 0.3, height * 0.56) : random(6, 11))];
    });
    const run = ([x, y], index) => {
        const [u, v] = points[index - 1] ?? [];
        return index ? `C${x - (x - u) * 0.42} ${v} ${u + (x - u) * 0.42} ${y} ${x} ${y}` : `L${x} ${y}`;
    };
    const outline = `M${-radius} ${-height}${each(points, run)}L${radius} ${-height}A${radius} ${radius * flatness} 0 0 1 ${-radius} ${-height}z`;
    return path(outline, icing.outline, faint(0.25), 'transform="translate(0 4)"') + path(outline, sideOf(icing), edge(icing.outline, 2));
}

const rosette = icing =>
    solid('M-12 3q-2-10 5-12 1-7 7-9 6 2 7 9 7 2 5 12 0 6-12 6T-12 3z', icing, 1.8, ballOf) + line('M-8-1q8 5 16-2M-4-9q4 3 8 0', icing.dark, 1.6);
const pearl = bead => disc(0, 0, 6.5, ballOf(bead), edge(bead.outline, 1.5));

const strawberry =
    solid('M0 13C-11 5-13-7-7-10q7-3 14 0C13-7 11 5 0 13z', ruby, 1.8, ballOf) +
    line('M-4-3v.1M3-3v.1M0 2v.1M-4 5v.1M4 4v.1', '#ffe27a', 2) +
    solid('M0-9-9-12-4-15 0-14 4-15 9-12z', green, 1.4);

// Strewn over the front of a glazed rim.
function sprinkles(radius, height, seed) {
    const random = seededRandom(seed);
    const colours = ['#fff', '#ffe14a', '#6fe0ff', '#9be24a'];
    return around(radius * 0.98, Math.round(radius / 7), index => at(0, 10 - height +
        random(0, 12), line('M-3.2 0h6.4', colours[index % 4], 3.6), 1, random(0, 180)), -80);
}

// `sides` lies on the cake, under the glaze; `border` is piped around the foot.
function tier({ radius, height, cake, top, sides = '', over = '', border, count }) {
    const body = bodyOf(radius, height);
    return (
        oval(0, 7, radius + 7, (radius + 7) * flatness, '#5a1a3a', faint(0.28)) +
        path(body, sideOf(cake)) + group(sides, clip(path(body, '#000'))) + line(body, cake.outline, 2.4) +
        oval(0, -height, radius, radius * flatness, down(`${top.base}, ${top.light}`), edge(top.outline, 2.2)) +
        over +
        around(radius, count, () => border)
    );
}

const stripes = (radius, height, colour, count) =>
    times(count, index => {
        const x = share => radius * Math.sin(((share - 0.5) * Math.PI));
        return rect(x((index + 0.25) / count), -height, x((index + 0.75) / count) - x((index + 0.25) / count), height + 40, 0, colour);
    });

// Piped garlands that hang from rosebuds.
function swags(radius, height, count) {
    const points = Array.from({ length: count + 1 }, (_, index) => {
        const angle = ((-90 + (index * 180) / count) * Math.PI) / 180;
        return [radius * Math.sin(angle), -height * 0.8 + radius * flatness * Math.cos(angle)];
    });
    const course = each(points, ([x, y], index) => (index ? `Q${(x + points[index - 1][0]) / 2} ${(y + points[index - 1][1]) / 2 + 30} ${x} ${y}` : `M${x} ${y}`));
    return (
        line(course, mint.dark, 7, 'transform="translate(0 2.5)"') + line(course, '#fff', 6) +
        each(points.slice(1, -1), ([x, y]) => disc(x, y, 5.5, ballOf(rose), edge(rose.outline, 1.4)))
    );
}

const heartOnIcing = at(0, 0, path(heartOutline, ballOf(ruby), edge('#fff', 4)), 0.4);

const sparkler = x => line(`M${x} 0v-30`, gold.dark, 3) + at(x, -34, disc(0, 0, 12, radial('#fff6c0, #ffd23e00')) + path(star(8, 9, 3, 0.5), '#fffbe0'));

export const tiers = [
    {
        rise: 78, width: 352,
        drawing: tier({ radius: 165, height: 78, cake: cocoa, top: rose, border: rosette(cream), count: 15,
            sides: line('M-170-24Q0 24 170-24', cream.base, 9) + line('M-170-24Q0 24 170-24', cream.dark, 1.5, 'transform="translate(0 5)"'),
            over: glaze(165, 78, 9, rose, 5) + sprinkles(165, 78, 8) }),
    },
    {
        rise: 74, width: 306,
        drawing: tier({ radius: 143, height: 74, cake: mint, top: cream, border: pearl(china), count: 26, sides: swags(143, 74, 7),
            over: around(143, 6, () => at(0, -19, heartOnIcing), -78) }),
    },
    {
        rise: 70, width: 264,
        drawing: tier({ radius: 121, height: 70, cake: cream, top: rose, border: at(0, -5, strawberry), count: 13, sides: stripes(121, 70, '#ffb4d0', 11),
            over: glaze(121, 70, 7, cream, 12) }),
    },
    {
        rise: 66, width: 218,
        drawing: tier({ radius: 99, height: 66, cake: rose, top: cocoa, border: rosette(cream), count: 10,
            sides: times(24, index => disc(-92 + (index % 8) * 26 + (Math.floor(index / 8) % 2) * 13, -44 +
                Math.floor(index / 8) * 20, 4, '#fff', faint(0.85))), over: glaze(99, 66, 6, cocoa, 3) }),
    },
    {
        rise: 62, width: 172,
        drawing: tier({ radius: 77, height: 62, cake: mint, top: cream, border: pearl(gold), count: 15, sides: stripes(77, 62, '#ffffffb0', 7),
            over: around(77, 5, index => at(0, -26, index % 2 ? heartOnIcing : at(0, 0, path(star(5, 11, 5.5, 2), gold.base, edge(gold.outline, 1.6)))), -70) }),
    },
    {
        rise: 58, width: 126,
        drawing:
            at(0, -56, at(-24, 0, sparkler(0), 1, -16) + at(24, 0, sparkler(0), 1, 16)) +
            tier({ radius: 55, height: 56, cake: rose, top: cream, border: rosette(cream), count: 6, over: glaze(55, 56, 4, cream, 7) }) +
            line('M0-58v-18', gold.outline, 6) + line('M0-58v-18', gold.base, 3) +
            at(0, -104, at(0, 3, path(star(5, 38, 19, 6), gold.dark, edge(gold.outline, 3))) + solid(star(5, 38, 19, 6), gold, 3) +
                path(star(5, 24, 12, 4), '#fff6c0', faint(0.7))) +
            at(-30, -62, strawberry, 1.1, -10) + at(30, -62, strawberry, 1.1, 10) + at(0, -56, strawberry, 1.15),
    },
];

// 400 wide. Its plate's top is around 0,0, and its foot 92 lower.
export const cakeStand =
    oval(0, 88, 96, 13, '#5a1a3a50') +
    solid('M-20 18h40q-2 34 20 48 26 6 36 16 0 12-76 12T-76 82q10-10 36-16 22-14 20-48z', china, 2.6, sideOf) +
    at(0, 14, around(194, 23, () => path('M-15-8h30v10a15 13 0 0 1-30 0z', faceOf(rose), edge(rose.outline, 2)) + disc(0, 4, 3, '#fff', faint(0.8)), -90)) +
    solid('M-196 0v8Q-196 40 0 40T196 8V0z', china, 2.4, sideOf) +
    oval(0, 0, 196, 30, down(`${china.dark}, ${china.light}`), edge(china.outline, 2.4)) +
    oval(0, 1, 174, 24, 'none', edge(rose.base, 2.5)) + gleam('M-176-4q20-14 70-19', 3, 0.9);

// Tiers on one another, the lowest one's foot at `top`.
function stacked(pile, top, draw = drawing => drawing) {
    return each(pile, ({ rise, drawing }) => {
        const placed = at(0, top, draw(drawing));
        top -= rise;
        return placed;
    });
}

// The stand with the first `count` tiers.
export const cakeWith = count => cakeStand + stacked(tiers.slice(0, count), 4);

// The whole cake as a promise, pale and without its stand.
export const promisedCake = (colour, opacity, count = tiers.length) => stacked(tiers.slice(0, count), 0, drawing => promised(drawing, colour, opacity));

// Its sign: two tiers under a star, in a box of 136.
const plate = oval(0, 4, 60, 11, china.dark, edge(china.outline, 3)) + oval(0, 0, 60, 11, china.light, edge(china.outline, 2.5));
const topper = solid(star(5, 20, 10, 3), gold, 3) + path(star(5, 11, 5.5, 2), '#fff6c0');
export const sign = rimmed(at(68, 112, plate + at(0, 0, tiers[3].drawing, 0.47) + at(0, -33, tiers[4].drawing, 0.42) + at(0, -78, topper)), '#fff', 3);
