namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Lets the player write to the makers when the map is free.</summary>
    public void OpenNativeFeedback() => PopupController.Instance?.Push(static _ => Screens.guiFeedback.ShowFeedbackPopup(),
        PopupController.POPUP_NAME.GAMEFEEDBACK, PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
}
