using Morvane.Engine;

namespace QProject;

// In the fight at home bonus zombies come out of the planes that are found in the room, one from each.
public sealed partial class Gameplay
{
    /// <summary>
    /// Seconds until a found plane can be used, until the zombie has come out of it, and until the wave
    /// ends if the bonus zombies have got away.
    /// </summary>
    const float PlaneConfirmSeconds = 3, PlaneSpawnSeconds = 3, EscapeSeconds = 4;

    const int EscapeAlertSize = 15;

    /// <summary>Planes that were found and not yet used by a zombie.</summary>
    [Runtime] public List<SceneObject> ARPlanes = [];

    /// <summary>Called when the camera has found a plane.</summary>
    public void AddARPlane(SceneObject plane)
    {
        BattleScreen?.HighlightScanningProgressBar();
        StartRoutine(AddARPlaneDelay(PlaneConfirmSeconds, plane));
    }

    IEnumerator<Wait> AddARPlaneDelay(float delaySeconds, SceneObject plane)
    {
        yield return Wait.Seconds(delaySeconds);
        ARPlanes.Add(plane);
        BattleScreen?.StopDetectPlane();
        BattleScreen?.ResetScanningProgressBar();
    }

    void SpawnFromPlanes()
    {
        while (ARZombieQueue.Count > 0 && ARPlanes.Count > 0)
        {
            var plane = ARPlanes[0];
            StartRoutine(SpawnZombieDelay(PlaneSpawnSeconds, CurrentWave!.zombieList[ARZombieQueue[0]], plane));
            plane.Transform.Find("GroundPortal")?.SceneObject.SetActive(true);
            ARZombieQueue.RemoveAt(0);
            ARPlanes.RemoveAt(0);
        }
        if (BattleScreen is not { detectPlane_Overtime: true } screen)
            return;
        screen.detectPlane_Overtime = false;
        screen.ActiveAlert(AlertSeconds, QUtil.GetString(TextId.BonusZombiesEscaped), EscapeAlertSize, AlertColor, AlertHeight);
        StartRoutine(EndWaveNormalByTime(EscapeSeconds));
    }
}
