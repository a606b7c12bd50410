using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the boss challenge between its battles.</summary>
public class BossChallengeTests : PlayTest
{
    [Fact]
    public void After_each_win_the_next_position_is_random()
    {
        HashSet<byte> positions = [];
        PlayOnMap(3000, null, new GameOptions { Events = "boss" },
            () => Do(() => Game.SelectMode(MissionType.Frankenstein)),
            () => Do(() =>
            {
                for (int win = 0; win < 100; win++)
                {
                    Game.Mode.AdvanceProgress(Game.Mode.Battle(0)!);
                    GuiManager.instance.frankensteinEvent.ShowEvent();
                    positions.Add(Game.GetCurMissionSelect().idPosition);
                }
            }));
        Assert.Equal(Game.lazyEventController!.configBattleFrankenstein!.count, positions.Count);
    }
}
