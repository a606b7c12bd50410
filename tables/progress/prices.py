"""Prices of items, and the price of a pack's individual items.

Gold and cash have their own tabs, everything else is sold for gold, and guns for cash. So everything has a price in gold, and gold has one in
dollars.
"""
import math

import economy
import products
from economy import CASH_PER_GOLD, GOLD_PER_DOLLAR
from table import nice

PRICE = products.list_prices() | dict.fromkeys(range(181, 191), 4.99)   # a live event may set another price for these

MOST_ON_TOP = 1.5   # maximum factor on the gold per dollar, in the largest packs
GROWTH = 130        # dollars at which the gold per dollar would double without that limit

ITEMS = {20: ("Grenades", "ItemGra", 5, 10), 21: ("Aid kits", "ItemAID", 3, 15)}    # shop id: name, picture, amount, gold
FOR_CASH = {20: 5000, 21: 9000}      # so that players without gold can still get them
EXTRA = {  # Experience has no effect in the game, so doubling it is not for sale
    10: ("Infinite bullets", "InfiBullet", 1, 300), 11: ("No reload", "NoReload", 1, 4000), 12: ("Damage +50%", "50Dam", 3, 12),
    13: ("Fire rate +30%", "30Firerate", 3, 12),
    14: ("Double cash", "DoubleCash", 1, 2500), 16: ("Double critical hits", "DoubleFatal", 3, 9), 17: ("Unbreakable", "NeverRepair", 1, 300),
}
BOOSTS = {"NOLIMITBULLET": 10, "NEVERRELOAD": 11, "50DAMAGE": 12, "30FIRERATE": 13, "DOUBLECASH": 14, "DOUBLEXP": 15, "DOUBLECRIT": 16, "NEVERREPAIR": 17}
SUPPLIES = {"GRENADE": 20, "AIDKID": 21}

LEAST_SAVING = .1
ROUNDING = .97      # gold and cash are rounded to two digits, so their own packs deviate by this factor
DAILY = (37, 38, 88)
NO_CLIPS = 226      # the product that also removes reloading, which no other does


def gold(price, factor=1.):
    """Gold for a price in dollars. Larger packs give up to half as much again."""
    return nice(price * GOLD_PER_DOLLAR * min(MOST_ON_TOP, 1 + price / GROWTH) * factor)


def cash(price, factor=1.):
    return nice(gold(price) * CASH_PER_GOLD * factor)


def dollars(amount):
    """The price of an amount of gold: the inverse of `gold`."""
    growing = GROWTH / 2 * (math.sqrt(1 + 4 * amount / GOLD_PER_DOLLAR / GROWTH) - 1)
    return max(growing, amount / GOLD_PER_DOLLAR / MOST_ON_TOP)


def _in_gold(thing):
    """The price of an item in the store or the gun shop, in gold; None for items that neither sells."""
    kind, what, amount = thing["type"], thing.get("item"), int(thing["amount"])
    if kind == "GOLD":
        return amount
    if kind == "CASH":
        return amount / CASH_PER_GOLD
    if kind == "GUN":
        return next(int(gun["price"]) for gun in economy.rows("Config/AllItem/ConfigWeapon_4.15") if gun["picName"] == what) / CASH_PER_GOLD
    number = SUPPLIES.get(kind) or BOOSTS.get(what)
    if number not in ITEMS | EXTRA:
        return None
    _, _, count, price = (ITEMS | EXTRA)[number]
    return amount * price / count


def singly(product, things):
    """Price in dollars of all items of a pack, bought individually. None if one of them is not sold individually, such as skins and tickets."""
    worths = [_in_gold(thing) for thing in things]
    return None if None in worths or product == NO_CLIPS else dollars(sum(worths))


def struck(price, parts):
    """The price that a pack's card crosses out: that of its items, rounded down. None if there is none, or if the saving is too small."""
    former = round(math.floor((parts or 0) + .01) - .01, 2)
    return former if price <= former * (1 - LEAST_SAVING) else None
