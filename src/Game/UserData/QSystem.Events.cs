using Morvane.Engine;

namespace QProject;

// Screens hear here that something they show has changed, and read the record again. The events carry no arguments.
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
    /// <summary>The missions on the map were replaced.</summary>
    public event Action? DicMissionChange;
    public event Action? InventoryBoostItemChange;
    public event Action? EquipedItemsChange;
    public event Action? InventoryChange;
    public event Action? ArmorItemChange;
    public event Action? AmmoChange;
    public event Action? GamemoneyChange;
    /// <summary>Cash was added without a label.</summary>
    public event Action? GamemoneyChangeInvi;
    public event Action? PaymoneyChange;
    public event Action? PaymoneyChangeInvi;
    public event Action? SkinPartChange;
    public event Action? LazyEventTokensChange;
    /// <summary>Tickets or tokens of the crossbow trial.</summary>
    public event Action? MiniEventsChange;
    public event Action? LevelChange;
    public event Action? XPChange;
    public event Action? GrenadesCountChange;
    public event Action? AidKitCountChange;
    public event Action? OnZombieQualityChanged;
    /// <summary>Grenades, aid kits or boosts changed so that the player should see it.</summary>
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

    /// <summary>A screen that fails must not stop the operation that told it, nor keep the others from hearing.</summary>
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
