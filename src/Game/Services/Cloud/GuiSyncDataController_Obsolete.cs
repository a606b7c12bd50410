namespace QProject;

public sealed class GuiSyncDataController_Obsolete : GuiController<GuiSyncDataEvent_Obsolete>
{
    public GuiSyncDataEvent_Obsolete? guiEvent => Screen;

    /// <param name="args">The <see cref="SaveLoadType"/>, and whether the start screen opens it.</param>
    public override void Show(params object[] args)
    {
        guiEvent?.SetSaveLoadType(args is [SaveLoadType type, ..] ? type : SaveLoadType.SaveData);
        guiEvent?.SetMainMenuCalled(args is [_, true, ..]);
        guiEvent?.Show();
    }
}
