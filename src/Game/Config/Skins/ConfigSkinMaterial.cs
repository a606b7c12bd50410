namespace QProject;

/// <summary>The surfaces of guns and gloves with a skin.</summary>
public sealed class ConfigSkinMaterial : GConfigDataTable<SkinMaterialRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(SkinMaterialRecord.colours));

    /// <summary>
    /// Returns the material with a colour texture. One that is not in the table,
    /// such as a glove's, changes only the colours.
    /// </summary>
    public SkinMaterialRecord GetMaterial(string colours) =>
        FindRecordByIndex(nameof(SkinMaterialRecord.colours), colours) ?? new SkinMaterialRecord { colours = colours, glow = "", gloss = 1 };
}
