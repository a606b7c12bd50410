using Morvane.Engine;

namespace QProject;

/// <summary>Number of rewarded videos that the player has watched, by the place where they were offered.</summary>
public sealed partial class VideoAdsInfo
{
    public int adsWorldMap;
    public int adsSpin;
    public int adsReSpawn;
    public int adsDoubReward;
    public int adsFailedBattle;
    /// <summary>Battles entered since the last answer to the video offer on the map. Not saved.</summary>
    public int viewAdsWorldMapCount;
    public int viewAdsCount;

    public void SaveData()
    {
        Preferences.SetInt("AI_adsWorldMap", adsWorldMap);
        Preferences.SetInt("AI_adsSpin", adsSpin);
        Preferences.SetInt("AI_adsReSpawn", adsReSpawn);
        Preferences.SetInt("AI_adsDoubReward", adsDoubReward);
        Preferences.SetInt("AI_viewAdsCount", viewAdsCount);
        Preferences.SetInt("AI_adsFailedBattle", adsFailedBattle);
    }

    public void LoadData()
    {
        adsWorldMap = Preferences.GetInt("AI_adsWorldMap", adsWorldMap);
        adsSpin = Preferences.GetInt("AI_adsSpin", adsSpin);
        adsReSpawn = Preferences.GetInt("AI_adsReSpawn", adsReSpawn);
        adsDoubReward = Preferences.GetInt("AI_adsDoubReward", adsDoubReward);
        viewAdsCount = Preferences.GetInt("AI_viewAdsCount", viewAdsCount);
        adsFailedBattle = Preferences.GetInt("AI_adsFailedBattle", adsFailedBattle);
    }
}
