using Morvane.Engine;

namespace QProject;

/// <summary>A stat of a gun: a bar with its value, and the gain at the next level.</summary>
public sealed class CtrProgressItemShop : Component
{
    const float GrowSeconds = 0.25f;

    public Bar bar;
    public TextChangeEffect numAdd;

    Tween? growTween;

    /// <param name="baseShit">Value at this level.</param>
    /// <param name="addShit">Gain at the next level.</param>
    /// <param name="addShit2">The rest of the full bar.</param>
    /// <param name="levelOutConfig">Number of levels above the last one in the table. Each adds 1 to the gain.</param>
    /// <param name="gainText">The gain as text, if it differs from the bar's.</param>
    public void SetValue(int baseShit, int addShit, int addShit2, int levelOutConfig, string? gainText = null)
    {
        float total = Math.Max(1, baseShit + addShit + addShit2);
        int gain = addShit + Math.Max(0, levelOutConfig);
        bar.Gain = gain / total;
        numAdd.text = gainText ?? (gain == 0 ? "" : $"+{gain}%");
        growTween?.Kill();
        growTween = Tween.Value(bar.Value, baseShit / total, GrowSeconds, value => bar.Value = value).EndWith(bar);
    }
}
