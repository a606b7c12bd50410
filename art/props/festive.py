"""Props for events: equipment for zombies, and lanterns for the scene."""
import numpy as np

import paint
import targets
from fields import box, capsule, ellipsoid, length, noise, smoothstep, subtraction, union, vec
from hats import SKULL, hat, hollow
from prop import STEEL, Prop
from shapes import revolve, rough
from thrown import attach_to_hand

# ---- on the head -------------------------------------------------------------------------------------------------

PUMPKIN = SKULL - vec(0, 0.004, 0.150)  # origin of the pumpkin (see targets.py) when a zombie wears it


def pumpkin_field(points):
    return hollow(targets.pumpkin_field(points - PUMPKIN), points)


def pumpkin_colour(surface):
    return targets.pumpkin_colour(paint.Surface(surface.points - PUMPKIN, surface.normals, surface.occlusion, surface.cavity))


def wreath_field(points):
    p = points - SKULL - vec(0, 0, 0.045)
    x, y, z = p.T
    around = np.arctan2(x, -y)  # 0 at the forehead
    ring = np.hypot(np.hypot(x / 1.02, y / 1.20) - 0.118, z - 0.10 * np.clip(-y, 0, 1)) - 0.006
    leaves = np.full(len(points), 1.0, "f4")
    for number, angle in enumerate(np.linspace(0.16, 2.75, 13)):
        for side in (-1, 1):
            root = vec(np.sin(angle) * 0.122 * side, -np.cos(angle) * 0.142, 0.010 * np.clip(np.cos(angle), 0, 1))
            direction = vec(-np.cos(angle) * side * 0.75, -np.sin(angle) * 0.75, 0.62 if number % 2 else 0.10)
            leaves = np.minimum(leaves, capsule(points - SKULL - vec(0, 0, 0.045), root, root + direction * 0.052, 0.015, 0.004))
    open_front = np.abs(around) < 0.10
    return np.where(open_front, np.maximum(ring, 0.004), np.minimum(ring, leaves)).astype("f4")


def wreath_colour(surface):
    gold = vec(0.80, 0.58, 0.16) * paint.column(0.62 + 0.55 * surface.coarse)
    return paint.mix(gold, vec(0.28, 0.34, 0.12), smoothstep(0.50, 0.62, noise(surface.points, 45, 8)) * 0.75)


# ---- in the hand; the handle runs along z ------------------------------------------------------------------------


def in_hand(name, field, colour, low, high, **more):
    return Prop(name, field, colour, low, high, folder="Prefab/Equipment/HandEquip", triangles=440, rust=0.2, **attach_to_hand("R"), **more)


def hammer_field(points):
    wood = capsule(points, (0, 0, -0.13), (0, 0, 0.50), 0.019, 0.015, flatten=(1, 0.8, 1)) + rough(points * vec(4, 4, 0.5), 0.0015, 30, 2)
    head = box(points, (0, -0.010, 0.500), (0.040, 0.090, 0.042), 0.012)
    face = capsule(points, (0, -0.095, 0.500), (0, -0.130, 0.500), 0.043)
    return np.minimum(wood, union(0.010, head, np.maximum(face, -0.128 - points[:, 1])))


def hammer_colour(surface):
    grain = 0.5 + 0.8 * noise(surface.points * vec(9, 9, 0.6), 26, 3)
    wood, iron = vec(0.52, 0.36, 0.20) * paint.column(grain), paint.worn(STEEL * 0.62, surface, 0.5)
    head = (surface.points[:, 2] > 0.452) | (np.abs(surface.points[:, 1]) > 0.03)
    return paint.mix(np.where(head[:, None], iron, wood), paint.DRIED_BLOOD, smoothstep(-0.07, -0.12, surface.points[:, 1]) * 0.8)


def spanner_field(points):
    shaft = capsule(points, (0, 0, -0.12), (0, 0, 0.44), 0.014, 0.016, flatten=(1, 0.55, 1))
    jaw = np.maximum(length((points - vec(0, 0, 0.485)) * vec(1, 0, 1)) - 0.062, np.abs(points[:, 1]) - 0.014)
    gap = box(points, (0.012, 0, 0.535), (0.026, 0.05, 0.050), 0.004)
    ring = np.maximum(length((points - vec(0, 0, -0.135)) * vec(1, 0, 1)) - 0.036, np.abs(points[:, 1]) - 0.012)
    hole = length((points - vec(0, 0, -0.135)) * vec(1, 0, 1)) - 0.019
    return subtraction(0.003, subtraction(0.004, union(0.012, shaft, np.minimum(jaw, ring)), gap), hole)


def spanner_colour(surface):
    return paint.mix(paint.worn(STEEL * 0.9, surface, 0.6), paint.DRIED_BLOOD, smoothstep(0.40, 0.50, surface.points[:, 2] + 0.1 * (surface.coarse - 0.5)) * 0.7)


# ---- lanterns on a line between two poles ------------------------------------------------------------------------

SPAN, HIGH = 3.1, 3.35
LANTERNS = [(x, HIGH - 0.42 + 0.062 * x * x) for x in (-2.4, -1.6, -0.8, 0, 0.8, 1.6, 2.4)]


def lantern_bodies(points):
    d = np.full(len(points), 9, "f4")
    for x, z in LANTERNS:
        d = np.minimum(d, ellipsoid(points, (x, 0, z - 0.30), (0.185, 0.185, 0.165)))
    return d


def lanterns_field(points):
    x, y, z = points.T
    d = np.minimum(*(capsule(points, (side * SPAN, 0, 0), (side * (SPAN + 0.06), 0, HIGH + 0.15), 0.048, 0.036) for side in (-1, 1)))
    d = np.minimum(d, np.minimum(*(revolve(points, [(0, 0), (0.23, 0), (0.17, 0.13), (0, 0.13)], (side * SPAN, 0)) for side in (-1, 1))))
    line = np.hypot(y, z - HIGH + 0.22 - 0.062 * x * x * 0.55) - 0.014
    d = np.minimum(d, np.where(np.abs(x) < SPAN, line, 1).astype("f4"))
    d = np.minimum(d, lantern_bodies(points))
    for lantern, height in LANTERNS:
        d = np.minimum(d, capsule(points, (lantern, 0, height + 0.20), (lantern, 0, height - 0.56), 0.016))
        d = np.minimum(d, revolve(points, [(0, height - 0.16), (0.075, height - 0.16), (0.075, height - 0.12), (0, height - 0.12)], (lantern, 0)))
    return d


def lanterns_glow(points):
    return lantern_bodies(points) < 0.012


def lanterns_colour(surface):
    x, _, z = surface.points.T
    paper = vec(0.95, 0.20, 0.10) * paint.column(0.72 + 0.35 * surface.coarse)
    ribs = np.abs(np.sin(z * 75)) < 0.16
    paper = np.where(ribs[:, None], paper * 0.55, paper)
    wood = vec(0.30, 0.22, 0.14) * paint.column(0.6 + 0.7 * noise(surface.points * vec(6, 6, 0.6), 20, 3))
    return np.where(lanterns_glow(surface.points)[:, None], paper, np.where((np.abs(x) > SPAN - 0.3)[:, None], wood, vec(0.42, 0.33, 0.13)))


PROPS = [
    hat("Zombie_pumpkin_001", pumpkin_field, pumpkin_colour, folder="Prefab/Equipment/Pumpkin", triangles=760, texture=512, mud=0.3, shines=lambda points: targets.pumpkin_glow(points - PUMPKIN)),
    hat("Laurel_Wreath_001", wreath_field, wreath_colour, folder="Prefab/Equipment/Anniversary", gloss=0.7, triangles=700, mud=0.3, blood=0.3),
    in_hand("Hammer_001", hammer_field, hammer_colour, (-0.07, -0.16, -0.17), (0.07, 0.10, 0.57), gloss=0.3, cell=0.0035),
    in_hand("Spanner_001", spanner_field, spanner_colour, (-0.08, -0.04, -0.19), (0.08, 0.04, 0.57), gloss=0.6, cell=0.003),
    Prop(
        "Decor_Lanterns", lanterns_field, lanterns_colour, (-3.5, -0.3, -0.02), (3.5, 0.3, 3.6),
        folder="DataEvents", gloss=0.25, triangles=1900, texture=512, cell=0.016, mud=0.5, blood=0.0, shines=lanterns_glow,
    ),
]
