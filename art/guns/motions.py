"""The clip set of a gun from a few numbers: idle, shots, reload by kind of magazine, raise, lower, scope.

Weapon offsets are (x, y, z millimetres, pitch, yaw, roll degrees): x right, y up, z towards the player;
pitch lifts the muzzle, yaw turns it left, roll tips the top to the left.
Part offsets are (forward, up, right millimetres, pitch, yaw, roll).
"""
import numpy as np

from clips import Motion
from timeline import jolt, track

A = np.array
wave = lambda t, period, phase=0.: np.sin(2 * np.pi * (t / period + phase))


def keyed(keys):
    return lambda t: track(keys, t)


def added(*functions):
    return lambda t: sum(f(t) for f in functions)


def impacts(*items):
    """Returns the sum of short impacts; items: (time, offsets)."""
    return lambda t: sum(jolt(t, start, amount) for start, amount in items)


def breathing(length, size=1.):
    return lambda t: size * A([.9 * wave(t, length, .1), 2.1 * wave(t, length), .8 * wave(t, length, .3), .28 * wave(t, length, -.12), .14 * wave(t, length, .2), .22 * wave(t, length, .35)])


# ---- shots -------------------------------------------------------------------------------------
def recoil(kick, side=1.):
    """Returns a sharp recoil with a slight overshoot and a soft return. kick: (millimetres back, muzzle climb in degrees)."""
    push, climb = kick
    return lambda t: (jolt(t, 0, [0, 0, push, 0, 0, 0], 8, 14) + jolt(t, .008, [-.04 * push * side, .12 * push, 0, climb, -.10 * climb * side, .16 * climb * side], 6.2, 10.5)
                      + jolt(t, .03, [0, 0, 0, 0, .10 * climb * side, -.28 * climb * side], 11, 13))


def cycling(part, travel, time=.11):
    """A slide or bolt that moves back within one frame and then forward again."""
    return lambda t: {part: (float(track([(0, -travel * .55), (1 / 30, -travel, "out"), (time * .55, -travel), (time, 0, "in")], t)[0]), 0, 0, 0, 0, 0)}


def shot(gun, length=None):
    length = length or gun.get("shot", .4)
    parts = gun.get("shot_parts") or (cycling(gun["slide"], gun.get("travel", 36), gun.get("cycle", .12)) if gun.get("slide") else None)
    return Motion("ShootStart", length, recoil(gun["kick"]), parts, trigger=keyed([(0, 1), (.10, 1), (.2, 0)]), left=gun.get("shot_left"))


# ---- raise, lower ------------------------------------------------------------------------------
def raise_gun(gun):
    heavy = gun.get("weight", 1.)
    length = .35 + .07 * heavy
    return Motion("ChangeGunUp", length, added(
        keyed([(0, (35, -250, 60, -42, -14, -24)), (length * .62, (-2, 7, -5, 3.2, .8, 2.5), "out"), (length, (0,) * 6)]),
        impacts((length * .55, (0, -1.5, 2, -.8, 0, .5)))))


def lower_gun(gun):
    """The game continues at 49 % of this clip, when the gun has left the view."""
    length = .46
    return Motion("ChangeGunDown", length, keyed([(0, (0,) * 6), (.04, (0, 5, 2, 2, 0, -1)), (length * .47, (45, -290, 70, -48, -18, -26), "in"), (length, (45, -290, 70, -48, -18, -26))]))


# ---- reloads -----------------------------------------------------------------------------------
# The barrel stays right of the crosshair, otherwise it would hide zombies.
# The times below are those of a calm reload. `speed_up` shortens them for the game.
RELOAD_TIME_FACTOR = 2 / 3


def speed_up(motion):
    hands = [[(t * RELOAD_TIME_FACTOR, *key) for t, *key in hand] for hand in (motion.left, motion.right)]
    return Motion(motion.name, motion.length * RELOAD_TIME_FACTOR, lambda t: motion.weapon(t / RELOAD_TIME_FACTOR), lambda t: motion.parts(t / RELOAD_TIME_FACTOR), *hands)


def magazine_path(slide_distance, t0, t_hidden, t_new, t_aligned, t_in, slant=.30, drop_distance=330):
    """Keys of a magazine that drops out and returns in the left hand. `slide_distance`: millimetres until it is free of the gun."""
    free = (-slide_distance * slant, -slide_distance, 0, 0, 0, 0)
    return [(0, (0,) * 6), (t0, (0,) * 6), (t0 + .09, free, "in"), (t_hidden, (-drop_distance * slant, -drop_distance, 0, 25, 0, 0), "line"), (t_new, (-30, -drop_distance, -40, 30, 0, 12), "line"),
            (t_aligned - .05, (free[0] - 5, free[1] - 7, -3, 6, 0, 3)), (t_aligned, free), (t_in, (0,) * 6, "in")]


def reload_pistol(gun):
    """The slide is open, the magazine drops out, a new one is inserted, and the slide closes."""
    show, work = (26, 44, -24, 16, -3, -34), (8, 10, -4, 8, -1, -8)
    open_slide = -gun["travel"]
    slide = keyed([(0, 0), (.05, open_slide, "out"), (1.36, open_slide), (1.40, 0, "in")])
    mag = keyed(magazine_path(78, .20, .40, .56, .94, 1.06))
    return Motion("Reload", 1.8, added(
        keyed([(0, (0,) * 6), (.20, show, "over"), (1.04, tuple(A(show) + (2, 3, 0, 1, 0, 0))), (1.32, work), (1.40, tuple(A(work) + (0, 2, 0, 2, 0, 0))), (1.72, (0,) * 6), (1.8, (0,) * 6)]),
        impacts((.22, (0, 2, 0, 1.2, 0, 1.5)), (1.05, (0, 11, 2, 3.8, 0, -2.4)), (1.395, (0, 2, -9, -5, 0, 2.4)))),
        lambda t: {gun["slide"]: (slide(t)[0], 0, 0, 0, 0, 0), "Magazine": mag(t)},
        left=[(0, "left"), (.08, "left"), (.34, "pocketL"), (.54, "pocketL"), (.60, "mag"), (1.10, "mag"), (1.34, "left", (-.03, -.03, 0)), (1.8, "left")])


def reload_rifle(gun):
    """The left hand removes and drops the magazine, inserts a new one and operates the bolt."""
    show = A(gun.get("show", (18, 30, 4, 10, -3, -30)), float)
    free, rock = A([*gun.get("mag_out", (0, -90, 0)), 0, 0, 0], float), gun.get("mag_rock", 0)
    partly_out = lambda k: free * k
    dropped = tuple(gun.get("mag_far", (-60, -360, -60, 18, 0, 20)))
    mag = keyed([(0, (0,) * 6), (.42, (0,) * 6), (.50, tuple(A(partly_out(.25)) + (0, 0, 0, rock, 0, 0)), "in"), (.60, partly_out(1)), (.78, dropped, "in"), (1.02, dropped), (1.34, tuple(A(partly_out(1)) + (-6, -6, -4, rock + 4, 0, 4))),
                 (1.44, tuple(A(partly_out(.28)) + (0, 0, 0, rock, 0, 0))), (1.53, (0,) * 6, "in")])
    travel = gun.get("charge", 60)
    bolt = keyed([(0, 0), (1.90, 0), (2.05, -travel, "out"), (2.09, -travel), (2.14, 0, "in")])
    charge_hold = gun.get("charge_hold", "charge")
    return Motion("Reload", 2.6, added(
        keyed([(0, (0,) * 6), (.28, tuple(show), "over"), (.50, tuple(show + (0, -5, 0, -2, 0, 0))), (1.0, tuple(show + (4, -4, 4, -2, -2, 3))), (1.50, tuple(show)), (1.82, tuple(show * .55)),
               (2.06, tuple(show * .55 + (0, 0, 8, 1.5, 0, 0))), (2.16, tuple(show * .5)), (2.52, (0,) * 6), (2.6, (0,) * 6)]),
        impacts((.27, (0, 2, 0, 1, 0, 1.4)), (.46, (0, -7, 0, -2.5, 0, 2)), (1.52, (0, 10, 0, 3, 0, -2.4)), (2.135, (0, 1, -9, -3, 0, 1.5)))),
        lambda t: {"Magazine": mag(t), gun.get("bolt", "Bolt"): (bolt(t)[0], 0, 0, 0, 0, 0)},
        left=[(0, "left"), (.12, "left"), (.38, "mag", (-.03, -.02, 0)), (1.56, "mag"), (1.84, charge_hold, (-.04, .02, 0)), (2.08, charge_hold), (2.16, "off_" + charge_hold), (2.46, "left", (-.02, -.02, 0)), (2.6, "left")])


def reload_shells(gun):
    """Three shells are pushed into the tube from below, then the pump moves back and forward."""
    show = A((10, -6, 8, 13, -3, -28), float)
    starts, hidden = (.42, .92, 1.42), (-30, -240, -80, 0, 0, 0)
    port = gun.get("port", (0, -26, 0))
    keys = [(0, (0,) * 6), (.30, (0,) * 6), (.301, hidden, "line")]
    hands, hits = [(0, "left"), (.10, "left"), (.36, "shell", (-.03, -.03, 0))], []
    for s in starts:
        keys += [(s, hidden), (s + .24, (-14, port[1] - 12, -6, 0, 0, 0), "out"), (s + .30, (-6, port[1], 0, 0, 0, 0)), (s + .38, (34, port[1] + 16, 0, 8, 0, 0), "in"), (s + .381, hidden, "line")]
        hands += [(s, "shell"), (s + .38, "shell"), (s + .46, "off_shell")]
        hits.append((s + .36, (0, 6, -5, 2.0, 0, -1.4)))
    hands[-1] = (1.82, "off_shell")
    hands += [(2.08, "left", (-.03, -.03, 0)), (2.8, "left")]
    keys += [(1.84, hidden), (1.841, (0,) * 6, "line")]
    shell = keyed(keys)
    pump = keyed([(0, 0), (2.14, 0), (2.26, -68, "out"), (2.32, -68), (2.42, 0, "")])
    return Motion("Reload", 2.8, added(
        keyed([(0, (0,) * 6), (.28, tuple(show), "over"), (1.80, tuple(show + (2, 3, 0, 1, 0, 0))), (2.12, tuple(show * .25)), (2.26, tuple(show * .25 + (0, 6, 10, 4, 0, 1))), (2.44, tuple(show * .2)), (2.72, (0,) * 6), (2.8, (0,) * 6)]),
        impacts(*hits, (2.25, (0, 0, 7, 2, 0, 1)), (2.42, (0, 2, -10, -3.4, 0, 1)))),
        lambda t: {"Shell": shell(t), "Pump": (pump(t)[0], 0, 0, 0, 0, 0)}, left=hands)


def pump_shot(gun):
    """A shot, after which the pump moves back and forward."""
    pump = keyed([(0, 0), (.20, 0), (.32, -68, "out"), (.38, -68), (.50, 0, "")])
    return Motion("ShootStart", .78, added(recoil(gun["kick"]), keyed([(0, (0,) * 6), (.18, (0,) * 6), (.32, (-4, 8, 10, 5, 1, -5)), (.50, (0, 4, -4, 1, 0, -2)), (.72, (0,) * 6), (.78, (0,) * 6)]), impacts((.315, (0, 0, 6, 1.5, 0, 0)), (.495, (0, 2, -7, -2, 0, .6)))),
                  lambda t: {"Pump": (pump(t)[0], 0, 0, 0, 0, 0)}, trigger=keyed([(0, 1), (.12, 1), (.2, 0)]))


def reload_cylinder(gun):
    """The cylinder swings out to the left, the cases fall out, new rounds are pushed in, and the cylinder swings back."""
    show, up = A(gun.get("show", (0, 2, -40, 8, -1, -16)), float), A(gun.get("tip", (8, 4, -24, 40, -4, -22)), float)
    swing, back = gun.get("swing", 86), gun.get("eject", 62)
    roll = keyed([(0, 0), (.18, 0), (.32, swing, "over"), (1.72, swing), (1.82, 0, "in")])
    hidden = (-120, -330, -120, 0, 0, 0)
    load = keyed([(0, (0, 0, 0)), (.46, (0, 0, 0)), (.66, (-back, -6, 0), "in"), (.80, (-back * 2.0, -260, 0), "in"), (.801, hidden[:3], "line"), (1.0, hidden[:3]), (1.30, (-back - 12, -3, -3), "out"), (1.38, (-back, 0, 0)), (1.50, (0, 0, 0), "in")])
    return Motion("Reload", 2.2, added(
        keyed([(0, (0,) * 6), (.24, tuple(show), "over"), (.44, tuple(show)), (.58, tuple(up), "out"), (.78, tuple(up)), (1.08, tuple(show + (0, -6, 0, -14, 0, -4))), (1.62, tuple(show + (0, -4, 0, -12, 0, -4))), (1.84, tuple(show * .3)), (2.14, (0,) * 6), (2.2, (0,) * 6)]),
        impacts((.30, (0, 0, 0, 0, 0, 5)), (.60, (0, 6, 4, 4, 0, 0)), (1.49, (0, 2, -8, -3, 0, 0)), (1.80, (0, 0, 0, 0, 0, -9)))),
        lambda t: {"Cylinder": (0, 0, 0, 0, 0, roll(t)[0]), "Shell": (*load(t), 0, 0, roll(t)[0])},
        left=[(0, "left"), (.10, "left"), (.40, "pocketL"), (.90, "pocketL"), (1.0, "shell"), (1.54, "shell"), (1.66, "off_shell"), (1.98, "left", (-.03, -.03, 0)), (2.2, "left")])


def revolver_shot(gun):
    hammer = keyed([(0, 0), (1 / 30, 34, "out"), (.10, 34), (.22, 0)])
    return Motion("ShootStart", .5, recoil(gun["kick"]), lambda t: {"Hammer": (0, 0, 0, hammer(t)[0], 0, 0)}, trigger=keyed([(0, 1), (.12, 1), (.22, 0)]))


def reload_belt(gun):
    """The cover opens, the ammunition box is replaced, and the cover closes."""
    show = A((6, -6, -24, 6, -1, -18), float)
    dropped = (-40, -330, -150, 14, 0, 24)
    cover = keyed([(0, 0), (.38, 0), (.60, -42, "out"), (2.32, -42), (2.44, 0, "in")])
    box = keyed([(0, (0,) * 6), (.78, (0,) * 6), (.92, (0, -34, -26, 0, 0, 10), "in"), (1.16, dropped, "in"), (1.42, dropped), (1.84, (-4, -46, -34, 4, 0, 12), "out"), (2.02, (0,) * 6, "in")])
    return Motion("Reload", 3.1, added(
        keyed([(0, (0,) * 6), (.28, tuple(show), "over"), (2.30, tuple(show + (3, -3, 2, -1, 0, 2))), (2.50, tuple(show * .7)), (3.0, (0,) * 6), (3.1, (0,) * 6)]),
        impacts((.50, (0, 2, 2, 1, 0, 1)), (.90, (0, -7, 0, -2, 0, 3)), (2.01, (0, 9, 0, 2.4, 0, -3)), (2.47, (0, -8, 0, -4, 0, 0)))),
        lambda t: {"Cover": (0, 0, 0, cover(t)[0], 0, 0), "Magazine": box(t)},
        left=[(0, "left"), (.10, "left"), (.32, "cover", (-.05, .04, .02)), (.38, "cover"), (.72, "mag", (-.08, .02, .02)), (2.08, "mag"), (2.44, "cover", (-.06, .09, .02)), (2.54, "cover"), (2.92, "left", (-.06, .02, 0)), (3.1, "left")])


def spinning(rate, spin_up=0., spin_down=0., length=1., start=0.):
    """Barrel angle in degrees: speeds up during spin_up seconds, slows down over spin_down."""
    def angle(t):
        if spin_up:
            return rate * t * t / (2 * spin_up)
        if spin_down:
            s = min(t, spin_down)
            return start + rate * (s - s * s / (2 * spin_down))
        return start + rate * t
    return angle


def rumble(size, climb=0.):
    """The shaking of a gun that fires in one long burst; repeats every tenth of a second."""
    return lambda t: A([size * .7 * wave(t, .1), size * .5 * wave(t, .1, .3), size * (2.2 + 1.6 * wave(t, .1, .1)), climb + size * .18 * wave(t, .1, .2), size * .12 * wave(t, .2), size * .30 * wave(t, .2, .4)])


def three_steps(gun):
    """Start, loop and end of continuous fire, with rotating barrels if the gun has them."""
    rate = 1200.          # 40 degrees per frame, at which the rotation of six barrels stays visible; every clip ends at a multiple of 60 degrees
    size, lean = gun["kick"]
    turning = lambda angle: (lambda t: {"Barrels": (0, 0, 0, 0, 0, angle(t))})
    hold = A([0, 0, size * 2.2, lean, 0, 0], float)
    start = keyed([(0, (0,) * 6), (.36, tuple(hold), "")])
    shake = rumble(size, lean)
    end = keyed([(0, tuple(hold)), (.22, (0, -3, -3, -1.2, 0, 0), "out"), (.60, (0,) * 6)])
    press = keyed([(0, 1)])
    return [Motion("ShootStart", .4, lambda t: start(t) * 1. + (shake(t) - hold) * min(t / .4, 1), turning(spinning(rate, spin_up=.4)), trigger=press),
            Motion("ShootIdle", .4, shake, turning(spinning(rate, length=.4)), trigger=press),
            Motion("ShootEnd", .8, end, turning(spinning(rate, spin_down=.8)), trigger=keyed([(0, 1), (.1, 0)]))]


BOLT_VIEW = (26, 34, -70, 3, 5, 20)         # the gun is tilted so that its bolt is visible


def work_bolt(start):
    """Operates a bolt from `start` on. Returns (keys of the bolt, keys of the right hand, impacts)."""
    bolt = [(0, (0,) * 6), (start, (0,) * 6), (start + .12, (0, 0, 0, 0, 0, 58), "out"), (start + .28, (-74, 0, 0, 0, 0, 58), "out"), (start + .36, (-74, 0, 0, 0, 0, 58)), (start + .52, (0, 0, 0, 0, 0, 58), ""), (start + .62, (0,) * 6, "in")]
    hand = [(start - .22, "right"), (start - .02, "bolt", (.02, .03, .03)), (start + .64, "bolt"), (start + .86, "right", (.02, .02, .03))]
    hits = [(start + .11, (0, 0, 0, 0, 0, 2.4)), (start + .27, (0, 2, 8, 2, 0, 0)), (start + .51, (0, 0, -8, -2, 0, 0)), (start + .61, (0, -2, 0, 0, 0, -2.4))]
    return bolt, hand, hits


def sniper_clips(gun):
    """Clips that operate the bolt after a shot, and that raise and lower the scope."""
    bolt, hand, hits = work_bolt(.28)
    aiming = tuple(-A([gun["rest"][0], gun["rest"][1] + gun["eye"], gun["rest"][2] + gun["eye_back"], gun["rest"][3], gun["rest"][4], gun["rest"][5]], float))
    return [Motion("SniperLoad", 1.3, added(keyed([(0, (0,) * 6), (.24, BOLT_VIEW), (.96, BOLT_VIEW), (1.24, (0,) * 6), (1.3, (0,) * 6)]), impacts(*hits)), lambda t: {"Bolt": track(bolt, t)}, right=[(0, "right"), *hand, (1.3, "right")]),
            Motion("SniperZoomIn", .5, keyed([(0, (0,) * 6), (.30, aiming, ""), (.5, aiming)])),
            Motion("SniperZoomOut", .5, keyed([(0, aiming), (.30, (0,) * 6, ""), (.5, (0,) * 6)]))]


def reload_bolt_action(gun):
    """The left hand replaces the magazine, then the right hand operates the bolt."""
    base = reload_rifle(gun)
    bolt, hand, hits = work_bolt(1.95)
    length = 3.0
    show = A(gun.get("show", (8, -2, 10, 10, -2, -18)), float)
    weapon = added(keyed([(0, (0,) * 6), (.28, tuple(show), "over"), (1.54, tuple(show)), (1.86, BOLT_VIEW), (2.62, BOLT_VIEW), (2.94, (0,) * 6), (3., (0,) * 6)]), impacts((.46, (0, -7, 0, -2.5, 0, 2)), (1.52, (0, 9, 0, 2.6, 0, -2.4)), *hits))
    return Motion("Reload", length, weapon, lambda t: {"Magazine": base.parts(min(t, 1.8))["Magazine"], "Bolt": track(bolt, t)},
                  left=[(0, "left"), (.12, "left"), (.38, "mag", (-.03, -.02, 0)), (1.56, "mag"), (1.90, "left", (-.03, -.03, 0)), (3., "left")], right=[(0, "right"), *hand, (3., "right")])


def reload_swap(gun):
    """A bottle, cell or drum is replaced; there is no bolt to operate."""
    base = reload_rifle(gun)
    show = A(gun.get("show", (18, 30, 4, 7, -2, -27)), float)
    weapon = added(keyed([(0, (0,) * 6), (.28, tuple(show), "over"), (1.56, tuple(show + (2, 2, 0, 0, 0, 0))), (2.0, (0,) * 6), (2.1, (0,) * 6)]), impacts((.27, (0, 2, 0, 1, 0, 1.4)), (.46, (0, -7, 0, -2.5, 0, 2)), (1.52, (0, 10, -4, 3, 0, -2.4))))
    return Motion("Reload", 2.1, weapon, lambda t: {"Magazine": base.parts(min(t, 1.8))["Magazine"]},
                  left=[(0, "left"), (.12, "left"), (.38, "mag", (-.04, -.02, 0)), (1.60, "mag"), (1.96, "left", (-.04, -.03, 0)), (2.1, "left")])


OUT_OF_SIGHT = 30000                             # millimetres forward, beyond the far plane of the hands' camera, which hides a part


def crossbow_shot(gun):
    """The string snaps forward and shoots the bolt. Then the gun draws the string again, and the next bolt rises out of the rail."""
    string = keyed([(0, 0), (1 / 30, 225, "line"), (.14, 225), (.36, 0, "")])
    trembling = lambda t: 9 * np.exp(-t * 9) * np.sin(t * 120) if t < .14 else 0
    arrow = keyed([(0, (0, 0)), (1 / 30, (900, 0), "line"), (2 / 30, (OUT_OF_SIGHT, 0), "line"), (.36, (OUT_OF_SIGHT, 0)), (.361, (0, -24), "line"), (.46, (0, 0), "out")])
    return Motion("ShootStart", .7, added(recoil(gun["kick"]), impacts((.36, (0, 0, 4, .8, 0, .6)))),
                  lambda t: {"String": (string(t)[0] + trembling(t), 0, 0, 0, 0, 0), "Arrow": (*arrow(t), 0, 0, 0, 0)}, trigger=keyed([(0, 1), (.12, 1), (.22, 0)]))


def reload_crossbow(gun):
    """Reload: the left hand draws the string and puts a bolt on the rail.
    PartReload: the string is drawn and a bolt is left, so the hand presses it down into the gun and adds a new one."""
    show = A((6, -6, 10, 8, -2, -14), float)
    string = keyed([(0, 225), (.42, 225), (.86, -4, ""), (.92, 0)])
    lying, pressed, gone, quiver = (0,) * 6, (0, -24, 0, 0, 0, 0), (OUT_OF_SIGHT, 0, 0, 0, 0, 0), (-60, -380, -140, 0, 0, 0)
    new_arrow = [(1.25, gone, "line"), (1.29, gone), (1.30, quiver, "line"), (1.70, (64, 34, -12, -5, 0, 0), "out"), (1.84, (46, 3, 0, 0, 0, 0)), (2.0, lying, "in")]
    arrow_after_reload, arrow_after_partial_reload = keyed([(0, gone), *new_arrow]), keyed([(0, lying), (.50, lying), (.68, pressed, "in"), (1.20, pressed), *new_arrow])
    place_arrow = [(1.20, "pocketL", (-.08, .04, 0)), (1.30, "pocketL"), (1.36, "arrow"), (2.02, "arrow"), (2.12, "off_arrow"), (2.44, "left", (-.05, 0, 0)), (2.6, "left")]
    shown = [(1.1, tuple(show)), (2.02, tuple(show)), (2.5, (0,) * 6), (2.6, (0,) * 6)]
    click = (1.99, (0, -1, 5, 1.4, 0, 0))
    return [Motion("Reload", 2.6, added(
                keyed([(0, (0,) * 6), (.30, tuple(show), "over"), (.44, tuple(show + (0, 0, -8, 0, 0, 0))), (.86, tuple(show + (0, -4, 12, 3, 0, 1))), *shown]), impacts((.90, (0, 2, 4, 2, 0, 1)), click)),
                   lambda t: {"String": (string(t)[0], 0, 0, 0, 0, 0), "Arrow": arrow_after_reload(t)},
                   left=[(0, "left"), (.08, "left"), (.38, "string", (-.06, .06, 0)), (.92, "string"), *place_arrow]),
            Motion("PartReload", 2.6, added(keyed([(0, (0,) * 6), (.30, tuple(show), "over"), *shown]), impacts((.64, (0, -5, 0, -1.4, 0, 0)), click)),
                   lambda t: {"Arrow": arrow_after_partial_reload(t)},
                   left=[(0, "left"), (.08, "left"), (.44, "on_arrow", (-.06, .06, 0)), (.74, "on_arrow"), *place_arrow])]


def grenade_throw(gun):
    """Three clips: raise the grenade, pull the pin and swing back; throw; follow through with the empty hand.

    The game spawns the flying grenade 0.2 s before the end of the second clip, and continues at 49 % of the third one.
    """
    low, high, back = (40, -280, 60, -30, -20, -30), (0, 0, 0, 0, 0, 0), (108, 40, 96, 34, -24, -26)
    thrown, under = (-60, 150, -190, -46, 14, 10), (-140, -260, -60, -90, 30, 30)
    pin = keyed([(0, (0,) * 6), (.26, (0,) * 6), (.33, (0, -4, -70, 0, 0, 30), "out"), (.46, (-40, -300, -260, 0, 0, 60), "in")])
    lever = keyed([(0, 0), (.04, 0), (.13, 70, "out")])
    return [Motion("ThrowGrenadeStart", .7, added(keyed([(0, low), (.17, high, "over"), (.34, (6, 4, 4, 3, -2, -3)), (.50, back, ""), (.7, back)]), impacts((.29, (6, 0, 3, 0, -4, 0)))),
                   lambda t: {"Pin": pin(t)}, left=[(0, "pocketL"), (.05, "pocketL"), (.22, "pin", (-.03, .02, 0)), (.46, "pin"), (.56, "pocketL"), (.7, "pocketL")]),
            Motion("ThrowGrenadeIdle", 1 / 3, keyed([(0, back), (.04, tuple(A(back) + (6, 4, 12, 4, 0, 0))), (.133, thrown, "in"), (1 / 3, tuple(A(thrown) * .8 + A(under) * .2), "out")]), lambda t: {"Pin": (-40, -900, -260, 0, 0, 60), "Lever": (0, 0, 0, lever(t)[0], 0, 0)}, left=[(0, "pocketL")]),
            Motion("ThrowGrenadeEnd", .5, keyed([(0, thrown), (.22, under, ""), (.5, under)]), lambda t: {"Pin": (-40, -900, -260, 0, 0, 60), "Lever": (0, -900, 0, 0, 0, 0)}, left=[(0, "pocketL")], right=[(0, "right"), (.08, "open")])]


def camera_shakes():
    """Camera shakes of three strengths, which the game plays with the shots."""
    clips = []
    for strength, size in (("Light", .9), ("Medium", 2.), ("Heavy", 4.4)):
        kick = lambda t, k=size: jolt(t, 0, [0, 0, 3 * k, .9 * k, .12 * k, .35 * k], 8, 12)
        loop = lambda t, k=size: k * A([.5 * wave(t, .1), .4 * wave(t, .1, .3), 0, .30 + .16 * wave(t, .1, .1), .08 * wave(t, .2), .12 * wave(t, .2, .4)])
        end = lambda t, k=size: track([(0, (0, 0, 0, .30 * k, 0, 0)), (.1, (0, 0, 0, -.10 * k, 0, 0), "out"), (.4, (0,) * 6)], t)
        clips += [Motion(f"{strength}_AnimCamShotStart", .4, kick), Motion(f"{strength}_AnimCamShot", .4, loop), Motion(f"{strength}_AnimCamShotEnd", .4, end)]
    return clips


def tremor(start, length, size):
    """Returns a ground tremor, which grows quickly and fades out."""
    def shake(t):
        progress = (t - start) / length
        force = size * np.sin(np.pi * np.clip(progress, 0, 1) ** .45) * (0 < progress < 1)
        return force * A([3 * wave(t, .083), 5 * wave(t, .061, .2), 0, .42 * wave(t, .071, .4), .20 * wave(t, .107), .38 * wave(t, .093, .6)])
    return shake


def boss_attack(side, size):
    """An attack from the side of the giant's hand (1 right, -1 left, 0 ahead) moves the camera away from it."""
    return added(
        impacts((0, [-34 * side * size, -22 * size, 70 * size, 5.5 * size, 9 * side * size, 11 * side * size]),
              (.06, [0, -30 * size, 0, -4 * size, 0, 3 * size])),
        tremor(0, .7, size))


def camera_impacts():
    """Camera movements for boss attacks, falling giants, grenades and death. The names are those that the game plays."""
    fall = [(0, (0,) * 6), (.35, (-60, -120, 60, 10, 6, 5), "out"), (.95, (-260, -1260, 220, 24, 14, 58), "in"),
            (1.10, (-270, -1215, 220, 21, 14, 52), "out"), (1.30, (-280, -1275, 220, 25, 15, 60), "in"), (2.6, (-285, -1280, 220, 27, 17, 62))]
    return [
        Motion("Z_Boss_0001_Attack_ThowStone_0001", 1.0, boss_attack(0, 1.)),
        Motion("Z_Boss_0001_Attack_LHand_0001", 1.0, boss_attack(1, 1.)),
        Motion("Z_Boss_0001_Attack_RHand_0001", 1.0, boss_attack(-1, 1.)),
        Motion("Cam_Z_Boss_0001_Die_0001", 3.4, added(tremor(1.22, .7, 1.6), tremor(2.55, .8, 2.6), impacts((1.22, [0, -30, 0, -1, 0, 1]), (2.55, [0, -55, 0, -2, 0, -1.5])))),
        Motion("CamThrowGrenade_0001", .9, added(tremor(0, .9, 2.), impacts((0, [0, 18, 30, 2.2, 0, .8])))),
        Motion("Cam_PlayerLose_0001", 2.6, keyed(fall)),
        Motion("Cam_Guns_ManyBullet_Loop_0001", .4, lambda t: A([.5 * wave(t, .1), .4 * wave(t, .1, .3), 0, .30 + .16 * wave(t, .1, .1), .08 * wave(t, .2), .12 * wave(t, .2, .4)])),
        Motion("Cam_ZBoss02_Idle_0002", 2.0, tremor(0, 2.0, 1.1)),
        Motion("Cam_ZBoss02_Attack_0002", 1.0, boss_attack(1, .8)),
        Motion("Cam_ZBoss02_Attack_0001", 1.3, added(boss_attack(0, 1.5), tremor(.1, 1.2, 1.6))),
        Motion("Cam_XM1014_Shoot_0001", .4, impacts((0, [0, -14, 0, -.8, 0, .3]))),
    ]


def idle(gun):
    return Motion("Idle", 3.0, breathing(3.0, gun.get("breath", 1.)))


RELOADS = {"pistol": reload_pistol, "rifle": reload_rifle, "shells": reload_shells, "cylinder": reload_cylinder, "belt": reload_belt, "bolt_action": reload_bolt_action, "swap": reload_swap, "crossbow": reload_crossbow}
SHOTS = {"plain": shot, "pump": pump_shot, "revolver": revolver_shot, "three_steps": three_steps, "crossbow": crossbow_shot}


def clip_set(gun):
    if gun.get("shooting") == "grenade":
        return grenade_throw(gun)
    shots, reloads = (clips if isinstance(clips, list) else [clips] for clips in (SHOTS[gun.get("shooting", "plain")](gun), RELOADS[gun["reload"]](gun)))
    clips = [idle(gun), *shots, *map(speed_up, reloads), raise_gun(gun), lower_gun(gun)]
    return clips + (sniper_clips(gun) if "eye" in gun else [])
