"""Reads and writes the game's tables and the texts that they refer to."""
import pathlib
from collections import Counter
from itertools import zip_longest

from columns import columns

HERE = pathlib.Path(__file__).parent
CONTENT = HERE.parent / "content"
TEXTS = HERE / "texts"
LANGUAGES = "German Russian French Italian Japanese TChinese SChinese Spanish Thai Korean Vietnamese Portuguese Turkish Indonesian".split()
TEXT_COLUMNS = ["id", "English", "context", "key", *LANGUAGES, "name"]


def read_tsv(file):
    """A tab-separated file with a header as dicts of texts. Empty cells at the end of a line may be left out."""
    names, *lines = [line.split("\t") for line in file.read_text(encoding="utf-8").splitlines()]
    for number, cells in enumerate(lines, 2):
        assert len(cells) <= len(names), f"{file.name}, line {number}: {len(cells)} cells for {len(names)} columns"
    return [dict(zip_longest(names, cells, fillvalue="")) for cells in lines]


def parse_number(cell):
    """The number in a cell, or the cell itself if it contains none."""
    for kind in (int, float):
        try:
            return kind(cell)
        except ValueError:
            pass
    return cell


def read_tsv_beside(script):
    """The rows of the .tsv file with the same name as a script, with numeric cells converted to numbers."""
    return [{name: parse_number(cell) for name, cell in row.items()} for row in read_tsv(pathlib.Path(script).with_suffix(".tsv"))]


def _parse_cell(cell, kind, default):
    if kind in "te":
        return cell
    text = cell.strip() or default
    return text.lower() in ("true", "1") if kind == "B" else float(text) if kind == "f" else int(float(text))


def read_table(path):
    """The rows of a table as dicts with numbers."""
    layout = columns(path)
    return [{name: _parse_cell(row[name], kind, default) for name, kind, default in layout}
            for row in read_tsv(CONTENT / (path + ".tsv")) if not row[layout[0][0]].startswith("//")]


def _format_cell(value):
    if not isinstance(value, float):
        return str(value)
    return f"{value + 0:.5f}".rstrip("0").rstrip(".")


def write_table(path, rows, second_header=None):
    """Writes a table. A row is a list of cells in the order of the columns, or a dict, whose missing cells get a default value."""
    layout = columns(path)
    names = [name for name, _, _ in layout]
    defaults = {name: default if default is not None else {"t": "", "B": "False"}.get(kind, "0") for name, kind, default in layout}
    lines = ["\t".join(names)] + ([second_header] if second_header else [])
    for row in rows:
        if isinstance(row, dict):
            unknown = row.keys() - defaults.keys()
            assert not unknown, f"{path}: no column {unknown}"
            row = [row.get(name, defaults[name]) for name in names]
        assert len(row) == len(names), f"{path}: {len(row)} cells for {len(names)} columns: {row}"
        lines.append("\t".join(map(_format_cell, row)))
    (CONTENT / (path + ".tsv")).write_text("\n".join(lines) + "\n", encoding="utf-8", newline="\n")


def kept_numbers(path, number_column, key_of):
    """Returns a function that numbers the rows of a table. Saves refer to rows by number, so existing rows keep theirs, and new ones get the next.

    Rows are identified by their key, and by how many with the same key come before them. `key_of` returns the key of an existing row as a sequence.
    """
    known, counts = {}, Counter()

    def row_key(*key):
        counts[key] += 1
        return *key, counts[key]

    for row in read_table(path):
        known[row_key(*key_of(row))] = row[number_column]
    counts.clear()
    return lambda *key: known.setdefault(row_key(*key), max(known.values()) + 1)


def rounded(number):
    """Rounds a price or reward to two leading digits."""
    number = round(number)
    step = 10 ** max(0, len(str(abs(number))) - 2)
    return int(round(number / step) * step)


def read_texts(name):
    """The rows of a text table by number."""
    rows = {}
    for row in read_tsv(TEXTS / (name + ".tsv")):
        number = int(row["id"])
        if number in rows:
            free_number = next(free_number for free_number in range(number, number + 100000) if free_number not in rows)
            raise SystemExit(f'texts/{name}.tsv: {number} twice, "{rows[number]["English"]}" and "{row["English"]}": '
                             f"delete one, or give it the free number {free_number}")
        rows[number] = row
    return rows


class Texts:
    """The texts that tables refer to, each in a row of texts/NAME.tsv. A row keeps its number and translations as long as a table uses its wording."""

    def __init__(self, name, blocks):
        """Blocks of numbers: first number -> maximum number of texts."""
        self.name, self.blocks, self.rows, self.used = name, blocks, read_texts(name), set()

    def text_id(self, first, english, context):
        """The number of a text in the block that starts at `first`. A new wording gets a new row. The context is for translators."""
        numbers = [number for number in self.rows if first <= number < first + self.blocks[first]]
        number = next((number for number in numbers if self.rows[number]["English"] == english), max(numbers, default=first - 1) + 1)
        assert number < first + self.blocks[first], f"no room in the texts from {first}"
        row = self.rows.setdefault(number, {"id": str(number), "English": english})
        if number not in self.used:
            row["context"] = context
            self.used.add(number)
        return number

    def keep(self, first, english, context):
        """Keeps a text that is unused this time but may be used again, with its number and translations."""
        if any(row["English"] == english for row in self.rows.values()):
            self.text_id(first, english, context)

    def write(self):
        lines = [TEXT_COLUMNS, *([row.get(column, "") for column in TEXT_COLUMNS] for number, row in self.rows.items() if number in self.used)]
        (TEXTS / (self.name + ".tsv")).write_text("".join("\t".join(line).rstrip("\t") + "\n" for line in lines), encoding="utf-8", newline="\n")
