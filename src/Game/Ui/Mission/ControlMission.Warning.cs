using Morvane.Engine;

namespace QProject;

// The warning about special zombies in the battle.
public sealed partial class ControlMission
{
    public SceneObject goWarning;
    /// <summary>The picture, and a second one if zombies have hats and shields.</summary>
    public Sprite picZB, picZB2;
    public Label lbNameZB;

    const string HatAndShield = "Hat And Shield";

    /// <summary>Kinds that the player is warned about, each with its sprite.</summary>
    static readonly (ZombieModel Kind, string SpriteName)[] dangerousKinds =
    [
        (ZombieModel.Dog, "Dog"), (ZombieModel.Venom, "Venom"), (ZombieModel.CrawlCeiling, "spider"), (ZombieModel.Desmodus, "Desmodus"),
        (ZombieModel.Boomer, "Boomer"), (ZombieModel.Troll, "Troll"), (ZombieModel.Toad, "Toad"), (ZombieModel.Scientist, "Scientist"),
    ];

    void ShowWarning(BattleConfig battle)
    {
        string[] warnings = GetPicZBShow(battle).Split(';', StringSplitOptions.RemoveEmptyEntries);
        goWarning.SetActive(warnings.Length > 0);
        if (warnings.Length == 0)
            return;
        string shown = warnings[RandomSource.Engine.Next(0, warnings.Length)];
        picZB.SpriteName = shown == HatAndShield ? "Shield" : shown;
        picZB2.SceneObject.SetActive(shown == HatAndShield);
        lbNameZB.Text = NameOf(shown);
    }

    static string NameOf(string warning) => warning switch
    {
        HatAndShield => $"{QUtil.GetString(TextId.Hat)} + {QUtil.GetString(TextId.Shield)}",
        "TROLL" or "Troll" => QUtil.GetString(TextId.Brute),
        "ROCKY" => QUtil.GetString(ZombieBase.GetStringNameId((int)ZombieModel.Rocky)),
        "BUTCHER" => QUtil.GetString(TextId.Butcher),
        _ when Array.Find(dangerousKinds, danger => danger.SpriteName == warning) is { SpriteName: not null } danger
            => QUtil.GetString(ZombieBase.GetStringNameId((int)danger.Kind)),
        _ => QUtil.GetString(warning),
    };

    /// <summary>
    /// Returns the names of the sprites to choose from, separated by ";". A boss has priority, then hats and shields.
    /// </summary>
    public static string GetPicZBShow(BattleConfig battle)
    {
        if (battle.bossID != 0 && KindOf(battle.bossID) is { } boss)
            switch ((ZombieModel)boss.zombieType)
            {
                case ZombieModel.Rocky: return "ROCKY";
                case ZombieModel.Butcher: return "BUTCHER";
                case ZombieModel.Troll: return "TROLL";
            }
        var zombies = (Game.GetWaves(battle) ?? []).Select(wave => KindOf(wave.IDZombie)).OfType<ZombieRecord>().ToList();
        return (zombies.Exists(zombie => zombie.hatId != 0), zombies.Exists(zombie => zombie.shieldId != 0)) switch
        {
            (true, true) => HatAndShield,
            (true, _) => "Hat;",
            (_, true) => "Shield;",
            _ => string.Concat(dangerousKinds.Where(danger => zombies.Exists(zombie => zombie.zombieType == (int)danger.Kind))
                .Select(danger => danger.SpriteName + ";")),
        };
    }

    static ZombieRecord? KindOf(int zombie) => Tables.configZombie.GetZombieRecord(zombie);
}
