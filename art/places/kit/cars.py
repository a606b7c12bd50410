"""Passenger cars: intact, as taxi or police car, or burnt out. Each stands on y = 0 with its front towards +z."""
import numpy as np
from scipy.interpolate import PchipInterpolator
from . import geometry as g
from .panels import flat, glazing, grid, is_near, pane, sign, skin, surface, weathered, wheel

GLOW_RED, GLOW_WHITE = (2.2, 0.10, 0.06), (3.2, 3.0, 2.5)
TYRE = 0.335

# `top`: height of bonnet, belt line and boot along the car (z, y). `front` and `back`: lower and upper edge of the windscreen and the rear window.
CARS = {
    "sedan": dict(
        half=0.90,
        ends=(-2.28, 2.30),
        wheels=(-1.36, 1.42),
        top=[(-2.28, 0.86), (-2.12, 0.955), (-1.60, 0.995), (-0.2, 0.955), (1.10, 0.945), (1.62, 0.885), (2.08, 0.80), (2.30, 0.715)],
        front=((1.24, 0.95), (0.44, 1.385)),
        back=((-1.74, 0.99), (-0.98, 1.375)),
        posts=(-0.16,),
        last=0.24,
        roof=0.60,
    ),
    "hatch": dict(
        half=0.88,
        ends=(-1.95, 2.00),
        wheels=(-1.20, 1.22),
        top=[(-1.95, 0.94), (-1.80, 1.00), (-0.3, 0.975), (0.95, 0.955), (1.45, 0.90), (1.80, 0.82), (2.00, 0.73)],
        front=((1.14, 0.95), (0.48, 1.46)),
        back=((-1.86, 1.01), (-1.56, 1.45)),
        posts=(-0.08, -0.98),
        last=0.16,
        roof=0.62,
    ),
    "cab": dict(
        half=0.95,
        ends=(0.40, 2.66),
        wheels=(1.74,),
        top=[(0.40, 1.14), (1.50, 1.12), (1.95, 1.06), (2.40, 0.95), (2.66, 0.83)],
        front=((1.86, 1.09), (1.06, 1.95)),
        back=((0.62, 1.14), (0.62, 1.97)),
        posts=(),
        last=0.10,
        roof=0.78,
    ),
}


class Shell:
    """The outline of a car: returns the position of its body panels at any point."""

    BEND = (0, 0.02, 0.065, 0.165, 0.29, 0.66), (0, 0.5, 0.8, 1.0, 1.15, 1.5)  # distance from the end; how far around the corner

    def __init__(self, style):
        car = CARS[style]
        self.__dict__.update(car)
        tail, nose = self.ends
        self.height = PchipInterpolator(*np.array(car["top"]).T)
        ends = [(tail, 0.87), (tail + 0.30, 0.965), (tail + 0.9, 1), (nose - 1.0, 1), (nose - 0.38, 0.97), (nose, 0.85)]
        if len(self.wheels) == 1:
            ends[:3] = [(tail, 1), (tail + 0.1, 1), (tail + 0.4, 1)]
        self.width = PchipInterpolator(*np.array(ends).T)
        self.arch = TYRE * 1.22 if style != "cab" else 0.45

    def low(self, z):
        """Returns the height of the lower edge (the sill, or the arch above a wheel), and whether it is an arch."""
        tail, nose = self.ends
        sill = 0.24 + 0.07 * np.clip(1 - min(z - tail, nose - z) / 0.35, 0, 1)
        for wheel_at in self.wheels:
            if abs(z - wheel_at) < self.arch:
                return max(sill, TYRE + np.sqrt(self.arch**2 - (z - wheel_at) ** 2)), True
        return sill, False

    def half_ring(self, z):
        """Returns half a cross-section as points (x, y): from the lower edge up, and in to the centre line."""
        w, top = self.width(z) * self.half, float(self.height(z))
        low, arched = self.low(z)
        flare = 0.012 if arched else -0.022
        crease = max(0.60, low + 0.05)
        shoulder = max(top - 0.115, crease + 0.01)
        return [
            (w + flare - 0.018, low),
            (w + flare, low + 0.022),
            (w + 0.004, crease),
            (w - 0.014, shoulder),
            (w - 0.055, top - 0.035),
            (w - 0.17, top - 0.004),
            (w * 0.45, top + 0.016),
        ]

    def side(self, z, y):
        """Returns the distance of the side from the centre line."""
        ring = self.half_ring(z)[:5]
        return float(np.interp(y, [p[1] for p in ring], [p[0] for p in ring]))

    def stations(self, step):
        tail, nose = self.ends
        positions = [*np.linspace(tail, nose, round((nose - tail) / step)), tail + 0.06, nose - 0.06, self.front[0][0], self.back[0][0]]
        positions = [z for z in positions if all(abs(abs(z - w) - self.arch) > 0.05 and abs(z - w) > self.arch for w in self.wheels)]
        for w in self.wheels:
            positions += [w + k * self.arch * np.cos(a) for a in np.radians((4, 24, 46, 68)) for k in (-1, 1)]
            positions += [w, w - self.arch - 0.012, w + self.arch + 0.012]
        positions = np.unique(np.round(positions, 3))
        return positions[(positions >= tail) & (positions <= nose)]

    def before_arch(self, end):
        """Returns the largest `u` (see `around`) that a bumper can reach before it meets the wheel arch."""
        space = abs(self.ends[end > 0] - self.wheels[-(end > 0)]) - self.arch - 0.03
        return float(np.interp(space, *self.BEND))

    def around(self, end, u):
        """Returns point and outward direction on the outline of an end, for bumpers and lamps.
        `u` is 0 in the middle of the end, 1 at its corner, and larger along the side."""
        a = np.abs(u)
        distances, marks = self.BEND
        x = np.interp(a, marks, (0, 0.50, 0.78, 0.935, 0.985, 1.0)) * self.half * np.sign(u)
        back = np.interp(a, marks, distances)
        angle = np.interp(a, marks, (0, 0.10, 0.45, 1.05, 1.40, 1.57)) * np.sign(u)
        z = self.ends[1] - back if end > 0 else self.ends[0] + back
        return np.stack([x, 0 * x, z], -1), np.stack([np.sin(angle), 0 * x, np.cos(angle) * end], -1)


def wrap_around(s, shell, material, end, span, profile, tint=1.0, steps=6, glow=None):
    """Adds a strip that bends around the front (end 1) or the rear (-1) of a car; profile: (height, distance from the outline)."""
    u = np.linspace(*span, steps + 1)
    at, out = shell.around(end, u)
    rows = [at + out * distance + (0, height, 0) for height, distance in profile]
    mean_direction = out.mean(0)
    surface(
        s,
        material,
        np.concatenate(rows),
        grid(len(profile), steps + 1),
        mean_direction + (0, 1e-3, 0) if abs(mean_direction[2]) > 0.05 else mean_direction,
        tint,
        50,
        glow,
    )


def lower_body(s, shell, material, tint, near, dents=()):
    stations = shell.stations(0.30 if near else 0.5)
    rings, tail, nose = [], *shell.ends
    for z in stations:
        half = shell.half_ring(z)
        top = float(shell.height(z)) + 0.02
        ring = np.array([(x, y, z) for x, y in half] + [(0, top, z)] + [(-x, y, z) for x, y in half[::-1]])
        for end, closeness in ((1, nose - z), (-1, z - tail)):
            if len(shell.wheels) == 2 or end > 0:
                ring[:, 2] -= end * 0.15 * np.clip(1 - closeness / 0.5, 0, 1) * (np.abs(ring[:, 0]) / shell.half) ** 3
        for at, reach, deep in dents:
            ring[:, 0] *= 1 - deep * np.exp(-((ring - at) ** 2).sum(1) / reach**2)
        rings.append(ring)
    vertices, triangles = g.loft(rings)
    count, around = len(stations), len(rings[0])
    skins = (count - 1) * around * 2
    strip, between = np.arange(skins) // 2 % around, np.arange(skins) // 2 // around
    centre = (stations[between] + stations[between + 1]) / 2
    names = np.full(len(triangles), material, object)
    names[:skins][strip == around - 1] = "rubber"
    covered = (strip >= 5) & (strip <= 8) & (centre > shell.back[0][0]) & (centre < shell.front[0][0])
    keep = np.ones(len(triangles), bool)
    keep[:skins] = ~covered
    s.shape(names[keep], (vertices, triangles[keep]), {material: tint, "rubber": 0.30}, 34)
    with s.at(0, 0, (tail + nose) / 2):
        s.box("rubber", (0, 0.44, 0), (shell.half * 2 - 0.52, 0.42, nose - tail - 0.7), bevel=0, tint=0.25, mapped=False)


def greenhouse(s, shell, material, tint, glass, empty, near):
    """Roof, posts and windows."""
    (z0, _), (z1, y1) = shell.front
    (z3, _), (z2, y2) = shell.back
    belt, roof = shell.half - 0.085, shell.roof

    def foot(z):
        return np.array((belt - 0.05 * abs(z) / 2, float(shell.height(z)) - 0.016, z))

    def head(z):
        t = (z - z2) / (z1 - z2)
        return np.array((roof + 0.02 * np.sin(np.pi * t), y2 + (y1 - y2) * t + 0.035 * np.sin(np.pi * t), z))

    cuts = [(foot(z0), head(z1)), *((foot(z), head(z - 0.03)) for z in shell.posts), (foot(z3), head(z2))]
    for side in (-1, 1):
        mirror = np.array((side, 1, 1))
        for i, ((a, b), (c, d)) in enumerate(zip(cuts, cuts[1:])):
            last = shell.last if i == len(cuts) - 2 else 0.032
            quad = np.array((a, c, d, b)) * mirror
            pane(s, flat(quad), (side, 0.3, 0), (0.024, last, 0.038, 0.055 if i == 0 else 0.032), material, tint, glass, empty=empty)
    for za, zb, facing in ((z0, z1, 1), (z3, z2, -1)):
        if za == zb:
            continue
        a, b = foot(za), head(zb)
        quad = [a * (-1, 1, 1), a, b, b * (-1, 1, 1)]
        pane(s, quad, (0, 1, facing), (0.03, 0.055, 0.045, 0.055), material, tint, glass, 0.03, empty=empty)
    rows = np.linspace(z2, z1, 5 if near else 3)
    net = []
    for z in rows:
        x, y, _ = head(z)
        rise = 0.035 * min(1, (z1 - z) / 0.2 + 0.25, (z - z2) / 0.2 + 0.25)
        net += [(k * x, y + h * rise, z) for k, h in ((-1, 0), (-0.93, 0.7), (-0.5, 1.2), (0.5, 1.2), (0.93, 0.7), (1, 0))]
    surface(s, material, net, grid(len(rows), 6), (0, 1, 0), tint, 50)
    return head


def seams(s, shell, tint=0.10):
    """Gaps of doors, bonnet and boot, handles, a moulding along the doors."""
    front, back = shell.wheels[-1] - shell.arch - 0.06, shell.back[0][0] + 0.42 if len(shell.posts) == 1 else shell.posts[-1] - 0.02
    doors = [z for z in (front, shell.posts[0], back)]
    for side in (-1, 1):
        quads = []
        for z in doors:
            heights = np.linspace(
                0.30 if abs(z - shell.wheels[0]) > shell.arch else shell.low(z)[0] + 0.04, float(shell.height(z)) - 0.03, 5
            )
            points = [np.array((side * (shell.side(z, y) + 0.004), y, z)) for y in heights]
            quads += [(p - (0, 0, 0.007), q - (0, 0, 0.007), q + (0, 0, 0.007), p + (0, 0, 0.007)) for p, q in zip(points, points[1:])]
        foot = [
            np.array((side * (shell.side(z, 0.31) + 0.004), 0.31, z))
            for z in np.linspace(front, max(back, shell.wheels[0] + shell.arch + 0.03), 4)
        ]
        quads += [(p - (0, 0.006, 0), q - (0, 0.006, 0), q + (0, 0.006, 0), p + (0, 0.006, 0)) for p, q in zip(foot, foot[1:])]
        skin(s, "rubber", quads, (side, 0, 0), tint)
        for z in (shell.posts[0] + 0.13, back + 0.16):
            s.box("steel", (side * (shell.side(z, 0.80) + 0.012), 0.80, z), (0.030, 0.030, 0.16), bevel=0.008, tint=1.3)
        centre = (front + shell.wheels[0] + shell.arch) / 2
        s.box(
            "rubber",
            (side * (shell.side(centre, 0.50) + 0.006), 0.50, centre),
            (0.022, 0.060, front - shell.wheels[0] - shell.arch - 0.06),
            bevel=0.008,
            tint=0.9,
        )
    lid = []
    for z0, z1 in ((shell.front[0][0], shell.ends[1] - 0.16), (shell.ends[0] + 0.14, shell.back[0][0])):
        if z1 - z0 < 0.2:
            continue
        for side in (-1, 1):
            line = [
                np.array((side * (shell.width(z) * shell.half - 0.15), float(shell.height(z)) + 0.001, z)) for z in np.linspace(z0, z1, 4)
            ]
            lid += [(p - (0.006, 0, 0), p + (0.006, 0, 0), q + (0.006, 0, 0), q - (0.006, 0, 0)) for p, q in zip(line, line[1:])]
    skin(s, "rubber", lid, (0, 1, 0), tint)


def mirrors(s, shell, material, tint):
    z, y = shell.front[0][0] - 0.32, float(shell.height(shell.front[0][0])) + 0.10
    for side in (-1, 1):
        s.box(material, (side * (shell.half + 0.065), y, z), (0.19, 0.125, 0.10), yaw=side * 12, bevel=0.03, tint=tint)
        s.box("rubber", (side * (shell.half - 0.05), y - 0.045, z + 0.01), (0.12, 0.04, 0.06), bevel=0.01, tint=0.7)
        skin(
            s,
            "glass",
            [
                [
                    (side * (shell.half + 0.065) + k * 0.080, y + h * 0.048, z - 0.053 - side * k * 0.017)
                    for k, h in ((-1, -1), (1, -1), (1, 1), (-1, 1))
                ]
            ],
            (0, 0, -1),
            3.0,
        )


def ends(s, shell, material, tint, lights, burnt, near):
    """Bumpers, grille, lamps and plates."""
    tail, nose = shell.ends
    top = float(shell.height(nose - 0.05))
    for end in (1, -1) if len(shell.wheels) == 2 else (1,):
        steps = 12 if near else 8
        reach = shell.before_arch(end)
        wrap_around(
            s,
            shell,
            material,
            end,
            (-reach, reach),
            [(0.30, -0.02), (0.33, 0.035), (0.52, 0.05), (0.575, 0.03), (0.59, -0.04)],
            tint,
            steps,
        )
        if not burnt:
            wrap_around(
                s,
                shell,
                "rubber",
                end,
                (0.02 - reach, reach - 0.02),
                [(0.445, 0.044), (0.45, 0.060), (0.50, 0.060), (0.505, 0.044)],
                0.8,
                steps,
            )
            wrap_around(s, shell, "rubber", end, (-0.55, 0.55), [(0.30, 0.028), (0.34, 0.046), (0.425, 0.053)], 0.35, 4)
    if burnt:
        wrap_around(s, shell, "rubber", 1, (-0.98, 0.98), [(0.60, 0.010), (top - 0.05, 0.004)], 0.2, 6)
        return
    low, high = 0.605, top - 0.035
    # grille: a dark opening with slats, between two glass headlamps with bright reflectors
    wrap_around(s, shell, "rubber", 1, (-0.50, 0.50), [(low, 0.014), (high, 0.006)], 0.25, 4)
    for y in np.linspace(low + 0.02, high - 0.012, 4 if near else 2):
        wrap_around(s, shell, "steel", 1, (-0.48, 0.48), [(y - 0.008, 0.018), (y, 0.028), (y + 0.008, 0.018)], 1.5, 4)
    for side in (-1, 1):
        wrap_around(
            s,
            shell,
            "rubber",
            1,
            (side * 0.54, side * 1.17),
            [(low - 0.005, 0.012), (low, 0.022), (high, 0.016), (high + 0.008, 0.004)],
            0.35,
            4,
        )
        wrap_around(s, shell, "glass", 1, (side * 0.56, side * 1.14), [(low + 0.012, 0.026), (high - 0.010, 0.022)], (3.0, 3.1, 3.2), 4)
        for u, r in ((0.67, 0.046), (0.84, 0.040)):
            at, out = shell.around(1, np.array([side * u]))
            centre = at[0] + out[0] * 0.026 + (0, (low + high) / 2, 0)
            disc = [centre + (np.cos(a) * r, np.sin(a) * r, -np.cos(a) * r * out[0][0] / out[0][2]) for a in np.arange(8) * np.pi / 4]
            surface(
                s,
                "signs",
                [*disc, centre + out[0] * 0.004],
                [(i, (i + 1) % 8, 8) for i in range(8)],
                out[0],
                (0.50, 0.52, 0.54),
                glow=GLOW_WHITE if lights else None,
            )
        wrap_around(s, shell, "signs", 1, (side * 1.02, side * 1.15), [(low + 0.015, 0.029), (high - 0.014, 0.025)], (0.60, 0.26, 0.03), 2)
    if len(shell.wheels) < 2:
        return
    high = float(shell.height(tail + 0.1)) - 0.05
    low = high - (0.17 if len(shell.posts) == 1 else 0.26)
    for side in (-1, 1):
        inner = 0.52 if len(shell.posts) == 1 else 0.78
        wrap_around(
            s,
            shell,
            "rubber",
            -1,
            (side * (inner - 0.02), side * 1.20),
            [(low - 0.012, 0.004), (low - 0.008, 0.016), (high + 0.006, 0.012), (high + 0.012, 0.0)],
            0.35,
            4,
        )
        wrap_around(
            s,
            shell,
            "signs",
            -1,
            (side * inner, side * 1.17),
            [(low, 0.022), ((low + high) / 2, 0.030), (high, 0.018)],
            (0.26, 0.010, 0.012),
            4,
            GLOW_RED if lights else None,
        )
        wrap_around(
            s,
            shell,
            "signs",
            -1,
            (side * 1.06, side * 1.18),
            [(low + 0.01, 0.027), ((low + high) / 2, 0.034), (high - 0.01, 0.023)],
            (0.30, 0.11, 0.015),
            1,
        )
        wrap_around(s, shell, "rubber", -1, (side * inner, side * 1.17), [(low + 0.070, 0.034), (low + 0.078, 0.036)], 0.3, 4)
        wrap_around(
            s,
            shell,
            "signs",
            -1,
            (side * inner, side * (inner + 0.13)),
            [(low + 0.012, 0.030), (low + 0.065, 0.034)],
            (0.62, 0.60, 0.56),
            1,
        )
    plate = f"plate_{'abcde'[int(abs(s.origin @ (3, 0, 5))) % 5]}"
    sign(s, plate, (0, low - 0.02, tail - 0.012), (0.44, 0.12), (0, 0, -1))
    sign(s, plate, (0, 0.475, nose + 0.062), (0.44, 0.11), (0, 0, 1))


def car(s, tint=(0.35, 0.05, 0.04), style="sedan", lights=False, police=False, taxi=False, burnt=False, flat=(), solid=True):
    """A passenger car."""
    shell = Shell(style)
    tail, nose = shell.ends
    half = shell.half
    near = is_near(s)
    seed = int(abs(s.origin @ (7, 3, 11)) * 10) % 1000
    rng = np.random.default_rng(seed)
    material = "rust" if burnt else "paint"
    colour = weathered((0.62, 0.60, 0.60) if burnt else tint, seed, 0.4 if burnt else 0.62, 0.8 if burnt else 0.55)
    dents = [
        ((rng.choice((-1, 1)) * half, rng.uniform(0.45, 0.75), rng.uniform(tail, nose)), rng.uniform(0.2, 0.4), rng.uniform(0.03, 0.09))
        for _ in range(5 if burnt else 2)
    ]
    lower_body(s, shell, material, colour, near, dents)
    head = greenhouse(s, shell, material, colour, glazing, burnt, near)
    for i, (x, z) in enumerate(
        ((half - 0.035, shell.wheels[1]), (0.035 - half, shell.wheels[1]), (half - 0.035, shell.wheels[0]), (0.035 - half, shell.wheels[0]))
    ):
        wheel(s, x, z, TYRE, 0.22, i in flat, burnt and i in flat, near)
    ends(s, shell, material, colour, lights, burnt, near)
    if near:
        if not burnt:
            seams(s, shell)
            for x in (-0.42, 0.16):
                (z0, y0), (z1, y1) = shell.front
                at = np.array((x, y0 + 0.018, z0 - 0.02))
                s.pipe("rubber", [at, at + (0.26, 0.10 * (y1 - y0) / 0.44, -0.17)], 0.009, 4, 0.4)
        mirrors(s, shell, material, np.multiply(tint, 0.9) if not burnt else 0.6)
        s.cylinder("steel", (half * 0.55, 0.27, tail + 0.06), 0.032, 0.20, 8, pitch=90, tint=0.8)
    top = head(0)[1] + 0.035
    if police:
        s.box("rubber", (0, top + 0.02, -0.05), (1.10, 0.045, 0.24), bevel=0.01)
        for side, shine in ((-1, (0.3, 0.5, 3.6)), (1, (3.6, 0.15, 0.1))):
            s.box("signs", (side * 0.32, top + 0.09, -0.05), (0.44, 0.10, 0.21), bevel=0.03, glow=shine)
            band = [(side * (shell.side(z, y) + 0.006), y, z) for y, z in ((0.63, -0.95), (0.63, 0.92), (0.80, 0.92), (0.80, -0.95))]
            skin(s, "signs", [band], (side, 0, 0), (0.03, 0.06, 0.20))
            sign(s, "police", (side * (shell.side(0, 0.715) + 0.007), 0.715, -0.02), (0.86, 0.15), (side, 0, 0))
        s.box("steel", (0, top + 0.09, -0.05), (0.18, 0.08, 0.18), bevel=0.02)
        for x in (-0.34, 0.34):
            s.pipe("rubber", [(x, 0.34, nose + 0.03), (x, 0.40, nose + 0.12), (x, 0.74, nose + 0.11)], 0.026, 6, 0.8)
        for y in (0.46, 0.72):
            s.pipe("rubber", [(-0.46, y, nose + 0.12), (0.46, y, nose + 0.12)], 0.022, 6, 0.8)
    if taxi:
        s.box("rubber", (0, top + 0.01, -0.05), (0.52, 0.03, 0.20), bevel=0.008)
        s.box("signs", (0, top + 0.09, -0.05), (0.46, 0.14, 0.15), bevel=0.02, tint=(0.7, 0.5, 0.1))
        for side in (-1, 1):
            sign(s, "taxi", (0, top + 0.09, -0.05 + side * 0.077), (0.40, 0.12), (0, 0, side), glow=(1.6, 1.3, 0.8))
            positions = np.linspace(-0.86, 0.90, 19)
            squares = []
            for i, (a, b) in enumerate(zip(positions, positions[1:])):
                y = 0.655 + 0.045 * (i % 2)
                squares.append([(side * (shell.side(z, h) + 0.006), h, z) for z, h in ((a, y), (b, y), (b, y + 0.045), (a, y + 0.045))])
            skin(s, "signs", squares, (side, 0, 0), 0.02)
    if solid:
        s.solid((0, 0.5, 0), (half * 2, 1.0, nose - tail))
        s.solid((0, 1.15, -0.2), (1.25, 0.55, 1.9))
