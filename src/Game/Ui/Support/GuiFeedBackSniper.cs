using Morvane.Engine;

namespace QProject;

/// <summary>Asks once, after the last sniper mission, how the player liked these missions.</summary>
public sealed class GuiFeedBackSniper : Component
{
    public SceneObject BaseDialog;
    public InputField txtInput;
    public List<QuestionSniper> question = [];

    public static bool IsShowFeedBackSniper() => !Record.isFeedBackSniper;

    /// <summary>Adds the survey to the queue of dialogs.</summary>
    public void Show() => PopupController.Instance?.Push(_ => Open(), PopupController.POPUP_NAME.FEEDBACKSNIPER,
        PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);

    internal void Open()
    {
        BaseDialog.SetActive(true);
        txtInput.Placeholder = QUtil.GetString(TextId.EnterFeedback);
        foreach (var row in question)
            row.Clear();
    }

    [Message]
    public void OnBtnSubmit()
    {
        Game.trackingManager.OrNull()?.LogFBSurveySniper([.. question.Select(static row => row.score)], txtInput.Text);
        Hide();
    }

    [Message] public void OnBtnNo() => Hide();

    /// <summary>
    /// Closes the survey, and removes the marker of the sniper missions. The survey is not shown again, even if the player
    /// has not answered it.
    /// </summary>
    public void Hide()
    {
        BaseDialog.SetActive(false);
        PopupController.Instance?.Pop();
        Record.isFeedBackSniper = true;
        Game.isGameResourceChanged = true;
        GuiManager.FindMap()?.RemoveSniperIcon();
    }
}
