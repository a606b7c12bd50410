"""The bat: a human body with withered legs, and arms that have become wings of skin."""
import numpy as np

import anatomy
import coat as paintbox
from creature import Part
from bodies.bat_motion import make_clips
from pose import FreeRig, about
from shapes import F, Frame, capsule, ellipsoid, evaluate_near, fractal, join, length, mirrored, noise, smoothstep, vec
from skeleton import Skeleton

SCALE, TEXTURE, HALF_BUMP = .9, 1024, True
MOUTH = (1.25, 1.7)

# ---- skeleton: the origin is in the chest, because the game moves it by this point -------------------------------

SPINE = [("Bone001", (0, .30, -.02)), ("Bone002", (0, .18, .00)), ("Bone003", (0, .04, .03)), ("Bone004", (0, -.10, .06)),
         ("Bone005", (0, -.22, .09)), ("Bone006", (0, -.29, .12)), ("Bone007_delete", (0, -.42, .22))]
WING = [(.09, -.10, .09), (.20, -.09, .11), (.50, .03, .14), (.82, -.17, .16), (1.12, -.04, .14), (1.42, .17, .10)]
LEG = [(.065, .31, -.04), (.13, .47, -.16), (.11, .66, -.20)]


def make_skeleton():
    bones, above = {}, None
    for name, joint in SPINE:
        bones[name] = (above, above, joint)
        above = name
    bones["Jaw"] = ("Bone006", "Bone006", (0, -.31, .115))
    for first, chain, root, out in ((16, WING, "Bone004", 1), (29, WING, "Bone004", -1), (8, LEG, "Bone001", 1), (11, LEG, "Bone001", -1)):
        above = root
        for i, (x, y, z) in enumerate(chain):
            name = "Bone%03d" % (first + i)
            bones[name] = (above, above, (out * x, y, z))
            above = name
    return Skeleton(bones, prefix="")


SKELETON = make_skeleton()
RIG = FreeRig(SKELETON)
HEAD = Frame((0, -.29, .11), about((1, 0, 0), 6), 1.02)
THICKNESS = {"Bone004": .07, "Bone003": .06, "Bone002": .05, "Bone006": .05}
MARKERS = (("Desmodus_FastCollider", "Bone004", (0, -.10, .06)),)
LEFT_WING, RIGHT_WING = ["Bone%03d" % i for i in range(16, 22)], ["Bone%03d" % i for i in range(29, 35)]


def chart_of_bone(bone):
    if bone in LEFT_WING:
        return "left", (0, 0, 1), .72
    if bone in RIGHT_WING:
        return "right", (0, 0, 1), .72
    if bone in ("Bone006", "Bone007_delete", "Jaw"):
        return "head", (0, -1, 0), 1.9
    return "trunk", (0, 0, 1), 1.1


# ---- body --------------------------------------------------------------------------------------

OUTLINE = np.array([(.03, -.15), (.20, -.115), (.50, .00), (.82, -.20), (1.12, -.065), (1.43, .17), (1.18, .20), (1.08, .47), (.88, .30), (.70, .55),
                    (.52, .33), (.34, .50), (.22, .38), (.05, .42)], F)
FINGERS = (((.82, -.17, .16), (1.08, .46, .10)), ((.82, -.17, .16), (.70, .54, .08)), ((.50, .03, .14), (.34, .49, .03)))


def polygon(points, corners):
    """Returns the signed distance to a polygon in the plane."""
    inside, nearest = np.ones(len(points), F), np.full(len(points), 9, F)
    for a, b in zip(corners, np.roll(corners, 1, 0)):
        edge, w = b - a, points - a
        t = np.clip(w @ edge / (edge @ edge), 0, 1)
        nearest = np.minimum(nearest, length(w - t[:, None] * edge))
        up, down, left = points[:, 1] >= a[1], points[:, 1] < b[1], edge[0] * w[:, 1] > edge[1] * w[:, 0]
        inside = np.where((up & down & left) | (~up & ~down & ~left), -inside, inside)
    return inside * nearest


def height(q):
    """Returns the height of the wing's skin, which sags between the bones."""
    x = q[:, 0]
    return np.interp(x, [0, .2, .5, .82, 1.12, 1.43], [.05, .10, .135, .155, .135, .095]).astype(F) - F(.16) * smoothstep(.0, .55, q[:, 1]) * F(.6)


def sheet(p):
    q = mirrored(p)
    flat = polygon(np.ascontiguousarray(q[:, :2]), OUTLINE)
    torn = F(.030) * (noise(p, 26, 5) - F(.5)) + F(.02) * (noise(p, 70, 6) - F(.5))
    holes = F(.07) * (F(.25) - noise(p * vec(1, 1, .1), 10, 12 )) - F(.001)
    holes = np.where((flat < -.02) & (q[:, 0] > .30), holes, F(-.05))
    d = np.maximum(np.abs(q[:, 2] - height(q)) - F(.0065), flat + torn)
    return np.maximum(d, holes)


def skin(p):
    q = mirrored(p)
    d = capsule(q, (0, .30, -.02), (0, .10, .015), .070, .075)
    d = join(.06, d, ellipsoid(q, (0, -.08, .045), (.125, .165, .105)))
    d = join(.04, d, capsule(q, (0, -.17, .09), (0, -.28, .13), .062, .052))
    d = join(.05, d, ellipsoid(q, (.085, -.09, .075), (.070, .080, .060)))
    radii = (.050, .044, .033, .026, .017, .008)
    for a, b, ra, rb in zip(WING, WING[1:], radii, radii[1:]):
        d = join(.025, d, capsule(q, a, b, ra, rb))
    for a, b in FINGERS:
        d = join(.012, d, capsule(q, a, b, .0155, .006))
    d = join(.010, d, capsule(q, (.82, -.17, .16), (.86, -.29, .18), .017, .012), capsule(q, (.86, -.29, .18), (.84, -.36, .14), .012, .002))     # thumb claw
    d = join(.03, d, capsule(q, LEG[0], LEG[1], .050, .030), capsule(q, LEG[1], LEG[2], .029, .019))
    for x, z in ((-.035, -.21), (0, -.24), (.035, -.22)):
        d = join(.008, d, capsule(q, LEG[2], (.11 + x, .735, z), .014, .010), capsule(q, (.11 + x, .735, z), (.11 + x * 1.3, .745, z - .055), .010, .0015))
    d = join(.022, d, sheet(p))
    d = join(.03, d, evaluate_near(p, HEAD.world(0, -.01, .07), .26, head))
    ribs = np.sin(q[:, 1] * F(105)) * smoothstep(.03, .07, q[:, 0]) * smoothstep(.16, .12, q[:, 0]) * smoothstep(-.22, -.18, p[:, 1]) * smoothstep(.12, .06, p[:, 1])
    return d - F(.004) * ribs + F(.0026) * (fractal(p, 42, 3, 3) - F(.5))


def head(p):
    x = HEAD.local(p)
    q = mirrored(x)
    d = anatomy.head(x, jaw=1.1, brow=1.25, nose=.6, mouth=MOUTH, ears=False)
    ear = capsule(q, (.070, .010, .090), (.125, .035, .215), .040, .010, (1, 1.0, 1))
    ear = np.maximum(ear, -capsule(q, (.082, -.022, .105), (.128, .012, .200), .030, .008))
    return join(.012, d, ear) * HEAD.scale


def eyes(p):
    return evaluate_near(p, HEAD.world(0, -.08, .09), .12, lambda x: anatomy.eyes(HEAD.local(x)) * HEAD.scale)


def teeth(p):
    def local(x):
        x = HEAD.local(x)
        q = mirrored(x)
        fangs = np.minimum(capsule(q, (.015, -.097, .036), (.014, -.101, -.008), .0062, .0010), capsule(q, (.018, -.093, -.036), (.017, -.098, -.010), .0055, .0010))
        return np.minimum(anatomy.teeth(x, MOUTH, 1.5), fangs) * HEAD.scale
    return evaluate_near(p, HEAD.world(0, -.08, .0), .13, local)


LAYERS = (skin, eyes, teeth)


def body(p):
    return np.min([layer(p) for layer in LAYERS], 0)


def paint(points, normals, occlusion, edge):
    c = paintbox.Coat(points, normals, occlusion, edge, SCALE)
    distances = np.stack([layer(points) for layer in LAYERS])
    distances[1:] -= .001
    layer = distances.argmin(0)
    face, q = HEAD.local(points), mirrored(points)
    half = mirrored(face)
    flesh = c.skin()
    flat = polygon(np.ascontiguousarray(q[:, :2]), OUTLINE)
    bones = np.min([capsule(q, a, b, .016) for a, b in list(zip(WING, WING[1:])) + list(FINGERS)], 0)
    thin = (smoothstep(.012, .05, bones) * smoothstep(.10, .20, q[:, 0]) * (flat < .03))[:, None]
    vein = (1 - smoothstep(0, .045, np.abs(fractal(points * vec(1, .6, .3), 7.5, 3, 23) - .5)))[:, None]
    leather = vec(.40, .205, .15) * (.60 + .75 * c.broad) * (.85 + .3 * c.fine)
    leather = leather * (1 - .55 * vein * vec(.6, 1, 1)) * (1 - .45 * smoothstep(-.10, 0, flat)[:, None])
    flesh = flesh * (1 - thin * .92) + leather * thin * .92
    fur = smoothstep(.42, .6, fractal(points, 13, 3, 61) + smoothstep(.0, .9, normals[:, 2]) * .16)[:, None] * (1 - thin) * (q[:, 0] < .26)[:, None] * (points[:, 1] > -.25)[:, None]
    flesh = flesh * (1 - fur * .8) + vec(.17, .135, .10) * (.45 + 1.2 * noise(points * vec(1, .3, 1), 150, 8)[:, None]) * fur * .8
    flesh = paintbox.face_shade(flesh, face, half, MOUTH, .6)
    colour = paintbox.pick(layer, {0: flesh, 1: paintbox.eye_colour(half, (1, .45, .10)), 2: c.bone((.80, .72, .52))})
    spill = c.near(HEAD.world(0, -.10, -.03), (.06, .08, .06)) * .30 + c.near((0, -.22, .02), (.08, .10, .08)) * .22 + (points[:, 1] > .70) * .3
    colour, wet = c.stain(colour, paintbox.BLOOD, np.where(layer == 1, -1, np.where(layer == 2, spill * .4, spill)))
    gloss = np.maximum(np.choose(layer, [.30, .95, .6]) * (.6 + .8 * c.middle[:, 0]), wet[:, 0] * .6)
    return np.where((layer == 1)[:, None], colour, c.finish(colour, floor=.42)), gloss.astype(F)


PARTS = [Part("Body", body, paint, (-1.47, -.46, -.36), (1.47, .80, .42), 3600, cell=.0050, detail_areas=((HEAD.world(0, -.03, .08), .16, 2.6),))]
CLIPS = make_clips()
