namespace QProject;

/// <summary>Asks the hands for something. Its clips begin at once; the status follows after the delay, then the callback.</summary>
public sealed record SetStatusEvent(int stt, float delayTime = 0, Action? callback = null)
{
    public SetStatusEvent(TwoHandStatus status, float delayTime = 0, Action? callback = null) : this((int)status, delayTime, callback) { }
}
