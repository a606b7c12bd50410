using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

public class MessageBoxTests : GameTest
{
    [Fact]
    public void Warnings_about_a_loss_highlight_the_cancel_button()
    {
        int confirmations = 0;
        var box = QMessageBox.instance;
        box.ConfirmLoss("Confirm", "Everything will be gone.", () => confirmations++);
        var buttons = box.GetComponentsInChildren<TagButton>();
        Assert.Equal(["No"], buttons.Where(button => button.Kind == ButtonKind.Go).Select(button => button.SceneObject.Name));
        Assert.Equal(ButtonKind.Danger, buttons.Single(button => button.SceneObject.Name == "Yes").Kind);
        PointerEvents.Click(buttons.Single(button => button.Kind == ButtonKind.Go).SceneObject);
        Assert.Equal((0, false), (confirmations, box.isMessageBoxShowing));
    }

    /// <summary>
    /// The title's font displays all letters as capitals, so the text itself must not be converted.
    /// This also keeps the dot of the Turkish i.
    /// </summary>
    [Fact]
    public void Titles_are_not_converted_to_capitals()
    {
        QMessageBox.instance.Show(QMessageType.OKBtnOnly, "Bildirim", "", null, null);
        Assert.Equal("Bildirim", QMessageBox.instance.txtTitle.Text);
    }
}
