// What event pages are dressed with: tickets, garlands, lamps, a funfair, and scenery for the header.
import {
    across, at, clip, disc, down, each, edge, faceOf, faint, filter, group, line, material, materials, mix, path, picture, placed,
    polar, radial, rect, seededRandom, solid, star, times,
} from './screens.mjs';
import { ware } from './things.mjs';

const { gold } = materials;

// ---- tickets, 200 by 104, around their middle

export const foils = {
    gold: { foil: '#fff3a6, #ffd23e .4, #f5a017', rim: '#a85a08', print: '#d9820f' },
    blue: { foil: '#b8ecff, #5cbcff .4, #3a8cf0', rim: '#1c5fb0', print: '#2672d0' },
};

const ticketOutline = 'M-88-52h176q0 12 12 12v26a14 14 0 0 0 0 28v26q-12 0-12 12h-176q0-12-12-12v-26a14 14 0 0 0 0-28v-26q12 0 12-12z';
export const stampedStar = ({ print }) => path(star(5, 35, 17, 5), print) + at(0, -3, path(star(5, 33, 16, 5), '#fffbe6'));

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

// A drawing's pale shape: what isn't there yet. `colour` has channels from 0 to 1.
export const promised = (drawing, colour = [1, 1, 1], opacity = 0.3) =>
    group(drawing, filter(5, `<feColorMatrix values="${each(colour, channel => `0 0 0 0 ${channel} `)}0 0 0 ${opacity} 0"/>`));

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

// ---- the funfair. Things stand on 0,0.

const cabins = ['#ff7ab0', '#ffd23e', '#5fd0ff', '#9be24a'];

// 230 high.
export function bigWheel({ frame = '#e8a8ff', rim = '#ffd0ff', legs = '#4a1c94' } = {}) {
    const spoke = index => `M${polar(12, index * 30).join(' ')}L${polar(88, index * 30).join(' ')}`;
    const cabin = index =>
        at(...polar(92, index * 30 + 15), path('M-11 4h22v7a11 10 0 0 1-22 0z', cabins[index % 4]) + path('M-13 4Q0-10 13 4z', '#fff2d8') +
            line('M-7 0v6M7 0v6', '#fff2d8', 2));
    return (
        line('M-50 0 0-124 50 0', legs, 10) + line('M-30-46h60M-42-18h84', legs, 5) +
        at(0, -124,
            disc(0, 0, 112, radial('#ffb0f060, #ffb0f000')) +
            line(times(12, spoke), frame, 2.2) + disc(0, 0, 92, 'none', edge(legs, 9)) + disc(0, 0, 92, 'none', edge(rim, 4)) +
            disc(0, 0, 58, 'none', edge(frame, 3)) +
            times(12, cabin) + times(24, index => at(...polar(74, index * 15), bulb, 0.5)) +
            disc(0, 0, 15, faceOf(gold), edge(gold.outline, 2)) + path(star(5, 9, 4.5, 1.5), '#fff6c0'))
    );
}

// Stripes that run from a tent's tip to its eaves.
function canvas(reach, height, colours, count) {
    const rib = x => `C${x * 0.16} ${-height * 0.66} ${x * 0.5} ${-height * 0.28} ${x} 0`;
    const back = x => `C${x * 0.5} ${-height * 0.28} ${x * 0.16} ${-height * 0.66} 0 ${-height}`;
    const stop = index => -reach + (index * 2 * reach) / count;
    return times(count, index => path(`M0 ${-height}${rib(stop(index))}H${stop(index + 1)}${back(stop(index + 1))}z`, colours[index % 2]));
}
const scallops = (reach, depth, colours, count, outline) =>
    times(count, index => path(`M${-reach + (index * 2 * reach) / count} 0h${(2 * reach) / count}a${reach / count} ${depth} 0 0 1 ${(-2 * reach) / count} 0z`, colours[index % 2], edge(outline, 1.6)));

export const pennant = colour => line('M0 0v-26', '#fff2d8', 3) + path('M1-26q12-4 26 4-12 8-26 6z', colour);

// 176 wide and 176 high.
export function bigTop(colours = ['#ff5f86', '#fff0ea'], outline = '#8a1d4c') {
    const shade = shape => path(shape, across('#ffffff30, #ffffff00 .35, #5a0c4a00 .5, #5a0c4a80'));
    const wall = 'M-70-66h140V0h-140z';
    const roof = 'M0-150C-14-116-44-86-88-66h176C44-86 14-116 0-150z';
    return (
        at(0, -148, pennant('#ffd23e')) +
        times(10, index => rect(-70 + index * 14, -66, 14, 66, 0, colours[(index + 1) % 2])) + shade(wall) +
        path('M-24 0v-26Q-24-54 0-58 24-54 24-26V0z', radial('#fff3a6, #ffb84a .5, #a8306a', 0.5, 0.8, 0.8), edge(outline, 2)) +
        path('M-24 0v-26Q-24-54 0-58-4-22-24 0zM24 0v-26Q24-54 0-58 4-22 24 0z', '#ffd23e', edge(outline, 1.8)) +
        at(0, -66, canvas(88, 84, colours, 8)) + shade(roof) + line(roof, outline, 2) +
        at(0, -66, scallops(88, 10, ['#ffd23e', colours[1]], 11, outline)) +
        each([-77, -45, -13, 19, 51, 83], x => at(x - 3, -66, bulb, 0.7))
    );
}

// 130 wide and 150 high.
export function carousel(colours = ['#5fd0ff', '#fff4e0'], outline = '#1c3f8a') {
    const horse = (x, y, name = 'carousel-horse') => line(`M${x}-86V-14`, '#ffe27a', 3) + ware(name, x, y, 46);
    return (
        at(0, -128, pennant('#ff7ab0')) +
        path('M-52-84h104v70h-104z', radial('#ffe9a0, #ff9ac0 .6, #7a2cb8', 0.5, 0.5, 0.75)) + rect(-14, -84, 28, 72, 0, across('#ffd23e, #fff6c0 .4, #e8960f')) +
        horse(-38, -42) + horse(38, -48) + horse(2, -36) +
        solid('M-62-16h124l-6 16h-112z', material('#ffb0d0', '#ff6f9c', '#c8386e', outline), 2) + each([-45, -15, 15, 45], x => at(x, -8, bulb, 0.6)) +
        at(0, -84, canvas(66, 46, colours, 8) +
            path('M0-46C-10-30-32-13-66 0H66C32-13 10-30 0-46z', across('#ffffff40, #ffffff00 .4, #1c1f6a70'), edge(outline, 2)) +
            scallops(66, 9, ['#ff7ab0', colours[1]], 10, outline))
    );
}

// A stall with a lit counter, 84 wide and 92 high.
export const booth = (colours = ['#ffd23e', '#fff6e0'], outline = '#8a4a0c') =>
    rect(-36, -66, 72, 66, 3, down('#ffe9a0, #ff9c6a .6, #b8407a')) + rect(-40, -26, 80, 26, 3, down('#a85ae0, #6a2cb0'), edge('#3d1680', 2)) +
    placed(disc(0, 0, 6, '#ff7ab0'), [[-20, -36], [-6, -36], [8, -36], [22, -36]]) +
    at(0, -62, canvas(46, 24, colours, 6) + scallops(46, 9, colours, 6, outline)) + line('M-46-62h92', outline, 2) + at(0, -84, bulb, 0.8);

// A cluster on strings that meet at 0,0.
// The far side of the fair: a coaster's track on trestles, with lamps.
export function coaster(width, height, colour, seed = 3) {
    const crest = x => -height * Math.sin((Math.PI * x) / width) ** 0.5 * (0.6 + 0.3 * Math.sin(x / 34 + seed));
    const posts = Math.floor(width / 14);
    const track = `M0 0${times(posts * 2, index => `L${(index + 1) * 7} ${crest((index + 1) * 7).toFixed(1)}`)}`;
    return line(times(posts + 1, index => `M${index * 14} ${crest(index * 14).toFixed(1)}V0`), colour, 2) + line(`M0-18H${width}`, colour, 2) +
        line(track, colour, 6) +
        times(Math.floor(width / 28), index => at(index * 28 + 7, crest(index * 28 + 7) - 4, bulb, 0.45));
}

// ---- an audience

const faces = ['#ffd6b8', '#eab07a', '#a86c44', '#ffe9d6'];
const tops = ['#ff8a5a', '#ffd24a', '#5fc8f0', '#f06a9a', '#8ad070', '#b890f0', '#ffffff'];
const heads = ['#402e48', '#8a4e28', '#f0c050', '#66361a'];

// Rows of people on a stand whose front edge is y = 0. Those farther away are smaller, and paler with `haze`.
export function audience({ width, rows = 4, haze = '#1c2f66', far = 0.72, near = 0.3, size = 1, seed = 3 }) {
    const random = seededRandom(seed);
    const any = colours => colours[Math.floor(random(0, colours.length))];
    const row = index => {
        const depth = rows > 1 ? 1 - index / (rows - 1) : 0;
        const scale = size * (1 - 0.3 * depth);
        const tint = colour => mix(colour, haze, near + (far - near) * depth);
        const person = place => {
            const [top, cheer] = [tint(any(tops)), random()];
            const arms = cheer > 0.66 ? line(`M-11-12Q-19-24-15-${Math.round(random(40, 50))}M11-12Q19-24 15-${Math.round(random(40, 50))}`, top, 6) : '';
            return at((place * 34 + (index % 2) * 17) * scale + random(-3, 3), -depth * rows * 25 * size + random(-2, 2),
                arms + path('M-16 26V-4Q-14-15 0-15T16-4V26z', top) + disc(0, -24, 11, tint(any(faces))) +
                path(cheer > 0.4 ? 'M-12-22a12 12.500 0 0 1 24 0q-12-9-24 0z' : 'M-12-14v-10a12 12.500 0 0 1 24 0v10l-4-10q-8-4-16 0z', tint(any(heads))), scale.toFixed(3));
        };
        return times(Math.ceil(width / (34 * scale)) + 1, person);
    };
    return times(rows, row);
}

// ---- scenery

// Rolling ground along the lower edge of a header.
export function hills(width, top, bottom, colour, { seed = 5, step = 130, height = 12 } = {}) {
    const random = seededRandom(seed);
    const heights = Array.from({ length: Math.ceil(width / step) + 1 }, () => top + random(-height, height));
    const rise = (y, index) => (index ? `C${(index - 0.5) * step} ${heights[index - 1].toFixed(1)} ${(index - 0.5) * step} ${y.toFixed(1)} ${index * step} ${y.toFixed(1)}` : `V${y.toFixed(1)}`);
    return path(`M0 ${bottom}${each(heights, rise)}V${bottom}z`, colour);
}

export const cloudBank = (colour = '#fff') => path('M-70 18a18 18 0 0 1 6-35 26 26 0 0 1 44-16 34 34 0 0 1 58 10 22 22 0 0 1 30 22 12 12 0 0 1-2 19z', colour);

// A round window onto an event's world, 470 across in a poster of 560 by 520, which a figure leaves towards the player.
export const porthole = (view, rim, shade) =>
    disc(280, 244, 222, shade, faint(0.45)) + group(view, clip(disc(280, 236, 214, '#000'))) +
    disc(280, 236, 218, 'none', edge('#fff', 17)) + disc(280, 236, 218, 'none', edge(rim, 9));

// An event header's scenery, 1600 by 272. The middle 1280 are on every screen; the title hides most of it.
export const headerScenery = (drawing, options = {}) => picture(1600, 272, drawing, { density: 1, ...options });
