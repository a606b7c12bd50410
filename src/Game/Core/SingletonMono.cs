using Morvane.Engine;

namespace QProject;

/// <summary>A component of which the game has one: found in the loaded scenes, or made when it is first asked for.</summary>
public abstract class SingletonMono<T> : Component where T : Component, new()
{
    static readonly PerRun<T?> singleton = new(() => null);

    public static T instance
    {
        get
        {
            if (singleton.Value.OrNull() is { } live)
                return live;
            singleton.Value = SceneObject.FindFirst<T>();
            // The game's centre stands in the first scene: made on demand it would lack everything that is set there.
            if (singleton.Value == null && typeof(T) != typeof(QSystem))
                singleton.Value = new SceneObject($"[@{typeof(T).Name}]").AddComponent<T>();
            return singleton.Value!;
        }
    }

    /// <summary>Whether there is one; unlike <see cref="instance"/> this never looks for it or makes it.</summary>
    public static bool IsInstanceValid() => singleton.Value != null;
}
