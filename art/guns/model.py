"""Blender side: turns a gun's shapes into one mesh, unwraps it and bakes occlusion and edge wear.

Run by build.py:  blender -b -P model.py -- <gun name> <output .npz>
"""
import math
import os
import sys

import bpy
import numpy as np
from mathutils import Vector

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
TEXTURE = 1024
MM = .001


def to_space(f, y, x=0):
    """Gun space in millimetres -> metres, x right, y up, -z forward."""
    return Vector((x * MM, y * MM, -f * MM))


def mesh_object(name, verts, faces):
    mesh = bpy.data.meshes.new(name)
    mesh.from_pydata([to_space(*v) for v in verts], [], faces)
    mesh.validate()
    obj = bpy.data.objects.new(name, mesh)
    bpy.context.scene.collection.objects.link(obj)
    return obj


def prism(outline, width, x):
    n = len(outline)
    half = [(p[2] if len(p) > 2 else width) / 2 for p in outline]
    verts = [(p[0], p[1], x + h) for p, h in zip(outline, half)] + [(p[0], p[1], x - h) for p, h in zip(outline, half)]
    faces = [tuple(range(n)), tuple(range(2 * n - 1, n - 1, -1))]
    faces += [(i, i + n, (i + 1) % n + n, (i + 1) % n) for i in range(n)]
    return verts, faces


def revolve(profile, sides, to_vertex, caps=True, start_angle=0):
    """Returns a solid of revolution; to_vertex(along, a, b) converts a point to a vertex."""
    verts, faces = [], []
    for along, radius in profile:
        for i in range(sides):
            angle = 2 * math.pi * (i + .5) / sides + start_angle
            verts.append(to_vertex(along, radius * math.cos(angle), radius * math.sin(angle)))
    for ring in range(len(profile) - 1):
        for i in range(sides):
            a, b = ring * sides + i, ring * sides + (i + 1) % sides
            faces.append((a, b, b + sides, a + sides))
    if caps:
        faces.append(tuple(range(sides))[::-1])
        faces.append(tuple(range((len(profile) - 1) * sides, len(profile) * sides)))
    return verts, faces


def bent_bar(path, thick, width, x, closed):
    pts = [Vector(p) for p in path]
    verts, faces, n = [], [], len(path)
    for i, p in enumerate(pts):
        before = pts[i - 1] if i or closed else None
        after = pts[(i + 1) % n] if i < n - 1 or closed else None
        d0 = (p - before).normalized() if before is not None else (after - p).normalized()
        d1 = (after - p).normalized() if after is not None else d0
        normal = Vector((-(d0.y + d1.y), d0.x + d1.x)).normalized()
        reach = thick / 2 / max(.5, normal.dot(Vector((-d0.y, d0.x))))
        for s, w in ((1, 1), (1, -1), (-1, -1), (-1, 1)):
            q = p + normal * reach * s
            verts.append((q.x, q.y, x + w * width / 2))
    for i in range(n if closed else n - 1):
        for k in range(4):
            a, b = i * 4 + k, i * 4 + (k + 1) % 4
            c, d = ((i + 1) % n) * 4 + (k + 1) % 4, ((i + 1) % n) * 4 + k
            faces.append((a, d, c, b))
    if not closed:
        faces += [(0, 1, 2, 3), tuple(range(4 * n - 1, 4 * n - 5, -1))]
    return verts, faces


def build_shape(index, shape, side=1):
    kind, x = shape["kind"], shape.get("x", 0) * side
    bevel = shape.get("bevel", 0)
    if kind == "plate":
        verts, faces = prism(shape["outline"], shape["width"], x)
    elif kind == "bar":
        verts, faces = bent_bar(shape["path"], shape["thick"], shape["width"], x, shape["closed"])
    elif kind == "tube":
        y, squash = shape["y"], shape["squash"]
        verts, faces = revolve(shape["profile"], shape["sides"], lambda f, a, b: (f, y + b * squash, x + a), shape["caps"], shape["turn"])
    elif kind == "pin":
        w, r, c = shape["width"] / 2, shape["radius"], min(shape["bevel"], shape["radius"] * .4)
        rings = [(-w, r - c), (-w + c, r), (w - c, r), (w, r - c)]
        verts, faces = revolve(rings, shape["sides"], lambda s, a, b: (shape["f"] + a, shape["y"] + b, x + s))
        bevel = 0
    elif kind == "post":
        low, high, r = shape["y0"], shape["y1"], shape["radius"]
        c = min(.8, r * .3)
        rings = [(low, r - c), (low + c, r), (high - c, r), (high, r - c)]
        verts, faces = revolve(rings, shape["sides"], lambda s, a, b: (shape["f"] + a + (s - low) * shape["lean"], s, x + b))
        bevel = 0
    elif kind == "upright":                                # revolved about the vertical axis
        verts, faces = revolve(shape["profile"], shape["sides"], lambda h, a, b: (a, h, b))
    elif kind == "slab":                                   # a strip between two points in the horizontal plane
        f0, x0, f1, x1 = shape["ends"]
        ahead = Vector((f1 - f0, x1 - x0)).normalized()
        out = Vector((-ahead.y, ahead.x)) * shape["thick"] / 2
        outline = [(f0 + out.x, x0 + out.y), (f1 + out.x, x1 + out.y), (f1 - out.x, x1 - out.y), (f0 - out.x, x0 - out.y)]
        verts = [(f, shape["y0"], a) for f, a in outline] + [(f, shape["y1"], a) for f, a in outline]
        faces = [(0, 1, 2, 3), (7, 6, 5, 4)] + [(i, i + 4, (i + 1) % 4 + 4, (i + 1) % 4) for i in range(4)]
    elif kind == "strut":                                  # a round rod between two points in space
        a, b = Vector(shape["ends"][0]), Vector(shape["ends"][1])
        ahead = (b - a).normalized()
        side_direction = ahead.cross(Vector((0, 0, 1)) if abs(ahead.z) < .8 else Vector((0, 1, 0))).normalized()
        up = ahead.cross(side_direction)
        radii = [shape["profile"][0][1], shape["profile"][-1][1]]
        verts, faces = revolve([(0, radii[0]), (1, radii[1])], shape["sides"], lambda t, p, q: tuple(a + (b - a) * t + side_direction * p + up * q))
    obj = mesh_object(f"shape{index}", verts, faces)
    mesh = obj.data
    bpy.context.view_layer.objects.active = obj
    obj.select_set(True)
    bpy.ops.object.mode_set(mode="EDIT")
    bpy.ops.mesh.select_all(action="SELECT")
    bpy.ops.mesh.normals_make_consistent(inside=False)
    bpy.ops.object.mode_set(mode="OBJECT")
    mesh.polygons.foreach_set("use_smooth", [True] * len(mesh.polygons))
    mesh.use_auto_smooth, mesh.auto_smooth_angle = True, math.radians(52)
    if bevel:
        mod = obj.modifiers.new("bevel", "BEVEL")
        mod.width, mod.segments, mod.limit_method, mod.angle_limit = bevel * MM, shape.get("segments", 1), "ANGLE", math.radians(28)
        mod.harden_normals, mod.use_clamp_overlap, mod.miter_outer = True, True, "MITER_SHARP"
    obj.select_set(False)
    return obj


def evaluated(obj):
    """Applies the object's modifiers. Returns positions, triangles, normals per corner, and the polygon of each triangle."""
    mesh = obj.evaluated_get(bpy.context.evaluated_depsgraph_get()).to_mesh()
    mesh.calc_normals_split()
    mesh.calc_loop_triangles()
    tris = np.array([t.vertices[:] for t in mesh.loop_triangles], int)
    loops = np.array([t.loops[:] for t in mesh.loop_triangles], int)
    polygon = np.array([t.polygon_index for t in mesh.loop_triangles], int)
    points = np.array([v.co[:] for v in mesh.vertices])
    normals = np.array([l.normal[:] for l in mesh.loops])[loops]
    return points, tris, normals, polygon


def unwrap(obj, importance):
    """Unwraps the object into islands, scales them by `importance` (per triangle) and packs them. Returns the uv of each corner."""
    bpy.context.view_layer.objects.active = obj
    obj.select_set(True)
    bpy.ops.object.mode_set(mode="EDIT")
    bpy.ops.mesh.select_all(action="SELECT")
    bpy.ops.uv.smart_project(angle_limit=math.radians(58), island_margin=.002)
    bpy.ops.uv.select_all(action="SELECT")
    bpy.ops.uv.average_islands_scale()
    bpy.ops.object.mode_set(mode="OBJECT")
    layer = obj.data.uv_layers.active.data
    uv = np.empty(len(layer) * 2)
    layer.foreach_get("uv", uv)
    uv = uv.reshape(-1, 3, 2)
    # islands: triangles that share a uv corner
    keys = {}
    parent = list(range(len(uv)))

    def root(a):
        while parent[a] != a:
            parent[a] = parent[parent[a]]
            a = parent[a]
        return a
    verts = np.array([p.vertices[:] for p in obj.data.polygons])
    for t in range(len(uv)):
        for c in range(3):
            key = (verts[t, c], round(uv[t, c, 0], 5), round(uv[t, c, 1], 5))
            if key in keys:
                parent[root(t)] = root(keys[key])
            else:
                keys[key] = t
    island = np.array([root(t) for t in range(len(uv))])
    area = np.array([p.area for p in obj.data.polygons])
    for i in np.unique(island):
        in_island = island == i
        scale = (importance[in_island] * area[in_island]).sum() / max(area[in_island].sum(), 1e-12)
        uv[in_island] *= scale
    layer.foreach_set("uv", uv.ravel())
    bpy.ops.object.mode_set(mode="EDIT")
    bpy.ops.mesh.select_all(action="SELECT")
    bpy.ops.uv.select_all(action="SELECT")
    bpy.ops.uv.pack_islands(rotate=True, margin=.0035)
    bpy.ops.object.mode_set(mode="OBJECT")
    layer = obj.data.uv_layers.active.data      # edit mode invalidates the old reference
    flat = np.empty(len(layer) * 2)
    layer.foreach_get("uv", flat)
    return flat.reshape(-1, 3, 2)


def bake_masks(obj, size=TEXTURE, reach=.045):
    """Bakes masks. Red: ambient occlusion, green: convex edges, blue: small crevices."""
    scene = bpy.context.scene
    scene.render.engine = "CYCLES"
    scene.render.threads_mode, scene.render.threads = "FIXED", 2
    scene.cycles.samples, scene.cycles.use_denoising = 10, False
    mat = bpy.data.materials.new("bake")
    mat.use_nodes = True
    tree = mat.node_tree
    tree.nodes.clear()
    out, emit, join = (tree.nodes.new(n) for n in ("ShaderNodeOutputMaterial", "ShaderNodeEmission", "ShaderNodeCombineRGB"))
    for socket, inside, distance in ((0, False, reach), (1, True, .0028), (2, False, .006)):
        ao = tree.nodes.new("ShaderNodeAmbientOcclusion")
        ao.inside, ao.samples = inside, 5
        ao.inputs["Distance"].default_value = distance
        tree.links.new(ao.outputs["AO"], join.inputs[socket])
    tree.links.new(join.outputs[0], emit.inputs["Color"])
    tree.links.new(emit.outputs[0], out.inputs["Surface"])
    image = bpy.data.images.new("bake", size, size, float_buffer=True)
    image.colorspace_settings.name = "Non-Color"
    node = tree.nodes.new("ShaderNodeTexImage")
    node.image = image
    tree.nodes.active = node
    obj.data.materials.clear()
    obj.data.materials.append(mat)
    bpy.ops.object.bake(type="EMIT", margin=4, use_clear=True)
    pixels = np.empty(size * size * 4, "f4")
    image.pixels.foreach_get(pixels)
    return pixels.reshape(size, size, 4)[..., :3]


def find_hidden_triangles(points, tris, shape_of, bone_of):
    """Triangles inside other solid shapes of the same moving part, which are never visible."""
    from mathutils.bvhtree import BVHTree
    hidden = np.zeros(len(tris), bool)
    directions = [Vector(d).normalized() for d in ((.31, .2, .93), (-.6, .7, -.2), (.5, -.8, .33))]
    weights = np.array([(.9, .05, .05), (.05, .9, .05), (.05, .05, .9), (.34, .33, .33), (.48, .48, .04), (.04, .48, .48), (.48, .04, .48)])
    coords = [Vector(p) for p in points]
    trees = {}
    for shape in np.unique(shape_of):
        others = np.nonzero((bone_of == bone_of[shape_of == shape][0]) & (shape_of != shape))[0]
        trees[shape] = BVHTree.FromPolygons(coords, tris[others].tolist()) if len(others) else None
    for t, corners in enumerate(tris):
        tree = trees[shape_of[t]]
        if tree is None:
            continue
        hidden[t] = all(all(inside(tree, Vector(w @ points[corners]), d) for d in directions) for w in weights)
    return hidden


def inside(tree, origin, direction):
    hit, normal, _, _ = tree.ray_cast(origin, direction)
    return hit is not None and normal.dot(direction) > 0


def join(parts):
    """Joins (points, triangles) pairs into one object, for unwrapping and baking."""
    points, tris, base = [], [], 0
    for p, t in parts:
        points.append(p)
        tris.append(t + base)
        base += len(p)
    points, tris = np.concatenate(points), np.concatenate(tris)
    mesh = bpy.data.meshes.new("joined")
    mesh.from_pydata(points.tolist(), [], tris.tolist())
    obj = bpy.data.objects.new("joined", mesh)
    bpy.context.scene.collection.objects.link(obj)
    return obj, points, tris


def main(name, target):
    import guns
    gun = guns.make(name)
    for obj in list(bpy.data.objects):
        bpy.data.objects.remove(obj)
    parts, normals, shape_of = [], [], []
    for index, shape in enumerate(gun.shapes):
        for side in ((1, -1) if shape.get("mirror") else (1,)):
            obj = build_shape(index, shape, side)
            points, tris, corner, _ = evaluated(obj)
            parts.append((points, tris))
            normals.append(corner)
            shape_of += [index] * len(tris)
            bpy.data.objects.remove(obj)
    obj, points, tris = join(parts)
    normals, shape_of = np.concatenate(normals), np.array(shape_of)
    bones = list(gun.bones)
    seen = ~find_hidden_triangles(points, tris, shape_of, np.array([bones.index(gun.shapes[s]["bone"]) for s in shape_of]))
    tris, normals, shape_of = tris[seen], normals[seen], shape_of[seen]
    bpy.data.objects.remove(obj)
    obj, points, tris = join([(points, tris)])
    # texture resolution by visibility: most for the left side, top and back; less for the right side, the bottom
    # and the far end
    face = normals.mean(1)
    centre = points[tris].mean(1)
    importance = 1 - .28 * np.clip(face[:, 0], 0, 1) - .25 * np.clip(-face[:, 1], 0, 1) - .45 * np.clip((-centre[:, 2] - .15) / .6, 0, 1) - .35 * np.clip((centre[:, 2] - .07) / .08, 0, 1)
    uv = unwrap(obj, importance)
    masks = bake_masks(obj)
    np.savez_compressed(target, points=points, tris=tris, normals=normals, uv=uv, shape_of=shape_of, masks=masks.astype("f2"))
    print(f"{name}: {len(tris)} triangles")


if __name__ == "__main__":
    main(*sys.argv[sys.argv.index("--") + 1:])
