#!/usr/bin/env python3
"""Builds the battle scenes of Morvane.

    ./build.py textures            the shared textures
    ./build.py hospital bridge     some scenes
    ./build.py                     everything
    --draft                        fewer light samples, for layout work
    --markers                      only the marker files, in a second or two
    --out FOLDER                   where the finished files go
"""
import argparse
import importlib
import re
import time
from pathlib import Path
import numpy as np
from kit import atlas, glb, lighting, materials, sky, stage
from kit.scene import Scene, write_markers

HERE = Path(__file__).resolve().parent
SCENES = sorted(p.stem for p in (HERE / "layouts").glob("*.py") if not p.stem.startswith("_"))
SAMPLES, DRAFT_SAMPLES = 72, 16
DRAFT_MAP = 512
FIELDS = ("corner", "normal", "uv", "tint", "mode", "chart", "chart_uv")
ALPHA_MODES = {"decals": "BLEND", "glows": "BLEND"}
stage.TILING.update({name: metres for name, (_, metres) in materials.SURFACES.items()})


def join(parts):
    joined = {}
    for name, pieces in parts.items():
        part = {field: np.concatenate([piece[i] for piece in pieces]) for i, field in enumerate(FIELDS)}
        part["light"] = np.zeros_like(part["corner"])
        part["unseen"] = np.zeros(len(part["corner"]), bool)
        joined[name] = part
    return joined


def collision(scene, path):
    """Writes the collision boxes as two meshes: `walk` for floors, `wall` for everything solid."""
    writer = glb.Writer()
    _, box = stage.plain_box(np.ones(3))
    for name, boxes in scene.colliders.items():
        if boxes:
            vertices = np.concatenate(boxes)
            triangles = (box[None] + np.arange(len(boxes))[:, None, None] * 8).reshape(-1, 3)
            corner, centre = vertices[triangles], vertices.reshape(-1, 8, 3).mean(1).repeat(12, 0)
            cross = np.cross(corner[:, 1] - corner[:, 0], corner[:, 2] - corner[:, 0])
            inward = np.einsum("ij,ij->i", cross, corner.mean(1) - centre) > 0  # glTF mirrors z, which reverses the winding
            triangles[inward] = triangles[inward][:, [0, 2, 1]]
            writer.plain(name, vertices.astype("f4"), triangles)
    writer.save(path)


def write_nodes(writer, scene, parts):
    """Writes one node per material for static geometry, and one node for each movable object. Returns the number of draw calls."""
    order = sorted(parts, key=lambda key: (key in ALPHA_MODES, key == "glows", key))
    material_indices = {}
    for surface in dict.fromkeys(key.split("@")[0] for key in order):
        normal = f"textures/{surface}_n.jpg" if surface in materials.SURFACES else None
        file_name = f"sky_{scene.name}.jpg" if surface == "sky" else f"{surface}.{'png' if surface == 'decals' else 'jpg'}"
        material_indices[surface] = writer.material(surface, f"textures/{file_name}", normal, ALPHA_MODES.get(surface))
    batches = sum(writer.node(key, [(material_indices[key], parts[key])]) for key in order if "@" not in key)
    for name, pivot in scene.pivots.items():
        batches += writer.node(name, [(material_indices[key.split("@")[0]], parts[key]) for key in order if key.endswith("@" + name)], pivot)
    for entry in scene.markers["barriers"] + scene.markers["breakables"]:
        assert entry["node"] in scene.pivots, f"{scene.name}: no piece {entry['node']}"
    return batches


def write_all_markers(scene, layout, out, triangles, batches):
    facts = {"model": scene.name, "probe_area": lighting.PROBE_AREA, "triangles": triangles, "batches": batches}
    write_markers(scene, out / f"{scene.name}.yaml", facts)
    for view, markers in getattr(layout, "VIEWS", {}).items():  # the same scene from another position of the player
        for key in scene.markers:
            if key != "lights":
                scene.markers[key] = []
        getattr(layout, markers)(scene)
        scene.name = view
        write_markers(scene, out / f"{view}.yaml", facts)


def create_scene(name):
    scene, layout = Scene(name), importlib.import_module(f"layouts.{name}")
    layout.build(scene)
    return scene, layout


def rebuild_markers(name, out):
    """Writes the markers of a scene without building its model again. Takes the statistics from the existing file."""
    before = (out / f"{name}.yaml").read_text()
    triangles, batches = (re.search(rf"^{fact}: (\d+)", before, re.M)[1] for fact in ("triangles", "batches"))
    write_all_markers(*create_scene(name), out, triangles, batches)


def build(name, out, samples, threads):
    start = time.time()
    textures = out / "textures"
    scene, layout = create_scene(name)
    sky.paint(textures / f"sky_{name}.jpg", scene.air["fog_colour"], **scene.sky_options)
    parts = join(scene.parts)
    albedo = {}
    for key in parts:
        surface = key.split("@")[0]
        albedo[key] = materials.average(textures, surface) if surface in materials.SURFACES else np.array((0.5, 0.5, 0.5))
    light_map, probes = lighting.bake(
        scene, parts, albedo, scene.lamps, (scene.sky_zenith, scene.sky_horizon, scene.sky_ground), samples, threads
    )
    light_map.save(out / f"{name}_light.jpg", quality=93, subsampling=0)
    probes.save(out / f"{name}_probes.png")
    writer = glb.Writer()
    batches = write_nodes(writer, scene, parts)
    writer.save(out / f"{name}.glb")
    collision(scene, out / f"{name}_solid.glb")
    triangles = sum(len(part["corner"]) for part in parts.values())
    write_all_markers(scene, layout, out, triangles, batches)
    print(
        f"{name}: {triangles} triangles, {batches} batches, {len(scene.charts)} light-map places, "
        f"{(out / f'{name}.glb').stat().st_size / 1e6:.1f} MB, {time.time() - start:.0f} s",
        flush=True,
    )


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("what", nargs="*", metavar="NAME")
    parser.add_argument("--draft", action="store_true")
    parser.add_argument("--markers", action="store_true")
    parser.add_argument("--threads", type=int, default=2)
    parser.add_argument("--out", type=Path, default=HERE.parents[1] / "content" / "Places")
    options = parser.parse_args()
    if unknown := set(options.what) - {"textures", *SCENES}:
        parser.error(f"no {', '.join(unknown)}; there are textures, {', '.join(SCENES)}")
    if not options.what or "textures" in options.what or not (options.out / "textures/signs.jpg").exists():
        materials.build(options.out / "textures")
        atlas.build(options.out / "textures")
    if options.draft:
        lighting.MAP_SIZE = DRAFT_MAP
    for name in [w for w in options.what if w != "textures"] if options.what else SCENES:
        if options.markers:
            rebuild_markers(name, options.out)
        else:
            build(name, options.out, DRAFT_SAMPLES if options.draft else SAMPLES, options.threads)


if __name__ == "__main__":
    main()
