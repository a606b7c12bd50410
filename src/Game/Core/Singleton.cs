using Morvane.Engine;

namespace QProject;

/// <summary>A plain object of which a run has one, made when it is first asked for.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static readonly PerRun<T> singleton = new(() => new T());

    public static T instance => singleton.Value;
}
