"""Gun skins. A finish paints all texels of a gun; the normal map stays the same.

skins.tsv lists the finish for each gun and skin number.
"""
import functools
import os

import numpy as np
from scipy.ndimage import map_coordinates

import motifs
import noise
from paint import MM, Texels, smooth
from sideview import SideView
from surfaces import SURFACES

LIST = os.path.join(os.path.dirname(os.path.abspath(__file__)), "skins.tsv")
METAL, TRIM = ("steel", "blued", "grey", "bare"), ("dark", "rubber")
LARGE_PART = .045         # a dark part that covers a larger fraction of the gun's texels is painted like the body
UNPAINTED = ("glass", "lens", "string")
PIPE = 200           # millimetres; longer copper parts (pipes) are painted, shorter ones (coils, rounds) keep their colour
GOLD = (.80, .52, .12)


def read_skin_list():
    """Returns the rows of skins.tsv: (name of the gun in the game's tables, number, finish)."""
    with open(LIST, encoding="utf-8") as file:
        rows = [line.rstrip("\n").split("\t") for line in file][1:]
    return [(row[0], int(row[1]), row[2]) for row in rows]


def mix(a, b, fraction):
    fraction = np.asarray(fraction)[:, None]
    return np.asarray(a) * (1 - fraction) + np.asarray(b) * fraction


class Body:
    """The surface of a gun for the finishes: projects patterns and signs onto it, and has for each texel

    f, y, x             millimetres forward, up, to the right
    metal, trim, grip   what it belongs to; `main` is everything large that a finish should cover
    kept, glows         parts that stay as they are: glass, rounds, lights
    inset, below        millimetres to the rim of its panel, and to the panel's upper rim; 0 where no panel is
    """

    def __init__(self, shapes, data, size):
        self.texels = texels = Texels(shapes, data, size)
        self.number = 0                                   # selects one of the finish's texts
        self.f, self.y, self.x = -texels.position[:, 2] * MM, texels.position[:, 1] * MM, texels.position[:, 0] * MM
        names = np.array([s["surface"] for s in shapes])[texels.shape]
        large = (np.bincount(texels.shape) > LARGE_PART * len(texels.shape))[texels.shape]
        self.metal = np.isin(names, METAL) | (names == "dark") & large
        self.trim = np.isin(names, TRIM) & ~self.metal
        self.grip = names == "rubber"
        near, far = np.full(len(shapes), 9e9), np.full(len(shapes), -9e9)
        np.minimum.at(near, texels.shape, self.f)
        np.maximum.at(far, texels.shape, self.f)
        copper = (names == "copper") & (far - near < PIPE)[texels.shape]
        self.kept, self.glows = np.isin(names, UNPAINTED) | copper, np.char.startswith(names, "glow_")
        self.main = ~(self.trim | self.kept | self.glows)
        self.own_colour = np.array([SURFACES[s["surface"]][0] for s in shapes])[texels.shape]
        self.length = self.f.max() - self.f.min()
        self.unit = np.clip(self.length / 620, .56, 1.1)  # patterns are smaller on small guns
        self.sides = [SideView(texels, -1), SideView(texels, 1)]
        self.below = np.maximum(self.sides[0].below, self.sides[1].below)
        self.inset = np.maximum.reduce([side.inset for side in (*self.sides, SideView(texels, 0))])
        self.panel = self.inset > 0

    def noise(self, scale, octaves=3, seed=0):
        return noise.fractal(self.texels.position / self.unit, scale, octaves, seed)

    def polished(self):
        """Returns gold with painted light and dark reflections. This works because the gun always has the same orientation on the screen."""
        wave = (self.y * 1.2 + self.f * .05 + self.x * 1.5) / (10 * self.unit) + 1.5 * self.noise((14, 14, 3), 1, 3)
        band = .43 + .10 * self.texels.normal[:, 1] + .36 * np.sin(wave) + .10 * (self.noise((500, 500, 16), 2, 6) - .5)
        return mix(mix((.14, .058, .004), (.575, .360, .024), smooth(-.04, .40, band)), (.90, .68, .24), smooth(.46, .94, band))

    def around(self, image, width, height, size=1., ridge=57):
        """Projects a tileable image of `width` x `height` millimetres from the sides, from above and from the ends. `ridge`: row of the image along the top."""
        normal = np.abs(self.texels.normal) * (1, 1.12, .9)
        facing = normal.argmax(1)
        along = np.choose(facing, (self.f, self.f, self.x + 31)) / (self.unit * size)
        up = np.choose(facing, (self.y, self.x, self.y)) / (self.unit * size) + ridge * (facing == 1)
        column, row = (along / width % 1) * image.shape[1], (1 - up / height % 1) * image.shape[0]
        return np.stack([map_coordinates(image[..., k], [row, column], order=1, mode="grid-wrap") for k in range(image.shape[2])], 1)

    def sign(self, colour, image, largest=60):
        """Puts an image on the largest free area of each side."""
        for side in self.sides:
            area = side.find_free_area(image.shape[1] / image.shape[0] * 1.04, largest)
            if area:
                selected, ink = side.project_image(image, (area[0], area[1], area[2] * .93))
                colour[selected] = mix(colour[selected], ink[:, :3], ink[:, 3])

    def line(self, inset, width):
        """Returns a mask of lines that follow the edges of all panels at a distance of `inset` millimetres."""
        return smooth(width / 2 + .45, width / 2 - .35, np.abs(self.inset - inset))


# texts of the signs; each gun uses another one
CARDS = (("KEEP", "COLD"), ("NOT", "FOOD"), ("BACK", "SOON"), ("STAY", "PUT"), ("WAKE", "ME"), ("SHUT", "IT"), ("PAID", "FOR"), ("RENT", "DUE"), ("NO", "VISITS"))
LIDS = ("OCCUPIED", "LID DOWN", "DO NOT OPEN", "CLOSED", "KNOCK FIRST", "IN USE", "SOLD", "NO REFUNDS", "MIND THE LID")
BARS = ("OPEN LATE", "DEAD END", "NO EXIT", "BAR", "LAST CALL", "OPEN")
RIBBONS = ("GONE TOO SOON", "SORRY FOR YOUR LOSS", "WE HARDLY KNEW YOU", "REST A WHILE")


# ---- finishes; they return colour, wear factor, colour where worn, glow or None ---------------------
def brass(g):
    """Gold tooth: engraved gold, black enamel with gold leaves, and a smile."""
    leaves = g.around(pattern("scrolls"), 88, 44, 1 / g.unit ** .5, ridge=22)[:, 3] * smooth(2.2, 3.4, np.where(g.panel, g.inset, 9))
    gold = g.polished()
    gold = mix(gold, (.075, .030, .002), leaves * .72)
    enamel = mix(np.full_like(gold, .020), GOLD, np.clip(g.line(3.4, 1.5) + leaves * .62 * smooth(6, 8, g.inset), 0, 1))
    colour = np.where(g.metal[:, None], gold, enamel)
    colour = np.where(g.trim[:, None], (.040, .030, .030), colour)
    g.sign(colour, motifs.grin((.95, .60, .08), g.number), 64)
    return colour, .35 + .25 * g.metal, (.93, .70, .28), None


def frost(g):
    """Drawer 13: cold steel under ice ferns, snow on every ledge, and the card of the drawer."""
    steel = mix((.045, .13, .23), (.13, .27, .40), g.noise((200, 200, 14), 3, 4))
    ferns = g.around(pattern("ice_ferns"), 180, 120, 1.0)[:, 3]
    drift = noise.fractal(g.texels.position * (0, 0, 1) / g.unit, 70, 2, 8)
    hanging = smooth(1., -1., np.where(g.below > 0, g.below, 40) / g.unit - 1.5 - 12 * smooth(.35, .75, drift))
    lying = smooth(.50, .56, g.noise(17, 4, 6)) * smooth(.35, .6, g.texels.normal[:, 1])
    snow = np.maximum(hanging, lying)
    rim = smooth(5.5, .5, np.where(g.panel, g.inset, 6) + 5 * (g.noise(130, 2, 9) - .5))
    rime = np.clip(ferns * .80 + rim * .62 + .10, 0, 1)
    colour = mix(steel, (.66, .84, .95), rime)
    colour = np.where(g.trim[:, None], mix((.030, .065, .11), (.55, .72, .84), rime * .40), colour)
    colour = mix(colour, mix((.60, .76, .88), (.93, .97, 1.), smooth(.25, .6, g.noise(55, 3, 5))), snow)
    g.sign(colour, motifs.drawer_card(CARDS[g.number % len(CARDS)]), 56)
    return colour, .20, (.90, .96, 1.), None


def red(g):
    """Closed casket: red lacquer over fine wood, gold lines, brass fittings."""
    ring = g.noise((46, 46, 4), 3, 21) * 9 + g.y * .06
    vein = np.abs(ring % 1 - .5) * 2
    lacquer = mix((.20, .006, .008), (.50, .020, .018), .25 + .75 * vein)
    lacquer = mix(lacquer, (.12, .003, .005), .6 * smooth(16, 0, np.where(g.panel, g.inset, 8)) * .6)
    lacquer = mix(lacquer, GOLD, np.clip(g.line(3.6, 1.5) + g.line(6.6, .7), 0, 1))
    colour = np.where(g.trim[:, None], g.polished() * .78, lacquer)
    colour = np.where(g.grip[:, None], (.060, .016, .016), colour)
    g.sign(colour, motifs.coffin_sign(LIDS[g.number % len(LIDS)], GOLD), 48)
    return colour, .30, (.80, .50, .20), None


def camo(g):
    """Graveyard camo: look twice."""
    colour = g.around(pattern("graveyard"), 260, 170, .86)[:, :3]
    colour = colour * (1 + .25 * (g.noise(60, 2, 3) - .5))[:, None]
    colour = np.where(g.trim[:, None], (.060, .068, .052), colour)
    return colour, .55, (.40, .40, .37), None


def bone(g):
    """Bone meal: a wall of skulls between parts carved from old bone."""
    ivory = mix((.45, .30, .14), (.82, .71, .50), smooth(.25, .62, g.noise(26, 4, 3)))
    crack = smooth(.016, .005, np.abs(g.noise((55, 55, 22), 4, 12) - .5))
    pores = smooth(.70, .82, g.noise(520, 2, 14)) * .5
    ivory = mix(ivory, (.16, .085, .035), np.clip(crack * .8 + pores, 0, 1))
    wall = g.around(pattern("ossuary"), 144, 82, 1.2, ridge=21)[:, :3] * (.72 + .55 * g.noise(28, 3, 5))[:, None]
    wall = wall * smooth(3.6, 7.5, g.inset)[:, None] ** .6                   # deeper than the edge of the panel
    colour = mix(ivory, wall, smooth(3.6, 4.4, g.inset))
    colour = np.where(g.trim[:, None], (.085, .040, .024), colour)
    return colour, .4, (.90, .85, .72), None


def neon(g):
    """After hours: a dark bar front with lit tubes. The only finish that glows."""
    pink, violet = np.array([1., .16, .48]), np.array([.42, .26, 1.])
    tubes = (g.line(4.2, 1.7), g.line(8.6, 1.2))
    glow = np.clip(pink * tubes[0][:, None] + violet * tubes[1][:, None], 0, 1) * (g.main & (g.inset > 0))[:, None]
    night = mix((.018, .014, .036), (.045, .030, .085), g.noise(22, 3, 3))
    spill = np.exp(-np.abs(g.inset - 4.2) / 3.2) * (g.inset > 0)
    colour = night + pink * (.16 * spill)[:, None] + violet * (.10 * np.exp(-np.abs(g.inset - 8.6) / 3.) * (g.inset > 0))[:, None]
    colour = np.where(g.trim[:, None], (.022, .018, .034), colour)
    sign = motifs.neon_sign(BARS[g.number % len(BARS)], (1, .30, .58), (.25, .80, 1.))
    for side in g.sides:
        area = side.find_free_area(sign.shape[1] / sign.shape[0] * 1.06, 56)
        if area:
            selected, ink = side.project_image(sign, (area[0], area[1], area[2] * .94))
            dark = side.project_image(np.ones(sign.shape, "f4"), (area[0], area[1], area[2]))[0]
            glow[dark], colour[dark] = 0, (.040, .020, .075)
            glow[selected] = ink[:, :3] * ink[:, 3:]
    colour = np.maximum(colour, glow)
    glow[g.glows] = pink
    colour[g.glows] = pink
    return colour, .12, (.20, .14, .34), glow


def rust(g):
    """Second hand: two coats of paint and a lot of rain; the price is a bargain."""
    iron = mix((.17, .065, .028), (.46, .20, .070), smooth(.3, .7, g.noise(70, 4, 3)))
    iron = mix(iron, (.62, .33, .12), smooth(.66, .8, g.noise(240, 2, 5)) * .6)
    old, new = np.array([.64, .47, .12]), np.array([.20, .47, .43])
    loss = g.noise(24, 4, 7) + .20 * smooth(7, 0, np.where(g.panel, g.inset, 4)) * g.noise(120, 2, 8) * 2 - .02
    under, top = smooth(.640, .632, loss), smooth(.545, .537, loss)
    rim = smooth(.030, .0, np.abs(loss - .545))
    paint = mix(np.broadcast_to(old, iron.shape), new * (1 + .25 * (g.noise(30, 2, 6)[:, None] - .5)), top)
    streak = smooth(.58, .80, g.noise((190, 14, 190), 2, 11))
    paint = mix(paint, (.36, .16, .06), .55 * streak + .25 * rim * (1 - top))
    colour = mix(iron, paint, under)
    colour = np.where(g.trim[:, None], mix((.075, .062, .055), iron, smooth(.55, .62, g.noise(45, 3, 2))), colour)
    price = motifs.sticker((("$95", 6.5), ("$5", 13)) if g.number % 2 else (("ONE LATE", 5.8), ("OWNER", 9)), (.93, .76, .10), (.07, .05, .04), 0 if g.number % 2 else None)
    g.sign(colour, price, 46)
    return colour, .85, (.38, .24, .15), None


def toxic(g):
    """Do not inhale: something green runs down the sides."""
    shell = mix((.050, .056, .050), (.105, .115, .100), g.noise(40, 3, 3))
    column = np.floor(g.f / (10 * g.unit))
    part = np.abs(g.f / (10 * g.unit) % 1 - .5) * 2
    chance = np.modf(np.abs(np.sin(column * 12.9898 + 4.1) * 43758.5453))[0]
    run = (6 + 34 * chance ** 1.5) * g.unit                                  # length of the drop in this column
    wave = (5.5 + 2.2 * np.sin(g.f / (9 * g.unit))) * g.unit
    depth = np.where(g.below > 0, g.below, np.where(g.texels.normal[:, 1] > .35, 0, 60))
    reach = np.maximum(run * np.sqrt(np.clip(1 - (part / .86) ** 4, 0, 1)), wave)
    slime = smooth(.8, -.8, depth - reach)
    slime = np.where((g.below > 0) | (depth > 0), slime, smooth(.40, .43, g.noise(20, 3, 4)))       # puddles on the upper side
    green = mix((.22, .52, .015), (.58, .86, .03), smooth(.2, .75, g.noise(45, 3, 6)))
    bubble = np.maximum(smooth(.022, .008, np.abs(g.noise(150, 1, 9) - .72)), smooth(.020, .008, np.abs(g.noise(70, 1, 17) - .74)))
    green = mix(green, (.86, 1., .38), np.clip(.55 * bubble + .75 * smooth(.30, .12, np.abs(part - .38)) * smooth(2, 5, reach - depth) * (depth > 3), 0, 1))
    green = mix(green, (.09, .26, .0), smooth(2.6, .4, reach - depth) * .8)
    colour = mix(shell, green, slime * g.main)
    stripes = smooth(-.06, .06, np.abs(((g.f + g.y) / (17 * g.unit)) % 1 - .5) - .25)
    colour = np.where(g.trim[:, None], mix((.035, .035, .03), (.70, .58, .02), stripes * .92), colour)
    g.sign(colour, motifs.mask_sign((.03, .035, .02), (.72, .86, .04)), 44)
    return colour, .35, (.34, .36, .32), None


def star(g):
    """Last respects: a clear night, and the ribbon from the wreath."""
    high = smooth(-60, 110, g.y)
    cloud = smooth(.42, .72, g.noise(9, 4, 3))
    night = mix(mix((.016, .060, .20), (.008, .016, .070), high), (.08, .26, .52), cloud * .75)
    stars = g.around(pattern("night_sky"), 200, 130, .72)[:, 3]
    colour = mix(night, (.92, .96, 1.), stars)
    colour = mix(colour, (.66, .74, .84), g.line(2.6, 1.2) * .9)
    colour = np.where(g.trim[:, None], (.46, .52, .60), colour)
    colour = np.where(g.grip[:, None], (.024, .036, .090), colour)
    g.sign(colour, motifs.ribbon(RIBBONS[g.number % len(RIBBONS)], (.88, .90, .94), (.03, .08, .26)), 32)
    return colour, .22, (.62, .74, .90), None


FINISHES = dict(brass=brass, frost=frost, red=red, camo=camo, bone=bone, neon=neon, rust=rust, toxic=toxic, star=star)
# The game multiplies the gloss of the shared normal map by this factor, because paint is less glossy than steel.
GLOSS = dict(brass=1., frost=.62, red=.56, camo=.45, bone=.52, neon=.55, rust=.45, toxic=.58, star=.55)
MOSS = ((.42, .43, .33), (.22, .27, .13), (.115, .13, .075), (.035, .040, .030), (.66, .67, .57))


@functools.lru_cache(None)
def pattern(name):
    makers = dict(scrolls=lambda: motifs.scrolls((0, 0, 0, 1)), ice_ferns=motifs.ice_ferns, night_sky=motifs.night_sky, graveyard=lambda: motifs.graveyard(MOSS),
                  ossuary=lambda: motifs.ossuary((.82, .72, .52), (.060, .028, .016)))
    return makers[name]()


def paint_skin(body, finish, number=0):
    """Returns the colour texture and the glow texture (or None). `number` selects one of the finish's texts."""
    body.number = number
    colour, wears, worn_colour, glow = FINISHES[finish](body)
    texels = body.texels
    unpainted = body.kept | (body.glows if glow is None else False)
    colour = np.where(unpainted[:, None], body.own_colour, colour) * (1 + .20 * (texels.broad - .5) + .12 * (texels.fine - .5))[:, None]
    colour = mix(colour, worn_colour, texels.worn(np.where(unpainted, 0, wears)))
    shade = np.where(body.glows, 1, texels.shade())
    colour = colour * shade[:, None]
    if glow is not None:
        colour = np.maximum(colour, glow)
        glow = texels.to_image(glow)
    return texels.to_image(colour), glow
