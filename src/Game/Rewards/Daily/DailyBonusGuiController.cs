using Morvane.Engine;

namespace QProject;

/// <summary>Opens and closes the daily gift. Also stores the real date and time, by which days are counted.</summary>
public sealed partial class DailyBonusGuiController : GuiController<DailyBonusGui>
{
    /// <summary>Whether a real time was received since the start of the program.</summary>
    [Runtime] public bool IsConnectingSV { get; set; }

    /// <summary>The real time that was received last; <see cref="DateTime.MinValue"/> until then.</summary>
    [Runtime] public DateTime RealDateTime { get; set; }

    /// <summary>Day number of the real time, as the game counts days.</summary>
    [Runtime] public int DayGetRealTime { get; set; }

    /// <summary>Whole seconds from the start of the program until the time was received.</summary>
    [Runtime] public int TimeCheckServerTime { get; set; }

    public override SceneObject? Init()
    {
        var root = base.Init();
        Screen?.Init();
        root?.SetActive(false);
        return root;
    }

    public override void Show(params object[] args)
    {
        Screen?.ShowMe(RealDateTime);
        ProcessGetGoldFacebook();
    }

    public override void Hide(params object[] args) => Screen.OrNull()?.HideMe();

    public override void Reset(params object[] args) => (IsConnectingSV, DayGetRealTime) = (false, 0);

    /// <summary>Allows the player to earn gold for invitations again on a new day.</summary>
    public void ProcessGetGoldFacebook()
    {
        int day = QUtil.GetNumberOfDayFromMilestoneFMaster(RealDateTime);
        if (day <= 0)
            return;
        if (Game.dayGetFreeFB == 0)
            Game.dayGetFreeFB = day;
        else if (Game.dayGetFreeFB < day)
            (Game.dayGetFreeFB, Game.isReceiveGoldInvited, Game.numPeopleInvited) = (day, false, 0);
    }
}
