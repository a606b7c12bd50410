"""The other ways to play: goals, challenges, sniper, gun trials, endless, camera, crossbow, boss challenge."""
from arms import GUNS, PARTS_ONLY, SNIPER, SNIPER_DAMAGE, start
from campaign import BIOLAB, BRIDGE, CITY, HOSPITAL, PRISON, RELIEF, SLUM, SPOTS, SUBWAY, THEMES, Missions, crowd, fill
from curve import STEP, health, pay
from foes import BAT, CRAWLER, DOG, HELMET, PLAIN, POLICE, ROCKY, TOAD, TOUGH, VENOM, WALKER, WORKER, zombie
from table import new_text, nice, write

CLEAR, SURVIVE, KILL_KIND, KILL_ANY, FIND, PROTECT, MOST = range(1, 8)
ESCAPES = 1
RAILROAD, AR_ROOM, ROOFTOP, ALLEY = 9, 8, 10, 11
LINE = "one line about a mission, shown after its number; dry humour, under 60 letters"


def goals():
    """Number, kind, amount or seconds, kind of zombie, name of the person to protect, what loses the battle, how often that may happen."""
    doctor = new_text(6500, "the doctor", "somebody to protect; follows 'Protect'")
    cook = new_text(6500, "the cook", "somebody to protect; follows 'Protect'")
    write("Config/Map/ConfigChallengeMission", [
        [1, CLEAR, 0, 0, 0, 0, 0],
        [10, SURVIVE, 60, 0, 0, 0, 0], [11, KILL_ANY, 20, 0, 0, 0, 0], [12, SURVIVE, 90, 0, 0, 0, 0], [13, KILL_KIND, 8, WALKER, 0, 0, 0], [14, KILL_ANY, 35, 0, 0, 0, 0],
        [20, CLEAR, 0, 0, 0, ESCAPES, 3], [21, PROTECT, 0, 0, doctor, 0, 0], [22, PROTECT, 0, 0, cook, 0, 0], [23, KILL_KIND, 4, POLICE, 0, ESCAPES, 3], [24, FIND, 3, 0, 0, ESCAPES, 2], [25, SURVIVE, 75, 0, 0, 0, 0],
        [30, CLEAR, 0, 0, 0, 0, 0], [31, SURVIVE, 75, 0, 0, 0, 0], [32, KILL_KIND, 10, WALKER, 0, 0, 0], [33, KILL_KIND, 6, DOG, 0, 0, 0], [34, KILL_KIND, 6, WORKER, 0, 0, 0],
        [40, MOST, 0, 0, 0, 0, 0],
    ])


def row(number, place, spot, mission, bias, gun, level, wording, **more):
    """A battle outside the campaign."""
    return dict(battleInfoID=number, difficultInfo=2, difficultByLevel=0, suggestGun=gun, suggestGunLevel=level, idPosition=place, type="M", desID=new_text(6300, wording, LINE) if wording else 0,
                missionID=mission, timeRelaxPerWave=2., giftInWave="0", numberGiftInWave="0", powDamageReceived=550, numberEnvironment=3, biasReward=1, biasHealthZombie=float(round(bias, 2)),
                minbattleonmap=3, HealthStone=round(70 * bias), FuelDamage=min(60000, round(220 * bias)), IDZombiePreview=1, PlayerPos=spot, ChallengeId=1) | more


def trials(missions):
    """Three battles with every gun of the shop, lent at its first level."""
    order = sorted((gun for gun in GUNS if gun[5] != SNIPER and gun[6] != PARTS_ONLY and gun[0] not in (1, 2)), key=start) + [gun for gun in GUNS if gun[0] == 1]
    rows = []
    for gun in order:
        for turn, (scene, theme) in enumerate(((HOSPITAL, "walkers"), (CITY, "hats"), (BRIDGE, "runners"))):
            number, battle = len(rows) + 1, max(4, round(start(gun)))
            dead = THEMES[theme][1]
            fill(missions, 2000 + number, scene, battle, dead, round(crowd(battle, dead)[0] * .8), 3, 5 + battle // 20, 2000 + number)
            rows.append(row(number, SPOTS[scene] + turn, 1, 2000 + number, health(battle) * .9, gun[0], 0, "Try before you die.", type="T", gamemoney=nice(pay(battle) * .6)))
    write("Config/Map/ConfigBattleGunTrial", rows)


CHALLENGES = (  # goal, place, theme: every gun has three
    (30, SUBWAY, "shields"), (31, SLUM, "walkers"), (32, HOSPITAL, "walkers"), (33, CITY, "dogs"), (34, PRISON, "workers"), (30, BRIDGE, "runners"), (31, PRISON, "hats"))
STARS, PIECES = (1, 3, 6, 10), (2, 4, 7, 12)


def challenges(missions):
    """A gun alone against a goal. The difficulties ask for a level and bring the zombies up to it."""
    battles, rows = [], []
    order = sorted((gun for gun in GUNS if gun[5] != SNIPER and gun[6] != PARTS_ONLY), key=start)
    for place, gun in enumerate(order):
        for turn in range(3):
            goal, scene, theme = CHALLENGES[(place * 3 + turn) % len(CHALLENGES)]
            number = len(battles) + 1
            base = round(start(gun)) + STEP * STARS[0]
            dead = THEMES[theme][1]
            total = crowd(max(12, base), dead)[0] * (1.6 if goal == 31 else 1.3 if goal in (32, 33, 34) else 1)
            fill(missions, 3000 + number, scene, max(12, base), dead, round(total), 4, 8, 3000 + number)
            bias = health(base) * .9
            battles.append(row(number, SPOTS[scene] + turn, 1 + turn, 3000 + number, bias, gun[0], STARS[0], "", ChallengeId=goal, desID=0))
            steps = [max(0, round(health(round(start(gun)) + STEP * star) * .95 - bias)) for star in STARS]
            rows.append([number, gun[0], number, goal, *STARS, *PIECES, 0, *steps[1:]])
    write("Config/Map/ConfigBattleChallengeMode", battles)
    write("Config/Map/ConfigChallengeMode", rows)


def sniper():
    """Ten battles from the rooftops of Chinatown. The rifle kills the small with one shot, so its targets do not grow much."""
    m = Missions()
    plain, worker, police, dog, tough = zombie(WALKER, 25), zombie(WORKER, 25), zombie(POLICE, 25), zombie(DOG, 25), zombie(WALKER, 25, TOUGH)

    def wave(mission, number, *groups):
        for who, count, position, speed, action, now, colour in groups:
            m.add(mission, number, who, count, position, speed, wait=2. * position, at_once=12, between=4., action=action, now=now if number == 1 else 0, colour=colour, alert=int(number == 3))

    still, wander = "2;10", "1;32;10"
    wave(1, 1, (plain, 2, 0, .8, still, 1, ""), (plain, 2, 1, .8, wander, 1, "")), wave(1, 2, (plain, 3, 0, .9, "10", 0, ""))
    wave(2, 1, (plain, 3, 0, .8, wander, 1, ""), (plain, 2, 2, .8, still, 1, "")), wave(2, 2, (worker, 2, 1, .9, "10", 0, ""), (plain, 3, 0, .9, "10", 0, ""))
    wave(3, 1, (police, 2, 0, .9, "1;32;30", 1, "FF4B38"), (plain, 3, 1, .8, wander, 1, "")), wave(3, 2, (police, 3, 2, .9, "32;30", 0, "FF4B38"), (plain, 3, 0, .9, "10", 0, ""))
    wave(4, 1, (plain, 3, 0, .9, "3;32;30", 1, ""), (plain, 2, 3, .9, "2;31", 1, "")), wave(4, 2, (plain, 4, 1, 1., "30", 0, ""), (plain, 2, 2, 1., "31", 0, ""))
    wave(5, 1, (plain, 3, 0, .9, "20;21", 0, ""), (plain, 2, 1, .9, "2;20;21", 0, "")), wave(5, 2, (worker, 3, 2, .9, "20;21", 0, ""), (plain, 3, 0, 1., "20;21", 0, ""))
    wave(6, 1, (plain, 5, 0, .9, "10", 0, ""), (plain, 4, 1, 1., "10", 0, "")), wave(6, 2, (dog, 6, 0, 2.7, "0", 0, ""), (plain, 6, 1, 1., "10", 0, "")), wave(6, 3, (worker, 6, 0, 1., "10", 0, ""), (plain, 8, 2, 1.1, "10", 0, ""))
    wave(7, 1, (tough, 3, 0, .9, "2;33;31", 1, "FFB52E"))
    wave(8, 1, (plain, 3, 0, 1., "22;23", 0, ""), (worker, 2, 1, .9, "22;23", 0, "")), wave(8, 2, (police, 3, 2, 1., "22;23", 0, ""), (plain, 4, 0, 1., "22;23", 0, "")), wave(8, 3, (plain, 5, 1, 1.1, "22;23", 0, ""))
    wave(9, 1, (police, 3, 0, 1., "3;33;31", 1, ""), (plain, 3, 2, 1., "2;30", 1, "")), wave(9, 2, (dog, 4, 0, 2.7, "0", 0, ""), (police, 4, 1, 1.1, "33;31", 0, ""))
    wave(10, 1, (tough, 3, 0, .9, still, 1, ""), (worker, 4, 1, 1., "10", 0, "")), wave(10, 2, (police, 5, 0, 1., "10", 0, ""), (dog, 5, 0, 2.8, "0", 0, "")), wave(10, 3, (tough, 5, 2, 1., "10", 0, ""), (police, 4, 1, 1.1, "10", 0, ""))
    m.write("Config/Map/ConfigMissionSniper")

    lines = ("They do not know you are up here.", "Breathe out. They forgot how.", "The ones in uniform must not leave the market.", "Nobody leaves the party early.", "The doctor is in. Keep him in one piece.",
             "They have found the stairs.", "Three loud ones. Silence them.", "The cook still owes you dinner.", "A street with two exits and one rifle.", "Everybody who is left.")
    rows = []
    for number, (goal, wording) in enumerate(zip((1, 1, 23, 20, 21, 25, 24, 22, 20, 1), lines), 1):
        view = ALLEY if number in (4, 7, 9) else ROOFTOP
        rows.append(row(number, 23 if view == ALLEY else 22, 1, number, 2 + .1 * number, 17, 1, wording, gamemoney=nice(4000 + 1500 * number), paymoney=2 if number < 10 else 15, numberEnvironment=2, ChallengeId=goal, powDamageReceived=0))
    write("Config/Map/ConfigBattleSniper", rows)
    write("Config/Map/ConfigVictimOnMap", [[1, 1, 5, 0., 0., 17., 1.], [2, 2, 8, -1.2, 0., 20., 1.2]])


def endless():
    """Blocks of five waves, two of each. After wave 45 the last three come again, half as strong again each time."""
    m, bias = Missions(), []
    factors = (4, 7, 11, 16, 23, 32, 43, 56, 72)
    themes = (("walkers", "hats"), ("runners", "dogs"), ("workers", "shields"), ("venom", "police"), ("crawlers", "boomers"), ("riot", "bats"), ("toads", "crowd"), ("riot", "venom"), ("crowd", "boomers"))
    for block, pair in enumerate(themes):
        for turn, theme in enumerate(pair):
            mission, battle = 10 * (block + 1) + turn, 25 + 11 * block
            dead = THEMES[theme][1]
            fill(m, mission, RAILROAD, battle, dead, round(crowd(battle, dead)[0] * 1.35 * RELIEF.get(theme, 1)), 5, 7 + block, mission, first_wave=5 * block + 1)
            bias.append([len(bias) + 1, mission, 5 * block + 1, 5 * block + 5, float(factors[block])])
    for line in m.rows:
        line["Alert"] = 0
    m.write("Config/Map/ConfigMissionEndless")
    write("Config/Map/ConfigMissionEndlessBiasHealth", bias)
    write("Config/Map/ConfigMissionEndlessReward", [[wave, gold, cash] for wave, gold, cash in (
        (5, 2, 5000), (10, 3, 9000), (15, 4, 14000), (20, 6, 20000), (25, 8, 28000), (30, 10, 37000), (35, 12, 46000), (40, 15, 55000), (45, 25, 65000))])
    prizes = (  # chance the first time, chance later, kind, name, amounts
        (24, 34, 0, "GameMoney", 8000, 4000), (20, 22, 2, "Grenades", 2, 1), (14, 14, 3, "AidKit", 2, 1), (12, 8, 1, "PayMoney", 5, 2), (8, 7, 7, "Damage", 1, 1),
        (8, 6, 9, "FireRate", 1, 1), (6, 5, 8, "Critical", 1, 1), (5, 3, 6, "NoReload", 1, 1), (3, 1, 5, "InfiniteBullets", 1, 1))
    for column, name in enumerate(("", "Opt2")):
        write("Config/Map/ConfigMissionEndlessRewardRandom" + name, [[number, number, prize[column], prize[2], prize[3], 0, prize[4 + column]] for number, prize in enumerate(prizes, 1)])


def camera():
    """In the player's own room: portals around, every fifth wave a guest through a found surface."""
    m, bias = Missions(), []
    groups = ([(WALKER, PLAIN, .5)], [(WALKER, PLAIN, .55), (WALKER, HELMET, .5)], [(WORKER, PLAIN, .55), (WALKER, PLAIN, .7)], [(POLICE, PLAIN, .6), (VENOM, PLAIN, .6), (WALKER, PLAIN, .8)])
    for block, dead in enumerate(groups):
        for turn in range(2):
            mission, battle = 10 * (block + 1) + turn, 10 + 15 * block
            for wave in range(5):
                number = 5 * block + wave + 1
                for group, (kind, look, speed) in enumerate(dead):
                    m.add(mission, number, zombie(kind, battle, look), 2 + (wave + block + turn) // 2, (group * 3 + wave + 4 * turn) % 8, speed + .03 * wave, wait=3. * group, at_once=4 + block, between=4., score=10 + 5 * block)
                if wave == 4:
                    m.add(mission, number, zombie(WALKER, battle, TOUGH), 1 + turn, 0, .5, wait=1., at_once=4 + block, between=4., score=100 + 50 * block, bonus=1)
            bias.append([len(bias) + 1, mission, 5 * block + 1, 5 * block + 5, float((2, 4, 8, 14)[block])])
    m.write("Config/Map/ConfigMissionAR")
    write("Config/Map/ConfigMissionARBiasHealth", bias)


def crossbow():
    """Three games with the crossbow: moving boards, the dead, rings."""
    trials = "Config/CroosbowMission/"
    objects = [(1, "Target_Bottle", 5, "Target_Bottle"), (2, "Target_Pumpkin", 10, "Target_Pumpkin"), (3, "Target_Lamp", 15, "Target_Lamp"), (4, "Target_Dummy", 20, "Target_Dummy"),
               (5, "Target_GoldTooth", 50, "Target_GoldTooth"), (10, "Target_Bullseye_Big", 0, "Target_Bullseye_Big"), (11, "Target_Bullseye_Small", 0, "Target_Bullseye_Small")]
    write(trials + "CrossbowObject", objects)
    write(trials + "CrossbowZombieScore", [[WALKER, 1], [WORKER, 2], [POLICE, 2], [VENOM, 3], [DOG, 3], [CRAWLER, 4], [BAT, 5], [TOAD, 4], [18, 4], [22, 6], [ROCKY, 40]])

    def board(design, kind, x, y, z, reach=0., begin=0., stay=-1., speed=0., camera=False, scale=1.):
        return dict(DesignId=design, ObjectId=kind, PosX=float(x), PosY=float(y), PosZ=float(z), TargetX=float(x + reach), TargetY=float(y), TargetZ=float(z), RotY=180., Scale=scale, HP=1,
                    StartFrom=float(begin), Duration=float(stay), Speed=float(speed), MiniCamera=camera, CPosY=0., CPosZ=-2.5)

    rows = []
    for design in (1, 2, 3):
        for number in range(18):
            kind = 5 if number % 9 == 8 else 1 + (number * design) % 4
            x, z = -6 + (number * 5 + design * 3) % 13, 11 + (number * 7 + design * 2) % 12
            moving = number % 3 == 2 or design == 3 and number % 2
            rows.append(board(design, kind, x, 1.1 + .4 * (number % 3), z, reach=4 if moving and x < 1 else -4 if moving else 0, begin=0 if number < 3 else 3. * number, stay=9 if kind != 5 else 6,
                              speed=1 + .5 * design if moving else 1))
    write(trials + "ConfigMissionCrossbowTrialTarget", rows)
    rows = []
    for design in (1, 2, 3):
        for number in range(6):
            big = number % 3 != 2
            x = (-4, 4, 0)[number % 3]
            rows.append(board(design, 10 if big else 11, x, 1.4, 14 + 4 * (number // 2) + design, reach=(3 if x <= 0 else -3) * (number >= 3 or design > 1), begin=20. * number, stay=20., speed=.6 + .4 * design, camera=True))
    write(trials + "ConfigMissionCrossbowTrialBullseye", rows)

    m, battles = Missions(), []
    for number, (scene, theme) in enumerate(((HOSPITAL, "walkers"), (CITY, "hats"), (SLUM, "dogs"), (PRISON, "workers")), 1):
        dead = THEMES[theme][1]
        fill(m, number, scene, 30, dead, round(crowd(30, dead)[0] * .9), 3, 7, 5000 + number)
        battles.append(row(number, SPOTS[scene], 1, number, SNIPER_DAMAGE / 100 * 1.5, 18, 1, "One bolt, one body. Budget accordingly.", gamemoney=3000))
    m.write(trials + "ConfigMissionCrossbowTrialZombie")
    write(trials + "ConfigBattleCrossbowTrialZombie", battles)
    for kind, wording in (("Target", "They stand still. Mostly."), ("Bullseye", "The middle pays best.")):
        write(trials + f"ConfigBattleCrossbowTrial{kind}", [row(number, SPOTS[scene], 1, number, 1, 18, 1, wording, numberEnvironment=0) for number, scene in enumerate((HOSPITAL, CITY, BRIDGE), 1)])


def boss_challenge():
    """The live event's battles. The gun in hand sets the zombies' health; this table only sets who comes."""
    m, battles = Missions(), []
    event = 32609
    for number, (scene, theme) in enumerate(((CITY, "walkers"), (HOSPITAL, "runners"), (SLUM, "workers"), (SUBWAY, "police"), (BRIDGE, "dogs"), (BIOLAB, "hats")), 1):
        dead = THEMES[theme][1]
        fill(m, number, scene, 30, dead, round(crowd(30, dead)[0] * .9), 3, 8, 6000 + number)
        m.add(number, 3, event, 1, 0, 1., wait=6., at_once=8, colour="FFB52E", score=100)
        battles.append(row(number, SPOTS[scene] + 1, 1, number, 1, 1, 3, "He was stitched together. Take him apart.", gamemoney=8000, type="H", difficultInfo=3, ChallengeId=1))
    m.write("DataEvents/Frankenstein/SubEvent_ConfigMission")
    write("DataEvents/Frankenstein/SubEvent_ConfigBattle", battles)
    return event


def event_zombies(event, rows):
    """The ordinary dead and the one who was stitched together."""
    kinds = [line for line in rows if line["zombieType"] in (WALKER, WORKER, POLICE, DOG)]
    kinds.append(dict(zombieId=event, zombieType=WORKER, name="Patchwork", totalHP=1500, headHP=600, bodyHP=1500, lArmHP=500, rArmHP=500, lLegHP=700, rLegHP=700, damage=110, attackSpeed=1800,
                      strLocalScale="1.2;1.2;1.2", giftPercent=100., endurance=3.))
    write("DataEvents/Frankenstein/SubEvent_ConfigZombie", kinds)


def decorations():
    write("DataEvents/MapDecor/ConfigDecor", [[1, "Decor_Lanterns", HOSPITAL, "Hospital", 0., 0., 12.], [2, "Decor_Lanterns", CITY, "City_Corner", 0., 0., 14.], [3, "Decor_Lanterns", BRIDGE, "Bridge", 0., 0., 16.]])


def build(missions):
    for part in (goals, sniper, endless, camera, crossbow, decorations):
        part()
    trials(missions)
    challenges(missions)
    return boss_challenge()
