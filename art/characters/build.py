"""Builds characters:  blender -b -P build.py -- [names ...] [--texture 1024] [--out FOLDER]

Without names, all characters of catalogue.py are built. Writes NAME.glb, NAME_color.jpg, NAME_normal.jpg, and the severed
parts if the character has them: NAME_Head.glb, NAME_HandL.glb, NAME_HandR.glb, NAME_LegL.glb, NAME_LegR.glb.
"""
import argparse
import sys
import time
from pathlib import Path

sys.dont_write_bytecode = True
HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE))

import bpy
import numpy as np

import bake
import caps
import fields
import lowpoly
from catalogue import BYSTANDERS, CHARACTERS
from gltf import GlbFile, Mesh
from lowpoly import PARTS
from packing import pack

SEVERED_PARTS = {"Head": "Head", "HandL": "LeftArm", "HandR": "RightArm", "LegL": "LeftLeg", "LegR": "RightLeg"}
CELL = 0.004  # metres; grid cell of the detailed surface
GORE_SIZE = 0.085  # metres; edge of the area for cut surfaces in the texture
HEAD_DETAIL, HAND_DETAIL, FOOT_DETAIL = 2.0, 0.95, 0.75  # texture density relative to the clothes


def strongest_four(weights):
    """Returns the four strongest bones of each vertex, and their weights, which add up to 255."""
    joints = np.argsort(-weights, 1)[:, :4]
    strongest = np.take_along_axis(weights, joints, 1)
    strongest = np.where(strongest < 0.02, 0, strongest)
    steps = np.round(strongest / strongest.sum(1)[:, None] * 255)
    steps[:, 0] += 255 - steps.sum(1)
    return np.where(steps > 0, joints, 0), steps


def texture_layout(character, vertices, triangles, parts):
    """Returns texture coordinates, the order in which triangles may cover each other, and the area of the gore disc (corner, edge length)."""
    charts, head, hand, foot = lowpoly.body_charts(character, vertices, triangles, parts)
    uv, islands = lowpoly.unfold(vertices, triangles, charts)
    head, hand, foot = (lowpoly.whole_islands(mask, islands) for mask in (head, hand, foot))
    order = lowpoly.unfold_heads(uv, islands, vertices[triangles], head)
    uv = uv * np.where(head, HEAD_DETAIL, np.where(hand, HAND_DETAIL, np.where(foot, FOOT_DETAIL, 1)))[:, None, None]
    area = np.abs(np.cross(uv[:, 1] - uv[:, 0], uv[:, 2] - uv[:, 0])).sum() / 2
    edge = GORE_SIZE * np.sqrt(area / 0.7)
    square = np.array([[[0, 0], [1, 0], [1, 1]], [[0, 0], [1, 1], [0, 1]]]) * edge
    packed = pack(np.concatenate([uv, square]), np.concatenate([islands, [-1, -1]]))
    corner, opposite = packed[-2:].min((0, 1)), packed[-2:].max((0, 1))
    return packed[:-2].astype("f4"), order, corner, (opposite - corner).min()


def assemble(vertices, triangles, weights, parts, uv, gore_corner, gore_edge):
    """Returns one vertex list for the character, and one triangle list per part, including the caps that close it."""
    normals = bake.vertex_normals(vertices, triangles)
    corners = np.column_stack([triangles.reshape(-1, 1), np.round(uv.reshape(-1, 2) * 8192)]).astype(int)
    unique, first, index = np.unique(corners, axis=0, return_index=True, return_inverse=True)
    index = index.reshape(-1, 3)
    source = unique[:, 0]
    columns = [[vertices[source]], [normals[source]], [uv.reshape(-1, 2)[first]], [weights[source]]]
    triangle_lists, count = {}, len(source)
    for number, part in enumerate(PARTS):
        part_triangles = [index[parts == number]]
        for loop in caps.border_loops(triangles[parts == number]):
            points, directions, disc_positions, faces = caps.close_border(vertices[loop].astype("f8"))
            cap_weights = np.tile(weights[loop].mean(0), (len(points), 1))
            cap_weights[: len(loop)] = weights[loop]
            for column, values in zip(
                columns, (points, directions, gore_corner + (disc_positions * 0.5 + 0.5) * gore_edge, cap_weights)
            ):
                column.append(values)
            part_triangles.append(faces + count)
            count += len(points)
        triangle_lists[part] = np.concatenate(part_triangles)
    positions, directions, uv, weights = (np.concatenate(column).astype("f4") for column in columns)
    return Mesh(positions, directions, uv, *strongest_four(weights)), triangle_lists


def write_character(character, mesh, triangle_lists, textures, out):
    file = GlbFile(character.name)
    material, skin, shared = file.material(character.name, textures), file.skeleton(), file.attributes(mesh)
    primitives = [
        {
            "attributes": shared,
            "indices": file.accessor(triangle_lists[part].ravel().astype("u2"), "SCALAR", 34963),
            "material": material,
            "extras": {"part": part},
        }
        for part in PARTS
        if len(triangle_lists[part])
    ]
    extras = {"parts": [p["extras"]["part"] for p in primitives]}
    if character.lies_higher:
        extras["lies_higher"] = character.lies_higher
    file.mesh_node(character.mesh_name, primitives, skin, **extras)
    file.save(out / f"{character.name}.glb")


def write_severed_part(character, piece, mesh, triangles, textures, out):
    used, index = np.unique(triangles, return_inverse=True)
    file = GlbFile(character.pieces.format(piece))
    material, skin, attributes = (
        file.material(character.name, textures),
        file.skeleton(),
        file.attributes(mesh.subset(used)),
    )
    file.mesh_node(
        piece,
        [
            {
                "attributes": attributes,
                "material": material,
                "indices": file.accessor(index.astype("u2"), "SCALAR", 34963),
            }
        ],
        skin,
    )
    file.save(out / f"{character.name}_{piece}.glb")


def build(character, texture_size, out):
    started = time.time()

    def report(*values):
        print(f"[{character.name} {time.time() - started:5.1f} s]", *values, flush=True)

    bpy.ops.wm.read_factory_settings(use_empty=True)
    vertices, triangles = fields.surface(character.field, character.low, character.high, CELL)
    vertices, triangles = lowpoly.reduce(character.field, vertices, triangles, character.triangles)
    report("surface reduced to", len(triangles), "triangles")
    weights = lowpoly.bone_weights(vertices, triangles)
    vertices, triangles, weights, parts = lowpoly.cut(vertices, triangles, weights, character)
    uv, order, gore_corner, gore_edge = texture_layout(character, vertices, triangles, parts)
    report("cut and unfolded:", dict(zip(PARTS, np.bincount(parts, minlength=len(PARTS)))))

    colour, detail = bake.bake(character.field, character.colour, vertices, triangles, uv, texture_size, order)
    rows, columns = (slice(int(c * texture_size), int((c + gore_edge) * texture_size)) for c in gore_corner[::-1])
    edge = min(rows.stop - rows.start, columns.stop - columns.start)
    rows, columns = slice(rows.start, rows.start + edge), slice(columns.start, columns.start + edge)
    colour[rows, columns], detail[rows, columns] = caps.gore_disc(edge)
    textures = f"{character.name}_color.jpg", f"{character.name}_normal.jpg"
    bake.save(colour, out / textures[0], quality=91)
    bake.save(detail, out / textures[1], quality=88)

    mesh, triangle_lists = assemble(vertices, triangles, weights, parts, uv, gore_corner, gore_edge)
    write_character(character, mesh, triangle_lists, textures, out)
    if character.pieces:
        for piece, part in SEVERED_PARTS.items():
            write_severed_part(character, piece, mesh, triangle_lists[part], textures, out)
    report(
        "done:",
        sum(map(len, triangle_lists.values())),
        "triangles,",
        len(mesh.positions),
        "vertices,",
        sum(f.stat().st_size for f in out.glob(character.name + "[._]*")) // 1024,
        "KB",
    )


if __name__ == "__main__":
    parser = argparse.ArgumentParser(prog="build.py")
    parser.add_argument("names", nargs="*", default=[])
    parser.add_argument("--texture", type=int, default=1024)
    parser.add_argument("--out", type=Path, help="another folder than content/Zombies, or content/People for the living")
    options = parser.parse_args(sys.argv[sys.argv.index("--") + 1 :] if "--" in sys.argv else [])
    if unknown := set(options.names) - set(CHARACTERS):
        parser.error(f"no {', '.join(unknown)}; there are {', '.join(CHARACTERS)}")
    for chosen in options.names or CHARACTERS:
        character = CHARACTERS[chosen]
        folder = options.out or HERE.parents[1] / "content" / ("People" if character in BYSTANDERS else "Zombies")
        folder.mkdir(parents=True, exist_ok=True)
        build(character, options.texture, folder)
