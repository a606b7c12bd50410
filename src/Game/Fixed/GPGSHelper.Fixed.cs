namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class GPGSHelper
{
    public void CallPopupAskLoadData() => StartRoutine(AskLoadDataWaiting(FirstWait));
}
