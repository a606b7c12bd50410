using Morvane.Engine;

namespace QProject;

/// <summary>
/// Crossbow trials with targets instead of waves. The trial ends with the last target, and is won if any was hit.
/// </summary>
public sealed partial class Gameplay
{
    /// <summary>Maximum seconds until the next target while none is visible.</summary>
    const float MaxTargetPause = 2;

    [Runtime] public List<TargetObject> targetObjects = [];

    void MakeTargets(ConfigCrossbowMission trial)
    {
        targetObjects.Clear();
        var all = new SceneObject("Target");
        foreach (var row in trial.GetRecordsByMission(currBattle!.missionID))
        {
            string name = Tables.configCrossbowObject.GetRecordsById(row.ObjectId)?.ObjectName ?? "";
            if (Resources.Template("Prefab/Item/" + name)?.Create(all.Transform).GetComponent<TargetObject>() is not { } board)
                continue;
            board.SetUp(row);
            targetObjects.Add(board);
        }
        if (targetObjects.Count == 0)
            throw new InvalidDataException($"Battle {currMission.battleInfoID} has no targets");
    }

    void CallActiveObjectImmediately()
    {
        foreach (var board in targetObjects)
            if (board is { startfrom: 0, status: TargetObject.ObjectState.InActive })
                board.Active();
    }

    void UpdateSpawnTargetObject()
    {
        foreach (var board in targetObjects)
            if (board.status == TargetObject.ObjectState.InActive && (board.startfrom -= Clock.Delta) <= 0)
                board.Active();
    }

    /// <summary>
    /// Called when a target has gone. Shortens the wait for the next one if none is
    /// visible, and ends the trial after the last.
    /// </summary>
    public void CheckSpawnNextObject()
    {
        if (HasEnded || HaveActiveObject())
            return;
        var waiting = targetObjects.FindAll(static board => board.status == TargetObject.ObjectState.InActive);
        if (waiting.Count == 0)
        {
            Game.IsWin = TargetObject.destroyobject.Count > 0;
            if (Game.IsWin)
                Win();
            else
                Lose();
            return;
        }
        float early = waiting.Min(static board => board.startfrom) - MaxTargetPause;
        if (early > 0)
            foreach (var board in waiting)
                board.startfrom -= early;
    }

    public bool HaveActiveObject() =>
        targetObjects.Exists(static board => board.status is TargetObject.ObjectState.Appear or TargetObject.ObjectState.Active);

    /// <summary>Called when the player has no arrows left and does not want more.</summary>
    public void DisableAllObject()
    {
        foreach (var board in targetObjects)
            board.ForceHide();
    }
}
