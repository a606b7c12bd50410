namespace Morvane.Engine;

/// <summary>How finely the picture is drawn, and what the last one cost.</summary>
public static class Graphics
{
    sealed class State
    {
        public Quality? Chosen = Host.Current?.Options.Quality;
        public Quality Suggested = Quality.Medium;
        public int Draws, Triangles;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>From an old laptop to a large card. Without a choice the host judges by the machine.</summary>
    public static Quality Quality
    {
        get => state.Value.Chosen ?? state.Value.Suggested;
        set => state.Value.Chosen = value;
    }

    internal static Quality Suggested
    {
        set => state.Value.Suggested = value;
    }

    /// <summary>Goes on one quality lower. False at the lowest, and where somebody has chosen.</summary>
    internal static bool StepDown()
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
