"""Skins of guns and gloves: looks, bonuses, where they come from, what they cost.

FINISHES are the looks that a gun can take; art/guns/skins.tsv tells the painters which gun wears which.
"""
import economy
from table import new_text, write

# name, colours of flash and trail (at least two, or the game keeps its own)
FINISHES = {
    "brass": ("Gold tooth", "255:190:80:255|255:220:140:255"),
    "frost": ("Drawer 13", "150:210:255:255|220:240:255:255"),
    "red": ("Closed casket", "255:90:70:255|255:150:90:255"),
    "camo": ("Graveyard camo", "190:220:120:255|230:240:170:255"),
    "bone": ("Bone meal", "240:232:212:255|255:250:235:255"),
    "neon": ("After hours", "187:147:255:255|255:111:168:255"),
    "rust": ("Second hand", "255:150:70:255|255:190:120:255"),
    "toxic": ("Do not inhale", "160:255:90:255|217:242:58:255"),
    "star": ("Last respects", "98:200:245:255|255:255:255:255"),
}
# where it is won: shop order (hundreds digit) and hint
CHALLENGE, STARTER, EVENT = (100, "Won piece by piece in challenges."), (200, "Comes in a starter pack."), (300, "Comes with an event.")
SOLD = (0, "Sold in the store, skins page.")

# bonus code: column, wording of a gun's line, wording of a glove's line (the game adds the number)
BONUS = {
    "damage": ("damageBonus", "+{0}% damage", "Damage", "DB"), "critical": ("criticalRateBonus", "+{0}% critical hits", "Critical hits", "CR"),
    "rate": ("fireRateBonus", "+{0}% fire rate", "Fire rate", "FR"), "accuracy": ("accuracyRateBonus", "+{0}% accuracy", "Accuracy", "AR"),
    "head": ("headShotRate", "+{0}% head shot damage", "Head shot damage", "HR"), "clip": ("clipSizeExt", "Magazine +{0}", "Rounds a magazine", "CE"),
    "ice": ("iceBulletRate", "{0}% of the shots freeze", "Freezing shots", "IB"), "freeze": ("freezeTime", "Frozen for {0} s", "Frozen longer", "FT"),
    "cash": ("headshotCashBonus", "+{0} cash for a head shot", "Cash for a head shot", "HC"), "pierce": ("penetrateBonus", "Pierces {0} more", "Goes through", "PB"),
    "stars": ("buffStarLevel", "Damage of {0} upgrade levels more", "Upgrade levels", "BS"),
}
FRACTION = ("damage", "critical", "rate", "accuracy", "ice")

# gun: index, finish, where, pieces, bonuses in percent or pieces
GUNS = {
    "M1911": [(1, "brass", CHALLENGE, 10, dict(damage=10, cash=2))],
    "MP5": [(1, "brass", CHALLENGE, 15, dict(clip=8, critical=10))],
    "M3S90": [(1, "brass", CHALLENGE, 15, dict(damage=10, clip=2))],
    "P90": [(1, "brass", CHALLENGE, 20, dict(clip=10, critical=10)), (2, "frost", SOLD, 1, dict(ice=4, freeze=1)), (3, "red", SOLD, 1, dict(damage=12)),
            (4, "neon", STARTER, 1, dict(rate=10, clip=10)), (5, "camo", EVENT, 1, dict(accuracy=15, damage=8)), (6, "star", STARTER, 1, dict(damage=12, critical=15))],
    "Magnum": [(1, "brass", CHALLENGE, 20, dict(head=15, critical=10)), (2, "frost", SOLD, 1, dict(ice=8, freeze=1)), (3, "red", SOLD, 1, dict(damage=12)),
               (4, "camo", SOLD, 1, dict(accuracy=15)), (5, "bone", SOLD, 1, dict(cash=4, head=10)), (6, "neon", SOLD, 1, dict(rate=10)),
               (7, "rust", STARTER, 1, dict(damage=10, clip=2)), (8, "toxic", EVENT, 1, dict(pierce=1, damage=8)), (9, "star", EVENT, 1, dict(damage=15, head=15))],
    "XM1014": [(1, "brass", CHALLENGE, 25, dict(clip=3, damage=8)), (2, "frost", SOLD, 1, dict(ice=8, freeze=1)), (3, "red", SOLD, 1, dict(damage=12)),
               (4, "camo", EVENT, 25, dict(rate=10, clip=3)), (5, "bone", EVENT, 25, dict(cash=4, damage=8)), (6, "neon", EVENT, 1, dict(rate=12)), (7, "toxic", EVENT, 1, dict(damage=15, pierce=1))],
    "AK47": [(1, "red", SOLD, 1, dict(damage=12)), (2, "frost", SOLD, 1, dict(ice=4, freeze=1)), (3, "camo", STARTER, 1, dict(accuracy=15, clip=10)), (4, "brass", CHALLENGE, 30, dict(damage=10, critical=12))],
    "FlameThrower": [(1, "red", EVENT, 1, dict(damage=10)), (2, "frost", EVENT, 1, dict(ice=6, freeze=2)), (3, "toxic", EVENT, 25, dict(damage=12)), (4, "bone", EVENT, 1, dict(damage=10, cash=3)), (5, "brass", CHALLENGE, 30, dict(damage=10, clip=20))],
    "Mc Milan CS5": [(1, "brass", CHALLENGE, 35, dict(head=20, damage=8))],
    "M249": [(1, "brass", CHALLENGE, 35, dict(clip=25, damage=8))],
    "Laser": [(1, "neon", SOLD, 1, dict(damage=12)), (2, "brass", CHALLENGE, 40, dict(damage=10, critical=10))],
    "Minigun": [(1, "brass", CHALLENGE, 40, dict(clip=40, damage=8)), (2, "frost", SOLD, 1, dict(ice=2, freeze=1)), (3, "red", EVENT, 1, dict(damage=12)), (4, "star", EVENT, 1, dict(damage=12, clip=40))],
    "MGL": [(1, "frost", EVENT, 1, dict(ice=15, freeze=2)), (2, "toxic", EVENT, 1, dict(damage=12)), (3, "red", EVENT, 1, dict(damage=12, clip=1)), (4, "bone", EVENT, 25, dict(rate=10)), (5, "brass", CHALLENGE, 45, dict(damage=12, clip=1))],
    "AC12": [(1, "rust", EVENT, 1, dict(damage=8, clip=5)), (2, "frost", SOLD, 1, dict(ice=5, freeze=1)), (3, "red", SOLD, 1, dict(damage=12)), (4, "brass", CHALLENGE, 45, dict(damage=10, critical=10)),
             (5, "camo", EVENT, 1, dict(rate=10)), (6, "star", EVENT, 1, dict(damage=15)), (8, "neon", EVENT, 1, dict(damage=12, rate=8))],
    "Sound Breaker": [(1, "frost", EVENT, 1, dict(ice=10, freeze=2)), (2, "neon", EVENT, 1, dict(damage=12)), (3, "camo", EVENT, 25, dict(rate=10)), (4, "toxic", EVENT, 1, dict(damage=12)),
                      (5, "red", EVENT, 1, dict(damage=15)), (6, "brass", CHALLENGE, 50, dict(damage=12, clip=2))],
}
CROSSBOW, CROSSBOW_PIECES = "Crossbow 001", 100
GLOVES = [  # id, picture, material, name, shop order, hint, bonuses
    (0, "HandDefault", "Glove", "Work gloves", 0, "You were hired with these.", {}),
    (1, "HandHalloween", "Glove_1", "Trick or trigger", 301, EVENT[1], dict(damage=5, head=10)),
    (2, "HandNoel", "Glove_2", "Silent night", 302, EVENT[1], dict(freeze=1, ice=3)),
    (3, "HandLatex", "Glove_3", "Autopsy blues", 303, EVENT[1], dict(critical=10, cash=2)),
    (4, "HandBone", "Glove_4", "Extra knuckles", 304, EVENT[1], dict(rate=8)),
    (5, "HandGold", "Glove_5", "Ring finger", 305, EVENT[1], dict(damage=8, cash=5)),
]
SALE = {"P90": 300, "Magnum": 350, "XM1014": 400, "AK47": 450, "Laser": 700, "Minigun": 750, "AC12": 900}


def cells(bonuses):
    return {BONUS[code][0]: amount / 100 if code in FRACTION else amount for code, amount in bonuses.items()}


def name(finish):
    return new_text(7700, FINISHES[finish][0], "title: a gun skin; stands where the gun's name stood; at most 20 characters")


def hint(english):
    return new_text(7720, english, "one line: how a skin or a pair of gloves is won; at most 50 characters")


def build():
    rows = []
    for gun, skins in GUNS.items():
        for index, finish, (order, where), pieces, bonuses in skins:
            lines = ";".join(f"D9F23A:{new_text(7740, BONUS[code][1].format(amount), 'one line: what a gun skin does; at most 32 characters')}" for code, amount in bonuses.items())
            colours = FINISHES[finish][1]
            rows.append(dict(picName=gun, index=index, indexInShop=order + index if order != 300 else 310 + index, nameID=name(finish), hintID=hint(where), detailID=lines, numOfPart=pieces,
                             inChallengeMode=int(order == 100), flashEffectColor=colours, bulletTrailColor=colours, **cells(bonuses)))
    known = economy.guns()
    own_name = known[18][1] if known else 0
    rows.append(dict(picName=CROSSBOW, index=0, nameID=own_name, hintID=hint("Made from pieces of the gun trial event."), numOfPart=CROSSBOW_PIECES))
    write("DataEvents/ConfigWeaponSkin", rows)

    write("DataEvents/ConfigHandSkin", [dict(
        handID=number, picName=picture, matName=material, index=number, indexInShop=order, nameID=new_text(7850, english, "title: a pair of gloves; at most 20 characters"), hintID=hint(where),
        detailID=";".join(f"D9F23A:{new_text(7870, BONUS[code][2], 'one line: what gloves do; a number follows; at most 24 characters')}:{BONUS[code][3]}" for code in bonuses), numOfPart=1, **cells(bonuses))
        for number, picture, material, english, order, where, bonuses in GLOVES])

    # what is owned already turns into gold
    write("DataEvents/ConfigWeaponSkinConvert", [[gun, index, 150 if where is EVENT else 100] for gun, skins in GUNS.items() for index, _, where, _, _ in skins]
          + [[picture, 0, 150] for number, picture, *_ in GLOVES if number])

    sale = []
    for gun, price in SALE.items():
        for index, _, where, _, _ in GUNS[gun]:
            if where is SOLD:
                sale.append([gun, index, price, price if index != 3 else round(price * .8 / 10) * 10, "A", "", "", ""])
            elif where is EVENT and index == max(skin[0] for skin in GUNS[gun] if skin[2] is EVENT):
                sale.append([gun, index, price * 2, price * 2, "C", "", "", ""])
    write("DataEvents/ConfigSkinForSale", sale)
