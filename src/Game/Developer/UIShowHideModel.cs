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
        Set(btnzombie, IsSeen(goAllZombie));
        Set(btnfence, IsSeen(goFence));
        Set(btngun, IsSeen(goGun));
        Set(btnwall, IsSeen(goScene));
        Set(btnsoundbkg, Record.isEnableSoundBG);
        Set(btnsoundeff, Record.isEnableSoundEffect);
    }

    static bool IsSeen(SceneObject? part) => part.OrNull()?.ActiveSelf != false;

    void Set(SceneObject button, bool isOn)
    {
        dicMapValue[button] = isOn;
        button.GetComponentInChildren<Label>(true)!.Color = isOn ? Ink.Bone : Ink.Fog;
    }

    bool IsOn(SceneObject button) => dicMapValue[button];

    public void SetViewAndData(SceneObject button) => Set(button, !IsOn(button));

    protected override void Clicked(string button)
    {
        if (button == "OptionOKBtn")
        {
            RefreshGameBySetting();
            CloseAndResume(Screens.uiShowHideModelControl);
            return;
        }
        foreach (var known in (ReadOnlySpan<SceneObject>)[btnzombie, btnfence, btngun, btnwall, btnsoundeff, btnsoundbkg])
            if (known.Name == button)
                SetViewAndData(known);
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
