"""The animation sets of the human zombies: the clip for each state of the game."""
from dataclasses import replace

import attacks
import crawling
import deaths
import entries
import hits
import specials
import tumbles
from gaits import GAITS, HANG, walk
from stances import CEILING, CRAWL, HIDING, SCIENTIST, SHIELD, STAND

PARTS = list(hits.PARTS)
SHORT_PARTS = {"Head": "Head", "Body": "BodyUpper", "LeftArm": "LeftArmUpper", "RightArm": "RightArmUpper", "LeftLeg": "LeftLegUpper",
               "RightLeg": "RightLegUpper"}
ELEMENTS = ["Fire", "Ice", "Lightning", "OnFire1", "OnFire2", "OnFire3"]


def walk_set():
    s = STAND
    clips = {
        "Normal.Idle": specials.idle(s, 3.2, seed=2),
        "Normal.JumpBegin": specials.jump_begin(s), "Normal.JumpEnd": specials.jump_end(s),
        "Normal.Throw": specials.throw(s), "Normal.Buff": specials.howl(s),
        "Normal.ClimbUp": entries.climb_up(s), "Normal.ClimbDown": specials.climb_down(s), "Normal.Waiting": specials.waiting(s),
        "Normal.BeforeCrawl": tumbles.lose_leg(s, CRAWL), "Normal.CrawlIdle": specials.idle(CRAWL, 2.6, seed=5,
                                        shows="lies propped on its hands")}
    clips.update({name: walk(gait) for name, gait in GAITS.items()})
    clips.update(attacks.walk_set(s))
    clips.update(hits.all_hits(s, "BeHit"))
    clips.update({f"BeHit.Thrown{name}": hits.heavy_hit(s, part) for name, part in SHORT_PARTS.items()})
    heads_and_chests = [f"{part}{n}" for part in ("Head", "BodyUpper") for n in (1, 2, 3)]
    clips.update(deaths.simulate_deaths(s, {f"Dead.{row}": row for row in heads_and_chests + PARTS[2:] + ELEMENTS + ["SpecState"]}))
    clips.update(entries.walk_set(s))
    clips.update(tumbles.walk_set(s))
    return clips


def crawl_set():
    s = CRAWL
    return {
        "Crawl.Idle": specials.idle(s, 2.6, seed=5, shows="lies propped on its hands"),
        "Crawl.Move": crawling.drag(s),
        "CrawlAttack.LeftHand": crawling.floor_strike(s, True), "CrawlAttack.RightHand": crawling.floor_strike(s, False),
        **hits.all_hits(s, "BeHitCrawl", prone=True),
        **deaths.simulate_deaths(s, {f"DeadCrawl.{row}": row for row in PARTS + ELEMENTS}, deaths.PRONE, prone=True)}


def shield_set():
    s = SHIELD
    carry = replace(GAITS["Move.MoveWalk3"], speed=.95, cycle=1.12, crouch=.06, lean=(7, 20), head=(-24, 4, -6), loll=3,
                    chest_yaw=5, sway=.03, turned=17, eyes=.9, shows="walks crouched behind the shield",
                    left_hand=(.27, -.22, -.31), left_swing=(.02, .08, .03), left_elbow=(.4, .9, -.2), left_palm=(48, 8, 30),
                    right_hand=s["R hand"], right_swing=(.008, .012, .014), right_elbow=s["R elbow"], right_palm=s["R palm"],
                    arm_spring=(4., .6))
    standing = {**{part: part for part in PARTS + ELEMENTS}, "Head": "Head2", "BodyUpper": "BodyUpper1"}
    return {
        "BringShield.Idle": specials.idle(s, 3.0, seed=6, shows="waits behind the shield"),
        "BringShield.Move": walk(carry), "BringShield.Attack": specials.shield_attack(s),
        "BringShield.BeforeCrawl": tumbles.lose_leg(s, CRAWL),
        "BringShield.NormalIde": specials.idle(STAND, 3.2, seed=2), "BringShield.CrawlIde": specials.idle(CRAWL, 2.6, seed=5,
                                        shows="lies propped on its hands"),
        **hits.all_hits(s, "BeHitBS"), "BeHitBS.Shield": specials.shield_hit(s),
        **deaths.simulate_deaths(s, {f"DeadBS.{part}": row for part, row in standing.items()})}


def ceiling_set():
    s = CEILING
    return {
        "CrawlCeiling.Idle": specials.idle(s, 2.4, seed=7, shows="clings to the surface, watches"),
        "CrawlCeiling.Move": crawling.spider(s), "CrawlCeiling.Attack": crawling.pounce_strike(s),
        **hits.all_hits(s, "BeHitCC", prone=True),
        **deaths.simulate_deaths(s, {f"DeadCC.{row}": row for row in PARTS + ELEMENTS}, deaths.ON_CEILING, prone=True)}


def scientist_set():
    s = SCIENTIST
    arms = dict(left_hand=(.16, -.32, -.16), left_swing=(.01, .02, .02), left_elbow=(.6, .8, -.5), left_palm=(20, 14, 38),
                head=(-18, -11, 0), loll=4, arm_spring=(3., .5))
    gaits = {
        "Move.MoveWalk1": replace(GAITS["Move.MoveWalk2"], speed=.80, cycle=1.2, lean=(3, 18), **{**HANG, **arms},
                                  right_swing=(.02, .10, .03), shows="walks stiffly, one hand before the chest"),
        "Move.MoveWalkFast1": replace(GAITS["Move.MoveWalkFast1"], speed=1.5, cycle=.94, lean=(6, 18), **arms,
                                      shows="hurries with short stiff steps"),
        "Move.MoveRun1": replace(GAITS["Move.MoveRun2"], speed=2.6, cycle=.68, **{**arms, "head": (-30, -6, 0)},
                                 shows="runs, the left hand guards the chest")}
    return {
        "Normal.Idle": specials.idle(s, 3.0, seed=8, shows="stands crooked, mutters"),
        **{name: walk(gait) for name, gait in gaits.items()},
        "Attack": specials.flask(s),
        **{f"BeHit.{name}": hits.light_hit(s, part) for name, part in SHORT_PARTS.items()},
        "BeHit.Fire": hits.fire(s), "BeHit.Ice": hits.ice(s), "BeHit.Lightning": hits.lightning(s),
        "BeHit.OnFire1": hits.burning(s, 1),
        **deaths.simulate_deaths(s, {"Dead": "Burst", "Dead.SpecState": "SpecState"}),
        "Appear.ClimbUp": entries.climb_up(s)}


def people_set():
    s = HIDING
    return {"Hide": specials.idle(s, 2.4, seed=9, strength=1.6, shows="one of the living crouches, arms over the head, and trembles"),
            "Hurt": hits.hit(s, "BodyUpper", .8), **deaths.simulate_deaths(s, {"Dead": "SpecState"})}


SETS = {"Walk": walk_set, "Crawl": crawl_set, "BringShield": shield_set, "Scientist": scientist_set, "CrawlCeiling": ceiling_set, "People": people_set}
