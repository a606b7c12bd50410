namespace QProject;

public sealed partial class GPGSHelper
{
    public void CallPopupAskLoadData() => StartRoutine(AskLoadDataWaiting(FirstCheckSeconds));
}
