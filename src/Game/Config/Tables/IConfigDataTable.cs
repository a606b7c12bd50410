namespace GFramework;

/// <summary>What a loader needs from a table.</summary>
public interface IConfigDataTable
{
    string GetName();

    /// <summary>Starts a load from several texts, which ends with <see cref="EndLoadAppend"/>.</summary>
    void BeginLoadAppend();

    void EndLoadAppend();

    void LoadFromString(string? content);

    void LoadFromAsset(string? asset);

    void LoadFromAssetPath(string? assetPath);

    void Clear();
}
