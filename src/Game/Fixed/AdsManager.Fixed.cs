namespace QProject;

public sealed partial class AdsManager
{
    public bool IsChinaMarket() => false;

    /// <summary>Whether the cooldown between two videos of the gift machine has ended.</summary>
    public bool IsDelaySpinTime() => timeSpin >= GetTimeDelaySpin(numOfDelaySpinTime);
}
