#!/usr/bin/env python3
"""Colour textures for zombies during events: the same bodies in violet, with glowing skin.

Writes content/DataEvents/Event_….jpg from the finished colour textures; build the characters first.
"""
import sys
from pathlib import Path

import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter

CONTENT = Path(__file__).resolve().parents[2] / "content"
BODIES = {"Event_Homeless": "common_plaid", "Event_Machinist": "machinist", "Event_Policeman": "policeman"}
NIGHT, CLOTH, LIGHT = np.array((0.07, 0.04, 0.13)), np.array((0.50, 0.38, 0.72)), np.array((0.62, 1.00, 0.52))


def event_colours(colour):
    grey = colour @ (0.30, 0.59, 0.11)
    red = np.clip((colour[..., 0] - colour[..., 1:].max(-1)) * 5 - 0.5, 0, 1) * (grey < 0.35)  # wounds and blood keep their colour
    skin = np.clip((colour[..., 1] - colour[..., 2]) * 9, 0, 1) * np.clip((grey - 0.22) * 4, 0, 1)
    base = NIGHT + (CLOTH - NIGHT) * np.clip(grey * 1.25, 0, 1)[..., None]
    base = base * 0.72 + colour * 0.28
    veins = np.clip((gaussian_filter(grey, 5) - gaussian_filter(grey, 1.2)) * 16, 0, 1) * skin
    lit = base + (LIGHT * (0.30 + 0.75 * grey[..., None]) - base) * (skin * 0.62)[..., None]
    lit = lit + (LIGHT - lit) * (veins * 0.8)[..., None]
    return np.clip(lit + (colour - lit) * red[..., None], 0, 1)


if __name__ == "__main__":
    if unknown := set(sys.argv[1:]) - set(BODIES):
        sys.exit(f"no {', '.join(unknown)}; there are {', '.join(BODIES)}")
    for name in sys.argv[1:] or BODIES:
        colour = np.asarray(Image.open(CONTENT / "Zombies" / f"{BODIES[name]}_color.jpg").convert("RGB"), "f4") / 255
        Image.fromarray((event_colours(colour) * 255 + 0.5).astype("u1")).save(CONTENT / "DataEvents" / f"{name}.jpg", quality=85, optimize=True)
        print(name)
