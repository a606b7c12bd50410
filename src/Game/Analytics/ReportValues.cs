using System.Collections;

namespace QProject;

/// <summary>
/// The values of a report: integers, floats, booleans and texts with their names, in the order in which they were added. If
/// only a name is added, its value comes from <see cref="PlayerValues"/>.
/// </summary>
/// <param name="noGun">Value for an empty gun slot; if it is null, the slot is left out.</param>
public sealed class ReportValues(string? noGun = null) : IEnumerable<KeyValuePair<string, object?>>
{
    readonly List<KeyValuePair<string, object?>> entries = new(32);

    public void Add(string key, object? value) => entries.Add(new(key, value));

    public void Add(string key)
    {
        if (key is not (PlayerValues.FirstGun or PlayerValues.SecondGun))
            Add(key, PlayerValues.Get(key));
        else if ((PlayerValues.Get(key) ?? noGun) is { } gun)
            Add(key, gun);
    }

    /// <summary>Adds several names that some reports have in common.</summary>
    public void Add(ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
            Add(key);
    }

    public void Add(ReportValues others) => entries.AddRange(others.entries);

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
