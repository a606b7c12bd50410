"""Prints every product with its price, the price of its individual items, and the price that its card crosses out:  python3 price_list.py"""
import products
from packs import HIDDEN_OFFER, MAIN_ITEMS
from prices import BOOSTS, BOOST_IDS, DAILY_PRODUCTS, PRICES, SUPPLIES, SUPPLY_IDS, price_of_items
from table import CONTENT, enum_members, read_tsv

NO_LONGER_SOLD = "no more, but honoured"


def how_sold(table, pack):
    """How a pack is offered, and how many times it pays."""
    if int(pack["promoType"]) == HIDDEN_OFFER:
        return NO_LONGER_SOLD, 1
    if int(pack["purchaseId"]) in DAILY_PRODUCTS:
        return "always; pays today and on 7 more days", 8
    if "PiggyBank" in table:
        return "once battles have filled it", 1
    if "Selling" in table or "Suggestion" in table:
        return "for a day", 1
    return {"0": "always", "1": "once"}.get(pack["buyTimes"], f"{pack['buyTimes']} times"), 1


def describe_item(item):
    if item["type"] in MAIN_ITEMS:
        return item["icon"] + (" (skin only)" if item["type"] == "SKIN_ONLY" else "")
    number = SUPPLY_IDS.get(item["type"]) or BOOST_IDS.get(item["item"])
    return f"{item['amount']:,} {(SUPPLIES | BOOSTS)[number][0] if number else item['type']}".lower()


def read_packs():
    """What the cards show according to the generated tables: product -> price and the other cells."""
    packs = {}
    for path in sorted([*CONTENT.glob("Config/Recommend/*/*Packs*.tsv"), *CONTENT.glob("DataEvents/*Packs.tsv")]):
        if "PacksItems" in path.name:
            continue
        all_items = read_tsv(path.with_name(path.name.replace("Packs", "PacksItems")))
        for pack in read_tsv(path):
            product, (availability, times) = int(pack["purchaseId"]), how_sold(path.name, pack)
            items = [item | {"amount": int(item["amount"]) * times} for item in all_items if item["packID"] == pack["index"]]
            items_price = price_of_items(product, items)
            # packs that are shown only to payers are still granted to others
            if availability != NO_LONGER_SOLD or product not in packs:
                packs[product] = (float(pack["price"]), pack["name"], ", ".join(map(describe_item, items)),
                                  f"${items_price:.2f}" if items_price else "", pack["fakePrice"], availability)
    return packs


def main():
    packs, numbers = read_packs(), enum_members("PurchaseItems")
    print("| Product | Price | Card | Holds | Singly | Struck | Sold |\n| --- | ---: | --- | --- | ---: | ---: | --- |")
    for row in products.products:
        number = numbers.get(row["item"])
        availability = "never" if row["gives"] == "Nothing" else "where a live event lists it"
        without_pack = PRICES.get(number, 0), "", f"{row['gives']} {row['contents']}".strip(), "", "", availability
        price, *cells = packs.get(number, without_pack)
        print("| " + " | ".join([row["product"], f"${price:.2f}" if price > 0 else "", *cells]) + " |")


if __name__ == "__main__":
    main()
