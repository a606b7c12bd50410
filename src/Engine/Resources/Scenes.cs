namespace Morvane.Engine;

/// <summary>
/// The scenes of the game. Each is a template in Scenes/ whose children become root objects. A scene is activated before the
/// next frame starts. This destroys all objects except those marked <see cref="SceneObject.KeepAcrossScenes"/>.
/// </summary>
public static class Scenes
{
    sealed class State
    {
        public IReadOnlyList<string> Names = [];
        public int Current = -1;
        public string Name = "";
        public SceneLoading? Next;
        public readonly List<SceneLoading> Loading = [];
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Names of all scenes, set by the game. The number of a scene is its index here.</summary>
    public static IReadOnlyList<string> Names
    {
        get => state.Value.Names;
        set => state.Value.Names = value;
    }

    /// <summary>Number of the current scene; -1 before the first, and for one that is not in the list.</summary>
    public static int Current => state.Value.Current;

    public static string CurrentName => state.Value.Name;

    /// <summary>
    /// Loads a scene by its position in <see cref="Names"/>. It replaces the current scene before the next frame.
    /// </summary>
    public static void Load(int number) => Load(GetName(number));

    /// <summary>Loads a scene, which replaces the current one before the next frame.</summary>
    public static void Load(string name) => state.Value.Next = new SceneLoading(name);

    public static SceneLoading LoadInBackground(int number) => LoadInBackground(GetName(number));

    /// <summary>Reads the scene's files on another thread, so that little work is left when the scene is activated.</summary>
    public static SceneLoading LoadInBackground(string name)
    {
        var loading = new SceneLoading(name);
        loading.Start();
        state.Value.Loading.Add(loading);
        return loading;
    }

    static string GetName(int number) => number >= 0 && number < Names.Count
        ? Names[number]
        : throw new ArgumentOutOfRangeException(nameof(number), number, $"The game has {Names.Count} scenes.");

    /// <summary>Activates the next scene if one is due. The frame that follows is its first.</summary>
    internal static void Change()
    {
        var current = state.Value;
        if (current.Next == null && current.Loading.Count > 0)
            current.Next = current.Loading.Find(static loading => loading.MayActivate && loading.IsReady);
        if (current.Next is not { } next)
            return;
        current.Next = null;
        current.Loading.Remove(next);
        var template = Resources.Template("Scenes/" + next.Name);
        if (template != null)
        {
            foreach (var root in World.Current.Roots.ToArray())
                if (!root.KeepAcrossScenes)
                    root.DestroyNow();
            (current.Current, current.Name) = (IndexOf(next.Name), next.Name);
            template.CreateScene();
            Trace.Event("scene", $"name={next.Name}");
        }
        next.IsDone = true;
    }

    static int IndexOf(string name)
    {
        for (int i = 0; i < Names.Count; i++)
            if (Names[i] == name)
                return i;
        return -1;
    }
}
