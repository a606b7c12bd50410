using Morvane.Engine;

namespace QProject;

// Events for screens: the displayed data has changed, and has to be read from the record again. They have no arguments.
public sealed partial class QSystem
{
    public event Action? QuestComplete;
    public event Action? UnlockDailyQuest;
    public event Action? ResetDailyQuest;
    public event Action? ResetEventQuest;
    public event Action? NewFriendNotifications;
    public event Action? AchievementComplete;
    public event Action? FirstEndlessMission;
    public event Action? FirstChallengeMission;
    public event Action? CheckPromoNotification;
    public event Action? DoneToLoadGameData;
    public event Action? CurrSkullChange;
    public event Action? idGunSaleChange;
    public event Action? idBoostSaleChange;
    /// <summary>Raised when the missions on the map were replaced.</summary>
    public event Action? DicMissionChange;
    public event Action? InventoryBoostItemChange;
    public event Action? EquipedItemsChange;
    public event Action? InventoryChange;
    public event Action? ArmorItemChange;
    public event Action? AmmoChange;
    public event Action? GamemoneyChange;
    /// <summary>Raised when cash was added without the rising label.</summary>
    public event Action? GamemoneyChangeInvi;
    public event Action? PaymoneyChange;
    public event Action? PaymoneyChangeInvi;
    public event Action? SkinPartChange;
    public event Action? LazyEventTokensChange;
    /// <summary>Raised when the tickets or tokens of the crossbow trial have changed.</summary>
    public event Action? MiniEventsChange;
    public event Action? LevelChange;
    public event Action? XPChange;
    public event Action? GrenadesCountChange;
    public event Action? AidKitCountChange;
    public event Action? OnZombieQualityChanged;
    /// <summary>Raised when grenades, aid kits or boosts have changed, and the player should see it.</summary>
    public event Action? BoostItemChange;

    public void CallQuestComplete() => Raise(QuestComplete);
    public void CallUnlockDailyQuest() => Raise(UnlockDailyQuest);
    public void CallResetDailyQuest() => Raise(ResetDailyQuest);
    public void CallResetEventQuest() => Raise(ResetEventQuest);
    public void CallNewFriendNotifications() => Raise(NewFriendNotifications);
    public void CallAchievementComplete() => Raise(AchievementComplete);
    public void CallFirstEndlessMissionComplete() => Raise(FirstEndlessMission);
    public void CallFirstChallengeMissionComplete() => Raise(FirstChallengeMission);
    public void CallCheckPromoNotification() => Raise(CheckPromoNotification);
    public void CallDoneToLoadGameData() => Raise(DoneToLoadGameData);
    public void CallInventoryBoostItemChange() => Raise(InventoryBoostItemChange);
    public void CallLazyEventTokensChange() => Raise(LazyEventTokensChange);

    /// <summary>
    /// Calls all handlers. A screen that fails must not stop the operation that has
    /// raised the event, nor the other handlers.
    /// </summary>
    static void Raise(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Error($"{handler.Method.DeclaringType?.Name}.{handler.Method.Name}: {error}");
            }
    }
}
