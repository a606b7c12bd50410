using Morvane.Engine;

namespace QProject;

/// <summary>The challenge that the player has selected.</summary>
public sealed partial class QSystem
{
    /// <summary>The difficulty at which it is played.</summary>
    public ChallengeDif curChallengeDiffSelect = ChallengeDif.Easy;

    /// <summary>The skin that is fought for.</summary>
    [Runtime] public WeaponSkinRecord? currentSkinRecord;

    public ConfigChallengeModeRecord? GetCurChallenge() => ConfigManager.instance.configChallengeMode.GetConfigByID(curChallengeSelect);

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
}
