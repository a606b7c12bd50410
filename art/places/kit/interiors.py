"""Pieces for rooms: shells, lamps, pipes, cell fronts, furniture, laboratory gear."""
from contextlib import nullcontext
import numpy as np
from . import geometry as g
from .atlas import region
from .buildings import wall
from .stage import SELF_LIT


def shell(s, x0, z0, x1, z1, height, walls="plaster", ceiling="concrete", tint=1.0, top=1.0, openings=None, thickness=0.3):
    """Four walls and a ceiling seen from inside. `openings` by side: "front" (z1), "back" (z0), "left" (x0), "right" (x1);
    their x runs from left to right as seen from inside."""
    openings = openings or {}
    for side, x, z, yaw, length in (
        ("front", x0, z1, 0, x1 - x0),
        ("right", x1, z1, 90, z1 - z0),
        ("back", x1, z0, 180, x1 - x0),
        ("left", x0, z0, 270, z1 - z0),
    ):
        if openings.get(side) != "none":
            with s.at(x, 0, z, yaw):
                wall(s, walls, length, height, openings.get(side, ()), thickness, tint)
    if ceiling:
        s.box(ceiling, ((x0 + x1) / 2, height + 0.1, (z0 + z1) / 2), (x1 - x0, 0.2, z1 - z0), bevel=0, tint=top)


def strip_light(s, centre, length=1.5, yaw=0, colour=(2.6, 3.1, 2.8), lit=True, hanging=0.0, tilt=0):
    """Fluorescent lamp along z."""
    with s.at(*centre, yaw, tilt):
        s.box("steel", (0, 0.05, 0), (0.20, 0.07, length), bevel=0.015, tint=1.3)
        for x in (-0.05, 0.05):
            s.box("signs", (x, 0, 0), (0.05, 0.045, length * 0.94), bevel=0.01, glow=colour if lit else None, tint=0.45)
    if hanging:
        for k in (-1, 1):
            s.pipe(
                "rubber", [np.array(centre) + (0, 0.08, k * length * 0.35), np.array(centre) + (0, hanging, k * length * 0.35)], 0.006, 3
            )


def pipe_run(s, start, end, count=3, radius=0.07, gap=0.2, materials=("steel", "rust", "paint"), tint=(0.45, 0.12, 0.08)):
    """Parallel pipes with flanges."""
    start, end = np.array(start, float), np.array(end, float)
    direction = g.unit(end - start)
    side = np.cross((0, 1, 0), direction) if abs(direction[1]) < 0.9 else np.array((1.0, 0, 0))
    length = np.linalg.norm(end - start)
    for i in range(count):
        offset = side * (i - (count - 1) / 2) * gap
        material = materials[i % len(materials)]
        r = radius * (1 - 0.22 * (i % 2))
        s.pipe(material, [start + offset, end + offset], r, 8, tint if material == "paint" else 1.0)
        for k in np.arange(1.2, length, 3.4):
            s.pipe("steel", [start + offset + direction * k, start + offset + direction * (k + 0.09)], r * 1.45, 8)


def bars(s, x0, x1, height, gap=0.13, y=0.0, tint=(0.42, 0.46, 0.42), size=0.028):
    """Upright iron bars along x at z = 0 with cross pieces."""
    for x in np.arange(x0 + gap / 2, x1, gap):
        s.box("paint", (x, y + height / 2, 0), (size, height, size), bevel=0, tint=tint, skip="du")
    for k in (0.06, 0.5, 0.97):
        s.box("paint", ((x0 + x1) / 2, y + height * k, 0), (x1 - x0, 0.05, 0.045), bevel=0, tint=tint)


def cell(s, width=2.6, depth=2.4, height=2.7, door=None, inside=True, tint=(0.56, 0.60, 0.50), seed=0):
    """Prison cell: front at z = 0 facing -z, room behind it. `door` names its sliding door, which is then a movable object."""
    centre = width / 2
    s.box("plaster", (centre, height / 2, depth), (width, height, 0.1), bevel=0, tint=np.multiply(tint, 0.8), solid=True)
    for x in (0, width):
        s.box("plaster", (x, height / 2, depth / 2), (0.22, height, depth + 0.3), bevel=0, tint=tint, solid=True)
    s.box("concrete", (centre, 0.01, depth / 2), (width, 0.02, depth), bevel=0, tint=0.7)
    s.box("plaster", (centre, height, depth / 2), (width, 0.06, depth), bevel=0, tint=np.multiply(tint, 0.7))
    s.box("steel", (centre, height - 0.12, -0.03), (width, 0.24, 0.12), bevel=0.01, tint=0.8)
    bars(s, 0.12, width * 0.52, height - 0.2)
    with s.at(0, 0, -0.06), s.movable(door, (width * 0.74, 0, 0)) if door else nullcontext():
        bars(s, width * 0.52, width - 0.12, height - 0.2, tint=(0.46, 0.36, 0.16))
        s.box("steel", (width * 0.56, 1.15, 0), (0.12, 0.26, 0.07), bevel=0.01)
    if inside:
        rng = np.random.default_rng(abs(seed))
        for y in (0.5, 1.5):
            s.box("steel", (0.62, y, depth * 0.55), (0.9, 0.05, 1.9), bevel=0.01, tint=0.8)
            if rng.random() < 0.7:
                s.box("cloth", (0.62, y + 0.09, depth * 0.55), (0.84, 0.12, 1.8), bevel=0.03, tint=(0.48, 0.46, 0.38))
        s.cylinder("paint", (width - 0.5, 0.22, depth - 0.4), 0.18, 0.42, 10, tint=0.8, top=0.22)
        if rng.random() < 0.5:
            s.decal(
                ("blood_splash", "spray_dead", "spray_help")[rng.integers(3)],
                (width * 0.62, 1.5, depth - 0.05),
                (1.2, 1.2),
                (0, 0, -1),
                cells=1,
            )


def rail(s, start, end, height=1.05, tint=(0.40, 0.44, 0.40), gap=1.2):
    """Gallery railing."""
    start, end = np.array(start, float), np.array(end, float)
    for y, r in ((height, 0.03), (height * 0.66, 0.016), (height * 0.33, 0.016)):
        s.pipe("paint", [start + (0, y, 0), end + (0, y, 0)], r, 5, tint)
    length = np.linalg.norm(end - start)
    for k in np.arange(0, length + 0.01, length / max(1, round(length / gap))):
        position = start + (end - start) * k / length
        s.box("paint", position + (0, height / 2, 0), (0.04, height, 0.04), bevel=0, tint=tint)


def stairs(s, width=2.4, steps=14, rise=0.19, run=0.28, material="concrete", rails=True):
    """Flight going up towards +z."""
    for i in range(steps):
        s.box(material, (0, (i + 0.5) * rise, (i + 0.5) * run), (width, rise, run * 1.05), bevel=0.008, floor=True, tint=0.9)
    if rails:
        for x in (-width / 2, width / 2):
            s.pipe("steel", [(x, 0.95, 0), (x, 0.95 + steps * rise, steps * run)], 0.028, 6)
            for i in range(0, steps + 1, 4):
                s.pipe("steel", [(x, i * rise, i * run), (x, 0.95 + i * rise, i * run)], 0.018, 5)


def bench(s, length=1.8, tint=(0.34, 0.22, 0.14)):
    for z in (-0.16, 0, 0.16):
        s.box("wood", (0, 0.46, z), (length, 0.04, 0.13), bevel=0.01, tint=tint)
    for y in (0.62, 0.80):
        s.box("wood", (0, y, 0.27), (length, 0.12, 0.03), bevel=0.01, tint=tint)
    for x in (-length * 0.4, length * 0.4):
        s.box("steel", (x, 0.22, 0), (0.05, 0.44, 0.40), bevel=0.01)
        s.box("steel", (x, 0.65, 0.25), (0.05, 0.45, 0.04), bevel=0.01)
    s.solid((0, 0.4, 0), (length, 0.8, 0.5))


def locker(s, count=3, tint=(0.24, 0.34, 0.34), open_one=True):
    for i in range(count):
        x = (i - (count - 1) / 2) * 0.42
        s.box("paint", (x, 0.95, 0), (0.41, 1.85, 0.48), bevel=0.01, tint=tint)
        if open_one and i == count - 1:
            s.box("rubber", (x, 0.95, -0.235), (0.35, 1.74, 0.03), bevel=0, tint=0.5)
            with s.at(x + 0.19, 0.95, -0.25, yaw=110):
                s.box("paint", (-0.18, 0, 0), (0.37, 1.78, 0.02), bevel=0.004, tint=tint)
        else:
            s.box("paint", (x, 0.95, -0.245), (0.37, 1.78, 0.02), bevel=0.006, tint=np.multiply(tint, 1.12))
            for k in range(4):
                s.box("rubber", (x, 1.60 + k * 0.05, -0.258), (0.22, 0.014, 0.01), bevel=0)
    s.solid((0, 0.95, 0), (count * 0.42, 1.9, 0.5))


def table(s, width=1.6, depth=0.8, height=0.75, material="wood", tint=1.0, fallen=False):
    with s.at(0, depth / 2 if fallen else 0, 0, pitch=90 if fallen else 0):
        s.box(material, (0, height, 0), (width, 0.045, depth), bevel=0.01, tint=tint)
        for x in (-1, 1):
            for z in (-1, 1):
                s.box("steel", (x * (width / 2 - 0.07), height / 2, z * (depth / 2 - 0.07)), (0.045, height, 0.045), bevel=0.005)
    s.solid((0, height / 2, 0), (width, height, depth))


def chair(s, tint=(0.30, 0.20, 0.13), fallen=False):
    with s.at(0, 0.22 if fallen else 0, 0, pitch=86 if fallen else 0):
        s.box("wood", (0, 0.45, 0), (0.42, 0.04, 0.42), bevel=0.01, tint=tint)
        s.box("wood", (0, 0.78, 0.20), (0.40, 0.28, 0.03), bevel=0.01, tint=tint)
        for x in (-0.18, 0.18):
            s.box("wood", (x, 0.22, -0.18), (0.04, 0.44, 0.04), bevel=0.005, tint=tint)
            s.box("wood", (x, 0.46, 0.20), (0.04, 0.92, 0.04), bevel=0.005, tint=tint)


def screen(s, centre, width=0.6, yaw=0, glow=(0.25, 1.1, 0.9), on=True):
    """Monitor facing -z."""
    with s.at(*centre, yaw):
        s.box("rubber", (0, 0, 0), (width, width * 0.62, 0.05), bevel=0.012, tint=1.3)
        s.box("signs", (0, 0, -0.027), (width * 0.92, width * 0.54, 0.006), bevel=0, glow=glow if on else None, tint=0.08)
        s.box("rubber", (0, -width * 0.42, 0.03), (0.05, width * 0.26, 0.04), bevel=0)


IMAGE_CENTRE_ANGLE = 60  # degrees from x towards z, where `image_cylinder` shows the middle of its image


def image_cylinder(s, image_name, radius, low, high, glow, repeats=3, sides=24):
    """Adds a glowing cylinder with an image of the sign atlas around it, `repeats` times."""
    left, top, right, bottom = region(image_name)[1]
    corners, normals, uv = [], [], []
    for k in range(sides):
        a, c = (np.array((np.cos(t), 0, np.sin(t))) for t in (2 * np.pi * k / sides, 2 * np.pi * (k + 1) / sides))
        u0 = (k * repeats / sides) % 1
        quad = [(a, low, u0, 1), (c, low, u0 + repeats / sides, 1), (c, high, u0 + repeats / sides, 0), (a, high, u0, 0)]
        for triangle in ((0, 1, 2), (0, 2, 3)):
            corners.append([quad[i][0] * radius + (0, quad[i][1], 0) for i in triangle])
            normals.append([quad[i][0] for i in triangle])
            uv.append([(left + (right - left) * quad[i][2], top + (bottom - top) * quad[i][3]) for i in triangle])
    normals = np.array(normals) @ s.matrix.T
    s.add("signs", s.world(np.array(corners).reshape(-1, 3)).reshape(-1, 3, 3), normals, np.array(uv), glow, SELF_LIT)


def tank(s, radius=0.75, height=2.5, glow=(0.30, 1.5, 0.72), figure=True):
    """Specimen tank: metal foot and head, glowing liquid, something inside."""
    s.shape(
        "steel", g.lathe([(radius * 1.25, 0), (radius * 1.25, 0.28), (radius * 1.08, 0.42), (radius * 1.02, 0.50), (0, 0.50)], 20), 1.0, 30
    )
    s.shape(
        "steel",
        g.lathe(
            [
                (0, height + 0.5),
                (radius * 1.02, height + 0.5),
                (radius * 1.12, height + 0.6),
                (radius * 1.12, height + 0.95),
                (radius * 0.6, height + 1.1),
                (0, height + 1.1),
            ],
            20,
        ),
        1.0,
        30,
    )
    to_eye = s.eye - s.origin
    # turns the tank so that the player sees one complete body between two posts
    with s.at(yaw=IMAGE_CENTRE_ANGLE - np.degrees(np.arctan2(to_eye[2], to_eye[0]))):
        for angle in np.radians(IMAGE_CENTRE_ANGLE + np.arange(45, 405, 90)):
            x, z = np.cos(angle) * radius * 1.04, np.sin(angle) * radius * 1.04
            s.pipe("steel", [(x, 0.4, z), (x, height + 0.6, z)], 0.035, 6)
        image_cylinder(s, "specimen" if figure else "lamp", radius * 0.94, 0.5, 0.5 + height, np.multiply(glow, 0.95 if figure else 0.3))
    s.solid((0, height / 2 + 0.5, 0), (radius * 2.2, height + 1, radius * 2.2))


def lying_tube(s, name, radius=0.58, length=2.8, floor=1.0, glow=(0.30, 1.5, 0.72)):
    """Specimen tube on a cradle; its mouth is at the origin and faces +z. The intact glass is a movable object.

    Below the glass lie a trough and shards, from which a zombie crawls out at the height `floor`.
    """
    axis = floor + radius * 0.92
    s.box("steel", (0, floor - 0.07, -length / 2), (radius * 1.1, 0.12, length - 0.1), bevel=0.02, tint=0.8)
    for z in (-0.45, 0.45 - length):  # cradle
        s.box("paint", (0, (floor - 0.12) / 2, z), (radius * 1.7, floor - 0.12, 0.30), bevel=0.04, tint=(0.50, 0.36, 0.06))
        s.box("steel", (0, 0.05, z), (radius * 2.1, 0.10, 0.46), bevel=0.02, tint=0.9)
    with s.at(0, axis, 0, pitch=90):  # here y points out of the mouth
        s.shape(
            "steel",
            g.lathe([(0, -length - 0.34), (radius * 0.7, -length - 0.34), (radius * 1.1, -length - 0.2), (radius * 1.1, -length), (0, -length)], 20),
            1.0,
            30,
        )
        for y in (0.0, -length * 0.5):
            hoop = [(radius * 0.98, y - 0.06), (radius * 1.12, y - 0.06), (radius * 1.12, y + 0.06), (radius * 0.98, y + 0.06)]
            s.shape("steel", g.lathe(hoop, 20), 1.0, 30)
        for angle in range(45, 405, 90):
            x, z = np.cos(np.radians(angle)) * radius * 1.06, np.sin(np.radians(angle)) * radius * 1.06
            s.pipe("steel", [(x, -length, z), (x, 0, z)], 0.03, 6)
        rng = np.random.default_rng(3)
        for k in range(14):
            angle, reach = (k + 0.5) / 14 * 2 * np.pi, rng.uniform(0.1, 0.5)
            with s.at(np.cos(angle) * radius * 0.95, -reach / 2, np.sin(angle) * radius * 0.95, yaw=-np.degrees(angle)):
                s.box("glass", (0, 0, 0), (0.02, reach, radius * 0.38), roll=rng.normal(0, 4), bevel=0, tint=(1.6, 2.4, 2.0))
        with s.movable(name, (0, 0, 0)):
            image_cylinder(s, "specimen", radius * 0.94, -length, -0.03, np.multiply(glow, 0.95))
            s.cylinder("signs", (0, -0.04, 0), radius * 0.93, 0.03, 20, glow=np.multiply(glow, 0.34))
    s.pipe("rubber", [(0, axis, -length - 0.3), (0, axis, -length - 0.8), (0, 0.2, -length - 1.1)], 0.07, 6)
    s.solid((0, axis / 2 + 0.3, -length / 2), (radius * 2.2, axis + 0.6, length))


def lab_bench(s, length=2.4, tint=(0.72, 0.78, 0.76)):
    s.box("paint", (0, 0.44, 0), (length, 0.80, 0.68), bevel=0.012, tint=tint)
    s.box("steel", (0, 0.89, 0), (length + 0.06, 0.05, 0.78), bevel=0.012, tint=1.3)
    for x in np.arange(-length / 2 + 0.3, length / 2, 0.6):
        s.box("paint", (x, 0.46, -0.345), (0.54, 0.70, 0.02), bevel=0.006, tint=np.multiply(tint, 0.92))
        s.box("steel", (x + 0.18, 0.70, -0.365), (0.12, 0.02, 0.02), bevel=0, tint=1.5)
    rng = np.random.default_rng(int(length * 10) + int(abs(s.origin[0]) * 7))
    for i in range(int(length * 2.4)):
        x, z = rng.uniform(-length / 2 + 0.15, length / 2 - 0.15), rng.uniform(-0.25, 0.25)
        tall = rng.uniform(0.10, 0.26)
        colour = [(0.3, 1.2, 0.6), (1.3, 0.8, 0.15), (0.35, 0.8, 1.3)][rng.integers(3)] if rng.random() < 0.5 else None
        s.cylinder(
            "signs" if colour else "glass",
            (x, 0.915 + tall / 2, z),
            rng.uniform(0.03, 0.06),
            tall,
            8,
            glow=np.multiply(colour, 0.6) if colour else None,
            tint=2.0,
            top=0.02,
        )
    s.solid((0, 0.45, 0), (length, 0.9, 0.7))


def sofa(s, width=2.0, tint=(0.24, 0.33, 0.36)):
    s.box("cloth", (0, 0.22, 0), (width, 0.30, 0.88), bevel=0.05, tint=np.multiply(tint, 0.85))
    for k in (-1, 1):
        s.box("cloth", (k * width * 0.22, 0.43, -0.05), (width * 0.43, 0.17, 0.70), bevel=0.055, tint=tint)
        s.box("cloth", (k * width * 0.22, 0.70, 0.30), (width * 0.43, 0.46, 0.20), bevel=0.06, tint=tint, pitch=-9)
        s.box("cloth", (k * width * 0.49, 0.38, 0), (0.20, 0.56, 0.90), bevel=0.06, tint=tint)
    s.solid((0, 0.4, 0), (width + 0.2, 0.8, 0.9))


def shelf(s, width=1.4, height=2.0, depth=0.32, seed=1, tint=(0.40, 0.28, 0.18)):
    """Book case facing -z."""
    rng = np.random.default_rng(abs(seed))
    s.box("wood", (0, height / 2, depth / 2 - 0.01), (width, height, 0.02), bevel=0, tint=np.multiply(tint, 0.8))
    for x in (-width / 2, width / 2):
        s.box("wood", (x, height / 2, 0), (0.035, height, depth), bevel=0.004, tint=tint)
    for y in np.linspace(0.06, height, 6):
        s.box("wood", (0, y, 0), (width, 0.03, depth), bevel=0.004, tint=tint)
        x = -width / 2 + 0.06
        while x < width / 2 - 0.12 and y < height - 0.2:
            thick, tall = rng.uniform(0.022, 0.055), rng.uniform(0.18, 0.28)
            if rng.random() < 0.82:
                s.box(
                    "cloth",
                    (x + thick / 2, y + tall / 2 + 0.015, -0.02),
                    (thick * 0.94, tall, 0.2),
                    bevel=0,
                    tint=rng.uniform(0.12, 0.7, 3) * (0.9, 0.75, 0.6),
                )
            x += thick + (0.12 if rng.random() < 0.06 else 0)
    s.solid((0, height / 2, 0), (width, height, depth))
