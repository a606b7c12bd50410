"""The dog: a starved guard dog with a collar, whose ribs and spine show through the skin."""
import numpy as np

import coat as paintbox
from creature import Part
from bodies.dog_motion import make_clips
from pose import QuadrupedRig
from shapes import F, capsule, carve, ellipsoid, fractal, join, mirrored, noise, smoothstep, sphere, vec
from skeleton import ROOT, Skeleton

SCALE = .9
TEXTURE = 1024
HALF_BUMP = True
THICKNESS = {"Spine2": .08, "Spine1": .06, "Spine": .05, "Pelvis": .05}

# ---- skeleton: short name -> (parent, moves with, joint) -----------------------------------------

CENTRE = {
    ROOT: (None, None, (0, .42, .70)), "Footsteps": (ROOT, ROOT, (0, 0, 0)), "Pelvis": (ROOT, ROOT, (0, .42, .70)),
    "Spine": ("Pelvis", "Pelvis", (0, .28, .72)), "Spine1": ("Spine", "Spine", (0, .08, .71)), "Spine2": ("Spine1", "Spine1", (0, -.14, .70)),
    "Neck": ("Spine2", "Spine2", (0, -.33, .76)), "Neck1": ("Neck", "Neck", (0, -.45, .85)), "Head": ("Neck1", "Neck1", (0, -.56, .92)),
    "HeadNub": ("Head", "Head", (0, -.86, .89)), "Jaw": ("Head", "Head", (0, -.62, .880)), "JawNub": ("Jaw", "Jaw", (0, -.82, .815)),
    "Tail": ("Pelvis", "Pelvis", (0, .55, .72)), "Tail1": ("Tail", "Tail", (0, .67, .63)), "TailNub": ("Tail1", "Tail1", (0, .78, .50))}
SIDE = {
    "Thigh": ("Spine", "Pelvis", (.105, .43, .64)), "Calf": ("Thigh", "Thigh", (.135, .30, .40)), "HorseLink": ("Calf", "Calf", (.130, .53, .25)),
    "Foot": ("HorseLink", "HorseLink", (.130, .47, .065)), "Toe0": ("Foot", "Foot", (.130, .39, .025)),
    "Clavicle": ("Neck", "Spine2", (.06, -.22, .80)), "UpperArm": ("Clavicle", "Clavicle", (.125, -.33, .60)),
    "Forearm": ("UpperArm", "UpperArm", (.145, -.20, .43)), "Hand": ("Forearm", "Forearm", (.145, -.235, .13)),
    "Finger0": ("Hand", "Hand", (.145, -.265, .045)), "Finger01": ("Finger0", "Finger0", (.145, -.32, .025)), "Finger0Nub": ("Finger01", "Finger01", (.145, -.37, .02))}


def make_skeleton():
    def full(name, side=""):
        return name if name in (None, ROOT) else f"{ROOT} {side + ' ' if name in SIDE else ''}{name}"
    bones = {full(n): (full(p), full(m), joint) for n, (p, m, joint) in CENTRE.items()}
    for side, out in (("L", 1), ("R", -1)):
        bones.update({full(n, side): (full(p, side), full(m, side), (out * x, y, z)) for n, (p, m, (x, y, z)) in SIDE.items()})
    return Skeleton(bones, rigid=("Footsteps",))


SKELETON = make_skeleton()
RIG = QuadrupedRig(SKELETON)


def chart_of_bone(bone):
    side = bone[:2] if bone[:2] in ("L ", "R ") else ""
    if bone in ("Head", "HeadNub"):
        return "head", (1, 0, 0), 1.7
    if "Jaw" in bone:
        return "jaw", (0, 0, -1), 1.5
    if side and "Clavicle" not in bone:
        return side + ("front" if bone[2:] in ("UpperArm", "Forearm", "Hand") or "Finger" in bone else "hind"), (1, 0, 0), .95
    return "trunk", (1, 0, 0), 1.05


# ---- body --------------------------------------------------------------------------------------

def paw(q, x, y):
    d = ellipsoid(q, (x, y, .038), (.042, .058, .034))
    for across, ahead in ((-.030, .030), (-.010, .048), (.012, .048), (.032, .030)):
        d = join(.010, d, capsule(q, (x + across * .8, y - ahead, .030), (x + across * 1.1, y - ahead - .028, .022), .0155, .013))
        d = join(.003, d, capsule(q, (x + across * 1.1, y - ahead - .030, .024), (x + across * 1.2, y - ahead - .062, .008), .0065, .0015))
    return d


def skin(p):
    q = mirrored(p)
    d = ellipsoid(q, (0, -.16, .665), (.158, .27, .190))
    d = join(.09, d, capsule(q, (0, .04, .700), (0, .34, .715), .105, .098))
    d = join(.06, d, ellipsoid(q, (.075, .43, .615), (.082, .135, .165)))
    d = join(.07, d, ellipsoid(q, (.085, -.28, .69), (.075, .12, .17)))                              # shoulder blade
    d = join(.08, d, capsule(q, (0, -.30, .755), (0, -.55, .905), .120, .078))
    d = join(.04, d, ellipsoid(q, (0, -.625, .930), (.082, .095, .070)))
    d = join(.025, d, ellipsoid(q, (.055, -.645, .900), (.035, .050, .045)))                          # jaw muscle
    d = join(.030, d, capsule(q, (.008, -.68, .925), (.012, -.845, .902), .046, .033))                # muzzle
    d = join(.012, d, ellipsoid(q, (0, -.872, .918), (.022, .018, .016)))                             # nose
    d = join(.012, d, capsule(q, (.030, -.715, .965), (.062, -.665, .975), .014, .012))               # brow
    d = carve(d, ellipsoid(q, (.052, -.722, .945), (.017, .022, .013)), .008)
    d = join(.020, d, capsule(q, (.030, -.615, .868), (.022, -.72, .838), .026, .020))                # lower jaw
    d = join(.012, d, capsule(q, (.022, -.72, .838), (.008, -.825, .812), .020, .016))
    ear = capsule(q, (.060, -.575, .985), (.098, -.525, 1.085), .030, .007, (1, 1.0, 1))
    d = join(.015, d, np.where(p[:, 0] > 0, ear, np.maximum(ear, p[:, 2] - F(1.030) - F(.02) * (noise(p, 60, 2) - F(.5)))))
    d = join(.05, d, capsule(q, (.120, -.33, .62), (.145, -.21, .44), .072, .050))
    d = join(.03, d, capsule(q, (.145, -.20, .43), (.145, -.235, .13), .043, .026))
    d = join(.02, d, capsule(q, (.145, -.235, .13), (.145, -.262, .05), .028, .028))
    d = join(.02, d, paw(q, .145, -.285))
    d = join(.05, d, capsule(q, (.105, .42, .62), (.135, .31, .41), .095, .052))
    d = join(.03, d, capsule(q, (.135, .30, .40), (.130, .52, .26), .047, .024))
    d = join(.02, d, capsule(q, (.130, .53, .25), (.130, .47, .06), .025, .023))
    d = join(.02, d, paw(q, .130, .425))
    d = join(.04, d, capsule(q, (0, .53, .73), (0, .67, .63), .034, .020))
    d = join(.02, d, capsule(q, (0, .67, .63), (0, .79, .49), .020, .008))
    wound = hole(p)
    bars = np.sin(q[:, 1] * F(92) + (p[:, 2] - F(.66)) * F(26))
    side = smoothstep(.04, .10, q[:, 0]) * smoothstep(-.38, -.30, p[:, 1]) * smoothstep(.16, .08, p[:, 1]) * smoothstep(.50, .56, p[:, 2])
    d = d - F(.0045) * bars * side * (1 + wound * F(1.3)) + F(.010) * wound * side
    return d + F(.0035) * (fractal(p, 40, 3, 3) - F(.5))


def hole(p):
    """Areas without skin: the left side, and a bite on the right thigh."""
    n = F(.5) * (noise(p, 16, 8) - F(.5))
    flank = 1 - np.sqrt(((p[:, 1] + F(.06)) / F(.19)) ** 2 + ((p[:, 2] - F(.68)) / F(.13)) ** 2) + n
    bite = 1 - np.sqrt(((p[:, 1] - F(.42)) / F(.10)) ** 2 + ((p[:, 2] - F(.60)) / F(.11)) ** 2) + n
    return smoothstep(0, .12, np.where(p[:, 0] > .02, flank, np.where(p[:, 0] < -.02, bite, 0)))


SPINES = [(y, z, size) for y, z, size in zip(np.linspace(-.36, .50, 12), (.90, .885, .875, .865, .845, .83, .82, .815, .815, .815, .81, .795),
                                             (.030, .048, .060, .062, .056, .050, .044, .042, .044, .046, .040, .028))]


def bones(p):
    """Vertebrae that stand out of the back."""
    return np.min([capsule(p, (0, y, z - .03), (0, y + size * .55, z + size), .017, .004) for y, z, size in SPINES], 0)


def eyes(p):
    return sphere(mirrored(p), (.049, -.718, .946), .0135)


def teeth(p):
    q = mirrored(p)
    d = np.full(len(p), 1, F)
    for i, y in enumerate(np.linspace(-.715, -.835, 6)):
        long = .020 + (.022 if i == 4 else 0) + .004 * (i % 2)
        x = .040 - .0040 * i
        d = np.minimum(d, capsule(q, (x, y, .895), (x, y - .004, .890 - long), .0078, .0016))
        z = .846 + .26 * (y + .715)
        d = np.minimum(d, capsule(q, (x * .72, y + .012, z), (x * .74, y + .008, z + long * .85 + .006), .0070, .0014))
    return d


def collar(p):
    """Studded leather and the iron ring."""
    axis = np.array([0, -.81, .58], F)
    q = p - vec(0, -.405, .815)
    along = q @ axis
    around = np.sqrt(np.maximum((q * q).sum(1) - along * along, 0))
    return np.maximum(np.abs(around - F(.113)) - F(.012), np.abs(along) - F(.021))


LAYERS = (skin, bones, eyes, teeth, collar)


def body(p):
    return np.min([layer(p) for layer in LAYERS], 0)


def paint(points, normals, occlusion, edge):
    c = paintbox.Coat(points, normals, occlusion, edge, SCALE)
    distances = np.stack([layer(points) for layer in LAYERS])
    distances[1:4] -= .0012
    layer = distances.argmin(0)
    q = mirrored(points)
    x, y, z = points.T
    hide = c.skin((.40, .41, .30))
    fur = smoothstep(.40, .60, fractal(points, 11, 3, 61) + smoothstep(.62, .80, z) * .26 - smoothstep(-.55, -.70, y) * .25 - .06)[:, None]
    hair = vec(.185, .150, .105) * (.45 + 1.2 * noise(points * vec(1, .3, 1), 150, 8)[:, None])
    hide = hide * (1 - fur * .88) + hair * fur * .88
    open_side = hole(points)[:, None]
    ribs = smoothstep(.1, .7, np.sin(q[:, 1] * 92 + (z - .66) * 26))[:, None] * (np.abs(y + .10) < .28)[:, None]
    meat = c.raw() * (1 - ribs) + c.bone() * ribs * .95
    hide = hide * (1 - open_side) + meat * open_side
    gum = ((y < -.69) & (z < .905) & (z > .82) & (np.abs(normals[:, 2]) > .25))[:, None] * smoothstep(.050, .030, q[:, 0])[:, None]
    hide = hide * (1 - gum) + vec(.22, .035, .035) * gum
    hide = np.where((y < -.855)[:, None] & (z > .90)[:, None], vec(.05, .04, .04), hide)
    socket = c.near((.052, -.722, .946), (.030, .034, .026))[:, None] + c.near((-.052, -.722, .946), (.030, .034, .026))[:, None]
    hide = hide * (1 - .8 * np.clip(socket, 0, 1))
    r = np.hypot(q[:, 1] + .729, z - .946)[:, None]
    eye = np.where(r < .0035, vec(.1, .02, .01), np.where(r < .010, vec(1, .66, .16), vec(.9, .80, .5)))
    strap = c.leather((.14, .05, .04)) * np.where((np.abs(np.sin(np.arctan2(x, z - .815) * 7)) > .93)[:, None], 3.6, 1)
    colour = paintbox.pick(layer, {0: hide, 1: c.bone(), 2: eye, 3: c.bone((.78, .70, .50)), 4: strap})
    colour = np.where((layer == 2)[:, None], colour, c.dirty(colour, .25, .22))
    spill = c.near((0, -.80, .85), (.08, .14, .07)) * .34 + c.near((0, -.52, .74), (.10, .14, .12)) * .22 + open_side[:, 0] * .10
    spill = spill + ((z < .10) & (y < 0)) * .18 + (layer == 1) * smoothstep(.04, 0, z - .80) * .1
    colour, wet = c.stain(colour, paintbox.BLOOD, np.where(layer == 2, -1, np.where(layer == 3, spill * .5, spill)))
    gloss = np.choose(layer, [.22, .35, .95, .6, .35]) * (.6 + .8 * c.middle[:, 0])
    gloss = np.maximum(gloss, np.maximum(wet, open_side)[:, 0] * (.4 + .5 * c.middle[:, 0]))
    return np.where((layer == 2)[:, None], colour, c.finish(colour)), gloss.astype(F)


PARTS = [Part("Body", body, paint, (-.24, -.95, -.01), (.24, .84, 1.13), 3700, cell=.0042,
              detail_areas=(((0, -.74, .90), .16, 2.1),))]
CLIPS = make_clips(SKELETON)
