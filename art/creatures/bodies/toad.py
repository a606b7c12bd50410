"""The toad: a human body in the shape of a frog, with huge legs, a very wide mouth and a throat sac."""
import numpy as np

import anatomy
import coat as paintbox
from creature import Part
from bodies.toad_motion import KNEE, make_clips
from figure import charts, folds, hand_axes, ragged
from pose import HumanoidRig
from shapes import F, Frame, capsule, carve, common, ellipsoid, evaluate_near, fractal, join, mirrored, smoothstep, sphere, unit, vec
from skeleton import ROOT, humanoid

SCALE, TEXTURE, HALF_BUMP = .95, 1024, True
JOINTS = {
    "Bip001": (0, .26, .40), "Pelvis": (0, .26, .40), "Spine": (0, .16, .46), "Spine1": (0, .03, .53), "Spine2": (0, -.10, .58),
    "Neck": (0, -.23, .63), "Head": (0, -.30, .65), "HeadNub": (0, -.62, .68),
    "Clavicle": (.06, -.12, .61), "UpperArm": (.205, -.14, .56), "Forearm": (.335, -.03, .33), "Hand": (.285, -.25, .085),
    "Thigh": (.135, .25, .37), "Calf": (.375, -.10, .48), "Foot": (.315, .30, .13), "Toe0": (.375, .05, .035), "Toe0Nub": (.42, -.14, .02)}
CURL = .12
HAND = Frame(JOINTS["Hand"], hand_axes((.22, -1, -.22), (-1, -.22, 0)), 1.12)
EXTRA = {f"{ROOT} Jaw": (f"{ROOT} Head", f"{ROOT} Head", np.array((0, -.33, .60))), f"{ROOT} Throat": (f"{ROOT} Neck", f"{ROOT} Neck", np.array((0, -.33, .49)))}
SKELETON = humanoid(JOINTS, HAND, CURL, EXTRA)
RIG = HumanoidRig(SKELETON, HAND, knee=KNEE)
THICKNESS = {"Spine": .10, "Spine1": .11, "Spine2": .11, "Pelvis": .08, "Head": .08, "Throat": .05}
MARKERS = (("ToadHead_FastCollider", f"{ROOT} Head", (0, -.45, .68)),)
base_chart = charts(head=1.5, torso=1.05)


def chart_of_bone(bone):
    if bone in ("Head", "HeadNub"):
        return "head", (0, 0, 1), 1.5
    if bone in ("Jaw", "Throat"):
        return "jaw", (0, 0, -1), 1.2
    if "Spine" in bone or bone in ("Pelvis", "Neck", ROOT) or "Clavicle" in bone:
        return "torso", (0, 0, 1), 1.05
    return base_chart(bone)


def foot(q):
    """Long webbed toes."""
    d = capsule(q, (.315, .30, .12), (.365, .08, .048), .042, .040, (1, 1, 1))
    tips = [(.245, -.10, .018), (.335, -.19, .018), (.435, -.17, .018), (.510, -.06, .018)]
    for tip in tips:
        d = join(.015, d, capsule(q, (.365, .08, .042), tip, .026, .015), sphere(q, tip, .019))
    web = ellipsoid(q, (.375, -.03, .018), (.125, .125, .014))
    return join(.012, d, web)


def skin(p):
    q = mirrored(p)
    d = join(.10, ellipsoid(q, (0, .20, .425), (.205, .215, .170)), ellipsoid(q, (0, -.07, .535), (.225, .230, .175)))
    d = join(.07, d, capsule(q, (0, -.14, .58), (0, -.34, .655), .150, .125))
    d = join(.05, d, ellipsoid(q, (0, -.425, .690), (.185, .190, .088)))                            # skull
    jaw = ellipsoid(q, (0, -.420, .610), (.178, .180, .050))
    d = join(.05, d, jaw)
    d = carve(d, ellipsoid(q, (0, -.530, .648), (.200, .160, .022)), .012)                          # the mouth
    d = join(.025, d, sphere(q, (.105, -.455, .755), .052))                                         # eye bulbs
    d = join(.05, d, ellipsoid(q, (0, -.355, .520), (.130, .125, .105)))                            # throat
    d = join(.05, d, capsule(q, (.195, -.14, .55), (.325, -.035, .345), .078, .054))
    d = join(.03, d, capsule(q, (.335, -.03, .33), (.290, -.235, .10), .054, .036))
    d = join(.025, d, evaluate_near(q, HAND.world(.06, 0, 0), .24, lambda x: anatomy.hand(HAND.local(x), CURL, 1.10, .012) * HAND.scale))
    d = join(.06, d, capsule(q, (.140, .24, .37), (.365, -.085, .475), .140, .078))                 # thigh
    d = join(.04, d, capsule(q, (.375, -.10, .48), (.330, .14, .27), .074, .076), capsule(q, (.330, .14, .27), (.315, .30, .13), .076, .040))
    d = join(.03, d, foot(q))
    spine = np.abs(q[:, 0]) * F(.9) - F(.03)
    d = d - F(.007) * smoothstep(.03, -.02, spine) * (.5 + .5 * np.sin(p[:, 1] * F(85))) * (p[:, 2] > .5) * (p[:, 1] > -.3)
    return d + F(.005) * (fractal(p, 34, 3, 3) - F(.5))


def warts():
    """Returns blisters on the back: (position on the skin, radius)."""
    random = np.random.RandomState(11)
    along, angles = random.uniform(0, 1, 34), random.uniform(-1.2, 1.2, 34)
    centre = np.stack([0 * along, .20 - .42 * along, .42 + .14 * along], 1)
    directions = np.stack([np.sin(angles), 0 * angles, np.cos(angles)], 1)
    positions = (centre + directions * .45).astype(F)
    for _ in range(40):
        positions = (positions - directions * np.clip(skin(positions), -.02, .05)[:, None] * .8).astype(F)
    return [(tuple(position), radius) for position, radius in zip(positions, random.uniform(.014, .046, 34))]


WARTS = warts()


def pus(p):
    return np.min([sphere(p, c, r) for c, r in WARTS], 0)


def eyes(p):
    return sphere(mirrored(p), (.122, -.482, .765), .0405)


def teeth(p):
    x, y, z = p.T
    ring = np.abs(np.sqrt((x / F(.172)) ** 2 + ((y + F(.425)) / F(.172)) ** 2) - F(.90)) * F(.16) - F(.010)
    angle = np.arctan2(x, -(y + .425))
    tooth = np.floor(angle * 9.0 + .5)
    size = (.012 + .010 * np.abs(np.sin(tooth * 7.7))).astype(F)
    gap = (np.abs((angle * 9.0 + .5) % 1 - .5) - .36).astype(F) * F(.02)
    row = np.minimum(np.abs(z - F(.671)) - size, np.abs(z - F(.625)) - size)
    return np.maximum(np.maximum(ring, row), np.maximum(gap, y + F(.41)))


def shorts(p):
    q = mirrored(p)
    d = join(.06, ellipsoid(q, (0, .22, .415), (.212, .222, .175)), capsule(q, (.140, .24, .37), (.365, -.085, .475), .156, .094))
    tear = ragged(p, 5, 1.2)
    along = (q - vec(.14, .24, .37)) @ unit((.225, -.325, .105)).astype(F)
    d = common(d, along - F(.27) - tear, .004)
    return common(d, F(.10) - p[:, 1] + F(.3) * (F(.42) - p[:, 2]) + tear * F(.5) - F(.12) * smoothstep(.1, .25, q[:, 0]), .004) + folds(p, .007)


LAYERS = (skin, eyes, teeth, pus, shorts)


def body(p):
    return np.min([layer(p) for layer in LAYERS], 0)


def paint(points, normals, occlusion, edge):
    c = paintbox.Coat(points, normals, occlusion, edge, SCALE)
    distances = np.stack([layer(points) for layer in LAYERS])
    distances[1:3] -= .0012
    layer = distances.argmin(0)
    q, z = mirrored(points), points[:, 2]
    flesh = c.skin((.42, .46, .31))
    back = smoothstep(.1, .7, normals[:, 2])[:, None] * smoothstep(.38, .62, fractal(points, 12, 3, 9))[:, None]
    flesh = flesh * (1 - .55 * back)
    pale = smoothstep(.0, -.6, normals[:, 2])[:, None] * (q[:, 0] < .24)[:, None]
    flesh = flesh * (1 - pale * .6) + vec(.60, .55, .33) * (.7 + .5 * c.broad) * pale * .6
    sac = smoothstep(.03, -.02, ellipsoid(q, (0, -.355, .515), (.125, .120, .095)))[:, None] * smoothstep(.58, .54, z)[:, None]
    glow = vec(.95, .55, .14) * (.55 + .75 * smoothstep(.3, .7, fractal(points, 15, 3, 5))[:, None])
    flesh = flesh * (1 - sac * .85) + glow * sac * .85
    inside = smoothstep(.024, .004, np.abs(z - .648))[:, None] * (points[:, 1] < -.33)[:, None]
    flesh = flesh * (1 - inside * .85) + vec(.22, .03, .03) * inside * .85
    rim = smoothstep(.020, .003, pus(points))[:, None]
    flesh = flesh * (1 - .7 * rim) + vec(.36, .08, .04) * .7 * rim
    look = unit((.55, -.80, .18)).astype(F)
    axis = (q - vec(.122, -.482, .765)) @ look / F(.0405)
    up = np.abs((q - vec(.122, -.482, .765))[:, 2] / F(.0405) - F(.18))
    eye = np.where(((axis > .55) & (up < .16))[:, None], vec(.04, .02, .01), np.where((axis > .45)[:, None], vec(1, .60, .10), vec(.80, .66, .30)))
    blister = vec(.88, .50, .12) * (.7 + .6 * smoothstep(.2, .9, normals[:, 2])[:, None])
    colour = paintbox.pick(layer, {0: flesh, 1: eye, 2: c.bone((.74, .64, .42)), 3: blister, 4: c.cloth((.13, .165, .23))})
    lit = np.maximum((layer == 3) * .8, np.maximum((layer == 1) * 1.0, sac[:, 0] * (layer == 0) * .6))
    colour = np.where((lit > .7)[:, None], colour, c.dirty(colour, .3, .12))
    spill = c.near((0, -.56, .62), (.16, .10, .07)) * .24 + smoothstep(.10, .03, z) * .10 + (layer == 4) * .02
    colour, wet = c.stain(colour, paintbox.BLOOD, np.where(lit > .5, -1, np.where(layer == 2, spill * .3, spill)))
    gloss = np.choose(layer, [.34, .95, .6, .85, .05]) * (.6 + .8 * c.middle[:, 0])
    keep = lit[:, None]
    return c.finish(colour) * (1 - keep) + colour * keep, np.maximum(gloss, wet[:, 0] * .6).astype(F)


PARTS = [Part("Body", body, paint, (-.62, -.68, -.01), (.62, .52, .86), 3800, cell=.0042,
              detail_areas=(((0, -.46, .68), .20, 1.6), (HAND.world(.08, 0, 0), .10, 1.3), (tuple(np.array(HAND.world(.08, 0, 0)) * [-1, 1, 1]), .10, 1.3)))]
CLIPS = make_clips(SKELETON, JOINTS["Hand"])
