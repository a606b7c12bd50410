using Morvane.Engine;

namespace QProject;

/// <summary>The daily gift, as the registry of screens knows it. It also keeps the real date and time, by which days are counted.</summary>
public sealed partial class DailyBonusGuiController : GuiController<DailyBonusGui>
{
    /// <summary>A real time has been received in this run.</summary>
    [Runtime] public bool IsConnectingSV { get; set; }

    /// <summary>The real time as last received; the earliest date of all until one arrives.</summary>
    [Runtime] public DateTime RealDateTime { get; set; }

    /// <summary>The day of the real time, as the game counts days.</summary>
    [Runtime] public int DayGetRealTime { get; set; }

    /// <summary>Whole seconds since the start of the program at which it was received.</summary>
    [Runtime] public int TimeCheckServerTime { get; set; }

    public override SceneObject? Init()
    {
        var made = base.Init();
        Screen?.Init();
        made?.SetActive(false);
        return made;
    }

    public override void Show(params object[] args)
    {
        Screen?.ShowMe(RealDateTime);
        ProcessGetGoldFacebook();
    }

    public override void Hide(params object[] args) => Screen.OrNull()?.HideMe();

    public override void Reset(params object[] args) => (IsConnectingSV, DayGetRealTime) = (false, 0);

    /// <summary>A new day brings new gold for invitations.</summary>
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
