"""Rewards: supplies for the pictures in the shop, and gifts that fly past on balloons."""
import numpy as np
import paint
from fields import box, capsule, ellipsoid, smoothstep, union, vec
from prop import Prop
from shapes import band, bow, revolve, rod

GOLD, CREAM = vec(0.95, 0.68, 0.20), vec(0.88, 0.86, 0.78)


def small(name, field, colour, low, high, **more):
    settings = dict(gloss=0.4, triangles=420, cell=0.0035, mud=0.25, blood=0.25) | more
    return Prop(name, field, colour, low, high, **settings)


def grenade_field(points):
    x, y, z = points.T
    body = ellipsoid(points, (0, 0, 0.105), (0.078, 0.078, 0.100))
    around = np.arctan2(y, x)
    grooves = np.maximum(smoothstep(0.16, 0.08, np.abs(np.sin(around * 4))), smoothstep(0.20, 0.10, np.abs(np.sin((z - 0.105) * 82))))
    body = np.maximum(body + (0.0065 * grooves * (np.abs(z - 0.105) < 0.082)).astype("f4"), 0.012 - z)
    neck = revolve(points, [(0, 0.19), (0.034, 0.19), (0.034, 0.232), (0.024, 0.245), (0, 0.245)])
    lever = rod(points, [(0.0, -0.030, 0.247), (0.0, -0.060, 0.238), (0.0, -0.094, 0.175), (0.0, -0.098, 0.085)], 0.0095)
    lever = np.maximum(np.minimum(lever, 1), -1)
    offset = points - vec(0.062, 0.012, 0.222)
    pull = np.hypot(np.hypot(offset[:, 0], offset[:, 2]) - 0.030, offset[:, 1]) - 0.0048
    return np.minimum(np.minimum(union(0.004, body, neck), lever), np.minimum(pull, capsule(points, (0, 0.010, 0.225), (0.04, 0.012, 0.225), 0.006)))


def grenade_colour(surface):
    x, y, z = surface.points.T
    colour = paint.worn(vec(0.22, 0.30, 0.14), surface, 0.4)
    colour = paint.mix(colour, vec(0.86, 0.66, 0.10), band(z, 0.178, 0.007) * (np.hypot(x, y) > 0.03) * (y > -0.075))
    metal = (z > 0.192) | (y < -0.083)
    colour = np.where(metal[:, None], paint.worn(vec(0.56, 0.56, 0.52), surface, 0.4), colour)
    ring = x > 0.036
    return np.where((ring & (z > 0.19))[:, None], GOLD * paint.column(0.7 + 0.4 * surface.medium), colour)


def cross(u, v, size):
    """Returns the distance to an upright cross, negative inside."""
    u, v = np.abs(u), np.abs(v)
    return np.minimum(np.maximum(u - size, v - size * 0.34), np.maximum(v - size, u - size * 0.34))


def aid_field(points):
    x, y, z = points.T
    body = box(points, (0, 0, 0.135), (0.185, 0.075, 0.132), 0.022)
    body = body + (0.006 * smoothstep(0.004, -0.002, np.abs(y) - 0.003)).astype("f4")
    badge = np.maximum(cross(x, z - 0.135, 0.078), np.abs(np.abs(y) - 0.075) - 0.006)
    handle = rod(points, [(-0.060, 0, 0.262), (-0.055, 0, 0.305), (0.055, 0, 0.305), (0.060, 0, 0.262)], 0.011)
    d = np.minimum(np.minimum(body, badge), handle)
    for side in (-0.115, 0.115):
        d = np.minimum(d, box(points, (side, 0, 0.262), (0.020, 0.024, 0.016), 0.004))
    return d


def aid_colour(surface):
    x, y, z = surface.points.T
    colour = paint.worn(vec(0.10, 0.42, 0.26), surface, 0.3)
    colour = paint.mix(colour, CREAM, smoothstep(0.092, 0.090, np.hypot(x, z - 0.135)) * 0.0 + (cross(x, z - 0.135, 0.080) < 0) * (np.abs(y) > 0.066))
    trim = (z > 0.266) | ((np.abs(np.abs(x) - 0.115) < 0.022) & (z > 0.245))
    colour = np.where(trim[:, None], paint.worn(vec(0.70, 0.70, 0.66), surface, 0.4), colour)
    return paint.mix(colour, CREAM, (band(z, 0.030, 0.005) + band(z, 0.240, 0.005)) * (np.abs(y) > 0.060) * (np.abs(x) < 0.165) * 0.8)


def box_field(points):
    body = box(points, (0, 0, 0.120), (0.145, 0.145, 0.118), 0.008)
    lid = box(points, (0, 0, 0.228), (0.158, 0.158, 0.030), 0.008)
    x, y, _ = points.T
    ribbon = np.maximum(np.minimum(np.abs(x), np.abs(y)) - 0.030, np.minimum(body, lid) - 0.005)
    return np.minimum(np.minimum(np.minimum(body, lid), ribbon), bow(points, (0, 0, 0.262), 0.20))


def gift_colour(wrapping, ribbon, lift=0.0):
    def colour(surface):
        x, y, z = surface.points.T
        z = z - lift
        dots = np.hypot((x + y + z) * 17 % 1 - 0.5, (x - y - z) * 17 % 1 - 0.5) < 0.17
        paper = paint.worn(vec(*wrapping), surface, 0.3)
        paper = np.where((dots & (z < 0.196))[:, None], paper * 0.62, paper)
        tied = (np.minimum(np.abs(x), np.abs(y)) < 0.031) | (z > 0.264)
        return np.where(tied[:, None], vec(*ribbon) * paint.column(0.78 + 0.4 * surface.medium), paper)

    return colour


# ---- gifts on balloons: the origin is the centre of the box, about which they rotate ---------------------------

HANG = 0.140  # distance of the bottom of the box below the origin
BALLOON = 0.80  # height of the balloon's centre above the origin


def flying_field(emblem):
    def field(points):
        gift = box_field(points + vec(0, 0, HANG))
        string = rod(points, [(0, 0, 0.15), (0.012, 0.01, 0.30), (-0.008, 0, 0.44), (0, 0, 0.545)], 0.0065)
        p = points - vec(0, 0, BALLOON)
        z = p[:, 2]
        narrow = 1 + 0.55 * np.clip(-z - 0.02, 0, 0.3)
        skin = ellipsoid((p * np.stack([narrow, narrow, 0 * z + 1], 1)).astype("f4"), (0, 0, 0), (0.205, 0.205, 0.250))
        knot = revolve(p, [(0, -0.235), (0.012, -0.240), (0.030, -0.272), (0, -0.272)])
        skin = union(0.02, skin, knot)
        mark = np.maximum(emblem(p[:, 0], z), np.abs(skin) - 0.006)
        return np.minimum(np.minimum(gift, string), np.minimum(skin, np.where(p[:, 1] < 0, mark, 1)))

    return field


def flying_colour(balloon, wrapping, ribbon, emblem):
    gift = gift_colour(wrapping, ribbon, -HANG)

    def colour(surface):
        x, y, z = surface.points.T
        z = z - BALLOON
        rubber = vec(*balloon) * paint.column(0.86 + 0.16 * surface.coarse) * paint.column(0.80 + 0.9 * np.clip(z + 0.25, 0, 0.5))
        marked = (emblem(x, z) < 0.001) & (y < 0)
        rubber = np.where(marked[:, None], CREAM, rubber)
        result = np.where((z > -0.285)[:, None], rubber, gift(surface))
        return np.where(((z <= -0.275) & (z > -0.515))[:, None], vec(0.75, 0.72, 0.62), result)

    return colour


def heart(u, v):
    return np.hypot(np.abs(u) * 0.95 - 0.012, v - 0.55 * np.sqrt(np.abs(u) * 0.06)) - 0.070


def snowflake(u, v):
    angle = (np.arctan2(u, v) + np.pi / 6) % (np.pi / 3) - np.pi / 6
    r = np.hypot(u, v)
    across, along = np.abs(np.sin(angle)) * r, np.cos(angle) * r
    twig = np.abs(across - 0.8 * (along - 0.050)) * 0.78 - 0.008
    return np.minimum(np.maximum(across - 0.010, along - 0.098), np.maximum(np.maximum(twig, across - 0.034), 0.046 - along))


def clock(u, v):
    hands = np.minimum(np.maximum(np.abs(u) - 0.008, np.abs(v - 0.028) - 0.036), np.maximum(np.abs(v) - 0.008, np.abs(u - 0.020) - 0.028))
    return np.minimum(np.abs(np.hypot(u, v) - 0.086) - 0.011, hands)


def flying(name, emblem, balloon, wrapping, ribbon):
    return small(
        name, flying_field(emblem), flying_colour(balloon, wrapping, ribbon, emblem),
        (-0.24, -0.24, -0.16), (0.24, 0.24, 1.08), gloss=0.75, triangles=900, texture=512, cell=0.0045, mud=0.0, blood=0.0,
    )


PROPS = [
    small("pickup_grenade", grenade_field, grenade_colour, (-0.11, -0.12, -0.01), (0.11, 0.11, 0.27), triangles=560),
    small("pickup_aid_kit", aid_field, aid_colour, (-0.21, -0.10, -0.01), (0.21, 0.10, 0.33), gloss=0.45),
    flying("lucky_gift", heart, (0.86, 0.10, 0.10), (0.62, 0.08, 0.07), (0.92, 0.68, 0.22)),
    flying("lucky_slow", snowflake, (0.16, 0.48, 0.86), (0.12, 0.30, 0.55), (0.84, 0.92, 0.96)),
    flying("lucky_time", clock, (0.20, 0.62, 0.24), (0.14, 0.40, 0.20), (0.94, 0.84, 0.40)),
]
