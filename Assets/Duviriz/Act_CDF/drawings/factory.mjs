// The machines of the candy factory, all copper and glass. They stand on 0,0.
import {
    across, at, ballOf, blur, clip, contact, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, oval, path,
    placed, polar, radial, rect, round, seededRandom, shade, sideOf, sheer, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { candyPink, cherry, grape, gumballs, jar, lollipops, mint, sweet, wares } from './sweets.mjs';

const { copper, gold, ivory, yellow } = materials;

// ---- pipes

export const pipe = (course, width = 22, metal = copper) =>
    line(course, metal.outline, width + 5) + line(course, metal.dark, width) + at(-width * 0.05, -width * 0.1, line(course, metal.base, width * 0.7)) + at(-width * 0.14, -width * 0.2, line(course, metal.light, width * 0.2));
// Where two pieces are bolted together: upright, or with `turn`.
const flange = (x, y, width = 22, turn = 0, metal = copper) => at(x, y, rect(-width * 0.8, -width * 0.24, width * 1.6, width * 0.48, 4, across(`${metal.dark}, ${metal.light} .3, ${metal.base} .6, ${metal.dark}`), edge(metal.outline, 2.6)), 1, turn);

const gauge = (size = 1, turn = 40) =>
    group(disc(0, 0, 24, faceOf(gold), edge(gold.outline, 3)) + disc(0, 0, 17.5, '#fffaf0', edge(gold.outline, 2.2)) +
        times(7, index => line(`M${polar(13.5, index * 40 - 120).join(' ')}L${polar(10, index * 40 - 120).join(' ')}`, index > 4 ? cherry.base : '#7a4a5a', 2.4)) +
        at(0, 0, path('M-2.6 2 0-12 2.6 2z', cherry.base, edge(cherry.outline, 1.2)), 1, turn) + disc(0, 0, 3, gold.outline) + gleam('M-12-8q3-5 8-6', 2.4, 0.9), `transform="scale(${size})"`);

const valve = (paint = cherry) =>
    line(times(6, index => `M0 0L${polar(17, index * 60).join(' ')}`), paint.outline, 7) + disc(0, 0, 19, 'none', edge(paint.outline, 10)) +
    line(times(6, index => `M0 0L${polar(17, index * 60).join(' ')}`), paint.base, 3.4) + disc(0, 0, 19, 'none', edge(paint.base, 6)) + gleam('M-17-9q4-8 12-10', 2.4, 0.8) + disc(0, 0, 6, ballOf(gold), edge(gold.outline, 2));

const cog = (radius, metal = gold, teeth = 10) =>
    times(teeth, index => at(0, 0, rect(-radius * 0.17, -radius * 1.2, radius * 0.34, radius * 0.4, 3, metal.base, edge(metal.outline, 3)), 1, (index * 360) / teeth)) +
    disc(0, 0, radius, faceOf(metal), edge(metal.outline, 3)) + disc(0, 0, radius * 0.62, 'none', edge(metal.dark, 3)) + disc(0, 0, radius * 0.28, metal.outline);

// ---- a glass of boiling syrup, 110 wide

export function vat(syrup, height = 170, level = 0.7) {
    const body = `M-46 ${-height}H46V-16H-46z`;
    const top = -16 - (height - 16) * level;
    const random = seededRandom(height);
    const bubbles = times(9, () => disc(random(-36, 36).toFixed(1), random(top + 16, -28).toFixed(1), random(3, 8).toFixed(1), '#fff', faint(0.4)));
    return path(body, '#fff4fb', faint(0.5)) + path(`M-46 ${top}q23-14 46 0t46 0V-16H-46z`, across(`${syrup.dark}, ${syrup.base} .25, ${syrup.light} .42, ${syrup.base} .6, ${syrup.dark}`)) +
        line(`M-44 ${top}q22-14 44 0t44 0`, '#fff', 3, faint(0.75)) + bubbles + line(body, '#8e4a78', 3) + gleam(`M-34 ${-height + 18}V-34`, 8, 0.7) + gleam(`M34 ${-height + 20}v40`, 4, 0.5) +
        rect(-55, -22, 110, 24, 8, sideOf(copper), edge(copper.outline, 3)) + rect(-55, -height - 10, 110, 22, 8, sideOf(copper), edge(copper.outline, 3)) +
        placed(disc(0, 0, 3, copper.light, edge(copper.outline, 1.4)), [[-42, -10], [-14, -10], [14, -10], [42, -10], [-42, -height + 1], [-14, -height + 1], [14, -height + 1], [42, -height + 1]]) +
        solid(`M-30 ${-height - 10}Q-26 ${-height - 40} 0 ${-height - 42} 26 ${-height - 40} 30 ${-height - 10}z`, copper, 3, sideOf);
}

// ---- the great machine: 440 wide and 430 high. Sugar goes in, and sweets come out at its right.

const enamel = material('#ffc4e4', '#f4569c', '#bc2672', '#6e1050');
const lamp = tone => disc(0, 0, 7, ballOf(tone), edge(tone.outline, 2.2)) + disc(-2, -2.5, 2, '#fff');
const dome = 'M-98 0C-128-40-128-150 0-154 128-150 128-40 98 0z';
const bowl =
    path(dome, down('#ffffff, #ffd8ee'), faint(0.8)) + group(at(0, 6, gumballs(250, 116, 1.12, 9)), clip(path(dome, '#000'))) + path(dome, radial('#6a1a6a00 .62, #6a1a6a80', 0.45, 0.42, 0.72), edge('#7e2a6e', 4)) +
    gleam('M-88-44Q-96-104-46-132', 12, 0.85) + gleam('M-82-22v3', 12, 0.85) + gleam('M92-48q6-40-14-62', 5, 0.6);

export const machine =
    shade(-6, 4, 210, 20) +
    pipe('M-128-60V-290Q-128-316-128-330', 26) + flange(-128, -318, 26) + flange(-128, -200, 26) +
    pipe('M120-150V-316Q120-330 120-344', 20) + flange(120, -334, 20) + flange(120, -236, 20) +
    at(0, -218, bowl) +
    solid('M-30-372H30L22-398H-22z', copper, 3, sideOf) + disc(0, -404, 13, ballOf(gold), edge(gold.outline, 3)) +
    rect(-112, -234, 224, 30, 12, sideOf(copper), edge(copper.outline, 3.4)) + placed(disc(0, 0, 3.6, copper.light, edge(copper.outline, 1.6)), [[-92, -219], [-46, -219], [0, -219], [46, -219], [92, -219]]) +
    // the body
    solid('M-116-204H116L150-34Q152-16 134-16H-134Q-152-16-150-34z', enamel, 4, ({ light, base, dark }) => across(`${dark}, ${base} .16, ${light} .34, ${base} .6, ${dark}`)) +
    gleam('M-104-192-132-48', 6, 0.5) + line('M-126-138H126M-142-50H142', enamel.outline, 2.6, faint(0.35)) +
    at(-76, -160, gauge(1.16, -50)) + at(84, -166, placed(lamp(yellow), [[-18, 0]]) + placed(lamp(mint), [[4, 0]]) + placed(lamp(cherry), [[26, 0]])) +
    round(disc(0, -100, 54, faceOf(ivory), edge(gold.outline, 4)), 4, '#7a3400', 0.3) + disc(0, -100, 47, 'none', edge(gold.base, 6)) + at(0, -100, sweet, 0.84) +
    at(-102, -86, cog(24)) + at(-78, -50, cog(15, copper, 8)) +
    // feet and the chute
    each([-112, 112], x => rect(x - 26, -22, 52, 24, 8, sideOf(copper), edge(copper.outline, 3.2))) +
    solid('M92-128H136Q150-128 158-118L206-58Q212-48 202-44L176-36Q168-34 162-42L128-84H92z', copper, 3.4) + gleam('M98-120H134Q144-120 152-110L194-58', 4, 0.6) + oval(188, -48, 19, 9, '#4a1a1c', edge(copper.outline, 2.6), 'transform="rotate(-14 188 -48)"');

// ---- a conveyor, whose sweets move with it. Its upper edge is y = 0; a tile is `width` wide and is repeated.

export const rollers = width =>
    rect(-10, 0, width + 20, 13, 0, down('#8c6a9e, #4e2c66')) + rect(-10, 0, width + 20, 3.5, 0, '#d8b8ec') + rect(-10, 13, width + 20, 30, 0, down(`${copper.light}, ${copper.base} .3, ${copper.dark}`)) + line(`M-10 13.500H${width + 10}M-10 43H${width + 10}`, copper.outline, 3) +
    times(width / 60, index => at(index * 60 + 30, 28, disc(0, 0, 10.5, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 0, 3.4, gold.outline)));
export const load = width => times(width / 40, index => rect(index * 40 + 8, 3, 24, 5, 2, '#3a1c50')) + each(wares, (ware, index) => at(((index + 0.52) * width) / wares.length, 1, contact(0, 0, 34, 6) + at(0, 0, ware, 0.92)));

// ---- the hall

const pane = (width, height) => {
    const shape = `M${-width / 2} 0V${-height + width / 2}a${width / 2} ${width / 2} 0 0 1 ${width} 0V0z`;
    return path(shape, down('#fff0d8, #ffc0b4 .5, #ff94b8'), edge('#a8407c', 10)) + path(shape, 'none', edge('#ffb4d8', 4)) + line(`M0 0V${-height}M${-width / 2} ${-height * 0.4}H${width / 2}`, '#c45a94', 5);
};

const porthole = disc(0, 0, 66, down('#fff0d8, #ffb0b4'), edge(copper.outline, 17)) + disc(0, 0, 66, 'none', edge(copper.base, 11)) + line('M0-60V60M-60 0H60', copper.dark, 6) +
    times(8, index => disc(...polar(66, index * 45 + 22), 3, copper.light));

// Behind the next prize.
export const prizePlate = disc(0, 3, 55, copper.outline) + disc(0, 0, 55, faceOf(copper), edge(copper.outline, 3)) + disc(0, 0, 44, radial('#fff6fb, #ff9ccc .75, #e0569c'), edge(copper.outline, 2.6)) +
    times(12, index => disc(...polar(49.5, index * 30), 2.4, gold.light)) + gleam('M-38-32A50 50 0 0 1-14-48', 3.5, 0.8);

// Along a header, 1600 by 272; the title hides its middle.
export const headerHall =
    rect(-10, -10, 1620, 300, 0, across('#b0408e, #e86ab0 .2, #ffb0a8 .5, #e86ab0 .8, #a83a90')) + times(40, index => rect(index * 40, -10, 20, 300, 0, '#fff', sheer(0.06))) +
    glow(800, 110, 620, 220, '#fff0b8') + at(560, 272, pane(116, 190), 1) + at(1040, 272, pane(116, 190)) +
    rect(-10, -10, 1620, 80, 0, down('#5a1a5ca0, #5a1a5c00')) +
    // high above, and down to the vats
    pipe('M-20 26H1080Q1110 26 1110 50V120', 20) + pipe('M-20 58H130Q158 58 158 86V290', 26) + pipe('M1620 30H1270Q1240 30 1240 58V100', 24) + pipe('M1620 74H1400Q1372 74 1372 100V120', 18) +
    flange(520, 26, 20, 90) + flange(1060, 26, 20, 90) + flange(158, 128, 26) + flange(1300, 30, 24, 90) + flange(158, 216, 26) + at(158, 172, valve(), 1.1) +
    at(1110, 280, vat(mint, 124, 0.62)) + at(1240, 280, vat(cherry, 156, 0.74)) + at(1372, 280, vat(yellow, 118, 0.6)) + at(1306, 236, gauge(0.8)) +
    at(1476, 282, jar(undefined, grape), 0.74) + at(60, 282, vat(grape, 140, 0.7)) +
    rect(-10, 236, 1620, 50, 0, down('#5a1a5c00, #5a1a5c90'));

// The room behind a page, soft, from -940 to 260; its floor begins at y = 0. Only tall screens see the shelves.
export const hall = () => {
    const goods = [[jar(), jar(undefined, mint)], [jar(undefined, grape), jar()], [jar(undefined, yellow), jar(undefined, candyPink)], [jar(undefined, mint), jar(undefined, grape)]];
    const shelf = ([first, second], index) => at(index * 400 + 200, -452,
        at(-104, 0, first, 0.66) + at(100, 0, second, 0.66) + at(-14, 0, lollipops[index % 3], 1.05, -9) + at(18, 0, lollipops[(index + 1) % 3], 0.9, 10) +
            rect(-172, 0, 344, 16, 5, faceOf(copper), edge(copper.outline, 3)) + rect(-160, 17, 320, 10, 0, '#5a1a5c', sheer(0.3)));
    const bay = index => at(index * 400 + 200, -372, porthole) + pipe(`M${index * 400} -960V10`, 34);
    return group(
        rect(-20, -960, 1640, 1240, 0, down('#6a1c78, #a83a94 .45, #ec78b4 .78, #b03a94')) + times(21, index => rect(index * 80 - 20, -960, 40, 960, 0, '#fff', sheer(0.05))) +
            each(goods, shelf) + times(4, bay) + pipe('M1600 -960V10', 34) + pipe('M-20 -760H1620', 30) + pipe('M-20 -702H1620', 18) + times(5, index => flange(index * 400, -640, 34) + flange(index * 400, -90, 34)) +
            each([[84, cherry], [318, mint], [510, yellow], [1090, grape], [1276, cherry], [1516, mint]], ([x, tone], index) => at(x, 6, vat(tone, index % 2 ? 170 : 220, 0.7), 1.1)) +
            rect(-20, 0, 1640, 270, 0, down('#a8408e, #5a1a5c .6')) + rect(-20, 0, 1640, 6, 0, '#ffb4d8'),
        blur(2)) + rect(-20, -960, 1640, 1240, 0, '#7a1c88', sheer(0.3));
};
