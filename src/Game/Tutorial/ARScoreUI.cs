using Morvane.Engine;

namespace QProject;

/// <summary>The score of the fight at home, which counts up to its new value, and the combo's factor on it.</summary>
public sealed partial class ARScoreUI : ManualSingletonMono<ARScoreUI>
{
    const int Steps = 10;

    public Label? Multi, Score;

    /// <summary>Pulses while the score counts.</summary>
    public TweenScale? TS_Score;

    [Runtime] public int multi_current = 1, score_current;

    /// <summary>Points that are still to be counted up, and how many each step adds.</summary>
    [Runtime] public int score_append, append_score_per_frame = Steps;

    /// <summary>Number of frames skipped between two steps.</summary>
    public int append_frame = 1;

    /// <summary>Frame of the last step.</summary>
    int append_frameCount;

    /// <summary>Returns the score, including the points that are still to be counted up.</summary>
    public int GetCurrentScore() => score_current + score_append;

    public void SetMulti(int multi)
    {
        multi = Math.Max(1, multi);
        if (multi == multi_current)
            return;
        multi_current = multi;
        Multi.OrNull()?.Text = $"x{multi}";
    }

    /// <summary>Adds points, multiplied by the combo's factor.</summary>
    public void SetAppendScore(int score)
    {
        score_append += score * multi_current;
        append_score_per_frame = Math.Max(1, score_append / Steps);
        StartAppendScore();
    }

    public void StartAppendScore()
    {
        TS_Score.OrNull()?.ResetToBeginning();
        TS_Score.OrNull()?.PlayForward();
    }

    public void StopAppendScore() => TS_Score.OrNull()?.Toggle();

    protected override void OnFrame()
    {
        if (score_append < 1 || Clock.Frame - append_frameCount <= append_frame)
            return;
        append_frameCount = Clock.Frame;
        int step = Math.Min(score_append, append_score_per_frame);
        score_current += step;
        score_append -= step;
        Score.OrNull()?.Text = QUtil.GetStringFormatNum(score_current);
        if (score_append == 0)
            StopAppendScore();
    }
}
