using Morvane.Engine;

namespace QProject;

// The challenge that the player has selected: its difficulty, start and end.
public sealed partial class QSystem
{
    public int curChallengeSelect;

    /// <summary>Difficulty of the selected challenge.</summary>
    public ChallengeDif curChallengeDiffSelect = ChallengeDif.Easy;

    /// <summary>The skin to be won. It stays set after the battle until the player has seen the result.</summary>
    [Runtime] public WeaponSkinRecord? currentSkinRecord;

    public ConfigChallengeModeRecord? GetCurChallenge() => ChallengeTable.GetConfigByID(curChallengeSelect);

    /// <summary>Returns what the selected challenge adds to the zombies' health factor.</summary>
    public int GetCurChallengeBiasHealth() => GetCurChallenge() is not { } challenge ? 0 : curChallengeDiffSelect switch
    {
        ChallengeDif.Easy => challenge.healthbias_easy,
        ChallengeDif.Normal => challenge.healthbias_normal,
        ChallengeDif.Hard => challenge.healthbias_hard,
        ChallengeDif.NightMare => challenge.healthbias_nightmare,
        _ => 0,
    };

    /// <summary>Returns the number of skin pieces that the selected challenge pays.</summary>
    public int GetCurPieceNum(ChallengeDif difficulty) => GetCurChallenge() is not { } challenge ? 0 : difficulty switch
    {
        ChallengeDif.Easy => challenge.reward_easy,
        ChallengeDif.Normal => challenge.reward_normal,
        ChallengeDif.Hard => challenge.reward_hard,
        ChallengeDif.NightMare => challenge.reward_nightmare,
        _ => 0,
    };

    /// <summary>Returns the required level of the gun, in stars.</summary>
    public int GetDiffStar(ChallengeDif difficulty) => GetCurChallenge() is not { } challenge ? 0 : difficulty switch
    {
        ChallengeDif.Easy => challenge.star_easy,
        ChallengeDif.Normal => challenge.star_normal,
        ChallengeDif.Hard => challenge.star_hard,
        ChallengeDif.NightMare => challenge.star_nightmare,
        _ => 0,
    };

    /// <summary>Starts the selected challenge for a skin. The gun has its original look until the challenge ends.</summary>
    public void StartChallenge(WeaponSkinRecord skin)
    {
        if (userData.gunSkinData.TryGetValue(skin.picName, out var skins))
            skins.BattleIndex = 0;
        currentSkinRecord = skin;
        SelectMode(MissionType.Challenge);
        CheckReStoreBoostIfUnused();
        ActivateOwnedBoosts();
        GuiManager.FindMap()?.startBattleNotification.ShowMe();
        playedChallengeModeCounterPerday++;
        trackingManager.OrNull()?.LogFBChallengeModeStartBattle(curChallengeDiffSelect.ToString(), skin.picName, freeTurnRemain: -1,
            playedChallengeModeCounterPerday, skins?.GetPart(skin.index) ?? 0);
        IncreaseTrackingTotalChallengePlayedCounter(1);
    }

    /// <summary>Called when the challenge has ended or was abandoned. A won challenge is replaced by another.</summary>
    public void EndChallenge(TrackingManager.BattleResult result)
    {
        if (currentSkinRecord is { } skin && userData.gunSkinData.TryGetValue(skin.picName, out var skins))
            skins.BattleIndex = null;
        if (GetCurChallenge() is not { } challenge)
            return;
        if (result == TrackingManager.BattleResult.CANCELLED)
        {
            currentSkinRecord = null;
            return;
        }
        ReportChallenge(result);
        if (userData.FirstTimeChallengeMission)
        {
            userData.FirstTimeChallengeMission = false;
            CallFirstChallengeMissionComplete();
        }
        if (result == TrackingManager.BattleResult.WON)
            CreateChallengeMission(challenge.gunid);
    }

    internal void ReportChallenge(TrackingManager.BattleResult result)
    {
        if (GetCurChallenge() is { } challenge)
            trackingManager.OrNull()?.LogFBChallengeModeEndBattle(curChallengeDiffSelect.ToString(), currentSkinRecord?.picName ?? "",
                NameOf(result), GetCurrentChallengeMissionId(challenge.gunid));
    }

    static string NameOf(TrackingManager.BattleResult result) => result switch
    {
        TrackingManager.BattleResult.WON => "Won",
        TrackingManager.BattleResult.CANCELLED => "Cancelled",
        _ => "Lose",
    };
}
