"""The functions that all scripts in this folder use to read and write tables and texts."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).parent.parent))
from shared import CONTENT, Texts, kept_numbers, read_table, read_tsv, read_tsv_beside, rounded, write_table  # noqa: E402, F401

# first number and size of each block: names of guns, their descriptions, advice, missions, people
texts = Texts("battle", {6100: 20, 6120: 80, 6200: 100, 6300: 200, 6500: 100})
text_id = texts.text_id
