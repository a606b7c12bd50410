namespace Morvane.Engine;

/// <summary>Lets one copy of the game at a time write into a folder. The system takes the lock back when the process ends, however it ends.</summary>
sealed class ProfileLock
{
    FileStream? held;

    /// <summary>False while another process has it. What this process held before is free again.</summary>
    public bool TryTake(string file)
    {
        Release();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // A game that was closed a moment ago may still be saving.
            held = SaveDisk.Patiently(() => new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // In a folder that cannot be written to there is no other copy to fear; the save itself will say what is wrong.
            return error is not IOException || !SaveDisk.IsHeld(error);
        }
    }

    public void Release()
    {
        held?.Dispose();
        held = null;
    }
}
