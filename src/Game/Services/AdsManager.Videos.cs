namespace QProject;

/// <summary>Videos that pay. No network is attached yet, so that none is ever offered.</summary>
public sealed partial class AdsManager
{
    public enum MEDIATION_TYPE { NONE = 0, INTERSTITIAL = 1, VIDEO = 2, REWARDED_VIDEO = 3 }

    /// <summary>What the next finished video pays for.</summary>
    public enum MEDIATION_STATE { NONE = 0, SPIN = 1, RESPAWN = 2, WINGAME = 3, WORLDMAP = 4, INTERSTITIAL_WP = 5, FAILEDBATTLE = 6 }

    /// <summary>Who sent the last video.</summary>
    public string trackingAdProvider = "";

    MEDIATION_STATE mediationState;

    public void SetState(MEDIATION_STATE state) => mediationState = state;

    /// <summary>Each day begins with all its videos.</summary>
    public static void ReSetNewDay()
    {
        if (QSystem.instance.userData.dicVideoAdsInfo is not { } watched)
            return;
        watched.adsWorldMap = watched.adsSpin = watched.adsDoubReward = watched.adsFailedBattle = 0;
        watched.viewAdsWorldMapCount = 0;
    }

    /// <summary>Has one ready for a moment that may come.</summary>
    public void Fetch(MEDIATION_TYPE mType, MEDIATION_STATE mState) { }

    public bool IsVideoAdsAvailable(MEDIATION_TYPE type, MEDIATION_STATE state) => false;

    public static string MediationStateToTag(MEDIATION_STATE state) => state == MEDIATION_STATE.RESPAWN ? "POST-RESPAWN" : $"{state}";

    /// <summary>False when no video began.</summary>
    public bool Show(string tag, MEDIATION_TYPE type) => false;
}
