using Morvane.Engine;

namespace QProject;

// The windows for videos. Each is created when it is first needed.
public sealed partial class GuiManager
{
    VideoPlayer? _videoPlayer;
    GuiWatchVideo2? _guiWatchVideo2;
    GuiFreeGoldFB? _guiFreeGold;

    public VideoPlayer videoPlayer => GetOrCreate(ref _videoPlayer, "Prefab/UI/Videos/Player");
    public GuiWatchVideo2 guiWatchVideo2 => GetOrCreate(ref _guiWatchVideo2, "Prefab/UI/Map/VideoOffer");
    public GuiFreeGoldFB guiFreeGold => GetOrCreate(ref _guiFreeGold, "Prefab/UI/Gifts/FreeGold");

    /// <summary>Called when the game closes. The current video counts as watched only if it has reached its end.</summary>
    public void EndVideo() => _videoPlayer.OrNull()?.Leave();
}
