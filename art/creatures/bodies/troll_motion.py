"""Clips of the troll: the giant arm leads, and the body follows."""
import numpy as np

from actor import Actor, add, states, step
from creature import Clip
from pose import shake, wave

RUN_TIME = .60                                  # right foot down at .2 s, left at .5 s
STANCE = dict(z=-.08, lean=6, side=4, nod=-8, yaw_l=18, yaw_r=20, foot_l=(.07, -.14, 0), foot_r=(.10, .14, 0), posture=(-6, 4),
              hand_l=(.50, -.36, -.34), elbow_l=(.6, .9, -.2), roll_l=30, curl_l=8, hand_r=(1.04, -.42, -.86), elbow_r=(.7, .8, -.1), roll_r=24, curl_r=14)
REST = STANCE | dict(x=0, y=0, tilt=0, roll=0, yaw=0, twist=0, look=0, tip=0, shrug_l=0, shrug_r=0, pitch_l=0, pitch_r=0, toe_l=0, toe_r=0, flex_r=5)


def make_clips(skeleton):
    actor = Actor(skeleton, STANCE)

    def idle(u):
        b = wave(u * 2)
        return actor.pose(dict(z=-.08 - .012 * b, lean=6 + 2.5 * b, x=.03 * wave(u), side=4 + 2 * wave(u), nod=-8 - 3 * b, look=12 * wave(u, .2), tip=6 * wave(u, .5),
                               shrug_r=3 + 4 * b, hand_r=(1.04 + .03 * b, -.42 + .06 * wave(u, .3), -.86 + .02 * b), curl_r=14 + 8 * wave(u, .6), hand_l=(.50, -.36, -.34 + .03 * b)))

    def gait(speed, seconds, duty, lift, lean, phase=0.0, backward=False):
        def pose(u):
            t, v, reach = (-u if backward else u) + phase, {}, speed * seconds * duty
            for s, shift in (("r", 0.0), ("l", .5)):
                back, up, pitch, toe = step(t + shift, reach, lift, duty, 36 if speed > 2 else 24, -12)
                v.update({"foot_" + s: (.06, back + .04, up), "pitch_" + s: pitch, "toe_" + s: toe, "yaw_" + s: 12})
            swing, fast = np.cos(2 * np.pi * t), min(speed / 2.5, 1.4)
            v.update(x=-.07 * wave(t, .04), z=-.12 + .05 * fast * np.cos(4 * np.pi * (t + .10)), roll=-5 * wave(t, .04), yaw=-8 * swing, lean=lean + 4 * wave(t * 2), side=4 + 5 * wave(t, .04),
                     twist=13 * swing * fast, nod=-lean - 4 * wave(t * 2, .2), hand_r=(1.02, -.44 + .40 * swing * fast, -.78 + .16 * fast * abs(swing)),
                     hand_l=(.46, -.34 - .24 * swing * fast, -.24), curl_r=26)
            return actor.pose(v)
        return pose

    roar = actor.keyed((0, REST), (.14, dict(lean=32, z=-.24, nod=4, hand_r=(.80, -.80, -.70), hand_l=(.30, -.44, -.30))),
                       (.28, dict(lean=-20, tilt=-6, y=.10, z=-.06, nod=-36, shrug_r=16, shrug_l=12, hand_r=(1.30, -.06, .20), elbow_r=(.2, 1, -.6), hand_l=(.66, .06, .06), elbow_l=(.2, 1, -.5), curl_r=0), "out"),
                       (.72, dict(lean=-24, nod=-40, hand_r=(1.32, -.02, .28))), (1, REST),
                       also=lambda u, v: add(v, look=7 * np.sin(u * 88) * (.26 < u < .74), z=.012 * np.sin(u * 120) * (.26 < u < .74)))
    wait = lambda u: actor.pose(dict(z=-.14 + .03 * wave(u * 2), lean=16 + 4 * wave(u * 2), side=4 + 5 * wave(u), x=.05 * wave(u), nod=-20, look=8 * wave(u, .2),
                                     hand_r=(.96, -.62 + .10 * wave(u * 2, .2), -.86 + .14 * max(wave(u * 2), 0)), curl_r=26 + 8 * wave(u * 2), hand_l=(.44, -.46, -.22 + .04 * wave(u * 2))))

    def smash(wind, hit, low):
        """Returns an attack in which the giant arm is raised and smashed down."""
        return actor.keyed((0, REST), (wind, dict(y=.10, z=-.04, tilt=-7, lean=-10, twist=-34, side=8, look=26, shrug_r=18, hand_r=(.86, .22, 1.06), elbow_r=(1, .4, 0), curl_r=30, hand_l=(.50, -.56, -.10))),
                           (wind + .07, dict(twist=-38, lean=-13)),
                           (hit, dict(y=-.20, z=low, tilt=12, lean=42, twist=28, side=-4, look=-14, nod=-32, shrug_r=-4, pitch_r=22, toe_r=-22, hand_r=(.44, -1.10, -.50), elbow_r=(1, .3, .2), hand_l=(.58, .06, -.20)), "in"),
                           (hit + .10, dict(lean=46, twist=30)), (hit + .22, dict(lean=38)), (1, REST), also=lambda u, v: add(v, z=-.04 * shake(u, hit, .25), nod=6 * shake(u, hit, .3)))

    # Beside him, where the player sees it from the front: only shots at this arm interrupt his charge.
    drawn = dict(z=-.30, lean=4, twist=10, hand_r=(1.24, -.08, .42), elbow_r=(.3, .8, -.7))
    charge = lambda u: actor.pose(drawn | dict(y=.12 + .01 * wave(u * 2), z=-.30 + .015 * wave(u * 4), tilt=-4, side=10, look=-6, nod=-10 + 3 * wave(u * 4), shrug_r=14 + 4 * wave(u * 4),
                                               foot_r=(.16, .30, 0), foot_l=(.12, -.28, 0), hand_r=(1.24 + .02 * wave(u * 8), -.08, .42 + .03 * wave(u * 4)), curl_r=36, hand_l=(.40, -.58, .04), curl_l=20))
    fail = actor.keyed((0, REST | drawn), (.14, dict(lean=-14, twist=-70, y=.20, hand_r=(1.20, .50, -.40), nod=14, look=40, tip=12), "out"),
                       (.36, dict(lean=44, twist=-10, side=-14, z=-.46, y=.10, hand_r=(1.00, -.50, -.74), hand_l=(-.20, -.50, -.10), nod=4, look=-20, curl_r=0)), (.70, dict(lean=40, z=-.42, tip=-8)), (1, REST))
    hits = (("HitLeft", actor.flinch(twist=26, y=.10, look=-20, lean=-6, nod=10, hand_l=(.60, .16, -.20), z=-.14), ("Left", "Head", "Ice")),
            ("HitRight", actor.flinch(twist=-30, y=.10, look=24, lean=0, nod=8, hand_r=(1.16, .20, -.76), z=-.16), ("Right", "Body", "Lightning")),
            ("ArmourBreak", actor.keyed((0, REST), (.12, dict(lean=40, z=-.26, nod=8), "out"), (.30, dict(lean=-18, tilt=-8, y=.20, nod=-30, hand_r=(1.28, .16, .0), hand_l=(.66, .06, 0), foot_r=(.12, .46, .08))),
                                        (.40, dict(foot_r=(.12, .52, 0))), (.70, dict(lean=22, z=-.24, tilt=0, foot_r=(.11, .30, .05))), (1, REST)), ("Fire",)))
    death = actor.keyed((0, REST), (.08, dict(lean=-12, y=.12, nod=12, tip=14, twist=-16, hand_r=(1.20, .10, -.40)), "out"),
                       (.30, dict(z=-.58, lean=30, y=.06, side=16, nod=0, tip=-10, twist=-10, hand_r=(1.0, -.50, -.80), hand_l=(.20, -.40, -.16), foot_l=(.08, .40, .03), foot_r=(.08, .48, .03), pitch_l=62, pitch_r=62, toe_l=-50, toe_r=-50), "in"),
                       (.36, dict(z=-.62, lean=38)), (.52, dict(z=-.60, lean=24, side=22, nod=-16)),
                       (.70, dict(z=-.93, y=-.24, x=-.10, tilt=74, roll=-10, lean=6, side=4, nod=-10, look=26, foot_l=(.14, .84, .09), foot_r=(.14, .92, .09), pitch_l=100, pitch_r=100, toe_l=-20, toe_r=-20, hand_r=(1.24, .06, .40), hand_l=(.60, -.04, -.10)), "in"),
                       (.74, dict(z=-.89, tilt=72)), (.79, dict(z=-.93, tilt=74)), (1, dict(look=32, curl_r=2)))
    feet = ((.20, "EmitRightFoot"), (.50, "EmitLeftFoot"))
    phase = -.20 / RUN_TIME
    return [Clip("Idle", idle, 2.8, True, states=("Troll.Idle",), type="Idle", rate=12),
            Clip("Move", gait(1.5, 1.3, .62, .14, 12), 1.3, True, ((.05, "EmitRightFoot"), (.7, "EmitLeftFoot")), ("Troll.Move",), "Move", notes={"speed": 1.5}, rate=15),
            Clip("Run", gait(4.5, RUN_TIME, .36, .26, 22, phase), RUN_TIME, True, feet, ("Troll.Run",), "Move", notes={"speed": 4.5}, rate=30),
            Clip("MoveBack", gait(4.5, RUN_TIME, .36, .22, 6, phase, True), RUN_TIME, True, feet, ("Troll.MoveBack",), "Move", notes={"speed": 4.5}, rate=30),
            Clip("Howl", roar, 2.6, False, ((.5, "Howl"),), ("Troll.Howl", "Troll.HowlBack")), Clip("WaitingToAttack", wait, 1.6, True, states=("Troll.WaitingToAttack",), rate=15),
            Clip("Attack", smash(.32, .52, -.32), 1.7, False, ((.52 * 1.7, "Attack"),), ("Troll.Attack",), "Attack"),
            Clip("Increase", charge, 1.0, True, ((0, "PlayEffectIncrease"),), ("Troll.Increase",)),
            Clip("PowHit", smash(.22, .42, -.46), 1.9, False, ((0, "StopEffectIncrease"), (.42 * 1.9, "PowHit")), ("Troll.PowHit",), "PowHit"),
            Clip("PowFail", fail, 1.8, False, ((0, "StopEffectIncrease"),), ("Troll.PowFail",)),
            *[Clip(name, motion, 1.7 if name == "ArmourBreak" else .75, False, states=states("Troll.Behit", *w), type="BeHit") for name, motion, w in hits],
            Clip("Dead", death, 3.4, False, ((1.05, "Thud"), (2.4, "Thud")), states("Troll.Dead"), type="Dead")]
