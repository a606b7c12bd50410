"""Parts of vehicles: bent sheets, windows with seals, weathered paint, wheels, signs."""
import numpy as np
from . import geometry as g
from .atlas import region
from .stage import SELF_LIT, VERTEX, planar_uv

GRIME = np.array((0.15, 0.125, 0.10))
DETAIL_WITHIN = 26  # metres from the player; more distant vehicles have no seams, handles and ladders


def surface(s, material, vertices, triangles, towards, tint=1.0, crease=40, glow=None, uv=None, bulge=0.0):
    """Adds an open surface whose front side faces `towards`; `tint` may be a function of the position on the vehicle.

    `bulge` bends the normals of a flat surface outwards, by this amount per metre.
    """
    vertices, triangles = np.asarray(vertices, float).reshape(-1, 3), np.asarray(triangles, int).reshape(-1, 3)
    corners = vertices[triangles]
    cross = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
    keep = np.linalg.norm(cross, axis=1) > 1e-9
    triangles, corners, cross = triangles[keep], corners[keep], cross[keep]
    if not len(triangles):
        return
    facing = np.sign(cross @ np.asarray(towards, float)) * np.sign(np.linalg.det(s.matrix))
    facing[facing == 0] = 1
    world = s.world(vertices)
    normals, face = g.smooth_normals(world, triangles, facing, crease)
    world = world[triangles]
    if bulge:
        normals = g.unit(normals + (world - world.mean((0, 1))) * bulge)
    texture = planar_uv(world, face, material) if uv is None else np.asarray(uv, float)[triangles]
    colour = glow if glow is not None else tint(corners) if callable(tint) else tint
    s.add(material, world, normals, texture, colour, VERTEX if glow is None else SELF_LIT)


def skin(s, material, quads, towards, tint=1.0, **more):
    """Adds flat quadrilaterals."""
    vertices = np.asarray(quads, float).reshape(-1, 3)
    corners = np.arange(len(vertices)).reshape(-1, 4)
    surface(s, material, vertices, corners[:, [[0, 1, 2], [0, 2, 3]]].reshape(-1, 3), towards, tint, 1, **more)


def grid(rows, columns):
    """Returns the triangles of a grid of points."""
    i, j = np.meshgrid(np.arange(rows - 1), np.arange(columns - 1), indexing="ij")
    a = (i * columns + j).ravel()
    return np.concatenate([np.stack([a, a + 1, a + columns + 1], 1), np.stack([a, a + columns + 1, a + columns], 1)])


def ring_triangles(sides):
    """Returns the triangles between two rings of points, which follow one another in the vertex list."""
    i = np.arange(sides)
    k = (i + 1) % sides
    return np.concatenate([np.stack([i, k, k + sides], 1), np.stack([i, k + sides, i + sides], 1)])


def inset(quad, margins, normal):
    """Returns a flat quadrilateral with each side moved inwards by its own margin."""
    centre, lines = quad.mean(0), []
    for i in range(4):
        inward = g.unit(np.cross(normal, quad[(i + 1) % 4] - quad[i]))
        inward *= np.sign((centre - quad[i]) @ inward)
        lines.append((inward, quad[i] @ inward + margins[i]))
    return np.array(
        [np.linalg.solve([lines[i - 1][0], lines[i][0], normal], [lines[i - 1][1], lines[i][1], quad[i] @ normal]) for i in range(4)]
    )


def flat(quad):
    """Projects a quadrilateral onto the plane that fits it best."""
    centre = quad.mean(0)
    normal = np.linalg.svd(quad - centre)[2][2]
    return quad - ((quad - centre) @ normal)[:, None] * normal


def pane(
    s, quad, towards, margins=0.05, material="paint", tint=1.0, glass=1.0, seal=0.018, sunk=0.014, glow=None, room_image="room_a", empty=False
):
    """Adds a body panel with a window. Corners: bottom left, bottom right, top right, top left. `margins` starts with the bottom side."""
    quad = np.asarray(quad, float)
    normal = g.unit(np.cross(quad[1] - quad[0], quad[3] - quad[0]))
    normal *= np.sign(normal @ np.asarray(towards, float))
    outer = inset(quad, np.broadcast_to(margins, 4), normal)
    inner = inset(outer, [seal] * 4, normal) - normal * (0.10 if empty else sunk)
    around = [(i, (i + 1) % 4) for i in range(4)]
    skin(s, material, [(quad[i], quad[k], outer[k], outer[i]) for i, k in around], normal, tint)
    skin(s, "rubber", [(outer[i], outer[k], inner[k], inner[i]) for i, k in around], normal, 0.45)
    if empty:
        skin(s, "rubber", [inner], normal, 0.15)
    elif glow is None:
        skin(s, "glass", [inner], normal, glass, bulge=0.35)
    else:
        left, top, right, bottom = region(room_image)[1]
        skin(s, "signs", [inner], normal, glow=glow, uv=[(left, bottom), (right, bottom), (right, top), (left, top)])


def glazing(points):
    """Tint of car windows, which reflect the sky in their upper part."""
    return np.repeat((0.55 + 2.2 * np.clip(points[..., 1:2] - 0.95, 0, 0.6)), 3, -1)


def glazing_tall(points):
    return np.repeat((0.7 + 0.9 * np.clip((points[..., 1:2] - 1.2) / 1.2, 0, 1)), 3, -1)


def weathered(tint, seed, dirt=0.62, rust=0.35):
    """Returns a tint function for paint that is dusty at the bottom and has a few rusty spots."""
    rng = np.random.default_rng(seed)
    rust_spots = [(*rng.uniform((-1, 0.25, -2.2), (1, 0.75, 2.2)), rng.uniform(0.12, 0.34)) for _ in range(7)]
    tint = np.broadcast_to(np.asarray(tint, float), 3)

    def colour(points):
        x, y, z = np.moveaxis(points, -1, 0)
        low = np.clip((0.74 - y) / 0.50, 0, 1) ** 1.5 * dirt * (0.8 + 0.3 * np.sin(z * 3.1 + seed))
        eaten = np.max(
            [np.exp(-((np.sign(x) - np.sign(sx)) ** 2 * 4) - ((y - sy) ** 2 + (z - sz) ** 2) / r**2) for sx, sy, sz, r in rust_spots], 0
        )
        result = tint * (1 + 0.10 * np.sin(z * 1.7 + seed * 2))[..., None]
        result = result + (np.array((0.30, 0.15, 0.08)) - result) * (eaten * rust)[..., None]
        return result + (GRIME - result) * np.clip(low, 0, 1)[..., None]

    return colour


def sign(s, name, centre, size, normal, glow=None, tint=1.0):
    """Adds an image of the sign atlas on a flat surface."""
    s.decal(name, centre, size, normal, lift=0.006, glow=glow, tint=tint, cells=1)


def is_near(s):
    """Whether small parts can be seen from where the player stands."""
    return min(np.linalg.norm(s.origin - eye) for eye in (s.eye, *s.more_eyes)) < DETAIL_WITHIN


def wheel(s, x, z, radius=0.33, width=0.21, flat=False, bare=False, near=True):
    """Tyre and rim; the outer side lies at x."""
    out = np.sign(x)
    with s.at(x - out * width / 2, radius * (0.70 if bare else 0.90 if flat else 1), z, yaw=90 * out):
        if not bare:
            profile = [(0.63, 0.42), (0.80, 0.52), (0.93, 0.50), (1, 0.30), (1, -0.30), (0.90, -0.50)]
            rings = [np.column_stack([g.ring(radius * r, 16 if near else 12), np.full(16 if near else 12, width * k)]) for r, k in profile]
            for ring in rings if flat else ():
                low = ring[:, 1] < -radius * 0.55
                ring[low, 1] = np.maximum(ring[low, 1], -radius * 0.90)
                ring[low, 2] *= 1.18
            s.shape("rubber", g.loft(rings, caps=False), 1.15, 40)
        sides = 16 if near else 10
        rim, well, hub = (
            np.column_stack([g.ring(radius * r, sides), np.full(sides, width * k)]) for r, k in ((0.66, 0.47), (0.58, 0.40), (0.58, 0.10))
        )
        metal, tone = ("rust", 0.7) if bare else ("steel", 1.15)
        surface(s, metal, np.concatenate([rim, well]), ring_triangles(sides), (0, 0, 1), tone)
        surface(
            s, "rubber", np.concatenate([hub, [(0, 0, width * 0.10)]]), [(i, (i + 1) % sides, sides) for i in range(sides)], (0, 0, 1), 0.5
        )
        spokes = 5 if near else 4
        for i in range(spokes):
            a = 2 * np.pi * i / spokes
            along, across = np.array((np.cos(a), np.sin(a), 0)), np.array((-np.sin(a), np.cos(a), 0))
            deep = np.array((0, 0, width))
            foot, head = along * radius * 0.08 + deep * 0.36, along * radius * 0.60 + deep * 0.41
            skin(
                s,
                metal,
                [
                    (
                        foot - across * radius * 0.13,
                        foot + across * radius * 0.13,
                        head + across * radius * 0.11,
                        head - across * radius * 0.11,
                    )
                ],
                (0, 0, 1),
                tone,
            )
        cap = np.column_stack([g.ring(radius * 0.17, 8), np.full(8, width * 0.38)])
        surface(s, metal, np.concatenate([cap, [(0, 0, width * 0.44)]]), [(i, (i + 1) % 8, 8) for i in range(8)], (0, 0, 1), tone * 0.8)
