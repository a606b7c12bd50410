using Morvane.Engine;

namespace QProject;

/// <summary>The windows around videos, each made when it is first needed.</summary>
public sealed partial class GuiManager
{
    VideoPlayer? _videoPlayer;
    GuiWatchVideo2? _guiWatchVideo2;
    GuiFreeGoldFB? _guiFreeGold;

    public VideoPlayer videoPlayer => Make(ref _videoPlayer, "Prefab/UI/Videos/Player");
    public GuiWatchVideo2 guiWatchVideo2 => Make(ref _guiWatchVideo2, "Prefab/UI/Map/VideoOffer");
    public GuiFreeGoldFB guiFreeGold => Make(ref _guiFreeGold, "Prefab/UI/Gifts/FreeGold");

    /// <summary>The game ends: a video that has come to its end has been watched, any other has not.</summary>
    public void EndVideo() => _videoPlayer.OrNull()?.Leave();
}
