using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    const int NotListed = -1;

    /// <summary>Whether the sprite of a skin is part of the game.</summary>
    public bool IsSkinInCache(string spriteName) => Atlas.FindContaining(spriteName) != null;

    /// <summary>
    /// Requests the sprite of a skin or glove that is not part of the game. No server is connected, so
    /// <paramref name="failCallback"/> is called at the end of the frame.
    /// </summary>
    public void RequestDownloadSkinFromCDN(string spriteName, Action successCallback, Action<int>? failCallback, bool silentDownload) =>
        StartRoutine(DownloadSkin(failCallback));

    static IEnumerator<Wait> DownloadSkin(Action<int>? failCallback)
    {
        yield return Wait.FrameEnd;
        failCallback?.Invoke(NotListed);
    }
}
