using Xunit;
using IO = System.IO;

namespace Morvane.Engine.Tests;

public class PreferencesTests : Fresh
{
    readonly string folder;

    public PreferencesTests() => folder = Device.Folder;

    string File(string ending = "") => Path.Combine(folder, "preferences" + ending);

    void StartAgain()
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
        StartAgain();
        Assert.Equal(PreferencesState.Loaded, Preferences.State);
        Assert.Equal((int.MinValue, 1 / 3f), (Preferences.GetInt("least"), Preferences.GetFloat("third")));
        Assert.Equal((map, odd, ""), (Preferences.GetText("map"), Preferences.GetText(odd), Preferences.GetText("empty", "x")));
        Assert.Equal((false, false, true), (Preferences.Has("gone"), Preferences.Has("unsaved"), Preferences.Has("empty")));
        Assert.Equal((5, "x"), (Preferences.GetInt("third", 5), Preferences.GetText("least", "x")));
        Preferences.DeleteAll();
        Preferences.Save();
        StartAgain();
        Assert.Equal((false, PreferencesState.Loaded), (Preferences.Has("least"), Preferences.State));
    }

    [Fact]
    public void The_previous_file_is_loaded_instead_of_a_damaged_one_and_never_overwritten_by_it()
    {
        for (int level = 1; level <= 3; level++)
            SaveLevel(level);
        using (var file = IO.File.OpenWrite(File()))
            file.SetLength(file.Length - 1);
        StartAgain();
        Assert.Equal((PreferencesState.LoadedPrevious, 2), (Preferences.State, Preferences.GetInt("level")));
        Assert.Contains("preferences is damaged", Assert.Single(Log.Errors));
        SaveLevel(4);
        IO.File.WriteAllText(File(), "");
        StartAgain();
        Assert.Equal(2, Preferences.GetInt("level"));
    }

    [Fact]
    public void Unreadable_files_do_not_count_as_a_first_start_and_are_not_overwritten()
    {
        SaveLevel(1);
        SaveLevel(2);
        IO.File.WriteAllText(File(), "level 2");
        IO.File.WriteAllText(File(".previous"), "level 1");
        for (int start = 0; start < 3; start++)
        {
            StartAgain();
            Preferences.SetInt("quality", start);
            Assert.Equal((false, PreferencesState.Failed), (Preferences.Save(), Preferences.State));
        }
        Assert.Equal(("level 2", "level 1"), (IO.File.ReadAllText(File()), IO.File.ReadAllText(File(".previous"))));
    }

    [Fact]
    public void A_save_that_was_locked_at_the_start_is_not_overwritten()
    {
        SaveLevel(1);
        SaveLevel(2);
        StartAgain();
        using (new FileStream(File(), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(PreferencesState.Busy, Preferences.State);
        Preferences.SetInt("quality", 1);
        Assert.False(Preferences.Save());
        StartAgain();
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
        byte[] second = IO.File.ReadAllBytes(File());
        SaveLevel(3);
        byte[] third = IO.File.ReadAllBytes(File());
        IO.File.WriteAllBytes(File(), second);
        IO.File.WriteAllBytes(File(".new"), moment == "half written" ? third[..^9] : third);
        if (moment == "old one moved")
            IO.File.Move(File(), File(".previous"), true);
        StartAgain();
        Assert.Equal((PreferencesState.Loaded, level), (Preferences.State, Preferences.GetInt("level")));
        IO.File.WriteAllText(File(".new"), "the next save, cut off as well");
        StartAgain();
        Assert.Equal(level, Preferences.GetInt("level"));
    }

    [Fact]
    public void A_failed_save_returns_false_and_is_logged()
    {
        SaveLevel(1);
        Directory.CreateDirectory(File(".new"));
        Assert.False(Preferences.Save());
        Assert.Single(Log.Errors);
    }
}
