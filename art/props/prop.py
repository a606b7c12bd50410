"""The parameters of a prop, and the colour function that all props share.

Props are modelled where a character wears them, or with their grip, base or centre at 0, 0, 0. `origin` becomes the origin of the model.
"""
from dataclasses import dataclass
from typing import Callable

import numpy as np

import paint
from fields import fractal, smoothstep, vec

STEEL, RUST = vec(0.50, 0.51, 0.52), vec(0.36, 0.17, 0.08)


@dataclass
class Prop:
    name: str
    field: Callable  # points -> distance
    colour: Callable  # paint.Surface -> colours
    low: tuple
    high: tuple
    gloss: float = 0.3
    origin: tuple = (0, 0, 0)
    bone: str = ""  # the bone that it is attached to
    rotation: tuple = (0, 0, 0, 1)  # its local rotation there (x, y, z, w)
    triangles: int = 400
    texture: int = 256
    cell: float = 0.003
    rust: float = 0.0  # fraction of the surface with chipped paint
    mud: float = 1.0
    blood: float = 1.0
    shines: Callable = None  # points -> whether the surface glows there
    folder: str = "Props"  # below content/
    extras: dict = None  # additional data for the game, in the mesh node


def painted(prop):
    """Returns the colour function for the bake: the colours of the prop, chipped paint, dirt, some blood, occlusion."""

    def colour(points, normals, occlusion, cavity):
        surface = paint.Surface(points, normals, occlusion, cavity)
        result = prop.colour(surface)
        chips = smoothstep(
            0.60, 0.66, fractal(points, 22, 4, 33) + 0.28 * np.clip(cavity, 0, 1) + 0.12 * (prop.rust - 0.3)
        ) * (prop.rust > 0)
        result = paint.mix(result, RUST * paint.column(0.6 + 0.9 * surface.fine), chips * 0.9)
        result = paint.mix(result, paint.MUD, smoothstep(0.48, 0.80, fractal(points, 8, 4, 31)) * 0.55 * prop.mud)
        bloody = smoothstep(0.69, 0.74, fractal(points * vec(1.4, 1.4, 0.6), 11, 4, 44))
        result = paint.mix(result, paint.DRIED_BLOOD, bloody * 0.85 * prop.blood)
        gloss = prop.gloss * (0.6 + 0.8 * surface.medium) * (1 - 0.7 * chips)
        return np.clip(paint.shaded(result, surface), 0, 1), np.clip(gloss, 0, 1)

    return colour
