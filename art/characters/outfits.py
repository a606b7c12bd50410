"""Outfits of the characters. Each function takes a body and returns its layers."""
from clothes import (
    armour_vest,
    beard,
    coat,
    glasses,
    gloves,
    hair,
    overall,
    shirt,
    shoes,
    skirt,
    tie,
    tool_belt,
    trousers,
)
from paint import bands, denim, lettering, marked, patch, plaid, plain, stain, striped
from seams import Seam, harness, rods, stitches

ACID, GREASE, SWEAT = (0.52, 0.66, 0.14), (0.07, 0.06, 0.055), (0.46, 0.38, 0.18)


def plaid_man(body):
    return [
        hair(body, (0.17, 0.12, 0.085)),
        shirt(
            body,
            plaid((0.50, 0.14, 0.10), (0.12, 0.10, 0.10), (0.58, 0.47, 0.28)),
            sleeves=(0.17, 0.315),
            rips=((-0.11, 0.11, 1.28, 0.05), (0.02, 0.12, 1.10, 0.04)),
        ),
        trousers(body, denim((0.16, 0.20, 0.28)), cuffs=(0.13, 0.26), rips=((-0.13, -0.05, 0.74, 0.04),)),
        shoes((0.20, 0.14, 0.09)),
    ]


def office_woman(body):
    return [
        hair(body, (0.30, 0.16, 0.08), "bob"),
        shirt(
            body,
            plain((0.74, 0.72, 0.66), 0.35),
            sleeves=(0.24, 0.24),
            hem=1.0,
            collar="open",
            grow=0.008,
            seed=3,
            ragged_edges=0.6,
        ),
        coat(
            body,
            marked(
                plain((0.22, 0.30, 0.34), 0.5),
                patch((0.100, 1.235), (0.020, 0.028), (0.80, 0.78, 0.70)),
                patch((0.100, 1.246), (0.014, 0.010), (0.25, 0.38, 0.55)),
            ),
            hem=0.90,
            sleeves=(0.44, 0.13),
            seed=4,
            grow=0.015,
            tail=0.100,
        ),
        skirt(body, striped((0.19, 0.20, 0.24), (0.36, 0.37, 0.42)), seed=3),
        shoes((0.46, 0.09, 0.10), top=0.085, right=False, gloss=0.5),
    ]


def heavy_man(body):
    return [
        beard(body, (0.13, 0.10, 0.085)),
        shirt(
            body,
            marked(
                plain((0.68, 0.65, 0.55), 0.5),
                stain((0.03, -0.22, 1.22), (0.11, 0.2, 0.12), SWEAT, 0.7),
                stain((0.20, 0.0, 1.28), (0.07, 0.2, 0.10), SWEAT, 0.6),
                stain((-0.20, 0.0, 1.28), (0.07, 0.2, 0.10), SWEAT, 0.6),
            ),
            sleeves=(0, 0),
            hem=1.0,
            collar="low",
            grow=0.008,
            seed=5,
        ),
        trousers(body, plain((0.22, 0.27, 0.21), 0.6), cuffs=(0.40, 0.43), waist=1.02, seed=5, flare=0.010, belt=None),
        shoes((0.30, 0.30, 0.30), top=0.11, sole=(0.62, 0.60, 0.55)),
    ]


def groom(body):
    """A torn wedding suit, stained with earth."""
    cloth = plain((0.085, 0.088, 0.10), 0.45)
    return [
        hair(body, (0.33, 0.31, 0.28)),
        shirt(body, plain((0.80, 0.78, 0.70), 0.3), sleeves=(0.47, 0.24), hem=1.0, collar="closed", grow=0.009, seed=23, ragged_edges=0.5),
        tie(body, striped((0.42, 0.10, 0.16), (0.62, 0.50, 0.30), 0.016, 0.3)),
        trousers(body, cloth, cuffs=(0.09, 0.30), seed=23, ragged_edges=0.7, rips=((-0.12, -0.06, 0.58, 0.045),)),
        coat(
            body,
            marked(
                cloth,
                patch((0.098, 1.325), (0.016, 0.010), (0.84, 0.80, 0.70)),
                stain((0.098, -0.1, 1.350), (0.020, 0.2, 0.018), (0.74, 0.10, 0.12), 1.0),
                stain((-0.10, 0.1, 1.25), (0.12, 0.2, 0.16), (0.30, 0.24, 0.17), 0.6, 4),
            ),
            hem=0.82,
            sleeves=(0.45, 0.20),
            seed=23,
            grow=0.018,
            tail=0.112,
            rips=((-0.15, 0.12, 1.30, 0.05),),
        ),
        shoes((0.06, 0.055, 0.055), top=0.10, left=False, gloss=0.6),
    ]


def nurse(body):
    cloth = plain((0.24, 0.44, 0.44), 0.4)
    return [
        hair(body, (0.09, 0.075, 0.07), "bob"),
        shirt(
            body,
            marked(
                cloth,
                patch((0.085, 1.275), (0.026, 0.017), (0.86, 0.85, 0.80)),
                patch((0.085, 1.283), (0.020, 0.005), (0.72, 0.14, 0.12)),
                stain((-0.04, -0.16, 1.12), (0.10, 0.2, 0.13), (0.30, 0.035, 0.025), 0.85, 9),
            ),
            sleeves=(0.15, 0.17),
            hem=0.88,
            collar="low",
            seed=29,
            ragged_edges=0.5,
            rips=((0.04, 0.12, 1.18, 0.045),),
        ),
        trousers(body, cloth, cuffs=(0.11, 0.34), seed=29, ragged_edges=0.8, belt=None),
        shoes((0.82, 0.81, 0.76), top=0.095, sole=(0.72, 0.70, 0.64)),
    ]


def patient(body):
    """A striped hospital gown without shoes."""
    gown = striped((0.60, 0.68, 0.68), (0.30, 0.44, 0.50), 0.030, 0.10)
    return [
        hair(body, (0.45, 0.43, 0.40), "tufts"),
        shirt(
            body,
            marked(gown, stain((0.06, -0.15, 1.10), (0.09, 0.2, 0.15), (0.34, 0.05, 0.03), 0.8, 12)),
            sleeves=(0.19, 0.22),
            hem=0.98,
            collar="round",
            grow=0.014,
            seed=31,
            ragged_edges=0.4,
        ),
        skirt(body, gown, hem=0.60, slit=0.22, seed=31),
    ]


def machinist(body):
    cloth = marked(
        denim((0.60, 0.34, 0.10)),
        bands((0.30, 0.345), 0.012, (0.78, 0.76, 0.62)),
        stain((-0.08, -0.1, 0.66), (0.08, 0.2, 0.12), GREASE),
        stain((0.05, -0.1, 1.16), (0.07, 0.2, 0.08), GREASE),
        stain((0.10, 0.1, 0.80), (0.07, 0.2, 0.08), GREASE),
    )
    return [
        hair(body, (0.22, 0.17, 0.13), "crew"),
        shirt(body, plain((0.40, 0.41, 0.40), 0.5), sleeves=(0.20, 0.16), hem=1.0, collar="round", grow=0.010, seed=7),
        overall(body, cloth, seed=7),
        tool_belt(body),
        gloves(body),
        shoes((0.16, 0.12, 0.09), top=0.24),
    ]


def policeman(body):
    white = (0.84, 0.84, 0.78)
    return [
        hair(body, (0.10, 0.08, 0.07), "crew"),
        shirt(
            body,
            marked(plain((0.15, 0.20, 0.31), 0.4), stain((-0.25, 0, 1.36), (0.03, 0.2, 0.03), (0.66, 0.55, 0.20), 0.9)),
            sleeves=(0.20, 0.22),
            hem=1.0,
            collar="closed",
            seed=11,
            ragged_edges=0.5,
        ),
        trousers(
            body,
            plain((0.11, 0.13, 0.19), 0.5),
            cuffs=(0.12, 0.12),
            seed=11,
            ragged_edges=0.6,
            rips=((0.12, -0.06, 0.60, 0.045),),
        ),
        armour_vest(
            body,
            marked(
                plain((0.13, 0.14, 0.155), 0.5),
                lettering("POLICE", (0, 1.355), 0.20, white),
                lettering("POLICE", (0, 1.30), 0.25, white, back=True),
            ),
        ),
        tool_belt(body, (0.10, 0.095, 0.09), (0.70, 0.62, 0.35), tools=False, girth=0.122),
        shoes((0.08, 0.075, 0.075), top=0.24, gloss=0.5),
    ]


def venom_spitter(body):
    return [
        shirt(
            body,
            marked(
                plain((0.42, 0.47, 0.47), 0.5),
                stain((0, -0.18, 1.28), (0.12, 0.25, 0.26), ACID, 0.9),
                stain((0.09, -0.15, 1.06), (0.06, 0.2, 0.10), ACID, 0.8, 7),
            ),
            sleeves=(0.10, 0.14),
            hem=0.88,
            collar="low",
            neckline=0.125,
            grow=0.010,
            seed=13,
            rips=((0.0, -0.24, 1.10, 0.07), (-0.1, 0.12, 1.2, 0.06)),
        ),
        trousers(
            body,
            marked(plain((0.31, 0.28, 0.25), 0.6), stain((0.08, -0.1, 0.75), (0.06, 0.2, 0.16), ACID, 0.7)),
            cuffs=(0.33, 0.20),
            seed=13,
            belt=None,
        ),
    ]


def scientist(body):
    return [
        hair(body, (0.60, 0.58, 0.54), "tufts"),
        glasses(body),
        shirt(body, plain((0.40, 0.50, 0.58), 0.3), sleeves=(0.1, 0.1), hem=1.0, collar="closed", grow=0.010, seed=17),
        tie(body, striped((0.48, 0.12, 0.12), (0.75, 0.65, 0.30), 0.018, 0.3)),
        trousers(body, plain((0.25, 0.22, 0.20), 0.5), cuffs=(0.10, 0.12), seed=17, ragged_edges=0.5),
        coat(
            body,
            marked(
                plain((0.80, 0.81, 0.78), 0.25),
                stain((-0.13, -0.1, 0.80), (0.07, 0.25, 0.13), (0.35, 0.60, 0.22), 0.75),
                patch((0.125, 1.33), (0.020, 0.028), (0.20, 0.42, 0.60)),
            ),
            seed=17,
        ),
        shoes((0.16, 0.10, 0.07)),
    ]


def ceiling_crawler(body):
    return [
        trousers(body, plain((0.28, 0.25, 0.22), 0.7), cuffs=(0.56, 0.66), waist=0.985, seed=19, flare=0.008, belt=None)
    ]


# ---- the boss of the event, sewn together from several men -------------------------------------------------------

RIGHT_ARM = Seam((-0.225, 0.014, 1.365), (-0.61, 0.03, -0.79), 0.17)
LEFT_FOREARM = Seam((0.338, 0.02, 1.22), (0.60, -0.08, -0.79), 0.12, 9)
NECK = Seam((0, 0.03, 1.500), (0, -0.30, 0.95), 0.19, 13)
FACE = Seam((0.030, -0.02, 1.68), (1, 0, 0.25), 0.165, 17)
CHEST = Seam((0.02, 0.0, 1.235), (-0.45, 0.05, 0.89), 0.34, 19)


def patchwork(body):
    cloth = marked(
        plain((0.27, 0.25, 0.22), 0.6),
        patch((0.125, 0.72), (0.050, 0.060), (0.42, 0.13, 0.10)),
        patch((-0.125, 0.52), (0.055, 0.050), (0.20, 0.27, 0.36)),
        patch((-0.110, 0.80), (0.040, 0.045), (0.46, 0.38, 0.22)),
    )
    return [
        stitches(body, (RIGHT_ARM, LEFT_FOREARM, NECK, FACE, CHEST)),
        harness(body),
        rods(body),
        trousers(body, cloth, cuffs=(0.24, 0.34), seed=47),
        shoes((0.10, 0.085, 0.075), top=0.22, gloss=0.35),
    ]


# ---- bystanders that the player protects in sniper missions -----------------------------------------------------------------------


def doctor(body):
    return [
        hair(body, (0.24, 0.17, 0.12)),
        shirt(body, plain((0.55, 0.66, 0.74), 0.2), sleeves=(0.1, 0.1), hem=1.0, collar="closed", grow=0.010, seed=41, ragged_edges=0),
        tie(body, plain((0.20, 0.24, 0.40), 0.3)),
        trousers(body, plain((0.22, 0.23, 0.27), 0.3), cuffs=(0.08, 0.08), seed=41, ragged_edges=0),
        coat(body, marked(plain((0.88, 0.88, 0.85), 0.15), patch((0.118, 1.325), (0.022, 0.014), (0.74, 0.12, 0.10))), seed=41),
        shoes((0.12, 0.09, 0.07)),
    ]


def cook(body):
    white = plain((0.88, 0.87, 0.83), 0.15)
    return [
        hair(body, (0.12, 0.09, 0.08), "crew"),
        shirt(
            body,
            marked(white, stain((0.02, -0.15, 1.12), (0.08, 0.2, 0.07), SWEAT, 0.4)),
            sleeves=(0.36, 0.36),
            hem=0.90,
            collar="closed",
            seed=43,
            ragged_edges=0,
        ),
        trousers(body, plaid((0.30, 0.32, 0.36), (0.14, 0.15, 0.17), (0.62, 0.64, 0.66), 0.03), cuffs=(0.09, 0.09), seed=43, ragged_edges=0, belt=None),
        shoes((0.10, 0.10, 0.11)),
    ]
