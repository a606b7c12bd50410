namespace GFramework;

/// <summary>What a loader needs from a table.</summary>
public interface IConfigDataTable
{
    string GetName();

    void BeginLoadAppend();

    void EndLoadAppend();

    void LoadFromString(string? content);

    void LoadFromAsset(string? asset);

    void LoadFromAssetPath(string? assetPath);

    void Clear();
}
