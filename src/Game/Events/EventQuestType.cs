namespace QProject;

/// <summary>The player's action that a live event's quest counts.</summary>
public enum EventQuestType
{
    HeadshotEventZombies = 0,
    KillEventZombies = 1,
    Complete2EventQuest = 2,
    Destroy = 3,
    GetGoldInCasino = 4,
    Multikill = 5,
    RemoveHat = 6,
}
