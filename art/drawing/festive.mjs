// What event pages are dressed with: tickets, garlands, lamps, a funfair, and scenery for the header.
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, line, material, materials, path, picture, polar, radial, rect, seededRandom, solid, star,
    times,
} from './screens.mjs';

const { gold } = materials;

// ---- tickets, 200 by 104, around their middle

export const foils = {
    gold: { foil: '#fff3a6, #ffd23e .4, #f5a017', rim: '#a85a08', print: '#d9820f' },
    blue: { foil: '#b8ecff, #5cbcff .4, #3a8cf0', rim: '#1c5fb0', print: '#2672d0' },
};

const ticketOutline = 'M-88-52h176q0 12 12 12v26a14 14 0 0 0 0 28v26q-12 0-12 12h-176q0-12-12-12v-26a14 14 0 0 0 0-28v-26q12 0 12-12z';
const stampedStar = ({ print }) => path(star(5, 35, 17, 5), print) + at(0, -3, path(star(5, 33, 16, 5), '#fffbe6'));

// `emblem` is drawn around the middle of the ticket's larger part.
export const ticket = (foil, emblem = stampedStar(foil)) =>
    at(2, 7, path(ticketOutline, foil.rim, edge(foil.rim, 4))) +
    path(ticketOutline, down(foil.foil), edge(foil.rim, 3)) +
    path('M-30-52h36l-50 104h-36zM16-52h12l-50 104h-12z', '#fff', faint(0.35)) +
    rect(-76, -39, 152, 78, 10, 'none', edge(foil.print, 3)) +
    line('M46-30v62', foil.print, 3, 'stroke-dasharray="1 8"') +
    at(-14, 2, emblem) +
    each([-18, 0, 18], y => disc(61, y, 4, foil.print));

// ---- light

export const bulb = disc(0, 0, 15, radial('#ffe566b3, #ffe56600')) + disc(0, 0, 4.5, '#fffbe6');

export const firework = colour =>
    line(times(14, index => `M${polar(index % 2 ? 20 : 14, index * 25.7).join(' ')}L${polar(index % 2 ? 30 : 36, index * 25.7).join(' ')}M${polar(index % 2 ? 38 : 45, index * 25.7).join(' ')}h0`), colour, 3.5);

export function starrySky(width, height, count, seed = 77) {
    const random = seededRandom(seed);
    return line(times(count, () => `M${random(0, width).toFixed(1)} ${random(0, height).toFixed(1)}h0`), '#fff', 3, faint(0.6));
}

// ---- garlands

function hung([fromX, fromY], [toX, toY], sag) {
    const course = `M${fromX} ${fromY}Q${(fromX + toX) / 2} ${(fromY + toY) / 2 + 2 * sag} ${toX} ${toY}`;
    return { course, along: share => [fromX + (toX - fromX) * share, fromY + (toY - fromY) * share + 4 * sag * share * (1 - share)] };
}

export function bunting(from, to, sag, colours, count = 8) {
    const { course, along } = hung(from, to, sag);
    const flag = index => {
        const [[x, y], [u, v]] = [along((index + 0.12) / count), along((index + 0.88) / count)];
        return path(`M${x} ${y}L${u} ${v} ${(x + u) / 2} ${(y + v) / 2 + (u - x) * 0.75}z`, colours[index % colours.length]);
    };
    return line(course, '#fff', 2, faint(0.8)) + times(count, flag);
}

export function lightString(from, to, sag, count = 9, wire = '#2c1260') {
    const { course, along } = hung(from, to, sag);
    return line(course, wire, 2.5) + times(count, index => at(...along((index + 0.5) / count), at(0, 7, bulb)));
}

// ---- scenery

export const bigWheel = ({ frame = '#e0a0f5', rim = '#f0b8ff', legs = '#3d1680' } = {}) =>
    line('M-44 130L0 0l44 130', legs, 9) +
    line(times(10, index => `M0 0L${polar(84, index * 36 + 10).join(' ')}`), frame, 2.5) +
    disc(0, 0, 84, 'none', edge(rim, 5)) + disc(0, 0, 52, 'none', edge(frame, 3)) +
    times(10, index => at(...polar(84, index * 36 + 10), path('M-11 2h22v8a11 11 0 0 1-22 0z', ['#ff8fbe', '#ffd23e', '#6fd6ff'][index % 3]) + at(0, 0, bulb, 0.8))) +
    disc(0, 0, 11, faceOf(gold));

// A soft row of hills along the lower edge of a header.
export function hills(width, top, bottom, colour, seed = 5, step = 130) {
    const random = seededRandom(seed);
    const count = Math.ceil(width / step);
    return path(`M0 ${bottom}V${top}${times(count, () => `q${step / 2} ${-random(10, 36).toFixed(0)} ${step} 0`)}V${bottom}z`, colour);
}

export const cloudBank = (colour = '#fff') => path('M-70 18a18 18 0 0 1 6-35 26 26 0 0 1 44-16 34 34 0 0 1 58 10 22 22 0 0 1 30 22 12 12 0 0 1-2 19z', colour);

// An event header's scenery, 1600 by 272. The middle 1280 are on every screen; the title hides most of it.
export const headerScenery = (drawing, options = {}) => picture(1600, 272, drawing, { density: 1, ...options });
