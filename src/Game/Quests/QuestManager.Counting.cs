using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Counts the player's actions for the rank quests.
public sealed partial class QuestManager
{
    static readonly Vector3 popupOffset = new(0.63f, -0.1f, 0);

    /// <summary>False at the highest rank, and before the player has received the first quests.</summary>
    static bool IsCounting => !Game.isMaxRank && Record.questMissionData != null;

    public void Counter(QuestType type, int idObject, int counter) => _Counter(type, idObject, counter);

    /// <summary>Adds to every quest that requires this action with this object, or with any.</summary>
    public void _Counter(QuestType type, int idObject, int counter)
    {
        if (type is QuestType.ShotOffShield or QuestType.ShotOffHat)
            PayForEquipmentShotOff(type);
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.IsOpen(type) && (quest.idObject == -1 || quest.idObject == idObject))
                SetCounter(quest, quest.currCounter + (long)counter);
    }

    /// <summary>Raises the counters of quests that require a value to be reached at once, not in steps.</summary>
    public void CheckProperty(QuestType type, int value)
    {
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.IsOpen(type) && quest.currCounter < value)
                SetCounter(quest, value);
    }

    /// <summary>
    /// Finishes quests whose limit is at least this value, such as a maximum number of bullets. The player is notified each
    /// time, even if the quest was finished before.
    /// </summary>
    public void CheckProperty2(QuestType type, int value)
    {
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.questType == type && quest.counterObjective >= value)
                SetCounter(quest, quest.counterObjective);
    }

    void SetCounter(QuestData quest, long count)
    {
        quest.currCounter = (int)Math.Min(count, quest.counterObjective);
        if (quest.currCounter == quest.counterObjective)
            Notification(quest.questId);
    }

    /// <summary>Notifies the player that a quest is finished.</summary>
    public void Notification(int questId)
    {
        if (Table.GetQuest(questId) is { } quest)
            QNofitication.instance.ShowQuest(QUtil.GetString(TextId.RankQuestComplete), quest.Description);
        Game.CallQuestComplete();
    }

    /// <summary>Pays for shooting off a shield or a hat, whether or not a quest requires it.</summary>
    static void PayForEquipmentShotOff(QuestType type)
    {
        if (!Gameplay.IsInstanceValid())
            return;
        var (gold, popup) = type == QuestType.ShotOffShield
            ? (Game.shotOffShieldGold, ePopup.ShotOffShield)
            : (Game.shotOffHatGold, ePopup.ShotOffHat);
        int amount = gold * Battle.GetBiasReward() * Game.CashFactor;
        Screens.shotPopupController.OrNull()?.shotPopup.OrNull()?.CreateShotEffect(popup, Screens.AimPoint + popupOffset, amount);
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, value = 0, number = amount });
        ControlResult.comboKillBonus += amount;
    }

    /// <summary>Called when a battle starts. Resets quests that must be finished within one.</summary>
    public void ResetQuestBattle()
    {
        foreach (var quest in Record.questMissionData?.Values.AsEnumerable() ?? [])
            if (quest.questType == QuestType.HeadshotPerBattle && quest.currCounter < quest.counterObjective)
                quest.currCounter = 0;
    }

    /// <summary>Counts a battle for each quest, because skipping is offered after several.</summary>
    public void ProcessOneTimeOffer()
    {
        foreach (var quest in Record.questMissionData?.Values.AsEnumerable() ?? [])
            quest.oneTimeOffer++;
    }
}
