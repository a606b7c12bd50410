using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// The sheet at the end of a battle that is over as soon as it begins: <c>Results:lost</c>, <c>Results:endless</c>,
/// <c>Results:targets</c>, and in a language as in <c>Results:won-de</c>.
/// </summary>
public sealed class Results : Exhibit
{
    const int Battle = 12, SecondsToSee = 10;

    static readonly ConfigLuckyMissionGiftRecord[] found =
    [
        new() { typeGift = eTypeLuckyGift.GameMoney, number = 1450 },
        new() { typeGift = eTypeLuckyGift.Consumable, value = 0, number = 2 },
        new() { typeGift = eTypeLuckyGift.Consumable, value = 1, number = 1 },
    ];

    float endedAt;

    static string Kind => Choice.Split('-')[0];

    static string Language => Choice.Split('-') is [_, var code] ? code : "en";

    public override int Frames => 1500;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Mission = Battle, Language = Language });
    }

    protected override void OnFrame()
    {
        if (SceneObject.FindFirst<Gameplay>() is not { totalReward: { Count: 0 } } battle || endedAt > 0 || !QSystem.instance.isGameStarted || CutSceneManager.isPlayingCutScene)
            return;
        endedAt = Clock.Time;
        var game = QSystem.instance;
        game.IsWin = Kind != "lost";
        game.missiontype = Kind switch
        {
            "endless" => MissionType.Endless,
            "targets" => MissionType.CrossbowEventTrialTarget,
            _ => MissionType.Normal,
        };
        (ControlResult.zombieKilled, ControlResult.headShots, ControlResult.comboKillBonus) = (26, 840, 310);
        foreach (var thing in found)
        {
            battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(thing));
            battle.AddWaveReward(new ConfigLuckyMissionGiftRecord(thing));
            battle.AddTotalReward(new ConfigLuckyMissionGiftRecord(thing));
        }
        TargetObject.AddToDestroyList(1);
        if (game.IsWin)
            battle.Win();
        else
            battle.Lose();
    }

    public override void Check() => Expect(endedAt > 0 && Clock.Time > endedAt + SecondsToSee);
}
