"""Rocky: a road worker grown to a giant, with the broken concrete of a bridge sunk into the flesh.

The concrete plates are separate meshes, each stiff on one bone, so that the game can break them off and bring them back.
"""
import numpy as np

import anatomy
import coat as paintbox
from creature import Part
from figure import charts, hand_axes
from bodies.rocky_motion import make_clips
from pose import HumanoidRig, about
from shapes import (F, Frame, capsule, common, ellipsoid, evaluate_near, facets, fractal, join, mirrored, noise, smoothstep, sphere, vec)
from skeleton import humanoid

SCALE = 1.85
TEXTURE = 1024
HALF_BUMP = False
ORANGE = (.46, .185, .055)

# ---- skeleton ----------------------------------------------------------------------------------

JOINTS = {
    "Bip001": (0, .08, 1.27), "Pelvis": (0, .08, 1.27), "Spine": (0, .09, 1.42), "Spine1": (0, .08, 1.66), "Spine2": (0, .03, 1.95),
    "Neck": (0, -.20, 2.36), "Head": (0, -.40, 2.40), "HeadNub": (0, -.46, 2.78),
    "Clavicle": (.12, -.04, 2.30), "UpperArm": (.66, .02, 2.28), "Forearm": (1.02, .11, 1.68), "Hand": (1.15, -.14, 1.08),
    "Thigh": (.28, .06, 1.17), "Calf": (.38, -.04, .66), "Foot": (.40, .07, .17), "Toe0": (.41, -.21, .06), "Toe0Nub": (.41, -.38, .05)}

CURL = .55
HAND = Frame(JOINTS["Hand"], hand_axes((.10, -.12, -1), (-.30, -.95, 0)), 2.95)
HEAD = Frame(JOINTS["Head"], about((1, 0, 0), 2), 1.78)
SKELETON = humanoid(JOINTS, HAND, CURL)
RIG = HumanoidRig(SKELETON, HAND)
THICKNESS = {"Spine": .30, "Spine1": .30, "Spine2": .32, "Pelvis": .26, "L Thigh": .16, "R Thigh": .16, "L UpperArm": .14, "R UpperArm": .14}
chart_of_bone = charts(head=2.5, leg=.9, arm=1.0, torso=1.0)


# ---- body --------------------------------------------------------------------------------------

def trunk(q, grow=0.0):
    d = capsule(q, (.04, .07, 1.27), (.15, .06, 1.29), .30 + grow, .28 + grow)
    d = join(.12, d, ellipsoid(q, (0, -.07, 1.54), (.45 + grow, .41 + grow, .34 + grow)))
    return join(.14, d, ellipsoid(q, (0, .01, 1.99), (.61 + grow, .43 + grow, .45 + grow)))


def legs(q, grow=0.0):
    d = capsule(q, (.26, .06, 1.17), (.37, -.03, .70), .245 + grow, .165 + grow)
    d = join(.06, d, capsule(q, (.38, -.04, .66), (.395, .05, .46), .150 + grow, .160 + grow))
    return join(.06, d, capsule(q, (.395, .05, .46), (.40, .07, .20), .160 + grow, .105 + grow))


def arms(q):
    d = sphere(q, (.69, .02, 2.26), .270)
    d = join(.06, d, capsule(q, (.72, .03, 2.20), (1.00, .10, 1.74), .200, .150))
    d = join(.05, d, ellipsoid(q, (.85, -.06, 1.96), (.14, .135, .22)))                       # biceps
    d = join(.05, d, ellipsoid(q, (.91, .19, 1.95), (.12, .11, .21)))                         # triceps
    d = join(.05, d, capsule(q, (1.02, .11, 1.68), (1.08, .03, 1.42), .150, .205))
    d = join(.06, d, capsule(q, (1.08, .03, 1.42), (1.145, -.12, 1.12), .205, .105))
    return join(.03, d, ellipsoid(q, (1.13, .07, 1.48), (.12, .13, .21)))


def skin(p):
    q = mirrored(p)
    d = trunk(q)
    d = join(.05, d, ellipsoid(q, (.26, -.33, 2.05), (.27, .145, .185)))                      # breast
    d = join(.12, d, capsule(q, (0, .20, 2.36), (.50, .08, 2.32), .27, .22))                  # hump
    d = join(.08, d, ellipsoid(q, (.44, .20, 1.90), (.20, .19, .36)))                         # back muscles
    d = join(.10, d, capsule(q, (0, .0, 2.32), (0, -.33, 2.43), .25, .165))
    d = join(.03, d, capsule(q, (.08, -.36, 2.20), (.12, -.36, 2.40), .05, .05))
    d = join(.08, d, arms(q))
    d = join(.06, d, evaluate_near(q, HAND.world(.06, 0, -.01), .62, lambda x: anatomy.hand(HAND.local(x), CURL, 1.22, .012) * HAND.scale))
    d = join(.06, d, legs(q))
    d = join(.06, d, evaluate_near(p, HEAD.world(0, -.01, .07), .50, head))
    ribs = np.sin(q[:, 2] * F(58) + q[:, 0] * F(9)) * smoothstep(.18, .32, q[:, 0]) * smoothstep(.56, .46, q[:, 0])
    ribs = ribs * smoothstep(1.60, 1.68, q[:, 2]) * smoothstep(1.92, 1.84, q[:, 2]) * (p[:, 1] < 0)
    d = d - F(.008) * ribs
    return d + F(.008) * (fractal(p, 24, 3, 3) - F(.5))


MOUTH = (1.45, 1.30)


def head(p):
    return anatomy.head(HEAD.local(p), jaw=1.8, brow=1.55, nose=1.25, mouth=MOUTH, ears=False) * HEAD.scale


def eyes(p):
    return evaluate_near(p, HEAD.world(0, -.08, .09), .25, lambda x: anatomy.eyes(HEAD.local(x)) * HEAD.scale)


def teeth(p):
    return evaluate_near(p, HEAD.world(0, -.08, .0), .25, lambda x: anatomy.teeth(HEAD.local(x), MOUTH, 1.6, 1.7) * HEAD.scale)


def folds(p, depth):
    n = 1 - np.abs(2 * noise(p * vec(.9, .9, .7), 7.5, 31) - 1)
    m = 1 - np.abs(2 * noise(p * vec(1, 1, .5), 17, 34) - 1)
    return F(depth) * (n ** 3 * 1.1 + m * m * .4 - .45)


def trousers(p):
    q, z = mirrored(p), p[:, 2]
    d = join(.08, capsule(q, (.04, .07, 1.27), (.15, .06, 1.29), .325, .305), legs(q, .035))
    ragged = .16 * (noise(p, 13, 5) - F(.5)) + .05 * (noise(p, 40, 6) - F(.5))
    d = common(d, z - F(1.42) - ragged * F(.5) + F(.10) * smoothstep(0, -.3, p[:, 1]), .012)
    d = common(d, np.where(p[:, 0] > 0, F(.33), F(.58)) + ragged - z, .010)                   # legs torn off at different heights
    for centre, radius in (((.42, -.20, .92), .10), ((-.22, -.18, .98), .09)):
        hole = (p - vec(*centre)) * vec(1, 1, .6)
        d = common(d, F(radius) + ragged * F(.4) - np.sqrt((hole * hole).sum(1)), .008)
    return d + folds(p, .020)


def boots(p):
    q = mirrored(p) - vec(.40, .055, 0)
    return anatomy.boot(q / F(2.2), .125) * F(2.2) - F(.006) * (noise(p, 26, 4) - F(.5))


def belt(p):
    """A torn cargo strap with its ratchet, holding the trousers."""
    q = mirrored(p)
    around = capsule(q, (.04, .07, 1.29), (.15, .06, 1.31), .352, .332)
    band = np.maximum(np.abs(around) - F(.014), np.abs(p[:, 2] - F(1.31) - F(.10) * p[:, 0]) - F(.042))
    return band


LAYERS = (skin, eyes, teeth, trousers, boots, belt)
REACH = {eyes: (2.3, 2.9), teeth: (2.2, 2.8), trousers: (.2, 1.65), boots: (-1, .6), belt: (1.1, 1.5)}


def body(p):
    d, z = skin(p), p[:, 2]
    for layer in LAYERS[1:]:
        low, high = REACH[layer]
        here = (z > low) & (z < high)
        if here.any():
            d[here] = np.minimum(d[here], layer(p[here]))
    return d


# ---- concrete ----------------------------------------------------------------------------------

def tilt(x=0, y=0, z=0):
    return about((0, 0, 1), z) @ about((0, 1, 0), y) @ about((1, 0, 0), x)


BAR = .019          # radius of the reinforcing bars


class Plate:
    """Lumps (centre, half size, rotation, seed) and reinforcing bars (points along each bar)."""

    def __init__(self, name, bone, outward, lumps, bars=(), hidden=-.35):
        self.name, self.bone, self.outward, self.lumps, self.bars = name, bone, outward, lumps, bars
        self.triangles, self.hidden = 44 * len(lumps), hidden

    def rough(self, p):
        """The lumps without chips and cracks, as the shape of the game mesh."""
        return np.min([facets(p, c, h, seed, r, planes=9, roughness=0) for c, h, r, seed in self.lumps], 0)

    def stone(self, p):
        d = np.min([facets(p, c, h, seed, r, planes=9, roughness=.016) for c, h, r, seed in self.lumps], 0)
        crack = 1 - smoothstep(0, .022, np.abs(fractal(p, 3.4, 2, 8) - F(.5)))
        pits = smoothstep(.66, .80, noise(p, 42, 9))
        return (d + F(.016) * crack + F(.007) * pits).astype(F)

    def iron(self, p):
        if not self.bars:
            return np.full(len(p), 1, F)
        ribbed = F(.0015) * np.sin(p.sum(1) * F(260))
        return np.min([capsule(p, a, b, BAR) for bar in self.bars for a, b in zip(bar, bar[1:])], 0) - ribbed

    def field(self, p):
        return np.minimum(self.stone(p), self.iron(p))

    def paint(self, points, normals, occlusion, edge):
        c = paintbox.Coat(points, normals, occlusion, edge, SCALE)
        iron = self.iron(points) < self.stone(points)
        colour = np.where(iron[:, None], c.metal((.26, .20, .16), .9), c.concrete())
        colour, wet = c.stain(colour, paintbox.BLOOD, smoothstep(.2, -.6, normals[:, 2]) * .10 - .03)
        colour = c.dirty(colour, .30, 0)
        gloss = np.where(iron, .35, .07) + wet[:, 0] * .4
        return c.finish(colour, worn=.6, crevice=.45, floor=.5), gloss.astype(F)

    def part(self):
        points = [np.array(c) + s * np.linalg.norm(h) * 1.0 for c, h, _, _ in self.lumps for s in (-1, 1)]
        points += [np.array(q) + s * .05 for bar in self.bars for q in bar for s in (-1, 1)]
        return Part("Plate_" + self.name, self.field, self.paint, tuple(np.min(points, 0)), tuple(np.max(points, 0)), self.triangles,
                    cell=.011, bone=self.bone, outward=self.outward, hidden=self.hidden, texture=.5,
                    role="armour", crease=38, search=3, core=self.rough, axes=self.lumps[0][2],
                    tubes=tuple((bar, BAR) for bar in self.bars))


PLATES = [
    Plate("Back", "Spine2", (0, 1, .5),
          [((-.12, .44, 2.50), (.40, .12, .38), tilt(-26, 6, 8), 3), ((.30, .44, 2.30), (.27, .12, .30), tilt(-12, -14, -16), 5),
           ((-.18, .50, 2.02), (.25, .10, .22), tilt(2, 10, 10), 8)],
          [[(-.30, .52, 2.76), (-.36, .70, 3.08), (-.28, .86, 3.28)], [(.00, .54, 2.78), (.06, .76, 3.10), (.20, .86, 3.22)],
           [(.36, .50, 2.46), (.50, .76, 2.70)], [(-.10, .58, 2.42), (-.14, .86, 2.62), (-.10, 1.0, 2.62)]], -.8),
    Plate("Shoulder_L", "L UpperArm", (.7, 0, 1),
          [((.76, .02, 2.47), (.27, .28, .11), tilt(0, 30, 8), 12), ((.96, .04, 2.27), (.10, .21, .20), tilt(0, 12, 0), 14)],
          [[(.84, .10, 2.54), (1.02, .18, 2.78)]]),
    Plate("Shoulder_R", "R UpperArm", (-.7, 0, 1),
          [((-.78, .04, 2.54), (.37, .27, .12), tilt(6, -36, -8), 21), ((-1.02, .02, 2.24), (.11, .26, .30), tilt(0, -12, 4), 24)],
          [[(-.70, .10, 2.68), (-.82, .14, 3.02), (-.98, .10, 3.14)], [(-.92, .16, 2.56), (-1.20, .28, 2.78)]]),
    Plate("Chest_L", "Spine2", (.2, -1, .1), [((.28, -.46, 2.08), (.23, .07, .16), tilt(14, 8, 12), 31)], ()),
    Plate("Chest_R", "Spine2", (-.2, -1, .1),
          [((-.28, -.46, 2.06), (.25, .08, .19), tilt(10, -10, -14), 37), ((-.42, -.36, 1.82), (.14, .08, .13), tilt(-4, 24, -34), 39)],
          [[(-.16, -.50, 1.96), (-.08, -.70, 1.86)]]),
    Plate("Brow", "Head", (0, -.6, 1),
          [((.135, -.43, 2.69), (.085, .20, .145), tilt(8, -12, 10), 46), ((.03, -.39, 2.765), (.135, .15, .060), tilt(16, 20, 24), 43)], ()),
    Plate("Forearm_L", "L Forearm", (1, 0, .1), [((1.26, .06, 1.42), (.085, .19, .27), tilt(-14, -10, 0), 51)],
          [[(1.28, .14, 1.60), (1.40, .28, 1.76)]]),
    Plate("Forearm_R", "R Forearm", (-1, 0, .1),
          [((-1.26, .05, 1.44), (.13, .24, .30), tilt(-12, 10, 0), 57), ((-1.12, -.18, 1.30), (.19, .10, .20), tilt(-22, 0, 12), 59)],
          [[(-1.34, .14, 1.64), (-1.48, .32, 1.82)], [(-1.34, .02, 1.46), (-1.56, .02, 1.62)]]),
    Plate("Thigh_L", "L Thigh", (.7, -.7, 0), [((.47, -.14, .98), (.13, .09, .18), tilt(8, 10, 40), 63)], ()),
    Plate("Shin_R", "R Calf", (-.2, -1, 0), [((-.40, -.13, .45), (.14, .075, .20), tilt(-8, 0, 0), 67)], ()),
    Plate("Knee_L", "L Calf", (.1, -1, 0), [((.39, -.19, .66), (.12, .06, .12), tilt(-12, 0, 8), 71)], ()),
]


def paint(points, normals, occlusion, edge):
    c = paintbox.Coat(points, normals, occlusion, edge, SCALE)
    distances = np.stack([layer(points) for layer in LAYERS])
    distances[1] -= .002
    distances[2] -= .002
    layer = distances.argmin(0)
    half = mirrored(points)
    face = HEAD.local(points)
    face_half = mirrored(face)
    x, y, z = points.T

    flesh = c.skin()
    flesh = paintbox.face_shade(flesh, face, face_half, MOUTH, .5)
    tips = smoothstep(.05, .15, HAND.local(half)[:, 0]) * (half[:, 0] > .85)
    flesh = flesh * (1 - .45 * tips[:, None] * vec(.7, 1, 1))
    open_flesh = np.max([c.near(centre, np.array(size) * 1.10 + .03) for plate in PLATES for centre, size, _, _ in plate.lumps if plate.name != "Brow"], 0)
    torn = smoothstep(.36, .50, open_flesh + (fractal(points, 11, 3, 71) - .5) * .5)[:, None]
    flesh = flesh * (1 - torn) + c.raw() * torn

    eye = paintbox.eye_colour(face_half, (1, .62, .14))
    tooth = paintbox.tooth_colour(c, face)
    work = c.cloth(ORANGE)
    strip = np.maximum(np.exp(-((z - .80) / .045) ** 8), np.exp(-((z - .56) / .040) ** 8))[:, None]
    work = work * (1 - strip) + c.flat((.50, .50, .42), .7) * strip
    work = work * (1 - .5 * (np.abs(half[:, 1] - .02) < .008) * (np.abs(normals[:, 0]) > .6))[:, None]
    strap = c.cloth((.10, .09, .075))
    colour = paintbox.pick(layer, {0: flesh, 1: eye, 2: tooth, 3: work, 4: c.leather((.12, .085, .055)), 5: strap})

    covered = np.where(layer >= 3, 1.0, .45)
    colour = np.where((layer == 1)[:, None], colour, c.dirty(colour, .5, .62) * covered[:, None] + colour * (1 - covered[:, None]))
    spill = c.near((0, -.50, 2.20), (.16, .3, .30)) * .34 + c.near((.02, -.46, 1.60), (.20, .3, .22)) * .22 + tips * .30
    spill = spill + open_flesh * .12 + c.near((-.24, -.2, .95), (.14, .2, .24)) * .25 + (z > 2.25) * c.near(HEAD.world(0, -.09, -.025), (.10, .14, .07)) * .26
    colour, wet = c.stain(colour, paintbox.BLOOD, np.where(layer == 1, -1, np.where(layer == 2, spill * .2, spill)))
    gloss = np.choose(layer, [.30, .95, .6, .05, .22, .12]) * (.6 + .8 * c.middle[:, 0])
    gloss = np.maximum(gloss, np.maximum(wet[:, 0], torn[:, 0] * (layer == 0)) * (.35 + .5 * c.middle[:, 0]))
    shaded = c.finish(colour)
    return np.where((layer == 1)[:, None], colour, shaded), gloss.astype(F)


PARTS = [Part("Body", body, paint, (-1.55, -.95, -.02), (1.55, .64, 2.95), 5300, cell=.0082,
              detail_areas=((HEAD.world(0, -.02, .08), .34, 3.0), (HAND.world(.08, 0, -.02), .34, 1.9),
                     (tuple(np.array(HAND.world(.08, 0, -.02)) * [-1, 1, 1]), .34, 1.9)))] + [plate.part() for plate in PLATES]
CLIPS = make_clips(SKELETON)
