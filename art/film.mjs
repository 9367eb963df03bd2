// Makes NAME.ivf, a VP9 film, from each film.mjs below Assets/. That storyboard exports:
//   film       {name, width, height, framesPerSecond, seconds}
//   drawings   SVG texts by name, with our <shape>
//   layersAt   (seconds) => the frame's layers from the back: {drawing, x, y, scale, scaleY, turn, alpha}
// Each drawing is rendered once, and the frames are composed from those pictures: rendering each as SVG takes minutes.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { buffer } from 'node:stream/consumers';
import { renderAsync } from '@resvg/resvg-js';
import { findFiles, fingerprint, forEach, importFile } from './files.mjs';
import { readSvg } from './svg.mjs';

export async function makeFilms(sources, output, cache) {
    const storyboards = sources.filter(file => file.endsWith('/film.mjs')).map(file => ({ file }));
    await forEach(storyboards, async ({ file }) => {
        const { film, drawings, layersAt } = await importFile(file);
        const svgs = Object.entries(drawings).map(([name, text]) => ({ name, ...readSvg(text) }));
        const key = fingerprint(readFileSync('art/film.mjs'), readFileSync(file), JSON.stringify(svgs));
        await cache.fill(key, async () => {
            const fontFiles = findFiles(output.path('fonts'), /Baloo2.*latin\.ttf$/);
            const pictures = Object.fromEntries(await Promise.all(svgs.map(svg => render(svg, fontFiles))));
            return encode(film, seconds => compose(film, layersAt(seconds), pictures));
        });
        output.write(`${dirname(file)}/${film.name}.ivf`, cache.read(key));
    });
}

async function render({ name, text, density }, fontFiles) {
    const { width, height, pixels } = await renderAsync(text, {
        fitTo: { mode: 'zoom', value: density },
        font: { loadSystemFonts: false, fontFiles },
    });
    return [name, { width, height, density, pixels: new Uint32Array(new Uint8Array(pixels).buffer) }];
}

// Pixels are premultiplied RGBA in one number, so that two channels can be computed at a time.
const evenChannels = 0x00ff00ff;
const scaled = (pixel, by) =>
    ((Math.imul(pixel & evenChannels, by) >>> 8) & evenChannels) |
    (Math.imul((pixel >>> 8) & evenChannels, by) & ~evenChannels); // `by` from 0 to 256
const mixed = (a, b, part) => (a === b ? a : (scaled(a, 256 - part) + scaled(b, part)) | 0);

export function compose({ width, height }, layers, pictures) {
    const frame = { width, height, pixels: new Int32Array(width * height) };
    for (const layer of layers) paint(frame, pictures[layer.drawing], layer);
    return frame;
}

// Draws a picture with its centre at (x, y), sampled bilinearly.
function paint(frame, picture, { x, y, scale = 1, scaleY = scale, turn = 0, alpha = 1 }) {
    const opacity = Math.round(alpha * 256);
    if (opacity <= 0 || Math.abs(scale * scaleY) < 1e-4) return;
    const { width, height, pixels, density } = picture;
    const [cos, sin] = [Math.cos, Math.sin].map(part => part((turn * Math.PI) / 180));
    const [perX, perY] = [density / scale, density / scaleY]; // texels for each pixel
    const [halfWidth, halfHeight] = [Math.abs(width / perX / 2), Math.abs(height / perY / 2)];
    const reachX = Math.abs(cos) * halfWidth + Math.abs(sin) * halfHeight;
    const reachY = Math.abs(sin) * halfWidth + Math.abs(cos) * halfHeight;
    const [left, right] = [Math.max(0, Math.floor(x - reachX)), Math.min(frame.width, x + reachX)];
    const target = frame.pixels;

    for (let row = Math.max(0, Math.floor(y - reachY)); row < Math.min(frame.height, y + reachY); row++)
        for (let column = left; column < right; column++) {
            const u = ((column - x) * cos + (row - y) * sin) * perX + (width - 1) / 2;
            const v = ((row - y) * cos - (column - x) * sin) * perY + (height - 1) / 2;
            if (u < 0 || v < 0 || u >= width - 1 || v >= height - 1) continue;
            const at = (v | 0) * width + (u | 0);
            const across = (u * 256) & 255;
            const upper = mixed(pixels[at] | 0, pixels[at + 1] | 0, across);
            const lower = mixed(pixels[at + width] | 0, pixels[at + width + 1] | 0, across);
            const pixel = scaled(mixed(upper, lower, (v * 256) & 255), opacity);
            const place = row * frame.width + column;
            if (pixel !== 0) target[place] = pixel + scaled(target[place], 256 - (pixel >>> 24));
        }
}

// BT.601 with the colour planes at half the size, which is what the engine's decoder expects.
function toI420({ width, height, pixels }) {
    const rgba = new Uint8Array(pixels.buffer);
    const count = width * height;
    const planes = Buffer.alloc(count * 1.5);
    for (let i = 0; i < count; i++)
        planes[i] = 16 + ((66 * rgba[4 * i] + 129 * rgba[4 * i + 1] + 25 * rgba[4 * i + 2] + 128) >> 8);
    const sum = at => rgba[at] + rgba[at + 4] + rgba[at + 4 * width] + rgba[at + 4 * width + 4];
    for (let y = 0, i = count; y < height; y += 2)
        for (let x = 0; x < width; x += 2, i++) {
            const at = 4 * (y * width + x);
            const red = sum(at), green = sum(at + 1), blue = sum(at + 2);
            planes[i] = 128 + ((112 * blue - 38 * red - 74 * green + 512) >> 10);
            planes[i + count / 4] = 128 + ((112 * red - 94 * green - 18 * blue + 512) >> 10);
        }
    return planes;
}

async function encode({ width, height, framesPerSecond, seconds }, frameAt) {
    const format = `--i420 -w ${width} -h ${height} --fps=${framesPerSecond}/1 --timebase=1/${framesPerSecond}`;
    const quality = '--codec=vp9 --rt --cpu-used=7 --lag-in-frames=0 --end-usage=q --cq-level=20';
    const encoder = spawn('vpxenc', `-q ${format} ${quality} --ivf -o - -`.split(' '), {
        stdio: ['pipe', 'pipe', 'inherit'],
    });
    const feed = async () => {
        for (let frame = 0; frame < seconds * framesPerSecond; frame++)
            if (!encoder.stdin.write(toI420(frameAt(frame / framesPerSecond)))) await once(encoder.stdin, 'drain');
    };
    const [bytes, [status]] = await Promise.all([
        buffer(encoder.stdout),
        once(encoder, 'close'),
        feed().finally(() => encoder.stdin.end()),
    ]);
    if (status !== 0) throw new Error(`vpxenc ended with status ${status}`);
    return bytes;
}
