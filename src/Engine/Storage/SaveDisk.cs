using System.Diagnostics;

namespace Morvane.Engine;

/// <summary>
/// What keeping a save asks of the disk. Virus scanners and backups hold a file for moments, and on some systems nobody else can
/// then read, replace or move it: whoever meets that tries again for a second.
/// </summary>
class SaveDisk
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(1), littlePatience = TimeSpan.FromSeconds(0.1), pause = TimeSpan.FromMilliseconds(20);

    public virtual bool Has(string file) => File.Exists(file);

    public virtual byte[] Read(string file) => File.ReadAllBytes(file);

    /// <summary>Comes back when the bytes are on the disk, not only on their way.</summary>
    public virtual void Write(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        stream.Write(bytes);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>Takes the place of what was there.</summary>
    public virtual void Move(string from, string to) => File.Move(from, to, overwrite: true);

    /// <summary>Repeats the work while a file is held, and throws what the last try threw. The work must bear being cut off and begun again.</summary>
    /// <param name="wasInVain">The last wait was: the picture stands still meanwhile, and must not do so again and again.</param>
    public static T Patiently<T>(Func<T> work, bool wasInVain = false)
    {
        long begun = Stopwatch.GetTimestamp();
        while (true)
            try
            {
                return work();
            }
            catch (Exception error) when (IsHeld(error) && Stopwatch.GetElapsedTime(begun) < (wasInVain ? littlePatience : patience))
            {
                Thread.Sleep(pause);
            }
    }

    /// <summary>
    /// Whether another program is in the way. Its numbers are 32 and 33 on Windows, 11 on Linux, 35 on a Mac; a file that is
    /// being moved or deleted there answers that access is denied.
    /// </summary>
    public static bool IsHeld(Exception error) =>
        error is UnauthorizedAccessException || (error is IOException && (error.HResult & 0xFFFF) is 32 or 33 or 11 or 35);
}
