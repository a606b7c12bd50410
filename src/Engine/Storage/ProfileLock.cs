namespace Morvane.Engine;

/// <summary>Lets only one copy of the game write to a folder. The lock ends with the process, even after a crash.</summary>
sealed class ProfileLock
{
    FileStream? lockFile;

    /// <summary>Returns false if another process has the lock. Releases any lock that this process held before.</summary>
    public bool TryAcquire(string file)
    {
        Release();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // A game that was closed a moment ago may still be saving.
            lockFile = SaveDisk.RetryWhileLocked(() => new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // If the folder is not writable, no other copy can write there either. The save itself will report the error.
            return error is not IOException || !SaveDisk.IsFileLocked(error);
        }
    }

    public void Release()
    {
        lockFile?.Dispose();
        lockFile = null;
    }
}
