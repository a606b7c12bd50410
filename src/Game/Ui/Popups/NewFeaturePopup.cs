using Morvane.Engine;

namespace QProject;

/// <summary>Tells of a mode that has just opened, and leads there.</summary>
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
    bool isOpen, isLeading;

    public void Show(NewFeature feature)
    {
        (newfeature, isOpen, isLeading) = (feature, true, false);
        bool isTrial = feature == NewFeature.GunTrial;
        Tittle.Text = QUtil.GetString(isTrial ? 5429 : 5430);
        int first = isTrial ? 5423 : 5426;
        Des.Text = string.Join("\n\n", QUtil.GetString(first), QUtil.GetString(first + 1), QUtil.GetString(first + 2));
        Banner.SpriteName = feature.ToString();
        goContent.SetActive(true);
        Grow(forward: true);
    }

    void Grow(bool forward)
    {
        tweenScale.Duration = GrowSeconds;
        if (forward)
            tweenScale.PlayForward();
        else
            tweenScale.PlayBackward();
        tweenScale.ResetToBeginning();
    }

    [Message]
    void Go()
    {
        isLeading = true;
        Hide();
    }

    [Message]
    void Hide()
    {
        if (!isOpen)
            return;
        isOpen = false;
        Grow(forward: false);
        StartRoutine(HideMe());
    }

    IEnumerator<Wait> HideMe()
    {
        yield return Wait.Seconds(GrowSeconds);
        goContent.SetActive(false);
        PopupController.Instance?.Pop();
        if (!isLeading || GuiManager.FindMap() is not { } map)
            yield break;
        if (newfeature == NewFeature.Endless)
            map.GotoEndlessMission();
        else if (QSystem.instance.userData.MissionTrialId != 0)
            map.GotoGunTrialMission();
    }
}
