using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Server;

/// <summary>Tests the addresses of content bundles and their download.</summary>
public class DownloadTests : GameTest
{
    static DownloadManager Downloads => DownloadManager.instance;

    [Theory]
    [InlineData("https://files.example/$(Platform)", "EventBundles.qxobj", "https://files.example/Standalones/EventBundles.qxobj")]
    [InlineData("https://files.example/$(Moon)new/", "a b.qxobj", "https://files.example/new/a%20b.qxobj")]
    [InlineData("https://files.example", "https://other.example/x.qxobj", "https://other.example/x.qxobj")]
    [InlineData("", "EventBundles.qxobj", "EventBundles.qxobj")]
    public void Bundle_addresses_are_relative_to_the_configured_root(string root, string file, string address)
    {
        DownloadManager.SetManualUrl(root);
        Assert.Equal(address, Downloads.formatUrl(file));
    }

    [Fact]
    public void A_download_ends_whether_or_not_the_bundle_exists()
    {
        DownloadManager.FinishedDownloads["there.qxobj"] = ["DataEvents"];
        Downloads.StartDownload("there.qxobj");
        Downloads.StartDownload("missing.qxobj", priority: 1);
        Assert.True(Downloads.IsDownloadBundle("there.qxobj"));
        GameLoop.Frame(0.02f);
        Assert.All(["there.qxobj", "missing.qxobj"], static file => Assert.False(Downloads.IsDownloadBundle(file)));
        Assert.Equal((true, false), (Downloads.GetWWW("there.qxobj") != null, Downloads.GetWWW("missing.qxobj") != null));
        Assert.Equal((null, "There is nothing at missing.qxobj"), (Downloads.GetError("there.qxobj"), Downloads.GetError("missing.qxobj")));
    }

    [Theory]
    [InlineData("Textures/Guns/AK 47.png", "Textures/", "Guns_AK_47"), InlineData(".a b/c", "", ".a_b_c")]
    public void A_downloaded_image_is_named_after_its_path(string path, string root, string name) =>
        Assert.Equal(name, CDNController.GetResourceName(path, root));
}
