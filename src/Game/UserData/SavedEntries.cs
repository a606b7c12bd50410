using System.Collections;
using Morvane.Engine;

namespace QProject;

/// <summary>Takes one walk over the record's entries in the preference store, to write them or to read them back.</summary>
sealed class SavedEntries(bool isSaving)
{
    public void Field(string key, ref int value)
    {
        if (isSaving)
            Preferences.SetInt(key, value);
        else
            value = Preferences.GetInt(key, value);
    }

    /// <summary>A value whose change the game wants to know of.</summary>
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

    /// <summary>The store has no whole numbers of this length: a decimal text stands for it.</summary>
    public void Field(string key, ref long value)
    {
        if (isSaving)
            Preferences.SetText(key, SavedText.Of(value));
        else if (Preferences.Has(key))
            value = SavedText.Long(Preferences.GetText(key));
    }

    /// <summary>A missing text is written as an empty one, or leaves its entry as it was.</summary>
    public void Field(string key, ref string? value, bool onlyPresent = false)
    {
        if (!isSaving)
            value = Preferences.Has(key) ? Preferences.GetText(key) : value;
        else if (value != null || !onlyPresent)
            Preferences.SetText(key, value ?? "");
    }

    public void Field(string key, string value, Action<string> set)
    {
        if (isSaving)
            Preferences.SetText(key, value);
        else if (Preferences.Has(key))
            set(Preferences.GetText(key));
    }

    /// <summary>Currencies are decimal texts.</summary>
    public void Money(string key, ref int value)
    {
        if (isSaving)
            Preferences.SetText(key, SavedText.Of(value));
        else if (Preferences.Has(key))
            value = SavedText.Int(Preferences.GetText(key));
    }

    /// <summary>A collection with its own writer and reader; some leave the entry as it was while they are empty.</summary>
    public void Saved<T>(string key, ref T value, Action<string, T> save, Func<string, T?> load, bool onlyFilled = false)
    {
        if (isSaving)
        {
            if (!onlyFilled || value is ICollection { Count: > 0 })
                save(key, value);
        }
        else if (Preferences.Has(key) && load(key) is { } loaded)
            value = loaded;
    }
}
