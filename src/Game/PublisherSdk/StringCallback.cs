using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>An object that receives the result of a <see cref="NativeClass"/>, which finds it by its name.</summary>
public sealed class StringCallback : Component
{
    public const string METHOD = nameof(OnResult);

    static readonly PerRun<long> lastName = new(() => 0);

    Action<string>? mCallback;

    /// <summary>Whether the object is destroyed after its first result.</summary>
    bool needDestory = true;

    public static StringCallback createCallback(string tag, Action<string>? callback)
    {
        // Callbacks created at the same time need different names.
        lastName.Value = Math.Max(lastName.Value + 1, Clock.LocalNow.Ticks);
        string name = $"{tag}_Result_Callback_{lastName.Value.ToString(CultureInfo.InvariantCulture)}";
        var receiver = new SceneObject(name) { KeepAcrossScenes = true }.AddComponent<StringCallback>();
        receiver.mCallback = callback;
        return receiver;
    }

    /// <summary>Creates an object that can receive any number of results.</summary>
    public static StringCallback createDontDestoryCallback(string tag, Action<string>? callback)
    {
        var receiver = createCallback(tag, callback);
        receiver.needDestory = false;
        return receiver;
    }

    [Message]
    public void OnResult(string msg)
    {
        var callback = mCallback;
        if (needDestory)
        {
            // The object lives until the end of the frame. A second result before that must not pay again.
            mCallback = null;
            SceneObject.Destroy();
        }
        callback?.Invoke(msg);
    }
}
