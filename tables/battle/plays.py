"""Lets the game play its whole campaign and 15 more battles by itself, once per seed, and prints statistics.

python3 tables/battle/plays.py 1 2 3 4 5       takes a few minutes
python3 tables/battle/plays.py DIR             the same statistics for traces that were kept there
... --keep DIR                                 keeps the traces
"""
import argparse
import csv
import re
import subprocess
import sys
import tempfile
from collections import Counter
from concurrent.futures import ThreadPoolExecutor
from itertools import pairwise
from pathlib import Path
from typing import NamedTuple

HOME = Path(__file__).resolve().parents[2]
MAPS = HOME / "content/Config/Map"
LAST, END = 120, 135                # the last mission that is defined, and the last that is played
AT_ONCE = 3
SHORTEST, LONGEST = 45, 110        # seconds
FIRST_HURT = 5                     # from this battle on, half of the won battles should cost health
STRETCH = 40                       # number of battles in which every place and every known kind must appear
NEWS = 15                          # number of battles within which a new kind must appear
BIG = 1.3                          # the size from which a zombie is called big
STUCK = 20                         # consecutive defeats after which a player would give up
STRETCHES = ((1, 10), (11, 70), (71, 80), (81, 100), (101, LAST), (LAST + 1, END))      # sections of the campaign, each with its own dangers
BATTLE = re.compile(r"battle-end battle=(\d+) boss=(\d+) won=(\w+) seconds=([\d.]+) close=([\d.]+) .*hurt=(\w+)")
MONEY = re.compile(r"cash change=(-?\d+)")


def rows(table):
    with open(MAPS / f"{table}.tsv", encoding="utf-8") as lines:
        return list(csv.DictReader(lines, delimiter="\t"))


CAMPAIGN = sorted((row for row in rows("ConfigBattleUpBurningTown") if 0 < int(row["battleInfoID"]) <= LAST), key=lambda row: int(row["battleInfoID"]))
ZOMBIES = {row["zombieId"]: row for row in rows("../Zombie/ConfigZombie")}
BOSSES = {int(row["battleInfoID"]): ZOMBIES[row["bossID"]]["name"] for row in CAMPAIGN if row["bossID"] != "0"}


class Battle(NamedTuple):
    number: int
    has_boss: bool
    is_won: bool
    seconds: float
    close: float            # seconds with a zombie within five metres
    is_hurt: bool


def battle_of(line):
    if found := BATTLE.search(line):
        number, boss, won, seconds, close, hurt = found.groups()
        return Battle(int(number), boss != "0", won == "True", float(seconds), float(close), hurt == "True")


def play(seed, keep):
    """Plays until the last battle is won or no progress is made any more, and returns the trace."""
    trace, defeats = [], 0
    with tempfile.TemporaryDirectory() as profile:
        game = subprocess.Popen(["nice", HOME / "play", "--headless", "--auto", "--trace", "--profile", profile, "--seed", str(seed)], stdout=subprocess.PIPE, text=True)
        for line in game.stdout:
            trace.append(line)
            if battle := battle_of(line):
                defeats = 0 if battle.is_won else defeats + 1
                if defeats == STUCK or battle.number >= END and battle.is_won:
                    break
        game.kill()
        game.wait()
    if keep:
        keep.mkdir(parents=True, exist_ok=True)
        (keep / f"{seed}.txt").write_text("".join(trace))
    return trace


def read(trace):
    """The battles in order, and the cash earned and spent."""
    battles, money = [], Counter()
    for line in trace:
        if battle := battle_of(line):
            battles.append(battle)
        elif found := MONEY.search(line):
            change = int(found[1])
            money["earned" if change > 0 else "spent"] += abs(change)
    return battles, money


def most_in_a_row(battles):
    """Most consecutive defeats, in any battles."""
    most = lost = 0
    for battle in battles:
        lost = 0 if battle.is_won else lost + 1
        most = max(most, lost)
    return most


def worst_row(battles):
    """The battle that was lost most often before it was won, and how often."""
    lost = Counter()
    worst = (0, 0)
    for battle in battles:
        lost[battle.number] = 0 if battle.is_won else lost[battle.number] + 1
        worst = max(worst, (lost[battle.number], battle.number))
    return worst


def share(part, whole):
    return f"{100 * len(part) / max(1, len(whole)):.0f} %"


def summary(seed, trace):
    battles, money = read(trace)
    won = [battle for battle in battles if battle.is_won]
    first = {battle.number: battle for battle in reversed(battles)}
    usual, bosses = ([battle for _, battle in sorted(first.items()) if battle.has_boss == is_boss] for is_boss in (False, True))
    ordinary = [battle for battle in won if not battle.has_boss]
    late = [battle for battle in ordinary if battle.number >= FIRST_HURT]
    times = sorted(battle.seconds for battle in ordinary)
    lost, stubborn = worst_row(battles)
    return {
        "seed": seed, "won up to": max((battle.number for battle in won), default=0), "battles": len(battles),
        "most losses": f"{lost} (battle {stubborn})" if lost else "0", "in a row": most_in_a_row(battles),
        "1-3 won at once": sum(number in first and first[number].is_won for number in (1, 2, 3)),
        "ordinary lost at first": share([b for b in usual if not b.is_won], usual),
        "bosses lost at first": " ".join(str(b.number) for b in bosses if not b.is_won) or "none",
        "won ones that hurt": share([b for b in late if b.is_hurt], late),
        f"{SHORTEST}-{LONGEST} s": share([t for t in times if SHORTEST <= t <= LONGEST], times), "shortest, longest": f"{times[0]:.0f}, {times[-1]:.0f}" if times else "",
        "cash spent": f"{100 * money['spent'] / max(1, money['earned']):.0f} %",
    }


def danger(traces):
    """How close the zombies came, and the damage they did, over all runs. Bosses have a separate table."""
    battles = [battle for trace in traces for battle in read(trace)[0] if not battle.has_boss]
    for start, end in STRETCHES:
        part = [battle for battle in battles if start <= battle.number <= end]
        time = sum(battle.seconds for battle in part)
        yield {"battles": f"{start}-{end}", "fought": len(part), "lost": share([b for b in part if not b.is_won], part),
               "without a scratch": share([b for b in part if not b.is_hurt], part),
               "somebody within 5 m": f"{100 * sum(b.close for b in part) / max(1, time):.0f} % of the time"}


def tens(traces):
    """The same for each ten battles, over all runs."""
    battles = [battle for trace in traces for battle in read(trace)[0]]
    for start in range(1, END, 10):
        part = [battle for battle in battles if start <= battle.number < start + 10]
        usual, bosses = ([b for b in part if b.has_boss == is_boss] for is_boss in (False, True))
        won = [b for b in usual if b.is_won]
        times = sorted(b.seconds for b in won) or [0]
        yield {"battles": f"{start}-{start + 9}", "lost": share([b for b in usual if not b.is_won], usual), "hurt": share([b for b in won if b.is_hurt], won),
               "seconds": f"{times[len(times) // 10]:.0f} {times[len(times) // 2]:.0f} {times[-1 - len(times) // 10]:.0f}",
               "too short": sum(t < SHORTEST for t in times), "too long": sum(t > LONGEST for t in times),
               "boss lost": f"{sum(not b.is_won for b in bosses)} of {len(bosses)}", "boss seconds": f"{sum(b.seconds for b in bosses) / max(1, len(bosses)):.0f}"}


def bosses(traces):
    """The result of each boss, over all runs."""
    plays = [read(trace)[0] for trace in traces]
    for number, name in BOSSES.items():
        tries = [[battle for battle in play if battle.number == number] for play in plays]
        tries = [battles for battles in tries if battles]
        seconds = [battle.seconds for battles in tries for battle in battles]
        yield {"battle": number, "boss": name, "met": len(tries), "wins at first": sum(not battles[0].is_won for battles in tries),
               "most losses": max((sum(not b.is_won for b in battles) for battles in tries), default=0),
               "seconds": f"{sum(seconds) / max(1, len(seconds)):.0f}"}


def look(zombie):
    """How a player would describe it."""
    return " ".join(["big"] * (float(zombie["strLocalScale"].split(";")[0]) >= BIG) + [zombie["name"]] + ["with hat"] * (zombie["hatId"] != "0")
                    + ["with shield"] * (zombie["shieldId"] != "0"))


def first_seen():
    """Battle -> kinds that appear for the first time."""
    waves, known, news = {table: rows(table) for table in ("ConfigMission", "ConfigMission2")}, set(), {}
    for row in CAMPAIGN:
        boss = [row["bossID"]] if row["bossID"] != "0" else []
        table = waves["ConfigMission2" if row["SpawnV2"] == "1" and not boss else "ConfigMission"]
        here = [ZOMBIES[number] for number in [wave["IDZombie"] for wave in table if wave["Mission"] == row["missionID"]] + boss]
        if new := sorted({look(zombie) for zombie in here} - known):
            news[int(row["battleInfoID"])] = new
            known.update(new)
    return news


def missing():
    """Places and known kinds that do not appear within some range of battles."""
    waves = rows("ConfigMission")
    place = [(int(row["idPosition"]) - 1) // 3 for row in CAMPAIGN]
    kinds = [{int(wave["IDZombie"]) // 1000 for wave in waves if wave["Mission"] == row["battleInfoID"]} for row in CAMPAIGN]
    for start in range(LAST - STRETCH + 1):
        stretch = range(start, start + STRETCH)
        known = set().union(*kinds[:start])
        if absent := known - set().union(*(kinds[n] for n in stretch)):
            yield f"kinds {absent} do not appear in battles {start + 1} to {start + STRETCH}"
        if absent := set(place) - {place[n] for n in stretch}:
            yield f"scenes {absent} do not appear in battles {start + 1} to {start + STRETCH}"


def show(lines):
    lines = [list(lines[0]), *([str(value) for value in line.values()] for line in lines)]
    widths = [max(len(line[column]) for line in lines) for column in range(len(lines[0]))]
    for line in lines:
        print("  ".join(cell.rjust(width) for cell, width in zip(line, widths)))
    print()


def main():
    options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    options.add_argument("seeds", nargs="+")
    options.add_argument("--keep", type=Path)
    options = options.parse_args()
    if Path(options.seeds[0]).is_dir():
        traces = {path.stem: path.read_text().splitlines() for path in sorted(Path(options.seeds[0]).glob("*.txt"))}
    else:
        with ThreadPoolExecutor(AT_ONCE) as pool:
            traces = dict(zip(options.seeds, pool.map(lambda seed: play(seed, options.keep), options.seeds)))
    show([summary(seed, trace) for seed, trace in traces.items()])
    show(list(danger(traces.values())))
    show(list(tens(traces.values())))
    fared = list(bosses(traces.values()))
    show(fared)
    print(f"Bosses that win the first attempt: {sum(boss['wins at first'] for boss in fared)} of {sum(boss['met'] for boss in fared)}\n")
    news = first_seen()
    show([{"battle": battle, "seen for the first time": ", ".join(new)} for battle, new in news.items()])
    for last, following in pairwise([*news, LAST + 1]):
        if following - last > NEWS:
            print(f"No new zombie appears between battles {last} and {following}.")
    print("\n".join(missing()) or f"Every scene and every known kind appears at least once in {STRETCH} battles.")


if __name__ == "__main__":
    sys.exit(main())
