namespace Morvane.Engine;

/// <summary>
/// The active components of one kind in this run, in the order in which they woke. They join when they are enabled and leave
/// when they are disabled, so that nobody has to search for them in a frame.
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
