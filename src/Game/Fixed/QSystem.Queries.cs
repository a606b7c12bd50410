using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly string[] goldenSkins = ["M1911_1", "AK47_4", "FlameThrower_5", "Laser_2", "M3S90_1", "M249_1", "McMilanCS5_1", "MP5_1"];

    /// <summary>
    /// Returns the time that was received from the server, plus the time since the game's start. It is
    /// ahead of the server's clock, because the seconds before the time was received count twice.
    /// </summary>
    public long RealServerTimeTicks() => Screens.dailyBonusGuiController.RealDateTime.Ticks + (long)(Clock.RealTime * (double)TimeSpan.TicksPerSecond);

    /// <summary>Returns the highest battle number of the missions on the map; 0 if there are none.</summary>
    public int GetCrtHighestMainMissionID() => userData.dicMission.Values.Select(static mission => (int)mission.battleInfoID).DefaultIfEmpty().Max();

    /// <summary>Whether the eight golden skins have been downloaded.</summary>
    public bool IsLoadAllGoldenSkins() => Array.TrueForAll(goldenSkins, static skin => DownloadManager.instance.IsBundleCached(skin + ".qxobj"));

    /// <summary>Returns the atlas with the sprite of a skin; null if there is none.</summary>
    public static Atlas? GetAtlasFromCDN(string spriteName) => BundleUtil.allSkinFromCDN.GetValueOrDefault(spriteName) ?? Atlas.FindContaining(spriteName);

    /// <summary>Returns the language that the player has chosen; None before that.</summary>
    public Country_Use_Lang GetCurrentLangFromUserInfo() =>
        Array.Find(Enum.GetValues<Country_Use_Lang>(), language => language.ToString() == userData.countryCode);
}
