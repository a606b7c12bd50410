namespace Morvane.Monkey;

/// <summary>How often an object was clicked, and how often that had an effect.</summary>
sealed class ClickStatistics
{
    public int Clicks, Effects;
}
