namespace QProject;

/// <summary>Bands of ranks in rising order.</summary>
public sealed class ConfigMoneyHeadShot : GConfigDataTable<ConfigMoneyHeadShotRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigMoneyHeadShotRecord.ID));

    /// <summary>The cash that a head shot pays at a rank.</summary>
    public byte GetGoldAtCombo(int rank) => records.FindLast(band => band.fromRank <= rank)?.gold ?? 1;
}
