import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join, relative, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

// Every file below a folder whose path matches, in the same order on every machine.
export function findFiles(folder, pattern) {
    if (!existsSync(folder)) return [];
    return readdirSync(folder, { recursive: true, withFileTypes: true })
        .filter(entry => entry.isFile())
        .map(entry => join(entry.parentPath ?? entry.path, entry.name))
        .filter(file => pattern.test(file))
        .sort();
}

export function fingerprint(...parts) {
    const hash = createHash('sha256');
    for (const part of parts) hash.update(part).update('\0');
    return hash.digest('hex').slice(0, 32);
}

// Reports a broken source; the build goes on without it.
export function report(file, message) {
    report.count++;
    console.error(`${file}: ${message}`);
}
report.count = 0;

export function reportFatal(file, message) {
    report(file, message);
    process.exitCode = 1;
}

// A source that is code.
export const importFile = file => import(pathToFileURL(resolve(file)));

// The entries of a list that stands for many files of a folder.
export function readList(file) {
    try {
        return Object.entries(JSON.parse(readFileSync(file, 'utf8')));
    } catch (error) {
        report(file, error.message);
        return [];
    }
}

// Does `work` for every item, a few at a time. An item that fails is reported and gives no result.
export async function forEach(items, work) {
    const results = [];
    const rest = items.entries();
    const worker = async () => {
        for (const [index, item] of rest)
            try {
                results[index] = await work(item);
            } catch (error) {
                report(item.file, error.message);
            }
    };
    await Promise.all(Array.from({ length: availableParallelism() }, worker));
    return results.filter(result => result !== undefined);
}

// An atomic write: safe when the build is interrupted, or another one runs beside it.
function writeWhole(file, data) {
    const part = `${file}.part${process.pid}`;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(part, data);
    renameSync(part, file);
}

const whole = /(?<!\.part\d+)$/;

// The folder that the game loads from. It tracks what this build wrote, so that stale files can be removed.
export class Output {
    #folder;
    #written = new Set();

    constructor(folder) {
        this.#folder = folder;
    }

    path(name) {
        return join(this.#folder, name);
    }

    write(name, data) {
        this.#written.add(name);
        writeWhole(this.path(name), data);
    }

    // A table of the game: one row a line.
    writeTable(name, rows) {
        this.write(name, `{"data":[${rows.map(row => '\n' + JSON.stringify(row))}\n]}\n`);
    }

    written() {
        return [...this.#written];
    }

    removeOthers() {
        for (const file of findFiles(this.#folder, whole)) {
            const name = relative(this.#folder, file);
            if (!name.startsWith('cache/') && !this.#written.has(name)) rmSync(file, { force: true });
        }
    }
}

// Results on disk, keyed by the hash of their inputs.
export class Cache {
    #folder;
    #used = new Set();

    constructor(folder) {
        this.#folder = folder;
    }

    async fill(key, make) {
        this.#used.add(key);
        const file = join(this.#folder, key);
        if (!existsSync(file)) writeWhole(file, await make());
    }

    read(key) {
        return readFileSync(join(this.#folder, key));
    }

    removeUnused() {
        for (const file of findFiles(this.#folder, whole))
            if (!this.#used.has(relative(this.#folder, file))) rmSync(file, { force: true });
    }
}
