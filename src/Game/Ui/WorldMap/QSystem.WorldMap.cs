using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly PerRun<bool> flame = new(() => false), snow = new(() => true), cloud = new(() => false), scanner = new(() => true);

    /// <summary>
    /// Effects on the world map: flickering fires, falling snow, passing clouds, and a line that scans for missions.
    /// </summary>
    public static bool useMapEffect_Flame { get => flame.Value; set => flame.Value = value; }

    public static bool useMapEffect_Snow { get => snow.Value; set => snow.Value = value; }

    public static bool useMapEffect_Cloud { get => cloud.Value; set => cloud.Value = value; }

    public static bool useMapEffect_Scanner { get => scanner.Value; set => scanner.Value = value; }

    /// <summary>Whether the world map has not been shown in this run.</summary>
    [Runtime] public bool isFirstTimeWorldMap = true;

    /// <summary>
    /// Number of campaign battles lost in a row. After an easier mission was added, it continues from 1. It is saved,
    /// because many players quit after a defeat.
    /// </summary>
    [Runtime] public int countLose;

    /// <summary>Called when the endless mode is unlocked. The map announces it the first time.</summary>
    public void CheckShowPopupNewFeatureEndless()
    {
        if (!userData.FirstTimeShowUnlockEndless)
            return;
        userData.FirstTimeShowUnlockEndless = false;
        isGameResourceChanged = true;
        GuiManager.FindMap()?.AddEndlessIcon();
        AnnounceFeature(NewFeaturePopup.NewFeature.Endless, 0.25f);
    }

    /// <summary>Queues the announcement of a new mode, with a delay in seconds.</summary>
    public static void AnnounceFeature(NewFeaturePopup.NewFeature feature, float delay) => PopupController.Instance?.Push(
        _ => ShowFeature(feature), PopupController.POPUP_NAME.NEWFEATURE,
        PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [feature], delay);

    /// <summary>If the player has bought the lent gun meanwhile, there is no trial to announce.</summary>
    static void ShowFeature(NewFeaturePopup.NewFeature feature)
    {
        if (feature == NewFeaturePopup.NewFeature.GunTrial && instance.userData.MissionTrialId == 0)
            PopupController.Instance?.Pop();
        else
            Screens.Show(Screens.newFeaturePopupController, feature);
    }
}
