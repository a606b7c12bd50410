"""Props in battles that players can shoot: fuel tank, nitrogen tank, supply case for events. They stand on the origin."""
import numpy as np
import paint
from fields import box, capsule, disc, fractal, length, smoothstep, subtraction, union, vec
from prop import Prop
from shapes import band, hoop, revolve, rod

RED, YELLOW, BLACK, WHITE = vec(0.62, 0.07, 0.05), vec(0.86, 0.62, 0.07), vec(0.06, 0.06, 0.06), vec(0.86, 0.85, 0.80)
STEEL, BLUE, OLIVE = vec(0.60, 0.63, 0.65), vec(0.08, 0.26, 0.50), vec(0.25, 0.28, 0.17)
FROST = vec(0.88, 0.95, 1.0)


def fuel_field(points):
    body = [(0, 0.06), (0.20, 0.06), (0.265, 0.095), (0.295, 0.17), (0.295, 0.80), (0.265, 0.89), (0.19, 0.945), (0, 0.97)]
    d = revolve(points, body)
    d = union(0.012, d, hoop(points, 0.292, 0.485, 0.010), hoop(points, 0.296, 0.19, 0.006), hoop(points, 0.296, 0.79, 0.006))
    foot = revolve(points, [(0.205, 0), (0.228, 0), (0.228, 0.12), (0.205, 0.12)])
    collar = revolve(points, [(0.150, 0.92), (0.166, 0.92), (0.172, 1.13), (0.154, 1.13)])
    for angle in (0.5, 2.6, 4.7):  # openings for the hands
        collar = subtraction(0.006, collar, capsule(points, (0, 0, 1.05), (np.cos(angle), np.sin(angle), 1.05), 0.034, flatten=(0.6, 0.6, 1)))
    valve = np.minimum(capsule(points, (0, 0, 0.95), (0, 0, 1.06), 0.026), capsule(points, (0, 0, 1.02), (0.075, -0.03, 1.02), 0.016))
    wheel = np.minimum(hoop(points, 0.052, 1.085, 0.010), disc(points, (0, 0, 1.08), (0, 0, 1), 0.048, 0.005, 0.002))
    dent = length((points - vec(-0.30, -0.16, 0.62)) * vec(1, 1, 0.7)) - 0.075
    return np.minimum(np.minimum(subtraction(0.03, d, dent), foot), np.minimum(collar, np.minimum(valve, wheel)))


def flame(u, v):
    """Returns a distance that is negative inside a flame symbol, 12 cm high."""
    t = np.clip((v + 0.060) / 0.125, 0, 1)
    outer = np.abs(u - 0.014 * np.sin(t * 5.5) * t) - 0.095 * np.sqrt(t) * (1 - t) ** 0.9
    tongue = np.abs(u - 0.030) - 0.030 * np.clip(1 - np.abs(v - 0.000) / 0.038, 0, 1)
    heart = np.abs(u + 0.004 * np.sin(t * 9)) - 0.050 * np.sqrt(np.clip(t * 1.9, 0, 1)) * np.clip(1 - t * 1.9, 0, 1)
    outer = np.where((v > -0.060) & (v < 0.065), np.minimum(outer, tongue), 1)
    return np.maximum(outer, -heart)


def fuel_colour(surface):
    x, y, z = surface.points.T
    colour = paint.worn(RED, surface, 0.35)
    around = np.arctan2(x, -y)
    for side in (0, np.pi):  # a warning sign on both sides
        u, v = ((around - side + np.pi) % (2 * np.pi) - np.pi) * 0.295, z - 0.66
        square = np.abs(u) + np.abs(v)
        colour = paint.mix(colour, YELLOW * paint.column(0.75 + 0.4 * surface.medium), smoothstep(0.128, 0.125, square))
        colour = paint.mix(colour, BLACK, band(square, 0.110, 0.005))
        colour = paint.mix(colour, BLACK, smoothstep(0.002, -0.002, flame(u, v)))
    letters, ink = paint.lettering("FUEL", (0, 0.33), 0.34, WHITE)(surface)
    colour = paint.mix(colour, ink, letters * 0.9)
    colour = paint.mix(colour, WHITE * paint.column(0.7 + 0.3 * surface.medium), band(z, 0.235, 0.014) * (np.hypot(x, y) > 0.28))
    top = (z > 0.985) & (np.hypot(x, y) < 0.12)
    colour = np.where(top[:, None], paint.worn(vec(0.62, 0.50, 0.24), surface), colour)
    return np.where(((z > 1.065) & (np.hypot(x, y) < 0.08))[:, None], paint.worn(vec(0.10, 0.25, 0.12), surface), colour)


def nitrogen_field(points):
    body = [(0, 0.12), (0.24, 0.12), (0.262, 0.15), (0.262, 0.82), (0.235, 0.91), (0.16, 0.975), (0.085, 1.0), (0.078, 1.08), (0, 1.08)]
    d = revolve(points, body)
    d = union(0.010, d, hoop(points, 0.262, 0.80, 0.008), hoop(points, 0.262, 0.17, 0.012))
    cap = revolve(points, [(0, 1.075), (0.098, 1.075), (0.098, 1.125), (0.06, 1.15), (0, 1.155)])
    trolley = revolve(points, [(0.20, 0.075), (0.300, 0.075), (0.300, 0.115), (0.20, 0.115)])
    for angle in np.arange(4) * np.pi / 2 + 0.6:  # castors
        at = np.cos(angle) * 0.262, np.sin(angle) * 0.262
        trolley = np.minimum(trolley, disc(points, (*at, 0.042), (np.sin(angle), -np.cos(angle), 0), 0.042, 0.016, 0.006))
    pipes = rod(points, [(-0.20, -0.09, 0.90), (-0.20, -0.09, 1.04), (-0.07, -0.04, 1.04)], 0.013)
    pipes = np.minimum(pipes, rod(points, [(0.18, -0.12, 0.92), (0.18, -0.12, 1.02)], 0.014))
    gauge = disc(points, (0.18, -0.135, 1.06), (0.25, -1, 0.15), 0.048, 0.016, 0.006)
    handle = rod(points, [(0.25, 0.06, 0.74), (0.325, 0.08, 0.76), (0.325, 0.08, 0.92), (0.20, 0.05, 0.95)], 0.012)
    other = rod(points, [(-0.25, 0.06, 0.74), (-0.325, 0.08, 0.76), (-0.325, 0.08, 0.92), (-0.20, 0.05, 0.95)], 0.012)
    return np.minimum.reduce([d, cap, trolley, pipes, gauge, handle, other])


def nitrogen_colour(surface):
    x, y, z = surface.points.T
    brushed = 0.84 + 0.22 * fractal(surface.points * vec(0.3, 0.3, 8), 30, 2, 5)
    colour = STEEL * paint.column(brushed) * paint.column(0.85 + 0.3 * surface.coarse)
    shell = np.hypot(x, y) > 0.245
    colour = paint.mix(colour, paint.worn(BLUE, surface, 0.3), band(z, 0.44, 0.145) * shell)
    colour = paint.mix(colour, WHITE, (band(z, 0.60, 0.008) + band(z, 0.28, 0.008)) * shell)
    for word, height, width in (("LIQUID", 0.505, 0.24), ("N2", 0.40, 0.17)):
        letters, ink = paint.lettering(word, (0, height), width, WHITE)(surface)
        colour = paint.mix(colour, ink, letters * 0.95)
    dial = (length(surface.points - vec(0.18, -0.15, 1.06)) < 0.042) & (surface.normals[:, 1] < -0.6)
    needle = np.abs((x - 0.18) * 0.8 + (z - 1.06) * 0.6) < 0.004
    colour = np.where(dial[:, None], np.where(needle[:, None], RED, WHITE), colour)
    colour = np.where((z < 0.085)[:, None], paint.worn(vec(0.09, 0.09, 0.09), surface), colour)
    cold = smoothstep(0.42, 0.62, 0.9 * fractal(surface.points, 17, 4, 8) + 0.9 * (z - 0.86))
    return paint.mix(colour, FROST * paint.column(0.82 + 0.25 * surface.fine), cold * (0.55 + 0.45 * (surface.normals[:, 2] > 0.2)))


STAR = np.array([(np.sin(k * np.pi / 5), np.cos(k * np.pi / 5)) for k in range(10)]) * np.where(np.arange(10) % 2, 0.42, 1)[:, None]


def star(u, v, size):
    """Returns the distance to a five-pointed star, negative inside."""
    angle = (np.arctan2(u, v) + np.pi / 5) % (2 * np.pi / 5) - np.pi / 5
    r = np.hypot(u, v)
    tip, valley = STAR[0] * size, STAR[1] * size
    edge = valley - tip
    a = np.abs(np.sin(angle)) * r - tip[0], np.cos(angle) * r - tip[1]
    return -(a[0] * edge[1] - a[1] * edge[0]) / np.hypot(*edge)


def case_field(points):
    x, y, z = points.T
    body = box(points, (0, 0, 0.30), (0.42, 0.29, 0.28), 0.030)
    lid = np.abs(z - 0.415) - 0.006
    body = body + (0.010 * smoothstep(0.006, -0.002, lid)).astype("f4")
    d = body
    for rib in (-0.27, 0.27):
        d = union(0.006, d, box(points, (rib, 0, 0.30), (0.035, 0.305, 0.294), 0.012))
    for sx in (-1, 1):
        for sy in (-1, 1):
            for sz in (0.045, 0.555):
                d = np.minimum(d, box(points, (sx * 0.385, sy * 0.255, sz), (0.050, 0.050, 0.042), 0.012))
    for latch in (-0.12, 0.12):
        d = np.minimum(d, box(points, (latch, -0.300, 0.405), (0.028, 0.016, 0.048), 0.006))
    for side in (-1, 1):
        d = np.minimum(d, rod(points, [(side * 0.42, -0.10, 0.30), (side * 0.475, -0.09, 0.29), (side * 0.475, 0.09, 0.29), (side * 0.42, 0.10, 0.30)], 0.014))
    badge = np.maximum(star(x, z - 0.225, 0.115), np.abs(y + 0.292) - 0.014)
    lamp = np.minimum(revolve(points, [(0, 0.57), (0.080, 0.57), (0.080, 0.605), (0, 0.605)]), revolve(points, LAMP))
    return np.minimum(np.minimum(d, badge), lamp)


LAMP = [(0, 0.60), (0.058, 0.60), (0.056, 0.655), (0.036, 0.692), (0, 0.70)]


def case_colour(surface):
    x, y, z = surface.points.T
    colour = paint.worn(OLIVE, surface, 0.45)
    metal = (np.abs(x) > 0.336) & (np.abs(y) > 0.206) & ((z < 0.088) | (z > 0.512))
    latch = (y < -0.302) & (np.abs(np.abs(x) - 0.12) < 0.030) & (z > 0.355)
    colour = np.where((metal | latch | (np.abs(x) > 0.445))[:, None], paint.worn(STEEL * 0.72, surface), colour)
    gold = (star(x, z - 0.225, 0.116) < 0) & (y < -0.293)
    colour = np.where(gold[:, None], vec(0.86, 0.63, 0.20) * paint.column(0.75 + 0.45 * surface.medium), colour)
    above = (star(x, y, 0.15) < 0) & (surface.normals[:, 2] > 0.8) & (z > 0.57) & (z < 0.60)
    colour = np.where(above[:, None], vec(0.80, 0.60, 0.20), colour)
    slant = np.sin((x + z) * 62) > 0
    stripe = (z > 0.47) & (z < 0.525) & (np.abs(x) < 0.22) & (y < -0.28)
    colour = np.where(stripe[:, None], np.where(slant[:, None], YELLOW, BLACK), colour)
    return np.where(case_lamp(surface.points)[:, None], vec(1.0, 0.46, 0.10), colour)


def case_lamp(points):
    return (points[:, 2] > 0.606) & (np.hypot(points[:, 0], points[:, 1]) < 0.07)


PROPS = [
    Prop("fuel_tank", fuel_field, fuel_colour, (-0.34, -0.34, -0.02), (0.34, 0.34, 1.16), gloss=0.5, triangles=900, texture=512, cell=0.006, rust=0.30, blood=0.5),
    Prop("nitrogen_tank", nitrogen_field, nitrogen_colour, (-0.36, -0.34, -0.02), (0.36, 0.34, 1.18), gloss=0.72, triangles=1000, texture=512, cell=0.006, mud=0.4, blood=0.5),
    Prop("event_case", case_field, case_colour, (-0.52, -0.34, -0.02), (0.52, 0.34, 0.73), gloss=0.3, triangles=900, texture=512, cell=0.0055, rust=0.15, blood=0.3, shines=case_lamp),
]
