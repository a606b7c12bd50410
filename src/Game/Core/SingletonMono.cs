using Morvane.Engine;

namespace QProject;

/// <summary>A singleton component: found in the loaded scenes, or created at the first access.</summary>
public abstract class SingletonMono<T> : Component where T : Component, new()
{
    static readonly PerRun<T?> singleton = new(() => null);

    /// <summary>
    /// The only instance, which is found in the loaded scenes or else created. Only <see cref="QSystem"/> is never created
    /// here: it is null until its scene is loaded.
    /// </summary>
    public static T instance
    {
        get
        {
            if (singleton.Value.OrNull() is { } existing)
                return existing;
            singleton.Value = SceneObject.FindFirst<T>();
            // The central object of the game is in the first scene. If it were created on demand, it
            // would lack all settings that are made there.
            if (singleton.Value == null && typeof(T) != typeof(QSystem))
                singleton.Value = new SceneObject($"[@{typeof(T).Name}]").AddComponent<T>();
            return singleton.Value!;
        }
    }

    /// <summary>Whether the instance exists. Unlike <see cref="instance"/>, this never searches for it or creates it.</summary>
    public static bool IsInstanceValid() => singleton.Value != null;
}
