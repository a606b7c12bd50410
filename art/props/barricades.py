"""Barricades: sandbags on the concrete barrier in front of the player, and planks on the fences that stop zombies."""
import numpy as np
import paint
from fields import box, capsule, fractal, noise, smoothstep, union, vec
from prop import Prop
from shapes import band, rod, rough

JUTE, OLIVE, BLACK = vec(0.50, 0.42, 0.28), vec(0.22, 0.25, 0.15), vec(0.05, 0.05, 0.05)
BOARD, YELLOW, RED = vec(0.42, 0.31, 0.20), vec(0.82, 0.60, 0.07), vec(0.55, 0.08, 0.05)

BAGS = [  # centre, yaw in degrees; the upper ones lie on two others
    ((0.01, -0.98, 0.075), 8), ((-0.02, -0.60, 0.078), -6), ((0.015, -0.21, 0.075), 5),
    ((0.00, -0.79, 0.215), -4), ((0.01, 1.02, 0.075), -9),
]


def to_local(points, centre, yaw):
    """Points in the local space of an object at `centre`, rotated about the vertical axis."""
    a = np.radians(yaw)
    x, y, z = (points - vec(*centre)).T
    return np.stack([x * np.cos(a) + y * np.sin(a), y * np.cos(a) - x * np.sin(a), z], 1).astype("f4")


def bag(points):
    """Its ends hang down over the edges of the wall."""
    sagging = points + vec(0, 0, 1) * (1.6 * np.clip(np.abs(points[:, 0]) - 0.08, 0, 1) ** 2)[:, None]
    body = box(sagging, (0, 0, 0), (0.255, 0.185, 0.080), 0.075)
    tied = box(sagging, (0.275, 0, 0.005), (0.035, 0.085, 0.022), 0.018)
    return union(0.03, body, tied)


def tin(points):
    d = box(points, (0, 0, 0.085), (0.070, 0.140, 0.085), 0.010)
    d = np.minimum(d, box(points, (0, 0, 0.166), (0.077, 0.147, 0.016), 0.006))
    return np.minimum(d, rod(points, [(0, -0.06, 0.18), (0, -0.05, 0.205), (0, 0.05, 0.205), (0, 0.06, 0.18)], 0.007))


def wireless(points):
    d = box(points, (0, 0, 0.13), (0.065, 0.115, 0.13), 0.014)
    for side in (-0.055, 0.055):
        d = np.minimum(d, capsule(points, (0, side, 0.25), (0, side, 0.285), 0.018))
    return np.minimum(d, capsule(points, (0.03, 0.09, 0.25), (0.05, 0.12, 0.48), 0.0075, 0.0055))


TIN, WIRELESS = ((0.005, 0.24, 0), 24), ((0.0, 0.62, 0), -14)


def parapet_field(points):
    bags = np.minimum.reduce([bag(to_local(points, *bag_position)) for bag_position in BAGS]) + rough(points, 0.006, 14)
    return np.minimum.reduce([bags, tin(to_local(points, *TIN)), wireless(to_local(points, *WIRELESS))])


def parapet_colour(surface):
    points = surface.points
    weave = 0.86 + 0.2 * np.sin(points[:, 0] * 900) * np.sin(points[:, 1] * 900)
    number = np.argmin([bag(to_local(points, *bag_position)) for bag_position in BAGS], 0)
    colour = JUTE * paint.column(weave * (0.78 + 0.13 * (number % 4)) * (0.75 + 0.5 * surface.coarse))
    inside = to_local(points, *TIN)
    metal = paint.mix(paint.worn(OLIVE, surface, 0.4), YELLOW, band(inside[:, 2], 0.085, 0.010) * (np.abs(inside[:, 1]) < 0.11))
    colour = np.where((tin(inside) < 0.004)[:, None], metal, colour)
    inside = to_local(points, *WIRELESS)
    face = (np.abs(inside[:, 1]) < 0.08) & (inside[:, 2] > 0.05) & (inside[:, 2] < 0.15)
    metal = np.where((face & (np.sin(inside[:, 2] * 420) > 0))[:, None], BLACK, paint.worn(OLIVE * 0.75, surface, 0.4))
    metal = np.where((inside[:, 2] > 0.262)[:, None], BLACK, metal)
    return np.where((wireless(inside) < 0.004)[:, None], metal, colour)


PLANKS = [((-0.045, 0.02, 0.86), 4, 1.14), ((-0.045, -0.03, 0.55), -3, 1.20), ((-0.045, 0.05, 0.27), 2, 1.10)]  # centre, slant, half length
SIGN = (-0.072, 0.06, 0.70), -5


def along(points, centre, slant):
    a = np.radians(slant)
    x, y, z = (points - vec(*centre)).T
    return np.stack([x, y * np.cos(a) + z * np.sin(a), z * np.cos(a) - y * np.sin(a)], 1).astype("f4")


def planks_field(points):
    split = rough(points, 0.012, 9, 3)
    d = box(along(points, *SIGN), (0, 0, 0), (0.008, 0.36, 0.20), 0.003)
    for centre, slant, half in PLANKS:
        plank = box(along(points, centre, slant), (0, 0, 0), (0.016, half, 0.075), 0.004)
        d = np.minimum(d, plank + np.where(np.abs(points[:, 1]) > half - 0.12, split, 0))
    for side, height in ((-0.78, 0.62), (0.74, 0.58)):
        d = np.minimum(d, box(points, (-0.018, side, height - 0.02), (0.020, 0.045, height), 0.006))
    return d.astype("f4")


def planks_colour(surface):
    points = surface.points
    grain = fractal(points * vec(1, 0.08, 1), 90, 3, 7)
    colour = BOARD * paint.column((0.55 + 0.9 * grain) * (0.8 + 0.4 * noise(points * vec(0, 0, 1), 4, 5)))
    sign = along(points, *SIGN)
    on_sign = (np.abs(sign[:, 1]) < 0.362) & (np.abs(sign[:, 2]) < 0.202) & (sign[:, 0] < 0.010)
    plate = paint.worn(YELLOW, surface, 0.35)
    facing = [np.stack([sideways, ahead, up], 1) for (ahead, sideways, up) in (sign.T * vec(1, -1, 1)[:, None], surface.normals.T)]
    facing = paint.Surface(*facing, surface.occlusion, surface.cavity)          # `lettering` expects the front of a character
    for word, height, width in (("KEEP OUT", 0.085, 0.60), ("DEAD INSIDE", -0.075, 0.60)):
        ink, _ = paint.lettering(word, (0, height), width, BLACK)(facing)
        plate = paint.mix(plate, BLACK, ink)
    rim = smoothstep(0.340, 0.346, np.abs(sign[:, 1])) + smoothstep(0.180, 0.186, np.abs(sign[:, 2]))
    return np.where(on_sign[:, None], paint.mix(plate, BLACK, np.clip(rim, 0, 1)), colour)


PROPS = [
    Prop("parapet", parapet_field, parapet_colour, (-0.36, -1.26, -0.12), (0.36, 1.30, 0.72), gloss=0.12, triangles=700, texture=512, cell=0.008, mud=0.6, blood=0.5),
    Prop("fence_planks", planks_field, planks_colour, (-0.12, -1.30, -0.04), (0.04, 1.30, 1.26), gloss=0.10, triangles=260, texture=512, cell=0.006, mud=0.6, blood=0.9),
]
