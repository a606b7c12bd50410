using Xunit;
using IO = System.IO;

namespace Morvane.Engine.Tests;

public class PreferencesTests : EngineTest
{
    readonly string folder;

    public PreferencesTests() => folder = Device.Folder;

    string GetPath(string ending = "") => Path.Combine(folder, "preferences" + ending);

    void Restart()
    {
        PerRun.StartNew();
        Device.Folder = folder;
    }

    void SaveLevel(int level)
    {
        Preferences.SetInt("level", level);
        Assert.True(Preferences.Save());
    }

    [Fact]
    public void Entries_of_every_type_survive_saving_and_loading()
    {
        string map = string.Concat(Enumerable.Range(0, 20000).Select(i => $"{i}|"));
        string odd = "a\tb\nc\\n\r\n=„дом“ 🧟 \\";
        Assert.Equal(PreferencesState.FirstStart, Preferences.State);
        Preferences.SetInt("least", int.MinValue);
        Preferences.SetFloat("third", 1 / 3f);
        Preferences.SetText("map", map);
        Preferences.SetText(odd, odd);
        Preferences.SetText("empty", "");
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        Preferences.Save();
        Preferences.SetInt("unsaved", 1);
        Restart();
        Assert.Equal(PreferencesState.Loaded, Preferences.State);
        Assert.Equal((int.MinValue, 1 / 3f), (Preferences.GetInt("least"), Preferences.GetFloat("third")));
        Assert.Equal((map, odd, ""), (Preferences.GetText("map"), Preferences.GetText(odd), Preferences.GetText("empty", "x")));
        Assert.Equal((false, false, true), (Preferences.Has("gone"), Preferences.Has("unsaved"), Preferences.Has("empty")));
        Assert.Equal((5, "x"), (Preferences.GetInt("third", 5), Preferences.GetText("least", "x")));
        Preferences.DeleteAll();
        Preferences.Save();
        Restart();
        Assert.Equal((false, PreferencesState.Loaded), (Preferences.Has("least"), Preferences.State));
    }

    [Fact]
    public void The_previous_file_is_loaded_instead_of_a_damaged_one_and_never_overwritten_by_it()
    {
        for (int level = 1; level <= 3; level++)
            SaveLevel(level);
        using (var file = IO.File.OpenWrite(GetPath()))
            file.SetLength(file.Length - 1);
        Restart();
        Assert.Equal((PreferencesState.LoadedPrevious, 2), (Preferences.State, Preferences.GetInt("level")));
        Assert.Contains("preferences is damaged", Assert.Single(Log.Errors));
        SaveLevel(4);
        IO.File.WriteAllText(GetPath(), "");
        Restart();
        Assert.Equal(2, Preferences.GetInt("level"));
    }

    [Fact]
    public void Unreadable_files_do_not_count_as_a_first_start_and_are_not_overwritten()
    {
        SaveLevel(1);
        SaveLevel(2);
        IO.File.WriteAllText(GetPath(), "level 2");
        IO.File.WriteAllText(GetPath(".previous"), "level 1");
        for (int start = 0; start < 3; start++)
        {
            Restart();
            Preferences.SetInt("quality", start);
            Assert.Equal((false, PreferencesState.Failed), (Preferences.Save(), Preferences.State));
        }
        Assert.Equal(("level 2", "level 1"), (IO.File.ReadAllText(GetPath()), IO.File.ReadAllText(GetPath(".previous"))));
    }

    [Fact]
    public void A_save_that_was_locked_at_the_start_is_not_overwritten()
    {
        SaveLevel(1);
        SaveLevel(2);
        Restart();
        using (new FileStream(GetPath(), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(PreferencesState.Busy, Preferences.State);
        Preferences.SetInt("quality", 1);
        Assert.False(Preferences.Save());
        Restart();
        Assert.Equal((PreferencesState.Loaded, 2), (Preferences.State, Preferences.GetInt("level")));
    }

    /// <summary>The files as they are if the process ends after each step of a save.</summary>
    [Theory]
    [InlineData("half written", 2)]
    [InlineData("written", 3)]
    [InlineData("old one moved", 3)]
    public void An_interrupted_save_keeps_the_newest_complete_file(string moment, int level)
    {
        SaveLevel(1);
        SaveLevel(2);
        byte[] second = IO.File.ReadAllBytes(GetPath());
        SaveLevel(3);
        byte[] third = IO.File.ReadAllBytes(GetPath());
        IO.File.WriteAllBytes(GetPath(), second);
        IO.File.WriteAllBytes(GetPath(".new"), moment == "half written" ? third[..^9] : third);
        if (moment == "old one moved")
            IO.File.Move(GetPath(), GetPath(".previous"), true);
        Restart();
        Assert.Equal((PreferencesState.Loaded, level), (Preferences.State, Preferences.GetInt("level")));
        IO.File.WriteAllText(GetPath(".new"), "the next save, cut off as well");
        Restart();
        Assert.Equal(level, Preferences.GetInt("level"));
    }

    [Fact]
    public void A_failed_save_returns_false_and_is_logged()
    {
        SaveLevel(1);
        Directory.CreateDirectory(GetPath(".new"));
        Assert.False(Preferences.Save());
        Assert.Single(Log.Errors);
    }
}
