"""Takes the screenshots for README.md: the game plays by itself, and one frame is saved. If a battle has changed, choose another frame."""
import subprocess
import sys
import tempfile
from pathlib import Path

from PIL import Image

HERE = Path(__file__).parent
WIDTH = 960

TAKES = {
    "battle": "--mission 93 --seed 1 --auto-fight --frames 594",
    "boss": "--mission 20 --seed 2 --auto-fight --frames 948",
    "map": "--screen Map --frames 300",
    "shop": "--screen Shop --frames 260",
}

if unknown := set(sys.argv[1:]) - set(TAKES):
    sys.exit(f"no {', '.join(unknown)}; there are {', '.join(TAKES)}")
for name in sys.argv[1:] or TAKES:
    with tempfile.TemporaryDirectory() as folder:
        shot = Path(folder, "shot.png")
        subprocess.run([HERE.parents[1] / "play", *TAKES[name].split(), "--step", "0.05", "--size", "1920x1080", "--quality", "high",
                        "--profile", folder, "--shot", shot], check=True)
        with Image.open(shot) as image:
            image.convert("RGB").resize((WIDTH, WIDTH * 9 // 16), Image.LANCZOS).save(HERE / f"{name}.jpg", quality=86, optimize=True)
