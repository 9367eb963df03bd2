import { readFileSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import { encodePng } from './png.mjs';
import { attributesOf, writeAttributes } from './svg.mjs';

// Draws every <icon> of an SVG by itself and puts it there as an image: their filters take long in a large picture.
export async function drawIcons(text, density) {
    const parts = text.split(/(<icon\b[^>]*>)/);
    const drawn = parts.map(part => (part.startsWith('<icon') ? drawIcon(attributesOf(part), density) : part));
    return (await Promise.all(drawn)).join('');
}

async function drawIcon({ name, width = 32, height = width, parts, ...others }, density) {
    const size = `width="${width}" height="${height}"`;
    const body = parts ? onlyParts(iconBody(name), parts) : iconBody(name);
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="0 0 32 32">${body}</svg>`;
    // Icons have ragged edges. Drawn twice as large and shrunk, they are smooth.
    const picture = await renderAsync(svg, {
        fitTo: { mode: 'zoom', value: density * 2 },
        font: { loadSystemFonts: false },
    });
    const png = await encodePng(picture.width, picture.height, picture.pixels, 1);
    const href = `data:image/png;base64,${png.toString('base64')}`;
    return `<image ${size} ${writeAttributes(others)} href="${href}"/>`;
}

let icons; // 100 MB of text: read only when an icon is drawn

function iconBody(name) {
    icons ??= JSON.parse(readFileSync('node_modules/@iconify-json/fluent-emoji/icons.json', 'utf8')).icons;
    if (icons[name]) return icons[name].body;
    const alike = Object.keys(icons)
        .filter(other => other.includes(name.split('-')[0]))
        .slice(0, 8);
    throw new Error(`no icon "${name}"` + (alike.length ? `; there are ${alike.join(', ')}` : ''));
}

// Those of an icon's shapes that are listed, "0,42-53", counted as they are painted; after a "!" all others.
function onlyParts(body, parts) {
    const ranges = parts.replace('!', '').split(',').map(range => range.split('-').map(Number));
    const isListed = place => ranges.some(([first, last = first]) => place >= first && place <= last);
    const wanted = shapesOf(body).filter((_, place) => isListed(place) !== parts.startsWith('!'));
    return `<g fill="none">${wanted.join('')}${body.match(/<defs>.*<\/defs>/s)?.[0] ?? ''}</g>`;
}

function shapesOf(body) {
    const shapes = [];
    let depth = 0;
    for (const [tag, end, isEmpty] of body.replace(/<defs>.*<\/defs>/s, '').matchAll(/<(\/?)[^>]*?(\/?)>/g)) {
        if (end) depth--;
        else if (depth === 1) shapes.push('');
        if (depth > 0) shapes[shapes.length - 1] += tag;
        if (!end && !isEmpty) depth++;
    }
    return shapes;
}
