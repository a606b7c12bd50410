#!/usr/bin/env python3
"""Paints the images of the effects: build.py [NAME…], for example build.py clouds liquid. Without a name, all of them."""
import importlib
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
PICTURES = HERE.parents[1] / "content" / "Effects" / "pictures"
PAINTERS = ("flashes", "liquid", "wounds", "chunks", "marks", "lights", "clouds")     # `clouds` takes several minutes

if unknown := set(sys.argv[1:]) - set(PAINTERS):
    sys.exit(f"no {', '.join(unknown)}; there are {', '.join(PAINTERS)}")
for name in sys.argv[1:] or PAINTERS:
    importlib.import_module(name).build(PICTURES)
