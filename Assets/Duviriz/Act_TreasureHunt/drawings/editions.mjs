// The pictures that every edition of the hunt has, each with its own drawings.
import { ticket } from '../../../../art/drawing/festive.mjs';
import {
    at, clip, disc, down, each, edge, faint, gleam, group, line, oval, path, picture, radial, rect, rimmed, shade, sheer, star, times,
    twinkles,
} from '../../../../art/drawing/screens.mjs';

const metals = {
    copper: { foil: '#ffe0c4, #f0935a .4, #c05c2a', rim: '#6e2c10', print: '#9a4418', sky: '#b8481e, #ffb47a', rays: '#ffe4cc' },
    silver: { foil: '#ffffff, #ccd8ea .4, #8a9cba', rim: '#3c4a68', print: '#60708e', sky: '#4a6aa8, #b8dcff', rays: '#ffffff' },
    gold: { foil: '#fff6b8, #ffd23e .4, #f09a12', rim: '#8a4a06', print: '#b86c08', sky: '#e0560c, #ffd84a', rays: '#fff6c0' },
};

// As tickets lie in a pack, with the chest of the item's picture: a star is the golden ticket's.
export function looseTicket(metal) {
    const { print, rays } = metals[metal];
    const chest = path('M-34-4v-6q0-17 17-17h34q17 0 17 17v6zM-34 2h68v20q0 6-6 6h-56q-6 0-6-6z', print);
    const lock = rect(-8, -11, 16, 22, 4, rays) + disc(0, 0, 3.5, print);
    return ticket(metals[metal], chest + lock);
}

// Bitten out at its corners, and at the tear above its stub.
function outlineOf(width, height, tear, inset) {
    const [left, right, top, bottom] = [inset, width - inset, inset, height - inset];
    const [corner, notch] = [20, 15];
    const bite = (radius, x, y) => `A${radius} ${radius} 0 0 0 ${x} ${y}`;
    return (
        `M${left + corner} ${top}H${right - corner}${bite(corner, right, top + corner)}V${tear - notch}${bite(notch, right, tear + notch)}V${bottom - corner}` +
        `${bite(corner, right - corner, bottom)}H${left + corner}${bite(corner, left, bottom - corner)}V${tear + notch}${bite(notch, left, tear - notch)}V${top + corner}${bite(corner, left + corner, top)}z`
    );
}

// `emblem` stands on 0,0, about 150 wide. One to three stars tell the metals apart, too.
export function uprightTicket(metal, emblem) {
    const { foil, rim, print, sky, rays } = metals[metal];
    const [width, height, tear] = [254, 318, 256];
    const [outer, inner] = [outlineOf(width, height, tear, 0), outlineOf(width, height, tear, 11)];
    const count = Object.keys(metals).indexOf(metal) + 1;
    const burst = times(14, index => at(width / 2, 142, path('M0 0-24-300H24z', rays, sheer(0.32)), 1, (index * 360) / 14));
    const faces = rect(0, 0, width, tear, 0, down(sky)) + burst + disc(width / 2, 142, 90, rays, faint(0.3)) +
        rect(0, tear, width, 80, 0, down(foil));
    const stars = times(count, index => at(width / 2 + (index - (count - 1) / 2) * 42, 40 - (count === 3 && index === 1 ? 5 : 0),
        path(star(5, 20, 10, 3), '#fff6c0', edge(rim, 3.4))));
    return picture(270, 340, at(8, 6,
        path(outer, rim, edge(rim, 4), 'transform="translate(0 10)"') + path(outer, down(foil), edge(rim, 4)) +
        group(faces, clip(path(inner, '#000'))) + path(inner, 'none', edge(print, 3)) +
        line(`M32 ${tear}H${width - 32}`, rim, 4.5, 'stroke-dasharray="1 12"') +
        at(width / 2, 226, emblem) + stars + gleam(`M34 6H${width * 0.55}`, 3.6, 0.9)), { density: 1.5 });
}

// ---- the run page

const density = { soft: 0.5, tall: 0.8, box: 1.25, small: 1.5 };

export const stage = drawing => picture(1600, 1080, drawing, { density: density.soft });
export const sideOfStage = drawing => picture(230, 1080, drawing, { density: density.tall });

// `drawing` stands on 0,0. A lid, which lies over its box, has no shadow of its own.
export const box = (drawing, scale = 1) => picture(220, 240, shade(110, 226, 92, 12) + at(110, 226, drawing, scale), { density: density.box });
export const lidOfBox = drawing => picture(220, 240, at(110, 226, drawing), { density: density.box });

export const jokerIn = (drawing, x, y, scale) => picture(190, 210, at(x, y, rimmed(drawing, '#fff', 3), scale), { density: density.small });

// Light behind the boxes in special rounds.
export const limelight = (light = '#ffe27a', rays = '#fff3b0') =>
    picture(1000, 420,
        oval(500, 230, 490, 190, radial(`${light}d0, ${light}70 .5, ${light}00`)) +
            at(500, 230, times(18, index => at(0, 0, path('M0 0-26-200H26z', down(`${rays}00, ${rays}b0`)), 1, index * 20)), '2.2 .95') +
            each([[120, 90], [250, 40], [390, 70], [610, 66], [750, 38], [880, 92], [60, 200], [940, 196]], ([x, y], index) =>
                at(x, y, path(star(5, 16, 8, 3), '#fff6c8', edge('#d98a10', 2.6)), index % 2 ? 1 : 0.7, index * 25)),
        { density: density.soft });

// Beside the rules, whose ribbon covers its lower end.
export const emblemOf = drawing =>
    picture(300, 330, at(150, 306, rimmed(drawing, '#fff', 4), 0.98) + twinkles([[40, 110, 1.6], [266, 140, 1.8]]), { density: density.small });
