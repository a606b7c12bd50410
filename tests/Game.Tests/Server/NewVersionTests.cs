using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Server;

public class NewVersionTests : PlayedGame
{
    /// <summary>Without a download page, a forced update message would lock the player out of the game.</summary>
    [Theory]
    [InlineData("https://store.example/morvane", true), InlineData("", false)]
    public void A_new_version_is_announced_if_it_can_be_downloaded_and_after_open_messages(string page, bool isTold)
    {
        using var store = new Setting("MORVANE_STORE_PAGE", page);
        int closed = 0;
        PlayOnMap(2500,
            () => Do(() =>
            {
                QMessageBox.instance.ShowNotice("Well done");
                Game.CheckNewVersion(int.MaxValue, isForced: true);
            }),
            () => Do(() => Assert.Equal("Well done", QMessageBox.instance.Caption)),
            () => Click("OK/Ok"),
            () => Do(() => closed = Clock.Frame),
            () => Clock.Frame > closed + 30,
            () => Do(() => Assert.Equal(isTold, QMessageBox.instance.isMessageBoxShowing)));
    }
}
