"""Guns, their upgrades, armour and abilities."""
from curve import LAST, START_POWER, STEP, battles_at, pay, power, price, rank_after
from table import new_text, nice, write

NORMAL, SHOTGUN, AUTO_AIM, MINIGUN, GRENADES, LIGHTNING, SHOCK_WAVE, FLAME, SNIPER, CROSSBOW = range(1, 11)
GOLD, CASH = 1, 2
DROP, BURST, CRITICAL_DROP, CRITICAL_BURST = 3, 4, 5, 6
PARTS_ONLY = 99                # unlocked by pieces, not by rank

# id, picture, folder, name, description, kind, rank, clip, ms a shot, ms a reload, pellets, targets (how many hits of a rifle one shot is worth), critical, spread, held
GUNS = [
    (2, "M1911", "M1911", "Last Word", "Pistol. Seven rounds were standard. So were the living.", NORMAL, 1, 10, 270, 1600, 1, 1.0, 8, 2, False),
    (1, "MP5", "MP5", "Chatterbox", "Submachine gun. Interrupts everybody.", NORMAL, 1, 30, 95, 2300, 1, .9, 5, 4, True),
    (9, "M3S90", "M3S90", "Doorbell", "Pump shotgun. One ring is enough.", SHOTGUN, 3, 6, 780, 2500, 8, 6.6, 6, 3, False),
    (4, "P90", "P90", "Paper Shredder", "Submachine gun. Fifty rounds, no copies.", NORMAL, 5, 50, 75, 2300, 1, .9, 6, 4, True),
    (3, "Magnum", "Magnum", "Second Opinion", "Revolver. Goes through two patients, and a head rarely argues.", NORMAL, 7, 6, 420, 2000, 1, 1.3, 14, 1, False),
    (7, "XM1014", "XM1014", "Crowd Control", "Self-loading shotgun. Please form a line.", SHOTGUN, 9, 8, 380, 2500, 8, 6.6, 6, 3, True),
    (10, "AK47", "AK47", "Old Comrade", "Assault rifle. Buried twice, still works.", NORMAL, 11, 30, 105, 2300, 1, 1.0, 8, 3, True),
    (5, "FlameThrower", "FlameThrower", "House Warmer", "Flame thrower. Cremation without the paperwork.", FLAME, 13, 100, 120, 1900, 1, 1.6, 5, 2, True),
    (15, "Mc Milan CS5", "MCMilanCS5", "Postman", "Heavy rifle. Delivers through four walls of meat.", SHOTGUN, 15, 6, 640, 2700, 1, 1.4, 18, 1, False),
    (11, "M249", "M249", "Long Sermon", "Machine gun. A hundred rounds before the amen.", NORMAL, 17, 100, 85, 2800, 1, 1.0, 7, 4, True),
    (14, "Laser", "M73A2", "Live Wire", "Lightning gun. Jumps from corpse to corpse.", LIGHTNING, 18, 24, 300, 1900, 4, 1.9, 8, 2, True),
    (8, "Minigun", "Minigun", "Overtime", "Minigun. Slow to start, like every shift.", MINIGUN, 20, 200, 60, 1900, 1, .9, 6, 5, True),
    (13, "MGL", "MGL", "Party Favour", "Grenade launcher. There is enough for everyone.", GRENADES, 22, 6, 640, 2000, 1, 1.9, 8, 2, False),
    (12, "AC12", "AS50", "Undertaker", "Finds three heads by itself. You only sign.", AUTO_AIM, 24, 12, 460, 2300, 3, 4.6, 12, 2, True),
    (16, "Sound Breaker", "SoundBreaker", "Noise Complaint", "Shock wave. The neighbours will not call again.", SHOCK_WAVE, 25, 10, 620, 1900, 1, 2.1, 8, 2, False),
    (17, "Sniper", "Sniper", "Night Shift", "Sniper rifle. For people you would rather not meet.", SNIPER, 1, 5, 1550, 2700, 1, 1.0, 10, 1, False),
    (18, "Crossbow 001", "Crossbow001", "String Section", "Crossbow. Plays one note, and it is the last.", CROSSBOW, PARTS_ONLY, 6, 560, 2300, 1, 1.5, 16, 1, False),
]
SNIPER_DAMAGE = 400
HEAT = "50:100;70:90;85:80;100:70"       # heat percent : what is left of the damage


def start(gun):
    """The battle at which a gun appears in the shop."""
    return 95 if gun[6] == PARTS_ONLY else battles_at(gun[6])


def shots_a_second(gun):
    clip, interval, reload = gun[7:10]
    return clip / (clip * interval + reload) * 1000


def strength(gun, level):
    """Power of a gun at a level, in START_POWER: a new gun is a step ahead of the guns the player has."""
    ahead = 0 if gun[6] == 1 else STEP * 1.2
    return power(start(gun) + ahead + STEP * level)


def damage(gun, level):
    if gun[5] == SNIPER:
        return round(SNIPER_DAMAGE * (1 + .1 * level))
    return max(1, round(START_POWER * strength(gun, level) / (shots_a_second(gun) * gun[11])))


def levels(gun):
    return 10 if gun[5] == SNIPER else max(10, -int(-(LAST + 6 - start(gun)) // STEP))


def clip_price(gun, level):
    """All bullets of a battle cost about a twelfth of its pay."""
    battle = start(gun) + STEP * level
    clips = 14 * (1 + battle / 120) * shots_a_second(gun) / gun[7]    # fourteen seconds of fire for each ten seconds that count
    return max(5, min(65000, nice(pay(battle) / 12 / max(1, 4 * clips))))


def bars(gun, level):
    """Damage, accuracy, rate, reload, critical for the shop: now, next level, the rest to the last level; full is 100."""
    last = levels(gun)
    show = lambda l: (20 + 76 * l / last, 100 - 11 * gun[13] + min(10, l), 100 - gun[8] / 10, 100 - gun[9] / 40, 2 * min(45, gun[12] + l // 3))
    now, then, end = show(level), show(min(level + 1, last)), show(last)
    return ";".join(f"{round(a)}:{round(b) - round(a)}:{max(0, 100 - round(b))}" for a, b, _ in zip(now, then, end))


def guns():
    rows, sniper_rows, levels_rows, loops, effects = [], [], [], [], []
    for gun in GUNS:
        number, picture, _, name, description, kind, rank, clip, interval, reload, pellets, worth, critical, spread, held = gun
        title = new_text(6100, name, f"name of the gun {picture}")
        text = new_text(6120, description, f"what the shop says about the gun {name}; dry humour")
        first = round(start(gun))
        cost = 0 if rank in (1, PARTS_ONLY) else nice(price(first) * 1.4)
        unlock = 0 if not cost else min(5000, max(15, nice(first * 6)))            # gold, for the impatient
        row = dict(idItem=number, idName=title, levelUnlock=-1 if rank == PARTS_ONLY else rank, picName=picture, maxDMG=min(60000, damage(gun, levels(gun))),
                   maxACC=100 - 10 * spread, maxCLIP=clip, range=60, stability=100 - 10 * spread, zoomSight=1, recoil=spread * 10, shootType=held,
                   price=cost, priceType=CASH, priceSale=nice(unlock * .7), isDefault={2: 2, 1: 3}.get(number, 0), idDes=text, priceUnlock=unlock or 100, priceTypeUnlock=GOLD,
                   timeReload=reload, powerRate=round(worth * 1000), goldSkinTotalPieces=100)
        rows.append(row)
        sniper = {**row, "levelUnlock": max(1, row["levelUnlock"]), "totalPieces": 100}
        del sniper["goldSkinTotalPieces"]
        sniper_rows.append(sniper)

        last = levels(gun)
        for level in range(last + 1):
            battle = start(gun) + STEP * level
            # a favourite may be upgraded for ever, but every step costs a little more than the last
            levels_rows.append(dict(
                idItem=number, level=level, lockUpByRank=max(rank if rank != PARTS_ONLY else 1, rank_after(battle - 2 * STEP)), damage=damage(gun, level), maxClip=clip,
                price=0 if level == 0 else 20 + 5 * level if rank == PARTS_ONLY else nice(price(max(2, battle)) * 1.045 ** level), priceType=CASH,
                # the gun that aims by itself looks for targets so far off its line, within its cone
                fireRate=interval, radius=float(spread), radiusCast={SHOTGUN: .05, LIGHTNING: .25, GRENADES: .15, AUTO_AIM: 20.}.get(kind, .08),
                gunType=kind, gunEffect={NORMAL: DROP, SHOTGUN: BURST, AUTO_AIM: BURST, MINIGUN: CRITICAL_DROP, SNIPER: BURST, GRENADES: BURST}.get(kind, DROP),
                angle={9: 5, 7: 5, 12: 24, 14: 8}.get(number, 1), bulletCount=pellets, dameTaken=min(200, 30 + 2 * level),
                fatalPercent=min(45, critical + level // 3), progressShow=bars(gun, level), ammoPrice=0 if kind == SNIPER else clip_price(gun, level), ammoPriceType=CASH,
                alphaUpRadius=220 if held else 160, alphaDownRadius=150, canHoldBtnToFire=held, penetrateLimit={3: 2, 15: 4, 17: 3, 18: 2, 10: 1}.get(number, 1),
                armorPiercing=number in (15, 17), trailSize={SHOTGUN: .03, SNIPER: .06}.get(kind, 0. if kind in (FLAME, SHOCK_WAVE, CROSSBOW, LIGHTNING) else .04),
                ragdollPercent={SHOTGUN: 100, SNIPER: 100}.get(kind, 35), ragdollDistance={SHOTGUN: 14, SNIPER: 200, AUTO_AIM: 40}.get(kind, 10),
                ragdollForce=float({SHOTGUN: 5500, SNIPER: 5000, AUTO_AIM: 4500}.get(kind, 3000)),
                typeTarget={SHOTGUN: "Eight", AUTO_AIM: "Nine", SNIPER: "Crosshair", GRENADES: "FourUpRight", FLAME: "FourUpRight", SHOCK_WAVE: "Eight"}.get(kind, "FiveUp"),
                spriteCenter=255, spriteUp=255, upLocalY=10 + 5 * spread, spriteUpRight=255, upRightLocalY=8 + 5 * spread,
                SoLuongDanTangOH100=round(550 * shots_a_second(gun)), GiaSuaSungOH100=nice(pay(battle) * .3), ThoiGianNguoiOH100=3600, DamageDesOH=HEAT,
                instantKillOnHeadRate={3: .2, 15: .2, 18: .25}.get(number, 0.), instantKillOnBodyRate={15: .03, 18: .05}.get(number, 0.), iceBulletRate=0.,
                **(dict(arrowVelocity=60., arrowSpeedRatio=1., arrowSize=1., arrowTrailSize=.05) if kind == CROSSBOW else {})))
        end = start(gun) + STEP * last
        top = levels_rows[-1]
        loops.append(dict(idItem=number, price=5 if rank == PARTS_ONLY else nice((price(end + STEP) * 1.045 - price(end)) * 1.045 ** last), damage=max(1, round(damage(gun, last) * (power(end + STEP) / power(end) - 1))),
                          param1=1, param2=3, param3=1, param4=2, SoLuongDanTangOH100=10, GiaSuaSungOH100=nice(top["GiaSuaSungOH100"] * .03)))
        effects.append([number, picture, 2, 0, 0, 360, 360, 360, 0, -20, 300, 300, 300])
    write("Config/AllItem/ConfigWeapon_4.15", rows)
    write("Config/AllItem/ConfigWeaponSniper", sniper_rows)
    write("Config/AllItem/ConfigUpgradeWeapon", levels_rows)
    write("Config/AllItem/ConfigUpgradeWeaponLoopInfi", loops)
    write("Config/AllItem/ConfigWeaponUpgradeEffect", effects)


def looks():
    """Hands, gun and camera: clips are "<folder>/<clip>", camera kicks "camera_shakes/<clip>"."""
    rows = []
    for number, _, folder, _, _, kind, *_ in GUNS:
        three = kind in (MINIGUN, FLAME)
        scope = kind == SNIPER
        kick = {SHOTGUN: "Heavy", SNIPER: "Heavy", AUTO_AIM: "Heavy", GRENADES: "Heavy", SHOCK_WAVE: "Heavy", CROSSBOW: "Medium", FLAME: "Light", LIGHTNING: "Light"}.get(
            kind, {3: "Heavy", 10: "Medium", 11: "Medium", 8: "Medium"}.get(number, "Light"))
        clip = lambda part, name, there=True: f"{folder}/{part}{name}" if there else "None"
        row = dict(id=number, modelName=f"Guns/{folder}/{folder}", handThrowGrenadeStart="Grenades/HandThrowGrenadeStart", handThrowGrenadeIdle="Grenades/HandThrowGrenadeIdle",
                   handThrowGrenadeEnd="Grenades/HandThrowGrenadeEnd", hsX=1, hsY=1, hsZ=1, gsX=1, gsY=1, gsZ=1)
        for part, prefix in (("Hand", "hand"), ("Gun", "gun")):
            for name in ("Idle", "ShootStart", "Reload", "ChangeGunUp", "ChangeGunDown"):
                row[prefix + name] = clip(part, name)
            for name in ("ShootIdle", "ShootEnd"):
                row[prefix + name] = clip(part, name, three)
            for name in ("SniperLoad", "SniperZoomIn", "SniperZoomOut"):
                row[prefix + name] = clip(part, name, scope)
        base = 300 + 10 * number
        row |= dict(soundShootStart=base + 1 if three else -1, soundShoot=base, soundShootEnd=base + 2 if three else -1, soundReload=base + 3,
                    soundLoad=base + 4 if number in (9, 15, 17) else -1,
                    FlashEffect="none" if kind in (FLAME, LIGHTNING, SHOCK_WAVE, CROSSBOW) else {SHOTGUN: "ef2", SNIPER: "ef3", AUTO_AIM: "ef3", GRENADES: "ef2", MINIGUN: "ef4"}.get(kind, "ef1"),
                    bulletSpeed=140., FlashEffectColor={LIGHTNING: 1, SHOCK_WAVE: 2}.get(kind, 0),
                    AnimCamShotStart=f"camera_shakes/{kick}_AnimCamShotStart", AnimCamShot=f"camera_shakes/{kick}_AnimCamShot", AnimCamShotEnd=f"camera_shakes/{kick}_AnimCamShotEnd")
        rows.append(row)
    write("Config/AllItem/ConfigWeaponAnimation", rows)


ARMOUR_BASE, ARMOUR_LEVELS = 80, 24


def armour_at(level):
    """Points added to the base, and the percent of a hit that the armour takes."""
    return 20 * level, min(60, 18 + 2 * level)


def armour():
    write("Config/AllItem/ConfigPlayerArmor", [[1, "Apron", 0, 0, ARMOUR_BASE, "Armor_1", 1]])
    rows = [[0, 1, 12, 0, 0, 9000]]
    for level in range(1, ARMOUR_LEVELS + 1):
        points, share = armour_at(level)
        rows.append([level, 1, points, share, 0, 0 if level == 1 else nice(price(8 + 4.5 * (level - 1)) * .7)])
    write("Config/AllItem/ConfigUpgradeArmor", rows)


HEALTH = 1000


def abilities():
    write("Config/ConfigSkillSpAb", [
        # id, tree, branch, leaf, level, damage, reach, chain, seconds, damage a second, speed percent, health, from the start, what
        [1, 1, 1, 1, 1, 600, 5, 0, 4, 20, 0, HEALTH, 1, "Grenade and fire: a fifth of a boss, everything small"],
        [2, 1, 2, 1, 1, 40, 6, 0, 5, 5, 0, 0, 1, "Ice: stops everything around"],
        [3, 1, 3, 1, 1, 0, 12, 5, 4, 20, 30, 0, 0, "Lightning: chain, leaves them slow"],
        [4, 1, 4, 1, 1, 300, 5, 0, 4, 20, 0, 0, 0, "Burning fuel; the battle sets its damage"],
        [5, 1, 5, 1, 1, 100, 4, 0, 3, 10, 0, 0, 0, "Launched grenades; the gun sets their damage"],
        [6, 1, 6, 1, 1, 30000, 20, 0, 4, 100, 0, 0, 0, "What a dying boss leaves: nobody else walks home"],
    ])
    write("Config/ConfigSkillSpAbEff", [
        # kind, folder, unused, projectile, blast, on a body part, link of the chain, unused
        [1, "Effects/", "", "EF_FireBall", "FX Explosion Fireball Upward Small Ver 2", "EF_BurningPart", "", ""],
        [2, "Effects/", "", "", "EF_IceBlast", "EF_FrozenPart", "", ""],
        [3, "Effects/", "", "", "", "EF_ShockedPart", "EF_LightningLink", ""],
        [4, "Effects/", "", "", "FX Explosion Fuel Tank", "EF_BurningPart", "", ""],
        [5, "Effects/", "", "", "", "EF_BurningPart", "", ""],
        [6, "Effects/", "", "", "FX Explosion Boss", "EF_BurningPart", "", ""],
    ], second_header="kind\tfolder\t\tprojectile\tblast\ton a body part\tlink of a chain\t")


def build():
    for part in (guns, looks, armour, abilities):
        part()


if __name__ == "__main__":
    build()
