using Morvane.Engine;

namespace QProject;

/// <summary>The score of the AR mode.</summary>
public sealed partial class ARScoreUI : ManualSingletonMono<ARScoreUI>
{
    [Runtime] public int score;

    public void SetAppendScore(int append) => score += append;
}
