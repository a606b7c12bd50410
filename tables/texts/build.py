#!/usr/bin/env python3
"""Joins the English texts and their translations into the text tables of the game.

Numbered texts go to ConfigResourceString, those that are looked up by their English wording (numbers from 10000, and
texts without a number) to ConfigLocalizeStatic, those of events (numbers from 100000) to ConfigResourceString_CDN.
"""
import csv
from pathlib import Path

HERE = Path(__file__).parent
CONTENT = HERE.parent.parent / "content"
FIRST_UNNUMBERED = 20000
TABLES = {"Config/ConfigResourceString": 0, "Config/LocalizeStaticText/ConfigLocalizeStatic": 10000, "DataEvents/ConfigResourceString_CDN": 100000}
COLUMNS = ("German Russian French Italian Japanese TChinese SChinese Spanish Thai Korean "
           "Vietnamese Portuguese Turkish Indonesian").split()


def rows(path):
    with open(path, encoding="utf-8", newline="") as file:
        return list(csv.DictReader(file, delimiter="\t", quoting=csv.QUOTE_NONE))


def main():
    english = {}
    for name in ("system", "battle", "progress"):          # the first wording of a number holds
        for row in rows(HERE / "english" / f"{name}.tsv"):
            english.setdefault(int(row["id"]), row["English"])
    translated = {c: {int(r["id"]): r["text"] for r in rows(HERE / f"{c}.tsv")} for c in COLUMNS}
    by_wording = {c: {r["English"]: r["text"] for r in rows(HERE / "plain" / f"{c}.tsv")} for c in COLUMNS}

    for number, row in enumerate(rows(HERE / "english" / "plain.tsv"), FIRST_UNNUMBERED):
        english[number] = row["English"]
        for column in COLUMNS:
            translated[column][number] = by_wording[column][row["English"]]

    missing = [(n, c) for n in english for c in COLUMNS if n not in translated[c]]
    if missing:
        raise SystemExit(f"{len(missing)} translations missing, first: {missing[:5]}")

    header = "\t".join(["id", "English", *COLUMNS[:-1], "Indonesia"])
    ends = [*list(TABLES.values())[1:], float("inf")]
    for (path, first), end in zip(TABLES.items(), ends):
        lines = ["\t".join([str(number), english[number], *(translated[c][number] for c in COLUMNS)]) for number in sorted(english) if first <= number < end]
        (CONTENT / (path + ".tsv")).write_text("\n".join([header, *lines]) + "\n", encoding="utf-8", newline="\n")
        print(f"{path}: {len(lines)} texts")


if __name__ == "__main__":
    main()
