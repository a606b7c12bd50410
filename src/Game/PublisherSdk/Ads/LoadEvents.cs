using Morvane.Engine;

namespace LAdModule;

/// <summary>Receives the phone's events about videos. The phone finds this object by its name.</summary>
public sealed class LoadEvents : Component
{
    sealed class Listeners
    {
        public Action<bool, EventData>? LoadResult;
        public Action<int, EventData>? Close;
        public Action<bool, int, EventData>? PlayResult;
    }

    static readonly PerRun<Listeners> listeners = new(() => new Listeners());

    /// <summary>Raised when a video was loaded, or could not be loaded.</summary>
    public static event Action<bool, EventData> LoadResultEvent { add => listeners.Value.LoadResult += value; remove => listeners.Value.LoadResult -= value; }

    /// <summary>Raised with whether a video was watched to its end, and where it was shown.</summary>
    public static event Action<bool, int, EventData> PlayResultEvent
    {
        add => listeners.Value.PlayResult += value;
        remove => listeners.Value.PlayResult -= value;
    }

    public static event Action<int, EventData> CloseEvent { add => listeners.Value.Close += value; remove => listeners.Value.Close -= value; }

    [Message] public void onLoadSuccess(string data) => listeners.Value.LoadResult?.Invoke(true, EventData.Parse(data));

    [Message] public void onLoadFail(string data) => listeners.Value.LoadResult?.Invoke(false, EventData.Parse(data));

    [Message] public void onPlaySuccess(string data) => NotifyPlayResult(true, EventData.Parse(data));

    [Message] public void onPlayFail(string data) => NotifyPlayResult(false, EventData.Parse(data));

    [Message]
    public void onClose(string data)
    {
        var item = EventData.Parse(data);
        listeners.Value.Close?.Invoke(GetPosition(item), item);
    }

    static void NotifyPlayResult(bool isWatched, EventData item) => listeners.Value.PlayResult?.Invoke(isWatched, GetPosition(item), item);

    static int GetPosition(EventData item) => __InternalHelper.getPos(item.channel, item.unit);
}
