using Morvane.Engine;

namespace QProject;

/// <summary>For developers: which battle to fight in place of the one that the player selects, and where.</summary>
public static partial class FastPlay
{
    sealed class State
    {
        public int Mission;
        public SceneID Scene = SceneID.End;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>A battle of the campaign, 0 for the selected one.</summary>
    public static int missionID { get => state.Value.Mission; set => state.Value.Mission = value; }

    /// <summary><see cref="SceneID.End"/> for the battle's own.</summary>
    public static SceneID scene { get => state.Value.Scene; set => state.Value.Scene = value; }
}
