"""Bridge: the last convoy out of the city stopped here. Low sun behind the tower, long shadows towards the player."""
import numpy as np
from kit import buildings as b, cars, panels, props as p, vehicles as v

EYE = (0, 1.7, 0)
HALF = 8.6  # half width of the roadway
TOWER, REAR, SPAN = 38.0, -50.0, 130.0  # z of the tower in front of the player and of the one behind, distance to the next ones
GANTRY = 32.7  # carries the road sign; zombies drop from behind it
RIVER = -7.0  # height of the water
PAINTWORK = (0.20, 0.30, 0.26)  # faded green steel


def build(s):
    air(s)
    deck(s)
    distant_road(s)
    river(s)
    for z, is_distant in ((TOWER, False), (TOWER + SPAN, True), (REAR, True)):
        tower(s, z, is_distant)
    cables(s)
    gantry(s)
    sunlight(s)
    jam(s)
    checkpoint(s)
    markers(s)


def air(s):
    s.sky_zenith, s.sky_horizon, s.sky_ground = (0.13, 0.16, 0.21), (0.50, 0.34, 0.20), (0.10, 0.08, 0.06)
    s.sky_options = dict(
        zenith=(0.20, 0.27, 0.37),
        horizon=(0.84, 0.52, 0.28),
        clouds=(0.46, 0.30, 0.26),
        cover=0.55,
        sun=(-7, 13),
        sun_colour=(1, 0.80, 0.48),
        sun_size=2.4,
        halo=30,
        skyline=4,
        seed=12,
    )
    s.air = dict(fog_colour=(0.60, 0.33, 0.15), fog_density=0.0062, ambient=(0.22, 0.19, 0.17), sky=(0.30, 0.25, 0.22), exposure=0.95)
    s.sun(-14, 17, (2.9, 1.65, 0.78), 0.02)
    s.sun(165, 42, (0.26, 0.32, 0.44), 0.25)


def deck(s):
    b.sky_dome(s)
    holes = [(-4.6, 15.2, 1.15), (4.4, 25.5, 1.15)]
    b.ground(s, "asphalt", -HALF, -10, HALF, 62, holes)
    for x, z, half in holes:
        with s.at(x, 0, z):
            p.hole(s, half, 1.4, seed=int(z), rim="asphalt", wall="rust")
    for i in range(13):
        for x in (-2.9, 2.9):
            s.decal("stripe", (x, 0, 2 + i * 4.6), (0.15, 2.4))
    p.road_wear(
        s,
        stripe=[(side * (HALF - 0.35), 1 + i * 4.0, 0.14, 4.1, 0) for side in (-1, 1) for i in range(13)],
        patch=((0.6, 6.8, 2.4, 3.2, 0), (-4.4, 11.4, 2.2, 4.4, 2), (4.5, 19.6, 2.4, 3.6, 0)),
        drain=[(side * (HALF - 0.28), z, 0.42, 0.62, 0) for side in (-1, 1) for z in (6.4, 17.2, 29.0)],
        skid=((0.2, 14.0, 2.0, 7.5, 14), (5.2, 8.2, 1.9, 5.6, -6), (-5.6, 17.8, 1.9, 6.4, 0)),
    )
    for side in (-1, 1):
        p.kerb(s, (side * HALF, -2), (side * HALF, 34), 0.20)
    for side in (-1, 1):
        s.box("concrete", (side * (HALF + 0.95), 0.02, 26), (1.9, 0.34, 72), bevel=0.03, floor=True)
        for i in range(36):
            z = -9 + i * 2
            s.box("paint", (side * (HALF + 1.86), 0.75, z), (0.09, 1.15, 0.12), bevel=0.01, tint=PAINTWORK)
        for y, r in ((1.30, 0.045), (0.95, 0.022), (0.62, 0.022), (0.35, 0.022)):
            for z0, z1 in ((-10, 13.2), (16.4, 29), (31.6, 62)) if side < 0 else ((-10, 20.6), (23.6, 62)):
                s.pipe("paint", [(side * (HALF + 1.86), y, z0), (side * (HALF + 1.86), y, z1)], r, 6, PAINTWORK)
        s.box("paint", (side * (HALF + 2.3), -0.35, 26), (0.6, 1.0, 72), bevel=0.03, tint=PAINTWORK, cells=6)
        s.solid((side * (HALF + 1.9), 0.6, 26), (0.15, 1.3, 72))
        # torn rail
        gap = 14.8 if side < 0 else 22.1
        s.pipe(
            "paint",
            [(side * (HALF + 1.86), 1.30, gap - 1.6), (side * (HALF + 2.3), 1.2, gap - 0.8), (side * (HALF + 2.9), 0.6, gap - 0.1)],
            0.045,
            6,
            PAINTWORK,
        )
    for name, x, z, size, yaw in (
        ("crack", -1.6, 5.4, 3.6, 10),
        ("crack_b", -4.5, 15, 5, 60),
        ("crack", 4.4, 25, 5, 80),
        ("blood_drag", 1.1, 8.4, 1.6, -14),
        ("blood_pool", 0.4, 10.4, 1.3, 30),
        ("litter", 2.4, 4.8, 2.8, 0),
        ("litter", -3.6, 8.6, 3, 60),
        ("soot", 5.6, 17, 7, 0),
        ("blood_splash", -1.8, 13, 2.2, 70),
        ("leaves", 6.4, 5, 3, 0),
        ("soot", -5.6, 28, 6, 0),
    ):
        s.decal(name, (x, 0, z), (size, size * (2 if name == "blood_drag" else 1)), yaw=yaw, cells=3)


def distant_road(s):
    """The roadway behind the player and far ahead. Only cutscenes show it."""
    starts = [*np.arange(-130, -10, 20), *np.arange(62, 182, 20)]
    for z in starts:
        s.panel("asphalt", (-HALF, 0, z), (HALF * 2, 0, 0), (0, 0, 20), (0, 1, 0))
        for k in range(0, 20, 5):
            for x in (-2.9, 2.9):
                s.decal("stripe", (x, 0, z + k), (0.15, 2.4), cells=1)
        for side in (-1, 1):
            s.box("concrete", (side * (HALF + 0.95), 0.02, z + 10), (1.9, 0.34, 20), bevel=0)
            s.box("paint", (side * (HALF + 2.3), -0.35, z + 10), (0.6, 1.0, 20), bevel=0, tint=PAINTWORK)
            for y, r in ((1.30, 0.045), (0.95, 0.022), (0.62, 0.022), (0.35, 0.022)):
                s.pipe("paint", [(side * (HALF + 1.86), y, z), (side * (HALF + 1.86), y, z + 20)], r, 4, PAINTWORK)
            for k in range(0, 20, 4):
                s.box("paint", (side * (HALF + 1.86), 0.75, z + k), (0.09, 1.15, 0.12), bevel=0, tint=PAINTWORK)


def river(s, reach=215, piece=43):
    """Dull water with glossy streaks that reflect the sky."""
    for x in np.arange(-reach, reach, piece):
        for z in np.arange(-reach, reach, piece):
            s.panel("asphalt", (x, RIVER, z), (piece, 0, 0), (0, 0, piece), (0, 1, 0), (0.04, 0.22, 0.32), cells=2, mapped=False)
    rng = np.random.default_rng(13)
    for _ in range(100):
        x, z, long = rng.choice((-1, 1)) * rng.uniform(48, 190), rng.uniform(-120, 150), rng.uniform(16, 60)
        wide = abs(x) * rng.uniform(0.01, 0.05)
        s.panel("asphalt_wet", (x, RIVER + 0.2, z), (wide, 0, 0), (0, 0, long), (0, 1, 0), (0.3, 0.5, 0.55), mapped=False)


def tower(s, z, is_distant=False):
    """Steel portal: two legs, cross pieces and braces."""
    height, legs = 46, HALF + 3.2
    for side in (-1, 1):
        s.box("paint", (side * legs, height / 2 - 4, z), (2.3, height + 8, 3.2), bevel=0.08, tint=PAINTWORK, solid=not is_distant, cells=4)
        if is_distant:
            continue
        for k in (-1, 1):
            s.box(
                "paint", (side * legs + k * 1.05, height / 2, z - 1.62), (0.30, height, 0.16), bevel=0.02, tint=np.multiply(PAINTWORK, 0.85)
            )
        for y in np.arange(1.5, height, 2.4):
            s.box("paint", (side * legs, y, z - 1.63), (2.3, 0.22, 0.12), bevel=0.02, tint=np.multiply(PAINTWORK, 0.9))
        s.box("concrete", (side * legs, 0.55, z), (3.3, 1.9, 4.2), bevel=0.08)
    for y, deep in ((9.2, 2.0), (22, 1.8), (34, 1.8), (45, 2.4)):
        s.box("paint", (0, y, z), (legs * 2 - 2.2, deep, 2.2), bevel=0.06, tint=PAINTWORK, cells=4)
        if not is_distant:
            for x in np.linspace(-legs + 1.6, legs - 1.6, 12):
                s.box("paint", (x, y, z - 1.14), (0.14, deep, 0.12), bevel=0.01, tint=np.multiply(PAINTWORK, 0.85))
    for y0, y1 in ((10.2, 21.1), (22.9, 33.1), (34.9, 43.8)):
        for k in (-1, 1):
            for dz in (-0.9, 0.9) if not is_distant else (0,):
                s.pipe("paint", [(-k * (legs - 1.1), y0, z + dz), (k * (legs - 1.1), y1, z + dz)], 0.26, 4, PAINTWORK)
    if not is_distant:
        for side in (-1, 1):
            s.box("signs", (side * 5, 8.05, z - 1.0), (0.5, 0.18, 0.3), bevel=0.03, glow=(3.4, 0.2, 0.1))
            p.glow(s, (side * 5, 8.0, z - 1.3), 2.8, (0.7, 0.05, 0.02), EYE)


def cable_height(z):
    """Returns the height of the main cable, which hangs from the tops of the towers and is lowest beside the player."""
    if REAR < z < TOWER:
        return 4.2 + 41 * ((z + 6) / (TOWER + 6)) ** 2
    t = max(z - TOWER, REAR - z) / SPAN
    return 45 - 4 * 36 * t * (1 - t)


def cables(s):
    for side in (-1, 1):
        x = side * (HALF + 2.35)
        zs = np.concatenate([np.linspace(REAR - 78, REAR, 10)[:-1], np.linspace(REAR, TOWER, 28), np.linspace(TOWER, TOWER + SPAN, 20)[1:]])
        s.pipe("paint", [(x, cable_height(z), z) for z in zs], 0.22, 8, PAINTWORK)
        for z in np.arange(-126, TOWER + SPAN - 4, 4.0):
            if min(abs(z - TOWER), abs(z - REAR)) < 3:
                continue
            broken = side > 0 and abs(z - 22) < 1.5
            low = cable_height(z) - 3 if broken else 0.2
            for k in (-0.09, 0.09) if -26 <= z < 50 else (0,):
                s.pipe("steel", [(x, low, z + k), (x, cable_height(z), z + k)], 0.028, 4)


def gantry(s):
    """Lattice over the road, on posts that stand outside the railings."""
    low, high, reach = 4.0, 5.5, HALF + 2.3
    for side in (-1, 1):
        s.box("paint", (side * reach, high / 2, GANTRY), (0.34, high + 0.6, 0.34), bevel=0.03, tint=PAINTWORK, solid=True)
        s.box("paint", (side * reach, 0.18, GANTRY), (0.58, 0.08, 0.7), bevel=0.01, tint=PAINTWORK)
    for y in (low, high):
        s.box("paint", (0, y, GANTRY), (reach * 2 - 0.34, 0.2, 0.2), bevel=0.02, tint=PAINTWORK, cells=4)
    for side in (-1, 1):
        feet = side * np.linspace(4.1, reach - 0.2, 5)
        for k, (x0, x1) in enumerate(zip(feet, feet[1:])):
            s.pipe("paint", [(x0, (low, high)[k % 2], GANTRY), (x1, (high, low)[k % 2], GANTRY)], 0.05, 4, PAINTWORK)
            s.box("paint", (x0, (low + high) / 2, GANTRY), (0.1, high - low, 0.1), bevel=0, tint=PAINTWORK)
    s.box("steel", (0, 4.7, GANTRY - 0.18), (7.5, 1.9, 0.12), bevel=0.03, tint=0.6)
    v.sign(s, "bridge_sign", (0, 4.7, GANTRY - 0.24), (7.3, 1.82), (0, 0, -1), tint=1.1)


def tarpaulin(s, side, z, length):
    """Tarpaulin over a railing. It hides zombies that climb up on the outside."""
    columns = 41
    along = np.linspace(-length / 2, length / 2, columns)
    fold = 0.5 + 0.5 * np.sin(along * 8 + 2.2 * np.sin(along * 2.6 + z))
    rows = []
    for out, y, slack in (
        (0.10, 1.10, 0),
        (0.055, 1.33, 0),
        (0, 1.365, 0),
        (-0.055, 1.33, 0),
        (-0.07, 1.12, 0.4),
        (-0.07, 0.70, 0.9),
        (-0.09, 0.27, 1.5),
    ):
        hem = slack * (0.05 * np.sin(along * 1.9 + z) - 0.04 * fold)
        x = side * (HALF + 1.86 + out - 0.10 * slack * fold)
        rows.append(np.column_stack([x, y + hem, z + along * (1 - 0.03 * slack * fold)]))
    spread = np.stack(np.meshgrid(along, np.linspace(-0.2, 1.1, len(rows))), -1) / 1.6
    panels.surface(s, "cloth", rows, panels.grid(len(rows), columns), (-side, 0.6, 0), (0.46, 0.52, 0.36), 70, uv=spread.reshape(-1, 2))


def sunlight(s):
    """Glare of the low sun."""
    sun_position = 120 * np.array((np.sin(np.radians(-7)), np.tan(np.radians(13)), np.cos(np.radians(-7))))
    p.glow(s, sun_position, 90, (0.85, 0.42, 0.14), EYE)
    p.glow(s, sun_position, 34, (1.6, 1.1, 0.55), EYE)


def jam(s):
    """Cars in the lanes, with space for zombies to walk between them."""
    stranded = [
        (-5.9, 8.0, 6, (0.34, 0.07, 0.05), "sedan", {}),
        (5.7, 11.4, -8, (0.13, 0.20, 0.30), "hatch", {}),
        (0.3, 18.6, 24, (0.58, 0.56, 0.50), "sedan", dict(flat=(0,))),
        (-6.3, 22.4, -3, (0.12, 0.13, 0.14), "hatch", {}),
        (-1.3, 28.8, -70, (0.62, 0.42, 0.06), "sedan", dict(taxi=True)),
        (6.5, 31.2, 5, (0.40, 0.40, 0.38), "sedan", {}),
        (-5.9, 33.4, 2, (0.20, 0.28, 0.22), "sedan", {}),
        (2.3, 43, 3, (0.5, 0.1, 0.07), "hatch", {}),
        (-5.5, 46, 0, (0.3, 0.3, 0.34), "sedan", {}),
        (6, 48, 0, (0.5, 0.5, 0.48), "hatch", {}),
    ]
    for x, z, yaw, tint, style, more in stranded:
        with s.at(x, 0, z, yaw):
            cars.car(s, tint, style, **more)
    with s.at(6.0, 0, 17.6, yaw=14):
        cars.car(s, burnt=True, flat=(0, 1, 2))
    with s.at(6.0, 0.8, 17.9):
        p.fire(s, 1.7)
    s.lamp((5.6, 2.2, 17.2), (12, 4.8, 1.1), 14, 0.5, "fire", baked=0.5)
    with s.at(-2.4, 0, 37.5, yaw=82):
        v.bus(s, (0.50, 0.40, 0.12))
    # lorry with a container that opens towards the player
    with s.at(7.0, 1.05, 40.5, yaw=2):
        v.container(s, (0.16, 0.26, 0.36), 7, open_door=True)
    with s.at(7.0, 0, 40.5, yaw=2):
        s.box("steel", (0, 0.85, 0), (2.2, 0.3, 7.4), bevel=0.03)
        for x in (-1, 1):
            for z in (-2.6, -1.5, 2.6):
                v.wheel(s, x, z, 0.48, 0.3)


def checkpoint(s):
    """The soldiers' post in front of the player: barriers, sandbags, a dead floodlight mast, bodies."""
    for x, z, yaw in ((-6.7, 2.9, -46), (6.6, 2.7, 46)):
        with s.at(x, 0, z, yaw):
            p.jersey_barrier(s, manned=True)
    with s.at(7.1, 0, 4.7, yaw=-12):
        p.sandbags(s, 2.8, 5)
    with s.at(-7.9, 0, 5.6, yaw=70):
        p.sandbags(s, 2.4, 4)
    with s.at(-8.1, 0, 12.8):
        for i, (x, z) in enumerate(((0, 0), (0.1, 1.0))):
            with s.at(x, 0, z, i * 17):
                p.crate(s, 0.8, (0.55, 0.62, 0.42))
        with s.at(0.05, 0.8, 0.45, 24):
            p.crate(s, 0.66, (0.55, 0.62, 0.42))
    for x, z, yaw in ((2.9, 7.4, 96), (-2.6, 10.6, 20), (3.4, 14.4, 160)):
        with s.at(x, 0, z, yaw):
            p.covered_body(s, tint=(0.62, 0.66, 0.50))
    with s.at(1.7, 0, 5.6, 80):
        p.crowd_fence(s, fallen=True)
    for k, (x, z, yaw) in enumerate(((-3.4, 19.6, 70), (2.8, 22.2, 100))):
        with s.at(x, 0, z, yaw), s.movable(f"fence_{k + 1}"):
            p.crowd_fence(s)
    for x, z, fallen in ((-2.4, 4.4, False), (2.3, 8.9, True), (-0.9, 15.6, False), (8.0, 8.4, False)):
        with s.at(x, 0, z, x * 30):
            p.cone(s, fallen)
    for x, z, fallen in ((-8.0, 9.2, False), (-7.4, 9.7, False), (8.1, 14.2, False)):
        with s.at(x, 0, z, 20):
            p.barrel(s, (0.40, 0.10, 0.05), fallen)
    with s.at(-9.4, 0.19, 18.0, yaw=90):
        p.street_lamp(s, 7, 2.2, lit=False)
    with s.at(9.4, 0.19, 27.0, yaw=-90):
        p.street_lamp(s, 7, 2.2, lit=False, bent=-7)
    with s.at(-9.4, 0.19, 46.0, yaw=90):
        p.street_lamp(s, 7, 2.2, lit=False)
    for side, z, length in ((-1, 14.8, 4.1), (1, 9, 4.1), (1, 21.2, 4.8)):  # the first and the last cover the gaps in the railing
        tarpaulin(s, side, z, length)
    for i, (x, z) in enumerate(((3.8, 5.0), (4.3, 5.5), (-8.2, 17.4))):
        with s.at(x, 0, z, i * 70):
            p.trash_bag(s, 0.34, i + 4, "rubber")


def markers(s):
    s.stand_point((0, 0, 0), 0, switch_yaws=(-35, 0, 35))
    s.stand_point((-3.5, 0, 0), 8, switch_yaws=(-35, 0, 35))
    s.stand_point((3.5, 0, 0), -8, switch_yaws=(-35, 0, 35))
    s.spawn("far lanes left", (-1.6, 0, 51), size=(4, 4), waypoints=("gap left",))
    s.spawn("far lanes right", (-0.2, 0, 42), size=(1.6, 1.6), waypoints=("gap right",))
    s.enter("torn rail left", (-10.5, 0.19, 14.8), "Jump_Lancan", 90, 2.4)
    s.enter("torn rail right", (10.5, 0.19, 22.1), "Jump_Lancan", 270, 2.4)
    s.enter("rail right near", (10.5, 0.19, 9.0), "Jump_Lancan", 270, 2.4)
    s.enter("hole left", (-4.6, 0, 15.2), "ClimbUp", 170, hole=1.15)
    s.enter("hole right", (4.4, 0, 25.5), "ClimbUp", 190, hole=1.15)
    s.enter("container", (6.9, 0, 36.9), "Jump_Container", 180, 2.0)
    s.spawn("from the gantry", (0, 0, 33.6), "Falldown", 180, (5, 0))
    s.spawn("under the taxi", (-1.3, 0, 26.9), "CreepOut", 180, (2, 0.6))
    s.waypoint("gap left", (-3.0, 0, 24), 180)
    s.waypoint("gap right", (3.2, 0, 20.5), 190)
    for x, z, kind in ((-4.6, 15.2, "down"), (4.4, 25.5, "down"), (0, 33.6, "up")):
        s.mark_point("holes", position=(x, 0 if kind == "down" else 8.2, z), kind=kind)
    leg = [(-10.3, 9, 36.3), (-10.3, 6, 36.3), (-10.1, 1, 35.9), (-9.4, 0, 34.6)]
    bus = [(0, 0, 44), (0, 0, 40), (0, 1, 39), (0, 3, 38.4), (0, 3.3, 37.4), (0, 2.8, 36.4), (0, 0.5, 36.2), (0.2, 0, 35)]
    lorry = [(7.2, 3.7, 43.4), (7, 3.7, 40), (6.8, 3.7, 37.4), (6.8, 3.2, 37), (6.8, 2, 37), (6.8, 0.5, 36.8), (7, 0, 35.8)]
    right_leg = [(-x, y, z) for x, y, z in leg]
    s.crawl_route("tower leg left", leg, (-9.3, 0, 19.5), (-8.3, 0, 18.5), (-8.3, 0, 16.1), (-4.1, 0, 11.1), (-3.9, 0, 4.1))
    s.crawl_route("tower leg left behind", leg, (-8.7, 0, 29.1), (-4.9, 0, 25.3), (-4.5, 0, 18.7), (-2.5, 0, 16.7), aside=(0, 0, 1.4))
    s.crawl_route("bus left", bus, (-4.7, 0, 29.3), (-4.7, 0, 26.1), (-3.9, 0, 19.5), (-1.9, 0, 17.1), aside=(-2.4, 0, 0))
    s.crawl_route("bus", bus, (2.1, 0, 29.1), (2.1, 0, 21.5), (2.9, 0, 15.3), (-0.1, 0, 12.3), aside=(-1, 0, 0))
    s.crawl_route("bus right", bus, (6.5, 0, 26.7), (6.5, 0, 22.1), (3.7, 0, 15.1), (2.1, 0, 13.5), aside=(0.8, 0, 0))
    s.crawl_route("lorry", lorry, (8.5, 0, 33.5), (8.3, 0, 16.1), (3.9, 0, 13.9), (3.7, 0, 6.1))
    s.crawl_route("tower leg right behind", right_leg, (9.5, 0, 28.5), (8.5, 0, 27.5), (9.3, 0, 10.7), aside=(0, 0, 1.4))
    s.crawl_route("tower leg right", right_leg, (7.7, 0, 27.9), (7.7, 0, 21.1), (9.5, 0, 19.3), (8.9, 0, 9.1))
    s.route("fly_routes", "through the tower", [(-4, 30, 70), (0, 18, 44), (3, 10, 26), (1, 5, 13), (0, 2.2, 3)])
    s.route("fly_routes", "from below", [(-24, -10, 30), (-16, 3, 24), (-8, 8, 18), (2, 5, 11), (0, 2.2, 3)])
    s.mark_point("barriers", kind="fence", node="fence_1", position=(-3.4, 0, 19.6), yaw=70, hinge=(0, 0, 0), size=(2.3, 1.1, 0.1), hp=60)
    s.mark_point("barriers", kind="fence", node="fence_2", position=(2.8, 0, 22.2), yaw=100, hinge=(0, 0, 0), size=(2.3, 1.1, 0.1), hp=60)
    for i, (x, z) in enumerate(((-3.6, 12.2), (3.8, 16.6), (-2.9, 21.8), (0.4, 15.6))):
        s.mark_point("tanks", kind="liquid_nitrogen" if i == 3 else "fuel_tank", position=(x, 0, z))
    s.mark_point("butcher_points", position=(0, 0, 34.5), yaw=180)
