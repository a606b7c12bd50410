"""Clips of the dog: low and tense, with sudden attacks."""
import numpy as np

from actor import add, sample, states
from creature import Clip
from pose import Foot, Pose, bend, shake, wave

REACH, DUTY, GALLOP = .62, .34, .50             # metres that a paw moves back on the ground, fraction of the cycle on the ground, seconds per cycle
RUN_SPEED = REACH / (DUTY * GALLOP)

# arch: bend of the spine, positive is down; neck, head: down; jaw: open; tail: up; paws relative to the rest position (outward, back, up)
STANCE = dict(x=0, y=0, z=-.03, pitch=0, roll=0, yaw=0, arch=0, sway=0, neck=14, head=-12, look=0, tip=0, jaw=4, tail=-6, wag=0)
LEGS = ("FL", "FR", "HL", "HR")
for leg in LEGS:
    STANCE.update({leg: (0, 0, 0), leg + "_pitch": 0, leg + "_link": 0})
STANCE.update(FL=(.02, -.05, 0), FR=(.02, .05, 0), HL=(.02, .06, 0), HR=(.02, -.05, 0))


def make_clips(skeleton):
    ball = {leg: skeleton.joint[skeleton.full(leg[1] + (" Finger0" if leg[0] == "F" else " Toe0"))] for leg in LEGS}

    def pose(changes):
        p = {**STANCE, **changes}
        rotations = {"Bip001": bend(p["pitch"], p["roll"], p["yaw"]), "Neck": bend(p["neck"] * .6, p["tip"] * .3, p["look"] * .35),
                "Neck1": bend(p["neck"] * .4, 0, p["look"] * .3), "Head": bend(p["head"], p["tip"] * .7, p["look"] * .35),
                "Jaw": bend(p["jaw"]), "Tail": bend(-p["tail"], 0, p["wag"]), "Tail1": bend(-p["tail"] * .7, 0, p["wag"])}
        for bone in ("Spine", "Spine1", "Spine2"):
            rotations[bone] = bend(p["arch"] / 3, 0, p["sway"] / 3)
        feet = {leg: Foot(ball[leg] + np.array(p[leg]) * [1 if leg[1] == "L" else -1, 1, 1], p[leg + "_pitch"], 0, p[leg + "_link"]) for leg in LEGS}
        return Pose((p["x"], p["y"], p["z"]), rotations, feet)

    def keyed(*frames, also=None):
        def at(u):
            values = sample(frames, STANCE, u)
            if also:
                also(u, values)
            return pose(values)
        return at

    def idle(u):
        pant, slow = wave(u * 5), wave(u)
        return pose(dict(z=-.03 - .006 * wave(u * 2.0), x=.012 * slow, arch=2 * wave(u * 2, .2), sway=4 * slow, neck=20 + 3 * wave(u, .2), head=-16 + 2 * pant,
                         look=10 * wave(u, .3), jaw=6 + 5 * pant, tail=-8, wag=9 * wave(u * 2), tip=5 * wave(u, .55)))

    def gallop(u):
        values = dict(z=-.05 + .055 * wave(u, .78), y=.02 * wave(u, .2), pitch=7 * wave(u, .52), arch=15 * wave(u, .10), neck=6 - 10 * wave(u, .55),
                      head=-10 + 7 * wave(u, .55), jaw=10 + 5 * wave(u), tail=22 + 10 * wave(u, .4), wag=4 * wave(u))
        for leg, shift, centre in (("HL", .0, -.02), ("HR", .10, -.02), ("FL", .50, -.04), ("FR", .62, -.04)):
            q = (u + shift) % 1.0
            if q < DUTY:
                s = q / DUTY
                values[leg] = (0, centre - REACH / 2 + REACH * s, 0)
                values[leg + "_pitch"], values[leg + "_link"] = 30 * max(s - .6, 0) / .4, -14 + 44 * s
            else:
                s = (q - DUTY) / (1 - DUTY)
                e = s * s * (3 - 2 * s)
                values[leg] = (0, centre + REACH / 2 - REACH * e, .17 * np.sin(np.pi * s))
                values[leg + "_pitch"], values[leg + "_link"] = 30 + 55 * np.sin(np.pi * min(s * 1.25, 1)) - 30 * e, 30 - 44 * e + (18 if leg[0] == "H" else 46) * np.sin(np.pi * s)
        return pose(values)

    lunge = keyed(                                                                # crouch, spring up with the jaws open, snap, drop back
        (0, STANCE),
        (.22, dict(z=-.15, y=.12, pitch=-5, arch=10, neck=30, head=-26, jaw=4, tail=10)),
        (.40, dict(z=.12, y=-.22, pitch=-32, arch=-10, neck=-8, head=6, jaw=34, tail=26, FL=(.02, -.42, .48), FR=(.02, -.34, .40), FL_link=-50, FR_link=-40,
                   FL_pitch=-30, FR_pitch=-20, HL=(.03, .10, 0), HR=(.03, .06, 0), HL_link=24, HR_link=24), "in"),
        (.47, dict(y=-.26, jaw=-4, head=18, neck=2)),
        (.56, dict(head=8, look=26, tip=20, jaw=-4, z=.08)),
        (.64, dict(look=-24, tip=-18, z=.02, pitch=-20)),
        (.80, dict(z=-.10, y=-.02, pitch=2, arch=6, look=0, tip=0, FL=(.02, -.10, 0), FR=(.02, 0, 0), FL_link=0, FR_link=0, FL_pitch=0, FR_pitch=0, neck=22, head=-14, jaw=10), "in"),
        (1, STANCE | dict(look=0, tip=0)))

    def flinch(**peak):
        start = {n: STANCE[n] for n in peak}
        return keyed((0, start), (.20, peak, "out"), (.5, {n: np.asarray(start[n], float) * .5 + np.asarray(peak[n], float) * .5 for n in peak}), (1, start),
                     also=lambda u, v: add(v, tip=8 * shake(u, .1, .5, 3)))

    hits = dict(HitHead=(flinch(neck=-22, head=-20, look=34, z=-.08, y=.10, pitch=-6, jaw=26), ("Head",)),
                HitBody=(flinch(z=-.13, arch=20, sway=14, roll=8, neck=26, jaw=22, tail=-26), ("Body", "Fire", "Ice", "Lightning")),
                HitLeft=(flinch(z=-.10, roll=-16, x=-.06, sway=-18, look=30, jaw=22, FL=(-.02, .02, .10)), ("Left",)),
                HitRight=(flinch(z=-.10, roll=16, x=.06, sway=18, look=-30, jaw=22, FR=(-.02, -.02, .10)), ("Right",)))

    death = keyed(                                                                 # legs fold, rolls on its side, kicks out
        (0, STANCE),
        (.16, dict(z=-.06, pitch=-8, neck=-20, head=-20, jaw=30, roll=-6), "out"),
        (.40, dict(z=-.36, x=-.06, pitch=6, roll=-40, neck=20, head=10, jaw=14, arch=12, FL=(.10, -.16, .06), FR=(-.06, -.10, .02), HL=(.10, -.10, .06), HR=(-.06, -.06, .02)), "in"),
        (.58, dict(z=-.55, x=-.16, roll=-86, pitch=0, arch=8, neck=4, head=0, look=0, FL=(.40, -.14, .28), FR=(-.46, -.06, .05), HL=(.40, -.12, .26), HR=(-.46, -.02, .05),
                   FL_pitch=20, HL_pitch=30), "in"),
        (.64, dict(z=-.53, neck=-10)),
        (.70, dict(z=-.55, neck=2, jaw=20, HL=(.44, .04, .24))),
        (.80, dict(HL=(.42, -.10, .24), FL=(.44, -.20, .22))),
        (1, dict(jaw=24, tail=-20, FL=(.42, -.14, .20), HL=(.42, -.04, .20))))

    return [Clip("Idle", idle, 2.4, True, states=("Dog.Idle",), type="Idle", rate=15),
            Clip("Move", gallop, GALLOP, True, states=("Dog.Move",), type="Move", notes={"speed": round(RUN_SPEED, 2)}, rate=36),
            Clip("Attack", lunge, 1.0, False, ((.46, "Attack"),), ("Dog.Attack",), "Attack", 24),
            *[Clip(name, motion, .55, False, states=states("BeHitDog", *parts), type="BeHit") for name, (motion, parts) in hits.items()],
            Clip("Dead", death, 1.4, False, states=states("DeadDog"), type="Dead")]
