namespace QProject;

// The digits of a stopwatch.
public sealed partial class QSystem
{
    public string ParseMinute(float second) => TwoDigits(second / 60);

    public string ParseSecond(float second) => TwoDigits(second % 60);

    public string ParseMilisecond(float second) => TwoDigits(second % 1 * 100);

    static string TwoDigits(float number) => (number < 10 ? "0" : "") + SavedText.Format((int)number);
}
