using Morvane.Engine;

namespace QProject;

/// <summary>Announces a mode that has just been unlocked, and offers to open it.</summary>
public sealed class NewFeaturePopup : Component
{
    public enum NewFeature { GunTrial = 0, Endless = 1 }

    const float GrowSeconds = 0.25f;

    public SceneObject goContent;
    public Tag Tittle;
    public Label Des;
    public Sprite Banner;
    public TweenScale tweenScale;

    NewFeature newfeature;
    bool isHide = true;

    // Whether the player has chosen to open the mode
    bool willopenendless, willopenguntrial;

    public void Show(NewFeature feature)
    {
        (newfeature, isHide, willopenendless, willopenguntrial) = (feature, false, false, false);
        bool isTrial = feature == NewFeature.GunTrial;
        Tittle.Text = QUtil.GetString(isTrial ? TextId.GunTrialTitle : TextId.EndlessModeTitle);
        // Three paragraphs with consecutive text ids
        int first = isTrial ? TextId.GunTrialDescription : TextId.EndlessModeDescription;
        Des.Text = string.Join("\n\n", QUtil.GetString(first), QUtil.GetString(first + 1), QUtil.GetString(first + 2));
        Banner.SpriteName = feature.ToString();
        goContent.SetActive(true);
        EffectShow();
    }

    void EffectShow()
    {
        tweenScale.Duration = GrowSeconds;
        tweenScale.PlayForward();
        tweenScale.ResetToBeginning();
    }

    void EffectHide()
    {
        tweenScale.PlayBackward();
        tweenScale.ResetToBeginning();
    }

    [Message]
    void Go()
    {
        (willopenendless, willopenguntrial) = (newfeature == NewFeature.Endless, newfeature == NewFeature.GunTrial);
        Hide();
    }

    [Message]
    void Hide()
    {
        if (isHide)
            return;
        isHide = true;
        EffectHide();
        StartRoutine(HideMe());
    }

    IEnumerator<Wait> HideMe()
    {
        yield return Wait.Seconds(GrowSeconds);
        goContent.SetActive(false);
        PopupController.Instance?.Pop();
        if (willopenendless)
            GuiManager.FindMap()?.GotoEndlessMission();
        else if (willopenguntrial && Record.MissionTrialId != 0)
            GuiManager.FindMap()?.GotoGunTrialMission();
    }
}
