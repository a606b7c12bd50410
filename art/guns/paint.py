"""Paints a baked mesh: colour map and normal map (red, green: normal x, y; blue: gloss), worn where edges stick out."""
import os

import numpy as np
from PIL import Image
from scipy.ndimage import distance_transform_edt

import noise
from surfaces import SURFACES

MM = 1000.


def smooth(a, b, x):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


# ---- texels ------------------------------------------------------------------------------------
def rasterise(uv, size):
    """Returns the triangle, barycentric weights, row and column of all texels. Texels inside a triangle take precedence over those at its border."""
    found = []
    for index, corner in enumerate(uv * size - .5):
        low = np.maximum(np.floor(corner.min(0) - .6), 0).astype(int)
        high = np.minimum(np.ceil(corner.max(0) + .6), size - 1).astype(int)
        if (high < low).any():
            continue
        x, y = np.meshgrid(np.arange(low[0], high[0] + 1), np.arange(low[1], high[1] + 1))
        x, y = x.ravel(), y.ravel()
        a, b, c = corner
        area = (b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1])
        if abs(area) < 1e-9:
            continue
        w1 = ((x - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (y - a[1])) / area
        w2 = ((b[0] - a[0]) * (y - a[1]) - (x - a[0]) * (b[1] - a[1])) / area
        w = np.stack([1 - w1 - w2, w1, w2], 1)
        near = w.min(1) * np.sqrt(abs(area)) > -1.
        if near.any():
            found.append(np.column_stack([np.full(near.sum(), index), w[near], y[near], x[near], np.clip(-w[near].min(1), 0, 9)]))
    texels = np.concatenate(found)
    texels = texels[np.argsort(-texels[:, 6], kind="stable")]
    _, last = np.unique((texels[:, 4] * size + texels[:, 5])[::-1], return_index=True)
    texels = texels[len(texels) - 1 - last]
    weights = np.clip(texels[:, 1:4], 0, 1)
    return texels[:, 0].astype(int), weights / weights.sum(1)[:, None], texels[:, 4].astype(int), texels[:, 5].astype(int)


def tangents(points, tris, uv, triangle, normal):
    """Returns tangent and bitangent (along u and v, perpendicular to the normal), as a shader computes them from screen derivatives."""
    e1, e2 = points[tris[:, 1]] - points[tris[:, 0]], points[tris[:, 2]] - points[tris[:, 0]]
    d1, d2 = uv[:, 1] - uv[:, 0], uv[:, 2] - uv[:, 0]
    area = d1[:, 0] * d2[:, 1] - d2[:, 0] * d1[:, 1]
    area = np.where(np.abs(area) < 1e-12, 1e-12, area)[:, None]
    t = ((e1 * d2[:, 1:2] - e2 * d1[:, 1:2]) / area)[triangle]
    b = ((e2 * d1[:, 0:1] - e1 * d2[:, 0:1]) / area)[triangle]
    t -= normal * np.einsum("ij,ij->i", t, normal)[:, None]
    t /= np.linalg.norm(t, axis=1)[:, None] + 1e-12
    hand = np.sign(np.einsum("ij,ij->i", np.cross(normal, t), b))
    return t, np.cross(normal, t) * hand[:, None]


# ---- relief ------------------------------------------------------------------------------------
def plane_coordinates(detail, p, n):
    """Returns the coordinates of the texels in the plane of the detail, and whether they are on the side that it is on."""
    face = detail["face"]
    f, y, x = -p[:, 2] * MM, p[:, 1] * MM, p[:, 0] * MM
    if face == "top":
        return f, x, np.abs(n[:, 1]) > .6
    if face == "end":
        return x, y, np.abs(n[:, 2]) > .6
    if face in ("back", "palm"):                     # of a hand
        return f, x, n[:, 1] * (1 if face == "back" else -1) > .45
    if face == "left":
        return f, y, n[:, 0] < -.5
    if face == "right":
        return f, y, n[:, 0] > .5
    return f, y, (np.abs(n[:, 0]) > .5 if face == "side" else np.ones(len(f), bool))


def box_distance(f, y, area, corner=0.):
    f0, f1, y0, y1 = area
    dx = np.abs(f - (f0 + f1) / 2) - (f1 - f0) / 2 + corner
    dy = np.abs(y - (y0 + y1) / 2) - (y1 - y0) / 2 + corner
    return np.hypot(np.maximum(dx, 0), np.maximum(dy, 0)) + np.minimum(np.maximum(dx, dy), 0) - corner


def relief(detail, f, y):
    """Returns the height in millimetres and the darkness (0 to 1) of a surface detail."""
    kind, dark = detail["kind"], np.zeros(len(f))
    if kind in ("grooves", "checker"):
        f0, f1, y0, y1 = detail["area"]
        if kind == "grooves" and detail["lean"] == 90:          # cuts that run along f
            along, inside = y, smooth(.3, -.3, box_distance(f, y, detail["area"]))
        else:
            lean = np.tan(np.radians(detail["lean"])) if kind == "grooves" else detail["lean"]
            along = f - lean * (y if kind == "checker" else y - (max(y0, -500) + min(y1, 500)) / 2)
            inside = smooth(.3, -.3, box_distance(along, y, detail["area"]))
        wave = lambda q: smooth(.30, .12, np.abs((q / detail["pitch"]) % 1 - .5))
        cut = wave(along) if kind == "grooves" else np.maximum(wave(along + y * .8), wave(along - y * .8))
        return -detail["depth"] * cut * inside, cut * inside * .45
    if kind == "line":
        f0, y0, f1, y1 = detail["ends"]
        d = np.array([f1 - f0, y1 - y0], float)
        t = np.clip(((f - f0) * d[0] + (y - y0) * d[1]) / (d @ d), 0, 1)
        cut = smooth(detail["width"] * .75, detail["width"] * .25, np.hypot(f - f0 - t * d[0], y - y0 - t * d[1]))
        return -detail["depth"] * cut, cut * .6
    if kind == "recess":
        d = box_distance(f, y, detail["area"], detail["corner"])
        inside = smooth(.55, -.55, d)
        rim = np.exp(-(d / .9) ** 2)
        return -detail["depth"] * inside, np.maximum(inside * detail["dark"], rim * .3)
    if kind == "screw":
        (f0, y0), r = detail["at"], detail["radius"]
        a = np.radians(detail["angle"])
        u, v = f - f0, y - y0
        d = np.hypot(u, v)
        ring = np.exp(-((d - r) / .35) ** 2)
        slot = smooth(.55, .25, np.abs(u * np.sin(a) - v * np.cos(a))) * (d < r * .8)
        return -.5 * ring - .6 * slot, np.maximum(ring * .7, slot * .8)
    if kind == "spoke":                                    # a vertical cut on a round body; here f is forward and y is right
        d = np.abs(f * np.sin(detail["angle"]) - y * np.cos(detail["angle"]))
        ahead = f * np.cos(detail["angle"]) + y * np.sin(detail["angle"]) > 0
        cut = smooth(detail["width"] * .8, detail["width"] * .3, d) * ahead
        return -detail["depth"] * cut, cut * .5
    if kind == "dots":
        f0, f1, y0, y1 = detail["area"]
        pf, py = detail["pitch"] if isinstance(detail["pitch"], tuple) else (detail["pitch"],) * 2
        row = np.floor((y - y0) / py)
        u = ((f - f0 + (row % 2) * pf / 2 * detail["stagger"]) % pf) - pf / 2
        v = ((y - y0) % py) - py / 2
        hole = smooth(detail["radius"] + .4, detail["radius"] - .4, np.hypot(u, v)) * (box_distance(f, y, detail["area"]) < 0)
        return -detail["depth"] * hole, hole * detail["dark"]
    return np.zeros(len(f)), dark


def relief_at(shapes, shape_of, p, n):
    height, dark = np.zeros(len(p)), np.zeros(len(p))
    for index, shape in enumerate(shapes):
        if not shape["details"]:
            continue
        selected = np.nonzero(shape_of == index)[0]
        for detail in shape["details"]:
            f, y, facing = plane_coordinates(detail, p[selected], n[selected])
            if detail["kind"] == "spoke":
                y = p[selected, 0] * MM
            h, d = relief(detail, f, y)
            height[selected] += h * facing
            dark[selected] = np.maximum(dark[selected], d * facing)
    return height, dark


def grain(surfaces, p):
    """Returns the fine surface structure as height in millimetres, by kind of surface."""
    height = np.zeros(len(p))
    for kind in set(surfaces):
        selected = surfaces == kind
        q = p[selected]
        if kind == "stipple":
            height[selected] = noise.value(q, 1400, 3) * .05
        elif kind == "cast":
            height[selected] = noise.fractal(q, 500, 2, 5) * .07
        elif kind == "paint":
            height[selected] = noise.fractal(q, 160, 2, 6) * .06
        elif kind == "wood":
            height[selected] = noise.value(q, (900, 900, 45), 8) * .07
        elif kind == "brushed":
            height[selected] = noise.value(q, (1500, 1500, 60), 9) * .012
        elif kind == "leather":
            height[selected] = noise.fractal(q, 650, 2, 12) * .16
        elif kind == "cloth":
            height[selected] = (np.sin(q[:, 2] * 5200) * np.sin((q[:, 0] + q[:, 1]) * 5200)) * .018 + noise.fractal(q, 75, 3, 4) * .8
    return height


# ---- the painting ------------------------------------------------------------------------------
def wood_colour(base, q):
    ring = noise.fractal(q, (60, 60, 5), 3, 21) * 9 + q[:, 1] * 90
    vein = np.abs((ring % 1) - .5) * 2
    pores = noise.value(q, (1300, 1300, 40), 22)
    shade = .62 + .52 * vein + .18 * (noise.fractal(q, (25, 25, 6), 2, 23) - .5) - .26 * smooth(.70, .9, pores)
    return base * shade[:, None] ** np.array([.9, 1.0, 1.12])


class Texels:
    """All texels of a mesh that its triangles cover, with position, normal, shape, occlusion and wear."""

    def __init__(self, shapes, data, size):
        self.shapes, self.size = shapes, size
        points, tris, uv = data["points"], data["tris"], data["uv"]
        triangle, weight, self.row, self.col = rasterise(uv, size)
        self.position = np.einsum("ij,ijk->ik", weight, points[tris[triangle]])
        normal = np.einsum("ij,ijk->ik", weight, data["normals"][triangle])
        self.normal = normal / (np.linalg.norm(normal, axis=1)[:, None] + 1e-9)
        self.tangents = tangents(points, tris, uv, triangle, self.normal)
        masks = data["masks"].astype("f4")
        if masks.shape[0] != size:
            step = masks.shape[0] / size
            masks = masks[(np.arange(size) * step).astype(int)][:, (np.arange(size) * step).astype(int)]
        self.occlusion, self.edge, self.crevice = (masks[self.row, self.col, k] for k in range(3))
        self.shape = data["shape_of"][triangle]
        self.dark = relief_at(shapes, self.shape, self.position, self.normal)[1]
        self.broad = noise.fractal(self.position, 38, 3, 31)
        self.fine = noise.fractal(self.position, 420, 2, 32)

    def worn(self, amount):
        """Returns how much paint is missing (0 to 1): at convex edges, varied by noise, and in scratches."""
        open_edge = smooth(.10, .42, (1 - self.edge) * (.55 + .9 * noise.fractal(self.position, 170, 3, 34)))
        edges = np.clip(open_edge * amount * smooth(.25, .62, self.broad * .6 + self.fine * .5), 0, 1)
        scratch = smooth(.90, .965, noise.value(self.position, (260, 1500, 55), 35)) * smooth(.52, .75, noise.fractal(self.position, 55, 2, 36))
        return np.maximum(edges, scratch * .38 * amount)

    def dirt(self):
        return np.clip(np.clip((1 - self.crevice) * 1.1, 0, 1) * (.5 + self.broad * .7), 0, 1)

    def shade(self):
        """Returns a brightness factor from occlusion and dirt, because the game does not compute occlusion."""
        return np.clip(.30 + .70 * self.occlusion ** .9, 0, 1) * (1 - .45 * self.dirt()) * (1 - .86 * self.dark)

    def to_image(self, values):
        """Returns an image with the values of the texels. Pixels that no triangle covers get the nearest value."""
        image, filled = np.zeros((self.size, self.size, 3), "f4"), np.zeros((self.size, self.size), bool)
        image[self.row, self.col], filled[self.row, self.col] = values, True
        nearest = distance_transform_edt(~filled, return_distances=False, return_indices=True)
        return np.clip(image[nearest[0], nearest[1]], 0, 1)


def paint(shapes, data, size, wear=1., table=SURFACES):
    """Returns colour (size, size, 3) and normal with gloss (size, size, 3), both 0..1, row 0 at v = 0."""
    texels = Texels(shapes, data, size)
    p, n, shape, dark = texels.position, texels.normal, texels.shape, texels.dark
    names = np.array([s["surface"] for s in shapes])
    kinds = np.array([table[s][5] for s in names])[shape]
    column = lambda k: np.array([np.ravel(table[s][k]) for s in names])[shape]
    colour, gloss, worn_colour, worn_gloss, wears = column(0), column(1)[:, 0], column(2), column(3)[:, 0], column(4)[:, 0]

    # relief -> normal, by differences along the tangent frame
    t, b = texels.tangents
    step = .25 / MM
    height = lambda q: relief_at(shapes, shape, q, n)[0] + grain(kinds, q)
    slope = lambda d: (height(p + d * step) - height(p - d * step)) / (2 * step * MM)
    nx, ny = -slope(t), -slope(b)
    length = np.sqrt(1 + nx * nx + ny * ny)
    nx, ny = nx / length, ny / length

    # colour and gloss
    wood = kinds == "wood"
    if wood.any():
        colour = colour.copy()
        colour[wood] = wood_colour(colour[wood], p[wood])
    colour = colour * (1 + .34 * (texels.broad - .5) + .16 * (texels.fine - .5))[:, None]
    gloss = gloss * (1 + .35 * (noise.fractal(p, 75, 3, 33) - .5))
    worn = texels.worn(wears * wear)
    colour = colour * (1 - worn[:, None]) + worn_colour * worn[:, None]
    gloss = gloss * (1 - worn) + worn_gloss * worn
    glows = np.array([s.startswith("glow_") for s in names])[shape]
    shade = texels.shade()
    colour = colour * np.where(glows, 1, shade)[:, None]
    gloss = gloss * (1 - .45 * texels.dirt()) * (1 - .75 * dark) * (.55 + .45 * texels.occlusion)
    for index, s in enumerate(shapes):
        for detail in s["details"]:
            if detail["kind"] == "tint":
                selected = np.nonzero(shape == index)[0]
                f, y, facing = plane_coordinates(detail, p[selected], n[selected])
                k = smooth(.3, -.3, box_distance(f, y, detail["area"])) * facing * (1 - .8 * worn[selected])
                colour[selected] = colour[selected] * (1 - k[:, None]) + np.array(detail["colour"]) * (shade[selected] * k)[:, None]
    return texels.to_image(colour), texels.to_image(np.stack([nx * .5 + .5, ny * .5 + .5, gloss], 1))


def save(pixels, path, quality=None):
    """Saves an image, flipped: row 0 is the bottom (v = 0) in memory, but the last row in the file."""
    image = Image.fromarray((pixels[::-1] * 255 + .5).astype("u1"))
    image.save(path, **({"quality": quality, "subsampling": 0} if quality else {"optimize": True}))


def save_within(image, path, max_bytes):
    """Saves a JPEG of at most `max_bytes`, in the best possible quality."""
    for quality in range(90, 40, -4):
        save(image, path, quality)
        if os.path.getsize(path) <= max_bytes:
            return
