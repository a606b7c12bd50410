"""Clothes, hair and equipment. Each function returns one Layer."""
from dataclasses import dataclass
from typing import Callable

import numpy as np

import paint
from body import ELBOW, WRIST, along_arm, mirrored
from fields import (
    box,
    capsule,
    disc,
    ellipsoid,
    evaluate_where,
    intersection,
    length,
    noise,
    smoothstep,
    sphere,
    subtraction,
    union,
    vec,
)


@dataclass
class Layer:
    """One material of a character: its shape and its colour."""

    name: str
    field: Callable  # points -> distance
    colour: Callable  # paint.Surface -> colours
    gloss: float = 0.05
    dirty: float = 1.0  # factor for mud
    soaks: float = 1.0  # factor for blood
    on_head: bool = False  # is severed with the head


# ---- shared details of cloth -------------------------------------------------------------------------------------


def ragged(points, seed, amount=1.0):
    """Returns random offsets in metres for a torn edge."""
    return (amount * (0.035 * (noise(points, 22, seed) - 0.5) + 0.018 * (noise(points, 60, seed + 2) - 0.5))).astype(
        "f4"
    )


def folds(points, seed, height=0.006, upright=1.0):
    """Returns the height of wrinkles in metres; `upright` below 1 stretches them vertically, for hanging cloth."""
    sway = 0.05 * (noise(points, 7, seed + 9) - 0.5)
    q = (points + np.stack([sway, sway, sway * 2], 1)) * vec(1, 1, upright)
    large = noise(q * vec(0.9, 0.9, 0.75) + q[:, [2, 0, 1]] * vec(0.5, 0, 0.35), 13, seed)
    small = noise(q * vec(1, 1, 0.5), 30, seed + 4)
    large, small = 1 - np.abs(2 * large - 1), 1 - np.abs(2 * small - 1)
    return (height * (large**3 * 1.1 + small * small * 0.35 - 0.45)).astype("f4")


def torn(d, points, body, rips=(), seed=1):
    """Cuts holes where the body is wounded and at extra rips (x, y, z, radius)."""
    for wound in body.wounds:
        hole = ellipsoid(points, wound.centre, np.array(wound.radii) * wound.tear)
        d = subtraction(0.003, d, hole + ragged(points, seed, 1.1))
    for x, y, z, radius in rips:
        hole = length((points - vec(x, y, z)) * vec(1, 1, 0.6)) - np.float32(radius)
        d = subtraction(0.003, d, hole + ragged(points, seed, 1.1))
    return d


def collar_band(body, points, grow, height):
    """A stand-up collar around the neck, higher at the back."""
    wide = 0.080 + grow + body.build.neck
    d = capsule(points, (0, 0.030, 1.40), (0, 0.006, 1.53), wide - 0.012, wide + 0.004)
    return intersection(0.004, d, points[:, 2] - height - 0.25 * np.clip(points[:, 1], -0.09, 0.08))


def both_sleeves(body, q, grow, loose=0.004):
    x = q[:, 0]
    upper = evaluate_where((x > 0.06) & (x < 0.52), lambda p: body.upper_arm(p, grow), q)
    lower = evaluate_where((x > 0.24) & (x < 0.70), lambda p: body.forearm(p, grow + loose), q)
    return union(0.02, upper, lower)


# ---- clothes -----------------------------------------------------------------------------------------------------


def shirt(
    body,
    colour,
    sleeves=(0.17, 0.315),
    hem=0.905,
    collar="open",
    rips=(),
    grow=0.012,
    seed=1,
    wrinkles=0.006,
    gloss=0.05,
    ragged_edges=1.0,
    neckline=0.070,
):
    """A shirt. sleeves: lengths of the left and the right one from the shoulder joint (.28 elbow, .50 wrist, 0 none).
    collar: "open" (buttons undone), "closed", "round" (no collar), "low" (vest top, `neckline` is its half width)."""

    def field(points):
        q, z = mirrored(points), points[:, 2]
        x, y = points[:, 0], points[:, 1]
        jag = ragged(points, seed, ragged_edges)
        d = body.torso(q, grow)
        if max(sleeves) > 0:
            end = np.where(x > 0, *np.float32(sleeves))
            d = union(0.025, d, intersection(0.004, both_sleeves(body, q, grow), along_arm(q) - end - jag * 1.2))
        else:  # armholes
            d = intersection(0.008, d, q[:, 0] - 0.235 + 1.0 * np.clip(z - 1.25, 0, 0.125))
        d = intersection(0.004, d, (hem + jag * 1.6 + 0.05 * np.clip(x * 3, -1, 1) * 0.5 * ragged_edges) - z)
        if collar == "round":
            hole = np.maximum(np.hypot(x, y - 0.005) - 0.092 - body.build.neck, 1.42 - z)
            d = subtraction(0.004, d, hole + jag * 0.3)
        else:
            top = (1.55 if collar == "low" else 1.50) + 0.30 * np.clip(y, -0.02, 0.2)
            d = intersection(0.004, d, z - top - 0.02 * (noise(points, 25, 3) - 0.5))
        if collar in ("open", "closed"):
            d = union(0.004, d, collar_band(body, points, 0.004, 1.512))
        if collar == "open":
            opening = 0.052 - np.hypot(x + 0.004, np.minimum(z - 1.47, 0) * 0.38)
            d = np.where(y < 0, intersection(0.004, d, opening - jag * 0.3), d)
        if collar == "low":
            scoop = np.hypot(x, np.minimum(z - 1.47, 0) * 0.62) - neckline
            d = np.where(
                y < 0.02,
                intersection(0.004, d, -scoop),
                intersection(0.004, d, 0.055 - np.hypot(x, np.minimum(z - 1.49, 0))),
            )
        d = torn(d, points, body, rips, seed)
        return d + folds(points, seed + 20, wrinkles) * smoothstep(1.50, 1.40, z)

    return Layer("shirt", field, colour, gloss)


def trousers(
    body,
    colour,
    cuffs=(0.13, 0.26),
    waist=1.03,
    rips=(),
    grow=0.010,
    flare=0.012,
    seed=1,
    ragged_edges=1.0,
    belt=(0.10, 0.07, 0.045),
    gloss=0.05,
):
    """Trousers or shorts. cuffs: heights of the left and the right one above the ground. belt: colour, or None."""

    def field(points):
        q, x, z = mirrored(points), points[:, 0], points[:, 2]
        hips = body.build.hips
        seat = capsule(
            q,
            (0.03, 0.012, 0.955),
            (0.062 + hips * 0.4, 0.012, 0.965),
            0.102 + grow + hips,
            0.098 + grow + hips,
            (1, 1.12, 1),
        )
        d = union(0.05, seat, body.leg(q, grow, flare))
        jag = ragged(points, seed + 5, 1.4 * ragged_edges)
        d = intersection(0.004, d, np.where(x > 0, *np.float32(cuffs)) + jag - z)
        d = torn(d, points, body, rips, seed)
        d = d + folds(points, seed + 30, 0.007, 0.5) * smoothstep(1.0, 0.95, z)
        if belt:
            girth = 0.112 + max(hips, body.build.waist)
            band = capsule(q, (0, 0.012, 1.012), (0.062, 0.012, 1.012), girth, girth - 0.004, (1, 1.12, 1))
            d = union(0.010, d, np.maximum(band, np.abs(z - 1.010) - 0.018))
        return intersection(0.004, d, z - waist - (0 if belt else jag * 0.5))

    def painted(surface):
        result = colour(surface)
        if belt:
            x, y, z = surface.points.T
            on_belt = np.abs(z - 1.010) < 0.0185
            result = np.where(on_belt[:, None], paint.worn(vec(*belt), surface), result)
            result[on_belt & (np.abs(x) < 0.024) & (y < 0)] = vec(0.50, 0.46, 0.34)
        return result

    return Layer("trousers", field, painted, gloss)


def skirt(body, colour, hem=0.70, slit=0.12, seed=1, rips=()):
    """A narrow skirt, torn open on the character's left side up to `slit` above the hem."""
    hips = body.build.hips

    def field(points):
        q, x, z = mirrored(points), points[:, 0], points[:, 2]
        d = capsule(q, (0.030, 0.010, 1.03), (0.050, 0.010, 0.93), 0.096 + body.build.waist, 0.110 + hips, (1, 1.10, 1))
        d = union(0.06, d, capsule(q, (0.050, 0.010, 0.93), (0.072, 0.000, 0.62), 0.110 + hips, 0.086, (1, 1.06, 1)))
        jag = ragged(points, seed + 5, 1.3)
        d = intersection(0.004, d, hem + jag + 0.03 * np.sin(x * 14) - z)
        opening = np.hypot((points[:, 0] - 0.13) / 0.055, np.maximum(z - hem, 0) / slit * 1.0) - 1
        d = np.where(points[:, 1] < 0, subtraction(0.004, d, opening * 0.05 + jag * 0.4), d)
        d = torn(d, points, body, rips, seed)
        band = np.maximum(
            capsule(
                q,
                (0, 0.010, 1.035),
                (0.040, 0.010, 1.035),
                0.103 + body.build.waist,
                0.100 + body.build.waist,
                (1, 1.1, 1),
            ),
            np.abs(z - 1.035) - 0.016,
        )
        return union(0.008, intersection(0.004, d, z - 1.045), band) + folds(
            points, seed + 30, 0.005, 0.4
        ) * smoothstep(1.0, 0.95, z)

    return Layer("skirt", field, colour)


def coat(body, colour, hem=0.52, sleeves=(0.50, 0.50), seed=1, rips=(), grow=0.024, tail=0.130):
    """An open coat or jacket with lapels; tail is its half width at the hem."""

    def field(points):
        q, x, y, z = mirrored(points), *points.T
        d = body.torso(q, grow)
        jag = ragged(points, seed, 0.8)
        end = np.where(x > 0, *np.float32(sleeves))
        d = union(0.025, d, intersection(0.004, both_sleeves(body, q, grow - 0.004, 0.008), along_arm(q) - end - jag))
        skirts = capsule(
            q,
            (0.050, 0.016, 1.02),
            (0.100 - 0.1 * max(hem - 0.6, 0), 0.020, hem - 0.1),
            0.090 + grow + body.build.hips,
            tail,
            (1, 1.05, 1),
        )
        d = union(0.05, d, skirts)
        d = union(0.004, d, collar_band(body, points, 0.014, 1.522))
        d = intersection(0.004, d, hem + jag * 1.5 - z)
        d = intersection(0.004, d, z - 1.525 - 0.30 * np.clip(y, -0.02, 0.2))
        gap = (
            0.030
            + 0.10 * smoothstep(1.20, 1.47, z) * smoothstep(1.56, 1.44, z) * 0.55
            + 0.085 * smoothstep(1.05, 0.55, z)
        )
        d = np.where(y < 0.03, intersection(0.004, d, gap + jag * 0.25 - np.abs(x + 0.006)), d)
        lapel = np.exp(-(((np.abs(x) - gap - 0.022) / 0.020) ** 2)) * smoothstep(1.20, 1.26, z) * (y < 0)
        pocket = (np.abs(q[:, 0] - 0.125) < 0.048) & (np.abs(z - 0.90) < 0.062) & (y < 0)
        d = d - 0.009 * lapel.astype("f4") - 0.006 * pocket
        d = torn(d, points, body, rips, seed)
        hanging = smoothstep(1.06, 0.94, z)
        creases = folds(points, seed + 20, 0.009, 0.30) * hanging + folds(points, seed + 20, 0.005, 0.8) * (1 - hanging)
        return d + creases * smoothstep(1.50, 1.40, z)

    return Layer("coat", field, colour)


def overall(body, colour, cuffs=(0.10, 0.10), bib=1.33, rips=(), seed=1, gloss=0.05):
    """Work trousers with a bib and two straps."""
    legs = trousers(body, colour, cuffs, 1.06, rips, 0.014, 0.014, seed, 0.5, belt=None)

    def field(points):
        q, x, y, z = mirrored(points), *points.T
        front = body.torso(q, 0.021)
        width = np.where(y < 0, 0.112 - 0.10 * np.clip(z - 1.2, 0, 1), 0.125 - 0.42 * np.clip(z - 1.12, 0, 0.25))
        width = np.where(z < 1.08, np.float32(0.4), width)
        panel = intersection(0.004, intersection(0.004, front, q[:, 0] - width), z - np.where(y < 0, bib, bib - 0.03))
        panel = intersection(0.004, panel, 0.98 - z)
        line = np.where(y < 0, 0.085 + 0.10 * np.clip(z - 1.32, 0, 1), 0.022 + 0.32 * np.clip(z - 1.28, 0, 1))
        strap = np.maximum(np.maximum(body.torso(q, 0.023), np.abs(q[:, 0] - line) - 0.019), 1.26 - z)
        pocket = (np.abs(x) < 0.060) & (np.abs(z - 1.235) < 0.045) & (y < 0)
        d = np.minimum(panel - 0.007 * pocket, strap)
        d = torn(d, points, body, rips, seed) + folds(points, seed + 21, 0.004)
        return union(0.012, evaluate_where(z < 1.12, legs.field, points), d)

    def painted(surface):
        result = colour(surface)
        x, y, z = surface.points.T
        for side in (-1, 1):
            buckle = (np.abs(x - side * 0.087) < 0.017) & (np.abs(z - 1.315) < 0.016) & (y < 0)
            result[buckle] = vec(0.62, 0.56, 0.40)
        return result

    return Layer("overall", field, painted, gloss)


def armour_vest(body, colour, low=1.075, high=1.435, seed=1):
    """A bullet-proof vest with pouches on the front."""

    def field(points):
        q, x, y, z = mirrored(points), *points.T
        d = body.torso(q, 0.034)
        side = np.where(z > 1.30, 0.205 - 0.62 * np.clip(z - 1.30, 0, 0.13), 0.30)
        d = intersection(0.012, d, q[:, 0] - side)
        d = intersection(0.010, intersection(0.010, d, low - z), z - high - 0.10 * smoothstep(0.04, 0.09, q[:, 0]))
        scoop = np.hypot(x, (z - 1.50)) - 0.080
        d = subtraction(0.008, d, scoop)
        pouches = np.zeros(len(points), "f4")
        for px, pz, half_w, half_h in (
            (-0.105, 1.135, 0.032, 0.042),
            (-0.034, 1.135, 0.032, 0.042),
            (0.037, 1.135, 0.032, 0.042),
            (0.110, 1.135, 0.034, 0.048),
            (0.095, 1.285, 0.028, 0.045),
        ):
            inside = np.maximum(np.abs(x - px) - half_w, np.abs(z - pz) - half_h)
            pouches = np.maximum(pouches, smoothstep(0.004, -0.004, inside) * (y < 0))
        belt = np.exp(-(((z - 1.21) / 0.010) ** 4)) * 0.004
        return torn(d - 0.024 * pouches - belt.astype("f4"), points, body, (), seed)

    return Layer("vest", field, colour, 0.08)


def tool_belt(body, leather=(0.42, 0.25, 0.12), metal=(0.55, 0.56, 0.58), tools=True, height=1.0, girth=0.126):
    """A broad belt with pouches; with `tools`, there is a hammer on the right and a wrench on the left."""
    hips = body.build.hips

    def pouch_parts(points):
        d = np.minimum(
            box(points, (0.175 + hips, -0.045, height - 0.055), (0.030, 0.052, 0.065), 0.014),
            box(points, (-0.175 - hips, -0.035, height - 0.050), (0.028, 0.045, 0.055), 0.014),
        )
        return np.minimum(d, box(points, (0.095, 0.135 + hips, height - 0.040), (0.048, 0.024, 0.045), 0.012))

    def metal_parts(points):
        if not tools:
            return np.full(len(points), 1, "f4")
        hammer = capsule(points, (-0.215 - hips, 0.050, height + 0.03), (-0.225 - hips, 0.045, height - 0.20), 0.012)
        head = box(points, (-0.216 - hips, 0.045, height + 0.045), (0.016, 0.055, 0.017), 0.005)
        wrench = capsule(points, (0.206 + hips, -0.045, height + 0.02), (0.212 + hips, -0.060, height + 0.085), 0.011)
        jaws = subtraction(
            0.002,
            sphere(points, (0.214 + hips, -0.063, height + 0.105), 0.028),
            box(points, (0.214 + hips, -0.066, height + 0.130), (0.05, 0.010, 0.022)),
        )
        return np.minimum(np.minimum(hammer, head), np.minimum(wrench, jaws))

    def field(points):
        q, z = mirrored(points), points[:, 2]
        band = capsule(
            q, (0.02, 0.012, height), (0.062, 0.012, height), girth + hips, girth - 0.004 + hips, (1, 1.12, 1)
        )
        d = np.maximum(band, np.abs(z - height) - 0.027)
        return np.minimum(union(0.006, d, pouch_parts(points)), metal_parts(points))

    def painted(surface):
        result = paint.worn(vec(*leather), surface, 0.7)
        steel = metal_parts(surface.points) < np.minimum(pouch_parts(surface.points), 0.004)
        handle = steel & (surface.points[:, 0] < 0) & (surface.points[:, 2] < height + 0.02)
        result = np.where(steel[:, None], paint.worn(vec(*metal), surface), result)
        result = np.where(handle[:, None], paint.worn(vec(0.60, 0.42, 0.22), surface), result)
        buckle = (
            (np.abs(surface.points[:, 0]) < 0.030)
            & (surface.points[:, 1] < 0)
            & (np.abs(surface.points[:, 2] - height) < 0.020)
        )
        result[buckle] = vec(*metal)
        return result

    return Layer("tool belt", field, painted, 0.22, 0.6, 0.6)


def shoes(colour=(0.14, 0.10, 0.07), top=0.135, left=True, right=True, sole=(0.22, 0.19, 0.15), gloss=0.28):
    """Shoes, or boots when `top` (height of the shaft) is larger. A missing one leaves the foot bare."""

    def field(points):
        q, x, z = mirrored(points), points[:, 0], points[:, 2]
        d = union(
            0.03,
            capsule(q, (0.118, 0.028, 0.055), (0.128, -0.115, 0.036), 0.046, 0.040),
            capsule(q, (0.118, 0.022, 0.06), (0.117, 0.020, top), 0.050, 0.047 + 0.05 * max(top - 0.2, 0)),
        )
        d = intersection(0.004, d, z - top - 0.02)
        bottom = np.maximum(
            union(0.02, capsule(q, (0.118, 0.030, 0.03), (0.130, -0.122, 0.03), 0.050, 0.046)),
            np.abs(z - 0.014) - 0.013,
        )
        d = np.minimum(intersection(0.004, d, 0.012 - z), bottom) - 0.002 * (noise(points, 50, 4) - 0.5)
        if top > 0.18:
            d = d - (0.0035 * np.abs(np.sin(z * np.pi / 0.022)) * (q[:, 0] < 0.145) * (points[:, 1] < -0.01)).astype(
                "f4"
            )
        has_shoe = np.where(x > 0, left, right)
        return np.where(has_shoe, d, 1).astype("f4")

    def painted(surface):
        result = paint.worn(vec(*colour), surface, 0.7)
        return np.where((surface.points[:, 2] < 0.027)[:, None], paint.worn(vec(*sole), surface, 0.8), result)

    return Layer("shoes", field, painted, gloss)


def gloves(body, colour=(0.55, 0.40, 0.22), cuff=0.045):
    """Work gloves, open at the cuff `cuff` above the wrist."""

    def field(points):
        q = mirrored(points)
        near = (q[:, 0] > 0.40) & (q[:, 2] < 1.14)

        def glove(p):
            shaft = capsule(p, WRIST + (ELBOW - WRIST) * 0.22, WRIST, 0.044, 0.036)
            return intersection(
                0.003, union(0.02, body.hand(p, 0.0045), shaft), (WRIST - p) @ vec(0.62, -0.12, -0.775) - cuff
            )

        return evaluate_where(near, glove, q)

    return Layer("gloves", field, paint.plain(colour, 0.7), 0.10)


def tie(body, colour):
    def field(points):
        x, y, z = points.T
        half = 0.013 + 0.022 * smoothstep(1.44, 1.14, z) * smoothstep(1.02, 1.09, z)
        d = np.maximum(
            np.maximum(body.torso(mirrored(points), 0.020), np.abs(x + 0.006 + 0.05 * (1.44 - z) * 0.3) - half), y + 0.0
        )
        d = np.maximum(d, np.maximum(z - 1.470, 1.04 - z))
        d = union(0.006, d, capsule(points, (-0.006, -0.070, 1.462), (-0.004, -0.096, 1.375), 0.013))
        return np.minimum(d, box(points, (-0.006, -0.074, 1.462), (0.019, 0.020, 0.018), 0.008))

    return Layer("tie", field, colour)


# ---- head --------------------------------------------------------------------------------------------------------


def hair(body, colour, style="short", seed=9):
    """style: "short", "bob" (to the jaw, with a loose knot), "tufts" (bald on top), "crew"."""
    size = np.float32(body.build.head_size)

    def field(points):
        p = body.head_space(points)
        q, (x, y, z) = mirrored(p), p.T
        strands = noise(p * vec(6, 1, 1), 30, 5) - 0.2
        edge = 0.030 * (noise(p, 30, seed) - 0.5)
        cap = ellipsoid(q, (0, 0.020, 1.720), (0.081, 0.100, 0.101)) - 0.004 * strands
        if style == "crew":
            line = 1.742 + 0.35 * np.clip(-(y + 0.035), 0, 1) - 0.45 * np.clip(y, 0, 0.12) + edge * 0.4
            return np.maximum(cap + 0.002, (line - z) * 0.7) * size
        if style == "tufts":
            wreath = ellipsoid(q, (0, 0.018, 1.712), (0.0825, 0.102, 0.098)) - 0.007 * strands
            top, front = z - 1.735 - 0.20 * np.clip(
                y, -0.05, 0.1
            ) - edge * 1.6, -0.022 - y + edge * 1.5 + 0.6 * np.clip(1.72 - z, 0, 0.1)
            return (
                np.maximum(
                    np.maximum(wreath, np.maximum(top, front) * 0.8),
                    (1.655 + edge - 0.35 * np.clip(y, 0, 0.1) - z) * 0.8,
                )
                * size
            )
        if style == "bob":
            curtain = ellipsoid(q, (0, 0.030, 1.700), (0.098, 0.112, 0.118)) - 0.010 * strands
            curtain = union(
                0.02, curtain, capsule(q, (0.082, 0.010, 1.68), (0.086, -0.005, 1.60), 0.026, 0.016) - 0.006 * strands
            )
            face = np.maximum(
                np.abs(x + 0.012) - 0.062 - 0.25 * np.clip(1.70 - z, -0.06, 0),
                np.maximum(y + 0.018, z - 1.752 - 0.05 * x * 4),
            )
            curtain = subtraction(0.010, curtain, face + edge * 0.3)
            knot = sphere(p, (0.020, 0.118, 1.775), 0.040) - 0.008 * strands
            return np.maximum(union(0.010, curtain, knot), 1.585 + edge * 1.6 - z) * size
        line = 1.735 + 0.35 * np.clip(-(y + 0.035), 0, 1) - 0.55 * np.clip(y, 0, 0.12) + edge
        return np.maximum(cap - 0.004, (line - z) * 0.7) * size

    return Layer("hair", field, paint.hair(colour), 0.12, 0.5, 0.8, on_head=True)


def beard(body, colour):
    size = np.float32(body.build.head_size)

    def field(points):
        p = body.head_space(points)
        q = mirrored(p)
        strands = noise(p * vec(4, 4, 1), 40, 5) - 0.3
        jaw = capsule(q, (0.060, 0.000, 1.650), (0.022, -0.080, 1.578), 0.020, 0.024)
        chin = ellipsoid(q, (0, -0.080, 1.578), (0.034, 0.028, 0.030))
        moustache = capsule(q, (0, -0.112, 1.634), (0.034, -0.092, 1.612), 0.0075)
        return union(0.008, union(0.02, jaw, chin), moustache) * size - 0.012 * strands

    return Layer("beard", field, paint.hair(colour), 0.08, 0.5, on_head=True)


def glasses(body, frame=(0.06, 0.06, 0.065), lens=(0.62, 0.70, 0.70)):
    """Thick round glasses; the left lens is cracked."""
    size = np.float32(body.build.head_size)

    def field(points):
        q = mirrored(body.head_space(points))
        rim = disc(q, (0.0335, -0.1060, 1.688), (0.16, -1, 0), 0.0265, 0.0036, 0.002)
        bridge = capsule(q, (0, -0.110, 1.693), (0.012, -0.109, 1.692), 0.0034)
        arm = capsule(q, (0.058, -0.102, 1.693), (0.084, 0.004, 1.694), 0.0036)
        return np.minimum(np.minimum(rim, bridge), arm) * size

    def painted(surface):
        p = body.head_space(surface.points)
        q = mirrored(p)
        r = np.hypot(q[:, 0] - 0.0335, q[:, 2] - 1.688)
        glass = smoothstep(0.0222, 0.0208, r) * (q[:, 1] < -0.09)
        result = paint.mix(
            np.tile(vec(*frame), (len(p), 1)),
            vec(*lens) * paint.column(0.55 + 0.9 * smoothstep(1.67, 1.71, p[:, 2] + p[:, 0] * 0.6)),
            glass,
        )
        angle = np.arctan2(p[:, 2] - 1.694, p[:, 0] - 0.028)
        crack = (np.abs(np.sin(angle * 3.5 + 40 * r)) < 0.10) & (p[:, 0] > 0) & (glass > 0.5)
        result[crack] = vec(0.95, 0.97, 0.97)
        return result

    return Layer("glasses", field, painted, 0.85, 0.2, 0.3, on_head=True)
