"""What all scripts in this folder use to write tables."""
import pathlib
import re
import sys

sys.path[:0] = [str(pathlib.Path(__file__).parent.parent), str(pathlib.Path(__file__).parent.parent / "battle")]
from shared import CONTENT, Texts, figure, kept_numbers, nice, read_figures, read_lines, write  # noqa: E402, F401

SOURCES = pathlib.Path(__file__).parents[2] / "src" / "Game"

texts = Texts("progress", {7000: 20, 7020: 90, 7110: 140, 7250: 50, 7300: 100, 7400: 80, 7480: 220, 7700: 20, 7720: 20, 7740: 110, 7850: 20,
                           7870: 30, 7900: 100, 20000: 10000})
new_text = texts.new_text


def members(enumeration):
    """The values of an enum of the game: member -> number. A member without an explicit number follows the one before it."""
    source = next(SOURCES.rglob(enumeration + ".cs")).read_text(encoding="utf-8")
    code = re.sub(r"//.*", "", source).split("{", 1)[1]
    result, number = {}, -1
    for name, written in re.findall(r"(\w+)(?:\s*=\s*(-?\d+))?\s*(?:,|$)", code.split("}")[0].strip()):
        result[name] = number = int(written) if written else number + 1
    return result


def plain(english, context):
    """A text that is stored in a table in English and translated by its English wording."""
    if english:
        new_text(20000, english, context)
    return english
