#!/usr/bin/python3
"""Renders the sounds of sounds.tsv as Ogg Vorbis and lists them for the game.

    ./render.py                             everything
    ./render.py Guns_AK47 Boss/             only paths that contain one of the words
    ./render.py --out TMP --scene subway    gun shots and hits with the echo of another place
"""
import os
for _name in ("OMP_NUM_THREADS", "OPENBLAS_NUM_THREADS"):
    os.environ.setdefault(_name, "1")          # one process per sound, one thread per process

import argparse
import inspect
import subprocess
import sys
import time
import zlib
from multiprocessing import Pool
from pathlib import Path

import numpy as np

from kit import ambience, foley, guns, impacts, interface, level, music, voices
from kit.dsp import ROOMS, SR, stereo

HERE = Path(__file__).resolve().parent
CONTENT = HERE.parents[1] / "content"
EFFECTS = "Config/Effect/ConfigEff.tsv"        # the game's table of effects and sounds by number


def recipes():
    """Returns the functions that the table can use: all of the kit with the parameters (p, rng)."""
    found = {}
    for module in (foley, guns, voices, impacts, ambience, interface, music):
        for name, item in vars(module).items():
            if inspect.isfunction(item) and item.__module__ == module.__name__ and list(inspect.signature(item).parameters) == ["p", "rng"]:
                found[name] = item
    return found


RECIPES = recipes()


class Values:
    """The `values` cell of a row: p("name", default) reads a number, p.text a string, p.list a list of numbers."""

    def __init__(self, text, location, row, take):
        self.where, self.take = location, take
        self.row = row                     # the same for all takes of a row
        self.all = dict(word.split("=", 1) for word in text.split())
        self.unread = set(self.all)

    def __call__(self, name, default=0.0):
        self.unread.discard(name)
        return float(self.all.get(name, default))

    def text(self, name, default=None):
        self.unread.discard(name)
        if name not in self.all and default is None:
            raise ValueError(f"{self.where}: value {name}= is missing")
        return self.all.get(name, default)

    def list(self, name, default):
        self.unread.discard(name)
        return [float(v) for v in self.all[name].split(",")] if name in self.all else default


def table(name, columns):
    """Yields the rows of a tab-separated file and their locations. Lines that start with # are comments."""
    for number, line in enumerate((HERE / name).read_text().splitlines(), 1):
        if line.strip() and not line.startswith("#"):
            cells = line.split("\t") + [""] * columns
            yield f"{name}:{number}", [c.strip() for c in cells[:columns]]


def jobs():
    mix = {c[0]: tuple(map(float, c[1:5])) for _, c in table("mix.tsv", 5)}
    for location, (path, ids, category, recipe, variants, values, _) in table("sounds.tsv", 7):
        if category not in mix:
            sys.exit(f"{location}: no category {category} in mix.tsv")
        if recipe not in RECIPES:
            sys.exit(f"{location}: no recipe {recipe}; there are: {', '.join(sorted(RECIPES))}")
        for take in range(1, int(variants or 1) + 1):
            yield dict(where=location, path=path if take == 1 else f"{path}~{take}", ids=ids if take == 1 else "", take=take,
                       category=category, mix=mix[category], recipe=recipe, values=values)


def render(job):
    """Synthesises one sound. It is deterministic, because the path is the random seed."""
    p = Values(job["values"], job["where"], zlib.crc32(job["path"].split("~")[0].encode()), job["take"])
    rng = np.random.default_rng(zlib.crc32(job["path"].encode()))
    loudness, ceiling, low_cut, _ = job["mix"]
    x = stereo(np.asarray(RECIPES[job["recipe"]](p, rng), float))
    x = level.finish(x, loudness, ceiling, low_cut, bool(p("loop")), keep_length=bool(p("keep")))
    if p.unread and job["take"] == 1:
        print(f"{job['where']}: {job['recipe']} does not use {', '.join(sorted(p.unread))}", file=sys.stderr)
    return x


def save(x, file, quality):
    file.parent.mkdir(parents=True, exist_ok=True)
    subprocess.run(["oggenc", "-Q", "-r", "-B", "16", "-C", "2", "-R", str(SR), "--serial", "1", "-q", str(quality), "-o", str(file), "-"],
                   input=(np.clip(x, -1, 1) * 32767).round().astype("<i2").tobytes(), check=True)


def work(job):
    try:
        x = render(job)
    except Exception as error:
        raise RuntimeError(f"{job['where']} {job['path']}: {error!r}") from error
    file = Path(job["out"]) / (job["path"] + ".ogg")
    save(x, file, int(job["mix"][3]))
    return job, len(x) / SR, file.stat().st_size


def write_index(done):
    """Updates the rendered sounds in Sound/index.tsv, and removes rows that are no longer in sounds.tsv."""
    index, paths = CONTENT / "Sound" / "index.tsv", {job["path"] for job in jobs()}
    rows = {line.split("\t")[0]: line for line in index.read_text().splitlines()[1:]} if index.exists() else {}
    for job, seconds, _ in done:
        rows[job["path"]] = "\t".join((job["path"], job["ids"], job["category"], str(int("loop=1" in job["values"])), str(round(seconds, 3))))
    index.write_text("\n".join(["path\tids\tcategory\tloop\tseconds"] + [rows[path] for path in sorted(rows) if path in paths]) + "\n")


def write_numbers():
    """Writes the sound ids of sounds.tsv to the game's table of effects."""
    head, *lines = (CONTENT / EFFECTS).read_text().splitlines()
    rows = {int(line.split("\t")[0]): line for line in lines if line.split("\t")[1] != "sound"}
    for _, (path, ids, _, _, _, _, note) in table("sounds.tsv", 7):
        rows |= {int(number): f"{number}\tsound\t{path}\t{note}\t0" for number in ids.split(",") if number}
    (CONTENT / EFFECTS).write_text("\n".join([head] + [rows[number] for number in sorted(rows)]) + "\n")


def main():
    args = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    args.add_argument("words", nargs="*")
    args.add_argument("--out", type=Path, default=CONTENT, help="another folder, to listen before the game gets it")
    args.add_argument("--scene", choices=ROOMS)
    args.add_argument("--workers", type=int, default=os.cpu_count())
    args = args.parse_args()
    chosen = [j | dict(out=args.out) for j in jobs() if not args.words or any(w in j["path"] for w in args.words)]
    if args.scene:
        chosen = [j | dict(values=" ".join([w for w in j["values"].split() if not w.startswith("scene=")] + [f"scene={args.scene}"]))
                for j in chosen if j["recipe"] in ("shot", "launcher", "crossbow", "bullet_hit")]
    if not chosen:
        sys.exit(f"No path in sounds.tsv contains {' or '.join(args.words)}")
    chosen.sort(key=lambda j: (j["recipe"] not in ("piece", "ambience"), "loop=1" not in j["values"]))   # longest first, so that all processes finish at about the same time
    start, done = time.time(), []
    with Pool(args.workers) as pool:
        for job, seconds, octets in pool.imap_unordered(work, chosen):
            print(f"{job['path']}: {seconds:.2f} s, {octets // 1024} KB", flush=True)
            done.append((job, seconds, octets))
    if args.out == CONTENT:
        write_index(done)
        write_numbers()
    print(f"{len(done)} sounds, {sum(d[1] for d in done) / 60:.1f} minutes, {sum(d[2] for d in done) / 1e6:.1f} MB, rendered in {time.time() - start:.0f} s")


if __name__ == "__main__":
    try:
        main()
    except RuntimeError as error:
        sys.exit(f"{error}")
