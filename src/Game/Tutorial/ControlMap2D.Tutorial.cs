namespace QProject;

// Adds the tutorial's hints to points of the map, because these are created at run time.
public sealed partial class ControlMap2D
{
    static readonly int[] shopHints = [12, 40];
    const int MissionHint = 21, GiftMachineHint = 24;

    /// <summary>Whether the first mission already has its hint.</summary>
    bool addAutoNodeTuto;

    static void AddHints(ControlPointMap2D point)
    {
        if (point.funcName == nameof(Shop))
            foreach (int hint in shopHints)
                TutorialNode.AddTo(point.SceneObject, hint);
        else if (point.funcName == nameof(TimingGift))
            TutorialNode.AddTo(point.SceneObject, GiftMachineHint);
    }

    void AddMissionHint(ControlPointMap2D mission, BattleConfig battle)
    {
        if (addAutoNodeTuto || battle.bossID != 0)
            return;
        addAutoNodeTuto = true;
        TutorialNode.AddTo(mission.SceneObject, MissionHint);
    }
}
