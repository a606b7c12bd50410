"""Overlays for attacks that hit the player: scratches of a hand, bite marks, and a thrown smear. Grey; the effect colours it."""
import numpy as np

from liquid import splat, stamp
from paint import bend, plane, slope_light, step, swirl
from sheets import atlas, fade_edges, save, shrink

FRAME, SUPERSAMPLING = 256, 2
SIZE = FRAME * SUPERSAMPLING


def wet(height, alpha):
    light, shine = slope_light(np.sqrt(np.clip(height, 0, 1.4)), 10)
    brightness = 0.30 + 0.42 * light - 0.16 * step(0.5, 1.3, height) + 0.5 * shine ** 30
    return fade_edges(shrink(np.dstack([np.repeat((np.clip(brightness, 0, 1) * alpha)[..., None], 3, -1), alpha * 0.96]), SUPERSAMPLING), 0.04)


def claws(seed):
    """Scratches of four fingers from top to bottom: deep at the start, thin and torn at the end."""
    random = np.random.default_rng(seed)
    x, y = plane(SIZE)
    height = np.zeros((SIZE, SIZE), np.float32)
    for finger, (across, top, bottom) in enumerate(((-0.52, 0.55, -0.62), (-0.18, 0.80, -0.84), (0.17, 0.78, -0.80), (0.50, 0.52, -0.52))):
        fraction = np.clip((top - y) / (top - bottom), 0, 1)
        bow = across + 0.16 * np.sin(fraction * 2.2 + 0.2 * finger) - 0.10
        width = 0.085 * np.clip(fraction / 0.12, 0, 1) ** 0.6 * (1.05 - fraction) ** 0.75 + 0.004
        inside = (y < top) * (y > bottom)
        height = np.maximum(height, np.exp(-1.5 * ((x - bow) / width) ** 2) * inside * (1.25 - 0.5 * fraction))
        for _ in range(16):                                             # torn to the side, and continued below
            down = random.uniform(0.1, 1.12)
            end_height = top + (bottom - top) * down
            drop = random.uniform(0.006, 0.020)
            stamp(height, across + 0.16 * np.sin(down * 2.2) - 0.10 + random.normal(0, 0.055), end_height, drop * random.uniform(1, 3.2), drop, np.pi / 2, 0.9)
    height = bend(height, *swirl(seed, SIZE, 0.07, 0.010))
    return wet(height, step(0.22, 0.40, height))


def teeth(seed):
    """The marks of two rows of teeth."""
    random = np.random.default_rng(seed)
    height = np.zeros((SIZE, SIZE), np.float32)
    for angle in np.concatenate([np.linspace(0.45, np.pi - 0.45, 8), np.linspace(np.pi + 0.55, 2 * np.pi - 0.55, 7)]):
        x, y = 0.55 * np.cos(angle), 0.46 * np.sin(angle)
        stamp(height, x, y, random.uniform(0.075, 0.11), random.uniform(0.045, 0.06), angle, 1.1)
        runner = random.uniform(0.08, 0.30)
        stamp(height, x, y - runner * 0.6, runner * 0.6, 0.015, np.pi / 2, 0.7)
        stamp(height, x, y - runner * 1.15, 0.024, 0.020, np.pi / 2, 1.0)
    height = bend(height, *swirl(seed, SIZE, 0.07, 0.012))
    return wet(height, step(0.24, 0.42, height))


def build(folder):
    save(atlas([claws(21), claws(35), teeth(52), splat(640, 0.17, 12, 0.85, 80)], 2), folder / "wounds.png", grey=True)
