using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    const int NotListed = -1;

    /// <summary>The picture of a skin came with the game.</summary>
    public bool IsSkinInCache(string spriteName) => Atlas.With(spriteName) != null;

    /// <summary>
    /// Asks the content server for the picture of a skin or glove that did not come with the game. The answer comes at the end of
    /// the frame; as long as no server is attached, it is that nobody has such a picture.
    /// </summary>
    public void RequestDownloadSkinFromCDN(string spriteName, Action successCallback, Action<int>? failCallback, bool silentDownload) =>
        StartRoutine(DownloadSkin(failCallback));

    static IEnumerator<Wait> DownloadSkin(Action<int>? failCallback)
    {
        yield return Wait.FrameEnd;
        failCallback?.Invoke(NotListed);
    }
}
