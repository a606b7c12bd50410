"""Exchange rates, and access to the tables and the difficulty curve (../battle/curve.py) of the battles."""
import functools

from table import CONTENT, read_tsv, rounded  # noqa: F401
from curve import LAST_BATTLE, battles_at, health_factor, pay, rank_after  # noqa: F401

GOLD_PER_DOLLAR = 130   # in the smallest normal pack; larger ones give up to half as much again
CASH_PER_GOLD = 250     # derived from prices in the weapon shop


def limit_gold(gold, max_gold, cash=0):
    """Returns gold and cash with at most `max_gold`; the rest is converted to cash. A player who gets more gold at once is reported as a possible cheater."""
    return min(gold, max_gold), cash + max(0, gold - max_gold) * CASH_PER_GOLD


def table_rows(path):
    return read_tsv(CONTENT / (path + ".tsv"))


@functools.cache
def gun_infos():
    """The guns: id -> (picture name, text id of the name, unlock rank)."""
    return {int(row["idItem"]): (row["picName"], int(row["idName"]), int(row["levelUnlock"])) for row in table_rows("Config/AllItem/ConfigWeapon_4.15")}
