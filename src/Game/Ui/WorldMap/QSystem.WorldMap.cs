using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly PerRun<bool> flame = new(() => false), snow = new(() => true), cloud = new(() => false), scanner = new(() => true);

    /// <summary>What moves on the world map: fires that flicker, flakes that fall, clouds that pass, a line that looks for missions.</summary>
    public static bool useMapEffect_Flame { get => flame.Value; set => flame.Value = value; }

    public static bool useMapEffect_Snow { get => snow.Value; set => snow.Value = value; }

    public static bool useMapEffect_Cloud { get => cloud.Value; set => cloud.Value = value; }

    public static bool useMapEffect_Scanner { get => scanner.Value; set => scanner.Value = value; }

    /// <summary>The world map has not been shown in this run.</summary>
    [Runtime] public bool isFirstTimeWorldMap = true;

    /// <summary>Battles lost since the map last answered them with an easier mission. It outlives a restart: after a defeat many leave.</summary>
    [Runtime] public int countLose;

    /// <summary>The endless mode has been opened: the first time the map tells the player.</summary>
    public void CheckShowPopupNewFeatureEndless()
    {
        if (!userData.FirstTimeShowUnlockEndless)
            return;
        userData.FirstTimeShowUnlockEndless = false;
        isGameResourceChanged = true;
        GuiManager.FindMap()?.AddEndlessIcon();
        AnnounceFeature(NewFeaturePopup.NewFeature.Endless, 0.25f);
    }

    /// <summary>Has the map tell of a new mode when it is free, after so many seconds.</summary>
    public static void AnnounceFeature(NewFeaturePopup.NewFeature feature, float delay) => PopupController.Instance?.Push(
        _ => ShowFeature(feature), PopupController.POPUP_NAME.NEWFEATURE,
        PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [feature], delay);

    /// <summary>Whoever has bought the lent gun meanwhile finds no trial of it on the map.</summary>
    static void ShowFeature(NewFeaturePopup.NewFeature feature)
    {
        if (feature == NewFeaturePopup.NewFeature.GunTrial && instance.userData.MissionTrialId == 0)
            PopupController.Instance?.Pop();
        else
            Screens.Show(Screens.newFeaturePopupController, feature);
    }
}
