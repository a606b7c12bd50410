using Morvane.Engine;

namespace QProject;

/// <summary>
/// The kinds of reminders that the game may send. The back button discards the changes, the other one keeps them.
/// </summary>
public sealed class NotificationGuiEvent : Component
{
    readonly record struct Kinds(bool Daily, bool DailyQuest, bool Event, bool GunRepaired, bool PromoPack);

    public TagButton spDaily, spDailyQuest, spEvent, spGunRepaired, spPromoPack;

    Kinds saved;

    static Kinds Current
    {
        get => new(Record.isNotifyDaily, Record.isNotifyDailyQuest, Record.isNotifyEvent, Record.isNotifyGunRepaired, Record.isNotifyPromoPack);
        set => (Record.isNotifyDaily, Record.isNotifyDailyQuest, Record.isNotifyEvent, Record.isNotifyGunRepaired, Record.isNotifyPromoPack) = value;
    }

    public void Show()
    {
        saved = Current;
        ShowSwitches();
    }

    void ShowSwitches()
    {
        OptionController.ShowSwitch(spDaily, Record.isNotifyDaily);
        OptionController.ShowSwitch(spDailyQuest, Record.isNotifyDailyQuest);
        OptionController.ShowSwitch(spEvent, Record.isNotifyEvent);
        OptionController.ShowSwitch(spGunRepaired, Record.isNotifyGunRepaired);
        OptionController.ShowSwitch(spPromoPack, Record.isNotifyPromoPack);
    }

    void Toggle(ref bool kind)
    {
        kind = !kind;
        ShowSwitches();
    }

    [Message] public void NotifyDailyClick() => Toggle(ref Record.isNotifyDaily);

    [Message] public void NotifyDailyQuestClick() => Toggle(ref Record.isNotifyDailyQuest);

    [Message] public void NotifyEventClick() => Toggle(ref Record.isNotifyEvent);

    [Message] public void NotifyGunRepairedClick() => Toggle(ref Record.isNotifyGunRepaired);

    [Message] public void NotifyPromoPackClick() => Toggle(ref Record.isNotifyPromoPack);

    [Message]
    public void Back()
    {
        Current = saved;
        SceneObject.SetActive(false);
    }

    [Message] public void Save() => SceneObject.SetActive(false);
}
