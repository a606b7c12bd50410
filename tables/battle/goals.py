"""The goals that win a battle, and the conditions that lose it."""
from foes import DOG, POLICE, WALKER, WORKER
from table import text_id, write_table

CLEAR, SURVIVE, KILL_KIND, KILL_ANY, FIND, PROTECT, KILL_MANY = range(1, 8)
ESCAPES = 1

# number: kind, number of zombies or seconds, kind of zombie, person to protect, losing condition, how often that may happen
GOALS = {
    1: (CLEAR, 0, 0, "", 0, 0),
    # for the campaign; SPECIAL_GOALS in campaign.py lists which missions have one
    10: (SURVIVE, 60, 0, "", 0, 0), 11: (KILL_ANY, 20, 0, "", 0, 0), 12: (SURVIVE, 90, 0, "", 0, 0), 13: (KILL_KIND, 45, DOG, "", 0, 0),
    14: (KILL_ANY, 38, 0, "", 0, 0), 15: (KILL_ANY, 32, 0, "", 0, 0),
    # sniper missions
    20: (CLEAR, 0, 0, "", ESCAPES, 3), 21: (PROTECT, 0, 0, "the doctor", 0, 0), 22: (PROTECT, 0, 0, "the cook", 0, 0),
    23: (KILL_KIND, 4, POLICE, "", ESCAPES, 2), 24: (FIND, 3, 0, "", ESCAPES, 1), 25: (SURVIVE, 75, 0, "", 0, 0),
    # challenges
    30: (CLEAR, 0, 0, "", 0, 0), 31: (SURVIVE, 75, 0, "", 0, 0), 32: (KILL_KIND, 28, WALKER, "", 0, 0), 33: (KILL_KIND, 18, DOG, "", 0, 0),
    34: (KILL_KIND, 14, WORKER, "", 0, 0),
    40: (KILL_MANY, 0, 0, "", 0, 0),
}


def is_survival(goal):
    return GOALS[goal][0] == SURVIVE


def has_enough_zombies(goal, rows):
    """Whether enough zombies spawn for the goal."""
    kind, amount, zombie, *_ = GOALS[goal]
    return kind not in (KILL_KIND, KILL_ANY) or amount <= sum(row["Number"] for row in rows if kind == KILL_ANY or row["IDZombie"] // 1000 == zombie)


def build():
    write_table("Config/Map/ConfigChallengeMission", [
        [number, kind, amount, zombie, person and text_id(6500, person, "somebody to protect; follows 'Protect'") or 0, losing_condition, limit]
        for number, (kind, amount, zombie, person, losing_condition, limit) in GOALS.items()])
