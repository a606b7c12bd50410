"""Bodies that are sewn together from several people: seams, stitches, and the skin colours of the parts."""
from dataclasses import dataclass

import numpy as np

from body import mirrored
from clothes import Layer
from fields import capsule, length, smoothstep, sphere, vec
from paint import plain, worn


@dataclass(frozen=True)
class Seam:
    """A plane through the body. `towards` points to the attached part, `reach` is the radius of the seam."""

    centre: tuple
    towards: tuple
    reach: float
    stitches: int = 12

    @property
    def axis(self):
        return (np.array(self.towards) / np.linalg.norm(self.towards)).astype("f4")

    def height(self, points):
        """Returns the signed distance from the plane in metres, positive on the side of the attached part."""
        return (points - vec(*self.centre)) @ self.axis

    def thread(self, points):
        """Returns the distance to the thread along the seam and the stitches across it."""
        axis, offset = self.axis, points - vec(*self.centre)
        right = np.cross(axis, vec(0.31, 0.87, 0.38)).astype("f4")
        right /= np.linalg.norm(right)
        up = np.cross(axis, right)
        height, across, along = offset @ axis, offset @ right, offset @ up
        stitch_number = np.arctan2(along, across) * self.stitches / (2 * np.pi)
        from_stitch = np.abs(stitch_number - np.round(stitch_number)) * 2 * np.pi / self.stitches * np.hypot(across, along)
        stitch = np.maximum(from_stitch + 0.10 * np.abs(height) - 0.0055, np.abs(height) - 0.026)
        return np.maximum(np.minimum(np.abs(height) - 0.0035, stitch), length(offset) - self.reach)


def sewn_on(seam, colour):
    """Returns the skin colour of the part behind a seam, for `Tone.marks`."""

    def mark(surface):
        height = seam.height(surface.points)
        beside = length(surface.points - vec(*seam.centre) - height[:, None] * seam.axis)
        return smoothstep(-0.002, 0.002, height) * (beside < seam.reach), vec(*colour)

    return mark


def stitches(body, seams, colour=(0.07, 0.055, 0.05), thickness=0.0055):
    def field(points):
        thread = np.min([seam.thread(points) for seam in seams], 0)
        return np.maximum(body.skin(points) - np.float32(thickness), thread).astype("f4")

    return Layer("stitches", field, plain(colour, 0.3), 0.3, 0.3, 0.5, on_head=True)


def harness(body, leather=(0.20, 0.11, 0.06), metal=(0.58, 0.52, 0.38)):
    """Two broad straps that cross at a ring on the chest."""
    ring = vec(0, 0, 1.27)

    def field(points):
        x, y, z = points.T
        skin = body.torso(mirrored(points), 0.012)
        straps = np.minimum(np.abs((z - ring[2]) - 0.95 * x), np.abs((z - ring[2]) + 0.95 * x)) * 0.72 - 0.021
        straps = np.maximum(np.maximum(skin, straps), np.maximum(1.05 - z, np.abs(x) - 0.24))
        hoop = np.maximum(np.abs(np.hypot(x, z - ring[2]) - 0.036) - 0.009, np.maximum(skin - 0.010, y))
        return np.minimum(straps, hoop).astype("f4")

    def painted(surface):
        x, y, z = surface.points.T
        result = worn(vec(*leather), surface, 0.7)
        on_ring = (np.abs(np.hypot(x, z - ring[2]) - 0.036) < 0.011) & (y < 0)
        return np.where(on_ring[:, None], worn(vec(*metal), surface), result)

    return Layer("harness", field, painted, 0.35, 0.4, 0.5)


def rods(body, iron=(0.30, 0.29, 0.30), copper=(0.62, 0.32, 0.14)):
    """Two iron rods with copper rings in the back."""
    foot, tip = vec(0.105, 0.10, 1.45), vec(0.175, 0.215, 1.80)

    def field(points):
        q = mirrored(points)
        along = (q - foot) @ ((tip - foot) / np.linalg.norm(tip - foot)).astype("f4")
        rings = 0.009 * (np.abs(along % 0.075 - 0.0375) < 0.012) * (along > 0.08)
        rod = capsule(q, foot, tip, 0.017, 0.012) - rings.astype("f4")
        return np.minimum(rod, sphere(q, tip, 0.030))

    def painted(surface):
        along = (surface.folded - foot) @ ((tip - foot) / np.linalg.norm(tip - foot)).astype("f4")
        coil = (np.abs(along % 0.075 - 0.0375) < 0.014) & (along > 0.08) | (along > 0.36)
        return np.where(coil[:, None], worn(vec(*copper), surface), worn(vec(*iron), surface))

    return Layer("rods", field, painted, 0.6, 0.3, 0.3)
