using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The rules of the crates that open after a waiting time: the price to skip it, and the contents.</summary>
public static partial class LootBoxManager
{
    const int Percent = 100, RoundTo = 100;

    static RandomSource Random => QSystem.random;

    /// <summary>Whether a crate is being unlocked. The free one, which refills by itself, does not count.</summary>
    public static bool WaitingForOpen() => Record.lootboxs.Skip(1).Any(static box => box?.Status == LootBoxStatus.Waiting);

    public static ConfigLootBoxRecord? GetLootBoxByType(LootBoxType type) => Tables.configLootBox.GetConfigById((byte)type);

    /// <summary>Returns the waiting time in minutes; 0 if there is none.</summary>
    public static ushort GetLootBoxTimeWaitingByType(LootBoxType type) => GetLootBoxByType(type)?.TimeOpen ?? 0;

    /// <summary>Formats the waiting time as "1D2H30M", without the parts that are 0.</summary>
    public static string GetLootBoxStringTimeWaitingByType(LootBoxType type)
    {
        int minutes = GetLootBoxTimeWaitingByType(type);
        return Format(minutes / 1440, 'D') + Format(minutes % 1440 / 60, 'H') + Format(minutes % 60, 'M');

        static string Format(int number, char unit) => number == 0 ? "" : string.Create(CultureInfo.InvariantCulture, $"{number}{unit}");
    }

    /// <summary>
    /// Returns the price in gold to open a crate at once. It is 0 in the last minute, when that is not possible.
    /// </summary>
    public static int GetGoldForceOpenBox(LootBox box)
    {
        if (GetLootBoxByType(box.Type) is not { SkipMinsPerGold: > 0 } row)
            return 0;
        long minutes = box.Status switch
        {
            LootBoxStatus.Waiting => (box.TimeOpen - Clock.LocalNow.Ticks) / TimeSpan.TicksPerMinute,
            LootBoxStatus.Locked => row.TimeOpen,
            _ => 0,
        };
        return (int)((Math.Max(0, minutes) + row.SkipMinsPerGold - 1) / row.SkipMinsPerGold);
    }

    /// <summary>Draws the contents of a crate: cash, gold, a boost or supplies, and pieces of skins.</summary>
    public static List<Reward> GetRewards(LootBoxType boxtype)
    {
        if (GetLootBoxByType(boxtype) is not { } row)
            return [];
        int cash = row.MinCash == row.MaxCash ? row.MinCash : Random.Next(row.MinCash, row.MaxCash) / RoundTo * RoundTo;
        return [new(RewardKind.Cash, cash), new(RewardKind.Gold, Draw(row.MinGold, row.MaxGold)), DrawItem(row), .. DrawPieces(row)];
    }

    static Reward DrawItem(ConfigLootBoxRecord row)
    {
        if (Random.Next(0, Percent) < row.RateBoost)
        {
            int boosts = Draw(row.MinBoost, row.MaxBoost);
            ReadOnlySpan<BoostItems> kinds = [BoostItems.IncreaseDamage50, BoostItems.DoubleFatalRate, BoostItems.IncreaseFireSpeed30];
            return new Reward(RewardKind.Boost, (int)kinds[Random.Next(0, kinds.Length)], boosts);
        }
        int items = Draw(row.MinConsumable, row.MaxConsumable);
        return new Reward(Random.Next(0, 2) == 0 ? RewardKind.Grenades : RewardKind.AidKits, items);
    }

    /// <summary>Distributes the pieces over several different skins.</summary>
    static IEnumerable<Reward> DrawPieces(ConfigLootBoxRecord row)
    {
        var skins = GunSkinManager.instance.GetListGunSkinCanRandomInLootBox();
        int piecesLeft = Draw(row.MinNumofSkinPart, row.MaxNumofSkinPart);
        for (int skinsLeft = Math.Min(row.NumofTypeSkinPart, skins.Count); skinsLeft > 0; skinsLeft--)
        {
            int average = piecesLeft / skinsLeft;
            int pieces = skinsLeft == 1 ? piecesLeft : Draw(Math.Max(1, average / 2), average == 0 ? 1 : Math.Min(2 * average, piecesLeft - skinsLeft + 1));
            int index = Random.Next(0, skins.Count);
            var skin = skins[index];
            skins.RemoveAt(index);
            piecesLeft -= pieces;
            yield return Reward.OfSkin(RewardKind.SkinPieces, Tables.configItem.GetConfigByName(skin.picName)!.idItem, skin.index, pieces);
        }
    }

    static int Draw(int min, int max) => Random.Next(min, max + 1);
}
