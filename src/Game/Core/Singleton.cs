using Morvane.Engine;

namespace QProject;

/// <summary>A singleton that is not a component. There is one per run, created at the first access.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static readonly PerRun<T> singleton = new(() => new T());

    public static T instance => singleton.Value;
}
