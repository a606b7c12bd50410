namespace QProject;

/// <summary>A request to the hands. Its clips start at once; after the delay the status changes and the callback runs.</summary>
public sealed record SetStatusEvent(int stt, float delayTime = 0, Action? callback = null)
{
    public SetStatusEvent(TwoHandStatus status, float delayTime = 0, Action? callback = null) : this((int)status, delayTime, callback) { }
}
