"""Prints what a player earns besides the pay of the battles:  python3 extra_income.py

Simulates BATTLES_PER_DAY battles per day, daily logins, and two thirds of the daily quests.
"""
import economy
import quest_chain
from economy import LAST_BATTLE, battles_at, pay, rank_after, table_rows

BATTLES_PER_DAY, DAILY_QUESTS_DONE = 12, .67


def number_in(row, name):
    return float(row[name] or 0)


def achievement_gold(battle):
    """Gold from the achievements that an average player has claimed after this battle. Their counts restart at 0 after each tier."""
    kills = sum(quest_chain.kills(other) for other in range(1, battle + 1))
    progress = {1: kills, 5: .45 * kills, 2: battle // 10, 7: battle * .9, 20: rank_after(battle), 6: 4 + battle / 6, 8: 2 + battle / 25, 21: 4 + battle / 7,
                22: .12 * kills, 23: .12 * kills, 24: 2.5 * battle,
                14: battle / 12, 9: 0, 10: 9 * kills, 12: battle / 30, 16: 4 + battle / 12, 18: 12, 3: rank_after(battle), 4: rank_after(battle),
                11: .2 * kills}
    gold, counted = 0, {}
    for row in table_rows("Config/ConfigAchievement"):
        kind, goal = int(row["objectiveType"]), number_in(row, "_counter")
        is_cumulative = kind not in (20, 6, 8, 21, 12, 16, 18, 3, 4)
        reached = progress.get(kind, 0) - (counted.get(kind, 0) if is_cumulative else 0)
        if kind > 100:
            reached = (battle - battles_at(economy.gun_infos()[kind - 100][2])) / 3 if economy.gun_infos()[kind - 100][2] in range(1, 30) else 0
            reached = reached if kind % 2 else 0   # half of the guns are never upgraded
        if reached >= goal and counted.get(kind, 0) >= 0:
            gold, counted[kind] = gold + number_in(row, "rewardGold"), counted.get(kind, 0) + goal
    return gold


def main():
    ranks = {int(row["level"]): row for row in table_rows("Config/ConfigLevelUp")}
    quests = {int(row["missionId"]): number_in(row, "totalReward") for row in table_rows("Config/Quest/ConfigQuestMission")}
    battles = {int(row["battleInfoID"]): row for row in table_rows("Config/Map/ConfigBattleUpBurningTown")}
    reels = table_rows("Config/TimingGift/TimingGiftItems")
    spin_value = {reel: sum(number_in(row, "amount") * number_in(row, "freeSpinRate1") / 100 for row in reels if row["spinPanelID"] == reel) for reel in "01"}
    login_gold = sum(number_in(row, "num") for row in table_rows("Config/DailyBonus/ConfigDailyBonus") if row["type"] == "1") / 5
    daily = {name: table_rows("Config/Quest/ConfigDailyQuest_" + name)[0] for name in ("0Default", "1Easy", "2Normal", "3Hard")}
    quests_per_day = {"0Default": 3, "1Easy": 2, "2Normal": 2, "3Hard": 1}
    daily_income = {column: DAILY_QUESTS_DONE * sum(quests_per_day[name] * number_in(daily[name], column) for name in daily)
                    for column in ("goldBonus", "moneyBonus")}
    gold = dict.fromkeys(("ranks", "battles", "days", "machine"), 0.)
    cash = dict.fromkeys(("battles", "quests", "ranks", "machine"), 0.)
    print("battle  rank  " + "  ".join(f"{name:>8}" for name in ("gold", *gold, "awards")) + "  extra cash for 100 of battle pay: quests, ranks, machine")
    rank, previous_cash = 1, dict(cash)
    for battle in range(1, LAST_BATTLE + 1):
        gold["battles"] += number_in(battles[battle], "paymoney") if battles else 0
        cash["battles"] += pay(battle)
        cash["quests"] += quests[rank] / max(1, battles_at(rank + 1) - battles_at(rank))
        if rank_after(battle) > rank:
            rank += 1
            gold["ranks"] += number_in(ranks[rank], "payMoney")
            cash["ranks"] += number_in(ranks[rank], "gameMoney")
        spins = 1. if battle < 18 else .35
        gold["machine"] += spins * spin_value["1"]
        cash["machine"] += spins * spin_value["0"]
        if battle % BATTLES_PER_DAY == 0:
            gold["days"] += login_gold + (daily_income["goldBonus"] + 15 * .5 if rank >= 4 else 0)
            cash["quests"] += daily_income["moneyBonus"] if rank >= 4 else 0
        if battle % 12 == 0:
            new_cash = {name: cash[name] - previous_cash[name] for name in cash}
            from_achievements = achievement_gold(battle)
            gold_columns = (sum(gold.values()) + from_achievements, *gold.values(), from_achievements)
            cash_columns = (100 * new_cash[name] / new_cash["battles"] for name in ("quests", "ranks", "machine"))
            print(f"{battle:6}  {rank:4}  " + "  ".join(f"{value:8.0f}" for value in gold_columns) + "  " + "  ".join(f"{value:5.1f}" for value in cash_columns)
                  + f"  = {100 * (sum(new_cash.values()) / new_cash['battles'] - 1):.0f}")
            previous_cash = dict(cash)


if __name__ == "__main__":
    main()
