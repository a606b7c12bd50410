using Morvane.Engine;

namespace QProject;

/// <summary>One number of a gun: how much of the best it has, and what the next level adds.</summary>
public sealed class CtrProgressItemShop : Component
{
    const float GrowSeconds = 0.25f;

    public Bar bar;
    public TextChangeEffect numAdd;

    Tween? growth;

    /// <param name="baseShit">At this level.</param>
    /// <param name="addShit">What the next one adds.</param>
    /// <param name="addShit2">What all further ones add.</param>
    /// <param name="levelOutConfig">Levels past the last one of the table; each adds one.</param>
    /// <param name="gainText">Says what the next level adds where the bar's own figure does not.</param>
    public void SetValue(int baseShit, int addShit, int addShit2, int levelOutConfig, string? gainText = null)
    {
        float total = Math.Max(1, baseShit + addShit + addShit2);
        int gain = addShit + Math.Max(0, levelOutConfig);
        bar.Gain = gain / total;
        numAdd.text = gainText ?? (gain == 0 ? "" : $"+{gain}%");
        growth?.Kill();
        growth = Tween.Value(bar.Value, baseShit / total, GrowSeconds, value => bar.Value = value).EndWith(bar);
    }
}
