using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Challenges pay pieces of a skin until it is complete.</summary>
public class ChallengeTests : PlayTest
{
    const string Screen = "Challenges(Clone)/", RewardPopup = Screen + "GetPiecePopup/Box/";
    const int Pistol = (int)GunInfos.GUNID.M1911, Rank = 5, Level = 6;

    readonly List<string> results = [];

    static SkinData Skins => Game.userData.gunSkinData["M1911"];

    static ControlResult? Result => GuiManager.instance.uiResultControl!.controlResult;

    static string? GetText(string path) => SceneObject.Find(path)?.GetComponent<Label>()?.Text;

    /// <summary>The steps from the terms of a challenge to its reward.</summary>
    Func<bool>[] PlayChallenge() =>
    [
        () => Click(Screen + "All/Skins/Accept"),
        () => Click(Screen + "All/Fight/Difficulties/Hard"),
        () => Do(() => results.Add($"challenge {Game.curChallengeSelect}")),
        () => Click(Screen + "All/Fight/Start"),
        () => !SkipBattlePrompts() && !GuiManager.instance.guiQuest.SceneObject.ActiveInHierarchy
            && Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true, isGameEnded: false },
        () => Do(() => Game.autoPlay.isAutoPlayBattle = true),
        () => Game.isGameEnded && Result?.goBtnQuit.ActiveInHierarchy == true,
        () => Do(() => Game.autoPlay.isAutoPlayBattle = false),
        () => Do(() => Result!.OnCloseClick()),
        () => IsMapReady && Click("0GuiQuest(Clone)/All/Header/Exit") && !GuiManager.instance.guiQuest.SceneObject.ActiveInHierarchy,
        () => GetText(RewardPopup + "Name") != null,
        () => Do(() => results.Add($"{GetText(RewardPopup + "Name")} {GetText(RewardPopup + "Amount")} {GetText(RewardPopup + "Notice/Number")}")),
    ];

    [Fact]
    public void A_skin_is_won_piece_by_piece_and_put_on()
    {
        PlayOnMap(20_000,
        [
            () => Do(() => Game.levelQuestMission = Rank),
            () => Click("3UnlockItemUI(Clone)/Go/All/Continue"),
            () => Do(() => Game.userData.inventory[Pistol] = Level),
            () => Do(() => Game.userData.questMissionData!.Clear()),
            () => Do(() => GuiManager.instance.guiQuest.ShowQuest()),
            () => Do(() => GuiManager.instance.Show(GuiManager.instance.guiChallengeEventController)),
            .. PlayChallenge(),
            () => Click(RewardPopup + "Close"),
            .. PlayChallenge(),
            () => Click(RewardPopup + "OpenSkin"),
            () => Do(() => GuiManager.instance.controlShop.goSkin.BtnUse_OnClick()),
        ]);
        Assert.Equal(("Gold tooth 7/10 +7", "Congratulations 10/10 +7"), (results[1], results[3]));
        Assert.NotEqual(results[0], results[2]);
        Assert.Equal((1, true), (Skins.CurrentIndex, Skins.IsEnable(1)));
    }

    /// <summary>Also if the player has switched between the two several times.</summary>
    [Fact]
    public void Leaving_a_challenge_that_was_opened_from_a_skin_returns_to_the_skin()
    {
        const string Shop = "0BigShop(Clone)/All/";
        PlayOnMap(1500,
            () => Do(OpenSkins),
            () => Click(Shop + "Skins/Terms/Get"),
            () => Do(OpenSkins),
            () => Click(Shop + "Skins/Terms/Get"),
            () => Click(Screen + "All/Header/Exit"),
            () => Do(() => Assert.True(GuiManager.instance.controlShop.goSkin.SceneObject.ActiveInHierarchy)),
            () => Click(Shop + "Header/Exit"),
            () => Click(Shop + "Header/Exit"),
            () => Do(() => Assert.Null(GuiManager.instance.curDialogShow)));

        static void OpenSkins() =>
            GuiChallengeEvent.OpenSkins(ConfigManager.instance.configItemSkin.records.First(static skin => skin is { picName: "M1911", index: 1 }));
    }
}
