// Figures blink. A face is drawn with the other look of its eyes, which is hidden, and the game lays that over the picture now and then.
import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { deflate, inflateSync } from 'node:zlib';
import { each } from './drawing/pen.mjs';
import { fingerprint } from './files.mjs';

// A part of a drawing that changes, by way of `between`, to the look `other`. When it does is a habit that the game knows.
export const changing = (habit, now, between, other) =>
    `<g class="${habit}">${now}</g>` + each([between, other], look => `<g class="${habit}" display="none">${look}</g>`);
const looks = /<g class="(blinks|winks|laughs)"( display="none")?>/g;

// In design pixels. Smaller pictures are icons and portraits, and larger ones are scenes.
const [smallest, largest, lowestEyes] = [240, 700, 25];
const leastShown = 0.15; // of the box around the eyes: behind dark glasses only the lashes' tips would blink
// In texels. Both looks lie alike on a grid, so that they match in the picture's halved copies, too.
const [grid, softEdge] = [4, 4];
const onGrid = texels => Math.ceil(texels / grid) * grid;
const drawnWith = fingerprint(readFileSync('art/blinking.mjs')); // so that a change here redraws no other sprites

// Adds the other looks of a sprite's faces, in rows below its own. `draw` makes a sprite of an SVG text.
export async function addLooks(sprite, svg, draw, cache) {
    const size = Math.max(sprite.width, sprite.height);
    const habits = Array.from(svg?.matchAll(looks) ?? [], ([, habit]) => habit).filter((_, index) => index % 3 === 0);
    if (size < smallest || size > largest || !habits.length) return sprite;

    const others = [];
    for (const face of habits.keys()) others.push([await draw(withLook(svg, face, 1)), await draw(withLook(svg, face, 2))]);
    const key = fingerprint(drawnWith, sprite.key, ...others.flat().map(other => other.key));
    const pixelsOf = ({ key }) => inflateSync(cache.read(key));
    let made;
    const make = () => (made ??= layLooks(sprite, habits, pixelsOf(sprite), others.map(pair => pair.map(pixelsOf))));
    await cache.fill(key, () => promisify(deflate)(make().rows, { level: 1 }));
    await cache.fill(`${key}.json`, () => JSON.stringify(make().faces));
    const faces = JSON.parse(cache.read(`${key}.json`));
    if (!faces.length) return sprite;
    const end = Math.max(...faces.flatMap(({ looks }) => looks.map(({ from, h }) => onGrid(from[1] + h))));
    return { ...sprite, rows: sprite.h, h: end, faces, keyBelow: key };
}

function withLook(text, face, look) {
    let count = 0;
    return text.replace(looks, tag => {
        const [itsFace, itsLook] = [Math.floor(count / 3), count++ % 3];
        return itsFace !== face ? tag : itsLook === look ? '<g>' : '<g display="none">';
    });
}

function layLooks({ w, h, width }, habits, picture, others) {
    const faces = [];
    let [x, y, end] = [0, onGrid(h + grid), h];
    const place = look => {
        if (x + look.w > w) [x, y] = [0, end + grid];
        const from = [x, y];
        x = onGrid(x + look.w + grid);
        end = Math.max(end, onGrid(y + look.h));
        return { ...look, from };
    };
    for (const [face, habit] of habits.entries()) {
        const other = difference(picture, others[face][1], w, h);
        if (!other || other.shown < leastShown || (other.eyes * width) / w < lowestEyes) continue;
        const between = difference(picture, others[face][0], w, h);
        faces.push({ habit, looks: [between, other].map(place) });
    }
    const rows = new Uint8Array((end - h) * w * 4);
    const edge = picture.subarray(-w * 4);
    for (let row = 0; row < grid && faces.length; row++) rows.set(edge, row * edge.length); // goes on, as at the other sides
    for (const { pixels, w: across, from: [left, top] } of faces.flatMap(face => face.looks))
        for (let row = 0; row * across * 4 < pixels.length; row++)
            rows.set(pixels.subarray(row * across * 4, (row + 1) * across * 4), ((top - h + row) * w + left) * 4);
    const describe = ({ x, y, w, h, from }) => ({ x, y, w, h, from });
    return { rows, faces: faces.map(({ habit, looks }) => ({ habit, looks: looks.map(describe) })) };
}

// The part of a picture that differs in another one, as it is there, with a soft edge.
function difference(picture, other, w, h) {
    const places = [];
    for (let i = 0; i < w * h; i++)
        if ([0, 1, 2, 3].some(channel => picture[i * 4 + channel] !== other[i * 4 + channel])) places.push([i % w, Math.floor(i / w)]);
    if (!places.length) return undefined;

    const [columns, lines] = [0, 1].map(axis => places.map(place => place[axis]));
    const [first, last] = [Math.min, Math.max].map(most => [columns, lines].map(all => all.reduce((a, b) => most(a, b))));
    const [wide, eyes] = [0, 1].map(axis => last[axis] - first[axis] + 1);
    const [x, y] = first.map(place => Math.max(0, onGrid(place - softEdge - grid + 1)));
    const [right, bottom] = [Math.min(w, last[0] + softEdge + 1), Math.min(h, last[1] + softEdge + 1)];
    const across = right - x;
    const cover = new Float32Array(across * (bottom - y));
    for (const [column, line] of places)
        for (let v = Math.max(y, line - softEdge); v < Math.min(bottom, line + softEdge + 1); v++)
            for (let u = Math.max(x, column - softEdge); u < Math.min(right, column + softEdge + 1); u++) {
                const share = Math.min(1, 1 + (1.5 - Math.hypot(u - column, v - line)) / (softEdge - 1));
                const i = (v - y) * across + u - x;
                cover[i] = Math.max(cover[i], share);
            }
    const pixels = Uint8Array.from({ length: cover.length * 4 }, (_, i) => {
        const texel = i >> 2;
        const from = (y + Math.floor(texel / across)) * w + x + (texel % across);
        return Math.round(other[from * 4 + (i & 3)] * cover[texel]);
    });
    return { x, y, w: across, h: bottom - y, eyes, shown: places.length / (wide * eyes), pixels };
}
