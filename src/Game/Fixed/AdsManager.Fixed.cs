namespace QProject;

public sealed partial class AdsManager
{
    public bool IsChinaMarket() => false;

    /// <summary>The pause between two videos of the gift machine is over.</summary>
    public bool IsDelaySpinTime() => timeSpin >= GetTimeDelaySpin(numOfDelaySpinTime);
}
