using Morvane.Engine;

namespace QProject;

/// <summary>For developers: selects how the rotation of the view by touch is smoothed.</summary>
public sealed class GuiMovingSettingEvent : DeveloperDialog
{
    public Toggle cbType1, cbType2, cbType3;

    protected override void OnFirstFrame()
    {
        var current = Game.inputManager.OrNull()?.smoothType;
        cbType1.IsOn = current == SmoothType.SMOOTH_TYPE_1;
        cbType2.IsOn = current == SmoothType.SMOOTH_TYPE_2;
        cbType3.IsOn = current == SmoothType.SMOOTH_TYPE_3;
    }

    protected override void OnButtonClicked(string button)
    {
        if (button != "BtnOK")
            return;
        if (Game.inputManager.OrNull() is { } input)
            input.smoothType = cbType1.IsOn ? SmoothType.SMOOTH_TYPE_1
                : cbType2.IsOn ? SmoothType.SMOOTH_TYPE_2
                : cbType3.IsOn ? SmoothType.SMOOTH_TYPE_3
                : input.smoothType;
        CloseAndResume(Screens.uiMovingSettingController);
    }
}
