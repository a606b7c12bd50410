namespace QProject;

public sealed class ConfigSkinMaterial : GConfigDataTable<SkinMaterialRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(SkinMaterialRecord.colours));

    /// <summary>A picture that the table does not know, such as that of a glove, changes the colours alone.</summary>
    public SkinMaterialRecord GetMaterial(string colours) =>
        FindRecordByIndex(nameof(SkinMaterialRecord.colours), colours) ?? new SkinMaterialRecord { colours = colours, glow = "", gloss = 1 };
}
