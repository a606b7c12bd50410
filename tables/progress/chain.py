"""The chain of rank quests, played through while it is written.

DEEDS says what can be asked, around which battles, and how much of it an average player does in a battle. A quest gets its goal in
the battle in which it is handed out. One that would come much too late is left out, and so is one that the guns of its time hardly
do: it would keep its place for good, and three of those hold the player's rank up, and with it his guns.
"""
import functools

import economy
import arms
from campaign import suggest
from economy import nice, pay
from foes import BOOMER, BOSSES, KINDS, TOAD, WALKER

# kind -> the text with its name
ZOMBIES = {kind: name for kind, (_, name, *_) in (KINDS | BOSSES).items()}
BURSTING = (BOOMER, TOAD)   # many of these take themselves away
ANYHOW = (WALKER, TOAD)     # no quest asks for their heads: walkers are everywhere, and a toad bursts first
GUNS = [gun for gun, (_, _, rank) in economy.guns().items() if rank > 1]    # to be bought, from the weakest to the strongest

# Kinds of quests, and guns that do hardly anything of that: some hit the whole body, others kill before a hat falls.
HEADS, LIMBS, SHIELDS, HATS, ONE_BULLET, BARRELS, CROWDS = {13, 19, 38}, {16, 17}, {48}, {49}, {45}, {32, 34}, {41}
HARDLY = {
    arms.NORMAL: ONE_BULLET,
    arms.MINIGUN: ONE_BULLET | SHIELDS | CROWDS,
    arms.LIGHTNING: ONE_BULLET | SHIELDS | LIMBS,
    arms.AUTO_AIM: SHIELDS | HATS,
    arms.FLAME: ONE_BULLET | HEADS | LIMBS | HATS,
    arms.GRENADES: HEADS | LIMBS | BARRELS,
    arms.SHOCK_WAVE: HEADS | LIMBS | HATS | SHIELDS,
}
SECONDS_OF_FIRE = 38        # in a battle

AHEAD = 75                  # battles in which a slow player may still have a quest: most of their guns must do it, too
EARLY = .8                  # a quick one has come only so far when he gets it, in parts of the battles planned
SOON = 5                    # so many battles before its time a quest may come, and a boss or enough of a kind must come after it
LATE, LATE_IF_NEEDED = 5, 25                # so many after its time
FEW, OFTEN = 3, .35         # fewer of a kind of zombie are not asked for, nor one that comes in a smaller part of the battles
END = 135                   # no wish begins later: from there on the same deeds come again and again


@functools.cache
def campaign():
    return [row for row in economy.rows("Config/Map/ConfigBattleUpBurningTown") if int(row["battleInfoID"]) > 0]


@functools.cache
def met():
    """How many of each kind of zombie come in each battle: kind -> battle -> number."""
    types = {int(row["zombieId"]): int(row["zombieType"]) for row in economy.rows("Config/Zombie/ConfigZombie")}
    missions, result = {}, {}
    for table in ("ConfigMission", "ConfigMission2"):
        for row in economy.rows("Config/Map/" + table):
            if int(row["Mission"]) <= economy.LAST:         # the few easy ones of an early payday are no measure
                missions.setdefault((table, row["Mission"]), []).append((types[int(row["IDZombie"])], int(row["Number"])))
    for row in campaign():
        battle, boss = int(row["battleInfoID"]), int(row["bossID"] or 0)
        table = "ConfigMission2" if row["SpawnV2"] == "1" and not boss else "ConfigMission"
        for kind, number in missions.get((table, row["missionID"]), []):
            result.setdefault(kind, {}).setdefault(battle, 0)
            result[kind][battle] += number
        if boss:
            result.setdefault(types[boss], {})[battle] = 1
    return result


@functools.cache
def kills(battle):
    """Zombies that an average player kills in a battle."""
    middle = min(battle, economy.LAST)
    near = [sum(numbers.get(other, 0) for numbers in met().values()) for other in range(middle - 2, middle + 3)]
    return max(6, sum(near) / max(1, sum(number > 0 for number in near)))


@functools.cache
def recommended():
    """The gun of each battle's time: what is recommended for a boss alone is no gun for quests."""
    known = {gun.id: gun for gun in arms.GUNS}
    return {battle: known[suggest(battle)[0]] for battle in range(1, economy.LAST + 1)}


def gun_at(battle):
    return recommended()[max(1, min(battle, economy.LAST))]


def does(gun, deed):
    """Whether a gun does often enough what a kind of quest asks for."""
    return deed not in HARDLY.get(gun.kind, ()) and not (deed in SHIELDS and gun.armour)


def suits(deed, battle, length):
    """Whether the recommended guns do it while an average player has the quest, and mostly also until a slow one gets there."""
    later = [does(gun_at(other), deed) for other in range(battle, battle + AHEAD)]
    return all(later[:1 + round(length)]) and sum(later) > AHEAD / 2


def share(part):
    return lambda battle: part * kills(battle)


def steady(number):
    return lambda battle: number


def bullets(battle):
    return SECONDS_OF_FIRE * arms.shots_a_second(gun_at(battle))


# Kind of quest: wording, what an average player does of it in a battle, the battles around which it is asked, battles that it takes.
DEEDS = {
    10: ("Win {0} battles", steady(.8), (4, 13, 27, 47, 71, 96, 120), 3),
    12: ("Kill {0} zombies", share(1), (5, 16, 30, 52, 78, 110), 3),
    13: ("Land {0} head shots", share(.45), (2, 11, 24, 43, 68, 99), 3),
    14: ("Reach a combo of {0}", None, (8, 35, 74, 122), 2),
    15: ("Finish a battle with {0}% of your shots on target", None, (12, 39, 82, 131), 2),
    16: ("Shoot off {0} arms", share(.03), (6, 21, 45, 77), 3),
    17: ("Shoot off {0} legs", share(.02), (9, 25), 3),
    21: ("Catch {0} zombies with grenades", steady(1.2), (7, 20, 42, 73, 99, 125), 3),
    24: ("Fire {0} bullets", bullets, (10, 33, 66, 107), 3),
    25: ("Reload {0} times", share(.15), (3,), 2),                          # a boost makes it needless for ever, but not yet
    26: ("Change guns {0} times in battle", steady(1), (15, 55), 3),
    27: ("Armour upgrades: {0}", steady(.3), (10,), 4),                     # later it may be at its best
    28: ("Armour repairs: {0}", steady(.3), (), 4),                         # nobody can do it who never needs any, thanks to a boost
    29: ("Pick up {0} gifts in battle", steady(2), (8, 31, 69, 118), 3),
    30: ("Win {0} battles in a row", None, (14,), 3),
    31: ("Kill {0} zombies while you rage", share(.03), (11, 34, 64, 93, 117), 3),
    32: ("Blow up {0} zombies with red barrels", steady(1.1), (13, 29, 58, 90, 112, 132), 3),
    33: ("Freeze {0} zombies", steady(.3), (), 3),                          # other quests leave no room for it
    34: ("Catch {0} zombies in one barrel blast", None, (28,), 3),
    36: ("Win {0} battles without a scratch", steady(.2), (), 4),           # nor for this one
    38: ("Land {0} head shots in one battle", None, (17, 48, 92), 2),
    39: ("Catch {0} zombies with one grenade", None, (16, 54, 102), 2),
    40: ("Kill {0} zombies while your health is low", share(.02), (), 3),   # who plays well would have to let himself be hit
    41: ("Drop two or more zombies with one shot, {0} times", share(.05), (24, 56, 95), 3),
    45: ("Kill {0} zombies with one bullet each", share(.05), (32, 60, 101, 123), 3),
    46: ("Win a battle with at most {0} bullets", None, (), 3),             # hopeless with a gun that fires fast
    47: ("Use {0} boosts", steady(.3), (12, 46), 4),
    48: ("Shoot {0} shields away", share(.03), (9, 36, 75, 120), 3),
    49: ("Shoot {0} hats off", share(.02), (15, 41, 81, 130), 3),
    50: ("Use {0} aid kits", steady(.5), (20, 62, 114), 3),
    2: ("Spin the gift machine {0} times", steady(1.2), (4, 22, 51, 85, 107, 128), 3),
    5: ("Buy this gun: {1}", steady(.4), (), 3),                            # nobody can do it who has the gun already
    7: ("Buy {0} magazines", steady(1.5), (), 2),                           # likewise
    8: ("Earn {0} cash", lambda battle: pay(battle) * 1.2, (7, 28, 57, 94), 3),
}
# measured at once, not added up: the goal at each of the battles above
GOALS = {14: (5, 7, 8, 9), 15: (50, 60, 65, 70), 30: (3,), 34: (3,), 38: (8, 10, 20), 39: (3, 3, 4)}
ANY_TIME = (2, 12, 10, 21, 29, 31, 32, 41, 8, 45, 24, 13, 49)       # in turn, where no wish suits
# These after the chain: only what every battle brings many times, however much the dead can take. How much the first time, and how much more each time.
# The figures stand here, for players are at these quests for good: the last few battles, from which they could be worked out, change with each new theme.
FOR_EVER = {12: (84, 2), 41: (4, 1), 8: (280000, 7000), 29: (6, 1), 24: (150, 4)}
ARMOUR = 27
KIND, KIND_BY_HEAD = "Kill {0} of this kind: {1}", "Kill {0} of this kind with head shots: {1}"
WITH_GUN, BOSS = "Kill {0} zombies with this gun: {1}", "Put down {1}"


class Quest:
    """`thing` is the gun or kind of zombie it is about, `name` the text with its name. One that is needed may come late."""

    def __init__(self, start, kind, words, rate=None, length=3, goal=None, thing=-1, name=0, needed=False):
        self.start, self.kind, self.words, self.goal, self.thing, self.name, self.needed = start, kind, words, goal, thing, name, needed
        self.length = length * min(1., .35 + start / 60)
        self.rate = rate or (lambda battle: self.goal / self.length)

    def goal_at(self, battle):
        """What a player does in a few battles, be he early or late; none when now is no time for it."""
        if not suits(self.kind, battle, self.length):
            return None
        least = min(map(self.rate, range(max(1, round(battle * EARLY)), battle + SOON)))
        return self.goal or max(1 if self.kind == ARMOUR else 2, nice(self.length * least))

    def same(self, other):
        return (self.kind, self.thing) == (other.kind, other.thing)


class GunQuest(Quest):
    """For one gun, while that is the one to have: later it would be a handicap."""

    def goal_at(self, battle):
        return max(2, nice(self.rate(battle) * self.length)) if gun_at(battle).id == self.thing else None


class KindQuest(Quest):
    """For zombies that come only now and then: so many as come on average in a few battles."""

    def goal_at(self, battle):
        near = [self.rate(other) for other in range(round(battle * EARLY), battle + 2 * SOON)]
        goal = nice(self.length * sum(near) / len(near))
        is_often = sum(number > 0 for number in near) >= OFTEN * len(near)
        is_soon = goal <= sum(map(self.rate, range(battle + 1, battle + SOON + 2)))
        return goal if goal >= FEW and is_often and is_soon and suits(self.kind, battle, self.length) else None


class BossQuest(Quest):
    def goal_at(self, battle):
        return self.goal if any(map(self.rate, range(battle + 1, battle + SOON + 1))) else None


def guns():
    """The same with the text id of the name, and the battle at which the rank opens it."""
    return [(gun, name, int(economy.battles_at(rank))) for gun, (_, name, rank) in economy.guns().items() if gun in GUNS]


def wishes():
    """Everything that could be asked, in order."""
    quests = []
    for kind, (english, rate, starts, length) in DEEDS.items():
        for place, start in enumerate(starts):
            quests.append(Quest(start, kind, english, rate, length, GOALS[kind][place] if kind in GOALS else None, needed=place == 0))
    for kind, battles in met().items():
        quests += boss_quests(kind, battles) if kind in BOSSES else kind_quests(kind, battles)
    quests += [GunQuest(opens, 20, WITH_GUN, share(.12), thing=gun, name=name, needed=True) for gun, name, opens in guns()]
    return sorted((quest for quest in quests if quest.start <= END), key=lambda quest: (quest.start, quest.kind, quest.thing))


def boss_quests(kind, battles):
    """Only for one who soon comes again: who is late would wait for him for long."""
    return [BossQuest(battle - SOON, 23, BOSS, lambda other: battles.get(other, 0), goal=1, thing=kind, name=ZOMBIES[kind], needed=True)
            for battle in battles if any(battle < again <= battle + 10 for again in battles)]


def kind_quests(kind, battles):
    part = .5 if kind in BURSTING else 1

    def ask(after, deed, words, much):
        """So many battles after the kind has first come."""
        return KindQuest(min(battles) + after, deed, words, lambda battle: much * part * battles.get(battle, 0),
                         thing=kind, name=ZOMBIES[kind], needed=after == 0)

    return [*(ask(after, 18, KIND, .9) for after in (0, 45, 85)),
            *(ask(after, 19, KIND_BY_HEAD, .25) for after in (22, 66) if kind not in ANYHOW)]


def skulls(start):
    return 1 if start < 20 else 2 if start < 75 else 3


def play(last):
    """All quests in their order, and the skulls that an average player holds after each battle. The chain ends with the wishes."""
    waiting, chain, running, after, again = wishes(), [], [], [0], list(ANY_TIME)

    def hand_out(quest, battle, goal):
        quest.goal, quest.handed, quest.done, quest.count, quest.is_in_chain = goal, battle, None, 0, bool(waiting)
        chain.append(quest)
        running.append(quest)

    def is_free(quest, done):
        return not any(map(quest.same, [*running, done]))

    def choose(battle, done):
        waiting[:] = [quest for quest in waiting if quest.start >= battle - (LATE_IF_NEEDED if quest.needed else LATE)]
        for quest in waiting:
            if quest.start <= battle + SOON and is_free(quest, done) and (goal := quest.goal_at(battle)):
                waiting.remove(quest)
                return hand_out(quest, battle, goal)
        for kind in again:
            words, rate, _, length = DEEDS[kind]
            quest = Quest(battle, kind, words, rate, length)
            if (waiting or kind in FOR_EVER) and is_free(quest, done) and (goal := quest.goal_at(battle)):
                again.remove(kind)
                again.append(kind)
                return hand_out(quest, battle, goal)

    for kind, words, goal in ((9, "Enter a battle", 1), (10, "Win a battle", 1), (12, "Kill {0} zombies", 3)):
        hand_out(Quest(0, kind, words, goal=goal, length=1), 0, goal)
    total = 0
    for battle in range(1, last + 1):
        for quest in list(running):
            quest.count += quest.rate(battle)
            if quest.count >= quest.goal * .999:
                running.remove(quest)
                quest.done = battle
                total += skulls(quest.start)
                choose(battle, quest)
        after.append(total)
    return chain, after
