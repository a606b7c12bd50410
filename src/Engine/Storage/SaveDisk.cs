using System.Diagnostics;

namespace Morvane.Engine;

/// <summary>
/// File access for saves. Virus scanners and backups lock files for short times, and on some systems other programs cannot
/// read, replace or move them then. Such operations are retried for one second.
/// </summary>
class SaveDisk
{
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(1), shortTimeout = TimeSpan.FromSeconds(0.1), retryDelay = TimeSpan.FromMilliseconds(20);

    public virtual bool Has(string file) => File.Exists(file);

    public virtual byte[] Read(string file) => File.ReadAllBytes(file);

    /// <summary>Writes a file, and returns only after it has been flushed to the disk.</summary>
    public virtual void Write(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        stream.Write(bytes);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>Replaces the target file if there is one.</summary>
    public virtual void Move(string from, string to) => File.Move(from, to, overwrite: true);

    /// <summary>
    /// Repeats the work while a file is locked, and throws the exception of the last attempt. The work must
    /// tolerate being interrupted and restarted.
    /// </summary>
    /// <param name="hasTimedOutBefore">
    /// Whether the last wait failed. The wait is then much shorter, because the game freezes during it.
    /// </param>
    public static T RetryWhileLocked<T>(Func<T> work, bool hasTimedOutBefore = false)
    {
        long start = Stopwatch.GetTimestamp();
        while (true)
            try
            {
                return work();
            }
            catch (Exception error) when (IsFileLocked(error) && Stopwatch.GetElapsedTime(start) < (hasTimedOutBefore ? shortTimeout : timeout))
            {
                Thread.Sleep(retryDelay);
            }
    }

    /// <summary>
    /// Whether another program has locked the file. The error codes are 32 and 33 on Windows, 11 on Linux and 35 on macOS.
    /// On Windows, access is also denied to a file that is being moved or deleted.
    /// </summary>
    public static bool IsFileLocked(Exception error) =>
        error is UnauthorizedAccessException || (error is IOException && (error.HResult & 0xFFFF) is 32 or 33 or 11 or 35);
}
