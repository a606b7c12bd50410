"""Every product with its price, the price of its individual items, and the price that its card crosses out:  python3 price_list.py"""
import products
from packs import HEROES, PARKED
from prices import BOOSTS, DAILY, EXTRA, ITEMS, PRICE, SUPPLIES, singly
from table import CONTENT, members, read_lines

HONOURED = "no more, but honoured"


def sold(table, pack):
    """How a pack is offered, and how many times it pays."""
    if int(pack["promoType"]) == PARKED:
        return HONOURED, 1
    if int(pack["purchaseId"]) in DAILY:
        return "always; pays today and on 7 more days", 8
    if "PiggyBank" in table:
        return "once battles have filled it", 1
    if "Selling" in table or "Suggestion" in table:
        return "for a day", 1
    return {"0": "always", "1": "once"}.get(pack["buyTimes"], f"{pack['buyTimes']} times"), 1


def holds(thing):
    if thing["type"] in HEROES:
        return thing["icon"] + (" (skin only)" if thing["type"] == "SKIN_ONLY" else "")
    number = SUPPLIES.get(thing["type"]) or BOOSTS.get(thing["item"])
    return f"{thing['amount']:,} {(ITEMS | EXTRA)[number][0] if number else thing['type']}".lower()


def shown():
    """What the cards show according to the generated tables: product -> price and the other cells."""
    packs = {}
    for path in sorted([*CONTENT.glob("Config/Recommend/*/*Packs*.tsv"), *CONTENT.glob("DataEvents/*Packs.tsv")]):
        if "PacksItems" in path.name:
            continue
        things = read_lines(path.with_name(path.name.replace("Packs", "PacksItems")))
        for pack in read_lines(path):
            product, (way, times) = int(pack["purchaseId"]), sold(path.name, pack)
            held = [thing | {"amount": int(thing["amount"]) * times} for thing in things if thing["packID"] == pack["index"]]
            parts = singly(product, held)
            # packs that are shown only to payers are still granted to others
            if way != HONOURED or product not in packs:
                packs[product] = (float(pack["price"]), pack["name"], ", ".join(map(holds, held)),
                                  f"${parts:.2f}" if parts else "", pack["fakePrice"], way)
    return packs


def main():
    packs, numbers = shown(), members("PurchaseItems")
    print("| Product | Price | Card | Holds | Singly | Struck | Sold |\n| --- | ---: | --- | --- | ---: | ---: | --- |")
    for row in products.products:
        number = numbers.get(row["item"])
        way = "never" if row["gives"] == "Nothing" else "where a live event lists it"
        nowhere = PRICE.get(number, 0), "", f"{row['gives']} {row['contents']}".strip(), "", "", way
        price, *cells = packs.get(number, nowhere)
        print("| " + " | ".join([row["product"], f"${price:.2f}" if price > 0 else "", *cells]) + " |")


if __name__ == "__main__":
    main()
