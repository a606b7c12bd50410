using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// The gift machine with all its reels spinning; <c>GiftMachine:milestones</c> shows the rewards for many spins,
/// <c>GiftMachine:daily</c> the contents of the daily gift. Add a language as in <c>GiftMachine:turning-de</c>.
/// </summary>
public sealed class GiftMachine : Exhibit
{
    const int SecondsShown = 6;

    float openedAt;

    static string Kind => Choice.Split('-')[0];

    static bool IsDaily => Kind == "daily";

    static string Language => Choice.Split('-') is [_, var code] ? code : "en";

    public override int Frames => 900;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Screen = IsDaily ? "DailyGift" : "Gifts", Language = Language });
    }

    protected override void OnFrame()
    {
        if (openedAt > 0 || SceneObject.FindFirst<GuiManager>() is not { } screens)
            return;
        if (IsDaily && SceneObject.Find("Daily(Clone)/All/Info/Accept") is { } accept)
        {
            PointerEvents.Click(accept);
        }
        else if (!IsDaily && screens.timingGiftController.controlTimingGift is { } machine)
        {
            (Record.totalSpinCount, Record.curIndexMission) = (27, 3);
            if (Kind == "milestones")
                machine.OnShowSpinInfo();
            else
                for (int reel = 0; reel < machine.curPinItem.Count; reel++)
                    PointerEvents.Click(machine.btnFreeSpin[reel].SceneObject);
        }
        else
        {
            return;
        }
        openedAt = Clock.Time;
    }

    public override void Check() => Expect(openedAt > 0 && Clock.Time > openedAt + SecondsShown);
}
