namespace QProject;

public sealed class SyncDataController : GuiController<SyncDataGui>
{
    public SyncDataGui? syncData => Screen;

    public override void Show(params object[] args) => syncData?.ShowMe();
}
