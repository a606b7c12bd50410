using Morvane.Engine;

namespace QProject;

// What the battle screen shows of the current gun: crosshair, scope, picture, heat.
public sealed partial class MainUIEvent
{
    const int DepthAboveScope = 1, DepthBelowScope = -1;

    /// <summary>Distance in interface units by which the crosshair opens per unit of the gun's spread.</summary>
    const float UnitsPerSpread = 5;

    public TargetPanel? targetPanel;

    /// <summary>Replaces the crosshair for the auto-aim gun.</summary>
    public SceneObject? TargetAutoAim;

    public SceneObject? btnChangeGun;

    /// <summary>Picture of the current gun.</summary>
    public Sprite? gunPicIngame;
    public OverHeatUIControl? overHeat;

    /// <summary>The scope.</summary>
    public SceneObject? sniperZoom;

    /// <summary>Objects that are hidden while the scope is open.</summary>
    public SceneObject[] lsHideForSniperZoom = [];

    /// <summary>The zoom, from 0 to 1.</summary>
    public ProgressBar? sendSlider;

    /// <summary>The scale beside the zoom.</summary>
    public ZoomSlider? zoomSlider;

    /// <summary>The fire button, which stays in front of the scope.</summary>
    public Widget? btnFireBG;

    public void SetZoomValue(float value) => sendSlider.OrNull()?.Value = value;

    /// <summary>Sets the range of the raycasts for shots, in metres.</summary>
    public void UpdateLenghtTest(int length) => lenghtTest = length;

    /// <summary>Called when the player has switched guns. Updates the crosshair.</summary>
    public void UpdateGunType()
    {
        gunConfigCur = Gun?.gunConfig ?? Game.GetDefaultGun();
        if (gunConfigCur is not { } row || targetPanel == null)
            return;
        bool isAutoAim = (GunType)row.gunType == GunType.AutoAim;
        TargetAutoAim.OrNull()?.SetActiveWithChildren(isAutoAim);
        if (isAutoAim)
        {
            targetPanel.DisableAll();
        }
        else
        {
            targetPanel.SetTypeTarget(row);
            VisibleAllTarget();
        }
    }

    /// <summary>Updates the crosshair to the spread of the gun.</summary>
    public void UpdateTaget()
    {
        if (Game.curSceneID == SceneID.Map || Gun is not { } gun)
            return;
        if (float.IsNaN(gun.curRadius))
            Log.Error($"Wrong calculation !!! {gun.curAccuracy} : {gun.minAccuracy} : {gun.maxAccuracy} : {gun.curRadius}");
        else
            targetPanel.OrNull()?.UpdateAccuracy(gun.curRadius * UnitsPerSpread);
    }

    public void UpdatePicGun(int idGun)
    {
        if (Tables.configItem.GetConfigByID(idGun) is not { } gun)
            return;
        if (gunPicIngame != null)
        {
            gunPicIngame.SpriteName = gun.picName;
            QUtil.CheckAtlatHaveSprite(gunPicIngame);
        }
        overHeat.OrNull()?.RefreshInGame(idGun);
    }

    public void ShowTargetPanel(float delay) => StartRoutine(ShowPanelAfter(delay, visible: true));

    public void HideTargetPanel(float delay) => StartRoutine(ShowPanelAfter(delay, visible: false));

    IEnumerator<Wait> ShowPanelAfter(float delaySeconds, bool visible)
    {
        if (delaySeconds > 0)
            yield return Wait.Seconds(delaySeconds);
        if (visible)
        {
            UpdateGunType();
            UpdateTaget();
        }
        else
        {
            targetPanel.OrNull()?.DisableAll();
            TargetAutoAim.OrNull()?.SetActiveWithChildren(false);
        }
        Gun?.directionLineForCrossbow.OrNull()?.SetActive(visible && Gun.gunID == (int)GunInfos.GUNID.Crossbow_001 && !CutSceneManager.isPlayingCutScene);
    }

    public void ShowZoomSniperUI(bool isShow)
    {
        foreach (var hidden in lsHideForSniperZoom)
            hidden.SetActive(!isShow);
        sniperZoom.OrNull()?.SetActiveWithChildren(isShow);
        btnFireBG.OrNull()?.Depth = isShow ? DepthAboveScope : DepthBelowScope;
        zoomSlider.OrNull()?.SceneObject.SetActive(isShow);
        zoomSlider.OrNull()?.Zoom(isShow);
        btnChangeGun.OrNull()?.SetActive(!isShow && HasSecondGun && !IsInChinaTown);
    }
}
