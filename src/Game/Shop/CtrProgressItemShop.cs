using Morvane.Engine;

namespace QProject;

/// <summary>A stat of a gun: a bar with its value, and the gain at the next level.</summary>
public sealed partial class CtrProgressItemShop : Component
{
    const float GrowSeconds = 0.25f;

    public Bar bar;
    public TextChangeEffect numAdd;

    Tween? growTween;

    /// <param name="value">Value at this level.</param>
    /// <param name="gain">Gain at the next level.</param>
    /// <param name="rest">The rest of the full bar.</param>
    /// <param name="levelsAboveTable">Number of levels above the last one in the table. Each adds 1 to the gain.</param>
    /// <param name="gainText">The gain as text, if it differs from the bar's.</param>
    public void Show(int value, int gain, int rest, int levelsAboveTable, string? gainText = null)
    {
        float total = Math.Max(1, value + gain + rest);
        int totalGain = gain + Math.Max(0, levelsAboveTable);
        bar.Gain = totalGain / total;
        numAdd.text = gainText ?? (totalGain == 0 ? "" : $"+{totalGain}%");
        growTween?.Kill();
        growTween = Tween.Value(bar.Value, value / total, GrowSeconds, current => bar.Value = current).EndWith(bar);
    }
}
