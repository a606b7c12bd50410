namespace QProject;

/// <summary>The challenge that the player has selected.</summary>
public sealed partial class QSystem
{
    /// <summary>The difficulty at which it is played.</summary>
    public ChallengeDif curChallengeDiffSelect = ChallengeDif.Easy;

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
}
