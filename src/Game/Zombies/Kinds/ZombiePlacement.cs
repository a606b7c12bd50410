using Morvane.Engine;

namespace QProject;

/// <summary>A place where zombies enter: anywhere within the object's size, in this manner, and perhaps over a ledge.</summary>
public sealed class ZombiePlacement : Component
{
    /// <summary>An <see cref="AppearanceType"/>.</summary>
    public int appearanceType;

    /// <summary>Degrees.</summary>
    public float zombieRotate;

    /// <summary>Ledges to which zombies are sent before they go for the player.</summary>
    public Transform[] Target = [];

    /// <summary>Whether one who can throw does so at once, from however far.</summary>
    public bool longRangeAttack;

    /// <summary>How often each ledge was handed out, and the round that is going on.</summary>
    [Runtime] public int[] TargetCheckedList = [];
    [Runtime] public int CurrentCheck;

    public void InitCheckList() => TargetCheckedList = new int[Target.Length];

    public float GetHalfWidth() => Transform.LossyScale.X * 0.5f;

    public float GetHalfLength() => Transform.LossyScale.Z * 0.5f;

    /// <summary>The next ledge: every round hands out each of them once, in any order.</summary>
    public Transform? GetTargetShouldBeGo()
    {
        if (Target.Length == 0)
            return null;
        if (TargetCheckedList.Length == 0)
            InitCheckList();
        var open = new List<int>();
        for (int i = 0; i < Target.Length; i++)
            if (TargetCheckedList[i] < CurrentCheck)
                open.Add(i);
        if (open.Count == 0)
            CurrentCheck++;
        int drawn = open.Count == 0 ? RandomSource.Engine.Next(0, Target.Length) : open[RandomSource.Engine.Next(0, open.Count)];
        TargetCheckedList[drawn]++;
        return Target[drawn];
    }
}
