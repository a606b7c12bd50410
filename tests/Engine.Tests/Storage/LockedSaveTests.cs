using Xunit;

namespace Morvane.Engine.Tests;

/// <summary>Tests saves that another program has locked.</summary>
public class LockedSaveTests : EngineTest
{
    /// <summary>
    /// Simulates the rules of Windows on every system: a locked file can be neither read nor replaced nor moved.
    /// </summary>
    sealed class WindowsDisk : SaveDisk
    {
        const int SharingViolation = unchecked((int)0x80070020);

        public string? LockedFile { get; set; }

        /// <summary>Number of attempts that fail before the file is unlocked.</summary>
        public int FailuresLeft { get; set; } = int.MaxValue;

        public override byte[] Read(string file) => base.Read(ThrowIfLocked(file));

        public override void Write(string file, byte[] bytes) => base.Write(ThrowIfLocked(file), bytes);

        public override void Move(string from, string to) => base.Move(ThrowIfLocked(from), ThrowIfLocked(to));

        string ThrowIfLocked(string file) => file != LockedFile || FailuresLeft-- <= 0 ? file
            : throw new IOException($"{file} is being used by another process", SharingViolation);
    }

    readonly string path;
    readonly WindowsDisk disk = new();

    public LockedSaveTests() => path = Path.Combine(Device.Folder, "preferences");

    static Dictionary<string, object> Level(int level) => new() { ["level"] = level };

    PreferencesFile Open() => new(path, disk);

    (PreferencesState State, object? Level) Load(PreferencesFile? file = null)
    {
        var (values, state) = (file ?? Open()).Load();
        return (state, values.GetValueOrDefault("level"));
    }

    void SaveTwice()
    {
        var file = Open();
        Assert.True(file.Save(Level(1)) && file.Save(Level(2)));
    }

    [Theory]
    [InlineData("")]
    [InlineData(".new")]
    [InlineData(".previous")]
    public void A_briefly_locked_file_is_retried(string ending)
    {
        SaveTwice();
        (disk.LockedFile, disk.FailuresLeft) = (path + ending, 3);
        var file = Open();
        Assert.Equal((PreferencesState.Loaded, 2), Load(file));
        disk.FailuresLeft = 3;
        Assert.True(file.Save(Level(3)));
        Assert.Equal((PreferencesState.Loaded, 3), Load());
        AssertNoFaults(Log.Errors);
    }

    [Theory]
    [InlineData("")]
    [InlineData(".previous")]
    public void A_save_that_could_not_replace_the_old_one_is_loaded_at_the_next_start(string ending)
    {
        SaveTwice();
        var file = Open();
        Load(file);
        disk.LockedFile = path + ending;
        Assert.False(file.Save(Level(3)));
        var next = Open();
        Assert.Equal((PreferencesState.Loaded, 3), Load(next));
        next.Finish();                              // still locked: the game goes on without an error
        disk.LockedFile = null;
        Assert.True(next.Save(Level(4)));
        Assert.Equal((PreferencesState.Loaded, 4), Load());
        File.WriteAllText(path, "damaged");
        Assert.Equal((PreferencesState.LoadedPrevious, 3), Load());
    }

    [Fact]
    public void A_locked_save_is_replaced_neither_by_a_new_game_nor_by_an_older_save()
    {
        SaveTwice();
        disk.LockedFile = path;
        Assert.Equal((PreferencesState.Busy, null), Load());
        disk.LockedFile = null;
        // Locks the file with the operating system's own means.
        using (new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal((PreferencesState.Busy, null), Load());
        Assert.Equal((PreferencesState.Loaded, 2), Load());
    }

    [Fact]
    public void A_second_instance_of_the_game_reads_but_does_not_write()
    {
        SaveTwice();
        File.Copy(path, path + ".new");             // the first instance is just about to swap it in
        using (new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.True(Preferences.IsLockedByOtherProcess);
            Assert.Equal(2, Preferences.GetInt("level"));
            Preferences.SetInt("level", 9);
            Assert.False(Preferences.Save());
            Assert.Single(Log.Errors);
            Assert.True(File.Exists(path + ".new"));
        }
        string folder = Device.Folder;
        PerRun.StartNew();
        Device.Folder = folder;
        Assert.Equal((false, 2), (Preferences.IsLockedByOtherProcess, Preferences.GetInt("level")));
        Assert.True(Preferences.Save());
    }

    /// <summary>Only the sequence number of a save may be damaged.</summary>
    [Theory]
    [InlineData("7")]
    [InlineData("9223372036854775807")]
    public void A_damaged_sequence_number_loses_no_save(string number)
    {
        SaveTwice();
        foreach (var (file, itsNumber) in new[] { (path, number), (path + ".previous", "12") })
            File.WriteAllText(file, File.ReadAllText(file).Replace("preferences 1\t", $"preferences 1\t{itsNumber}\t"));
        var old = Open();
        Assert.Equal((PreferencesState.Loaded, 2), Load(old));
        Assert.True(old.Save(Level(3)));
        Assert.Equal((PreferencesState.Loaded, 3), Load());
    }
}
