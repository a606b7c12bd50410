"""Prices of items, and the price of a pack's individual items.

Gold and cash are sold for dollars, guns for cash, and everything else for gold. So every item has a price in gold, and gold has one in dollars.
"""
import math

import economy
import products
from economy import CASH_PER_GOLD, GOLD_PER_DOLLAR
from table import rounded

PRICES = products.list_prices() | dict.fromkeys(range(181, 191), 4.99)   # a live event may set another price for these

MAX_BULK_FACTOR = 1.5   # maximum factor on the gold per dollar, in the largest packs
BULK_DOUBLING = 130     # dollars at which the gold per dollar would double without that limit

# shop id: name, picture, amount, gold
SUPPLIES = {20: ("Grenades", "ItemGra", 5, 10), 21: ("Aid kits", "ItemAID", 3, 15)}
CASH_PRICES = {20: 5000, 21: 9000}   # so that players without gold can still get them
BOOSTS = {                           # double experience is not for sale, because experience has no effect in the game
    10: ("Infinite bullets", "InfiBullet", 1, 300), 11: ("No reload", "NoReload", 1, 4000), 12: ("Damage +50%", "50Dam", 3, 12),
    13: ("Fire rate +30%", "30Firerate", 3, 12),
    14: ("Double cash", "DoubleCash", 1, 2500), 16: ("Double critical hits", "DoubleFatal", 3, 9), 17: ("Unbreakable", "NeverRepair", 1, 300),
}
BOOST_IDS = {"NOLIMITBULLET": 10, "NEVERRELOAD": 11, "50DAMAGE": 12, "30FIRERATE": 13, "DOUBLECASH": 14, "DOUBLEXP": 15, "DOUBLECRIT": 16, "NEVERREPAIR": 17}
SUPPLY_IDS = {"GRENADE": 20, "AIDKID": 21}

MIN_SAVING = .1
ROUNDING = .97   # gold and cash are rounded to two digits, so their own packs deviate by this factor
DAILY_PRODUCTS = (37, 38, 88)
NO_VIDEOS = 226   # this product pays the rewards of videos without playing them, which is not sold individually


def gold_for(price, factor=1.):
    """Gold for a price in dollars. Larger packs give up to half as much again."""
    return rounded(price * GOLD_PER_DOLLAR * min(MAX_BULK_FACTOR, 1 + price / BULK_DOUBLING) * factor)


def cash_for(price, factor=1.):
    return rounded(gold_for(price) * CASH_PER_GOLD * factor)


def dollars_for(amount):
    """The price of an amount of gold: the inverse of `gold_for`."""
    price = BULK_DOUBLING / 2 * (math.sqrt(1 + 4 * amount / GOLD_PER_DOLLAR / BULK_DOUBLING) - 1)
    return max(price, amount / GOLD_PER_DOLLAR / MAX_BULK_FACTOR)


def _price_in_gold(item):
    """The price of an item in the store or the gun shop, in gold; None for items that neither sells."""
    kind, name, amount = item["type"], item.get("item"), int(item["amount"])
    if kind == "GOLD":
        return amount
    if kind == "CASH":
        return amount / CASH_PER_GOLD
    if kind == "GUN":
        return next(int(gun["price"]) for gun in economy.table_rows("Config/AllItem/ConfigWeapon_4.15") if gun["picName"] == name) / CASH_PER_GOLD
    number = SUPPLY_IDS.get(kind) or BOOST_IDS.get(name)
    if number not in SUPPLIES | BOOSTS:
        return None
    _, _, count, price = (SUPPLIES | BOOSTS)[number]
    return amount * price / count


def price_of_items(product, items):
    """Price in dollars of all items of a pack, bought individually. None if one of them is not sold individually, such as skins and tickets."""
    prices = [_price_in_gold(item) for item in items]
    return None if None in prices or product == NO_VIDEOS else dollars_for(sum(prices))


def crossed_out_price(price, items_price):
    """The price that a pack's card crosses out: that of its items, rounded down. None if there is none, or if the saving is too small."""
    former = round(math.floor((items_price or 0) + .01) - .01, 2)
    return former if price <= former * (1 - MIN_SAVING) else None
