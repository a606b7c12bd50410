namespace Morvane.Engine;

/// <summary>
/// The 32 layers of scene objects. The game says which of them meet; masks hold one bit a layer.
/// </summary>
public static class Layers
{
    public const int Count = 32;

    /// <summary>The mask of every layer.</summary>
    public const int All = -1;

    sealed class State
    {
        public readonly int[] Meeting = new int[Count];

        public State() => Array.Fill(Meeting, All);
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Whether things of two layers touch each other; all do until the game says otherwise.</summary>
    public static bool Meet(int one, int other) => (state.Value.Meeting[one] & (1 << other)) != 0;

    public static void SetMeet(int one, int other, bool meet)
    {
        var meeting = state.Value.Meeting;
        meeting[one] = meet ? meeting[one] | (1 << other) : meeting[one] & ~(1 << other);
        meeting[other] = meet ? meeting[other] | (1 << one) : meeting[other] & ~(1 << one);
    }
}
