import { deflateSync } from 'node:zlib';

const largest = 2048;
const padding = 4; // texels of its own edge around each sprite, so that no neighbour shines in when it is drawn smaller

// Lays sprites in rows, highest first, on as few texels as possible. A sprite larger than a page gets one of its own.
export function packPages(sprites) {
    const small = [], pages = [];
    for (const sprite of sprites) {
        const { width, height } = boxOf(sprite);
        if (width > largest || height > largest) pages.push({ width, height, places: [{ sprite, x: padding, y: padding }] });
        else small.push(sprite);
    }
    small.sort((a, b) => b.h - a.h || b.w - a.w || (a.address < b.address ? -1 : 1));
    const tries = [256, 512, 1024, largest].map(width => layRows(small, width)).filter(Boolean);
    const area = pages => pages.reduce((sum, page) => sum + page.width * page.height, 0);
    return tries.sort((a, b) => a.length - b.length || area(a) - area(b))[0].concat(pages);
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
            if (!page || y + height > largest) {
                page = { width: pageWidth, height: 0, places: [] };
                pages.push(page);
                y = 0;
            }
        }
        page.places.push({ sprite, x: x + padding, y: y + padding });
        page.height = Math.max(page.height, y + height);
        x += width;
    }
    return pages;
}

// Multiples of four, so that the same page in half or a quarter of its size still has every sprite on whole texels.
const boxOf = ({ w, h }) => ({ width: Math.ceil((w + 2 * padding) / 4) * 4, height: Math.ceil((h + 2 * padding) / 4) * 4 });

// The page as a PNG. `pixelsOf` gives a sprite's RGBA bytes, its colours multiplied by alpha.
export function composePage({ width, height, places }, pixelsOf) {
    const page = new Uint32Array(width * height);
    for (const { sprite, x, y } of places) {
        const { w, h } = sprite;
        const pixels = new Uint32Array(Uint8Array.from(pixelsOf(sprite)).buffer);
        for (let row = -padding; row < h + padding; row++) {
            const from = Math.min(Math.max(row, 0), h - 1) * w, to = (y + row) * width + x;
            page.set(pixels.subarray(from, from + w), to);
            page.fill(pixels[from], to - padding, to);
            page.fill(pixels[from + w - 1], to + w, to + w + padding);
        }
    }
    return encodePng(width, height, divideByAlpha(new Uint8Array(page.buffer)));
}

function divideByAlpha(pixels) {
    for (let i = 0; i < pixels.length; i += 4) {
        const alpha = pixels[i + 3];
        if (alpha === 0 || alpha === 255) continue;
        for (let c = i; c < i + 3; c++) pixels[c] = Math.min(255, Math.round((pixels[c] * 255) / alpha));
    }
    return pixels;
}

function encodePng(width, height, pixels) {
    const stride = width * 4;
    const lines = new Uint8Array((stride + 1) * height);
    for (let y = 0, to = 0; y < height; y++) {
        lines[to++] = 2; // each row is written as its difference from the one above
        for (let i = y * stride; i < (y + 1) * stride; i++) lines[to++] = pixels[i] - (y ? pixels[i - stride] : 0);
    }
    const header = Buffer.alloc(13);
    header.writeUInt32BE(width, 0);
    header.writeUInt32BE(height, 4);
    header.set([8, 6], 8); // eight bits each of red, green, blue and alpha
    const signature = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1');
    return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', deflateSync(lines)), chunk('IEND', Buffer.alloc(0))]);
}

function chunk(type, data) {
    const result = Buffer.alloc(data.length + 12);
    result.writeUInt32BE(data.length, 0);
    result.write(type, 4, 'latin1');
    result.set(data, 8);
    result.writeUInt32BE(crc32(result.subarray(4, -4)), data.length + 8);
    return result;
}

const crcTable = Uint32Array.from({ length: 256 }, (_, value) => {
    for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
    return value;
});

function crc32(bytes) {
    let crc = ~0;
    for (const byte of bytes) crc = crcTable[(crc ^ byte) & 255] ^ (crc >>> 8);
    return ~crc >>> 0;
}
