namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The answer for an asset that no list names.</summary>
    public const string noFindPath = "_empty_nofind";

    /// <summary>Where all assets lie.</summary>
    public AsbAssetsInfo asbAssetsInfo { get; } = AsbAssetsInfo.Load("asbAssetsInfo");

    /// <summary>Where the texts lie that are taken before all others.</summary>
    public AsbAssetsInfo asb_binaryController { get; } = AsbAssetsInfo.Load("asb_binaryController");

    /// <summary>The resource path of a text, or <see cref="noFindPath"/>.</summary>
    public string GetAsb_binaryController_Path(string assetName) => asb_binaryController.Find(assetName, ".bytes");

    /// <summary>The resource path of an asset, or <see cref="noFindPath"/>. A text is asked for as a string.</summary>
    public string GetAsbAssetPath<T>(string assetName) =>
        asbAssetsInfo.Find(assetName, typeof(T) == typeof(string) ? ".bytes" : "");
}
