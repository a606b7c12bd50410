"""Builds creatures:  blender -b -P build.py -- [rocky dog ...] [draft]     Without names, it builds all; `draft` is fast and rough."""
import importlib
import os
import sys
import time

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path[:0] = [HERE]

import bpy                       # noqa: E402
import numpy as np               # noqa: E402

import bake                      # noqa: E402
import gltf                      # noqa: E402
import mesher                    # noqa: E402
import shapes                    # noqa: E402
from weights import skin_weights, to_segment   # noqa: E402

OUT = os.environ.get("OUT", os.path.join(HERE, "..", "..", "content", "Zombies", "Animation"))
ALL = ("rocky", "dog", "boomer", "butcher", "toad", "bat", "troll")


def charts_of(part, vertices, triangles, plain, weights, skeleton, chart_of_bone, offset):
    """Returns the chart and the texture scale of each triangle. Limbs and their front and back are separate charts, so that they unwrap flat."""
    centres = vertices[triangles].mean(1)
    if part.bone:
        corners = vertices[triangles]
        facing = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
        facing /= np.linalg.norm(facing, axis=1)[:, None] + 1e-12
        hidden = facing @ shapes.unit(part.outward) < part.hidden
        side = (facing @ np.vstack([part.axes.T, -part.axes.T]).T).argmax(1)
        bar = np.arange(len(triangles)) >= plain
        side = np.where(bar, 6 + (facing @ part.axes[:, 0] > 0), side)
        return offset + side, np.where(bar, part.texture * 1.5, np.where(hidden, .35, part.texture))
    bone = weights[triangles].sum(1).argmax(1)
    charts, texture_scales = np.zeros(len(triangles), int), np.ones(len(triangles))
    groups = {}
    for index, name in enumerate(skeleton.names):
        chosen = bone == index
        if not chosen.any():
            continue
        group, split, texture_scale = chart_of_bone(name.replace(skeleton.prefix, ""))
        group = groups.setdefault(group, len(groups))
        segments = [(a, b) for n, a, b in skeleton.segments() if n == name]
        axis = [to_segment(centres[chosen], a, b) for a, b in segments]
        if axis:
            distances = np.stack([np.linalg.norm(centres[chosen] - q, axis=1) for q in axis])
            nearest = np.stack(axis)[distances.argmin(0), np.arange(chosen.sum())]
        else:
            nearest = skeleton.joint[name]
        side = ((centres[chosen] - nearest) @ shapes.unit(split) > 0).astype(int)
        charts[chosen] = offset + group * 2 + side
        texture_scales[chosen] = texture_scale
    return charts, texture_scales


def build(name, draft=False):
    started = time.time()

    def log(*text):
        print("##", name, "%.1f s" % (time.time() - started), *text, flush=True)

    creature = importlib.import_module("bodies." + name)
    bpy.ops.wm.read_factory_settings(use_empty=True)
    skeleton, scale = creature.SKELETON, creature.SCALE
    size = 512 if draft else creature.TEXTURE
    parts, charts, texture_scales, offset = [], [], [], 0
    for part in creature.PARTS:
        cell = part.cell * (1.6 if draft else 1)
        vertices, triangles = shapes.surface(part.core or part.field, part.low, part.high, cell)
        full = len(triangles)
        vertices, triangles = mesher.reduce_surface(vertices, triangles, part.core or part.field, part.triangles, part.detail_areas)
        plain = len(triangles)
        vertices, triangles = mesher.add_tubes(vertices, triangles, part.tubes)
        if part.bone:
            weights = np.zeros((len(vertices), len(skeleton.names)))
            weights[:, skeleton.names.index(skeleton.full(part.bone))] = 1
        else:
            weights = skin_weights(vertices, triangles, skeleton, part.field, creature.THICKNESS)
        chart, texture_scale = charts_of(part, vertices, triangles, plain, weights, skeleton, creature.chart_of_bone, offset)
        offset = chart.max() + 1
        charts.append(chart)
        texture_scales.append(texture_scale)
        parts.append((part, vertices, triangles, weights, bake.corner_normals(vertices, triangles, part.crease)))
        if not part.bone:
            log(part.name, full, "->", len(triangles))

    starts = np.cumsum([0] + [len(v) for _, v, _, _, _ in parts])
    uv = mesher.unfold(np.concatenate([v for _, v, _, _, _ in parts]),
                       np.concatenate([t + s for (_, _, t, _, _), s in zip(parts, starts)]), np.concatenate(charts), np.concatenate(texture_scales),
                       np.concatenate([np.full(len(t), bool(p.bone)) for p, _, t, _, _ in parts]))
    colour, bump = np.zeros((size, size, 3), "f4"), np.full((size, size, 3), .5, "f4")
    painted, first = np.zeros((size, size), bool), 0
    for part, vertices, triangles, _, normals in parts:
        corners = uv[first:first + len(triangles)]
        first += len(triangles)
        rows, columns, c, n = bake.bake(part.field, part.paint, vertices, triangles, normals, corners, size, scale, part.search)
        colour[rows, columns], bump[rows, columns], painted[rows, columns] = c, n, True
    log("baked, texture used %.0f %%" % (painted.mean() * 100))

    writer = gltf.Writer()
    writer.material(name, bake.spread(colour, painted), bake.spread(bump, painted)[::2, ::2] if creature.HALF_BUMP else bake.spread(bump, painted))
    writer.skeleton(skeleton, getattr(creature, "MARKERS", ()))
    first = total = 0
    for part, vertices, triangles, weights, normals in parts:
        corners = uv[first:first + len(triangles)].reshape(-1, 2)
        first += len(triangles)
        total += len(triangles)
        flat = triangles.ravel()
        _, kept, index = np.unique(np.column_stack([flat, np.round(corners * 8192), np.round(normals.reshape(-1, 3) * 64)]), axis=0, return_index=True, return_inverse=True)
        chosen = flat[kept]
        order = np.argsort(-weights, 1)[:, :4]
        writer.mesh(part.name, vertices[chosen], normals.reshape(-1, 3)[kept], corners[kept], index.astype(int),
                    order[chosen], np.take_along_axis(weights, order, 1)[chosen], part.extras())
    for clip in creature.CLIPS:
        writer.clip(clip.name, skeleton, lambda u: creature.RIG.solve(clip.pose(u)), clip.seconds, clip.loop, clip.rate, clip.extras())
    os.makedirs(OUT, exist_ok=True)
    write_states(os.path.join(OUT, name + ".tsv"), creature.CLIPS)
    path = os.path.join(OUT, name + ".glb")
    writer.save(path)
    log(total, "triangles,", len(creature.CLIPS), "clips,", os.path.getsize(path) // 1024, "KB")


def write_states(path, clips):
    """Writes a line for each animation state: its clip, length, type text and events."""
    lines = ["state\tclip\twrap\tseconds\ttype\tevents (seconds)"]
    for clip in clips:
        events = "; ".join("%s %.2f" % (n, t) for t, n in clip.events)
        lines += ["\t".join([state, clip.name, "Loop" if clip.loop else "Once", "%.2f" % clip.seconds, clip.type_text(), events])
                  for state in clip.states]
    with open(path, "w") as f:
        f.write("\n".join(lines) + "\n")


if __name__ == "__main__":
    arguments = sys.argv[sys.argv.index("--") + 1:]
    draft = "draft" in arguments
    names = [n for n in arguments if n != "draft"]
    if unknown := set(names) - set(ALL):
        sys.exit(f"no {', '.join(unknown)}; there are {', '.join(ALL)}")
    for creature_name in names or ALL:
        build(creature_name, draft)
