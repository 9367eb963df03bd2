// What the map's buildings are made of. A building shows its front, its dark right side and its roof, and stands on y = 0.
import {
    at, disc, down, each, edge, faint, gleam, group, line, living, material, materials, mix, path, rect, rod, rounded, times,
} from '../../../../../art/drawing/index.mjs';

const { ivory, wood } = materials;
export const slant = 0.6; // how far an edge rises for each pixel that it runs into the depth

// A material from one colour, with warm lights and cool shadows.
export const paint = base => material(mix(base, '#fffdf0', 0.5), base, mix(base, '#84405c', 0.33), mix(base, '#38182c', 0.62));
export const stone = material('#f3ecdf', '#d9cdbb', '#a89a94', '#6b5c60');
export const slate = material('#8fa6d8', '#6479b4', '#46548c', '#2b3260');

export const face = (points, fill, outline) => path(rounded(points, 2), fill, edge(outline, 1.6));
export const onSide = (x, y, drawing) => group(drawing, `transform="matrix(1 ${-slant} 0 1 ${x} ${y})"`);

// A block around x = 0.
export function walls(width, height, depth, { light, base, dark, outline }) {
    const [right, rise] = [width / 2, depth * slant];
    return (
        face([[-right, -height], [depth - right, -height - rise], [right + depth, -height - rise], [right, -height]], light, outline) +
        face([[right, 0], [right, -height], [right + depth, -height - rise], [right + depth, -rise]], dark, outline) +
        rect(-right, -height, width, height, 1.5, down(`${mix(base, light, 0.6)}, ${base}`), edge(outline, 1.6)) +
        rect(1 - right, -Math.min(7, height / 4), width - 2, Math.min(6, height / 4), 0, dark, faint(0.45))
    );
}

// A slope of tiles between its eave and its ridge, each given by its two ends.
function tiles([eaveLeft, eaveRight], [ridgeLeft, ridgeRight], { light, base, dark, outline }) {
    const between = ([x, y], [u, v], share) => [x + (u - x) * share, y + (v - y) * share];
    const rows = Math.max(2, Math.round(Math.hypot(eaveLeft[0] - ridgeLeft[0], eaveLeft[1] - ridgeLeft[1]) / 9));
    const row = index => {
        const [from, to] = [between(ridgeLeft, eaveLeft, (index + 0.6) / rows), between(ridgeRight, eaveRight, (index + 0.6) / rows)];
        const count = Math.max(1, Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / 10));
        const [dx, dy] = [(to[0] - from[0]) / count, (to[1] - from[1]) / count];
        return line(`M${from}${`q${dx / 2} ${dy / 2 + 5} ${dx} ${dy}`.repeat(count)}`, dark, 1.1, faint(0.6));
    };
    return (
        face([eaveLeft, ridgeLeft, ridgeRight, eaveRight], down(`${light}, ${base} .6`), outline) + times(rows, row) +
        rod(`M${eaveLeft}L${eaveRight}`, base, outline, 1.6)
    );
}

const eaveShadow = width => rect(1 - width / 2, 0, width - 2, 8, 0, '#3a1c40', faint(0.2));

// Roofs lie on y = 0, the top of the walls.
export const roofs = {
    pitched(width, depth, rise, roof, wall) {
        const [right, ridge] = [width / 2, -rise - (depth * slant) / 2];
        return (
            eaveShadow(width) + face([[right, 0], [right + depth / 2, ridge], [right + depth, -depth * slant]], wall.dark, wall.outline) +
            rod(`M${right + depth / 2 + 2} ${ridge + 2}L${right + depth + 3} ${2 - depth * slant}`, roof.dark, roof.outline, 2.5) +
            tiles([[-right - 6, 2], [right + 3, 2]], [[depth / 2 - right - 4, ridge], [right + depth / 2 + 3, ridge]], roof)
        );
    },
    gabled(width, depth, rise, roof, wall) {
        const [right, back] = [width / 2 + 4, -depth * slant];
        return (
            face([[-right, 2], [depth - right, back], [depth, back - rise], [0, -rise]], roof.light, roof.outline) +
            tiles([[right, 3], [right + depth, back + 3]], [[0, -rise], [depth, back - rise]], { ...roof, light: roof.base, base: roof.dark, dark: roof.outline }) +
            path(`M${5 - right} 2L0 ${-rise}L${right - 5} 2z`, mix(wall.base, wall.light, 0.6)) + disc(0, -rise * 0.33, 5, '#8fd4f4', edge(wall.outline, 1.5)) +
            rod(`M${-right} 3L0 ${-rise}L${right} 3`, roof.base, roof.outline, 3.5)
        );
    },
    hipped(width, depth, rise, roof) {
        const [right, ridge, inset] = [width / 2 + 6, -rise - (depth * slant) / 2, Math.min(width / 2 + 5, rise * 1.1)];
        const end = [right - inset + depth / 2, ridge];
        return (
            eaveShadow(width) + face([[right, 2], end, [right + depth, 2 - depth * slant]], roof.dark, roof.outline) +
            tiles([[-right, 2], [right, 2]], [[inset - right + depth / 2, ridge], end], roof)
        );
    },
    // With beams that stick out of the wall.
    flat: (width, depth, rise, roof, wall) =>
        face([[9 - width / 2, -3], [depth - width / 2 + 1, 3 - depth * slant], [width / 2 + depth - 9, 3 - depth * slant], [width / 2 - 1, -3]], mix(wall.base, wall.dark, 0.5), wall.dark) +
        spread(Math.round(width / 17), width, () => disc(1.5, 11, 3, wall.dark) + disc(0, 9, 2.8, roof.base, edge(roof.outline, 1))),
    // With ends that curl up.
    curled(width, depth, rise, { light, base, dark, outline }) {
        const [eave, ridge] = [(width + depth) / 2 + 16, Math.max(4, width / 2 - rise * 0.7)];
        const rim = `M${-eave} -9Q${14 - eave} 3 ${40 - eave} 3H${eave - 40}Q${eave - 14} 3 ${eave} -9`;
        const ribs = Math.round(eave / 5);
        const rib = share => line(`M${share * ridge} ${-rise}Q${share * (ridge + 8)} -12 ${share * (eave - 14)} 0`, dark, 1.4, faint(0.7));
        return eaveShadow(width) + at(depth / 2, 0,
            path(`${rim}Q${ridge + 10} -14 ${ridge} ${-rise}H${-ridge}Q${-ridge - 10} -14 ${-eave} -9z`, down(`${light}, ${base} .7`), edge(outline, 1.6)) +
            times(ribs + 1, index => rib((2 * index) / ribs - 1)) + rod(rim, light, outline, 2.5) +
            rod(`M${-ridge - 5} ${-rise - 5}l5 5H${ridge}l5-5`, base, outline, 3.5));
    },
};

// `count` drawings side by side on a wall of this width.
export const spread = (count, width, draw) => times(count, index => at(((index + 0.5) / count - 0.5) * width, 0, draw(index)));

export const arch = (width, height) => `M${-width / 2} 0V${width / 2 - height}a${width / 2} ${width / 2} 0 0 1 ${width} 0V0z`;
export const glass = down('#5fa8dc, #c8f0ff');
export const lamplight = down('#ffb84a, #fff2b0');

export const pane = (width, height, fill = glass, frame = ivory) =>
    rect(-width / 2 - 1.5, -height - 1.5, width + 3, height + 3, 2.5, frame.light, edge(frame.outline, 1.1)) +
    rect(-width / 2, -height, width, height, 1.5, fill) + line(`M0 0V${-height}M${-width / 2} ${-height * 0.55}h${width}`, frame.light, 1.4);

export const flowerBox = (width, colour = '#ff5f86') =>
    spread(Math.round(width / 5), width, index => disc(0, -1, 3.4, '#4ea83c') + disc(0, -2 - (index % 2) * 2, 2.2, index % 3 ? colour : '#fff')) +
    rect(-width / 2, 0, width, 4.5, 1.5, wood.base, edge(wood.outline, 1));

export const shuttered = ({ base, outline }) => each([-12.5, 7], x => rect(x, -17, 5.5, 18, 1, base, edge(outline, 1))) + pane(11, 15);

export const door = ({ light, base, outline }, width = 16, height = 26) =>
    path(arch(width + 5, height + 3), stone.light, edge(stone.outline, 1.1)) + path(arch(width, height), down(`${light}, ${base} .5`), edge(outline, 1.1)) +
    line(`M0 0V${-height}`, outline, 0.8, faint(0.6)) + disc(width / 4, -height * 0.42, 1.3, '#ffe27a');

// A striped blind that hangs from y = 0.
export function blind(width, drop, { base, dark, outline }, count = Math.round(width / 26) * 2 + 1) {
    const [upper, lower] = [width / count, (width + 14) / count];
    const stripe = index => {
        const [x, u] = [index * upper - width / 2, index * lower - width / 2 - 7];
        return (
            path(`M${x} 0h${upper}L${u + lower} ${drop}h${-lower}z`, index % 2 ? '#fffaf0' : base) +
            path(`M${u} ${drop}v2a${lower / 2} ${lower / 2.4} 0 0 0 ${lower} 0v-2z`, index % 2 ? '#ecdcc8' : dark, edge(outline, 1))
        );
    };
    return (
        rect(-width / 2, drop, width, 15, 3, '#3a1c40', faint(0.22)) + times(count, stripe) +
        line(`M${-width / 2 - 7} ${drop}l7 ${-drop}h${width}l7 ${drop}`, outline, 1.4) + gleam(`M${-width / 2 - 5} ${drop - 1}h${width + 10}`, 1.5, 0.5)
    );
}

// A whole house. `ground` replaces the windows and the door of the ground floor.
export function house({ width = 70, floors = 2, depth = 26, rise = 28, wall, roof, kind = 'pitched', trim = materials.teal, opening = shuttered(trim), ground, hasChimney }) {
    const [height, count] = [floors * 31 + 10, Math.max(1, Math.round(width / 33))];
    const floor = index => at(0, -12 - index * 30, spread(count, width - 4, place => (index || place ? opening + (index === 1 ? at(0, 2, flowerBox(17)) : '') : at(0, 12, door(trim)))));
    const side = times(floors, index => rect(depth / 2 - 4, -28 - index * 30, 8, 15, 1, '#4a6aa0', edge(wall.outline, 1)));
    return at(-depth / 2, 0,
        walls(width, height, depth, wall) + onSide(width / 2, 0, side) + times(floors, index => (index || !ground ? floor(index) : ground)) +
        at(0, -height, roofs[kind](width, depth, rise, roof, wall) + (hasChimney ? at(width / 4 + 8, -rise * 0.8, walls(10, 20, 6, materials.terracotta)) : '')));
}

// A string of flags or lamps that sags between two points.
export function garland([x, y], [u, v], count, draw, sag = 16) {
    const point = share => [x + (u - x) * share, y + (v - y) * share + 4 * sag * share * (1 - share)];
    return line(`M${x} ${y}Q${(x + u) / 2} ${(y + v) / 2 + 2 * sag} ${u} ${v}`, '#6b4a3a', 1.2) + times(count, index => at(...point((index + 0.5) / count), draw(index)));
}

export const festive = ['#f2564a', '#ffd23f', '#35b0b6', '#ff8fc0', '#8ad450'];
export const pennant = index => path('M-6 0h12l-6 13z', festive[index % 5], edge(paint(festive[index % 5]).outline, 0.8));
export const flag = colour => living(rod('M0 0v-26', '#fff', '#7a6a60', 0.6), [path('M0 0q8-3 12 1t10 2q-6 7-12 6t-10 2z', colour, edge(paint(colour).outline, 1)), 1, -26, 'flutter']);
