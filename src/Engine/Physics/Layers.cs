namespace Morvane.Engine;

/// <summary>The 32 layers of scene objects. The game decides which of them collide. Masks have one bit per layer.</summary>
public static class Layers
{
    public const int Count = 32;

    /// <summary>The mask of every layer.</summary>
    public const int All = -1;

    sealed class State
    {
        public readonly int[] CollisionMasks = new int[Count];

        public State() => Array.Fill(CollisionMasks, All);
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Whether objects on two layers collide. All layers do unless the game disables it.</summary>
    public static bool ShouldCollide(int one, int other) => (state.Value.CollisionMasks[one] & (1 << other)) != 0;

    public static void SetShouldCollide(int one, int other, bool shouldCollide)
    {
        var masks = state.Value.CollisionMasks;
        masks[one] = shouldCollide ? masks[one] | (1 << other) : masks[one] & ~(1 << other);
        masks[other] = shouldCollide ? masks[other] | (1 << one) : masks[other] & ~(1 << one);
    }
}
