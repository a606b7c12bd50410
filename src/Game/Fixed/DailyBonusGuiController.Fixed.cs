using Morvane.Engine;

namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class DailyBonusGuiController
{
    public DailyBonusGui? GetDailyBonusGui() => Screen.OrNull();
}
