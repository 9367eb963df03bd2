// The passes: tickets, and the cards that sell them.
import { foils, ticket } from '../../../../art/drawing/festive.mjs';
import { at, clip, down, edge, faint, gleam, group, line, path, picture, rect, times } from '../../../../art/drawing/screens.mjs';
import { gem } from '../../../../art/drawing/treasure.mjs';

const violet = { foil: '#f6d8ff, #c07af5 .4, #7a3cd8', rim: '#46127a', print: '#5c24a8' };
export const tickets = { golden: ticket(foils.gold), blue: ticket(foils.blue), diamond: ticket(violet, at(0, 0, gem, 1.5)) };

// A ticket on end. Its corners and the notches at its tear are bitten out.
function outlineOf({ width, height, tear }, inset) {
    const [left, right, top, bottom] = [inset, width - inset, inset, height - inset];
    const [corner, notch] = [22, 20];
    const bite = (radius, x, y) => `A${radius} ${radius} 0 0 0 ${x} ${y}`;
    return (
        `M${left + corner} ${top}H${right - corner}${bite(corner, right, top + corner)}V${tear - notch}${bite(notch, right, tear + notch)}` +
        `V${bottom - corner}${bite(corner, right - corner, bottom)}H${left + corner}${bite(corner, left, bottom - corner)}` +
        `V${tear + notch}${bite(notch, left, tear - notch)}V${top + corner}${bite(corner, left + corner, top)}z`
    );
}

const colours = {
    golden: { ...foils.gold, sky: '#ffb02e, #ffe27a', rays: '#fff6c0' },
    super: { ...violet, sky: '#6a2cc0, #c07af5', rays: '#f6d8ff' },
};

// Above its tear is room for a ticket, and below, on cream, for what the pass brings.
export function passCard(pass, size) {
    const { width, height, tear } = size;
    const { foil, rim, print, sky, rays } = colours[pass];
    const [outer, inner] = [outlineOf(size, 0), outlineOf(size, 13)];
    const burst = times(12, index => at(width / 2, tear / 2, path('M0 0-34-420H34z', rays, faint(0.3)), 1, index * 30 + 15));
    const faces = rect(0, 0, width, tear + 4, 0, down(sky)) + burst + rect(0, tear, width, height - tear, 0, down('#fffaf0, #ffe8c4'));
    return picture(width + 8, height + 20, at(4, 4,
        path(outer, '#1a0840', faint(0.4), 'transform="translate(0 14)"') + path(outer, rim, edge(rim, 4), 'transform="translate(0 8)"') +
        path(outer, down(foil), edge(rim, 4)) +
        group(faces, clip(path(inner, '#000'))) + path(inner, 'none', edge(print, 3)) + line(`M40 ${tear}H${width - 40}`, print, 5, 'stroke-dasharray="1 13"') +
        gleam(`M34 7H${width / 2}`, 4)), { density: 1.25 });
}
