using Morvane.Engine;

namespace QProject;

/// <summary>For developers: hides parts of the scene, for looking at the rest of it. What is off is grey.</summary>
public sealed class UIShowHideModel : DeveloperDialog
{
    public SceneObject btnzombie, btnfence, btngun, btnwall, btnsoundeff, btnsoundbkg;

    [Runtime] public SceneObject? goScene, goFence, goGun, goAllZombie;

    /// <summary>A button that is not here is on.</summary>
    readonly Dictionary<SceneObject, bool> dicMapValue = [];

    protected override void OnFirstFrame()
    {
        Set(btnsoundbkg, Record.isEnableSoundBG);
        Set(btnsoundeff, Record.isEnableSoundEffect);
    }

    void Set(SceneObject button, bool isOn)
    {
        dicMapValue[button] = isOn;
        button.GetComponentInChildren<Label>()!.Color = isOn ? Ink.Bone : Ink.Fog;
    }

    bool IsOn(SceneObject button) => dicMapValue.GetValueOrDefault(button, true);

    public void SetViewAndData(SceneObject button) => Set(button, !IsOn(button));

    protected override void Clicked(string button)
    {
        if (button == "OptionOKBtn")
        {
            RefreshGameBySetting();
            GoOn(Screens.uiShowHideModelControl);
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
