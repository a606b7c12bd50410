using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly string[] goldenSkins = ["M1911_1", "AK47_4", "FlameThrower_5", "Laser_2", "M3S90_1", "M249_1", "McMilanCS5_1", "MP5_1"];

    /// <summary>The server's time of the start, and what has passed since.</summary>
    public long RealServerTimeTicks() => Screens.dailyBonusGuiController.RealDateTime.Ticks + (long)(Clock.RealTime * (double)TimeSpan.TicksPerSecond);

    /// <summary>Of the missions on the map the one with the highest battle; 0 without any.</summary>
    public int GetCrtHighestMainMissionID() => userData.dicMission.Values.Select(static mission => (int)mission.battleInfoID).DefaultIfEmpty().Max();

    /// <summary>The eight golden skins have been downloaded.</summary>
    public bool IsLoadAllGoldenSkins() => Array.TrueForAll(goldenSkins, static skin => DownloadManager.instance.IsBundleCached(skin + ".qxobj"));

    /// <summary>Where the picture of a skin is found; null for one that nobody has.</summary>
    public static Atlas? GetAtlasFromCDN(string spriteName) => BundleUtil.allSkinFromCDN.GetValueOrDefault(spriteName) ?? Atlas.With(spriteName);

    /// <summary>The language that the player has chosen; none before that.</summary>
    public Country_Use_Lang GetCurrentLangFromUserInfo() =>
        Array.Find(Enum.GetValues<Country_Use_Lang>(), language => language.ToString() == userData.countryCode);
}
