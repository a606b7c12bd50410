namespace QProject;

public sealed class UIReplayControl : GuiController<UIReplay>;
