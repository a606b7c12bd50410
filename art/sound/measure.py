#!/usr/bin/python3
"""Measures the final sounds, decoded from Ogg.

    ./measure.py                     a table of all figures, and a list of everything that looks wrong
    ./measure.py --guns              how far the weapons lie apart, and takes of one weapon
    ./measure.py --battle            a staged battle: loudness of each group and of the sum; saves it to listen to
    ./measure.py --music             tempo, key and course of loudness of every piece
    ./measure.py --picture P.png W…  spectrograms of the paths that contain the words
"""
import os
os.environ.setdefault("OPENBLAS_NUM_THREADS", "1")

import argparse
import json
import subprocess
from multiprocessing import Pool

import numpy as np
from scipy import ndimage, signal

from kit import level
from kit.dsp import SR
from render import CONTENT, HERE, save, table

RESULTS = HERE.parent / ".work" / "sound"
COLUMNS = ("seconds", "lufs", "peak", "crest", "attack_ms", "fall20_ms", "centre0", "centre1", "centre2", "flat", "change", "sub_db",
           "side_db", "dc", "seam")
RELOAD_MARGIN = 0.2                               # seconds before the end of a reload clip at which its sound must have faded out


def load(file):
    raw = subprocess.run(["ffmpeg", "-v", "error", "-i", str(file), "-f", "f32le", "-ac", "2", "-ar", str(SR), "-"], capture_output=True, check=True)
    return np.frombuffer(raw.stdout, "<f4").reshape(-1, 2).astype(float)


def spectrum(x, size=1024, hop=256):
    x = np.concatenate([x, np.zeros(size)])
    f, t, s = signal.stft(x, SR, nperseg=size, noverlap=size - hop, boundary=None, padded=False)
    return f, t, np.abs(s)


def centre(f, s):
    power = np.sum(s ** 2, 1)
    return float(np.sum(f * power) / (np.sum(power) + 1e-12))


def features(x, loop):
    mono = x.mean(1)
    f, _, s = spectrum(mono)
    power = np.sum(s ** 2, 0)
    envelope = np.sqrt(np.maximum(ndimage.uniform_filter1d(mono ** 2, int(0.002 * SR)), 0))
    top = int(np.argmax(envelope > 0.9 * envelope.max()))
    foot = np.nonzero(envelope[:top + 1] > 0.1 * envelope.max())[0]
    after = np.nonzero(np.sqrt(np.maximum(ndimage.uniform_filter1d(mono[top:] ** 2, int(0.01 * SR)), 0)) > 0.1 * envelope.max())[0]
    thirds = np.searchsorted(np.cumsum(power) / power.sum(), (0.33, 0.66))
    a, b = max(thirds[0], 1), max(thirds[1], thirds[0] + 2)
    loud = s[:, power > power.max() * 1e-4]
    bands = np.stack([loud[(f >= lo) & (f < lo * 2)].mean(0) for lo in (90, 180, 360, 720, 1440, 2880, 5760)])
    shape = 20 * np.log10(bands / (bands.sum(0) + 1e-12) + 1e-6)
    total_power = np.mean(s ** 2, 1) + 1e-14
    sub = 10 * np.log10(total_power[f < 60].sum() / total_power.sum())
    side = 10 * np.log10(np.mean((x[:, 0] - x[:, 1]) ** 2) / np.mean((x[:, 0] + x[:, 1]) ** 2) + 1e-9)
    step = np.abs(np.diff(mono))
    seam = abs(mono[0] - mono[-1]) / (np.percentile(step, 99.5) + 1e-9) if loop else 0
    measure = level.integrated if loop and len(x) > 3 * SR else level.momentary
    rms = np.sqrt(np.mean(mono ** 2))
    return (len(x) / SR, measure(x), level.true_peak(x), 20 * np.log10(np.abs(mono).max() / rms), 1000 * (top - (foot[0] if len(foot) else 0)) / SR,
            1000 * (after[-1] if len(after) else 0) / SR, centre(f, s[:, :a]), centre(f, s[:, a:b]), centre(f, s[:, b:]),
            float(np.exp(np.mean(np.log(total_power[4:400]))) / np.mean(total_power[4:400])), float(shape.std(1).mean()), sub, side, float(np.abs(x.mean(0)).max()), seam)


def row(args):
    path, category, loop = args
    return path, category, loop, features(load(CONTENT / f"{path}.ogg"), loop)


def index():
    for line in (CONTENT / "Sound" / "index.tsv").read_text().splitlines()[1:]:
        path, _, category, loop, *_ = line.split("\t")
        yield path, category, loop == "1"


def all_rows():
    with Pool(3) as pool:
        return pool.map(row, list(index()), chunksize=4)


def faults(category, loop, m, mix):
    m = dict(zip(COLUMNS, m))
    target, ceiling = mix[category]
    low_allowed = category in ("boss", "bossfx", "bossstep", "explosion", "heart", "accent", "stinger", "music", "battle", "calm")
    if m["peak"] > ceiling + 0.8:
        yield f"peak {m['peak']:.1f} over {ceiling}"
    if abs(m["lufs"] - target) > 2.0:
        yield f"loudness {m['lufs']:.1f} wanted {target}"
    if m["dc"] > 0.002:
        yield f"offset {m['dc']:.4f}"
    if loop and m["seam"] > 1.5:
        yield f"seam {m['seam']:.1f}"
    if m["sub_db"] > -14 and not low_allowed:
        yield f"lowest octave {m['sub_db']:.0f} dB"
    if m["change"] < 1.5:
        yield f"static: spectrum moves {m['change']:.1f} dB"
    if m["flat"] > 0.5:
        yield f"plain noise: flatness {m['flat']:.2f}"
    if m["flat"] < 2e-6:
        yield f"plain tone: flatness {m['flat']:.1e}"


def report():
    mix = {c[0]: (float(c[1]), float(c[2])) for _, c in table("mix.tsv", 5)}
    rows = all_rows()
    lines = ["\t".join(("path", "category") + COLUMNS)]
    for path, category, loop, m in rows:
        lines.append("\t".join([path, category] + [f"{v:.4g}" for v in m]))
        for fault in faults(category, loop, m, mix):
            print(f"{path}: {fault}")
    for fault in find_cut_reloads():
        print(fault)
    RESULTS.mkdir(parents=True, exist_ok=True)
    (RESULTS / "measures.tsv").write_text("\n".join(lines) + "\n")
    print(f"\n{'category':10} {'n':>3} {'wanted':>7} {'LUFS':>7} {'spread':>6} {'peak':>6} {'crest':>6}")
    for category in mix:
        m = np.array([r[3] for r in rows if r[1] == category])
        if len(m):
            print(f"{category:10} {len(m):3} {mix[category][0]:7.1f} {m[:, 1].mean():7.1f} {np.ptp(m[:, 1]):6.1f} {m[:, 2].max():6.1f} {m[:, 3].mean():6.1f}")


def clip_seconds(clip):
    """Returns the length in seconds of a clip such as "M1911/HandReload", from the models in the folder of the gun."""
    folder, name = clip.split("/")
    for model in (CONTENT / "Guns" / folder).glob("*.glb"):
        data = model.read_bytes()
        scene = json.loads(data[20:20 + int.from_bytes(data[12:16], "little")])
        for animation in scene.get("animations", ()):
            if animation["name"] == name:
                return max(scene["accessors"][track["input"]]["max"][0] for track in animation["samplers"])
    raise KeyError(clip)


def find_cut_reloads():
    """Finds reload sounds that would be cut off, because the game stops them at the end of the clip."""
    rows = [line.split("\t") for line in (CONTENT / "Sound" / "index.tsv").read_text().splitlines()]
    paths = {number: path for path, numbers, *_ in rows for number in numbers.split(",")}
    head, *guns = [line.split("\t") for line in (CONTENT / "Config/AllItem/ConfigWeaponAnimation.tsv").read_text().splitlines()]
    for gun in guns:
        gun = dict(zip(head, gun))
        path, done = paths[gun["soundReload"]], clip_seconds(gun["handReload"]) - RELOAD_MARGIN
        x = load(CONTENT / f"{path}.ogg").mean(1)
        envelope = np.sqrt(np.maximum(ndimage.uniform_filter1d(x ** 2, int(0.01 * SR)), 0))
        heard = np.nonzero(envelope > 0.1 * envelope.max())[0][-1] / SR
        if max(heard, len(x) / SR) > done:
            yield f"{path}: the hands are done after {done:.2f} s, its last stroke is heard until {heard:.2f} s, and it lasts {len(x) / SR:.2f} s"


def fingerprint(x):
    """Returns the loudness of 24 frequency bands at five times after the attack, by which the ear distinguishes sounds."""
    f, _, s = spectrum(x.mean(1)[:int(0.6 * SR)], 1024, 240)
    edges = np.geomspace(70, 15000, 25)
    moments = [(0, 3), (3, 8), (8, 20), (20, 45), (45, 110)]
    bands = np.array([[10 * np.log10(np.mean(s[(f >= lo) & (f < max(hi, lo + 50)), a:b] ** 2) + 1e-9) for lo, hi in zip(edges, edges[1:])] for a, b in moments])
    bands = np.maximum(bands, bands.max() - 60)
    return bands - bands.mean()


def guns():
    names = [path for path, _, _ in index() if "_Shoot_" in path and "FlameThrower" not in path]
    prints = {n: fingerprint(load(CONTENT / f"{n}.ogg")) for n in names}
    heads = [n for n in names if "~" not in n]
    short = {n: n.split("Guns_")[1].replace("_Shoot_0001", "").replace("_Shoot_0002", "b")[:7] for n in heads}
    apart = lambda a, b: float(np.sqrt(np.mean((prints[a] - prints[b]) ** 2)))
    print("distance in dB (rms over bands and moments); 'takes' is the mean distance between takes of one gun")
    print(" " * 8 + "".join(f"{short[n]:>8}" for n in heads))
    for a in heads:
        print(f"{short[a]:8}" + "".join(f"{apart(a, b):8.1f}" if a != b else "       -" for b in heads))
    for a in heads:
        takes = [apart(a, n) for n in names if n.startswith(a + "~")]
        near = min((apart(a, b), short[b]) for b in heads if b != a)
        print(f"{short[a]:8} takes {np.mean(takes) if takes else 0:4.1f}   nearest other gun {near[0]:4.1f} {near[1]}")


def battle(seconds=24):
    """Mixes music, ambience, a rifle in bursts, six zombies, hits and a grenade, and prints the loudness of each group and of the mix."""
    rng = np.random.default_rng(5)
    get = lambda path: load(CONTENT / f"Sound/{path}.ogg")
    groups = {}

    def play(group, path, at, volume=1.0):
        track = groups.setdefault(group, np.zeros((seconds * SR, 2)))
        x, start = get(path) * volume, int(at * SR)
        n = min(len(x), len(track) - start)
        track[start:start + n] += x[:n]
    play("music", "Music/Battle_Train_0001", 0)
    play("ambience", "Ambience/City_0001", 0)
    for burst_at in np.arange(2, seconds - 3, 3.1):
        for i in range(rng.integers(4, 9)):
            take = rng.choice(["", "~2", "~3"])
            play("rifle", f"GunSounds/Guns_AK47_Shoot_0001{take}", burst_at + i * 0.1)
            play("hits", f"Impacts/Bullet_{rng.choice(['Wall', 'Iron', 'Flesh'])}_0001", burst_at + i * 0.1 + 0.05)
    for at in rng.uniform(0, seconds - 2, 26):
        kind = rng.choice(["Attack_0001", "Attack_0004", "Hurt_0002", "Hurt_0005", "Death_0001", "Appear_0001"])
        play("zombies", f"Zombie/Zombie_{kind}", at)
    play("reload", "GunSounds/Guns_AK47_Reload_0001", 8.2)
    play("grenade", "Skill/Grenade_Explosion_0001", 17)
    total = sum(groups.values())
    for name, track in groups.items():
        print(f"{name:9} integrated {level.integrated(track):6.1f} LUFS   loudest 0.4 s {level.momentary(track):6.1f}   peak {20 * np.log10(np.abs(track).max()):5.1f} dBFS")
    print(f"{'sum':9} integrated {level.integrated(total):6.1f} LUFS   loudest 0.4 s {level.momentary(total):6.1f}   peak {20 * np.log10(np.abs(total).max()):5.1f} dBFS, "
          f"{100 * np.mean(np.abs(total).max(1) > 1):.3f} % of the time above full scale")
    save(total, RESULTS / "battle.ogg", 2)


def music():
    """Detects tempo (periodicity of onsets) and key (notes with the longest duration), and measures the loudness of each sixth of the length."""
    minor = np.array([6.3, 2.7, 3.5, 5.4, 2.6, 3.5, 2.5, 4.8, 4.0, 2.7, 3.3, 3.2])
    for path, _, _ in index():
        if "/Music/" not in path:
            continue
        x = load(CONTENT / f"{path}.ogg")
        f, _, s = spectrum(x.mean(1), 4096, 480)
        onset = np.maximum(np.diff(np.log(s[f < 9000] + 1e-4), axis=1), 0).sum(0)
        onset -= ndimage.uniform_filter1d(onset, 60)
        match = np.fft.irfft(np.abs(np.fft.rfft(onset, 2 * len(onset))) ** 2)
        lags = np.arange(30, 110)                               # 55 to 200 beats per minute, in steps of 10 ms
        beat = lags[np.argmax([match[k] + match[2 * k] + match[4 * k] for k in lags])] * 0.01
        f, _, s = spectrum(x.mean(1), 16384, 8192)
        mid = (f > 130) & (f < 1800)
        notes = np.round(69 + 12 * np.log2(f[mid] / 440)).astype(int) % 12
        chroma = np.sqrt(np.bincount(notes, (s[mid] ** 2).mean(1), 12))
        key = int(np.argmax([np.corrcoef(np.roll(minor, k), chroma)[0, 1] for k in range(12)]))
        parts = [level.integrated(part) for part in np.array_split(x, 6)]
        print(f"{path.split('/')[-1]:24} {len(x) / SR:5.1f} s  {60 / beat:5.0f} beats/min  {'C C# D Eb E F F# G Ab A Bb B'.split()[key]} minor   "
              + " ".join(f"{v:.0f}" for v in parts) + " LUFS")


def draw_spectrogram(file, words):
    import matplotlib
    matplotlib.use("Agg")
    import matplotlib.pyplot as plt
    paths = [p for p, _, _ in index() if any(w in p for w in words)][:24]
    columns = 4 if len(paths) > 4 else max(len(paths), 1)
    rows = -(-len(paths) // columns)
    figure, axes = plt.subplots(rows * 2, columns, figsize=(5 * columns, 3.9 * rows), squeeze=False, height_ratios=[1, 3.2] * rows)
    for a in axes.flat:
        a.axis("off")
    for i, path in enumerate(paths):
        x = load(CONTENT / f"{path}.ogg")
        wave, image = axes[i // columns * 2][i % columns], axes[i // columns * 2 + 1][i % columns]
        for a in (wave, image):
            a.axis("on")
        wave.plot(np.arange(len(x)) / SR, x.mean(1), lw=0.4)
        wave.set(xlim=(0, len(x) / SR), ylim=(-1, 1), xticks=[], title=path.split("/")[-1])
        f, t, s = spectrum(x.mean(1), 2048 if len(x) > SR * 0.5 else 1024, max(128, len(x) // 1200))
        db = 20 * np.log10(s + 1e-7)
        image.pcolormesh(t, f[1:], db[1:], vmin=db.max() - 80, vmax=db.max(), cmap="magma", shading="auto", rasterized=True)
        image.set(yscale="log", ylim=(30, 20000), xlim=(0, len(x) / SR))
    figure.tight_layout()
    figure.savefig(file, dpi=60)


def main():
    args = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    args.add_argument("--guns", action="store_true")
    args.add_argument("--battle", action="store_true")
    args.add_argument("--music", action="store_true")
    args.add_argument("--picture", nargs="+", metavar=("FILE", "WORD"))
    args = args.parse_args()
    if args.guns:
        guns()
    elif args.battle:
        battle()
    elif args.music:
        music()
    elif args.picture:
        draw_spectrogram(args.picture[0], args.picture[1:])
    else:
        report()


if __name__ == "__main__":
    main()
