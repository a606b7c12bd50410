using QProject;

namespace Morvane.Balance;

/// <summary>
/// Prints the key figures of the game's balance, computed from the tables alone. Times to kill assume that all
/// shots hit the body, and include reloads.
/// </summary>
static class KeyFigures
{
    static readonly int[] battles = [1, 3, 6, 10, 15, 20, 25, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 150, 200];

    /// <summary>The basic variant of each kind of zombie, without bosses.</summary>
    static readonly List<ZombieRecord> kinds =
    [
        .. Tables.configZombie
            .Where(zombie => zombie is { hatId: 0, shieldId: 0, armor: 0 })
            .DistinctBy(zombie => zombie.zombieType),
    ];

    public static void PrintCampaign()
    {
        Console.WriteLine("The campaign with the gun that the game recommends: seconds to kill, reward, price of the gun's next upgrade.\n");
        Print(
            ["battle", "rank", "health", "gun", .. kinds.Select(GetShortName), "cash", "upgrade", "wins for it"],
            battles.Select(Tables.configBattle.GetConfigByID).OfType<BattleConfig>().Select(battle =>
            {
                var gun = Tables.configUpgradeItem.GetConfigByIdLevel(battle.suggestGun, battle.suggestGunLevel)!;
                int price = Tables.configUpgradeItem.GetConfigByIdLevel(gun.idItem, gun.level + 1)!.price;
                return (string[])
                [
                    $"{battle.battleInfoID}", $"{battle.difficultByLevel}", $"{battle.biasHealthZombie:0.0}",
                    $"{GetGunName(gun)} {gun.level}",
                    .. kinds.Select(kind => FormatSecondsToKill(gun, kind, battle)),
                    $"{battle.gamemoney:N0}", $"{price:N0}", $"{(double)price / battle.gamemoney:0.0}",
                ];
            }));
    }

    /// <summary>Each gun at the highest level that a player of that battle's rank can buy.</summary>
    public static void PrintGuns(int battleId)
    {
        var battle = Tables.configBattle.GetConfigByID(battleId)!;
        Console.WriteLine($"Battle {battleId}, rank {battle.difficultByLevel}, health x {battle.biasHealthZombie:0.0}: "
            + "seconds to kill with each gun, and the price of its next upgrade.\n");
        Print(
            ["gun", "level", "power", .. kinds.Select(GetShortName), "upgrade", "wins for it"],
            from item in Tables.configItem
            where item.levelUnlock <= battle.difficultByLevel
            let gun = Tables.configUpgradeItem.LastOrDefault(row =>
                row.idItem == item.idItem && row.lockUpByRank <= battle.difficultByLevel)
            where gun != null
            let power = Tables.configUpgradeItem.GetWeaponPower(gun)
            orderby power
            let price = Tables.configUpgradeItem.GetConfigByIdLevel(gun.idItem, gun.level + 1)!.price
            select (string[])
            [
                item.picName, $"{gun.level}", $"{power:N0}", .. kinds.Select(kind => FormatSecondsToKill(gun, kind, battle)),
                $"{price:N0}", $"{(double)price / battle.gamemoney:0.0}",
            ]);
    }

    static string FormatSecondsToKill(UpgradeWeaponRecord gun, ZombieRecord zombie, BattleConfig battle) =>
        $"{zombie.totalHP * battle.biasHealthZombie / (Tables.configUpgradeItem.GetWeaponPower(gun) / 60):0.0}";

    static string GetGunName(UpgradeWeaponRecord gun) => Tables.configItem.GetPicNameFromID(gun.idItem)!;

    static string GetShortName(ZombieRecord zombie) => zombie.name.Split(' ')[0].ToLowerInvariant();

    static void Print(string[] header, IEnumerable<string[]> rows)
    {
        var lines = rows.Prepend(header).ToList();
        int[] widths = [.. header.Select((_, column) => lines.Max(line => line[column].Length))];
        foreach (string[] line in lines)
            Console.WriteLine(string.Join("  ", line.Select((cell, column) => cell.PadLeft(widths[column]))));
    }
}
