// Sprites that are drawn by code. A folder's pictures.mjs exports them by name: `gift: picture(128, 128, …)` is gift.png.
import { dirname } from 'node:path';
import { definitionsOf } from './drawing/pen.mjs';
import { forEach, importFile, report } from './files.mjs';
import { writeAttributes } from './svg.mjs';

export async function listPictures(sources) {
    const lists = sources.filter(file => file.endsWith('/pictures.mjs')).map(file => ({ file }));
    const pictures = (await forEach(lists, ({ file }) => readPictures(file))).flat();
    for (const { file, address } of pictures)
        if (sources.includes(address.replace(/png$/, 'svg'))) report(file, 'an SVG file has the same name');
    return pictures;
}

export async function readPictures(file) {
    const { default: pictures } = await importFile(file);
    return Object.entries(pictures).map(([name, picture]) => ({
        file: `${file}: ${name}`,
        address: `${dirname(file)}/${name}.png`,
        svg: svgOf(picture),
    }));
}

export const svgOf = ({ drawing, ...root }) =>
    `<svg ${writeAttributes(root)} stroke-linecap="round" stroke-linejoin="round">` +
    `<defs>${definitionsOf(drawing)}</defs>${drawing}</svg>`;
