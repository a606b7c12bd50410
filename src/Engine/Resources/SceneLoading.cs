namespace Morvane.Engine;

/// <summary>A scene that is being loaded. Its progress stays at 0.9 while it is ready and waits to be activated.</summary>
public sealed class SceneLoading : IAsyncWork
{
    BackgroundWork? reading;

    public string Name { get; }

    /// <summary>While false, the scene is not activated when it is ready.</summary>
    public bool MayActivate { get; set; } = true;

    public float Progress => IsDone ? 1 : IsReady ? 0.9f : 0;

    /// <summary>Whether the scene has been activated, or could not be read, which is logged.</summary>
    public bool IsDone { get; internal set; }

    internal bool IsReady => reading is { IsDone: true };

    internal SceneLoading(string name) => Name = name;

    internal void Start() => reading = new BackgroundWork(() => Resources.Template("Scenes/" + Name));
}
