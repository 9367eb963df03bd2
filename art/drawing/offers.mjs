// What the offers' illustrations have in common. An `art` is 640 by 660. A `header` lies over the frame's upper edge,
// and is drawn as if that ran along y = 10, from x = 10 to 1050.
import { coinHeap } from './coins.mjs';
import {
    at, clip, disc, down, dropShadow, each, edge, faint, group, line, path, picture, radial, rect, rimmed, seededRandom, times,
} from './screens.mjs';

export const art = drawing => picture(640, 660, drawing, { density: 1.5 });
// Nearly as wide as the smallest page that holds it together with the art.
export const header = drawing => picture(1040, 200, at(-10, 6, drawing), { density: 0.975 });

// A light rim and a soft shadow, which lift a thing off the stage.
export const sticker = drawing => group(rimmed(drawing, '#fffaf0', 4), dropShadow('#2a0c38', 6, 7, 0.5));

export const cutOut = (x, y, drawing, scale = 1, turn = 0) => at(x, y, sticker(at(0, 0, drawing, scale, turn)));

export const ground = (x, y, rx, ry = 34) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${radial('#1c0828a0 .4, #1c082800')}"/>`;

// Riches at the foot of the picture: a mound of coins, with stacks and gems before it.
export const riches = ({ width = 560, height = 120, seed = 8 } = {}) =>
    ground(320, 624, Math.min(width * 0.56, 314)) + at(320, 636, coinHeap(width, height, 1.15, seed));
export const foreground = places => each(places, ([x, y, thing, scale = 1, turn = 0]) => at(x, y, thing, scale, turn));

// ---- headers

const sprinkleColours = ['#fff', '#ffe14a', '#6fd6ff', '#ff8fbe'];

// From the right: how wide a drip is, how far it runs, and the gap after it.
const drips = [[36, 86, 16], [26, 20, 40], [40, 4, 26], [30, 12, 30], [44, 2, 20], [28, 10, 34], [46, 0, 24], [30, 10, 26], [42, 4, 30],
    [32, 8, 18], [24, 34, 16], [38, 62, 20], [28, 22, 24], [60, 10, 170], [42, 50, 0]];

export function icing(cream) {
    const random = seededRandom(31);
    const drip = ([width, run, gap]) => `v${run}a1 1 0 0 1 ${-width} 0v${-run}${gap ? `a${gap / 2} 12 0 0 0 ${-gap} 0` : ''}`;
    const places = Array.from({ length: 26 }, (_, index) => [300 + index * 28 + random(-8, 8), 30 + random(-8, 10)]);
    return (
        path(`M10 68Q10 8 70 8h920q60 0 60 60${each(drips, drip)}z`, down(`${cream.light}, ${cream.base} .4, ${cream.dark}`),
            edge(cream.outline, 2), dropShadow(cream.outline, 6, 3, 0.45)) +
        line('M22 50q8-32 48-34h920', '#fff', 4, faint(0.55)) +
        each(places, ([x, y], index) => at(x, y, line('M-5 0h10', sprinkleColours[index % 4], 5), 1, random(-70, 70)))
    );
}

// A striped market awning.
export function awning(colours, width = 65) {
    const stripe = index => {
        const x = 10 + index * width;
        return path(`M${x} 8h${width}v62a${width / 2} 26 0 0 1 ${-width} 0z`,
            down(`${colours[index % 2].light}, ${colours[index % 2].base} .3, ${colours[index % 2].dark}`), edge(colours[index % 2].outline, 2));
    };
    return group(times(1040 / width, stripe), dropShadow('#2a1240', 6, 3, 0.45)) +
        rect(6, 2, 1048, 16, 8, down('#fff3a6, #ffcb3d .5, #dd9412'), edge('#8f560a', 2.2));
}

// Bunting on a string that hangs from the upper edge.
export function pennants(colours) {
    const flag = index => {
        const x = 24 + index * 46;
        const swing = Math.sin(((index % 5.5) / 5.5) * Math.PI) * 26;
        const colour = colours[index % colours.length];
        return path(`M${x} ${14 + swing}h38l-19 48z`, down(`${colour.light}, ${colour.base} .4, ${colour.dark}`), edge(colour.outline, 2));
    };
    return group(times(22, flag), dropShadow('#2a1240', 5, 3, 0.4));
}

// A bank of clouds, which swells and ebbs along the edge.
const puff = (x, index) => {
    const swell = Math.abs(Math.sin(x / 92));
    return disc(x, 26 + 10 * swell, 26 + 22 * swell + (index % 3) * 4, radial('#fff .45, #eaf6ff .75, #a9d4f8', 0.42, 0.34, 0.72));
};
const puffs = Array.from({ length: 27 }, (_, index) => 36 + index * 38);
const bank = each(puffs.filter((_, index) => index % 2), puff) + each(puffs.filter((_, index) => index % 2 === 0), puff) +
    rect(0, 0, 1060, 34, 0, '#fff');
export const clouds = group(group(bank, clip(rect(10, 8, 1040, 240, 58, '#000'))), dropShadow('#1a4a8c', 6, 4, 0.4));
