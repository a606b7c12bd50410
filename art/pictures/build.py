#!/usr/bin/env python3
"""Creates the pictures of the menus.

    build.py portraits [Dog …]      zombies and a few objects, posed as in portraits.yaml
    build.py guns [Magnum …]        guns with all their skins, and gloves
    build.py views [Hospital0 …]    screenshots of battles, from views.yaml and hordes.yaml
    build.py icons                  all 2D images; run it after portraits and guns, because tips show them
    build.py map                    the world map; takes 15 minutes
    build.py                        everything
"""
import os
import shutil
import subprocess
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
WORK = HERE.parent / ".work" / "pictures"
MAP = HERE.parents[1] / "content" / "Pictures" / "map"
KINDS = ("map", "portraits", "guns", "views", "icons")


def run(*arguments):
    if failed := subprocess.run([str(word) for word in arguments]).returncode:
        sys.exit(failed)


def program(*arguments):
    """Runs the C# program. It renders on a virtual screen, because a window cannot be larger than the real one."""
    screen = ["xvfb-run", "-a", "-s", "-screen 0 2048x2048x24"] if shutil.which("xvfb-run") else []
    run(*screen, "dotnet", "run", "-c", "Release", "--project", HERE, "--", *arguments)


def world_map():
    run("blender", "-b", "-P", HERE / "city" / "render.py", "--", 1, 22, WORK / "city")
    run(sys.executable, HERE / "city" / "world_map.py", WORK / "city", MAP, WORK / "sprites")
    program("map", WORK / "sprites")


if __name__ == "__main__":
    kind, *names = sys.argv[1:] or [""]
    if kind and kind not in KINDS:
        sys.exit(__doc__)
    if names and kind in ("icons", "map"):
        sys.exit(f"{kind} can only be built as a whole, without names")
    os.makedirs(WORK, exist_ok=True)
    for part in [kind] if kind else KINDS:
        if part == "map":
            world_map()
        else:
            program(part, *names)
