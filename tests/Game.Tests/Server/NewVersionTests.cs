using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Server;

public class NewVersionTests : PlayTest
{
    /// <summary>Without a download page, a forced update message would lock the player out of the game.</summary>
    [Theory]
    [InlineData("https://store.example/morvane", true), InlineData("", false)]
    public void A_new_version_is_announced_if_it_can_be_downloaded_and_after_open_messages(string page, bool isAnnounced)
    {
        using var store = new EnvironmentSetting("MORVANE_STORE_PAGE", page);
        int closeFrame = 0;
        PlayOnMap(2500,
            () => Do(() =>
            {
                QMessageBox.instance.ShowNotice("Well done");
                Game.CheckNewVersion(int.MaxValue, isForced: true);
            }),
            () => Do(() => Assert.Equal("Well done", QMessageBox.instance.Caption)),
            () => Click("OK/Ok"),
            () => Do(() => closeFrame = Clock.Frame),
            () => Clock.Frame > closeFrame + 30,
            () => Do(() => Assert.Equal(isAnnounced, QMessageBox.instance.isMessageBoxShowing)));
    }
}
