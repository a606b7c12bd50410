"""The stance of each kind of zombie; every clip of a set starts and ends in its stance."""
from rig import BALL


def feet(left_ahead, right_ahead, left_out=.03, right_out=.03, left_yaw=8, right_yaw=-12):
    return {"L foot": (BALL[0] + left_out, BALL[1] - left_ahead, BALL[2]), "L foot turn": (0, 0, left_yaw),
            "R foot": (-BALL[0] - right_out, BALL[1] - right_ahead, BALL[2]), "R foot turn": (0, 0, right_yaw)}


STAND = {  # hunched, the head tilted, the right arm half raised
    "hips": (.012, .010, -.040), "hips turn": (4, 0, 3), "spine": (23, -3, -5), "neck": (2, 0, 2), "head": (-20, 9, 3),
    "L clavicle": (-3, 6), "R clavicle": (5, 8),
    "L hand": (.265, -.17, -.37), "L elbow": (.3, .9, -.1), "L palm": (42, 6, 16),
    "R hand": (.235, -.27, -.27), "R elbow": (.4, .9, -.25), "R palm": (58, 20, 30),
    "hand spring": (2.6, .5), **feet(.06, -.09)}

CRAWL = {  # on the belly, propped on both hands, the legs limp
    "hips": (0, .16, -.825), "hips turn": (80, 0, 0), "spine": (-34, 2, 4), "neck": (-16, 0, 0), "head": (-24, 8, 4),
    "L clavicle": (14, 14), "R clavicle": (14, 14),
    "L elbow": (1, .4, .3), "R elbow": (1, .4, .3), "L palm": (40, 0, 10), "R palm": (40, 0, 10),
    "L grip": 1, "R grip": 1, "L hold": (.30, -.50, .035), "R hold": (-.27, -.38, .035), "L hold palm": (14, 6),
    "R hold palm": (-16, 6),
    "L foot": (.17, 1.10, .045), "R foot": (-.15, 1.02, .045), "L foot turn": (152, 0, 14), "R foot turn": (148, 0, -20),
    "L knee": (1.5, 0, .9), "R knee": (-1.5, 0, .9)}

CLAW_TIPS = .10  # height of the wrists when the long claws stand on their tips
CEILING = {  # like a spider: belly to the surface, knees and elbows out
    "hips": (0, .30, -.69), "hips turn": (80, 0, 0), "spine": (-6, 0, 0), "neck": (-32, 0, 0), "head": (-30, 6, 0),
    "L clavicle": (10, 18), "R clavicle": (10, 18), "L elbow": (1, .9, 0), "R elbow": (1, .9, 0), "L palm": (30, 0, 8),
    "R palm": (30, 0, 8),
    "L grip": 1, "R grip": 1, "L hold": (.40, -.52, CLAW_TIPS), "R hold": (-.38, -.40, CLAW_TIPS), "L hold palm": (10, 4),
    "R hold palm": (-10, 4),
    "L foot": (.40, .34, .03), "R foot": (-.42, .46, .03), "L foot turn": (48, 0, 34), "R foot turn": (48, 0, -34), "L toe": -46,
    "R toe": -46,
    "L knee": (1.5, -.2, 1.7), "R knee": (-1.5, -.2, 1.7)}

SHIELD = {  # crouched behind the shield in the right hand, the left hand ready
    "hips": (-.005, .020, -.070), "hips turn": (7, 0, 10), "spine": (22, 0, 8), "neck": (0, 0, -8), "head": (-22, 4, -8),
    "L clavicle": (2, 4), "R clavicle": (6, 20),
    "L hand": (.27, -.20, -.32), "L elbow": (.4, .9, -.2), "L palm": (48, 8, 30),
    "R hand": (.06, -.42, -.02), "R elbow": (1, .3, -.7), "R palm": (-59, -20, 80),
    "hand spring": (4.5, .6), **feet(.11, -.12, right_yaw=-20)}

HIDING = {  # a bystander: crouched low, both arms over the head
    "hips": (0, .10, -.40), "hips turn": (26, 0, 4), "spine": (52, 2, 0), "neck": (10, 0, 0), "head": (14, 6, 0),
    "L clavicle": (20, 12), "R clavicle": (20, 12),
    "L hand": (.02, -.12, .26), "L elbow": (1, -.6, .1), "L palm": (20, -60, 40),
    "R hand": (.00, -.10, .27), "R elbow": (1, -.6, .1), "R palm": (20, -60, 40),
    "hand spring": (4., .6), **feet(.10, -.06)}

SCIENTIST = {  # upright and crooked, the left hand in front of the chest, next to the flask
    "hips": (.008, .006, -.030), "hips turn": (2, 0, -4), "spine": (17, 4, 3), "neck": (8, 0, 0), "head": (-20, -11, 0),
    "L clavicle": (9, 8), "R clavicle": (-2, 4),
    "L hand": (.15, -.32, -.16), "L elbow": (.6, .8, -.5), "L palm": (20, 14, 38),
    "R hand": (.25, -.16, -.39), "R elbow": (.35, .9, -.15), "R palm": (45, 8, 22),
    "hand spring": (3., .5), **feet(-.02, .04, right_yaw=-8, left_yaw=14)}
