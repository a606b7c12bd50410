namespace Morvane.Engine;

/// <summary>
/// The 32 layers of scene objects. The game gives them names and says which of them meet; masks hold one bit a layer.
/// </summary>
public static class Layers
{
    public const int Count = 32;

    /// <summary>The mask of every layer.</summary>
    public const int All = -1;

    sealed class State
    {
        public readonly string[] Names = new string[Count];
        public readonly int[] Meeting = new int[Count];

        public State()
        {
            Array.Fill(Names, "");
            Array.Fill(Meeting, All);
        }
    }

    static readonly PerRun<State> state = new(() => new State());

    public static string Name(int layer) => state.Value.Names[layer];

    public static void SetName(int layer, string name) => state.Value.Names[layer] = name;

    /// <summary>The layer of this name, or -1.</summary>
    public static int Number(string name) => Array.IndexOf(state.Value.Names, name);

    /// <summary>One bit for each of these layers; names that no layer has count for nothing.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (string name in names)
            if (Number(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }

    /// <summary>Whether things of two layers touch each other; all do until the game says otherwise.</summary>
    public static bool Meet(int one, int other) => (state.Value.Meeting[one] & (1 << other)) != 0;

    public static void SetMeet(int one, int other, bool meet)
    {
        var meeting = state.Value.Meeting;
        meeting[one] = meet ? meeting[one] | (1 << other) : meeting[one] & ~(1 << other);
        meeting[other] = meet ? meeting[other] | (1 << one) : meeting[other] & ~(1 << one);
    }
}
