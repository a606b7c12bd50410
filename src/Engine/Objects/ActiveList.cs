namespace Morvane.Engine;

/// <summary>
/// The active components of one type in this run, in the order in which they became active. Components join when they are
/// enabled and leave when they are disabled, so that no frame has to search for them.
/// </summary>
public sealed class ActiveList<T> where T : Component
{
    readonly PerRun<List<T>> components = new(() => []);

    public int Count => components.Value.Count;

    public T this[int index] => components.Value[index];

    public List<T>.Enumerator GetEnumerator() => components.Value.GetEnumerator();

    internal void Add(T component) => components.Value.Add(component);

    internal void Remove(T component) => components.Value.Remove(component);

    internal void Sort(Comparison<T> order) => components.Value.Sort(order);
}
