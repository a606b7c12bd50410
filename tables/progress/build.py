"""Writes all tables outside the battles and the texts that they use."""
import importlib

from table import texts

for name in "world_map rewards quests achievements tips_and_limits tutorial skins products offers events".split():
    importlib.import_module(name).build()
texts.write()
