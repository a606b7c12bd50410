"""Skins of guns and gloves: looks, bonuses, sources and prices.

The skins themselves are in skins.tsv. FINISHES are the possible looks of a gun; art/guns/skins.tsv lists which gun has which.
"""
import economy
from table import read_tsv_beside, text_id, write_table

# name, colours of flash and trail (at least two, otherwise the game keeps its default)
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
# sources of skins: hundreds digit of the order in the shop, and the hint there
CHALLENGE, STARTER, EVENT = (100, "Won piece by piece in challenges."), (200, "Comes in a starter pack."), (300, "Comes with an event.")
SOLD = (0, "Sold in the store, skins page.")
SOURCES = {"challenge": CHALLENGE, "starter": STARTER, "event": EVENT, "store": SOLD}

# bonus: column, text for a gun, text for gloves (the game adds the number), code of the bonus in the text for gloves
BONUS = {
    "damage": ("damageBonus", "+{0}% damage", "Damage", "DB"), "critical": ("criticalRateBonus", "+{0}% critical hits", "Critical hits", "CR"),
    "rate": ("fireRateBonus", "+{0}% fire rate", "Fire rate", "FR"), "accuracy": ("accuracyRateBonus", "+{0}% accuracy", "Accuracy", "AR"),
    "head": ("headShotRate", "+{0}% head shot damage", "Head shot damage", "HR"), "clip": ("clipSizeExt", "Magazine +{0}", "Rounds a magazine", "CE"),
    "ice": ("iceBulletRate", "{0}% of the shots freeze", "Freezing shots", "IB"), "freeze": ("freezeTime", "Frozen for {0} s", "Frozen longer", "FT"),
    "cash": ("headshotCashBonus", "+{0} cash for a head shot", "Cash for a head shot", "HC"),
    "pierce": ("penetrateBonus", "Pierces {0} more", "Goes through", "PB"),
    "stars": ("buffStarLevel", "Damage of {0} upgrade levels more", "Upgrade levels", "BS"),
}
PERCENTAGES = ("damage", "critical", "rate", "accuracy", "ice")

# gun: index, finish, source, pieces, bonuses in percent or pieces
GUNS = {}
for row in read_tsv_beside(__file__):
    bonuses = {code: int(amount) for code, amount in map(str.split, row["bonuses"].split(","))}
    GUNS.setdefault(row["gun"], []).append((row["index"], row["finish"], SOURCES[row["source"]], row["pieces"], bonuses))

CROSSBOW, CROSSBOW_PIECES = "Crossbow 001", 100
# Do not give gloves "stars", which have no effect on them, or "pierce", which the game would show in percent.
GLOVES = [  # id, picture, material, name, shop order, hint, bonuses
    (0, "HandDefault", "Glove", "Work gloves", 0, "You were hired with these.", {}),
    (1, "HandHalloween", "Glove_1", "Trick or trigger", 301, EVENT[1], dict(damage=10, head=10)),
    (2, "HandNoel", "Glove_2", "Silent night", 302, EVENT[1], dict(freeze=1, ice=3)),
    (3, "HandLatex", "Glove_3", "Autopsy blues", 303, EVENT[1], dict(critical=50, cash=2)),
    (4, "HandBone", "Glove_4", "Extra knuckles", 304, EVENT[1], dict(rate=10)),
    (5, "HandGold", "Glove_5", "Ring finger", 305, EVENT[1], dict(damage=12, cash=5)),
]
SALE_PRICES = {"P90": 300, "Magnum": 350, "XM1014": 400, "AK47": 450, "Laser": 700, "Minigun": 750, "AC12": 900}


def bonus_cells(bonuses):
    return {BONUS[code][0]: amount / 100 if code in PERCENTAGES else amount for code, amount in bonuses.items()}


def skin_name(finish):
    return text_id(7700, FINISHES[finish][0], "title: a gun skin; stands where the gun's name stood; at most 20 characters")


def hint_text(english):
    return text_id(7720, english, "one line: how a skin or a pair of gloves is won; at most 50 characters")


def build():
    rows = []
    for gun, skins in GUNS.items():
        for index, finish, (order, hint), pieces, bonuses in skins:
            lines = ";".join(f"D9F23A:{text_id(7740, BONUS[code][1].format(amount), 'one line: what a gun skin does; at most 32 characters')}"
                             for code, amount in bonuses.items())
            colours = FINISHES[finish][1]
            rows.append(dict(picName=gun, index=index, indexInShop=order + index if order != 300 else 310 + index, nameID=skin_name(finish),
                             hintID=hint_text(hint), detailID=lines, numOfPart=pieces,
                             inChallengeMode=int(order == 100), flashEffectColor=colours, bulletTrailColor=colours, **bonus_cells(bonuses)))
    guns = economy.gun_infos()
    crossbow_name = guns[18][1] if guns else 0
    rows.append(dict(picName=CROSSBOW, index=0, nameID=crossbow_name, hintID=hint_text("Made from pieces of the crossbow trial."), numOfPart=CROSSBOW_PIECES))
    write_table("DataEvents/ConfigWeaponSkin", rows)

    write_table("DataEvents/ConfigHandSkin", [dict(
        handID=number, picName=picture, matName=material, index=number, indexInShop=order,
        nameID=text_id(7850, english, "title: a pair of gloves; at most 20 characters"), hintID=hint_text(hint),
        detailID=";".join(f"D9F23A:{text_id(7870, BONUS[code][2], 'one line: what gloves do; a number follows; at most 24 characters')}:{BONUS[code][3]}"
                          for code in bonuses), numOfPart=1, **bonus_cells(bonuses))
                                              for number, picture, material, english, order, hint, bonuses in GLOVES])

    # items that are already owned are converted to gold
    write_table("DataEvents/ConfigWeaponSkinConvert",
                [[gun, index, 150 if source is EVENT else 100] for gun, skins in GUNS.items() for index, _, source, *_ in skins]
                + [[picture, 0, 150] for number, picture, *_ in GLOVES if number])

    sale = []
    for gun, price in SALE_PRICES.items():
        for index in (index for index, _, source, _, _ in GUNS[gun] if source is SOLD):
            sale_price = price if index != 3 else round(price * .8 / 10) * 10
            sale.append([gun, index, sale_price, sale_price, "A", "", "", ""])   # a sale without an end is not a sale
    write_table("DataEvents/ConfigSkinForSale", sale)
