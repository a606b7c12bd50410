namespace QProject;

/// <summary>Ids of sounds and effects. The row in the effect table tells which of the two an id is.</summary>
public enum EffectID
{
    // Hit and body effects
    ShotGunHitWall = 1, GunHitWall = 2, ZombiePartDead = 3, BodyExplosion = 4, BeShoot = 5,

    // Player, gun, zombie and ability sounds
    s_player_death_01 = 7, s_gun_gunshot_01 = 8, s_zb_attack01 = 9, s_zb_attack02 = 10, s_zb_attack03 = 11,
    s_zb_attack04 = 12, s_zb_attack05 = 13, s_zb_attack06 = 14, s_zb_attack07 = 15, s_zb_death_01 = 16,
    s_zb_death_02 = 17, s_zb_death_03 = 18, s_zb_init_01 = 19, s_zb_inj_01 = 20, s_zb_inj_02 = 21, s_zb_inj_03 = 22,
    s_zb_inj_04 = 23, s_zb_inj_05 = 24, s_zb_inj_06 = 25, s_zb_inj_07 = 26, s_player_hit01 = 27, s_player_hit02 = 28,
    s_player_hit03 = 29, s_player_hit04 = 30, s_player_hit05 = 31, s_player_hit06 = 32, s_player_low_health01 = 33,
    s_gun_m1911_1 = 34, s_gun_m1911_2 = 35, s_gun_1911_reload_1 = 36, s_partEx_splash01 = 37, blizzard_shot = 38,
    blizzard_explosion = 39, fire_explosion = 40, fire_shot = 41, lighting_explosion = 42, lighting_shot = 43,
    s_gun_ak47_shoot = 49,

    // Game events, interface and surface hits
    Headshot = 72, Gift = 73, GetGift = 74, Grenades_Explose = 75, GunBulletEmpty = 76, GunEmptyReload = 77,
    GunHitIron = 78, ShotGunHitIron = 79, Spin = 80, ClickOk = 81, ClickNormal = 82, Process = 83, TitTitTit = 84,
    GunHitGround = 85, ShotGunHitGround = 86, MultiKill = 87, MegaKill = 88, KillingSpree = 89, Unstoppable = 90,
    Rampape = 91, Dominating = 92, Massacre = 93, Godlike = 94, MiniGunShootStart = 95, MiniGunShootEnd = 96,
    MiniGrenadesHit = 97, s_BulletFreeHitWall = 98, s_BulletFreeHitGround = 99, s_BulletFreeHitIron = 100,
    VenomAttack = 101,

    // Shields, far hits, bosses, scene objects and rewards
    GunHitWoodShield = 201, GunHitIronShield = 202, BulletFreeHitMetalFar = 203, BulletFreeHitGroundFar = 204,
    BulletFreeHitWallFar = 205, SGBulletFreeHitMetalFar = 206, SGBulletFreeHitGroundFar = 207,
    SGBulletFreeHitWallFar = 208, ZombieIceExplosionDead = 209, TrollHowl = 211, TrollIncrease = 212,
    TrollAttackFinish = 213, TrollPowAttackFinish = 214, TrollBehit = 215, TrollProtected = 216, P_Defeat = 217,
    P_Winner = 218, TrollStep = 219, ZombieServantDead = 220, GunSoundBreaker = 221, WindowBroken = 224,
    ButcherHowl = 225, ButcherKnifeAttack = 226, FootStep = 227, DoorCotket = 228, DoorKick = 229, Bat = 230,
    Pumpkin_HeadShot = 231, Pumpkin_HeadShot_High = 232, GiftReiceve = 233, FireWork = 234, BeShoot_01 = 235,
    ResultEffect = 236, UpgradeSuccess = 237, Bat_Appear = 242, Bat_Attack = 243, Bat_Behit = 244, Bat_Death = 245,
    Snow_HeadShot = 246, Firework_Lunarnewyear = 247,

    // Idle sounds of zombies, and warnings of those that throw or explode
    Zombie_Idle = 500, Crawler_Idle = 504, Dog_Idle = 510, Scientist_Attack = 530, Boomer_Idle = 540, Boomer_Fuse = 542, Toad_Idle = 550,
    Toad_Attack = 551, Rocky_Howl = 560, Rocky_Attack = 561, Rocky_Fist = 562,
    // Hands, the player and rewards
    GunChange = 640, GrenadePin = 641, WoodShieldHit = 650, IronShieldHit = 651, BulletFleshHit = 652, PlayerDeath = 660,
    Heal = 664, MiniGrenade_Explosion = 670, FuelTank_Explosion = 671, Coins = 700, LevelUp = 701,
    // Footsteps of zombies on ground other than concrete, an alarm, an interface window that opens, and a countdown
    FootStep_Gravel = 662, FootStep_Wet = 663, Alarm = 681, Slide = 693, Countdown = 694, Countdown_Go = 695, Clock = 696,
    // Music
    s_InBattle_Boss = 601, s_InBattle_Hospital = 602, s_InBattle_Prison = 603, s_InBattle_Train = 604, s_InMap = 605, s_Title = 606,
}
