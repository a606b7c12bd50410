"""Body parts in human size and local space, which shapes.Frame positions and scales.

Head: origin at the top of the neck, -y forward, z up. Hand: origin at the wrist, x along the fingers, y to the thumb,
z out of the back of the hand. Boot: origin on the ground below the ankle, -y forward.
"""
import numpy as np

from shapes import F, capsule, carve, ellipsoid, join, mirrored, sphere

EYE = (.0315, -.0780, .088)
MOUTH = (.004, -.108, .003)
FINGERS = ((.036, .072), (.0125, .082), (-.0115, .076), (-.035, .060))   # offset to the thumb side, length


def head(points, jaw=1.0, brow=1.0, nose=1.0, fat=0.0, mouth=(1.0, 1.0), ears=True):
    """A starved head. `jaw`, `brow` and `nose` are size factors, `fat` fills cheeks and chin, `mouth` is width and height."""
    q = mirrored(points)
    wide = .012 * (jaw - 1)
    d = ellipsoid(q, (0, .014, .116), (.077, .098, .097))
    d = join(.035, d, ellipsoid(q, (0, -.040, .068), (.060 + wide, .056, .078)))
    d = join(.020, d, capsule(q, (.054 + wide, .004, .040), (.020 + wide, -.074 - wide * .6, -.012 - wide), .020 * jaw, .021 * jaw))
    d = join(.020, d, sphere(q, (0, -.082 - wide, -.018 - wide), .019 * jaw))
    d = join(.014, d, capsule(q, (.010, -.097 - .010 * (brow - 1), .105 + .014 * (brow - 1)),
                              (.054, -.070 - .008 * (brow - 1), .117 + .012 * (brow - 1)), .0135 * brow, .010 * brow))
    d = join(.014, d, capsule(q, (.034, -.082, .062), (.064, -.042, .072), .0135, .012))
    if fat:
        d = join(.03, d, ellipsoid(q, (.050, -.045, .030), (.045 * fat, .050 * fat, .050 * fat)))
        d = join(.03, d, ellipsoid(q, (0, -.045, -.035), (.075 * fat, .060 * fat, .045 * fat)))
    else:
        d = carve(d, sphere(q, (.068, -.068, .022), .021), .024)
    d = carve(d, ellipsoid(q, (.033, -.099, .090), (.020, .020, .015)), .012)
    d = join(.008, d, capsule(q, (0, -.096, .094), (0, -.118 * nose ** .15, .053), .0075, .0115 * nose),
             sphere(q, (.011 * nose, -.106, .048), .0085 * nose))
    upper = np.maximum(sphere(q, (.0315, -.0775, .088), .0168), (.0905 + .30 * (q[:, 0] - .0315) - q[:, 2]) * F(.9))
    lower = np.maximum(sphere(q, (.0315, -.0775, .088), .0162), q[:, 2] - F(.080))
    d = join(.003, d, upper, lower)
    d = carve(d, ellipsoid(points, MOUTH, (.029 * mouth[0], .036, .0215 * mouth[1])), .008)
    if ears:
        d = join(.006, d, ellipsoid(q, (.079, .010, .076), (.010, .019, .031)))
    return d


def eyes(points):
    return sphere(mirrored(points), EYE, .0142)


def teeth(points, mouth=(1.0, 1.0), ragged=1.0, size=1.0):
    """Two rings of uneven teeth inside the mouth."""
    x, y, z = points.T
    ring = np.abs(np.hypot(x * F(1.05 / mouth[0]), y + F(.060)) - F(.0325)) - F(.0035 * size)
    tooth = np.floor(np.arctan2(x, -(y + .060)) * 6.0 + .5)
    uneven = (np.sin(tooth * 12.9) * .0022 * ragged).astype(F)
    upper = np.maximum(ring, np.abs(z - F(.022 * mouth[1])) - F(.0055 * size) - uneven)
    lower = np.maximum(ring, np.abs(z + F(.014 * mouth[1])) - F(.0045 * size) + uneven)
    return np.maximum(np.minimum(upper, lower), y + F(.066))


def finger_joints(offset, size, curl):
    """Returns knuckle, two joints and tip of a finger; `curl` is the bend of the first joint in radians."""
    joints = [np.array([.088, offset, 0.0])]
    angle, spread = 0.0, offset * .35
    for fraction, bend in ((.44, 1.0), (.32, .9), (.24, .6)):
        angle += curl * bend
        joints.append(joints[-1] + size * fraction * np.array([np.cos(angle), spread, -np.sin(angle)]))
    return joints


THUMB = ((.025, .022, -.006), (.058, .056, -.016), (.078, .062, -.028), (.094, .066, -.042))


def hand(points, curl=.35, thick=1.0, claw=0.0):
    """A hand. `thick` is a factor for the thickness of fingers and palm, `claw` the length of pointed nails."""
    d = capsule(points, (0, 0, 0), (.03, 0, 0), .027 * thick, .029 * thick)
    d = join(.02, d, capsule(points, (.045, .020, 0), (.085, .024, 0), .019 * thick, .017 * thick),
             capsule(points, (.045, -.018, 0), (.082, -.024, 0), .019 * thick, .016 * thick))
    chains = [finger_joints(offset, size, curl) for offset, size in FINGERS] + [[np.array(j) for j in THUMB]]
    for chain in chains:
        radii = np.array([.0128, .0116, .0104, .0082]) * thick
        if chain is chains[-1]:
            radii = radii * 1.18
        finger = join(.005, *[capsule(points, a, b, ra, rb) for a, b, ra, rb in zip(chain, chain[1:], radii, radii[1:])])
        if claw:
            tip = chain[-1]
            along = (tip - chain[-2]) / np.linalg.norm(tip - chain[-2])
            finger = join(.002, finger, capsule(points, tip, tip + (along + np.array([0, 0, -.35])) * claw, .0062 * thick, .0012))
        d = join(.008, d, finger)
    return d


def hand_joints(curl=.35):
    """Returns the positions of the finger bones of the human skeleton."""
    middle_finger = finger_joints(0.0, .078, curl)
    return {"Finger0": THUMB[0], "Finger01": THUMB[1], "Finger02": THUMB[2], "Finger0Nub": THUMB[3],
            "Finger1": middle_finger[0], "Finger11": middle_finger[1], "Finger12": middle_finger[2], "Finger1Nub": middle_finger[3]}


def boot(points, shaft=.135):
    d = join(.03, capsule(points, (0, .010, .055), (.010, -.133, .036), .046, .042),
             capsule(points, (0, .004, .06), (0, .002, shaft), .050, .052))
    sole = np.maximum(capsule(points, (0, .012, .03), (.012, -.140, .03), .052, .048), np.abs(points[:, 2] - F(.014)) - F(.014))
    return np.minimum(np.maximum(d, F(.012) - points[:, 2]), sole)
