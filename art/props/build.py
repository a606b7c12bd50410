"""Builds the props:  blender -b -P build.py -- [names ...] [--out FOLDER]

Without names all of them. Writes NAME.glb, NAME_color.jpg and NAME_normal.jpg. Fields, painting and baking come from
the characters kit beside this one.
"""
import argparse
import sys
from pathlib import Path

sys.dont_write_bytecode = True
HERE = Path(__file__).resolve().parent
sys.path[:0] = [str(HERE), str(HERE.parent / "characters")]

import bpy
import numpy as np

import bake
import barricades
import festive
import fields
import gifts
import hats
import lowpoly
import shields
import tanks
import targets
import thrown
from gltf import GlbFile, Mesh
from packing import pack
from prop import painted

CONTENT = HERE.parents[1] / "content"
PROPS = {prop.name: prop for kind in (hats, shields, tanks, barricades, thrown, gifts, targets, festive) for prop in kind.PROPS}
LAMP = "Mat_Glow"  # name of the material for glowing parts


def charts(vertices, triangles):
    """Returns a chart number per triangle: the side of a box that it faces."""
    corners = vertices[triangles]
    normal = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
    axis = np.abs(normal).argmax(1)
    return axis * 2 + (np.take_along_axis(normal, axis[:, None], 1)[:, 0] > 0)


def part(file, mesh, triangles, material):
    used, index = np.unique(triangles, return_inverse=True)
    return {
        "attributes": file.attributes(mesh.subset(used)),
        "material": material,
        "indices": file.accessor(index.astype("u2").ravel(), "SCALAR", 34963),
    }


def build(prop, out):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    vertices, triangles = fields.surface(prop.field, prop.low, prop.high, prop.cell)
    vertices, triangles = lowpoly.reduce(prop.field, vertices, triangles, prop.triangles, warp=lambda points: points)
    uv, islands = lowpoly.unfold(vertices, triangles, charts(vertices, triangles))
    uv = pack(uv, islands).astype("f4")
    colour, detail = bake.bake(prop.field, painted(prop), vertices, triangles, uv, prop.texture)
    textures = f"{prop.name}_color.jpg", f"{prop.name}_normal.jpg"
    bake.save(colour, out / textures[0], quality=88)
    bake.save(detail, out / textures[1], quality=88)

    corners = np.column_stack([triangles.reshape(-1, 1), np.round(uv.reshape(-1, 2) * 8192)]).astype(int)
    unique, first, index = np.unique(corners, axis=0, return_index=True, return_inverse=True)
    source = unique[:, 0]
    mesh = Mesh(
        vertices[source] - fields.vec(*prop.origin),
        bake.vertex_normals(vertices, triangles)[source],
        uv.reshape(-1, 2)[first],
    )
    file = GlbFile(prop.name)
    file.material(prop.name, textures)
    index = index.reshape(-1, 3)
    shining = np.zeros(len(index), bool)
    if prop.shines:
        shining = prop.shines(vertices[triangles].mean(1))
        file.json["materials"].append({**file.json["materials"][0], "name": LAMP})
    primitives = [part(file, mesh, index[~shining], 0)] + ([part(file, mesh, index[shining], 1)] if shining.any() else [])
    hung = {"bone": prop.bone, "rotation": prop.rotation} if prop.bone else {}
    file.mesh_node(prop.name + "_mesh", primitives, **hung, **(prop.extras or {}))
    file.save(out / f"{prop.name}.glb")
    print(
        f"[{prop.name}] {len(triangles)} triangles,",
        sum(f.stat().st_size for f in out.glob(prop.name + "[._]*")) // 1024,
        "KB",
        flush=True,
    )


if __name__ == "__main__":
    parser = argparse.ArgumentParser(prog="build.py")
    parser.add_argument("names", nargs="*", default=[])
    parser.add_argument("--out", type=Path, help="another folder than the prop's own")
    options = parser.parse_args(sys.argv[sys.argv.index("--") + 1 :] if "--" in sys.argv else [])
    if unknown := set(options.names) - set(PROPS):
        parser.error(f"no {', '.join(unknown)}; there are {', '.join(PROPS)}")
    for name in options.names or PROPS:
        folder = options.out or CONTENT / PROPS[name].folder
        folder.mkdir(parents=True, exist_ok=True)
        build(PROPS[name], folder)
