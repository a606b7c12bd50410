using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The menu of a paused battle: the player's quests, and the buttons to resume and to leave.</summary>
public sealed partial class PauseGameUI : Component
{
    const string versionFile = "Version/Build";

    public Label versionNumber, buildNumber;
    public GuiQuestItemSimple[] mainQuestItem = [];

    protected override void OnFirstFrame()
    {
        var build = new BuildConfig();
        build.LoadConfig(versionFile);
        versionNumber.Text = QUtil.GetString(TextId.Version) + build.currentConfigStore.buildVersion;
        buildNumber.Text = QUtil.GetString(TextId.Build) + build.currentConfigStore.timeStamp;
    }

    public void Show()
    {
        Transform.LocalPosition = Vector3.Zero;
        SceneObject.SetActive(true);
        UpdateMainQuestInfo();
        SoundManager.instance.PauseSoundBack();
    }

    void UpdateMainQuestInfo()
    {
        int row = 0;
        foreach (int quest in Record.questMissionData?.Keys ?? Enumerable.Empty<int>())
            if (row < mainQuestItem.Length)
                mainQuestItem[row++].SetInfo(quest);
    }

    public void Hide() => SceneObject.SetActive(false);

    [Message]
    public void OnResumeClick()
    {
        if (Screens.mainUIController.OrNull() is { } battle)
            Screens.Show(battle);
        CloseMenu();
        Game.player.OrNull()?.gun.OrNull()?.isChangeBulletNum = true;
    }

    /// <summary>Closes the menu, so that the battle can continue or end.</summary>
    static void CloseMenu()
    {
        Screens.Hide(Screens.pauseGameUIController!);
        Game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);
        SoundManager.instance.SetEnableSoundBG();
    }

    [Message]
    public void OnSettingCLick() => Screens.Show(Screens.optionControllerController);
}
