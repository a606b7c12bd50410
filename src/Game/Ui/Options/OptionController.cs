using Morvane.Engine;

namespace QProject;

/// <summary>
/// The options, on the map and in battles. Changes take effect immediately. The close button
/// discards them, the accept button keeps them.
/// </summary>
public sealed partial class OptionController : Component
{
    /// <summary>The options as they were when the dialog opened.</summary>
    readonly record struct Options(bool Sound, bool Music, bool AutoBuy, float Sensitivity, int ShowDamage, bool Notifications);

    public TagButton soundSP, musicSP, autoSP, showDamageNextStt;
    public Slider sendSlider;
    public Grid grid;
    public SceneObject goShowDamage, goSensitive, goDeleteAccount, goNotification;
    public Label userId;

    Options initial;

    static Options Current => new(Record.isEnableSoundEffect, Record.isEnableSoundBG, Record.isAutoBuyAmmo, Record.sensitivity, Record.showDamageType,
        Record.isUseNotification);

    static bool IsOnMap => Game.curSceneID == SceneID.Map;

    public void ShowMe()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_OPTION;
        SceneObject.SetActive(true);
        initial = Current;
        ShowSwitch(soundSP, Record.isEnableSoundEffect);
        ShowSwitch(musicSP, Record.isEnableSoundBG);
        ShowSwitch(autoSP, Record.isAutoBuyAmmo);
        UpdateShowDamage();
        sendSlider.Value = Game.GetValueSliderSen();
        ShowUserId(Game.GetUserId());
        goShowDamage.SetActive(!IsOnMap);
        goSensitive.SetActive(IsOnMap || !Game.Mode.HasFreeCamera);
        goDeleteAccount.SetActive(IsOnMap);
        goNotification.SetActive(IsOnMap);
        ShowReminders();
        ShowAccount();
        grid.Reposition();
    }

    void ShowUserId(string id) =>
        userId.Text = QUtil.ParseString(TextId.PlayerNumber, id) + (Game.isUseCheat ? $" <> {Game.oneSignalId}" : "");

    public void HideMe()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_OPTION)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        SceneObject.SetActive(false);
    }

    internal static void ShowSwitch(TagButton button, bool isOn)
    {
        button.Text = QUtil.GetString(isOn ? TextId.On : TextId.Off);
        button.Kind = isOn ? ButtonKind.Paper : ButtonKind.Steel;
    }

    [Message]
    void SoundClick()
    {
        ShowSwitch(soundSP, Record.isEnableSoundEffect = !Record.isEnableSoundEffect);
        Game.ApplySoundOption();
    }

    [Message]
    void MusicClick()
    {
        ShowSwitch(musicSP, Record.isEnableSoundBG = !Record.isEnableSoundBG);
        ApplyMusicOption();
    }

    /// <summary>A paused battle stays silent until it continues.</summary>
    static void ApplyMusicOption()
    {
        if (IsOnMap)
            SoundManager.instance.SetEnableSoundBG();
    }

    [Message] void AutoBuyAmmoClick() => ShowSwitch(autoSP, Record.isAutoBuyAmmo = !Record.isAutoBuyAmmo);

    [Message]
    void OnShowDamageClick()
    {
        Record.showDamageType = (Record.showDamageType + 1) % (int)eShowDamage.Count;
        UpdateShowDamage();
    }

    void UpdateShowDamage() => showDamageNextStt.Text = QUtil.GetString((eShowDamage)Record.showDamageType switch
    {
        eShowDamage.IsCrit => TextId.CriticalOnly,
        eShowDamage.Never => TextId.Never,
        _ => TextId.Always,
    });

    [Message] void SenRelease() => Game.SetSensitivity(sendSlider.Value);

    /// <summary>Discards all changes.</summary>
    [Message]
    void OnCloseClick()
    {
        (Record.isEnableSoundEffect, Record.isEnableSoundBG, Record.isAutoBuyAmmo, Record.sensitivity, Record.showDamageType, Record.isUseNotification) =
            initial;
        Game.ApplySoundOption();
        ApplyMusicOption();
        Close();
    }

    [Message]
    void OnAcceptClick()
    {
        if (Current != initial)
            Game.SaveGameLocal();
        Close();
    }

    static void Close() => Screens.Hide(Screens.optionControllerController);
}
