import { promisify } from 'node:util';
import { deflate } from 'node:zlib';

// Encodes premultiplied RGBA bytes as a PNG. `pixels` is modified.
export async function encodePng(width, height, pixels, level = 6) {
    divideByAlpha(pixels);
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
    const packed = await promisify(deflate)(lines, { level });
    return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', packed), chunk('IEND', Buffer.alloc(0))]);
}

// In PNG files colours are not multiplied by alpha.
function divideByAlpha(pixels) {
    for (let i = 0; i < pixels.length; i += 4) {
        const alpha = pixels[i + 3];
        if (alpha === 0 || alpha === 255) continue;
        for (let c = i; c < i + 3; c++) pixels[c] = Math.min(255, Math.round((pixels[c] * 255) / alpha));
    }
    return pixels;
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
