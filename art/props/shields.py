"""Shields. The grip is their origin, the outer side faces -y, which is the front of the zombie; z is up."""
import numpy as np

import paint
from fields import box, capsule, disc, ellipsoid, fractal, intersection, length, noise, smoothstep, subtraction, union, vec
from prop import STEEL, Prop

# Compensates the rotation of the right hand in the BringShield clips, so that the shield is upright in front of the zombie.
CARRIED = (0.2714, -0.2527, -0.6333, 0.6793)


def shield(name, field, colour, low, high, **more):
    return Prop(name, field, colour, low, high, bone="Bip001 R Hand", rotation=CARRIED, texture=512, folder="Prefab/Equipment/Shield", **more)


def grip(points, height=0.0):
    """The bar behind a shield that the hand holds."""
    bar = capsule(points, (0, 0, height - 0.075), (0, 0, height + 0.075), 0.014)
    return np.minimum(
        bar,
        np.minimum(
            capsule(points, (0, 0, height + 0.075), (0, -0.05, height + 0.075), 0.012),
            capsule(points, (0, 0, height - 0.075), (0, -0.05, height - 0.075), 0.012),
        ),
    )


def door_field(points):
    x, y, z = points.T
    broken = (
        0.47
        + 0.16 * np.sin(x * 9 + 1)
        + 0.10 * (noise(points * vec(1, 0, 0), 34, 3) - 0.5)
        + 0.07 * (noise(points * vec(1, 0, 0), 80, 4) - 0.5)
    )
    slab = box(points, (0.02, -0.070, 0.02), (0.33, 0.021, 0.62), 0.004)
    d = np.maximum(np.maximum(slab, (z - broken) * 0.6), -0.55 - z - 0.05 * noise(points * vec(1, 0, 0), 40, 8))
    for centre_x in (-0.145, 0.185):
        for centre_z, half in ((-0.30, 0.17), (0.14, 0.19)):
            q = np.maximum(np.abs(x - centre_x) - 0.112, np.abs(z - centre_z) - half)
            d = d + (0.008 * smoothstep(0.006, -0.006, q) - 0.007 * smoothstep(-0.020, -0.034, q)).astype("f4")
    hole = length((points - vec(-0.17, -0.07, 0.30)) * vec(1, 0.3, 0.55)) - 0.048 + 0.03 * noise(points, 50, 6)
    d = subtraction(0.003, d, hole)
    knob = union(
        0.004,
        disc(points, (0.305, -0.094, -0.06), (0, 1, 0), 0.028, 0.006, 0.002),
        ellipsoid(points, (0.305, -0.135, -0.06), (0.027, 0.022, 0.027)),
        capsule(points, (0.305, -0.09, -0.06), (0.305, -0.135, -0.06), 0.010),
    )
    plank = box(points, (0.02, -0.038, 0.20), (0.30, 0.014, 0.045), 0.004)
    return np.minimum(np.minimum(d, knob), np.minimum(np.maximum(plank, z - broken), grip(points)))


def door_colour(surface):
    x, y, z = surface.points.T
    grain = noise(surface.points * vec(9, 9, 0.5), 26, 3) * 0.7 + noise(surface.points * vec(20, 20, 1), 40, 5) * 0.4
    wood = vec(0.52, 0.35, 0.20) * paint.column(0.5 + 0.8 * grain)
    painted = paint.worn(vec(0.36, 0.50, 0.47), surface, 0.5)
    peeled = smoothstep(
        0.50, 0.56, fractal(surface.points * vec(1.6, 1, 0.5), 11, 4, 7) + 0.3 * np.clip(surface.cavity, 0, 1)
    )
    front = (y < -0.066) * 1.0
    colour = paint.mix(wood, painted, front * (1 - peeled))
    knob = (length((surface.points - vec(0.305, -0.12, -0.06)) * vec(1, 0.6, 1)) < 0.033) & (y < -0.092)
    colour = np.where(knob[:, None], vec(0.72, 0.58, 0.28) * paint.column(0.7 + 0.5 * surface.medium), colour)
    bar = (y > -0.022) & (np.abs(x) < 0.03)
    return np.where(bar[:, None], paint.worn(STEEL * 0.6, surface), colour)


def car_door_field(points):
    x, y, z = points.T
    bulge = 0.035 * np.cos(np.clip(z + 0.12, -0.4, 0.4) * 3.2) + 0.012 * smoothstep(
        0.02, -0.02, np.abs(z + 0.02) - 0.01
    )
    panel = points + np.stack([0 * x, bulge - 0.02, 0 * x], 1).astype("f4")
    lower = box(panel, (0, -0.075, -0.17), (0.46, 0.032, 0.33), 0.020)
    slope = x - 0.46 + 0.62 * np.clip(z - 0.14, 0, 1)  # the edge next to the windscreen is slanted
    frame = np.maximum(np.maximum(box(panel, (0, -0.070, 0.30), (0.46, 0.018, 0.26), 0.012), slope), 0.10 - z)
    glass = np.maximum(
        np.maximum(box(panel, (-0.01, -0.07, 0.325), (0.405, 0.2, 0.165), 0.03), slope + 0.055), 0.155 - z
    )
    d = union(0.012, lower, subtraction(0.006, frame, glass))
    wheel = np.hypot(x + 0.56, z + 0.56) - 0.25
    d = subtraction(0.008, d, wheel)
    groove = np.abs(z + 0.30) - 0.004
    d = d + (0.006 * smoothstep(0.006, -0.002, groove)).astype("f4")
    handle = capsule(points, (-0.36, -0.142, 0.045), (-0.24, -0.142, 0.045), 0.013, flatten=(1, 1, 0.8))
    mirror = union(
        0.01,
        ellipsoid(points, (0.36, -0.165, 0.19), (0.075, 0.034, 0.050)),
        capsule(points, (0.36, -0.09, 0.13), (0.36, -0.15, 0.18), 0.016),
    )
    dent = length((points - vec(0.10, -0.175, -0.20)) * vec(1, 1, 1.3)) - 0.09
    return np.minimum(np.minimum(subtraction(0.03, d, dent), handle), np.minimum(mirror, grip(points)))


def car_door_colour(surface):
    x, y, z = surface.points.T
    outside = surface.normals[:, 1] < 0.35
    colour = np.where(
        outside[:, None],
        paint.worn(vec(0.55, 0.12, 0.09), surface, 0.35),
        paint.worn(vec(0.24, 0.23, 0.22), surface, 0.5),
    )
    colour = np.where((z > 0.135)[:, None] & outside[:, None], paint.worn(vec(0.40, 0.09, 0.07), surface, 0.35), colour)
    metal = (np.abs(z - 0.045) < 0.017) & (np.abs(x + 0.30) < 0.078) & (y < -0.125)
    colour = np.where(metal[:, None], paint.worn(vec(0.66, 0.67, 0.68), surface), colour)
    scratches = (np.abs(noise(surface.points * vec(1, 1, 7), 20, 4) - 0.5) < 0.012) & (
        fractal(surface.points, 5, 2, 3) > 0.52
    )
    return np.where((scratches & outside)[:, None], STEEL * 1.3, colour)


def riot_field(points):
    x, y, z = points.T
    curve = y + 0.115 - 0.9 * x * x
    sheet = np.maximum(np.maximum(np.abs(curve) - 0.0085, np.abs(x) - 0.285), np.abs(z + 0.02) - 0.56)
    corner = length(np.maximum(np.abs(np.stack([x, z + 0.02], 1)) - vec(0.225, 0.50), 0)) - 0.060
    d = intersection(0.004, sheet, corner)
    window = np.maximum(np.abs(x) - 0.165, np.abs(z - 0.315) - 0.060)
    frame = np.maximum(np.abs(curve) - 0.016, np.abs(window - 0.010) - 0.012)
    edge = np.maximum(np.abs(curve) - 0.014, np.abs(corner + 0.010) - 0.010)
    d = union(0.004, d, frame, np.maximum(edge, corner))
    for bolt_z in (-0.10, 0.10):
        for bolt_x in (-0.10, 0.10):
            d = np.minimum(d, ellipsoid(points, (bolt_x, -0.123, bolt_z), (0.014, 0.012, 0.014)))
    arm = capsule(points, (-0.10, -0.085, 0.10), (0.10, -0.085, 0.10), 0.016)
    return np.minimum(
        d, np.minimum(arm, np.minimum(grip(points), capsule(points, (0, -0.05, -0.075), (0, -0.10, -0.075), 0.012)))
    )


def riot_colour(surface):
    x, y, z = surface.points.T
    colour = paint.worn(vec(0.17, 0.19, 0.22), surface, 0.45)
    glass = np.maximum(np.abs(x) - 0.163, np.abs(z - 0.315) - 0.058) < 0
    sheen = 0.75 + 0.5 * smoothstep(-0.02, 0.02, np.sin((x + z) * 22))
    colour = np.where(glass[:, None], vec(0.46, 0.56, 0.60) * paint.column(sheen), colour)
    amount, ink = paint.lettering("POLICE", (0, 0.185), 0.34, (0.84, 0.85, 0.82))(surface)
    colour = paint.mix(colour, ink, amount)
    stripe = (np.abs(z + 0.40) < 0.026) & (surface.normals[:, 1] < 0)
    slant = np.sin((x + z) * 70) > 0
    return np.where(stripe[:, None], np.where(slant[:, None], vec(0.80, 0.66, 0.14), vec(0.09, 0.09, 0.09)), colour)


PROPS = [
    shield(
        "shield_door",
        door_field,
        door_colour,
        (-0.38, -0.18, -0.66),
        (0.40, 0.05, 0.74),
        gloss=0.10,
        triangles=620,
        cell=0.005,
    ),
    shield(
        "shield_car_door",
        car_door_field,
        car_door_colour,
        (-0.52, -0.25, -0.56),
        (0.52, 0.05, 0.62),
        gloss=0.60,
        triangles=700,
        cell=0.005,
        rust=0.35,
    ),
    shield(
        "shield_riot",
        riot_field,
        riot_colour,
        (-0.32, -0.16, -0.62),
        (0.32, 0.05, 0.60),
        gloss=0.55,
        triangles=600,
        cell=0.0045,
        rust=0.08,
    ),
]
