namespace QProject;

public sealed partial class AdsManager
{
    public int _amountOfDay => Record.intersAmountOfDay;

    public int _amountOfSession => amountOfSession;

    public bool IsChinaMarket() => false;

    /// <summary>Whether the cooldown between two videos of the gift machine has ended.</summary>
    public bool IsDelaySpinTime() => timeSpin >= GetTimeDelaySpin(numOfDelaySpinTime);
}
