"""Rewards for ranks, crates, drops in battle, the gift machine and the daily bonus."""
from economy import battles_at, pay, rounded
from table import write_table

RANKS = 35
FIRST_RANK_TEXT = 20  # text id of the name of rank 1; the others follow

GRENADE, AID = 20, 21
DAMAGE, FIRE_RATE, DOUBLE_CRITICAL = 12, 13, 16
ICONS = {GRENADE: "ItemGra", AID: "ItemAID", DAMAGE: "50Dam", FIRE_RATE: "30Firerate", DOUBLE_CRITICAL: "DoubleFatal"}


def write_ranks():
    rows = [[0, 0, rounded(pay(201) * .05), 0, 0, "", 0]]
    for rank in range(1, RANKS + 1):
        battle = int(battles_at(rank))
        gold = 0 if rank == 1 else 25 if rank % 10 == 0 else 15 if rank % 5 == 0 else 5 + rank // 10 * 2
        boost = (GRENADE, DAMAGE, AID, FIRE_RATE, DOUBLE_CRITICAL)[rank % 5]
        rows.append([rank, FIRST_RANK_TEXT + rank - 1, 0 if rank == 1 else rounded(pay(battle) * .5), gold, boost, "" if rank == 1 else ICONS[boost],
                     0 if rank == 1 else 2 + rank // 10])
    write_table("Config/ConfigLevelUp", rows)


def write_crates():
    write_table("Config/LootBox/LootBox", [
        # kind, probability, minutes, minutes skipped per gold, cash, gold, boost, item, skin pieces
        [1, 0, 240, 12, "200;600", "0;1", "10;1;1", "90;1;2", "1;1;1"],
        [2, 70, 180, 12, "800;1600", "1;3", "25;1;1", "75;1;3", "1;1;3"],
        [3, 25, 480, 16, "2500;5000", "3;8", "40;1;2", "60;2;5", "2;3;6"],
        [4, 5, 720, 20, "8000;16000", "10;25", "60;2;3", "40;4;8", "3;6;12"],
    ])


def write_drops():
    write_table("Config/Map/ConfigGiftReward", [
        # kind, amount, weight; no boosts, because battles do not pay any
        [1, 0, 60, 50], [2, 0, 120, 20], [3, 0, 300, 6],
        [4, 1, 1, 4],
        [5, 2, 1, 12], [6, 3, 1, 8],
    ])
    # At home there is no other pay, and a player who dies keeps 30 % of the cash. Hundreds of zombies come, so supplies must be rare, or
    # they would pile up.
    write_table("Config/Map/ConfigGiftRewardHome", [[1, 0, 600, 60], [2, 0, 1500, 30], [3, 0, 4000, 8], [4, 2, 1, 1], [5, 3, 1, 1]])
    # added to the pay of a battle: kind, sub-kind, amount, probability
    write_table("Config/Map/ConfigLuckyMissionGift", [
        [1, 0, 0, 1500, 4], [2, 0, 0, 600, 12], [3, 0, 0, 250, 30],
        [4, 1, 0, 3, 3], [5, 1, 0, 1, 10],
        [6, 2, 0, 1, 15], [7, 2, 1, 1, 12],
        [8, 3, 2, 1, 4], [9, 3, 3, 1, 4], [10, 3, 0, 1, 2], [11, 3, 1, 1, 2], [12, 3, 4, 1, 2],
    ])


def write_gift_machine():
    # icon, amount, colour, method, item id, probabilities: first free spin, free, first gold spin, gold. A spin costs 3 gold. Its
    # average win, at the store's prices and including its part of the milestones below, must be less.
    reels = [
        # free spins mostly give boosts: the cash is the same at every rank, and advanced players do not need it
        [*(("Icon_Money1", amount, 0, "AddGameMoney", 1, *chances) for amount, *chances in (
            (250, 0, 0, 0, 62), (2000, 60, 17, 60, 3), (5000, 40, 6, 40, .5))),
         ("50Dam", 1, 2, "AddBoostIncreaseDamage50", 12, 0, 22, 0, 11), ("30Firerate", 1, 2, "AddBoostIncreaseFireSpeed30", 13, 0, 23, 0, 11),
         ("DoubleFatal", 1, 2, "AddBoostDoubleFatalRate", 16, 0, 23, 0, 10), ("50Dam", 3, 2, "AddBoostIncreaseDamage50", 12, 0, 5, 0, 1.5),
         ("DoubleFatal", 3, 2, "AddBoostDoubleFatalRate", 16, 0, 4, 0, 1)],
        [("Icon_Gold1", amount, 1, "AddPayMoney", 2, *chances) for amount, *chances in (
            (1, 0, 62, 0, 46), (2, 0, 22, 0, 28), (3, 0, 9, 0, 13), (4, 30, 3.5, 0, 6),
            (5, 70, 2, 40, 4), (10, 0, 1, 40, 2), (20, 0, .4, 20, .8), (50, 0, .1, 0, .2))],
        [("ItemGra", 1, 2, "AddGrenades", 20, 0, 30, 0, 68), ("ItemAID", 1, 2, "AddAidKit", 21, 0, 28, 0, 4),
         ("ItemGra", 3, 2, "AddGrenades", 20, 50, 14, 0, .7), ("ItemAID", 3, 2, "AddAidKit", 21, 50, 12, 0, .2),
         ("50Dam", 1, 2, "AddBoostIncreaseDamage50", 12, 0, 6, 40, 2.5), ("30Firerate", 1, 2, "AddBoostIncreaseFireSpeed30", 13, 0, 5, 30, 2.5),
         ("DoubleFatal", 1, 2, "AddBoostDoubleFatalRate", 16, 0, 4, 30, 22), ("ItemGra", 10, 2, "AddGrenades", 20, 0, 1, 0, .1)],
    ]
    rows = [[number * 8 + index + 1, number, *prize] for number, reel in enumerate(reels) for index, prize in enumerate(reel)]
    write_table("Config/TimingGift/TimingGiftItems", rows)
    write_table("Config/TimingGift/TimingGiftBonusRulev2", [[10, 1, 3, "Icon_Gold1"], [25, 1, 5, "Icon_Gold1"], [50, 1, 10, "Icon_Gold1"]])
    write_table("Config/TimingGift/TimingGiftFreeTime", [[1, 120], [2, 300], [3, 600], [4, 1200]])


def write_daily_bonus():
    write_table("Config/DailyBonus/ConfigDailyBonus", [
        [1, GRENADE, "ItemGra", 3], [2, 1, "Icon_Gold1", 3], [3, AID, "ItemAID", 3], [4, DAMAGE, "50Dam", 2], [5, 1, "Icon_Gold1", 10],
    ])


def build():
    write_ranks()
    write_crates()
    write_drops()
    write_gift_machine()
    write_daily_bonus()
