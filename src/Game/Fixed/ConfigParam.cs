namespace QProject;

public sealed class ConfigParam : GConfigDataTable<Param>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(Param.paramId));

    /// <summary>Returns 0 for an unknown number.</summary>
    public float GetValue(int paramId) => FindRecordByIndex(nameof(Param.paramId), paramId)?.value ?? 0;
}
