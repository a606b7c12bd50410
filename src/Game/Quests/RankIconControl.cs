using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The badge of a rank, composed of layers of the same size.</summary>
public sealed partial class RankIconControl : Component
{
    /// <summary>Sprite name of an unused layer.</summary>
    const string Empty = "E";

    const int AppearGroup = 3;

    /// <summary>Tweens that play when a new rank is about to show.</summary>
    internal const int ExitGroup = 4;

    public Sprite back1, back2, icon1, icon2, icon3, icon4, icon5;

    /// <summary>Shows the badge of a rank. Ranks beyond the table have its last badge.</summary>
    public void InitIcon(int level)
    {
        if (Tables.configRankIcon.GetConfigByLevel((byte)Math.Min(level, byte.MaxValue)) is not { } badge)
            return;
        Set(back1, badge.back1);
        Set(back2, badge.back2);
        Set(icon1, badge.icon1);
        Set(icon2, badge.icon2);
        Set(icon3, badge.icon3);
        Set(icon4, badge.icon4);
        Set(icon5, badge.icon5);
        foreach (var icon in (ReadOnlySpan<Sprite>)[icon1, icon2, icon3, icon4, icon5])
            icon.Transform.LocalPosition = new Vector3(0, badge.adjustY, 0);
        foreach (var tween in GetComponentsInChildren<Tweener>())
            if (tween.Group == AppearGroup)
                tween.Replay();
    }

    static void Set(Sprite layer, string name)
    {
        layer.SpriteName = name;
        layer.Alpha = name == Empty ? 0 : 1;
    }
}
