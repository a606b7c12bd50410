namespace Morvane.Engine;

/// <summary>
/// The active components of one type in this run, in the order in which they became active. Components join when they are
/// enabled and leave when they are disabled, so that no frame has to search for them.
/// </summary>
public sealed class ActiveList<T> where T : Component
{
    readonly PerRun<List<T>> members = new(() => []);

    public int Count => members.Value.Count;

    public T this[int index] => members.Value[index];

    public List<T>.Enumerator GetEnumerator() => members.Value.GetEnumerator();

    internal void Join(T component) => members.Value.Add(component);

    internal void Leave(T component) => members.Value.Remove(component);

    internal void Sort(Comparison<T> order) => members.Value.Sort(order);
}
