using Morvane.Engine;

namespace QProject;

/// <summary>The challenge that the player has selected, from its terms to its end.</summary>
public sealed partial class QSystem
{
    public int curChallengeSelect;

    /// <summary>The difficulty at which it is played.</summary>
    public ChallengeDif curChallengeDiffSelect = ChallengeDif.Easy;

    /// <summary>The skin that is fought for. After the battle it waits until the player has seen what came of it.</summary>
    [Runtime] public WeaponSkinRecord? currentSkinRecord;

    public ConfigChallengeModeRecord? GetCurChallenge() => ChallengeTable.GetConfigByID(curChallengeSelect);

    /// <summary>What it adds to the factor on zombies' health.</summary>
    public int GetCurChallengeBiasHealth() => GetCurChallenge() is not { } challenge ? 0 : curChallengeDiffSelect switch
    {
        ChallengeDif.Easy => challenge.healthbias_easy,
        ChallengeDif.Normal => challenge.healthbias_normal,
        ChallengeDif.Hard => challenge.healthbias_hard,
        ChallengeDif.NightMare => challenge.healthbias_nightmare,
        _ => 0,
    };

    /// <summary>Pieces of the skin that it pays.</summary>
    public int GetCurPieceNum(ChallengeDif difficulty) => GetCurChallenge() is not { } challenge ? 0 : difficulty switch
    {
        ChallengeDif.Easy => challenge.reward_easy,
        ChallengeDif.Normal => challenge.reward_normal,
        ChallengeDif.Hard => challenge.reward_hard,
        ChallengeDif.NightMare => challenge.reward_nightmare,
        _ => 0,
    };

    /// <summary>The level that the gun must have, in stars.</summary>
    public int GetDiffStar(ChallengeDif difficulty) => GetCurChallenge() is not { } challenge ? 0 : difficulty switch
    {
        ChallengeDif.Easy => challenge.star_easy,
        ChallengeDif.Normal => challenge.star_normal,
        ChallengeDif.Hard => challenge.star_hard,
        ChallengeDif.NightMare => challenge.star_nightmare,
        _ => 0,
    };

    /// <summary>Begins the selected challenge for a skin. It is fought with the gun's own look.</summary>
    public void StartChallenge(WeaponSkinRecord skin)
    {
        if (userData.gunSkinData.TryGetValue(skin.picName, out var skins))
            skins.BattleIndex = 0;
        currentSkinRecord = skin;
        Choose(MissionType.Challenge);
        TakeOwnedBoosts();
        GuiManager.FindMap()?.startBattleNotification.ShowMe();
        playedChallengeModeCounterPerday++;
        trackingManager.OrNull()?.LogFBChallengeModeStartBattle(curChallengeDiffSelect.ToString(), skin.picName, -1, playedChallengeModeCounterPerday,
            skins?.GetPart(skin.index) ?? 0);
        IncreaseTrackingTotalChallengePlayedCounter(1);
    }

    /// <summary>The battle is over, or was given up. A won challenge gives way to another.</summary>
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
