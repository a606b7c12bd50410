using System.Text;

namespace QProject;

/// <summary>A text in the game service's own cloud. No store is attached; the game keeps its copies on its own server.</summary>
public sealed partial class GPGSManager
{
    public delegate void GPGSSaveCloudCallback(GPGSResult retCode);

    public delegate void GPGSLoadCloudCallback(GPGSResult retCode, string data);

    public event GPGSSaveCloudCallback? saveCloudCallback;

    public event GPGSLoadCloudCallback? loadCloudCallback;

    /// <summary>The latest request alone waits for an answer.</summary>
    public void SaveToCloud(string? data, GPGSSaveCloudCallback? callback)
    {
        if (string.IsNullOrEmpty(data))
            callback?.Invoke(GPGSResult.FAILED);
        else
            saveCloudCallback = callback;
    }

    public void LoadFromCloud(GPGSLoadCloudCallback? callback) => loadCloudCallback = callback;

    public void OnStateLoaded(bool success, int slot, byte[]? data)
    {
        bool isThere = success && data is { Length: > 0 };
        loadCloudCallback?.Invoke(ResultOf(isThere), isThere ? Encoding.UTF8.GetString(data!) : "");
    }

    /// <summary>What this computer has wins.</summary>
    public byte[] OnStateConflict(int slot, byte[] local, byte[] server) => local;

    public void OnStateSaved(bool success, int slot) => saveCloudCallback?.Invoke(ResultOf(success));
}
