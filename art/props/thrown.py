"""Objects that zombies throw: the scientist's flask, the boss's lump of concrete. The origin is the grip."""
import numpy as np
from scipy.spatial.transform import Rotation

import paint
from body import ACROSS, ALONG, PALM
from fields import length, noise, smoothstep, union, vec
from prop import RUST, Prop
from shapes import hoop, revolve, rod, rough

ACID = vec(0.42, 0.92, 0.16)


def attach_to_hand(hand):
    """Returns bone, local rotation and origin of an object that is upright in the fist, with the thumb at its upper end."""
    side = vec(1 if hand == "L" else -1, 1, 1)
    along, across, palm = ALONG * side, ACROSS * side, PALM * side
    rotation = np.stack([np.cross(-along, across), -along, across], 1)
    x, y, z, w = Rotation.from_matrix(rotation).as_quat()
    grip = along * 0.080 + palm * 0.030
    return dict(bone=f"Bip001 {hand} Hand", rotation=tuple(float(round(v, 4)) for v in (x, z, -y, w)), origin=tuple(-rotation.T @ grip))


FLASK = [(0, -0.085), (0.060, -0.085), (0.067, -0.078), (0.066, -0.066), (0.021, 0.030), (0.020, 0.070), (0.026, 0.074), (0.026, 0.082), (0, 0.082)]


def flask_field(points):
    cork = revolve(points, [(0, 0.07), (0.019, 0.07), (0.022, 0.108), (0, 0.108)])
    return np.minimum(union(0.003, revolve(points, FLASK), hoop(points, 0.022, 0.078, 0.005)), cork)


def flask_colour(surface):
    x, y, z = surface.points.T
    glass = vec(0.62, 0.76, 0.70) * paint.column(0.75 + 0.4 * surface.medium)
    bubbles = smoothstep(0.74, 0.80, noise(surface.points, 110, 6))
    liquid = ACID * paint.column(0.62 + 0.5 * surface.coarse + 0.5 * bubbles)
    colour = np.where(flask_liquid(surface.points)[:, None], liquid, glass)
    label = (np.abs(x) < 0.026) & (z > -0.052) & (z < -0.012) & (y < 0)
    skull = (np.hypot(x, (z + 0.029) * 0.9) < 0.011) & (np.hypot(np.abs(x) - 0.0045, z + 0.029) > 0.003)
    bone = (np.abs(np.abs(x) * 0.5 - np.abs(z + 0.043)) < 0.0016) & (np.abs(x) < 0.012)
    colour = np.where(label[:, None], np.where((skull | bone)[:, None], vec(0.05, 0.05, 0.04), vec(0.86, 0.72, 0.16)), colour)
    return np.where((z > 0.083)[:, None], paint.worn(vec(0.46, 0.30, 0.17), surface), colour)


def flask_liquid(points):
    return points[:, 2] < 0.006


STONE = [  # fracture planes: direction, distance from the centre
    ((0.3, -0.9, 0.2), 0.215), ((-0.8, -0.3, 0.4), 0.240), ((0.9, 0.2, 0.35), 0.250), ((0.1, 0.95, 0.1), 0.205), ((-0.5, 0.6, -0.5), 0.225),
    ((0.1, 0.1, 1), 0.190), ((0.2, -0.2, -1), 0.200), ((0.7, -0.6, -0.4), 0.235), ((-0.6, -0.5, -0.6), 0.240), ((0.5, 0.7, 0.6), 0.245),
]


def stone_field(points):
    d = np.full(len(points), -1, "f4")
    for direction, reach in STONE:
        plane_normal = vec(*direction) / np.linalg.norm(direction)
        d = np.maximum(d, points @ plane_normal - np.float32(reach))
    d = np.maximum(d, length(points * vec(0.86, 1, 1.08)) - 0.262)
    d = d + rough(points, 0.016, 13, 4) + rough(points, 0.007, 34, 5) + rough(points, 0.003, 90, 6)
    d = union(0.004, d, rod(points, [(-0.10, 0.05, 0), (-0.30, 0.02, 0.06), (-0.37, -0.04, 0.05)], 0.0105))
    return union(0.004, d, rod(points, [(0.08, -0.05, 0.05), (0.27, -0.10, 0.16), (0.31, -0.10, 0.24)], 0.0105))


def stone_colour(surface):
    points = surface.points
    pebbles = smoothstep(0.60, 0.66, noise(points, 75, 9))
    colour = vec(0.50, 0.48, 0.44) * paint.column(0.62 + 0.55 * surface.coarse + 0.25 * surface.fine)
    colour = paint.mix(colour, vec(0.34, 0.31, 0.29) * paint.column(0.7 + 0.7 * surface.medium), pebbles * 0.7)
    old = surface.normals @ (vec(0.3, -0.9, 0.2) / np.float32(0.97)) > 0.86  # one face is not broken and has old paint
    colour = np.where(old[:, None], paint.worn(vec(0.60, 0.50, 0.22), surface, 0.7), colour)
    bar = length(points * vec(0.86, 1, 1.08)) > 0.272
    return np.where(bar[:, None], RUST * paint.column(0.8 + 0.9 * surface.fine), colour)


PROPS = [
    Prop("poison_flask", flask_field, flask_colour, (-0.08, -0.08, -0.10), (0.08, 0.08, 0.12), gloss=0.9, triangles=420, cell=0.0022, mud=0.3, blood=0.15, shines=flask_liquid, **attach_to_hand("L")),
    Prop("thrown_stone", stone_field, stone_colour, (-0.42, -0.32, -0.30), (0.36, 0.32, 0.30), gloss=0.08, triangles=480, cell=0.006, blood=0.6),
]
