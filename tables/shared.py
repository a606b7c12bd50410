"""Reads and writes the game's tables and the English texts that they use."""
import pathlib

from columns import columns

HERE = pathlib.Path(__file__).parent
CONTENT = HERE.parent / "content"
ENGLISH = HERE / "texts" / "english"


def read_lines(file):
    """A tab-separated file with a header as dicts of texts."""
    lines = file.read_text(encoding="utf-8").splitlines()
    names = lines[0].split("\t")
    return [dict(zip(names, line.split("\t"))) for line in lines[1:]]


def _value(cell, kind, default):
    if kind in "te":
        return cell
    text = cell.strip() or default
    return text.lower() in ("true", "1") if kind == "B" else float(text) if kind == "f" else int(float(text))


def read(path):
    """The rows of a table as dicts with numbers."""
    layout = columns(path)
    return [{name: _value(row[name], kind, default) for name, kind, default in layout}
            for row in read_lines(CONTENT / (path + ".tsv")) if not row[layout[0][0]].startswith("//")]


def _cell(value):
    if not isinstance(value, float):
        return str(value)
    return f"{value + 0:.5f}".rstrip("0").rstrip(".")


def write(path, rows, second_header=None):
    """A row is a list of cells in the order of the columns, or a dict whose missing cells get a fitting zero."""
    layout = columns(path)
    names = [name for name, _, _ in layout]
    zero = {name: default if default is not None else {"t": "", "B": "False"}.get(kind, "0") for name, kind, default in layout}
    lines = ["\t".join(names)] + ([second_header] if second_header else [])
    for row in rows:
        if isinstance(row, dict):
            unknown = row.keys() - zero.keys()
            assert not unknown, f"{path}: no column {unknown}"
            row = [row.get(name, zero[name]) for name in names]
        assert len(row) == len(names), f"{path}: {len(row)} cells for {len(names)} columns: {row}"
        lines.append("\t".join(map(_cell, row)))
    (CONTENT / (path + ".tsv")).write_text("\n".join(lines) + "\n", encoding="utf-8", newline="\n")


def nice(number):
    """A price or reward with two leading digits."""
    number = round(number)
    step = 10 ** max(0, len(str(abs(number))) - 2)
    return int(round(number / step) * step)


class Texts:
    """English texts that tables name by number. A text that is there already keeps its number, and with it its translations."""

    def __init__(self, name, blocks):
        """Blocks of numbers: first number -> how many texts have room."""
        self.file, self.blocks, self.texts = ENGLISH / (name + ".tsv"), blocks, {}
        self.written = {int(row["id"]): row["English"] for row in read_lines(self.file)}

    def text(self, number, english, context):
        """A text with a fixed number. The context is for translators."""
        assert self.texts.get(number, (english,))[0] == english, f"text {number} twice: {english} / {self.texts[number][0]}"
        self.texts.setdefault(number, (english, context))
        return number

    def new_text(self, first, english, context):
        """A text of the block that starts at `first`: its old number, or the next free one."""
        taken = {number: wording for number, wording in {**self.written, **{n: t for n, (t, _) in self.texts.items()}}.items()
                 if first <= number < first + self.blocks[first]}
        number = next((number for number, wording in taken.items() if wording == english), max(taken, default=first - 1) + 1)
        assert number < first + self.blocks[first], f"no room in the texts from {first}"
        return self.text(number, english, context)

    def keep(self, first, english, context):
        """A text that does not come up this time, but may again: it stays with its number and translations."""
        if english in self.written.values():
            self.new_text(first, english, context)

    def write(self):
        """Texts that the program names itself stand in system.tsv."""
        named = {int(row["id"]) for row in read_lines(ENGLISH / "system.tsv")}
        lines = ["id\tEnglish\tcontext"] + [f"{number}\t{english}\t{context}" for number, (english, context) in sorted(self.texts.items()) if number not in named]
        self.file.write_text("\n".join(lines) + "\n", encoding="utf-8", newline="\n")
