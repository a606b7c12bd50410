"""Hats. Their origin is the head bone. They are large enough for the hair of all characters."""
import numpy as np

import paint
from body import joint
from fields import box, capsule, disc, ellipsoid, fractal, intersection, length, noise, smoothstep, subtraction, union, vec
from prop import Prop

SKULL = vec(0, 0.004, 1.6765)  # centre of the skull
ROOM = (0.097, 0.120, 0.116)


def hat(name, field, colour, high=1.95, folder="Prefab/Equipment/Hat", **more):
    return Prop(
        name,
        field,
        colour,
        (-0.24, -0.27, 1.55),
        (0.24, 0.27, high),
        origin=tuple(joint("Head")),
        bone="Bip001 Head",
        folder=folder,
        **more
    )


def hollow(d, points, lift=0.0):
    """Removes the inside of a hat, where the head is."""
    inside = ellipsoid(points - SKULL - vec(0, 0, lift), (0, 0, 0), ROOM)
    below = np.maximum(
        capsule(points, SKULL - vec(0, 0, 0.2), SKULL + vec(0, 0, lift), 0.100, flatten=(1, 0.83, 1)),
        points[:, 2] - SKULL[2] - lift,
    )
    return subtraction(0.003, d, np.minimum(inside, below))


def helmet_field(points):
    p = points - SKULL
    x, y, z = p.T
    shell = ellipsoid(p, (0, 0.004, 0.004), (0.118, 0.139, 0.134)) + 0.0012 * noise(points, 60, 3)
    rim = 0.002 - 0.045 * smoothstep(-0.02, 0.12, y) - 0.012 * smoothstep(0.07, 0.10, np.abs(x))
    d = intersection(0.004, shell, rim - z)
    edge = np.maximum(
        np.abs(ellipsoid(p, (0, 0.004, 0.004), (0.121, 0.142, 0.136))) - 0.006, np.abs(z - rim - 0.004) - 0.006
    )
    brim = np.maximum(
        ellipsoid(p, (0, -0.075, 0.006), (0.088, 0.092, 0.022)), np.abs(z - 0.006 - 0.18 * (y + 0.13)) - 0.006
    )
    d = union(0.006, np.minimum(d, edge), brim)
    dent = length(p - vec(0.085, -0.095, 0.098)) - 0.034
    return hollow(subtraction(0.012, d, dent), points)


def helmet_colour(surface):
    x, y, z = (surface.points - SKULL).T
    colour = paint.worn(vec(0.34, 0.38, 0.24), surface, 0.7)
    strap = np.abs(z - 0.034 + 0.10 * np.clip(y, 0, 0.1)) < 0.010
    colour = np.where(strap[:, None], paint.worn(vec(0.14, 0.14, 0.11), surface), colour)
    cross = ((np.abs(x) < 0.0075) & (np.abs(z - 0.082) < 0.024)) | ((np.abs(z - 0.082) < 0.0075) & (np.abs(x) < 0.024))
    return np.where((cross & (y < 0))[:, None], paint.worn(vec(0.78, 0.74, 0.64), surface, 0.8), colour)


def cap_field(points):
    p = points - SKULL
    x, y, z = p.T
    tilt = z - 0.30 * np.clip(-y, -0.02, 0.13)
    band = np.maximum(
        np.maximum(capsule(p, (0, 0, -0.1), (0, 0, 0.2), 0.112, flatten=(1, 0.86, 1)), 0.024 - z), tilt - 0.070
    )
    crown = np.maximum(ellipsoid(np.stack([x, y, tilt], 1), (0, 0.002, 0.088), (0.146, 0.166, 0.036)), 0.060 - tilt)
    sag = union(0.012, band, crown) + 0.0015 * noise(points, 40, 5)
    visor = np.maximum(
        ellipsoid(p, (0, -0.098, 0.022), (0.094, 0.078, 0.05)),
        np.abs(z - 0.026 - 0.38 * (y + 0.125) + 1.6 * x * x) - 0.0055,
    )
    badge = disc(p, (0, -0.131, 0.074), (0, -1, 0.25), 0.019, 0.007, 0.003)
    return hollow(np.minimum(np.minimum(sag, np.maximum(visor, y + 0.06)), badge), points, -0.030)


def cap_colour(surface):
    x, y, z = (surface.points - SKULL).T
    navy = paint.worn(vec(0.13, 0.17, 0.27), surface, 0.5)
    angle = np.floor(np.arctan2(x, -y) * 11)
    checks = np.where(((angle + (z > 0.046)) % 2 == 0)[:, None], vec(0.82, 0.82, 0.78), vec(0.10, 0.11, 0.15))
    colour = np.where((np.abs(z - 0.046) < 0.018)[:, None], checks, navy)
    visor = (y < -0.095) & (z < 0.036)
    colour = np.where(visor[:, None], paint.worn(vec(0.07, 0.07, 0.08), surface), colour)
    badge = length(surface.points - SKULL - vec(0, -0.131, 0.074)) < 0.0225
    return np.where(
        (badge & (y < -0.12))[:, None], vec(0.80, 0.64, 0.24) * paint.column(0.7 + 0.6 * surface.fine), colour
    )


def cone_field(points):
    p = points - SKULL - vec(0, 0.006, 0.030)
    lean = p[:, 2:] * vec(0.10, 0.06, 0)
    p = (p - lean).astype("f4")
    z = p[:, 2]
    radius = 0.142 - 0.30 * z
    d = (np.hypot(p[:, 0], p[:, 1] * 0.92) - radius) * 0.95
    d = intersection(0.010, d, z - 0.375)
    d = intersection(0.002, d, -0.012 - z)
    foot = box(p, (0, 0, -0.006), (0.178, 0.178, 0.010), 0.008)
    bite = length(p - vec(-0.19, -0.17, 0)) - 0.055
    return hollow(subtraction(0.003, union(0.008, d, foot), bite + 0.02 * noise(points, 60, 2)), points, 0.004)


def cone_colour(surface):
    z = surface.points[:, 2] - SKULL[2] - 0.030
    orange = paint.worn(vec(0.88, 0.30, 0.07), surface, 0.5)
    white = (np.abs(z - 0.135) < 0.034) | (np.abs(z - 0.262) < 0.022)
    return np.where(white[:, None], paint.worn(vec(0.84, 0.83, 0.78), surface, 0.5), orange)


def pot_field(points):
    p = points - SKULL
    lean = (p * vec(1, 1, 1) - p[:, 2:] * vec(-0.06, 0.05, 0)).astype("f4")
    x, y, z = lean.T
    round_ = np.hypot(x, y * 0.90)
    d = intersection(0.022, round_ - 0.128 - 0.02 * np.clip(0.1 - z, 0, 0.1), z - 0.150)
    d = intersection(0.002, d, 0.012 - z)
    rim = np.hypot(round_ - 0.131, z - 0.016) - 0.0065
    handle = capsule(lean, (0.120, 0.050, 0.045), (0.245, 0.105, 0.075), 0.0125, 0.0150, (1, 1, 1.3))
    dent = length(lean - vec(-0.105, -0.105, 0.105)) - 0.045
    return hollow(subtraction(0.014, union(0.004, np.minimum(d, rim), handle), dent), points, 0.010)


def pot_colour(surface):
    x, y, z = (surface.points - SKULL).T
    colour = paint.worn(vec(0.62, 0.63, 0.64), surface, 0.5)
    soot = smoothstep(0.06, 0.16, z + 0.10 * (fractal(surface.points, 14, 3, 5) - 0.5))
    colour = paint.mix(colour, vec(0.13, 0.12, 0.115), soot * 0.8)
    return np.where(((x > 0.155) & (z > 0.02))[:, None], paint.worn(vec(0.10, 0.09, 0.085), surface), colour)


PROPS = [
    hat("hat_helmet", helmet_field, helmet_colour, gloss=0.32, rust=0.25),
    hat("hat_cap", cap_field, cap_colour, gloss=0.12, triangles=450),
    hat("hat_cone", cone_field, cone_colour, high=2.12, gloss=0.22, triangles=360),
    hat("hat_pot", pot_field, pot_colour, gloss=0.65, rust=0.15),
]
