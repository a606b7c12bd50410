namespace Morvane.Engine;

/// <summary>A scene on its way. Its progress stands at 0.9 while it is ready and waits to take over.</summary>
public sealed class SceneLoading : IWork
{
    Background? reading;

    public string Name { get; }

    /// <summary>While false, the scene waits when it is ready.</summary>
    public bool MayActivate { get; set; } = true;

    public float Progress => IsDone ? 1 : IsReady ? 0.9f : 0;

    /// <summary>The scene has taken over, or could not be read, which is then logged.</summary>
    public bool IsDone { get; internal set; }

    internal bool IsReady => reading is { IsDone: true };

    internal SceneLoading(string name) => Name = name;

    internal void Begin() => reading = new Background(() => Resources.Template("Scenes/" + Name));
}
