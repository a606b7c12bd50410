using System.Text;

namespace QProject;

// Saves a text in the game service's own cloud. No cloud is connected, because the game stores its copies on its own server.
public sealed partial class GPGSManager
{
    public delegate void GPGSSaveCloudCallback(GPGSResult retCode);

    public delegate void GPGSLoadCloudCallback(GPGSResult retCode, string data);

    public event GPGSSaveCloudCallback? saveCloudCallback;

    public event GPGSLoadCloudCallback? loadCloudCallback;

    /// <summary>Only the callback of the latest request is called.</summary>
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
        loadCloudCallback?.Invoke(ToResult(isThere), isThere ? Encoding.UTF8.GetString(data!) : "");
    }

    /// <summary>Keeps the data of this computer.</summary>
    public byte[] OnStateConflict(int slot, byte[] local, byte[] server) => local;

    public void OnStateSaved(bool success, int slot) => saveCloudCallback?.Invoke(ToResult(success));
}
