// A card's picture: a scene, light, and the things on it, cut out like a sticker. It is drawn around its middle, 184 across.
import { ware } from '../../../../art/drawing/things.mjs';
import {
    at, blur, clip, disc, down, dropShadow, each, edge, faint, group, line, oval, path, picture, polar, radial, rect, rimmed, seededRandom, sparkle,
    times,
} from '../../../../art/drawing/screens.mjs';

export const half = 92;
export const whole = paint => rect(-half, -half, 2 * half, 2 * half, 0, paint);

// ---- things; each stands on its foot, and knows its shadow

// A thing by its name.
export const a = (name, x, foot, size = 100, turn = 0) =>
    ({ drawing: ware(name, x, foot - size * 0.46, size, turn), shadow: [x, foot, size * 0.4] });
// A drawing that stands on 0,0; `width` is that of its foot.
export const own = (drawing, x, foot, scale = 1, width = 90, turn = 0) =>
    ({ drawing: at(x, foot, drawing, scale, turn), shadow: [x, foot, (width * scale) / 2] });
// What hangs or flies.
export const aloft = thing => ({ ...thing, shadow: undefined });
// What fills a basket or a crate: things by their centres, as [x, y, size, turn].
export const pile = (name, ...places) => each(places, ([x, y, size, turn]) => ware(name, x, y, size, turn));

const shadowOf = ({ shadow }) => {
    if (!shadow) return '';
    const [x, y, reach] = shadow;
    return oval(x + 3, y - 2, reach * 1.15, Math.max(6, reach * 0.26), radial('#2a0c2899 .35, #2a0c2800'));
};
const drawn = things => each(things, ({ drawing }) => drawing);

// ---- light

export const rays = (colour, count = 12, turn = 0) =>
    times(count, index => at(0, 0, path('M0 0-19-150H19z', colour), 1, turn + (index * 360) / count));

// Gold shines brightest on violet.
const golden = whole(radial('#e05ae0, #8a2cc8 .5, #3a0c80', 0.5, 0.45, 0.75)) +
    group(rays('#ff9af4', 14, 8), faint(0.34)) + disc(0, -6, 90, radial('#fffbd0 .2, #ffe27ac0 .5, #ffb8e000')) +
    times(26, index => disc(...polar(40 + ((index * 37) % 62), index * 137.5), 1.2 + (index % 3) * 0.8, '#fff3b0'));

// `far` is out of focus behind the things. A golden card has a scene of its own. `place` is that within the set:
// each card sees another part of the scene, or a `sky` of its own.
function card(scene, things, place, { light = '#fff6cc', far = [], gold = false, sky } = {}) {
    const random = seededRandom(place * 7 + 5);
    const shine = disc(0, -6, 86, radial(`${light}d8, ${light}80 .4, ${light}00`)) + at(0, -6, group(rays('#fff', 12, place * 11), faint(0.18)));
    const view = at([0, 16, -16][place % 3], [0, -5, -9][(place >> 1) % 3], scene, place % 2 ? '-1.2 1.2' : 1.2);
    const glints = each([[-78, -66, -70], [66, 80, -40], [44, 78, -74]], ([from, to, y], index) => sparkle(random(from, to), y + random(-6, 30), [0.75, 0.6, 0.4][index]));
    return picture(184, 184, at(half, half, group(
        (gold ? golden : sky ?? group(view, blur(1.1, 5)) + shine) +
            group(each(far, shadowOf) + drawn(far), blur(1.2, 10)) +
            each(things, shadowOf) + group(rimmed(drawn(things), '#fffdf6', 2.4), dropShadow('#3a1030', 3, 2.4, 0.5)) +
            glints + whole(radial('#7a143c00 .62, #7a143c58', 0.5, 0.46, 0.74)),
        clip(rect(-half, -half, 184, 184, 15, '#000')),
    )), { density: 1.5 });
}

// The nine cards of a set by their ids. Each is a list of things, which may end with its options.
export const cardSet = (set, scene, cards) =>
    Object.fromEntries(cards.map((list, index) => {
        const options = list.at(-1).drawing ? {} : list.at(-1);
        return [set * 1000 + index + 1, card(scene, list.filter(({ drawing }) => drawing), index, options)];
    }));

// ---- what scenes are made of

// A top that runs into the distance from its front edge up to the line `y`.
export const board = (y, { light, base, dark }) => rect(-half, y, 184, half - y, 0, down(`${dark}, ${base} .3, ${light}`)) + rect(-half, y, 184, 2.5, 0, light);
const depths = [0, 7, 17, 31, 58];
export const checked = (y, colour, paper = '#fffdf8') => {
    const column = (place, depth) => Math.max(-half, Math.min(half, place * (15 + depth * 0.22)));
    const cell = (row, place) => {
        const [far, near] = [depths[row], depths[row + 1]];
        const corners = `M${column(place, far)} ${y + far}H${column(place + 1, far)}L${column(place + 1, near)} ${y + near}H${column(place, near)}z`;
        return column(place, far) < half && column(place + 1, far) > -half ? path(corners, colour) : '';
    };
    return rect(-half, y, 184, half - y, 0, paper) + times(4, row => times(8, place => cell(row, place * 2 - 8 + (row % 2)))) +
        rect(-half, y, 184, half - y, 0, down('#5a1c3a50, #5a1c3a00 .5'));
};
export const planks = (y, { light, base, dark, outline }) => board(y, { light, base, dark }) +
    each([-5, -4, -3, -2, -1, 0, 1, 2, 3, 4, 5], place => line(`M${place * 18 + 9} ${y}L${place * 34 + 17} ${half}`, outline, 1.4, faint(0.4)));
// A striped awning along the upper edge.
export const eaves = (depth, colours, count = 8) => {
    const width = 184 / count;
    return times(count, index => path(`M${-half + index * width}-92h${width}v${depth}a${width / 2} ${width * 0.42} 0 0 1 ${-width} 0z`, colours[index % 2])) +
        rect(-half, -half, 184, depth, 0, down('#ffffff50, #5a1c3a30'));
};
export const garland = (y, sag, colours, count = 7) => {
    const along = share => [-half + share * 184, y + 4 * sag * share * (1 - share)];
    return line(`M-92 ${y}Q0 ${y + 2 * sag} 92 ${y}`, '#fff', 1.6) + times(count, index => {
        const [[x, top], [u, side]] = [along((index + 0.1) / count), along((index + 0.9) / count)];
        return path(`M${x} ${top}L${u} ${side} ${(x + u) / 2} ${(top + side) / 2 + 20}z`, colours[index % colours.length]);
    });
};
export const lamps = (y, sag, colour = '#ffe9a0', count = 7) => line(`M-92 ${y}Q0 ${y + 2 * sag} 92 ${y}`, '#3a1c4a', 1.6) + times(count, index => {
    const share = (index + 0.5) / count;
    const [x, top] = [-half + share * 184, y + 4 * sag * share * (1 - share) + 4];
    return disc(x, top, 11, radial(`${colour}c0, ${colour}00`)) + disc(x, top, 3.6, '#fffdf0');
});
export const meadow = (y, far, near) => path(`M-92 ${y}Q-50 ${y - 16} 0 ${y - 4}T92 ${y - 6}V92H-92z`, far) + path(`M-92 ${y + 18}Q-30 ${y + 2} 30 ${y + 16}T92 ${y + 10}V92H-92z`, near);
export const bushes = (y, colour, places) => each(places, ([x, radius]) => disc(x, y, radius, colour));
export const frameOf = (x, y, width, height, view, wood = '#fff', shadow = '#d8a8b8') =>
    rect(x - 5, y - 5, width + 10, height + 10, 7, shadow) + rect(x - 6, y - 7, width + 12, height + 12, 7, wood) +
    group(view, clip(rect(x, y, width, height, 4, '#000'))) + line(`M${x + width / 2} ${y}v${height}M${x} ${y + height / 2}h${width}`, wood, 4) +
    rect(x, y, width, height, 4, 'none', edge(shadow, 1.2));
