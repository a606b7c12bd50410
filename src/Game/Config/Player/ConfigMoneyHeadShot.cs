namespace QProject;

/// <summary>Rewards for headshots, sorted by rank.</summary>
public sealed class ConfigMoneyHeadShot : GConfigDataTable<ConfigMoneyHeadShotRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigMoneyHeadShotRecord.ID));

    /// <summary>Returns the cash for a headshot at a rank.</summary>
    public byte GetGoldAtCombo(int rank) => records.FindLast(row => row.fromRank <= rank)?.gold ?? 1;
}
