"""Every product that was ever sold for real money: its price and its contents. The list itself is products.tsv.

A product without an item, or with the same item as one above it, is no longer on sale, but still granted. One without a price or without contents in this
list belongs to a live event.
"""
import pathlib

from table import enum_members, read_tsv, write_table

STORE = "r.undead."
products = read_tsv(pathlib.Path(__file__).with_suffix(".tsv"))


def list_prices():
    """US dollars by the number of the item. A product without a list price has its counted value."""
    numbers, prices = enum_members("PurchaseItems"), {}
    for row in products:
        if row["item"]:
            assert row["item"] in numbers, f'products.tsv names an item {row["item"]}, which PurchaseItems does not have'
            prices.setdefault(numbers[row["item"]], int(row["cents"]) / 100 if row["cents"] else float(row["dollars"] or 0) - .01)
    return prices


def build():
    write_table("Config/Recommend/Payment/ConfigProduct", [{"id": STORE + row.pop("product"), **row} for row in map(dict, products)])
