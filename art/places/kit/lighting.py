"""Light map and vertex light of a scene: lays out the map, runs the light tracer, smooths and applies the result.

A pixel or vertex value v means the light LIGHT_RANGE * v * v.
"""
import subprocess
import sys
import tempfile
from pathlib import Path
import numpy as np
from PIL import Image
from scipy.ndimage import distance_transform_edt
from .stage import MAP, SELF_LIT, VERTEX

LIGHT_RANGE = 4.0
MAP_SIZE = 1024
WHITE = 1.5  # position of a white pixel in the light map, used by everything that has no area in it
PROBES = 32  # points along each side of the probe texture
PROBE_AREA = (-24.0, -4.0, 24.0, 44.0)  # x and z of the first and the last corner
PROBE_HEIGHT = 1.1
AMBIENT_FRACTION = 0.7  # fraction of the light for characters that is the same everywhere
BRIGHTEST_PROBE = 3.0  # times the scene's ambient light
GROUND_GAP = 0.03  # undersides closer to the ground than this are left out
MAX_TESTED_EDGE = 0.5  # metres; light is measured only near a triangle's corners, so the middle of a triangle with a longer edge may be visible
NOT_SOLID = ("decals", "glows", "sky")  # surfaces that cast no shadow
DIRT = np.array((0.50, 0.43, 0.34))  # tint of the dirt in corners
HERE = Path(__file__).parent


def compile_tracer():
    """Path of the compiled light tracer; compiles it when its source is newer."""
    source, program = HERE / "lightbake.cpp", HERE.parents[1] / ".work" / "lightbake"
    program.parent.mkdir(exist_ok=True)
    if not program.exists() or program.stat().st_mtime < source.stat().st_mtime:
        if subprocess.run(["g++", "-O3", "-march=native", source, "-o", program, "-lembree3", "-pthread"]).returncode:
            sys.exit("The light tracer does not compile. If embree is missing, on Debian: apt-get install libembree-dev")
    return program


def pack_charts(charts):
    """Packs every chart into the light map; charts near the player get more pixels. Returns (x, y, width, height) for each."""
    scale = 30.0
    while True:
        sizes = []
        for _, across, up, _, distance in charts:
            density = scale / (1 + max(distance, 0) / 9)
            sizes.append([min(max(int(np.ceil(np.linalg.norm(edge) * density)), 3), MAP_SIZE // 2) + 2 for edge in (across, up)])
        order = sorted(range(len(charts)), key=lambda i: -sizes[i][1])
        areas, x, y, row = [None] * len(charts), 4, 0, 0
        for i in order:
            width, height = sizes[i]
            if x + width > MAP_SIZE:
                x, y, row = 0, y + row, 0
            areas[i] = (x, y, width, height)
            x, row = x + width, max(row, height)
        if y + row <= MAP_SIZE:
            return areas
        scale *= 0.93


def smooth(values, passes=3, strength=2.0):
    """Returns a chart (height, width, 3) after an edge-preserving blur, which removes the tracer's noise but keeps shadows."""
    for level in range(passes):
        gap = 1 << level
        total, weight = values.copy(), np.ones(values.shape[:2])
        tone = np.sqrt(values.mean(-1) + 1e-4)
        for dy in (-gap, 0, gap):
            for dx in (-gap, 0, gap):
                if dx == dy == 0:
                    continue
                rows = np.clip(np.arange(values.shape[0]) + dy, 0, values.shape[0] - 1)
                columns = np.clip(np.arange(values.shape[1]) + dx, 0, values.shape[1] - 1)
                other, other_tone = values[rows][:, columns], tone[rows][:, columns]
                w = np.exp(-(((other_tone - tone) / (0.22 * tone + 0.01) / strength) ** 2)) * (0.6 if dx and dy else 0.8)
                total += other * w[..., None]
                weight += w
        values = total / weight[..., None]
    return values


def bake(stage, parts, albedo, lamps, sky, samples, threads):
    """parts: material -> joined arrays. Sets part["colour"] and part["map_uv"].

    Returns two images: the light map, and the light probes for characters.
    """
    areas = pack_charts(stage.charts)
    corners, surfaces = [], []
    for name, part in parts.items():
        if name.split("@")[0] in NOT_SOLID:
            continue
        solid = part["mode"] != SELF_LIT  # glowing surfaces let light pass; their light comes from the lamps
        normal = part["normal"][solid].mean(1)
        normal /= np.linalg.norm(normal, axis=1, keepdims=True) + 1e-9
        colour = np.clip(albedo[name] * part["tint"][solid].mean(1), 0, 0.85)
        corners.append(part["corner"][solid])
        surfaces.append(np.hstack([colour, 0 * colour, normal]))
    corners, surfaces = np.concatenate(corners), np.concatenate(surfaces)

    points, jobs = [], []
    for (corner, across, up, normal, _), (x, y, width, height) in zip(stage.charts, areas):
        u = (np.arange(width) - 0.5) / max(width - 2, 1)
        v = (np.arange(height) - 0.5) / max(height - 2, 1)
        u, v = np.clip(u, 0.02, 0.98), np.clip(v, 0.02, 0.98)
        grid = corner + u[None, :, None] * across + v[:, None, None] * up
        points.append(np.concatenate([grid, np.broadcast_to(normal, grid.shape)], -1).reshape(-1, 6))
    map_points = sum(map(len, points))
    for name, part in parts.items():
        chosen = np.flatnonzero(part["mode"] == VERTEX)
        sample_points = part["corner"][chosen] * 0.80 + part["corner"][chosen].mean(1, keepdims=True) * 0.20
        points.append(np.concatenate([sample_points, part["normal"][chosen]], -1).reshape(-1, 6))
        jobs.append((part, chosen))
    x0, z0, x1, z1 = PROBE_AREA
    px, pz = np.meshgrid(np.linspace(x0, x1, PROBES), np.linspace(z1, z0, PROBES))
    probe_points = np.stack([px, np.full_like(px, PROBE_HEIGHT), pz, 0 * px, 0 * px, 0 * px], -1)
    points = np.concatenate([*points, probe_points.reshape(-1, 6)])

    with tempfile.TemporaryDirectory() as folder:
        with open(f"{folder}/scene.bin", "wb") as file:
            file.write(np.array([len(corners), len(points), len(lamps)], "i4").tobytes())
            for block in (corners, surfaces, points, np.array(lamps, float).reshape(-1, 14), np.array(sky)):
                file.write(np.ascontiguousarray(block, "f4").tobytes())
        subprocess.run([compile_tracer(), f"{folder}/scene.bin", f"{folder}/light.bin", str(samples), str(threads)], check=True)
        result = np.fromfile(f"{folder}/light.bin", "f4").reshape(-1, 5)
    light, open_, buried, inside = result[:, :3], result[:, 3], result[:, 4] > 0.4, result[:, 4] > 0.7
    probes, in_wall = light[-(PROBES**2) :].reshape(PROBES, PROBES, 3), buried[-(PROBES**2) :].reshape(PROBES, PROBES)
    if in_wall.any():
        probes = probes[tuple(distance_transform_edt(in_wall, return_distances=False, return_indices=True))]
    probes = soften_probes(probes, np.asarray(stage.air["ambient"]), (np.abs(px) < 8) & (pz > 0) & (pz < 25))
    probes = Image.fromarray((encode(probes) * 255 + 0.5).astype("u1"))
    light = light * (0.35 + 0.65 * np.clip(open_ * 1.25, 0, 1))[:, None]  # exaggerates ambient occlusion

    light_map = np.ones((MAP_SIZE, MAP_SIZE, 3), "f4")
    start, lost_charts = 0, []
    for x, y, width, height in areas:
        block = light[start : start + width * height].reshape(height, width, 3)
        hidden = buried[start : start + width * height].reshape(height, width)
        lost_charts.append(inside[start : start + width * height].all())
        if hidden.any() and not hidden.all():
            rows, columns = distance_transform_edt(hidden, return_distances=False, return_indices=True)
            block = block[rows, columns]
        light_map[y : y + height, x : x + width] = encode(smooth(block))
        start += width * height
    assert start == map_points
    for part, chosen in jobs:
        count = len(chosen) * 3
        apply_to_vertices(part, chosen, light[start : start + count], open_[start : start + count], buried[start : start + count])
        part["unseen"][chosen] = inside[start : start + count].reshape(-1, 3).all(1)
        start += count
    for name, part in parts.items():
        mapped = part["mode"] == MAP
        part["unseen"][mapped] = np.array(lost_charts + [False])[part["chart"][mapped]]
        below = (
            (part["normal"][:, 0, 1] < -0.9) & (part["corner"][..., 1].max(1) < GROUND_GAP) & (part["corner"][..., 1].min(1) > -GROUND_GAP)
        )
        finish(part, areas)
        if "@" not in name and name not in NOT_SOLID:
            edges = np.linalg.norm(part["corner"] - np.roll(part["corner"], 1, 1), axis=2).max(1)
            hidden = part["unseen"] & (mapped | (edges < MAX_TESTED_EDGE))
            drop(part, hidden | below)
    noise = np.random.default_rng(5).random(light_map.shape[:2])[..., None] - 0.5
    return Image.fromarray(np.clip(light_map * 255 + noise + 0.5, 0, 255).astype("u1")), probes


def soften_probes(probes, ambient, battle_area):
    """Returns the light for characters: mostly `ambient`, the rest as measured, so that characters are not black in dark corners.

    The median of the probes in `battle_area` (a mask) becomes as bright as `ambient`.
    """
    measured = probes * (ambient.mean() / np.median(probes[battle_area].mean(-1)))
    return np.minimum(ambient * AMBIENT_FRACTION + measured * (1 - AMBIENT_FRACTION), ambient * BRIGHTEST_PROBE)


def drop(part, unseen):
    """Removes triangles that are inside other objects or on the ground and can never be seen."""
    for key in part:
        part[key] = part[key][~unseen]


def encode(light):
    return np.sqrt(np.clip(light / LIGHT_RANGE, 0, 1))


def apply_to_vertices(part, chosen, light, open_, buried):
    """Sets the light of vertices. Corners with the same position and normal get the same light; occluded ones are tinted with dirt."""
    if not len(chosen):
        return
    key = np.round(np.hstack([part["corner"][chosen].reshape(-1, 3) * 200, part["normal"][chosen].reshape(-1, 3) * 4])).astype(int)
    group = np.unique(key, axis=0, return_inverse=True)[1].ravel()
    weight = np.where(buried, 1e-4, 1.0)
    total = np.bincount(group, weight)
    mean = np.stack([np.bincount(group, light[:, k] * weight) / total for k in range(3)], -1)[group]
    openness = (np.bincount(group, open_ * weight) / total)[group]
    dirt = np.clip(0.85 - openness, 0, 0.6)[:, None]
    part["light"][chosen] = (mean * (1 - dirt + dirt * DIRT)).reshape(-1, 3, 3)


def finish(part, areas):
    """Sets the final vertex colours and light-map coordinates."""
    mode = part["mode"]
    light = np.where((mode == VERTEX)[:, None, None], part["light"] / LIGHT_RANGE, 1.0)
    light = np.where((mode == SELF_LIT)[:, None, None], 1 / LIGHT_RANGE, light)
    part["colour"] = np.sqrt(np.clip(light * part["tint"], 0, 1))
    uv = np.full(part["uv"].shape, WHITE / MAP_SIZE)
    mapped = np.flatnonzero(mode == MAP)
    if len(mapped):
        area = np.array(areas, float)[part["chart"][mapped]][:, None]
        uv[mapped] = (area[..., :2] + 1 + part["chart_uv"][mapped] * (area[..., 2:] - 2)) / MAP_SIZE
    part["map_uv"] = uv
