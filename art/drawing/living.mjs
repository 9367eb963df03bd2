// Drawings of which some parts move by themselves on a map.
import { at, each } from './pen.mjs';

class Living {
    constructor(still, parts) {
        this.still = still;
        this.parts = parts.map(([drawing, x, y, motion, options]) => ({ drawing, x, y, motion, ...options }));
    }

    toString() {
        const draw = isBehind => each(this.parts.filter(part => !!part.isBehind === isBehind), ({ drawing, x, y, size, turn }) => at(x, y, drawing, size, turn));
        return draw(true) + this.still + draw(false);
    }
}

// What stands still, and its parts [drawing, x, y, motion, options], which may be living ones. Anywhere but on a map it is used like
// any other drawing, and all rests. worlds.md has the motions and options.
export const living = (still, ...parts) => new Living(still, parts);

// The drawings that need a picture of their own, with their names. Equal ones share it.
export function piecesOf(drawings) {
    const names = new Map();
    const add = (name, drawing) => {
        if (drawing instanceof Living) {
            if (drawing.still) add(name, drawing.still);
            drawing.parts.forEach((part, index) => add(`${name}-${index + 1}`, part.drawing));
        } else if (!names.has(drawing)) names.set(drawing, name);
    };
    for (const [name, drawing] of Object.entries(drawings)) add(name, drawing);
    return names;
}
