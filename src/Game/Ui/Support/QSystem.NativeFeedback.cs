namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Adds the feedback dialog to the queue.</summary>
    public void OpenNativeFeedback() => PopupController.Instance?.Push(static _ => Screens.guiFeedback.ShowFeedbackPopup(),
        PopupController.POPUP_NAME.GAMEFEEDBACK, PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
}
