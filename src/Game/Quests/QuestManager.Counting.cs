using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Deeds that quests ask for are counted here, from all over the game.</summary>
public sealed partial class QuestManager
{
    static readonly Vector3 besideAim = new(0.63f, -0.1f, 0);

    /// <summary>Nothing counts at the highest rank, and before the first quests were given.</summary>
    static bool IsCounting => !Game.isMaxRank && Record.questMissionData != null;

    public void Counter(QuestType type, int idObject, int counter) => _Counter(type, idObject, counter);

    /// <summary>Adds to every quest that asks for this deed on this object, or on any.</summary>
    public void _Counter(QuestType type, int idObject, int counter)
    {
        if (type is QuestType.ShotOffShield or QuestType.ShotOffHat)
            PayShotOff(type);
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.IsOpen(type) && (quest.idObject == -1 || quest.idObject == idObject))
                Reach(quest, quest.currCounter + (long)counter);
    }

    /// <summary>Raises quests that ask for something in one go.</summary>
    public void CheckProperty(QuestType type, int value)
    {
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.IsOpen(type) && quest.currCounter < value)
                Reach(quest, value);
    }

    /// <summary>Completes quests that ask for no more than so many of something; each time it is told anew.</summary>
    public void CheckProperty2(QuestType type, int value)
    {
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.questType == type && quest.counterObjective >= value)
                Reach(quest, quest.counterObjective);
    }

    void Reach(QuestData quest, long count)
    {
        quest.currCounter = (int)Math.Min(count, quest.counterObjective);
        if (quest.currCounter == quest.counterObjective)
            Notification(quest.questId);
    }

    /// <summary>Tells the player that a quest is done.</summary>
    public void Notification(int questId)
    {
        if (Table.GetQuest(questId) is { } quest)
            QNofitication.instance.ShowQuest(QUtil.GetString(TextId.RankQuestComplete), quest.Description);
        Game.CallQuestComplete();
    }

    /// <summary>Knocking off a shield or a hat pays, whether or not a quest asks for it.</summary>
    static void PayShotOff(QuestType type)
    {
        if (!Gameplay.IsInstanceValid())
            return;
        var (gold, popup) = type == QuestType.ShotOffShield
            ? (Game.shotOffShieldGold, ePopup.ShotOffShield)
            : (Game.shotOffHatGold, ePopup.ShotOffHat);
        int amount = gold * Battle.GetBiasReward() * Game.CashFactor;
        Screens.shotPopupController.OrNull()?.shotPopup.OrNull()?.CreateShotEffect(popup, Screens.AimPoint + besideAim, amount);
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, value = 0, number = amount });
        ControlResult.comboKillBonus += amount;
    }

    /// <summary>A battle begins: what has to be done within one starts again.</summary>
    public void ResetQuestBattle()
    {
        foreach (var quest in Record.questMissionData?.Values.AsEnumerable() ?? [])
            if (quest.questType == QuestType.HeadshotPerBattle && quest.currCounter < quest.counterObjective)
                quest.currCounter = 0;
    }

    /// <summary>Offers to skip a quest come after some battles with it.</summary>
    public void ProcessOneTimeOffer()
    {
        foreach (var quest in Record.questMissionData?.Values.AsEnumerable() ?? [])
            quest.oneTimeOffer++;
    }
}
