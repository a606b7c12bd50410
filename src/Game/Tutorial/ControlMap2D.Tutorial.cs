namespace QProject;

/// <summary>Points of the map are made while the game runs, and with them the places of their hints.</summary>
public sealed partial class ControlMap2D
{
    static readonly int[] shopHints = [12, 40];
    const int MissionHint = 21, GiftMachineHint = 24;

    /// <summary>The first mission has its hint.</summary>
    bool addAutoNodeTuto;

    static void AddHints(ControlPointMap2D place)
    {
        if (place.funcName == nameof(Shop))
            foreach (int hint in shopHints)
                TutorialNode.AddTo(place.SceneObject, hint);
        else if (place.funcName == nameof(TimingGift))
            TutorialNode.AddTo(place.SceneObject, GiftMachineHint);
    }

    void AddMissionHint(ControlPointMap2D mission, BattleConfig battle)
    {
        if (addAutoNodeTuto || battle.bossID != 0)
            return;
        addAutoNodeTuto = true;
        TutorialNode.AddTo(mission.SceneObject, MissionHint);
    }
}
