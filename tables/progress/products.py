"""Every product that was ever sold for real money: its price, and what it gives. The list itself is products.tsv.

A product without an item, or whose item another one above it has, is not on sale any more, but honoured. One without a price, or
that gives nothing known here, is a live event's.
"""
import pathlib

from table import members, read_lines, write

STORE = "r.undead."
products = read_lines(pathlib.Path(__file__).with_suffix(".tsv"))


def list_prices():
    """US dollars by the number of the item. What has no list price costs what it counts for."""
    numbers, prices = members("PurchaseItems"), {}
    for row in products:
        if row["item"]:
            assert row["item"] in numbers, f'products.tsv names an item {row["item"]}, which PurchaseItems does not have'
            prices.setdefault(numbers[row["item"]], int(row["cents"]) / 100 if row["cents"] else float(row["dollars"] or 0) - .01)
    return prices


def build():
    write("Config/Recommend/Payment/ConfigProduct", [{"id": STORE + row.pop("product"), **row} for row in map(dict, products)])
