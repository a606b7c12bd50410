using System.Collections;
using Morvane.Engine;

namespace QProject;

/// <summary>Writes the entries of the record to the preferences, or reads them back, with the same sequence of calls.</summary>
sealed class SavedEntries(bool isSaving)
{
    public void Field(string key, ref int value)
    {
        if (isSaving)
            Preferences.SetInt(key, value);
        else
            value = Preferences.GetInt(key, value);
    }

    /// <summary>A value with a setter that notifies the game of changes.</summary>
    public void Field(string key, int value, Action<int> set)
    {
        if (isSaving)
            Preferences.SetInt(key, value);
        else if (Preferences.Has(key))
            set(Preferences.GetInt(key, value));
    }

    public void Field(string key, ref bool value)
    {
        if (isSaving)
            Preferences.SetInt(key, value ? 1 : 0);
        else
            value = Preferences.GetInt(key, value ? 1 : 0) == 1;
    }

    public void Field(string key, ref float value)
    {
        if (isSaving)
            Preferences.SetFloat(key, value);
        else
            value = Preferences.GetFloat(key, value);
    }

    public void Field(string key, float value, Action<float> set)
    {
        if (isSaving)
            Preferences.SetFloat(key, value);
        else if (Preferences.Has(key))
            set(Preferences.GetFloat(key, value));
    }

    /// <summary>The preferences do not support integers of this length, so they are stored as decimal text.</summary>
    public void Field(string key, ref long value)
    {
        if (isSaving)
            Preferences.SetText(key, SavedText.Format(value));
        else if (Preferences.Has(key))
            value = SavedText.ParseLong(Preferences.GetText(key));
    }

    /// <param name="skipIfNull">If the text is null: whether to keep the saved entry instead of writing an empty text.</param>
    public void Field(string key, ref string? value, bool skipIfNull = false)
    {
        if (!isSaving)
            value = Preferences.Has(key) ? Preferences.GetText(key) : value;
        else if (value != null || !skipIfNull)
            Preferences.SetText(key, value ?? "");
    }

    public void Field(string key, string value, Action<string> set)
    {
        if (isSaving)
            Preferences.SetText(key, value);
        else if (Preferences.Has(key))
            set(Preferences.GetText(key));
    }

    /// <summary>Currencies are stored as decimal text.</summary>
    public void Currency(string key, ref int value)
    {
        if (isSaving)
            Preferences.SetText(key, SavedText.Format(value));
        else if (Preferences.Has(key))
            value = SavedText.ParseInt(Preferences.GetText(key));
    }

    /// <summary>A collection with its own writer and reader.</summary>
    /// <param name="skipIfEmpty">Whether to keep the saved entry if the collection is empty.</param>
    public void Collection<T>(string key, ref T value, Action<string, T> save, Func<string, T?> load, bool skipIfEmpty = false)
    {
        if (isSaving)
        {
            if (!skipIfEmpty || value is ICollection { Count: > 0 })
                save(key, value);
        }
        else if (Preferences.Has(key) && load(key) is { } loaded)
            value = loaded;
    }
}
