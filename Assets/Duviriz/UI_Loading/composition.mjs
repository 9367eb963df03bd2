// The loading page's two pictures of a kitchen: the view from it, out of focus, and before that who works there, with the best that is
// served. They are made of the kitchen's own drawings, at the last upgrade level.
import {
    at, block, blur, clip, down, each, faint, group, line, oval, path, picture, quad, radial, rect, rimmed, rounded, times,
} from '../../../art/drawing/screens.mjs';

// ---- the view

const [width, height, table] = [2240, 1280, 640]; // from `table` down, a cloth covers the view
const stageScale = 1.28; // of the kitchen's backdrop, which then fills the width
const awning = 345; // its lower edge on a phone, from which garlands hang

// `light` is the colour of the hour, and `shade` that of the corners. `shift` brings what would be cut off into the view.
export const roomPicture = ({ backdrop }, { light, shade, shift = 0, hanging = '' }) =>
    picture(width, height,
        rect(0, 0, width, height, 0, down(`${shade} .5, ${light}`)) +
            at(width / 2 - 720 * stageScale + shift, table + 4 - 346 * stageScale, backdrop.drawing, stageScale) +
            oval(width / 2, table - 150, 800, 380, radial(`${light}80, ${light}30 .5, ${light}00`)) +
            rect(0, 0, width, table + 40, 0, radial(`${shade}00 .5, ${shade}90`, 0.5, 0.72, 0.62)) +
            group(hanging, blur(2.2, 4)),
        { density: 0.5 });

// A garland whose spans hang by cords, so that it is in its place on square screens too. `draw` gets the number of a thing, which hangs
// from 0,0.
export function garland({ from = awning, spans = 7, count, sag = 26, cord = 'none', draw }) {
    const span = width / spans;
    const thing = index => {
        const share = ((index % count) + 0.5) / count;
        return at((Math.floor(index / count) + share) * span, from + 4 * sag * share * (1 - share), draw(index), 1, 10 - 20 * share);
    };
    return line(times(spans, index => `M${index * span} ${from}q${span / 2} ${2 * sag} ${span} 0v-500`), cord, 3) + times(spans * count, thing);
}

// ---- what stands before it

export const steam = line('M-16 0c-14-18 12-26 0-46s8-26 2-38M14-4c-14-20 14-30 0-54s8-20 4-34', '#fff', 9, 'opacity=".6"', blur(3, 80));

// A food that is made of these layers.
export const best = (foods, ...layers) => layers.map(name => [foods[name]].flat().at(-1)).join('');

// A board on which all stands. It was drawn on the stage, whose perspective it shares with the kitchen's own things.
const edges = { left: 176, right: 1264, back: 420, front: 540, radius: 26 };
const surface = path(rounded(quad(edges.left, edges.right, edges.back, edges.front), edges.radius), '#000');
const reflections = path(each([[330, 90], [460, 20], [800, 60], [1150, 70]], ([x, size]) => `M${x} 420h${size}l-70 120h${-size}z`), '#fff', faint(0.2));
const board = ({ texture = '', ...look }, shadow) =>
    at(-120, -84,
        block({ ...edges, height: 20, ...look }) + group(texture + reflections + oval(shadow + 120, edges.back, 170, 34, radial('#3a1c3a80 .3, #3a1c3a00')), clip(surface)));

const put = ([drawing, x, y, scale, turn]) => at(x, y, drawing, scale, turn);

// `figure` stands behind the board, and `things` on it, from back to front. Each is [drawing, x, y, scale, turn].
export const scenePicture = ({ light, top, figure, things }) =>
    picture(1200, 480,
        group(rimmed(put(figure), light), clip(rect(0, 0, 1200, 350, 0, '#000'))) + board(top, figure[1]) + each(things, put),
        { density: 1.5 });
