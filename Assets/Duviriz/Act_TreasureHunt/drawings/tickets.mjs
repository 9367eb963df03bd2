// The three tickets of a hunt, on end: 270 by 340.
import {
    at, clip, disc, down, edge, faint, gleam, group, line, path, picture, rect, sheer, star, times,
} from '../../../../art/drawing/screens.mjs';

const metals = {
    copper: { foil: '#ffe0c4, #f0935a .4, #c05c2a', rim: '#6e2c10', print: '#9a4418', sky: '#b8481e, #ffb47a', rays: '#ffe4cc' },
    silver: { foil: '#ffffff, #ccd8ea .4, #8a9cba', rim: '#3c4a68', print: '#60708e', sky: '#4a6aa8, #b8dcff', rays: '#ffffff' },
    gold: { foil: '#fff6b8, #ffd23e .4, #f09a12', rim: '#8a4a06', print: '#b86c08', sky: '#e0560c, #ffd84a', rays: '#fff6c0' },
};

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
