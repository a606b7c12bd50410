"""Writes all tables outside the battles and the texts that they use."""
import importlib

from table import texts

for name in "world rewards quests achievements system tutorial skins products offers events".split():
    importlib.import_module(name).build()
texts.write()
