namespace QProject;

/// <summary>Saved games in the cloud. Without a server, every call answers that there is no network.</summary>
public sealed class QClient : Singleton<QClient>
{
    const int NoNetwork = -3;

    public void LoadUserData(Action<int> callback) => callback(NoNetwork);

    public void SaveUserData(Action<int> callback) => callback(NoNetwork);
}
