"""Lets the game play its whole campaign and 15 more battles by itself, once per seed, and prints statistics.

python3 tables/battle/play_campaign.py 1 2 3 4 5     plays with these five seeds, which takes a few minutes
python3 tables/battle/play_campaign.py DIR           the same statistics for the traces in a folder
... --keep DIR                                       saves the traces in a folder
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

ROOT = Path(__file__).resolve().parents[2]
TABLES = ROOT / "content/Config/Map"
LAST_DEFINED, LAST_PLAYED = 120, 135   # battles
PARALLEL_GAMES = 3
SHORTEST, LONGEST = 45, 110   # seconds that an ordinary battle should take
FIRST_DANGEROUS = 5           # from this battle on, half of the won battles should cost health
VARIETY_RANGE = 40            # number of battles in which every place and every known kind must appear
MAX_WITHOUT_NEW_KIND = 15     # battles
BIG_SCALE = 1.3               # the size from which a zombie is called big
MAX_DEFEATS = 20              # consecutive defeats after which a player would give up
# first and last battle of each section of the campaign
SECTIONS = ((1, 10), (11, 70), (71, 80), (81, 100), (101, LAST_DEFINED), (LAST_DEFINED + 1, LAST_PLAYED))
BATTLE = re.compile(r"battle-end battle=(\d+) boss=(\d+) won=(\w+) seconds=([\d.]+) close=([\d.]+) .*hurt=(\w+)")
MONEY = re.compile(r"cash change=(-?\d+)")


def read_table(table):
    with open(TABLES / f"{table}.tsv", encoding="utf-8") as lines:
        return list(csv.DictReader(lines, delimiter="\t"))


CAMPAIGN = sorted((row for row in read_table("ConfigBattleUpBurningTown") if 0 < int(row["battleInfoID"]) <= LAST_DEFINED),
                  key=lambda row: int(row["battleInfoID"]))
ZOMBIES = {row["zombieId"]: row for row in read_table("../Zombie/ConfigZombie")}
BOSSES = {int(row["battleInfoID"]): ZOMBIES[row["bossID"]]["name"] for row in CAMPAIGN if row["bossID"] != "0"}


class Battle(NamedTuple):
    number: int
    has_boss: bool
    is_won: bool
    seconds: float
    close: float   # seconds with a zombie within five metres
    is_hurt: bool


def parse_battle(line):
    if found := BATTLE.search(line):
        number, boss, won, seconds, close, hurt = found.groups()
        return Battle(int(number), boss != "0", won == "True", float(seconds), float(close), hurt == "True")


def play(seed, folder):
    """Lets the game play until it has won the last battle or lost MAX_DEFEATS times in a row. Returns the trace, and saves it if a folder is given."""
    trace, defeats = [], 0
    with tempfile.TemporaryDirectory() as profile:
        game = subprocess.Popen(["nice", ROOT / "play", "--headless", "--auto", "--trace", "--profile", profile, "--seed", str(seed)], stdout=subprocess.PIPE,
                                text=True)
        for line in game.stdout:
            trace.append(line)
            if battle := parse_battle(line):
                defeats = 0 if battle.is_won else defeats + 1
                if defeats == MAX_DEFEATS or battle.number >= LAST_PLAYED and battle.is_won:
                    break
        game.kill()
        game.wait()
    if folder:
        folder.mkdir(parents=True, exist_ok=True)
        (folder / f"{seed}.txt").write_text("".join(trace))
    return trace


def parse_trace(trace):
    """The battles in order, and the cash earned and spent."""
    battles, money = [], Counter()
    for line in trace:
        if battle := parse_battle(line):
            battles.append(battle)
        elif found := MONEY.search(line):
            change = int(found[1])
            money["earned" if change > 0 else "spent"] += abs(change)
    return battles, money


def longest_losing_streak(battles):
    """Maximum number of consecutive defeats, in any battles."""
    most = lost = 0
    for battle in battles:
        lost = 0 if battle.is_won else lost + 1
        most = max(most, lost)
    return most


def hardest_battle(battles):
    """The battle that was lost most often before it was won, and how often."""
    lost = Counter()
    worst = (0, 0)
    for battle in battles:
        lost[battle.number] = 0 if battle.is_won else lost[battle.number] + 1
        worst = max(worst, (lost[battle.number], battle.number))
    return worst


def percentage(part, whole):
    return f"{100 * len(part) / max(1, len(whole)):.0f} %"


def summary(seed, trace):
    battles, money = parse_trace(trace)
    won = [battle for battle in battles if battle.is_won]
    first_tries = {battle.number: battle for battle in reversed(battles)}
    ordinary, bosses = ([battle for _, battle in sorted(first_tries.items()) if battle.has_boss == is_boss] for is_boss in (False, True))
    won_ordinary = [battle for battle in won if not battle.has_boss]
    late = [battle for battle in won_ordinary if battle.number >= FIRST_DANGEROUS]
    times = sorted(battle.seconds for battle in won_ordinary)
    lost, hardest = hardest_battle(battles)
    return {
        "seed": seed, "won up to": max((battle.number for battle in won), default=0), "battles": len(battles),
        "most losses": f"{lost} (battle {hardest})" if lost else "0", "in a row": longest_losing_streak(battles),
        "1-3 won at once": sum(number in first_tries and first_tries[number].is_won for number in (1, 2, 3)),
        "ordinary lost at first": percentage([b for b in ordinary if not b.is_won], ordinary),
        "bosses lost at first": " ".join(str(b.number) for b in bosses if not b.is_won) or "none",
        "won ones that hurt": percentage([b for b in late if b.is_hurt], late),
        f"{SHORTEST}-{LONGEST} s": percentage([t for t in times if SHORTEST <= t <= LONGEST], times), 
        "shortest, longest": f"{times[0]:.0f}, {times[-1]:.0f}" if times else "",
        "cash spent": f"{100 * money['spent'] / max(1, money['earned']):.0f} %",
    }


def danger_by_section(traces):
    """How close the zombies came, and the damage they did, over all runs. Bosses have a separate table."""
    battles = [battle for trace in traces for battle in parse_trace(trace)[0] if not battle.has_boss]
    for start, end in SECTIONS:
        battles_here = [battle for battle in battles if start <= battle.number <= end]
        time = sum(battle.seconds for battle in battles_here)
        yield {"battles": f"{start}-{end}", "fought": len(battles_here), "lost": percentage([b for b in battles_here if not b.is_won], battles_here),
               "without a scratch": percentage([b for b in battles_here if not b.is_hurt], battles_here),
               "zombies within 5 m": f"{100 * sum(b.close for b in battles_here) / max(1, time):.0f} % of the time"}


def results_by_ten(traces):
    """The same for each ten battles, over all runs."""
    battles = [battle for trace in traces for battle in parse_trace(trace)[0]]
    for start in range(1, LAST_PLAYED, 10):
        battles_here = [battle for battle in battles if start <= battle.number < start + 10]
        ordinary, bosses = ([b for b in battles_here if b.has_boss == is_boss] for is_boss in (False, True))
        won = [b for b in ordinary if b.is_won]
        times = sorted(b.seconds for b in won) or [0]
        yield {"battles": f"{start}-{start + 9}", "lost": percentage([b for b in ordinary if not b.is_won], ordinary),
               "hurt": percentage([b for b in won if b.is_hurt], won),
               "seconds": f"{times[len(times) // 10]:.0f} {times[len(times) // 2]:.0f} {times[-1 - len(times) // 10]:.0f}",
               "too short": sum(t < SHORTEST for t in times), "too long": sum(t > LONGEST for t in times),
               "boss lost": f"{sum(not b.is_won for b in bosses)} of {len(bosses)}",
               "boss seconds": f"{sum(b.seconds for b in bosses) / max(1, len(bosses)):.0f}"}


def results_by_boss(traces):
    """The result of each boss, over all runs."""
    plays = [parse_trace(trace)[0] for trace in traces]
    for number, name in BOSSES.items():
        tries = [[battle for battle in play if battle.number == number] for play in plays]
        tries = [battles for battles in tries if battles]
        seconds = [battle.seconds for battles in tries for battle in battles]
        yield {"battle": number, "boss": name, "met": len(tries), "wins at first": sum(not battles[0].is_won for battles in tries),
               "most losses": max((sum(not b.is_won for b in battles) for battles in tries), default=0),
               "seconds": f"{sum(seconds) / max(1, len(seconds)):.0f}"}


def describe(zombie):
    """A zombie as a player would describe it."""
    return " ".join(["big"] * (float(zombie["strLocalScale"].split(";")[0]) >= BIG_SCALE) + [zombie["name"]] + ["with hat"] * (zombie["hatId"] != "0")
                    + ["with shield"] * (zombie["shieldId"] != "0"))


def new_kinds():
    """Battle -> kinds that appear for the first time."""
    waves, seen, news = {table: read_table(table) for table in ("ConfigMission", "ConfigMission2")}, set(), {}
    for row in CAMPAIGN:
        boss = [row["bossID"]] if row["bossID"] != "0" else []
        table = waves["ConfigMission2" if row["SpawnV2"] == "1" and not boss else "ConfigMission"]
        here = [ZOMBIES[number] for number in [wave["IDZombie"] for wave in table if wave["Mission"] == row["missionID"]] + boss]
        if new := sorted({describe(zombie) for zombie in here} - seen):
            news[int(row["battleInfoID"])] = new
            seen.update(new)
    return news


def missing_kinds_and_places():
    """Places and known kinds that do not appear within some range of battles."""
    waves = read_table("ConfigMission")
    places = [(int(row["idPosition"]) - 1) // 3 for row in CAMPAIGN]
    kinds = [{int(wave["IDZombie"]) // 1000 for wave in waves if wave["Mission"] == row["battleInfoID"]} for row in CAMPAIGN]
    for start in range(LAST_DEFINED - VARIETY_RANGE + 1):
        battles = range(start, start + VARIETY_RANGE)
        known = set().union(*kinds[:start])
        if absent := known - set().union(*(kinds[n] for n in battles)):
            yield f"kinds {absent} do not appear in battles {start + 1} to {start + VARIETY_RANGE}"
        if absent := set(places) - {places[n] for n in battles}:
            yield f"scenes {absent} do not appear in battles {start + 1} to {start + VARIETY_RANGE}"


def print_table(lines):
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
        with ThreadPoolExecutor(PARALLEL_GAMES) as pool:
            traces = dict(zip(options.seeds, pool.map(lambda seed: play(seed, options.keep), options.seeds)))
    print_table([summary(seed, trace) for seed, trace in traces.items()])
    print_table(list(danger_by_section(traces.values())))
    print_table(list(results_by_ten(traces.values())))
    boss_results = list(results_by_boss(traces.values()))
    print_table(boss_results)
    print(f"Bosses that win the first attempt: {sum(boss['wins at first'] for boss in boss_results)} of {sum(boss['met'] for boss in boss_results)}\n")
    news = new_kinds()
    print_table([{"battle": battle, "seen for the first time": ", ".join(new)} for battle, new in news.items()])
    for last, following in pairwise([*news, LAST_DEFINED + 1]):
        if following - last > MAX_WITHOUT_NEW_KIND:
            print(f"No new zombie appears between battles {last} and {following}.")
    print("\n".join(missing_kinds_and_places()) or f"Every scene and every known kind appears at least once in {VARIETY_RANGE} battles.")


if __name__ == "__main__":
    sys.exit(main())
