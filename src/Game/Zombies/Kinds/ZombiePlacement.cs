using Morvane.Engine;

namespace QProject;

/// <summary>
/// A spawn point. Zombies enter anywhere within the size of the object, with the
/// given entrance, and may have to pass a ledge.
/// </summary>
public sealed class ZombiePlacement : Component
{
    /// <summary>An <see cref="AppearanceType"/>.</summary>
    public int appearanceType;

    /// <summary>Yaw of the zombies in degrees.</summary>
    public float zombieRotate;

    /// <summary>Ledges that zombies pass before they walk to the player.</summary>
    public Transform[] Target = [];

    /// <summary>Whether zombies that can throw do so at once, from any distance.</summary>
    public bool longRangeAttack;

    /// <summary>How often each ledge was assigned.</summary>
    [Runtime] public int[] TargetCheckedList = [];

    /// <summary>How often each ledge has to be assigned until the end of the current round.</summary>
    [Runtime] public int CurrentCheck;

    public void InitCheckList() => TargetCheckedList = new int[Target.Length];

    public float GetHalfWidth() => Transform.LossyScale.X * 0.5f;

    public float GetHalfLength() => Transform.LossyScale.Z * 0.5f;

    /// <summary>Returns the next ledge. Every round assigns each of them once, in random order.</summary>
    public Transform? GetTargetShouldBeGo()
    {
        if (Target.Length == 0)
            return null;
        if (TargetCheckedList.Length == 0)
            InitCheckList();
        var available = new List<int>();
        for (int i = 0; i < Target.Length; i++)
            if (TargetCheckedList[i] < CurrentCheck)
                available.Add(i);
        if (available.Count == 0)
            CurrentCheck++;
        int index = available.Count == 0 ? RandomSource.Engine.Next(0, Target.Length) : available[RandomSource.Engine.Next(0, available.Count)];
        TargetCheckedList[index]++;
        return Target[index];
    }
}
