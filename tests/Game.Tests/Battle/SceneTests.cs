using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>A whole battle in every scene, with its own entrances, barriers and windows.</summary>
public class SceneTests : PlayedGame
{
    const int Minutes = 60 * 50;                    // frames

    sealed class Fight
    {
        public bool IsWon, HasEnded;
        public int DoorsDown, PanesBroken;
    }

    static Fight Watch(GameOptions options)
    {
        var fight = new Fight();
        Play(4 * Minutes, _ =>
        {
            if (!Gameplay.IsInstanceValid() || !QSystem.instance.isGameStarted || fight.HasEnded)
                return;
            (fight.IsWon, fight.HasEnded) = (QSystem.instance.IsWin, QSystem.instance.isGameEnded);
            fight.DoorsDown = SceneObject.FindAll<ObstacleBase>(true).Count(barrier => barrier.State == ObstacleBase.ObstacleState.Down);
            fight.PanesBroken = SceneObject.FindAll<ObjWindow>(true).Count(pane => !pane.SceneObject.ActiveSelf);
        }, options: options with { Auto = true });
        return fight;
    }

    public static TheoryData<string> Scenes => [.. Enum.GetNames<SceneID>().Skip((int)SceneID.Hospital).SkipLast(1)];

    [Theory, MemberData(nameof(Scenes))]
    public void A_battle_is_fought_to_its_end(string scene)
    {
        var fight = Watch(new GameOptions { Scene = scene });
        Assert.Equal((true, true), (fight.HasEnded, fight.IsWon));
    }

    [Fact]
    public void The_dead_break_what_is_in_their_way()
    {
        var fight = Watch(new GameOptions { Mission = 9 });
        Assert.True(fight.DoorsDown > 0 && fight.PanesBroken > 0, $"{fight.DoorsDown} barriers are down, {fight.PanesBroken} panes are broken");
    }
}
