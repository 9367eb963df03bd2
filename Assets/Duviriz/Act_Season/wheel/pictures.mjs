// The seasons' wheel of fortune on its three levels, and the ball that raises it to the next.
import {
    across, at, ballOf, disc, down, each, edge, faceOf, faint, gleam, material, materials, path, picture, polar, radial, rimmed, star,
    times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { gemHeap, goldStar } from '../../../../art/drawing/treasure.mjs';
import { ball, cheering, juggler, pedestal, ring } from '../drawings/juggler.mjs';
import { cream, grape, lagoon, raspberry, sunny } from '../drawings/tents.mjs';

const { copper, gold } = materials;
const silver = material('#ffffff', '#dbe6f6', '#9cb0d0', '#4c608c');
// Of each level: the frame, its trim, and the two colours of the fields.
const levels = [[copper, lagoon, cream, lagoon], [silver, grape, cream, grape], [gold, raspberry, sunny, raspberry]];
const round = point => point.map(Math.round).join(' ');

const wedge = (radius, index, count = 8) => `M0 0L${round(polar(radius, ((index - 0.5) * 360) / count))}A${radius} ${radius} 0 0 1 ${round(polar(radius, ((index + 0.5) * 360) / count))}z`;
const face = ([, , first, second]) => at(260, 260,
    times(8, index => {
        const { light, base, dark, outline } = index % 2 ? second : first;
        return path(wedge(256, index), `${radial(`${light}, ${base} .62, ${dark}`)}`, edge(outline, 3));
    }) +
    times(8, index => at(0, 0, path('M-70-170Q0-262 70-170 40-104 0-86-40-104-70-170z', '#ffffff', faint(index % 2 ? 0.16 : 0.4)), 1, index * 45)) +
    disc(0, 0, 256, radial('#00000000 .8, #3a104066')) + disc(0, 0, 84, radial('#3a104090 .5, #3a104000')));
const frame = ([rim, trim]) => {
    const ring = 'M-296 0a296 296 0 1 0 592 0 296 296 0 1 0-592 0zM-250 0a250 250 0 1 1 500 0 250 250 0 1 1-500 0z';
    return at(300, 300, path(ring, down(`${rim.light}, ${rim.base} .45, ${rim.dark}`), edge(rim.outline, 4), 'fill-rule="evenodd"') + disc(0, 0, 273, 'none', edge(trim.outline, 27)) + disc(0, 0, 273, 'none', edge(trim.base, 22)) +
        disc(0, 0, 263, 'none', edge(trim.light, 2.4)) + times(32, index => at(...polar(273, index * 11.25).map(Math.round), disc(0, 0, 7.5, '#7a5a78', edge(trim.outline, 2.4)))) +
        times(8, index => at(...polar(273, index * 45 + 22.5).map(Math.round), path('M-13-26h26l6 44L0 30-19 18z', faceOf(rim), edge(rim.outline, 2.6)) + path(star(5, 8, 4, 1), '#fff6c0'), 1, index * 45 + 22.5)) + gleam('M-206-206A291 291 0 0 1-60-285', 6, 0.7));
};
const hub = ([rim, trim]) => at(75, 75, disc(0, 5, 68, rim.outline, faint(0.5)) + disc(0, 0, 67, down(`${rim.light}, ${rim.base} .5, ${rim.dark}`), edge(rim.outline, 4)) + disc(0, 0, 51, radial(`${trim.light}, ${trim.base} .6, ${trim.dark}`, 0.4, 0.3, 0.8), edge(rim.outline, 3)) +
    times(12, index => disc(...polar(59, index * 30).map(Math.round), 3.4, rim.light)) + at(0, 0, goldStar, 1.25));

const arrow = ([rim, trim]) => at(45, 34, path('M-30 2A31 31 0 0 1 30 2Q25 28 0 52-25 28-30 2z', trim.outline, edge(trim.outline, 5)) + path('M-30 0A30 30 0 0 1 30 0Q25 24 0 47-25 24-30 0z', across(`${trim.base}, ${trim.light} .3, ${trim.base} .55, ${trim.dark}`), edge('#fff', 3.5)) + disc(0, 0, 14, ballOf(rim), edge(rim.outline, 2.6)));
const blurred = ([, , first, second]) => at(260, 260, disc(0, 0, 254, second.light, faint(0.5)) + each([238, 206, 174, 142, 110, 78], (radius, index) => disc(0, 0, radius, 'none', edge(index % 2 ? first.light : second.base, 20), faint(0.55))) +
    times(5, index => path(wedge(254, index, 5), '#ffffff', faint(index % 2 ? 0.16 : 0.06))));
const mark = ([rim, trim, first, second]) => at(48, 48, disc(0, 3, 43, rim.outline) + disc(0, 0, 43, down(`${rim.light}, ${rim.base} .5, ${rim.dark}`), edge(rim.outline, 2.4)) + times(8, index => path(wedge(32, index), (index % 2 ? second : first).base, edge(trim.outline, 1.4))) + disc(0, 0, 12, ballOf(rim), edge(rim.outline, 2)) + gleam('M-30-22a37 37 0 0 1 18-14', 4, 0.8));

const lamps = at(300, 300, times(16, index => at(...polar(273, index * 22.5).map(Math.round), disc(0, 0, 22, radial('#fff2a0d0, #ffd84000')) + disc(0, 0, 8, '#fffde8'))));

const forEachLevel = (name, draw, width, height = width, options = {}) => levels.map((level, index) => [`${name}_${index + 1}`, picture(width, height, draw(level), options)]);

export default {
    ...Object.fromEntries([
        ...forEachLevel('zp_jlp', face, 520, 520, { density: 1 }),
        ...forEachLevel('zp_jlpsub', frame, 600, 600, { density: 1 }),
        ...forEachLevel('zp_zx', hub, 150),
        ...forEachLevel('zp_xz', arrow, 90, 110),
        ...forEachLevel('blur', blurred, 520, 520, { density: 0.25 }),
        ...forEachLevel('level', mark, 96),
    ]),
    light_ring: picture(600, 600, lamps, { density: 0.75 }),
    slot_light: picture(200, 250, path('M100 250L4 18Q100-18 196 18z', down('#fffbd0f0, #ffe060b0 .5, #ffd84000')), { density: 1 }),
    ball: picture(130, 130, at(65, 65, ball.whole)),
    ball_top: picture(260, 260, at(130, 130, ball.upper, 2), { density: 1.25 }),
    ball_bottom: picture(260, 260, at(130, 130, ball.lower, 2), { density: 1.25 }),

    ball_open: picture(420, 400, at(210, 218, gemHeap(330, 190, 1.5, 5)) + at(210, 200, ball.lower, 3) + twinkles([[96, 96, 1.6], [330, 70, 1.8], [210, 30, 1.2]]), { density: 1.25 }),
    pedestal: picture(520, 172, pedestal, { density: 1.25 }),

    backdrop: picture(1600, 1080, ring, { density: 0.5 }),
    cheering: picture(372, 500, at(170, 268, rimmed(cheering, '#fff', 3)), { density: 1.25 }),
    juggler: picture(340, 500, at(170, 268, rimmed(juggler, '#fff', 3)), { density: 1.25 }),
};
