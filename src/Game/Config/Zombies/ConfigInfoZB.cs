namespace QProject;

/// <summary>Texts about the kinds of zombies in the preview.</summary>
public sealed class ConfigInfoZB : GConfigDataTable<InfoZBConfig>
{
    protected override void OnDataLoaded() => ForEachRow(info => info.ParseData());

    public InfoZBConfig? GetConfigByKeyFind(string keyFind) => records.Find(info => info.keyFind == keyFind);
}
