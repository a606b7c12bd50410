"""Clips of the bat: the body moves with the beats of the wings, and their tips follow with a delay."""

from actor import sample, states
from creature import Clip
from pose import Pose, bend, wave

# flap: wings up (degrees); late: outer wing up; fold: drawn in; body pitch and so on as in Actor
STANCE = dict(x=0, y=0, z=0, tilt=0, roll=0, yaw=0, arch=0, nod=0, look=0, tip=0, jaw=6, legs=0, knees=0, flap_l=0, flap_r=0, late_l=0, late_r=0, fold_l=0, fold_r=0)


def pose(changes):
    p = {**STANCE, **changes}
    rotations = {"Bone001": bend(p["tilt"], p["roll"], p["yaw"]), "Jaw": bend(p["jaw"]), "Bone005": bend(p["nod"] * .5, p["tip"] * .5, p["look"] * .5),
            "Bone006": bend(p["nod"] * .5, p["tip"] * .5, p["look"] * .5)}
    for bone in ("Bone002", "Bone003", "Bone004"):
        rotations[bone] = bend(p["arch"] / 3)
    for first, out, s in ((16, 1, "l"), (29, -1, "r")):
        up, late, fold = p["flap_" + s], p["late_" + s], p["fold_" + s]
        for i, (a, b, c) in enumerate(((.35, 0, 0), (.65, 0, .45), (0, .30, -.95), (0, .45, 1.25), (0, .55, .5))):
            rotations["Bone%03d" % (first + i)] = bend(0, -out * (a * up + b * late), out * c * fold)
    for hip, knee in ((8, 9), (11, 12)):
        rotations["Bone%03d" % hip], rotations["Bone%03d" % knee] = bend(p["legs"]), bend(p["knees"])
    return Pose((p["x"], p["y"], p["z"]), rotations)


def strokes(u, amount=1.0, times=1):
    """Returns the values of the wings in a regular beat: fast and spread downwards, folded upwards."""
    beat = wave(u * times, .25)
    fold = 12 + 14 * wave(u * times, -.02)
    return dict(flap_l=(8 + 42 * beat) * amount, flap_r=(8 + 42 * beat) * amount, late_l=-34 * wave(u * times, .02) * amount, late_r=-34 * wave(u * times, .02) * amount,
                fold_l=fold, fold_r=fold, z=-.07 * wave(u * times, .16) * amount)


def keyed(*frames, beat=0.0, times=2):
    def at(u):
        values = sample(frames, STANCE, u)
        if beat:
            for name, change in strokes(u, beat, times).items():
                values[name] = values[name] + change
        return pose(values)
    return at


def make_clips():
    def hover(u):
        return pose(strokes(u, .85, 2) | dict(tilt=-26 + 3 * wave(u * 2, .3), nod=18 + 3 * wave(u * 2), look=10 * wave(u), tip=5 * wave(u, .3), jaw=8 + 5 * wave(u * 2), legs=-24 + 8 * wave(u * 2, .4), knees=-14))

    def fly(u):
        return pose(strokes(u) | dict(tilt=4 + 3 * wave(u, .3), nod=-4 - 3 * wave(u, .3), jaw=5 + 3 * wave(u), legs=6 * wave(u, .5), knees=6 + 6 * wave(u, .3)))

    hang = dict(tilt=-26, nod=18, legs=-24, knees=-14, y=0, z=0, flap_l=0, flap_r=0, fold_l=0, fold_r=0, late_l=0, late_r=0, jaw=8, look=0, tip=0, roll=0)
    bite = keyed((0, hang), (.28, hang | dict(tilt=-52, y=.16, z=.16, flap_l=38, flap_r=38, nod=30, jaw=34, legs=-50, knees=-30)),
                 (.46, hang | dict(tilt=10, y=-.50, z=-.10, flap_l=-34, flap_r=-34, fold_l=36, fold_r=36, late_l=-16, late_r=-16, nod=-22, jaw=30, legs=-80, knees=-40), "in"),
                 (.51, dict(jaw=-2)), (.62, dict(y=-.42, z=-.04, look=20, tip=16, jaw=0)), (.78, dict(tilt=-40, y=-.10, look=0, tip=0, flap_l=30, flap_r=30, fold_l=6, fold_r=6)), (1, hang))

    def hit(side):
        return keyed((0, hang), (.16, hang | dict(roll=-26 * side, z=-.16, y=.14, x=-.10 * side, look=30 * side, jaw=30, flap_l=30, flap_r=30, fold_l=30 + 24 * side, fold_r=30 - 24 * side, legs=10), "out"),
                     (.5, hang | dict(roll=12 * side, z=-.08, y=.08)), (1, hang | dict(x=0)), beat=.5, times=2)

    death = keyed((0, hang), (.10, hang | dict(tilt=-60, z=.06, y=.12, jaw=36, nod=-20, flap_l=50, flap_r=40, late_l=30, late_r=30), "out"),
                 (.34, dict(tilt=-10, roll=70, yaw=60, z=-.30, flap_l=60, flap_r=66, fold_l=50, fold_r=44, late_l=50, late_r=44, legs=20)),
                 (.62, dict(tilt=24, roll=150, yaw=150, z=-.80, flap_l=66, flap_r=70, fold_l=64, fold_r=60)),
                 (.80, dict(tilt=8, roll=180, yaw=190, z=-1.15, flap_l=-4, flap_r=-6, late_l=-6, late_r=-8, fold_l=34, fold_r=26, legs=-20, knees=-40, nod=10), "in"),
                 (.86, dict(z=-1.10, flap_l=8, flap_r=6)), (.92, dict(z=-1.15, flap_l=-6, flap_r=-8)), (1, dict(jaw=26, look=20)))
    return [Clip("Idle", hover, 1.30, True, states=("Desmodus.Idle",), type="Idle", rate=24),
            Clip("Move", fly, .60, True, states=("Desmodus.Move",), type="Move", notes={"speed": 3}, rate=30),
            Clip("Attack", bite, 1.1, False, ((.50 * 1.1, "Attack"),), ("Desmodus.Attack",), "Attack", 24),
            Clip("HitLeft", hit(1), .6, False, states=states("BeHitCC", "Left", "Head", "BodyUpper", "Ice"), type="BeHit", rate=24),
            Clip("HitRight", hit(-1), .6, False, states=states("BeHitCC", "Right", "BodyBelow", "Fire", "Lightning"), type="BeHit", rate=24),
            Clip("Dead", death, 1.4, False, ((1.12, "Thud"),), states("DeadCC"), "Dead", 24)]
