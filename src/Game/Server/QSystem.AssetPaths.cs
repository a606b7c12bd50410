namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The result for an asset that is in no list.</summary>
    public const string noFindPath = "_empty_nofind";

    /// <summary>The folders of all assets.</summary>
    public AsbAssetsInfo asbAssetsInfo { get; } = AsbAssetsInfo.Load("asbAssetsInfo");

    /// <summary>The folders of texts that take precedence over all others.</summary>
    public AsbAssetsInfo asb_binaryController { get; } = AsbAssetsInfo.Load("asb_binaryController");

    /// <summary>Returns the resource path of a text, or <see cref="noFindPath"/>.</summary>
    public string GetAsb_binaryController_Path(string assetName) => asb_binaryController.Find(assetName, ".bytes");

    /// <summary>
    /// Returns the resource path of an asset, or <see cref="noFindPath"/>. For a text, <typeparamref name="T"/> is string.
    /// </summary>
    public string GetAsbAssetPath<T>(string assetName) =>
        asbAssetsInfo.Find(assetName, typeof(T) == typeof(string) ? ".bytes" : "");
}
