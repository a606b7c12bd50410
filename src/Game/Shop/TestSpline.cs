using Morvane.Engine;

namespace QProject;

/// <summary>Moves a glint along a path once.</summary>
public sealed class TestSpline : Component
{
    public Spline TestThuNe;
    public Effect ParTest;

    /// <summary>Duration in seconds.</summary>
    public float Duration = 1;

    [Runtime] public bool Play;

    /// <summary>Progress along the path, 0 to 1.</summary>
    [Runtime] public float TempRun;

    public void PlayEF() => (Play, TempRun) = (true, 0);

    public void StopEF()
    {
        Play = false;
        ParTest.Stop();
        ParTest.Clear();
    }

    protected override void OnFrame()
    {
        if (!Play)
            return;
        if (TempRun == 0)
            ParTest.Play();
        TempRun += Clock.Delta / Duration;
        if (TempRun > 1)
        {
            (Play, TempRun) = (false, 0);
            ParTest.Stop();
        }
        else
        {
            ParTest.Transform.Position = TestThuNe.GetPosition(TempRun);
        }
    }
}
