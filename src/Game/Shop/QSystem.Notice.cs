using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The notice line, and the fade above it.</summary>
    public Label? lbNotify;
    public TweenAlpha? tweenAlpha;

    /// <summary>Shows a text for a moment.</summary>
    public void ShowNotify(int idString) => ShowNotice(QUtil.GetString(idString));

    /// <summary>Shows an English text for a moment, translated.</summary>
    public void ShowNotify(string strText) => ShowNotice(QUtil.GetString(strText));

    void ShowNotice(string text)
    {
        if (lbNotify == null || tweenAlpha == null)
            return;
        tweenAlpha.SceneObject.SetActive(true);
        lbNotify.Text = text;
        tweenAlpha.Beneath = true;
        tweenAlpha.ResetToBeginning();
        tweenAlpha.PlayForward();
    }

    /// <summary>The end of the fade.</summary>
    [Message]
    public void NotifyEnd()
    {
        if (tweenAlpha != null)
            tweenAlpha.SceneObject.SetActive(false);
    }

    /// <summary>Sends the guide away from a player who has finished a tutorial.</summary>
    public void ReCheckTutorial()
    {
        var tables = Tables;
        bool isDone = userData.tutorialStep >= tables.configTutorial.GetEndTuto()
            || userData.tutorialStep2 >= tables.configTutorial2.GetEndTuto()
            || userData.tutorialStep3 >= tables.configTutorialSniper.GetEndTuto();
        if (isDone && GuiManager.IsInstanceValid())
            Screens.goNpc.OrNull()?.SetActive(false);
    }
}
