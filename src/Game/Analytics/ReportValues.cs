using System.Collections;

namespace QProject;

/// <summary>
/// What a report says: integers, floats, flags and texts under their names, in the order in which they were added. A name alone
/// adds what <see cref="PlayerValues"/> says of the player under it.
/// </summary>
/// <param name="noGun">What stands for an empty gun slot; without it the slot is left out.</param>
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

    /// <summary>A run of names that several reports share.</summary>
    public void Add(ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
            Add(key);
    }

    public void Add(ReportValues others) => entries.AddRange(others.entries);

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
