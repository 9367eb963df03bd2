import { encodePng } from './png.mjs';

const large = 128 << 10; // bytes
const widest = 512; // and tallest, of the pages that small sprites share
const padding = 4; // each sprite's edge is extruded by this many texels, so that neighbours don't bleed into mip levels

// A large sprite gets a page of its own, so that a screen loads only what it draws. Small ones share pages, by shelf packing,
// tallest first, on the smallest pages that fit.
export function packPages(sprites) {
    const isLarge = ({ w, h }) => w * h * 4 >= large || Math.max(w, h) > widest - 2 * padding;
    const small = sprites.filter(sprite => !isLarge(sprite));
    small.sort((a, b) => b.h - a.h || b.w - a.w || (a.address < b.address ? -1 : 1));
    const tries = [widest / 4, widest / 2, widest].map(width => layRows(small, width)).filter(Boolean);
    const area = pages => pages.reduce((sum, page) => sum + page.width * page.height, 0);
    const shared = tries.sort((a, b) => a.length - b.length || area(a) - area(b))[0];
    return shared.concat(sprites.filter(isLarge).flatMap(sprite => layRows([sprite], Infinity)));
}

function layRows(sprites, pageWidth) {
    const pages = [];
    let page, x, y, rowHeight;
    for (const sprite of sprites) {
        const { width, height } = boxOf(sprite);
        if (width > pageWidth) return undefined;
        if (!page || x + width > pageWidth) {
            y = page ? y + rowHeight : 0;
            x = 0;
            rowHeight = height;
            if (!page || (y > 0 && y + height > widest)) {
                page = { width: 0, height: 0, places: [] };
                pages.push(page);
                y = 0;
            }
        }
        page.places.push({ sprite, x: x + padding, y: y + padding });
        x += width;
        page.width = Math.max(page.width, x);
        page.height = Math.max(page.height, y + height);
    }
    return pages;
}

// Multiples of four, so that the first two mip levels keep every sprite on whole texels.
const boxOf = ({ w, h }) => ({
    width: Math.ceil((w + 2 * padding) / 4) * 4,
    height: Math.ceil((h + 2 * padding) / 4) * 4,
});

// The page as a PNG. `pixelsOf` gives a sprite's RGBA bytes, premultiplied.
export function composePage({ width, height, places }, pixelsOf) {
    const page = new Uint32Array(width * height);
    for (const { sprite, x, y } of places) {
        const { w, h } = sprite;
        const pixels = new Uint32Array(Uint8Array.from(pixelsOf(sprite)).buffer);
        for (let row = -padding; row < h + padding; row++) {
            const from = Math.min(Math.max(row, 0), h - 1) * w;
            const to = (y + row) * width + x;
            page.set(pixels.subarray(from, from + w), to);
            page.fill(pixels[from], to - padding, to);
            page.fill(pixels[from + w - 1], to + w, to + w + padding);
        }
    }
    return encodePng(width, height, new Uint8Array(page.buffer));
}
