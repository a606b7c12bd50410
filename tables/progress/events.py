"""Live events, gun trials, and the tables of their prizes.

`content/DataEvents/eventConfigs.json` describes an event that has ended. `./play --events NAME` starts one of those in
`content/DataEvents/Live`, whose files contain only the differences.
Prizes are numbers: 0 cash, 1 gold, 2 damage, 3 fire rate, 4 double critical, 5 grenades, 6 aid kits, 10 no reload, 11 infinite bullets, 12 double cash,
13 unbreakable, 100 and 200 the skins named in the event's description, 300 its gloves, 400 crossbow pieces; 10000 + gun * 100 + skin is a gun skin,
30000 + glove * 100 a pair of gloves.
"""
import economy
from economy import health_factor
from quest_chain import SHOP_GUNS
from table import english_text, write_table

CASH, GOLD, DAMAGE, FIRE_RATE, CRITICAL, GRENADE, AID, NO_RELOAD, SKIN, SECOND_SKIN, GLOVES, PIECES = 0, 1, 2, 3, 4, 5, 6, 10, 100, 200, 300, 400
TRIALS, EVENTS, BOSS = "Config/CroosbowMission/", "DataEvents/Configs/", "DataEvents/Frankenstein/"


def write_crates():
    # Twenty minutes per day give 130 to 150 coins, half of them from quests. So players can open the tenth golden crate, which contains the event's skin, after
    # six or seven days.
    write_table(EVENTS + "EventForm1_Controller", [[0, "Silver", 20, 10], [1, "Gold", 80, 10]])
    # kind, probability in a normal opening and in a lucky one; then amounts with their weights, normal and lucky
    for crate, kinds, amounts in (
        ("Normal", {CASH: (100, 100), GOLD: (15, 60), GRENADE: (40, 80), AID: (30, 60), DAMAGE: (10, 40), FIRE_RATE: (10, 40)},
         {CASH: ((50, 1000, 50, 5000), (35, 2000, 35, 10000), (15, 5000, 15, 25000)), GOLD: ((80, 1, 60, 5), (20, 3, 40, 10)), GRENADE: ((100, 1, 100, 5),),
          AID: ((100, 1, 100, 5),), DAMAGE: ((100, 1, 100, 3),),
          FIRE_RATE: ((100, 1, 100, 3),)}),
        ("Epic",
         {CASH: (100, 100), GOLD: (50, 100), GRENADE: (60, 100), AID: (50, 100), DAMAGE: (25, 60), FIRE_RATE: (25, 60), CRITICAL: (25, 60), SKIN: (0, 100),
          SECOND_SKIN: (0, 2)},
         {CASH: ((50, 5000, 50, 20000), (35, 10000, 35, 40000), (15, 25000, 15, 100000)), GOLD: ((70, 3, 60, 15), (30, 8, 40, 30)),
          GRENADE: ((100, 3, 100, 10),), AID: ((100, 3, 100, 10),), DAMAGE: ((100, 2, 100, 5),),
          FIRE_RATE: ((100, 2, 100, 5),), CRITICAL: ((100, 2, 100, 5),), SKIN: ((100, 1, 100, 1),), SECOND_SKIN: ((100, 1, 100, 1),)})):
        write_table(EVENTS + "EventForm1_PercentRewards" + crate,
                    [[number, kind, chance, 100, chance, 100, lucky_chance, 100, lucky_chance, 100]
                     for number, (kind, (chance, lucky_chance)) in enumerate(kinds.items())])
        values = [(kind, *row) for kind, rows in amounts.items() for row in rows]
        write_table(EVENTS + "EventForm1_PercentRewardsValue" + crate,
                    [[number, kind, weight, weight, count, lucky_weight, lucky_weight, lucky_count]
                     for number, (kind, weight, count, lucky_weight, lucky_count) in enumerate(values)])


def write_ladders():
    # Live event: name and coins of each rank, the best first. Twenty minutes per day give 290 to 330 coins, so rank A is reached on the eighth or ninth of
    # fourteen days, which allows for missed days.
    ranks = [("SSS", 2700), ("SS", 2600), ("S", 2500), ("A", 2400), ("B", 1500), ("C", 800), ("D", 300), ("E", 100)]
    write_table(EVENTS + "EventForm2_Rank", [[number, english_text(name, "rank of an event; the first three need their capital S"), coins]
                                             for number, (name, coins) in enumerate(ranks, 1)])
    prizes = {1: {GOLD: 100, CASH: 200000, DAMAGE: 10, SECOND_SKIN: 1}, 2: {GOLD: 60, CASH: 120000, FIRE_RATE: 8}, 3: {GOLD: 40, CASH: 80000, CRITICAL: 5},
              4: {GOLD: 25, CASH: 50000, SKIN: 1},   # the last rank that requires no purchase
              5: {GOLD: 15, CASH: 30000, GRENADE: 10, GLOVES: 1}, 6: {GOLD: 10, CASH: 20000, AID: 10}, 7: {GOLD: 5, CASH: 10000, GRENADE: 5},
              8: {CASH: 5000, AID: 3}}
    rows = [(rank, kind, amount) for rank, entries in prizes.items() for kind, amount in entries.items()]
    write_table(EVENTS + "EventForm2_Rewards", [[number, *row] for number, row in enumerate(rows, 1)])
    # without gloves, which are the last prize of the boss challenge
    write_table(EVENTS + "EventForm2_RewardsBoss", [[number, *row] for number, row in enumerate((row for row in rows if row[1] != GLOVES), 1)])

    # crossbow trials: the score of a week for the first game, which pays all prizes of a rank; the score of a battle for the second, which draws one of them
    # each time. Twenty minutes per day give the hundred pieces of the crossbow even with some missed days. Most come from the bull's-eyes
    names = "Bystander, Visitor, Regular, Marksman, Archer, Master, Grim archer".split(", ")
    for form, scores in ((1, (60, 600, 1500, 2600, 3800, 5100, 6500)), (2, (10, 18, 28, 38, 50, 60, 70))):
        write_table(TRIALS + f"EventGunTrialRandForm{form}",
                    [[number, english_text(name, "title: rank of a crossbow trial; at most 18 characters"), score]
                     for number, (name, score) in enumerate(zip(names, scores), 1)])
        rows = []
        for rank in range(1, 8):
            item = (GRENADE, AID)[rank % 2]
            entries = ([(PIECES, rank, 1), (CASH, 1000 * rank * rank, 69), (GOLD, rank, 20), (item, 2 + rank, 10)] if form == 1
                       else [(PIECES, rank, 7), (CASH, 1000 * rank, 75), (GOLD, rank, 8), (item, 1 + rank // 2, 10)])
            rows += [[len(rows) + index, rank, kind, count, percent] for index, (kind, count, percent) in enumerate(entries, 1)]
        write_table(TRIALS + f"EventGunTrialRewardForm{form}", rows)


def write_gacha_boxes():
    by_time, by_kills, by_gold, by_ticket = range(4)
    write_table(TRIALS + "ConfigForm3GachaBox", [
        # background image, closed, open, minutes for a free one, kills for a free one, gold, tickets, maximum of saved free ones, additional kills each
        # time, maximum kills
        [1, "SilverTrunkPanel", "GachaBox1", "GachaBox1_open", 240, 0, 15, 0, 2, 0, 0],
        [2, "SilverTrunkPanel", "GachaBox2", "GachaBox2_open", 0, 100, 40, 0, 0, 50, 500],
        [3, "GoldTrunkPanel", "GachaBox3", "GachaBox3_open", 0, 0, 0, 3, 0, 0, 1]])
    rows = []
    for box, payments, size in ((1, (by_time, by_gold), 1), (2, (by_kills, by_gold), 3), (3, (by_ticket,), 6)):
        for payment in payments:
            min_pieces, max_pieces, chance = (size, 2 * size, 65) if payment == by_ticket else (1, size, 60 if payment == by_gold else 15)
            for opening, factor in ((1, 2), (2, 1)):   # the first opening gives more, but never above the maximum that the crate shows
                pieces = (min(max_pieces, factor * min_pieces), max_pieces, chance)
                for prize, min_amount, max_amount, rate in ((CASH, 1000 * size * factor, 3000 * size * factor, 100), (PIECES, *pieces),
                                                            (GOLD, size * factor, 3 * size * factor, 25), (GRENADE, size * factor, size * factor, 30)):
                    rows.append([len(rows) + 1, box, payment, opening, prize, min_amount, max_amount, min(100, rate * factor)])
    write_table(TRIALS + "ConfigForm3GachaReward", rows)
    write_table(TRIALS + "CrossbowBullseyeRewardInfo", [
        [0, "Yellow", "PIECE&GOLD", "100&100", "3&1"], [1, "Red", "PIECE", "100", "2"], [2, "Blue", "PIECE", "100", "1"],
        [3, "Green", "MONEY&ARROW|MONEY", "100&20|80", "800&1|200"], [4, "White", "MONEY", "100", "300"]])


def write_gun_trials():
    """Once per day the map offers a battle with the next gun. The battles of a gun are consecutive rows in their table."""
    battles = {}
    for row in economy.table_rows("Config/Map/ConfigBattleGunTrial"):
        battles.setdefault(int(row["suggestGun"]), []).append(int(row["battleInfoID"]))
    guns = economy.gun_infos()
    missions, details = [], []
    for index, gun in enumerate(SHOP_GUNS):
        ids = battles[gun]
        picture, _, rank = guns[gun]
        start = int(economy.battles_at(rank))
        details.append([gun, picture, min(ids), max(ids)])
        missions.append([index + 1, max(2, start - 3), start, gun])
    ids = battles[1]
    details.insert(0, [1, "MP5", min(ids), max(ids)])
    write_table("Config/Quest/ConfigGunTrainMission", missions)
    write_table("Config/Quest/ConfigGunTrainMissionDetail", details)


def write_costumes():
    write_table(EVENTS + "EventEquip", [
        [9, "Zombie_pumpkin_001", "Zombie_pumpkin_001_color", 0., .12, 0., .32, .34, .32],
        [12, "Hammer_001", "Hammer_001_color", .03, .2, .1, .1, .7, .22],
        [13, "Spanner_001", "Spanner_001_color", .03, .2, .1, .1, .6, .2]])
    write_table(EVENTS + "EventEquipDetail", [[number, 9, zombie, 0., -.04, .01, 0., 0., 0., 1., 1., 1.] for number, zombie in enumerate((1, 14, 16, 17), 1)])
    write_table(EVENTS + "EventSkin", [[1, "Event_Homeless"], [14, "Event_Machinist"], [17, "Event_Policeman"]])
    # shootable crates of an event are placed at the positions of barrels
    barrels = economy.table_rows("Config/Map/ConfigEnvironmentPosition")
    write_table(EVENTS + "ConfigEventObjectPosition", [[number, row["IDScene"], row["pX"], row["pY"], row["pZ"], 2] for number, row in enumerate(barrels, 1)])


def write_boss_challenge():
    # a battle scores 40: five per day reach the last prize on the ninth of fourteen days, which allows for missed days
    prizes = [(50, CASH, 20000), (150, GOLD, 20), (300, GRENADE, 10), (500, DAMAGE, 5), (750, GOLD, 40), (1000, AID, 15), (1150, FIRE_RATE, 8),
              (1300, CRITICAL, 8), (1450, GOLD, 100), (1600, GLOVES, 1)]
    write_table(BOSS + "SubEvent_Reward", [[number, *row] for number, row in enumerate(prizes, 1)])
    guns = economy.gun_infos()
    health = lambda rank: round(health_factor(economy.battles_at(min(30, rank)))) if rank > 0 else 20
    write_table(BOSS + "SubEvent_ConfigBattleBiasHealth", [[gun, guns[gun][0], health(guns[gun][2])] for gun in [2, 1, 17, *SHOP_GUNS, 18]])
    write_table(BOSS + "SubEvent_Skin", [
        [1025, "Zombie_pumpkin_001", "Zombie_pumpkin_001_color", "Event_Homeless", "common_plaid", 1, "null", 0., -.05, .01, 0., 0., 0., 1.05, 1.05, 1.05],
        [14022, "null", "null", "Event_Machinist", "null", 1, "null", 0., 0., 0., 0., 0., 0., 1., 1., 1.],
        [17022, "null", "null", "Event_Policeman", "null", 1, "null", 0., 0., 0., 0., 0., 0., 1., 1., 1.],
        [32609, "null", "null", "null", "patchwork", 1, "null", 0., 0., 0., 0., 0., 0., 1., 1., 1.]])


def build():
    write_crates()
    write_ladders()
    write_gacha_boxes()
    write_gun_trials()
    write_costumes()
    write_boss_challenge()
