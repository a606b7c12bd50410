#!/usr/bin/python3
"""Checks the finished scenes: zombies must end their entrance on free ground and be able to walk to the player, who must see
them come, but not appear. Spiders must cling to a surface, and zombies that drop from above must start on one.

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
CELL, RADIUS, STEP = 0.2, 0.32, 0.5  # metres: grid cell, radius of a walker, lowest obstacle that stops a walker
REACH = 1.2  # maximum distance of an entrance from the nearest free cell of the grid
NEAR, SIGHT, KNEE = 6, 21, 0.45  # area in which objects may block shots: metres from the player, degrees to each side, height of the target
BUILDING, MAX_HIDDEN = 2.5, 0.06  # higher objects belong to buildings; maximum fraction of the ground that may be out of sight
BODY, WAIST = 0.25, 0.9  # half width of a zombie, and the height where walls must leave room for it
FIGURE = [(x, y) for x in (-0.2, 0, 0.2) for y in (0.3, 0.7, 1.1, 1.5, 1.75)]  # points of a body, as the player sees it
MAX_CRAWL_GAP = 1.0  # metres; a spider farther than this from every surface would crawl through the air
DROP_HEIGHT, MAX_DROP_GAP = 4.0, 2.0  # metres; start height of zombies that drop, and their maximum distance from a surface there
MAX_VISIBLE = 0.2  # maximum visible fraction of a body when a zombie appears: its feet below a wagon
DOORSTEP = 1.5  # metres; a zombie that appears this close to a door or window is assumed to come through it
TRANSPARENT = {"sky", "decals", "glows"}
NUMBERS = {5121: "u1", 5123: "u2", 5125: "u4", 5126: "f4"}


def read(path):
    """Returns the JSON document of a .glb file, and a function that reads one of its accessors."""
    data = path.read_bytes()
    length = struct.unpack("<I", data[12:16])[0]
    document, blob = json.loads(data[20 : 20 + length]), data[28 + length :]

    def numbers(index):
        accessor = document["accessors"][index]
        width = 3 if accessor["type"] == "VEC3" else 1
        start = document["bufferViews"][accessor["bufferView"]]["byteOffset"]
        return np.frombuffer(blob, NUMBERS[accessor["componentType"]], accessor["count"] * width, start).reshape(-1, width)

    return document, numbers


def boxes(path):
    """Returns the collision boxes: node name -> (n, 8, 3) corners in marker space."""
    document, numbers = read(path)
    return {
        mesh["name"]: numbers(mesh["primitives"][0]["attributes"]["POSITION"]).reshape(-1, 8, 3) * (1, 1, -1) for mesh in document["meshes"]
    }


def occluders(path):
    """Returns the triangles (n, 3, 3) that can hide a zombie: everything opaque, except moving parts."""
    document, numbers = read(path)
    found = []
    for node in document["nodes"]:
        if "translation" not in node and node["name"] not in TRANSPARENT:
            for part in document["meshes"][node["mesh"]]["primitives"]:
                found.append(numbers(part["attributes"]["POSITION"])[numbers(part["indices"]).ravel()].reshape(-1, 3, 3))
    return np.concatenate(found) * (1, 1, -1)


def footprint(grid, corners, x0, z0):
    """Marks the grid cells below a box, which may be rotated about the vertical axis."""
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
    """Returns how far the point is outside the box along its three axes (negative inside), and the upward axis."""
    axes = np.array([box[4] - box[0], box[2] - box[0], box[1] - box[0]])
    sizes = np.linalg.norm(axes, axis=1)
    axes = axes / sizes[:, None]
    return np.abs(axes @ (point - box.mean(0))) - sizes / 2, axes[1]


def position_fault(spawn, solid):
    """Returns what is wrong with a zombie's position after its entrance, or None."""
    at, (across, along), yaw = np.array(spawn["position"], float), spawn["size"], np.radians(spawn["yaw"])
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
            point = at + right * across * side + ahead * along * step + (0, WAIST, 0)
            if any(distances(box, point)[0].max() < BODY for box in solid["wall"]):
                return "stands in a wall"
    return None


def hidden_fraction(stand, solid):
    """Returns which fraction of the ground ahead of a stand point, at knee height, is hidden by objects near the player."""
    eye = np.array(stand["position"], float) + (0, stand["eye_height"], 0)
    angles, distances = np.radians(stand["yaw"] + np.arange(-SIGHT, SIGHT + 1, 3)), np.arange(3, 12, 0.5)
    points = np.array([eye * (1, 0, 1) + (np.sin(a) * distance, KNEE, np.cos(a) * distance) for a in angles for distance in distances])
    covered, blocked = np.zeros(len(points), bool), np.zeros(len(points), bool)
    for box in solid["wall"]:
        centre = box.mean(0)
        if np.hypot(*(centre - eye)[[0, 2]]) > NEAR or box[:, 1].max() > BUILDING:
            continue
        axes = np.array([box[4] - box[0], box[2] - box[0], box[1] - box[0]])
        sizes = np.linalg.norm(axes, axis=1)
        axes = axes / sizes[:, None]
        start, direction = axes @ (eye - centre), (points - eye) @ axes.T
        with np.errstate(divide="ignore"):
            crossings = (np.stack([-sizes / 2, sizes / 2]) - start)[:, None] / direction
        enters, leaves = crossings.min(0).max(1), crossings.max(0).min(1)
        covered |= (enters < leaves) & (leaves > 0) & (enters < 1)
        blocked |= (np.abs((points - centre) @ axes.T)[:, [0, 2]] < sizes[[0, 2]] / 2 + RADIUS).all(1)
    return (covered & ~blocked).sum() / max(1, (~blocked).sum())


def visible_fraction(eye, feet, triangles):
    """Returns the largest visible fraction of a body, seen from `eye`, over the positions `feet` where it may stand."""
    corners = triangles - eye
    angles = np.arctan2(corners[..., 0], corners[..., 2])
    left, right = angles.min(1), angles.max(1)
    largest = 0
    for offset in feet - eye:
        ground_distance = np.hypot(offset[0], offset[2])
        centre_angle, half = np.arctan2(offset[0], offset[2]), BODY / ground_distance
        candidates = corners[(left < centre_angle + half) & (right > centre_angle - half)]
        across = np.array((offset[2], 0, -offset[0])) / ground_distance
        rays = np.array([offset + across * x + (0, y, 0) for x, y in FIGURE])
        first, second = candidates[:, 1] - candidates[:, 0], candidates[:, 2] - candidates[:, 0]
        normal, turned = np.cross(rays[:, None], second), np.cross(-candidates[:, 0], first)
        with np.errstate(divide="ignore", invalid="ignore"):
            scale = 1 / np.einsum("rti,ti->rt", normal, first)
            u, v = scale * np.einsum("rti,ti->rt", normal, -candidates[:, 0]), scale * (rays @ turned.T)
            distance = scale * np.einsum("ti,ti->t", second, turned)
            covered = (u >= 0) & (v >= 0) & (u + v <= 1) & (distance > 0) & (distance < 1)
        largest = max(largest, 1 - covered.any(1).mean())
    return largest


def find_visible_spawns(scene, triangles):
    """Yields the names of entrances where the player would see a zombie appear. Bosses are exempt, because a cutscene introduces them."""
    eyes = [np.array(stand["position"], float) + (0, stand["eye_height"], 0) for stand in scene["stand_points"]]
    doors = [np.array(door["position"], float) for door in scene["barriers"] + scene["breakables"]]
    for spawn in scene["spawn_points"]:
        at, (across, along), yaw = np.array(spawn["position"], float), spawn["size"], np.radians(spawn["yaw"])
        if spawn["entry"] != "Normal" or any(np.hypot(*(door - at)[[0, 2]]) < DOORSTEP for door in doors):
            continue
        ahead, right = np.array((np.sin(yaw), 0, np.cos(yaw))), np.array((np.cos(yaw), 0, -np.sin(yaw)))
        feet = np.array([at + right * across * side + ahead * along * step for side in (-0.5, 0, 0.5) for step in (-0.5, 0, 0.5)])
        if max(visible_fraction(eye, feet, triangles) for eye in eyes) > MAX_VISIBLE:
            yield spawn["name"]


def surface_distance(point, triangles, limit=MAX_CRAWL_GAP):
    """Returns the distance from a point to the nearest surface, or `limit` if there is none within it."""
    beside = np.maximum(triangles.min(1) - point, point - triangles.max(1)).max(1) < limit
    corners = triangles[beside] - point
    sides = np.roll(corners, -1, 1) - corners
    normal = np.cross(sides[:, 0], sides[:, 1])
    length = np.linalg.norm(normal, axis=1)
    corners, sides, normal = (of[length > 1e-6] for of in (corners, sides, normal / np.maximum(length, 1e-6)[:, None]))
    within = (np.einsum("tsi,ti->ts", np.cross(sides, -corners), normal) >= 0).all(1)
    along = np.clip(-(corners * sides).sum(2) / np.maximum((sides**2).sum(2), 1e-9), 0, 1)
    edges = np.linalg.norm(corners + sides * along[..., None], axis=2).min(1)
    planes = np.abs((corners[:, 0] * normal).sum(1))
    return np.where(within, planes, edges).min(initial=limit)


def find_floating_routes(scene, triangles):
    """Yields the names of routes on which spiders would crawl through the air."""
    for route in scene["crawl_routes"]:
        points = np.array(route["points"], float)
        steps = [a + (b - a) * fraction for a, b in zip(points, points[1:]) for fraction in np.arange(0, 1, 0.5 / np.linalg.norm(b - a))]
        if any(step[1] > MAX_CRAWL_GAP and surface_distance(step, triangles) == MAX_CRAWL_GAP for step in steps):
            yield route["name"]


def find_unsupported_drops(scene, triangles):
    """Yields the names of entrances where zombies would drop without a surface to start from."""
    for spawn in scene["spawn_points"]:
        if spawn["entry"] == "Falldown" and surface_distance(np.add(spawn["position"], (0, DROP_HEIGHT, 0)), triangles, MAX_DROP_GAP) == MAX_DROP_GAP:
            yield spawn["name"]


def check(markers, out):
    scene = yaml.safe_load(markers.read_text())
    solid = boxes(out / f"{scene['model']}_solid.glb")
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
    player_area = areas[cell(scene["stand_points"][0]["position"])]
    unreachable, faults = [], []
    entrances = scene["spawn_points"] + scene.get("boss_entrances", [])
    for spawn in entrances:
        name = spawn["name"]
        if reason := position_fault(spawn, solid):
            faults.append(f"{name} ({reason})")
        i, j = cell(spawn["position"])
        reach = int((REACH if spawn["entry"] in ("Normal", "CreepOut") else 2.4) / CELL)
        if not (areas[max(i - reach, 0) : i + reach + 1, max(j - reach, 0) : j + reach + 1] == player_area).any() or not player_area:
            unreachable.append(name)
    hidden_fractions = [hidden_fraction(stand, solid) for stand in scene["stand_points"]]
    drawn = occluders(out / f"{scene['model']}.glb")
    visible_spawns, floating_routes, unsupported_drops = (
        list(find(scene, drawn)) for find in (find_visible_spawns, find_floating_routes, find_unsupported_drops)
    )
    print(
        f"{markers.stem}: {len(entrances)} entrances"
        + (f", no way from: {', '.join(unreachable)}" if unreachable else ", all reach the player")
        + (f"; check: {', '.join(faults)}" if faults else "")
        + (f"; zombies appear in plain view at: {', '.join(visible_spawns)}" if visible_spawns else "")
        + (f"; spider routes through the air: {', '.join(floating_routes)}" if floating_routes else "")
        + (f"; zombies drop out of the air at: {', '.join(unsupported_drops)}" if unsupported_drops else "")
        + "".join(
            f"; stand {i + 1} does not see {fraction:.0%} of the near ground"
            for i, fraction in enumerate(hidden_fractions)
            if fraction > MAX_HIDDEN
        )
    )
    return (
        not unreachable
        and not faults
        and not visible_spawns
        and not floating_routes
        and not unsupported_drops
        and max(hidden_fractions) <= MAX_HIDDEN
    )


if __name__ == "__main__":
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("what", nargs="*")
    parser.add_argument("--out", type=Path, default=HERE.parents[1] / "content" / "Places")
    options = parser.parse_args()
    files = [options.out / f"{name}.yaml" for name in options.what] or sorted(options.out.glob("*.yaml"))
    raise SystemExit(not all([check(file, options.out) for file in files]))
