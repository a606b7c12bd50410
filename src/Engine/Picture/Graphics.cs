namespace Morvane.Engine;

/// <summary>The graphics quality, and the cost of the last frame.</summary>
public static class Graphics
{
    sealed class State
    {
        public Quality? Chosen = Host.Current?.Options.Quality;
        public Quality Suggested = Quality.Medium;
        public int Draws, Triangles;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>The graphics quality. The host selects one if the player has not.</summary>
    public static Quality Quality
    {
        get => state.Value.Chosen ?? state.Value.Suggested;
        set => state.Value.Chosen = value;
    }

    internal static Quality Suggested
    {
        set => state.Value.Suggested = value;
    }

    /// <summary>Lowers the quality by one step. Returns false at the lowest, or if the player has chosen one.</summary>
    internal static bool LowerQuality()
    {
        if (state.Value.Chosen != null || state.Value.Suggested == Quality.Low)
            return false;
        state.Value.Suggested--;
        return true;
    }

    public static int Draws => state.Value.Draws;

    public static int Triangles => state.Value.Triangles;

    internal static void Report(int draws, int triangles) => (state.Value.Draws, state.Value.Triangles) = (draws, triangles);
}
