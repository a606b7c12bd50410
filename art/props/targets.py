"""Targets of the crossbow games. They face the same direction as characters. Small ones stand on the origin."""
import numpy as np
import paint
from fields import box, capsule, disc, ellipsoid, fractal, length, noise, smoothstep, subtraction, union, vec
from prop import Prop
from shapes import hoop, revolve, rod, rough

RINGS = (vec(0.92, 0.74, 0.10), vec(0.74, 0.08, 0.06), vec(0.05, 0.42, 0.66), vec(0.06, 0.44, 0.12), vec(0.86, 0.84, 0.77))  # innermost first
WOOD, TIN = vec(0.48, 0.34, 0.21), vec(0.64, 0.65, 0.64)


def target(name, field, colour, low, high, **more):
    settings = dict(gloss=0.35, triangles=460, cell=0.004, mud=0.4, blood=0.2, folder="Prefab/Item") | more
    return Prop("Target_" + name, field, colour, low, high, **settings)


def grain(surface, along=vec(9, 9, 0.6)):
    return WOOD * paint.column(0.5 + 0.8 * noise(surface.points * along, 26, 3)) * paint.column(0.85 + 0.3 * surface.fine)


# ---- rings: the origin is the centre of the rings; the wheels are 1.40 m below ----------------------------

GROUND = -1.40


def bullseye(name, radius):
    edges = [round(radius * fraction, 3) for fraction in (0.2, 0.4, 0.6, 0.8)]

    def field(points):
        x, y, z = points.T
        r = np.hypot(x, z)
        straw = 0.004 * np.sin(r * 190) * (np.abs(y) > 0.02) + 0.003 * (noise(points, 60, 2) - 0.5)
        board = disc(points, (0, 0, 0), (0, 1, 0), radius, 0.050, 0.012) + straw.astype("f4")
        frame = rod(points, [(0, 0.085, radius + 0.16), (0.30 + radius * 0.3, 0.075, GROUND + 0.09)], 0.026)
        frame = np.minimum(frame, rod(points, [(0, 0.085, radius + 0.16), (-0.30 - radius * 0.3, 0.075, GROUND + 0.09)], 0.026))
        frame = np.minimum(frame, rod(points, [(0, 0.10, radius + 0.10), (0, 0.62, GROUND + 0.09)], 0.026))
        shelf = box(points, (0, 0.035, -radius - 0.035), (0.20 + radius * 0.35, 0.095, 0.026), 0.006)
        bar = box(points, (0, 0.095, GROUND + 0.34), (0.28 + radius * 0.22, 0.020, 0.032), 0.006)
        d = np.minimum.reduce([board, frame, shelf, bar])
        for at in ((0.30 + radius * 0.3, 0.075), (-0.30 - radius * 0.3, 0.075), (0, 0.62)):
            d = np.minimum(d, disc(points, (*at, GROUND + 0.065), (0, 1, 0), 0.065, 0.020, 0.006))
        return d

    def colour(surface):
        x, y, z = surface.points.T
        r = np.hypot(x, z)
        ring = np.searchsorted(edges, r)
        face = np.stack(RINGS)[ring] * paint.column(0.72 + 0.4 * surface.coarse) * paint.column(0.85 + 0.3 * surface.fine)
        near = np.abs(r[:, None] - np.array(edges)[None]).min(1)
        face = paint.mix(face, vec(0.07, 0.07, 0.07), smoothstep(0.0055, 0.0035, near) * 0.9)
        bare = smoothstep(0.62, 0.70, fractal(surface.points, 16, 4, 12))
        straw = vec(0.66, 0.52, 0.28) * paint.column(0.6 + 0.7 * noise(surface.points * vec(1, 1, 1), 120, 4))
        face = paint.mix(face, straw, bare * 0.85)
        in_board = (r < radius + 0.004) & (np.abs(y) < 0.058)
        result = np.where(in_board[:, None], np.where((surface.normals[:, 1] < -0.5)[:, None], face, straw), grain(surface))
        return np.where((z < GROUND + 0.135)[:, None], paint.worn(vec(0.10, 0.10, 0.10), surface), result)

    side = 0.40 + radius * 0.45
    return target(
        name, field, colour, (-max(side, radius + 0.03), -0.09, GROUND - 0.01), (max(side, radius + 0.03), 0.72, radius + 0.21),
        gloss=0.08, triangles=900, texture=512, cell=0.0085, mud=0.7, extras={"rings": edges},
    )


# ---- small ones ----------------------------------------------------------------------------------------------------

BOTTLE = [(0, 0), (0.066, 0), (0.074, 0.010), (0.074, 0.235), (0.064, 0.275), (0.029, 0.325), (0.025, 0.405), (0.032, 0.410), (0.032, 0.432), (0, 0.432)]


def bottle_colour(surface):
    x, y, z = surface.points.T
    glass = vec(0.10, 0.30, 0.13) * paint.column(0.7 + 0.5 * surface.coarse + 0.7 * smoothstep(0.20, 0.25, z))
    label = (z > 0.075) & (z < 0.200) & (np.abs(np.arctan2(x, -y)) < 1.5)
    torn = fractal(surface.points, 24, 3, 4) < 0.68
    paper = paint.worn(vec(0.82, 0.74, 0.54), surface, 0.4)
    stripe = (np.abs(z - 0.088) < 0.005) | (np.abs(z - 0.188) < 0.005)
    paper = np.where(stripe[:, None], vec(0.42, 0.07, 0.05), paper)
    letters, ink = paint.lettering("XXX", (0, 0.138), 0.095, (0.42, 0.07, 0.05))(surface)
    paper = paint.mix(paper, ink, letters)
    colour = np.where((label & torn)[:, None], paper, glass)
    return np.where((z > 0.400)[:, None], paint.worn(vec(0.66, 0.50, 0.18), surface, 0.3), colour)


def can_field(points):
    z = points[:, 2]
    ribs = 0.0025 * np.sin(z * 170) * (np.abs(z - 0.14) < 0.085)
    d = revolve(points, [(0, 0), (0.094, 0), (0.094, 0.280), (0, 0.280)]) + ribs.astype("f4")
    d = np.minimum(d, np.minimum(hoop(points, 0.093, 0.008, 0.0055), hoop(points, 0.093, 0.276, 0.0055)))
    d = subtraction(0.003, d, revolve(points, [(0, 0.262), (0.086, 0.262), (0.086, 0.40), (0, 0.40)]))
    lid = disc(points, (0, 0.108, 0.345), (0, 1, 0.28), 0.086, 0.0045, 0.002)
    dent = length(points - vec(0.095, -0.075, 0.17)) - 0.042
    return np.minimum(subtraction(0.012, d, dent), lid)


def can_colour(surface):
    x, y, z = surface.points.T
    colour = TIN * paint.column(0.7 + 0.45 * surface.coarse)
    label = (z > 0.038) & (z < 0.242) & (np.hypot(x, y) > 0.085) & (fractal(surface.points, 13, 3, 6) < 0.64)
    paper = paint.worn(vec(0.70, 0.14, 0.07), surface, 0.35)
    paper = np.where((np.abs(z - 0.14) < 0.034)[:, None], paint.worn(vec(0.88, 0.82, 0.66), surface, 0.3), paper)
    letters, ink = paint.lettering("BEANS", (0, 0.14), 0.125, (0.16, 0.10, 0.07))(surface)
    return np.where(label[:, None], paint.mix(paper, ink, letters), colour)


def lamp_field(points):
    tank = revolve(points, [(0, 0), (0.098, 0), (0.104, 0.014), (0.098, 0.064), (0.060, 0.084), (0, 0.084)])
    glass = ellipsoid(points, (0, 0, 0.180), (0.074, 0.074, 0.106))
    collar = revolve(points, [(0, 0.084), (0.055, 0.084), (0.062, 0.112), (0, 0.112)])
    hood = revolve(points, [(0, 0.262), (0.070, 0.262), (0.076, 0.276), (0.042, 0.310), (0.040, 0.345), (0.058, 0.352), (0.030, 0.382), (0, 0.386)])
    d = np.minimum.reduce([tank, glass, collar, hood])
    for side in (-1, 1):
        d = np.minimum(d, rod(points, [(side * 0.085, 0, 0.06), (side * 0.116, 0, 0.11), (side * 0.116, 0, 0.27), (side * 0.050, 0, 0.322)], 0.0095))
    d = np.minimum(d, hoop(points, 0.080, 0.180, 0.0042))
    up = points[:, 2] - 0.27
    bail = np.hypot((np.hypot(points[:, 0], up * 0.72) - 0.116), points[:, 1]) - 0.0055
    return np.minimum(d, np.maximum(bail, -up))


def lamp_glass(points):
    return (np.hypot(points[:, 0], points[:, 1]) < 0.077) & (points[:, 2] > 0.114) & (points[:, 2] < 0.260)


def lamp_colour(surface):
    x, y, z = surface.points.T
    colour = paint.worn(vec(0.50, 0.10, 0.06), surface, 0.45)
    flame = np.hypot(x * 1.5, z - 0.165)
    light = vec(1.0, 0.56, 0.16) * paint.column(0.55 + 0.75 * smoothstep(0.11, 0.01, flame))
    return np.where(lamp_glass(surface.points)[:, None], light, colour)


def pumpkin_face(x, z):
    """Returns a distance that is negative inside the eyes, the nose and the mouth."""
    eye = np.maximum((np.abs(np.abs(x) - 0.066) * 1.25 + (z - 0.215) * 0.9) - 0.040, 0.190 - z - 0.25 * (np.abs(x) - 0.066))
    nose = np.maximum(np.abs(x) * 1.6 + (z - 0.168) - 0.014, 0.150 - z)
    smile = z - 0.098 - 3.2 * x * x
    teeth = 0.013 * np.sign(np.sin(np.abs(x) * 95 + 0.9))
    mouth = np.maximum(np.abs(smile + 0.3 * teeth) - 0.021, np.abs(x) - 0.112)
    return np.minimum(np.minimum(eye, nose), mouth)


def pumpkin_field(points):
    x, y, z = points.T
    around = np.arctan2(y, x)
    ribs = 0.010 * np.abs(np.cos(around * 5)) * np.hypot(x, y) / 0.19
    d = ellipsoid(points, (0, 0, 0.150), (0.200, 0.190, 0.155)) - ribs.astype("f4") + 0.008
    d = np.maximum(d, 0.006 - z)
    top = length((points - vec(0, 0, 0.322)) * vec(1, 1, 1.5)) - 0.046
    d = subtraction(0.025, d, top)
    stalk = rod(points, [(0, 0, 0.275), (0.008, 0, 0.330), (0.038, 0.012, 0.372)], 0.021)
    face = np.maximum(np.maximum(pumpkin_face(x, z), y), -d - 0.024)
    return np.minimum(np.maximum(d, -face), stalk)


def pumpkin_glow(points):
    return (pumpkin_face(points[:, 0], points[:, 2]) < 0.000) & (points[:, 1] < -0.02)


def pumpkin_colour(surface):
    x, y, z = surface.points.T
    around = np.arctan2(y, x)
    skin = vec(0.84, 0.34, 0.05) * paint.column(0.62 + 0.42 * np.abs(np.cos(around * 5)) ** 0.5) * paint.column(0.8 + 0.35 * surface.coarse)
    skin = np.where((z > 0.300)[:, None], paint.worn(vec(0.30, 0.32, 0.12), surface), skin)
    light = vec(1.0, 0.66, 0.16) * paint.column(0.8 + 0.4 * surface.medium)
    return np.where(pumpkin_glow(surface.points)[:, None], light, skin)


def dummy_outline(x, z):
    """Returns the distance to the silhouette of a man with raised arms, negative inside."""
    u = np.abs(x)
    head = np.hypot(x * 1.12, z - 0.80) - 0.105
    body = np.maximum(u - 0.155 - 0.05 * smoothstep(0.40, 0.62, z), np.abs(z - 0.36) - 0.31)
    p = np.stack([u, 0 * u, z], 1).astype("f4")
    arm = capsule(p, (0.185, 0, 0.61), (0.290, 0, 0.545), 0.050)
    fore = capsule(p, (0.290, 0, 0.545), (0.315, 0, 0.760), 0.042, 0.050)
    return np.minimum(union(0.05, head, body), np.minimum(arm, fore))


def dummy_field(points):
    x, y, z = points.T
    shape = dummy_outline(x, z)
    board = np.maximum(shape, np.abs(y) - 0.014) + rough(points * vec(1, 0, 0), 0.002, 60, 3)
    seam = np.abs((x + 0.105) % 0.21 - 0.105 - 0.05) - 0.0022
    board = board + (0.007 * smoothstep(0.003, -0.001, seam)).astype("f4")
    battens = np.minimum(box(points, (0, 0.026, 0.22), (0.150, 0.014, 0.028), 0.004), box(points, (0, 0.026, 0.55), (0.180, 0.014, 0.028), 0.004))
    spike = box(points, (0, 0.045, 0.36), (0.026, 0.022, 0.36), 0.004)
    return np.minimum(board, np.minimum(battens, spike))


def dummy_colour(surface):
    x, y, z = surface.points.T
    front = surface.normals[:, 1] < -0.5
    skin, shirt, ink = vec(0.50, 0.60, 0.36), vec(0.24, 0.30, 0.44), vec(0.06, 0.06, 0.05)
    clothes = (z < 0.655) & (np.abs(x) < 0.235)
    colour = np.where(clothes[:, None], shirt, skin)
    colour = np.where((clothes & (z < 0.22))[:, None], vec(0.26, 0.20, 0.15), colour)
    eyes = np.hypot(np.abs(x) - 0.040, z - 0.825) - 0.024
    colour = np.where((eyes < 0)[:, None], vec(0.92, 0.88, 0.70), colour)
    colour = np.where(((eyes + 0.015) < 0)[:, None], ink, colour)
    mouth = np.maximum(np.abs(z - 0.750) - 0.016, np.abs(x) - 0.055)
    colour = np.where((mouth < 0)[:, None], np.where((np.sin(x * 240) > 0)[:, None], vec(0.88, 0.82, 0.62), ink), colour)
    line = np.minimum(np.abs(dummy_outline(x, z) + 0.007), np.minimum(np.abs(eyes), np.abs(mouth)))
    colour = np.where((line < 0.0045)[:, None], ink, colour)
    rings = np.hypot(x, z - 0.45)
    heart = (rings < 0.110) & (np.sin(rings * 170 + 1.2) > 0)
    colour = np.where(heart[:, None], vec(0.78, 0.10, 0.07), colour)
    painted = paint.worn(colour, surface, 0.45)
    chipped = smoothstep(0.60, 0.66, fractal(surface.points * vec(1.4, 1, 0.6), 15, 4, 7))
    return np.where(front[:, None], paint.mix(painted, grain(surface), chipped), grain(surface))


def tooth_field(points):
    x, y, z = points.T
    crown = ellipsoid(points, (0, 0, 0.225), (0.128, 0.112, 0.100))
    for cusp in ((-0.055, -0.045), (0.055, -0.045), (-0.055, 0.045), (0.055, 0.045)):
        crown = union(0.030, crown, ellipsoid(points, (*cusp, 0.290), (0.052, 0.048, 0.040)))
    d = crown
    for side in (-1, 1):
        d = union(0.040, d, capsule(points, (side * 0.052, 0, 0.17), (side * 0.068, 0, 0.030), 0.054, 0.022))
    return subtraction(0.02, d, ellipsoid(points, (0, 0, 0.325), (0.050, 0.016, 0.020)))


def tooth_colour(surface):
    return vec(0.98, 0.70, 0.18) * paint.column(0.74 + 0.34 * surface.coarse) * paint.column(0.92 + 0.16 * surface.fine)


POST = 2.20


def post_field(points):
    post = box(points, (0, 0, -POST / 2 - 0.03), (0.042, 0.042, POST / 2), 0.007) + rough(points * vec(3, 3, 0.6), 0.003, 30, 4)
    shelf = box(points, (0, 0, -0.016), (0.125, 0.110, 0.016), 0.004) + rough(points * vec(0.6, 4, 4), 0.0015, 40, 5)
    braces = np.minimum(rod(points, [(0.10, 0, -0.03), (0.030, 0, -0.17)], 0.014), rod(points, [(-0.10, 0, -0.03), (-0.030, 0, -0.17)], 0.014))
    return np.minimum(np.minimum(post, shelf), braces)


PROPS = [
    bullseye("Bullseye_Big", 0.60),
    bullseye("Bullseye_Small", 0.38),
    target("Bottle", lambda points: revolve(points, BOTTLE), bottle_colour, (-0.09, -0.09, -0.01), (0.09, 0.09, 0.45), gloss=0.9, triangles=380),
    target("Can", can_field, can_colour, (-0.11, -0.11, -0.01), (0.11, 0.15, 0.45), gloss=0.6, rust=0.3),
    target("Lamp", lamp_field, lamp_colour, (-0.14, -0.12, -0.01), (0.14, 0.12, 0.48), gloss=0.5, triangles=640, rust=0.2, shines=lamp_glass),
    target("Pumpkin", pumpkin_field, pumpkin_colour, (-0.23, -0.22, -0.01), (0.23, 0.22, 0.41), triangles=760, mud=0.3, shines=pumpkin_glow),
    target("Dummy", dummy_field, dummy_colour, (-0.38, -0.04, -0.01), (0.38, 0.08, 0.92), gloss=0.1, triangles=460, texture=512, cell=0.0045),
    target("GoldTooth", tooth_field, tooth_colour, (-0.15, -0.14, 0.0), (0.15, 0.14, 0.35), gloss=0.9, triangles=520, mud=0.1, blood=0.35),
    target("Post", post_field, grain, (-0.14, -0.13, -POST - 0.05), (0.14, 0.13, 0.01), gloss=0.06, triangles=260, cell=0.006, blood=0.4),
]
