using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>An object that waits for the answer of a <see cref="NativeClass"/>, which knows it by its name.</summary>
public sealed class StringCallback : Component
{
    public const string METHOD = nameof(OnResult);

    static readonly PerRun<long> lastName = new(() => 0);

    Action<string>? mCallback;

    /// <summary>Whether the listener goes with its first answer.</summary>
    bool needDestory = true;

    public static StringCallback createCallback(string tag, Action<string>? callback)
    {
        // Two of one moment need two names.
        lastName.Value = Math.Max(lastName.Value + 1, Clock.LocalNow.Ticks);
        string name = $"{tag}_Result_Callback_{lastName.Value.ToString(CultureInfo.InvariantCulture)}";
        var waiting = new SceneObject(name) { KeepAcrossScenes = true }.AddComponent<StringCallback>();
        waiting.mCallback = callback;
        return waiting;
    }

    /// <summary>A listener that hears any number of answers.</summary>
    public static StringCallback createDontDestoryCallback(string tag, Action<string>? callback)
    {
        var waiting = createCallback(tag, callback);
        waiting.needDestory = false;
        return waiting;
    }

    [Message]
    public void OnResult(string msg)
    {
        var callback = mCallback;
        if (needDestory)
        {
            // It goes at the end of the frame: a second answer before that must not pay again.
            mCallback = null;
            SceneObject.Destroy();
        }
        callback?.Invoke(msg);
    }
}
