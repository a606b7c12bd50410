using Morvane.Engine;

namespace QProject;

public sealed partial class DailyBonusGuiController
{
    public DailyBonusGui? GetDailyBonusGui() => Screen.OrNull();
}
