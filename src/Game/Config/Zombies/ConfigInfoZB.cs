namespace QProject;

public sealed class ConfigInfoZB : GConfigDataTable<InfoZBConfig>
{
    protected override void OnDataLoaded() => ForEachRow(info => info.ParseData());

    public InfoZBConfig? GetConfigByKeyFind(string keyFind) => records.Find(info => info.keyFind == keyFind);
}
