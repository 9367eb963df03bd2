// The parts of a room: the backdrop behind the guests, the canopy over them, and the counter with the worktop before it.
// They reach beyond the stage, as far as a large window on the widest monitor and the squarest tablet see.
import { materials, moved, quad, recede, topOf } from './depth.mjs';
import { at, blur, clip, down, dropShadow, each, edge, faint, group, line, mix, path, pattern, rect, rounded, times } from './pen.mjs';

export const room = { left: -200, width: 1840, top: -140, counter: 346, floor: 550, bottom: 830 };
export const worktop = { left: 8, right: 1316, back: 424, front: 672 };

// A strip across the whole room.
export const band = (top, height, fill, ...attributes) => rect(room.left, top, room.width, height, 0, fill, ...attributes);

// Blurs and veils a view that was drawn in plain shapes, so that nothing in it competes with the guests and their orders.
export function backdrop({ sky, view, veil = '#bfe6ff1a, #e6e6fa5c' }) {
    const height = 520;
    return {
        box: [room.left, room.top, room.width, height],
        density: 1,
        drawing: band(room.top, height, down(sky)) + group(view, blur(3, 2)) + band(room.top, height, down(veil)),
    };
}

// A bird far away in the sky.
export const gull = colour => group(line('M-24 3Q-13-13 0 0 13-13 24 3', colour, 4.6), blur(1));

// What hangs from the upper edge of the screen. It should end above y = 70, behind the top bar.
export const canopy = drawing => ({ box: [room.left, -100, room.width, 190], density: 1, drawing });

export function awning(...cloths) {
    const width = 72;
    const stripe = ({ light, base, dark }) => path(`M0-100h${width}V32a36 24 0 0 1-${width} 0z`, down(`${dark} .35, ${base} .8, ${light}`));
    const stripes = times(26, index => at((index - 3) * width, 0, stripe(cloths[index % cloths.length])));
    return canopy(group(stripes, dropShadow('#27407a', 9, 5, 0.3)));
}

// ---- paints for the wall below the counter

export const bricks = ({ light, base, dark }) =>
    pattern(48, 52, rect(0, 0, 48, 52, 0, dark) +
        each([[1, 1], [-23, 27], [25, 27]], ([x, y]) => rect(x, y, 46, 24, 4, down(`${mix(base, light, 0.25)}, ${mix(base, dark, 0.3)}`))));

export const checks = (one, other, size = 26) =>
    pattern(2 * size, 2 * size, rect(0, 0, 2 * size, 2 * size, 0, one) + each([0, size], place => rect(place, place, size, size, 0, other)));

// ---- the foreground

const overhang = () => down('#1d1c3c99, #1d1c3c00');

function counter({ light, base, dark, outline }) {
    const grain = 'M-120 371h120M40 360h220M330 372h280M700 358h190M960 373h240M1180 359h200M90 376h120M1420 370h150';
    return (
        band(396, 26, overhang()) +
        band(room.counter, 40, down(`${mix(base, dark, 0.6)}, ${base} .45, ${light}`)) +
        line(grain, dark, 1.5, faint(0.35)) +
        band(384, 16, down(`${dark}, ${outline}`)) +
        band(383, 2.5, mix(light, '#fff', 0.6)) +
        band(room.counter - 1, 2, outline)
    );
}

function floorboards({ base, dark, outline }) {
    const joint = x => `M${recede(x, room.bottom, room.floor)} ${room.floor}L${x} ${room.bottom}`;
    return (
        band(room.floor, room.bottom - room.floor, down(`${mix(dark, outline, 0.5)}, ${base}`)) +
        line(times(30, index => joint(index * 70 - 300)), outline, 2, faint(0.5))
    );
}

function cabinets({ light, base, dark, outline }, handles) {
    const { left, right } = worktop;
    const panel = (y, height) =>
        rect(0, y, 238, height, 9, down(`${base}, ${mix(base, dark, 0.45)}`), edge(outline)) +
        line(`M10 ${y + 3}h218`, light, 2, faint(0.5));
    const handle = y => rect(84, y + 3, 70, 9, 4.5, outline, faint(0.5)) + rect(84, y, 70, 9, 4.5, down(`${handles.light}, ${handles.dark}`), edge(handles.outline, 1.5));
    const unit = panel(0, 40) + handle(10) + panel(48, 100) + rect(18, 78, 202, 70, 6, dark, faint(0.45)) + handle(58);
    return (
        rect(left + 14, 680, right - left - 28, 160, 0, dark, edge(outline)) +
        times(5, index => at(38 + index * 252.5, 699, unit)) +
        rect(left + 14, 688, right - left - 28, 16, 0, overhang())
    );
}

function slab(material, texture) {
    const { left, right, back, front } = worktop;
    const top = rounded(quad(left, right, back, front), 22);
    const reflection = ([x, width]) => `M${x} ${back}h${width}l-130 250h${-width}z`;
    const reflections = path(each([[330, 70], [420, 18], [850, 60], [1230, 50]], reflection), '#fff', faint(0.3));
    return (
        rect(left + 2, front - 22, right - left - 4, 42, 15, down(`${material.base} .4, ${material.dark}`), edge(material.outline)) +
        path(top, topOf(material), edge(mix(material.light, '#fff', 0.7), 3)) +
        group(texture + reflections, clip(path(top, '#000')))
    );
}

export function worktopShadow() {
    const { left, right, back, front } = worktop;
    const [backLeft, backRight, frontRight, frontLeft] = moved(quad(left - 10, right + 16, back, front), 0, 40);
    const corners = [backLeft, backRight, frontRight, [frontRight[0], room.bottom], [frontLeft[0], room.bottom], frontLeft];
    return path(rounded(corners, 22), '#1d1c3c', faint(0.5), blur(8, 6));
}

// All that stands still before the guests. `wall` is a paint, `texture` is drawn on the worktop, and the rest are materials.
export function foreground({ bar, wall, floor = materials.wood, cupboard, handles = materials.gold, top, texture = '' }) {
    return {
        box: [room.left, 342, room.width, room.bottom - 342],
        drawing:
            band(390, 170, wall) + counter(bar) + floorboards(floor) + band(room.floor - 10, 14, cupboard.outline) +
            worktopShadow() + cabinets(cupboard, handles) + slab(top, texture),
    };
}
