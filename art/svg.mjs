// Our extension of SVG:
//   <shape name="button" light="#9be24a" …/>                      a drawing of art/shapes with its {light} filled in
//   <shape name="Assets/…/109101"/>                               or another sprite's drawing
import { existsSync, readFileSync } from 'node:fs';

const commonDefs = readFileSync('art/shapes/common.svg', 'utf8');

// Gives the SVG with its size in design pixels, its borders and texels for each pixel.
export function readSvg(source) {
    copies = 0;
    const text = fillShapes(source);
    const [root, attributeText] = text.match(/<svg\b([^>]*)>/) ?? [];
    if (!root) throw new Error('expected an <svg> or a <shape>');

    const { width, height, density = 2, slice, ...others } = attributesOf(attributeText);
    const scale = Number(density);
    for (const length of [width, height])
        if (!(length > 0 && Number.isInteger(length * scale)))
            throw new Error('expected width and height in whole design pixels at <svg>');
    const borders = slice?.split(',').map(Number);
    const [left, top, right, bottom] = borders ?? [0, 0, 0, 0];
    if (!(left >= 0 && top >= 0 && right >= 0 && bottom >= 0 && left + right <= width && top + bottom <= height))
        throw new Error('expected slice="left,top,right,bottom" within the size');

    const attributes = writeAttributes({ xmlns: 'http://www.w3.org/2000/svg', width, height, ...others });
    return {
        text: text.replace(root, () => `<svg ${attributes}>${commonDefs}`),
        width: Number(width),
        height: Number(height),
        density: scale,
        slice: borders,
    };
}

function fillShapes(text) {
    return text.replace(/<shape\b([^>]*)\/>/g, (_, attributeText) => {
        const { name, ...values } = attributesOf(attributeText);
        const file = name.startsWith('Assets/') ? `${name}.svg` : `art/shapes/${name}.svg`;
        if (!existsSync(file)) throw new Error(`expected ${file} for the shape "${name}"`);
        const shape = readFileSync(file, 'utf8').replace(/\{(\w+)\}/g, (_, key) => {
            if (values[key] === undefined) throw new Error(`expected ${key}="…" at the shape "${name}"`);
            return values[key];
        });
        return fillShapes(makeIdsUnique(shape));
    });
}

let copies;

// Two copies of a drawing in one picture would otherwise take each other's gradients.
function makeIdsUnique(text) {
    const ids = new Set(Array.from(text.matchAll(/\bid="([^"]+)"/g), match => match[1]));
    const copy = ++copies;
    return text.replace(/(\bid="|url\(#|href="#)([^")]+)/g, (all, before, id) =>
        ids.has(id) ? `${before}${id}-${copy}` : all,
    );
}

export const attributesOf = text =>
    Object.fromEntries(Array.from(text.matchAll(/([\w:-]+)="([^"]*)"/g), match => match.slice(1)));

export const writeAttributes = values =>
    Object.entries(values)
        .map(([name, value]) => `${name}="${value}"`)
        .join(' ');
