"""The functions that all scripts in this folder use to read and write tables and texts.

The scripts in ../battle that are imported here also get this module when they import `table`, not the one beside them.
"""
import pathlib
import re
import sys

sys.path[:0] = [str(pathlib.Path(__file__).parent.parent), str(pathlib.Path(__file__).parent.parent / "battle")]
from shared import CONTENT, Texts, kept_numbers, parse_number, read_tsv, read_tsv_beside, rounded, write_table  # noqa: E402, F401

SOURCES = pathlib.Path(__file__).parents[2] / "src" / "Game"

texts = Texts("progress", {7000: 20, 7020: 90, 7110: 140, 7250: 50, 7300: 100, 7400: 80, 7480: 220, 7700: 20, 7720: 20, 7740: 110, 7850: 20,
                           7870: 30, 7900: 100, 20000: 10000})
text_id = texts.text_id


def enum_members(enum_name):
    """The members of an enum of the game and their numbers. A member without an explicit number follows the one before it."""
    source = next(SOURCES.rglob(enum_name + ".cs")).read_text(encoding="utf-8")
    code = re.sub(r"//.*", "", source).split("{", 1)[1]
    result, number = {}, -1
    for name, value in re.findall(r"(\w+)(?:\s*=\s*(-?\d+))?\s*(?:,|$)", code.split("}")[0].strip()):
        result[name] = number = int(value) if value else number + 1
    return result


def english_text(english, context):
    """Returns the English text itself, for tables that store the wording instead of a number. Adds it to the texts, so that it can be translated."""
    if english:
        text_id(20000, english, context)
    return english
