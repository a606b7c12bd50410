#!/usr/bin/env python3
"""Checks the finished scenes: do zombies end their entrance on free ground, can they walk to the player from there, and does he see them come?

    ./check.py hospital            or without names: all scenes
    --out FOLDER                   where the finished files are
"""
import argparse
import json
import struct
from pathlib import Path

import numpy as np
import yaml
from scipy.ndimage import distance_transform_edt, label

HERE = Path(__file__).resolve().parent
CELL, RADIUS, STEP = 0.2, 0.32, 0.5  # metres: grid, walker, lowest thing that stops a walker
REACH = 1.2  # how far an entrance may lie from the nearest free place of the grid
NEAR, SIGHT, KNEE = 6, 21, 0.45  # what may stand in the way of a shot: metres from the player, degrees to each side, height of the target
BUILDING, MOST_HIDDEN = 2.5, 0.06  # what is higher belongs to the house; the share of the ground that may be out of sight
BODY, WAIST = 0.25, 0.9  # half width of a zombie, and the height where walls must leave room for it


def boxes(path):
    """node name -> (n, 8, 3) corners in marker space."""
    data = path.read_bytes()
    length = struct.unpack("<I", data[12:16])[0]
    document, blob = json.loads(data[20 : 20 + length]), data[28 + length :]
    found = {}
    for mesh in document["meshes"]:
        accessor = document["accessors"][mesh["primitives"][0]["attributes"]["POSITION"]]
        view = document["bufferViews"][accessor["bufferView"]]
        points = np.frombuffer(blob, "f4", accessor["count"] * 3, view["byteOffset"]).reshape(-1, 8, 3)
        found[mesh["name"]] = points * (1, 1, -1)
    return found


def footprint(grid, corners, x0, z0):
    """Marks the cells below a box that may be turned about the vertical axis."""
    centre = corners.mean(0)
    edges = [corners[4] - corners[0], corners[1] - corners[0]]  # along its own x and z
    low, high = corners.min(0), corners.max(0)
    i0, i1 = (int(max((v - x0) / CELL, 0)) for v in (low[0], high[0] + CELL))
    j0, j1 = (int(max((v - z0) / CELL, 0)) for v in (low[2], high[2] + CELL))
    x, z = np.meshgrid(
        x0 + (np.arange(i0, min(i1 + 1, grid.shape[0])) + 0.5) * CELL,
        z0 + (np.arange(j0, min(j1 + 1, grid.shape[1])) + 0.5) * CELL,
        indexing="ij",
    )
    inside = np.ones(x.shape, bool)
    for edge in edges:
        size = np.hypot(edge[0], edge[2]) + 1e-6
        inside &= np.abs((x - centre[0]) * edge[0] + (z - centre[2]) * edge[2]) / size <= size / 2
    grid[i0 : i0 + x.shape[0], j0 : j0 + x.shape[1]] |= inside


def distances(box, point):
    """How far the point lies outside the box along its three axes; below 0 is inside. Also the upward axis."""
    axes = np.array([box[4] - box[0], box[2] - box[0], box[1] - box[0]])
    sizes = np.linalg.norm(axes, axis=1)
    axes = axes / sizes[:, None]
    return np.abs(axes @ (point - box.mean(0))) - sizes / 2, axes[1]


def fault(spawn, solid):
    """What is wrong with the place where a zombie stands after its entrance, or None."""
    at, (across, along), yaw = np.array(spawn["at"], float), spawn["size"], np.radians(spawn["yaw"])
    ahead, right = np.array((np.sin(yaw), 0, np.cos(yaw))), np.array((np.cos(yaw), 0, -np.sin(yaw)))
    floors = []
    for box in solid["walk"]:
        (x, _, z), up = distances(box, at)
        if max(x, z) < 0.01:
            top = box[[2, 3, 6, 7]].mean(0)
            floors.append(top[1] - (up[0] * (at[0] - top[0]) + up[2] * (at[2] - top[2])) / up[1])
    floor = max((height for height in floors if height < at[1] + STEP), default=None)
    if floor is None or abs(floor - at[1]) > 0.03:
        return "no floor" if floor is None else f"floor is {floor:.2f}"
    for side in (-0.5, 0, 0.5):
        for step in (-0.5, 0, 0.5):
            place = at + right * across * side + ahead * along * step + (0, WAIST, 0)
            if any(distances(box, place)[0].max() < BODY for box in solid["wall"]):
                return "stands in a wall"
    return None


def hidden(stand, solid):
    """The share of what walks up to a stand, knee-high and straight ahead, that something near the player hides."""
    eye = np.array(stand["at"], float) + (0, stand["eye"], 0)
    angles, ways = np.radians(stand["yaw"] + np.arange(-SIGHT, SIGHT + 1, 3)), np.arange(3, 12, 0.5)
    spots = np.array([eye * (1, 0, 1) + (np.sin(a) * far, KNEE, np.cos(a) * far) for a in angles for far in ways])
    covered, taken = np.zeros(len(spots), bool), np.zeros(len(spots), bool)
    for box in solid["wall"]:
        middle = box.mean(0)
        if np.hypot(*(middle - eye)[[0, 2]]) > NEAR or box[:, 1].max() > BUILDING:
            continue
        axes = np.array([box[4] - box[0], box[2] - box[0], box[1] - box[0]])
        sizes = np.linalg.norm(axes, axis=1)
        axes = axes / sizes[:, None]
        start, way = axes @ (eye - middle), (spots - eye) @ axes.T
        with np.errstate(divide="ignore"):
            crossings = (np.stack([-sizes / 2, sizes / 2]) - start)[:, None] / way
        enters, leaves = crossings.min(0).max(1), crossings.max(0).min(1)
        covered |= (enters < leaves) & (leaves > 0) & (enters < 1)
        taken |= (np.abs((spots - middle) @ axes.T)[:, [0, 2]] < sizes[[0, 2]] / 2 + RADIUS).all(1)
    return (covered & ~taken).sum() / max(1, (~taken).sum())


def check(markers, out):
    place = yaml.safe_load(markers.read_text())
    solid = boxes(out / f"{place['model']}_solid.glb")
    x0, z0, size = -50.0, -20.0, (500, 500)
    floor, wall = np.zeros(size, bool), np.zeros(size, bool)
    for corners in solid["walk"]:
        if abs(corners[:, 1].max()) < STEP:
            footprint(floor, corners, x0, z0)
    for corners in solid["wall"]:
        if corners[:, 1].max() > STEP and corners[:, 1].min() < 1.5:
            footprint(wall, corners, x0, z0)
    free = floor & (distance_transform_edt(~wall) * CELL > RADIUS)
    areas, _ = label(free, np.ones((3, 3)))
    cell = lambda at: (int((at[0] - x0) / CELL), int((at[2] - z0) / CELL))
    home = areas[cell(place["stand_points"][0]["at"])]
    lost, wrong = [], []
    entrances = place["spawn_points"] + place.get("boss_entrances", [])
    for spawn in entrances:
        name = spawn["name"]
        if reason := fault(spawn, solid):
            wrong.append(f"{name} ({reason})")
        i, j = cell(spawn["at"])
        reach = int((REACH if spawn["entry"] in ("Normal", "CreepOut") else 2.4) / CELL)
        if not (areas[max(i - reach, 0) : i + reach + 1, max(j - reach, 0) : j + reach + 1] == home).any() or not home:
            lost.append(name)
    shares = [hidden(stand, solid) for stand in place["stand_points"]]
    print(
        f"{markers.stem}: {len(entrances)} entrances"
        + (f", no way from: {', '.join(lost)}" if lost else ", all reach the player")
        + (f"; look at: {', '.join(wrong)}" if wrong else "")
        + "".join(f"; stand {i + 1} does not see {share:.0%} of the near ground" for i, share in enumerate(shares) if share > MOST_HIDDEN)
    )
    return not lost and not wrong and max(shares) <= MOST_HIDDEN


if __name__ == "__main__":
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("what", nargs="*")
    parser.add_argument("--out", type=Path, default=HERE.parents[1] / "content" / "Places")
    options = parser.parse_args()
    files = [options.out / f"{name}.yaml" for name in options.what] or sorted(options.out.glob("*.yaml"))
    raise SystemExit(not all([check(file, options.out) for file in files]))
