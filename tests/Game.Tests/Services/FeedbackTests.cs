using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Services;

public class FeedbackTests : PlayTest
{
    [Fact]
    public void Feedback_that_cannot_be_sent_stays_in_the_dialog()
    {
        const string Dialog = "Feedback/Dialog/Box/";
        var form = () => GuiManager.instance.guiFeedback;
        PlayOnMap(2500,
            () => { QSystem.instance.OpenNativeFeedback(); return true; },
            () => Click(Dialog + "Send"),
            () => { Assert.False(QMessageBox.instance.isMessageBoxShowing); form().fbInput.Text = "More teeth"; return true; },
            () => Click(Dialog + "Send"),
            () => Click("OK/Ok"),
            () => { Assert.Equal(("More teeth", true), (form().fbInput.Text, form().BaseDialog.ActiveInHierarchy)); return true; },
            () => Click(Dialog + "Cancel"),
            () => !form().BaseDialog.ActiveSelf);
    }
}
