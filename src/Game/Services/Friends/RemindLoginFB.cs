using Morvane.Engine;

namespace QProject;

/// <summary>
/// A dialog that reminds the player to log in to the social network. None is connected, so the dialog is never shown.
/// </summary>
public sealed partial class RemindLoginFB : Component
{
    public SceneObject _BaseDialog;

    public void Show()
    {
        Game.popupRequestLoginFacebookTimelifeCounter++;
        Game.isGameResourceChanged = true;
        _BaseDialog.SetActive(true);
    }

    [Message]
    public void hide()
    {
        _BaseDialog.SetActive(false);
        PopupController.Instance?.Pop();
    }
}
