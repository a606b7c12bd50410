"""What all scripts in this folder use to write tables."""
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).parent.parent))
from shared import CONTENT, Texts, kept_numbers, nice, read, read_figures, read_lines, write  # noqa: E402, F401

# names of guns, their descriptions, advice, missions, people
texts = Texts("battle", {6100: 20, 6120: 80, 6200: 100, 6300: 200, 6500: 100})
new_text = texts.new_text
