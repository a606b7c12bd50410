"""Railroad: a goods yard under a floodlight mast, wagons as walls, red signals in the mist."""
from contextlib import nullcontext
import numpy as np
from kit import buildings as b, geometry as g, props as p, vehicles as v

EYE = (0, 1.7, 0)
RAIL = 0.26  # rail top above the ground
TRACKS = (-8.2, 0, 8.2)


def build(s):
    air(s)
    yard(s)
    wagons(s)
    gantry(s)
    buildings(s)
    props(s)
    markers(s)


def air(s):
    s.sky_zenith, s.sky_horizon = (0.022, 0.034, 0.060), (0.060, 0.080, 0.115)
    s.sky_options = dict(
        zenith=(0.035, 0.06, 0.12),
        horizon=(0.15, 0.21, 0.29),
        clouds=(0.13, 0.17, 0.25),
        cover=0.52,
        sun=(-20, 26),
        sun_colour=(0.85, 0.92, 1.0),
        sun_size=2.3,
        halo=20,
        skyline=5,
        seed=62,
    )
    s.air = dict(fog_colour=(0.042, 0.060, 0.086), fog_density=0.0155, ambient=(0.08, 0.10, 0.14), sky=(0.06, 0.08, 0.12), exposure=1.45)
    s.sun(-22, 34, (0.42, 0.54, 0.78), 0.02)
    s.sun(170, 48, (0.14, 0.18, 0.25), 0.25)


def yard(s):
    b.sky_dome(s)
    holes = [(4.1, 13.2, 1.0), (-4.2, 20.4, 1.0)]
    b.ground(s, "gravel", -30, -10, 30, 70, holes)
    for x, z, half in holes:
        with s.at(x, 0, z):
            p.hole(s, half, seed=int(z))
    for x in TRACKS:
        for z in np.arange(-9, 60, 0.78):
            near = z < 34
            s.box("wood", (x, 0.03, z), (2.5, 0.16, 0.26), bevel=0.012 if near else 0, tint=0.55)
        for k in (-0.72, 0.72):
            s.box("steel", (x + k, RAIL - 0.03, 28), (0.07, 0.05, 78), bevel=0.01, tint=1.5)
            s.box("rust", (x + k, RAIL - 0.10, 28), (0.03, 0.12, 78), bevel=0, tint=0.8)
            s.box("rust", (x + k, RAIL - 0.16, 28), (0.14, 0.03, 78), bevel=0, tint=0.8)
    for name, x, z, size, yaw in (
        ("blood_drag", 1.4, 8.6, 1.6, 10),
        ("blood_pool", 3.4, 10.4, 1.3, 0),
        ("litter", -3, 5, 2.8, 0),
        ("litter", 3.4, 6.2, 3, 0),
        ("soot", 4, 17, 4, 0),
        ("blood_splash", -3.2, 12.4, 2.2, 0),
    ):
        s.decal(name, (x, 0, z), (size, size * (2 if name == "blood_drag" else 1)), yaw=yaw, lift=0.03, cells=3)


def wagons(s):
    for x, z, tint in (
        (TRACKS[0], -0.2, (0.24, 0.26, 0.32)),
        (TRACKS[2], -4.6, (0.36, 0.15, 0.10)),
        (TRACKS[0], 10.4, (0.36, 0.15, 0.10)),
        (TRACKS[0], 20.6, (0.22, 0.28, 0.24)),
        (TRACKS[0], 31.6, (0.34, 0.16, 0.10)),
        (TRACKS[2], 17.2, (0.24, 0.26, 0.32)),
        (TRACKS[2], 27.4, (0.36, 0.15, 0.10)),
        (TRACKS[1], 40, (0.30, 0.14, 0.10)),
    ):
        with s.at(x, RAIL, z):
            v.boxcar(s, tint)
    with s.at(10.2, 0, 5.0, yaw=116):  # zombies climb over the boards in its open end
        v.container(s, (0.12, 0.26, 0.34), open_door=True, rim=1.2)
    with s.at(14.2, 2.62, 6.6, yaw=-60):
        v.container(s, (0.46, 0.19, 0.07))
    with s.at(14.0, 0, 6.8, yaw=-62):
        v.container(s, (0.20, 0.30, 0.20))
    # a derailed wagon blocks half of the middle
    with s.at(2.6, 0.1, 27.4, yaw=34, roll=-7):
        v.boxcar(s, (0.42, 0.32, 0.14), 8.6)


def gantry(s):
    """Signal bridge over the tracks with red lamps."""
    z, high = 24.0, 7.4
    for x in (-11.6, 11.6):
        for k in (-0.35, 0.35):
            for d in (-0.35, 0.35):
                s.pipe("steel", [(x + k, 0, z + d), (x + k, high + 0.8, z + d)], 0.05, 5)
        for y in np.arange(0.4, high, 1.4):
            for d in (-0.35, 0.35):
                s.pipe("steel", [(x - 0.35, y, z + d), (x + 0.35, y + 1.4, z + d)], 0.022, 4)
        s.solid((x, 2, z), (0.9, 4, 0.9))
    for y in (high, high + 0.8):
        for d in (-0.35, 0.35):
            s.pipe("steel", [(-11.6, y, z + d), (11.6, y, z + d)], 0.05, 5)
    for k, x in enumerate(np.arange(-11.2, 11.2, 1.6)):
        s.pipe("steel", [(x, high + 0.8 * (k % 2), z - 0.35), (x + 1.6, high + 0.8 * ((k + 1) % 2), z - 0.35)], 0.024, 4)
    for x, red in ((-8.2, True), (0, True), (8.2, False)):
        s.box("rubber", (x, high - 0.55, z - 0.5), (0.46, 1.1, 0.26), bevel=0.05)
        s.cylinder(
            "signs",
            (x, high - 0.30 if red else high - 0.80, z - 0.65),
            0.13,
            0.04,
            12,
            pitch=90,
            glow=(3.8, 0.2, 0.1) if red else (0.3, 2.8, 1.1),
        )
        colour = np.array((0.85, 0.06, 0.03)) if red else np.array((0.06, 0.55, 0.22))
        p.glow(s, (x, high - 0.5, z - 0.9), 4.2, colour * 0.7, EYE)
        s.lamp((x, high - 1.4, z - 3.6), colour * 9, 13, 0.2, game=x == 0)  # in front of the steel, which it would tint otherwise
    for x, z0 in ((-5.0, 15.2), (5.2, 33.0)):  # floodlight masts
        for k in (-0.25, 0.25):
            s.pipe("steel", [(x + k, 0, z0), (x + k * 0.5, 12, z0)], 0.05, 5)
        for y in np.arange(0.5, 11, 1.3):
            s.pipe("steel", [(x - 0.22, y, z0), (x + 0.2, y + 1.3, z0)], 0.02, 4)
        s.box("steel", (x, 12.1, z0), (2.4, 0.14, 0.5), bevel=0.02)
        for k in (-0.85, -0.28, 0.28, 0.85):
            s.box("signs", (x + k, 11.85, z0 - 0.25), (0.42, 0.34, 0.18), pitch=35, bevel=0.03, glow=(3.6, 3.2, 2.4))
        s.lamp((x, 11.7, z0 - 0.5), (115, 92, 58), 34, 0.6, direction=(-x * 0.06, -1, -0.45), cone=120)
        p.beam(s, (x, 11.8, z0), 11.8, 15, (0.135, 0.115, 0.078), EYE)
        p.glow(s, (x, 11.8, z0 - 0.5), 6.5, (0.95, 0.80, 0.52), EYE)


def buildings(s):
    with s.at(-26, 0, 40, yaw=-24):  # warehouse
        s.box("corrugated", (6, 4, 5), (26, 8, 10), bevel=0, tint=(0.30, 0.34, 0.34), solid=True, cells=4)
        for k in range(4):
            s.box("shutter", (-3 + k * 5.6, 1.9, -0.05), (3.6, 3.8, 0.1), bevel=0, tint=(0.42, 0.30, 0.14))
            s.box("signs", (-3 + k * 5.6, 4.4, -0.16), (0.5, 0.12, 0.2), bevel=0.02, glow=(3, 2.0, 0.9) if k != 1 else None, tint=0.3)
        s.lamp((2.6, 4.2, -1), (16, 9.5, 3.6), 16, 0.3)
    with s.at(19.5, 0, 30):  # water tower
        for x in (-1.7, 1.7):
            for z in (-1.7, 1.7):
                s.pipe("rust", [(x * 1.3, 0, z * 1.3), (x, 9, z)], 0.12, 6)
                s.pipe("rust", [(x * 1.2, 2.4, z * 1.2), (-x * 1.1, 6, z * 1.1)], 0.04, 4)
        s.shape("rust", g.lathe([(0, 8.9), (2.5, 9), (2.7, 9.3), (2.7, 12.6), (2.5, 12.9), (0, 14.3)], 18), 0.9, 30)
    with s.at(-13.6, 0, 13.5, yaw=-90):  # signal box
        s.box("brick", (3, 1.6, 2), (6, 3.2, 4), bevel=0, solid=True)
        s.box("wood", (3, 4.4, 2), (6.4, 2.4, 4.4), bevel=0.02, tint=(0.40, 0.44, 0.36))
        for k in range(4):
            s.box("glass", (0.9 + k * 1.4, 4.55, -0.24), (1.2, 1.2, 0.05), bevel=0.01, glow=(1.5, 1.0, 0.45) if k in (1, 2) else None)
        s.box("corrugated", (3, 5.75, 2), (7.2, 0.12, 5.4), bevel=0, tint=(0.22, 0.22, 0.22))
        s.lamp((3, 4.4, -1), (6, 3.6, 1.5), 9, 0.4)
    for k, (x, z, w, h) in enumerate(((-34, 62, 16, 18), (30, 60, 14, 24), (8, 84, 20, 21), (38, 40, 12, 15))):
        b.distant_building(s, x, z, w, 12, h, (0.36, 0.42, 0.52), 0.16, k + 60)


def props(s):
    with s.at(-5.6, 0, 3.0, yaw=-46):
        p.jersey_barrier(s, manned=True)
    with s.at(5.7, 0, 3.2, yaw=-42):
        p.sandbags(s, 2.8, 5)
    for x, z, yaw in ((3.2, 9.8, 100), (-3.4, 14.8, 20), (4.4, 19.6, 60)):
        with s.at(x, 0, z, yaw):
            p.covered_body(s, tint=(0.66, 0.66, 0.62))
    for k, (x, z, tint) in enumerate(
        (
            (-4.6, 6.0, (0.46, 0.12, 0.05)),
            (-4.0, 6.4, (0.46, 0.12, 0.05)),
            (-4.7, 6.8, (0.10, 0.22, 0.36)),
            (4.9, 8.4, (0.12, 0.24, 0.18)),
            (5.2, 12.0, (0.46, 0.12, 0.05)),
        )
    ):
        with s.at(x, 0, z, k * 30):
            p.barrel(s, tint, fallen=k == 3)
    for x, z, yaw, size in ((4.9, 6.2, 12, 0.9), (5.0, 7.2, 0, 0.8), (-4.6, 10.6, 30, 0.9), (-4.4, 9.6, 8, 0.7)):
        with s.at(x, 0, z, yaw):
            p.crate(s, size)
    with s.at(-4.2, 0, 17.6):
        p.rubble(s, 1.2, 0.7, 20, seed=66, ground="gravel")
    with s.at(4.5, 0, 16.6):
        p.barrel(s, (0.22, 0.11, 0.08))
    with s.at(4.5, 0.85, 16.6):
        p.fire(s, 0.8)
    s.lamp((4.5, 1.7, 16.4), (11, 4.6, 1.0), 12, 0.3, "fire", baked=0.55)
    with s.at(-4.0, 0, 37.2, yaw=4):  # relay hut; zombies come from behind it
        s.box("brick", (0, 1.25, 0), (2.4, 2.5, 2.2), bevel=0, tint=(0.8, 0.75, 0.7), solid=True)
        s.box("concrete", (0, 2.58, 0), (2.8, 0.16, 2.6), bevel=0.03)
        s.box("steel", (-0.45, 1.0, -1.12), (0.9, 2.0, 0.06), bevel=0.01, tint=(0.34, 0.42, 0.40))
        v.sign(s, "danger", (0.65, 1.5, -1.11), (0.5, 0.5), (0, 0, -1))
        s.box("signs", (-0.45, 2.25, -1.2), (0.3, 0.12, 0.18), bevel=0.02, glow=(3, 2.0, 0.9))
        s.lamp((-0.45, 2.1, -1.5), (6, 3.6, 1.5), 8, 0.2, game=False)
    for a in (-9.5, 0, 9.5):
        p.cable(s, (a, 8.4, 24), (a, 9.6, -8), 0.9, 0.012)
        p.cable(s, (a, 8.4, 24), (a, 9.6, 64), 0.9, 0.012)
    for x, z, yaw in ((-4.1, 23.4, 86), (4.6, 22.4, 95)):
        with s.at(x, 0, z, yaw), s.movable("fence_1") if x > 0 else nullcontext():
            p.crowd_fence(s, fallen=x < 0)
    v.sign(s, "danger", (-6.78, 1.9, 7.6), (0.7, 0.7), (1, 0, 0))


def markers(s):
    s.stand_point((0, 0, 0), 0, switch_yaws=(-35, 0, 35))
    s.stand_point((-2.6, 0, 0), 5, switch_yaws=(-35, 0, 35))
    s.stand_point((2.6, 0, 0), -5, switch_yaws=(-35, 0, 35))
    s.spawn("middle far", (-4.3, 0, 39.4), yaw=180, size=(0.6, 0.6), waypoints=("left gap",), long_range=True)
    s.spawn("left gap far", (-4.7, 0, 41.4), yaw=178, size=(0.6, 1), waypoints=("left gap",), long_range=True)
    s.spawn("right gap far", (3.2, 0, 36.8), yaw=150, size=(0.6, 1.2), waypoints=("right gap",), long_range=True)
    s.spawn("between the wagons left", (-8.4, 0, 15.5), yaw=90, size=(0, 0.6))
    s.spawn("between the wagons right", (8.0, 0, 22.3), yaw=270, size=(0, 0.4))
    s.enter("container", (7.48, 0, 6.33), "Jump_Container", 296, 2.0)
    s.enter("hole right", (4.1, 0, 13.2), "ClimbUp", 190, hole=1.0)
    s.enter("hole left", (-4.2, 0, 20.4), "ClimbUp", 170, hole=1.0)
    s.spawn("wagon roofs left", (-6.0, 0, 11.0), "Falldown", 90, (4, 0))
    s.spawn("under the wagon", (6.1, 0, 17.4), "CreepOut", 270, (4, 0))
    s.waypoint("left gap", (-3.8, 0, 22), 175)
    s.waypoint("right gap", (5.4, 0, 21), 190)
    for x, z, kind in ((4.1, 13.2, "down"), (-4.2, 20.4, "down"), (-6, 11, "up")):
        s.mark_point("holes", position=(x, 0 if kind == "down" else 4, z), kind=kind)
    wagons = [(-6.7, 3.6, 26), (-6.7, 3.2, 18), (-6.7, 2.6, 12), (-6.6, 0.8, 9.4), (-5.4, 0, 8)]
    right_wagons = [(-x, y, z + 5) for x, y, z in wagons]

    def over_roof(end):
        """From behind the right wagons over their roofs, and down their side."""
        return [(9.7, 1.5, 31.8), (9.7, 3.8, 31.6), (8.9, 4.2, 31.2), (7.3, 4.2, 30.4), (6.7, 3.4, 29.8), (6.7, 2.6, end + 4), (6.6, 0.8, end + 1.4), (5.4, 0, end)]

    s.crawl_route("left wagons near", wagons, (-5.9, 0, 5.9))
    s.crawl_route("left wagons", wagons, (-5.9, 0, 9.3), (-2.7, 0, 6.7), aside=(0, 0, 3))
    s.crawl_route("left wagons far", wagons, (-3.1, 0, 11.1), (-3.1, 0, 8.1), aside=(0, 0, 6))
    s.crawl_route("left wagons farthest", wagons, (-5.7, 0, 15.5), (-2.5, 0, 11.5), (-2.5, 0, 8.5), aside=(0, 0, 9))
    s.crawl_route("right wagons farthest", over_roof(22), (5.1, 0, 19.1), (2.3, 0, 14.5), (2.3, 0, 5.7))
    s.crawl_route("right wagons far", over_roof(19), (6.3, 0, 11.3), (3.7, 0, 8.7), (3.5, 0, 5.9))
    s.crawl_route("right wagons", over_roof(16), (2.7, 0, 15.9), (1.7, 0, 14.9))
    s.crawl_route("right wagons near", right_wagons, (6.9, 0, 11.5), (6.9, 0, 7.3), (6.1, 0, 5.5))
    s.route("fly_routes", "under the signals", [(0, 16, 52), (-2, 8, 34), (1, 5.6, 23), (2, 4, 11), (0, 2.2, 3)])
    s.route("fly_routes", "from the water tower", [(20, 14, 30), (12, 11, 22), (4, 7, 14), (-1, 4, 7), (0, 2.2, 3)])
    s.mark_point("barriers", kind="fence", node="fence_1", position=(4.6, 0, 22.4), yaw=95, hinge=(0, 0, 0), size=(2.3, 1.1, 0.1), hp=60)
    for k, (x, z) in enumerate(((-1.8, 11.2), (3.2, 15.0), (-2.6, 18.2), (5.4, 24.0))):
        s.mark_point("tanks", kind="liquid_nitrogen" if k == 3 else "fuel_tank", position=(x, 0, z))
    s.mark_point("butcher_points", position=(-3, 0, 32), yaw=180)
