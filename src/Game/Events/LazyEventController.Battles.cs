namespace QProject;

/// <summary>What the live event changes in battles.</summary>
public sealed partial class LazyEventController
{
    /// <summary>The waves of the boss challenge.</summary>
    public ConfigMission? configMissionFrankenstein;

    /// <summary>Where things stand that the event wants to be shot.</summary>
    public ConfigEnvironmentPosition? configEventObjectPos;

    /// <summary>The factor on the health of the boss challenge's zombies.</summary>
    public float GetZombieBiasHealthBattleFrankenstein() => 1;

    public bool HaveQuestShotEventObject() => false;
}
