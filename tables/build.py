#!/usr/bin/env python3
"""Writes all tables and texts of the game into content/. Needs python3 with yaml (Debian: python3-yaml)."""
import pathlib
import subprocess
import sys

for part in ("battle", "progress", "texts"):
    if subprocess.run([sys.executable, "-B", pathlib.Path(__file__).resolve().parent / part / "build.py"]).returncode:
        sys.exit(1)
