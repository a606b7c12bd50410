"""What an average player encounters and earns during the campaign. The difficulty curve is that of the battles (../battle/curve.py); the rest is read
from their tables."""
import functools

from table import CONTENT, nice, read_lines  # noqa: F401
from curve import LAST, battles_at, health, pay, rank_after  # noqa: F401

GOLD_PER_DOLLAR = 130    # in the smallest normal pack; larger ones give up to half as much again
CASH_PER_GOLD = 250      # derived from prices in the weapon shop


def paid(gold, most, cash=0):
    """Gold and cash as they are paid together. A player who gets more gold than `most` at once is reported as a possible cheater, so the rest is paid in
    cash."""
    return min(gold, most), cash + max(0, gold - most) * CASH_PER_GOLD


def rows(path):
    return read_lines(CONTENT / (path + ".tsv"))


@functools.cache
def guns():
    """The guns: id -> (picture name, text id of the name, unlock rank)."""
    return {int(row["idItem"]): (row["picName"], int(row["idName"]), int(row["levelUnlock"])) for row in rows("Config/AllItem/ConfigWeapon_4.15")}
