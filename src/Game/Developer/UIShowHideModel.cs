using Morvane.Engine;

namespace QProject;

/// <summary>For developers: hides parts of the scene and mutes sounds. Buttons of disabled parts are grey.</summary>
public sealed class UIShowHideModel : DeveloperDialog
{
    public SceneObject btnzombie, btnfence, btngun, btnwall, btnsoundeff, btnsoundbkg;

    [Runtime] public SceneObject? goScene, goFence, goGun, goAllZombie;

    readonly Dictionary<SceneObject, bool> dicMapValue = [];

    /// <summary>
    /// Updates the buttons to the current state, because the battle may be another
    /// one, and the options also change the sounds.
    /// </summary>
    public void Refresh()
    {
        SetButton(btnzombie, IsVisible(goAllZombie));
        SetButton(btnfence, IsVisible(goFence));
        SetButton(btngun, IsVisible(goGun));
        SetButton(btnwall, IsVisible(goScene));
        SetButton(btnsoundbkg, Record.isEnableSoundBG);
        SetButton(btnsoundeff, Record.isEnableSoundEffect);
    }

    static bool IsVisible(SceneObject? part) => part.OrNull()?.ActiveSelf != false;

    void SetButton(SceneObject button, bool isOn)
    {
        dicMapValue[button] = isOn;
        button.GetComponentInChildren<Label>(includeInactive: true)!.Color = isOn ? Palette.Bone : Palette.Fog;
    }

    bool IsOn(SceneObject button) => dicMapValue[button];

    public void SetViewAndData(SceneObject button) => SetButton(button, !IsOn(button));

    protected override void OnButtonClicked(string button)
    {
        if (button == "OptionOKBtn")
        {
            RefreshGameBySetting();
            CloseAndResume(Screens.uiShowHideModelControl);
            return;
        }
        foreach (var option in (ReadOnlySpan<SceneObject>)[btnzombie, btnfence, btngun, btnwall, btnsoundeff, btnsoundbkg])
            if (option.Name == button)
                SetViewAndData(option);
    }

    public void RefreshGameBySetting()
    {
        goAllZombie.OrNull()?.SetActive(IsOn(btnzombie));
        goFence.OrNull()?.SetActive(IsOn(btnfence));
        goGun.OrNull()?.SetActive(IsOn(btngun));
        goScene.OrNull()?.SetActive(IsOn(btnwall));
        Record.isEnableSoundBG = IsOn(btnsoundbkg);
        SoundManager.instance.SetEnableSoundBG();
        Record.isEnableSoundEffect = IsOn(btnsoundeff);
        Game.ApplySoundOption();
    }
}
