using Morvane.Engine;

namespace QProject;

/// <summary>What the battle screen shows of the gun in hand: crosshair, scope, picture, heat.</summary>
public sealed partial class MainUIEvent
{
    public TargetPanel? targetPanel;

    /// <summary>How strongly the scope enlarges, 0 to 1, and the label beside it.</summary>
    public ProgressBar? sendSlider;
    public ZoomSlider? zoomSlider;
    public OverHeatUIControl? overHeat;

    /// <summary>The frame of the scope.</summary>
    public SceneObject? scopePanel;

    public void SetZoomValue(float value) => sendSlider.OrNull()?.Value = value;

    /// <summary>How far shots are looked for.</summary>
    public void UpdateLenghtTest(int length) => lenghtTest = length;

    /// <summary>Another gun is in hand.</summary>
    public void UpdateGunType()
    {
        gunConfigCur = Gun?.gunConfig ?? Game.GetDefaultGun();
        VisibleAllTarget();
    }

    /// <summary>The crosshair opens and closes with the aim.</summary>
    public void UpdateTaget() => targetPanel.OrNull()?.UpdateAccuracy((Gun?.curRadius ?? 0) * 5);

    public void UpdatePicGun(int idGun) => overHeat.OrNull()?.RefreshInGame(idGun);

    public void ShowTargetPanel(float delay) => StartRoutine(ShowPanelAfter(delay, true));

    public void HideTargetPanel(float delay) => StartRoutine(ShowPanelAfter(delay, false));

    IEnumerator<Wait> ShowPanelAfter(float delay, bool visible)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        targetPanel.OrNull()?.SceneObject.SetActive(visible);
    }

    public void ShowZoomSniperUI(bool isShow) => scopePanel.OrNull()?.SetActiveWithChildren(isShow);
}
