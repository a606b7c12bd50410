"""Writes offers, their packs and the items in them. A pack is Pack(product, name, contents); its price, size, positions, colours and texts are derived.

Positions are in units of the panel (300 or 600 wide, 400 high, origin in the centre, up is positive). The two extra lines of a panel and
the lines of an item use half of these units, because the program moves some of them itself in those units.
"""
from economy import GOLD_PER_DOLLAR
from prices import PRICES, ROUNDING, crossed_out_price, price_of_items
from table import english_text, kept_numbers, write_table

BONE, FOG, PRINT, GOLD, HIVIS = "F0E8D4", "9DB0B4", "171410", "FFB52E", "D9F23A"
HIDDEN_OFFER = 250   # packs of this offer are never shown, but their products are still granted

BOOST_ICONS = {"NOLIMITBULLET": "InfiBullet", "NEVERRELOAD": "NoReload", "50DAMAGE": "50Dam", "30FIRERATE": "30Firerate", "DOUBLECASH": "DoubleCash",
               "DOUBLEXP": "DoubleExp", "DOUBLECRIT": "DoubleFatal", "NEVERREPAIR": "NeverRepair"}
PERMANENT_BOOSTS = {  # with the key of the text that describes each
    "NOLIMITBULLET": "NO NEED TO BUY BULLET, FOREVER!", "NEVERRELOAD": "NO NEED TO RELOAD IN BATTLE", "DOUBLECASH": "DOUBLE ALL YOUR CASH EARN",
    "NEVERREPAIR": "NO NEED TO REPAIR GUN ANYMORE",
}
ICONS = {"GOLD": "Icon_Gold1", "CASH": "Icon_Money1", "GRENADE": "ItemGra", "AIDKID": "ItemAID", "EVENT": "EventToken", "X2TOKEN": "EventToken",
         "MONKEYEVENT": "monkeyTicket_f1", "GACHATICKET": "monkeyTicket_f3", "BULSEYETICKET": "monkeyTicket_f4"}
MAIN_ITEMS = ("GUN", "SKIN", "SKIN_ONLY", "EQUIPMENT")


def item_cells(kind, name="", amount=1, total_gold=0):
    """The cells of an item in a pack: a gun or skin by the name of its gun, a boost by its keyword, otherwise only an amount."""
    if kind in ICONS:
        return dict(type=kind, icon=ICONS[kind], amount=int(name or amount), totalGold=total_gold)
    if kind == "BOOST":
        duration = ""
        if total_gold or name in PERMANENT_BOOSTS:
            duration = english_text("For good" if name in PERMANENT_BOOSTS else f"{amount} battles",
                                    "under a boost in the store: for how long it is bought; at most 16 characters")
        return dict(type=kind, item=name, icon=BOOST_ICONS[name], amount=amount, totalGold=total_gold, label1=duration)
    if kind in ("SKIN", "SKIN_ONLY"):
        caption = english_text("Skin only", "under a gun's name in a pack: the gun is not in it; at most 16 characters") if kind == "SKIN_ONLY" else ""
        return dict(type=kind, item=name, icon=f"{name}_{amount}", amount=1, totalGold=total_gold, label2=caption)
    return dict(type=kind, item=name, icon=name, amount=amount, totalGold=total_gold)


class Pack:
    """A product, what it contains, and how its card in the store looks."""

    def __init__(self, product, name, contents, former_price=None, offer=0, price=None, times=1, label1="", label2="", tier=None, is_wide=None):
        """The card crosses out the former price. None stands for the price of the individual items, 0 for no price."""
        self.product, self.offer, self.times, self.label2 = product, offer, times, label2
        self.name = english_text(name, "title of a pack in the store, shown in capitals; at most 20 characters")
        self.items = [item_cells(*entry) for entry in contents]
        explanation = PERMANENT_BOOSTS.get(self.items[0].get("item"))
        self.is_explained = bool(explanation) and len(self.items) == 2   # that line takes the whole width
        if self.is_explained:
            self.items[0]["label1"] = explanation
        elif explanation and len(self.items) == 1:
            self.items[0]["label2"] = explanation
        assert price is not None or product in PRICES, f'"{name}" is product {product}, which has no line in products.tsv'
        self.price = PRICES[product] if price is None else price
        self.former_price = former_price
        if product >= 0 and not label1 and offer != HIDDEN_OFFER:
            items_price = price_of_items(product, self.items)
            if items_price and items_price < self.price * ROUNDING:
                raise SystemExit(f'"{name}" costs ${self.price:.2f}, and what is in it ${items_price:.2f}: give it more (offers.py, offers.tsv)')
            self.former_price = crossed_out_price(self.price, items_price) if former_price is None else former_price
        self.label1 = label1 or ("sale" if self.former_price else "")   # with any text here, the program displays the saving
        self.is_wide = any(entry["type"] in MAIN_ITEMS for entry in self.items) and len(self.items) > 1 if is_wide is None else is_wide
        dollars = self.price if product >= 0 else self.price / GOLD_PER_DOLLAR
        self.tier = tier or ("tier1" if dollars < 3 else "tier2" if dollars < 9 else "tier3" if dollars < 45 else "tier4")

    def row(self):
        is_skin = self.items[0]["type"] == "SKIN"   # the name of its gun is above it, and the countdown below that
        is_boost_sale = self.product == -11
        return dict(
            index=self.number, promoType=self.offer, posX=0, posY=0, sizeX=550 if self.is_wide else 250, sizeY=400, purchaseId=self.product, name=self.name,
            balanceUserType=0, price=float(self.price),
            fakePrice=f"${self.former_price:.2f}" if self.former_price else "", fPosX=-75., fPosY=-98., fColor=FOG, fSize=17, aScale=1.,
            label1=self.label1, dim1="260:50" if self.former_price else "0:50", posX1=100. if self.former_price else 0., posY1=-196., color1=GOLD, size1=34,
            label2=self.label2, dim2="260:50" if is_boost_sale else "0:50", posX2=100. if is_boost_sale else 0., posY2=-196., color2=GOLD, size2=34,
            buyTimes=self.times, bgExt=("bg2_" if self.is_wide else "bg1_") + self.tier, highlightItem=False, nameColor=BONE,
            priceX=0., priceY=-158., priceColor=PRINT, priceSize=22,
            timerColor=FOG, timerX=-139. if is_skin and self.is_wide else 1., timerY=112. if is_skin else 138., timerSize=17)

    def item_rows(self):
        """One main item is large on the left, the rest in two columns beside it; several main items, or none, are spread evenly over the panel."""
        main_items = [entry for entry in self.items if entry["type"] in MAIN_ITEMS] if self.is_wide else []
        other_items = [entry for entry in self.items if entry not in main_items]
        positions = {}
        for index, entry in enumerate(main_items):
            positions[id(entry)] = ((-140, 27 if entry["type"] == "SKIN" else 15, 1.05) if other_items
                                    else (-140 + 280 * (index % 2), 94 - 120 * (index // 2), .74))
        center, width = (145, 130) if main_items else (0, 250 if self.is_wide else 130)
        columns = 1 if len(other_items) < 2 or (main_items and len(other_items) == 2) or self.is_explained else 2
        lines = -(-len(other_items) // columns)
        for index, entry in enumerate(other_items):
            line, column = divmod(index, columns)
            items_in_line = min(columns, len(other_items) - line * columns)
            scale = 1.5 if len(other_items) == 1 and not main_items else 1. if lines < 3 else .8
            pitch = 96 if lines < 3 else 76
            # a large item with two lines leaves room for the former price; the name of the gun is above a skin
            height = 45 if scale > 1 and self.former_price and entry["type"] not in MAIN_ITEMS else 25
            positions[id(entry)] = (center + (column - (items_in_line - 1) / 2) * width, height + ((lines - 1) / 2 - line) * pitch, scale)
        rows = []
        for number, entry in enumerate(self.items):
            x, y, scale = positions[id(entry)]
            is_main = entry["type"] in MAIN_ITEMS
            if entry["type"] in ("GUN", "SKIN", "SKIN_ONLY") and not self.is_wide:
                scale = .85
            label_y = -95 if is_main and len(main_items) > 1 else -150 if is_main else -70 * scale - 20
            rows.append(dict(
                index=number, packID=self.number, scale=float(scale), posX=float(x), posY=float(y), posX1=0., posY1=float(label_y), color1=BONE,
                size1=44 if (is_main and len(main_items) == 1) or scale > 1 else 36,
                posX2=0., posY2=float(label_y - (36 if scale < 1 else 44)), color2=HIVIS, size2=30,
                exScale=1., exDimW=-1, exDimH=-1, desScale=1., desColor=BONE, desSize=30, desArrowPosX=10000., desArrowPosY=10000.,
                isShow=True, label1FontStyle=-1, label2FontStyle=-1, **entry))
        return rows


class Offer:
    """The title above one or more packs. `life` is the number of seconds for which it is available; 0 for no limit."""

    def __init__(self, name, line="", life=0):
        self.name, self.life = english_text(name, "title of an offer; at most 20 characters"), life
        self.line = english_text(line, "one line below the title of an offer; at most 60 characters")

    def row(self, number):
        return dict(id=number, name=self.name, title1=self.name, posY1=258., color1=BONE, size1=42, title2=self.line, posY2=222., color2=FOG, size2=17,
                    color3=BONE, size3=17, color4=BONE, size4=17, nextPromo=-1, lifeTime_=self.life)


def write_offers(path, offers, packs, names=None):
    """Writes three tables: offers (a dict by id, or a list), their packs, and the items in the packs.

    Saves refer to offers and packs by id, so a pack keeps its id wherever it is listed. A pack with its own offer has the same id as that offer.
    """
    by_id = offers if isinstance(offers, dict) else dict(enumerate(offers))
    offers_path, packs_path, items_path = names or (path, path + "Packs", path + "PacksItems")
    number_of = kept_numbers(packs_path, "index", lambda row: [row["purchaseId"]])
    for pack in packs:
        pack.number = number_of(pack.product)
        assert pack.number < HIDDEN_OFFER
        if isinstance(pack.offer, Offer):
            by_id[pack.number], pack.offer = pack.offer, pack.number
    write_table(offers_path, [offer.row(number) for number, offer in by_id.items()])
    write_table(packs_path, [pack.row() for pack in packs])
    write_table(items_path, [row for pack in packs for row in pack.item_rows()])
