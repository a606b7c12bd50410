namespace QProject;

/// <summary>Kinds of icons on the world map.</summary>
public sealed class ConfigIconOnMapUI() : GConfigDataTable<IconOnMapUIConfig>("ConfigPointOnMap")
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(IconOnMapUIConfig.iconID));

    public IconOnMapUIConfig? GetConfigByID(byte ID) => FindRecordByIndex(nameof(IconOnMapUIConfig.iconID), ID);

    /// <summary>Returns the first icon of a type; 0 if there is none.</summary>
    public int GetRandomID(string type) => records.Find(icon => icon.type == type)?.iconID ?? 0;

    public int GetRandomIDEasy() => GetRandomID("E");

    public int GetRandomIDMedium() => GetRandomID("M");

    public int GetRandomIDHard() => GetRandomID("H");
}
