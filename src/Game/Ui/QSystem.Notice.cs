using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The label for notices.</summary>
    public Label? lbNotify;

    /// <summary>Fades the label out.</summary>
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
        tweenAlpha.IncludesChildren = true;
        tweenAlpha.ResetToBeginning();
        tweenAlpha.PlayForward();
    }

    /// <summary>Called at the end of the fade.</summary>
    [Message]
    public void NotifyEnd()
    {
        if (tweenAlpha != null)
            tweenAlpha.SceneObject.SetActive(false);
    }
}
