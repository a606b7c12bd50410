using Morvane.Engine;

namespace QProject;

// Crossbow trials with targets instead of waves. The trial ends with the last target, and is won if any was hit.
public sealed partial class Gameplay
{
    /// <summary>Maximum seconds until the next target while none is visible.</summary>
    const float MaxTargetPause = 2;

    [Runtime] public List<TargetObject> targetObjects = [];

    void CreateTargets(ConfigCrossbowMission trial)
    {
        targetObjects.Clear();
        var parent = new SceneObject("Target");
        foreach (var row in trial.GetRecordsByMission(currBattle!.missionID))
        {
            string name = Tables.configCrossbowObject.GetRecordsById(row.ObjectId)?.ObjectName ?? "";
            if (Resources.Template("Prefab/Item/" + name)?.Create(parent.Transform).GetComponent<TargetObject>() is not { } target)
                continue;
            target.SetUp(row);
            targetObjects.Add(target);
        }
        if (targetObjects.Count == 0)
            throw new InvalidDataException($"Battle {currMission.battleInfoID} has no targets");
    }

    void CallActiveObjectImmediately()
    {
        foreach (var target in targetObjects)
            if (target is { startfrom: 0, status: TargetObject.ObjectState.InActive })
                target.Active();
    }

    void UpdateSpawnTargetObject()
    {
        foreach (var target in targetObjects)
            if (target.status == TargetObject.ObjectState.InActive && (target.startfrom -= Clock.Delta) <= 0)
                target.Active();
    }

    /// <summary>
    /// Called when a target has gone. Shortens the wait for the next one if none is
    /// visible, and ends the trial after the last.
    /// </summary>
    public void CheckSpawnNextObject()
    {
        if (HasEnded || HaveActiveObject())
            return;
        var waiting = targetObjects.FindAll(static target => target.status == TargetObject.ObjectState.InActive);
        if (waiting.Count == 0)
        {
            Game.IsWin = TargetObject.destroyobject.Count > 0;
            if (Game.IsWin)
                Win();
            else
                Lose();
            return;
        }
        float skippedSeconds = waiting.Min(static target => target.startfrom) - MaxTargetPause;
        if (skippedSeconds > 0)
            foreach (var target in waiting)
                target.startfrom -= skippedSeconds;
    }

    public bool HaveActiveObject() =>
        targetObjects.Exists(static target => target.status is TargetObject.ObjectState.Appear or TargetObject.ObjectState.Active);

    /// <summary>Called when the player has no arrows left and does not want more.</summary>
    public void DisableAllObject()
    {
        foreach (var target in targetObjects)
            target.ForceHide();
    }
}
