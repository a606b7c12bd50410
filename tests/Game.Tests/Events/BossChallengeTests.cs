using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the boss challenge between its battles.</summary>
public class BossChallengeTests : PlayedGame
{
    [Fact]
    public void After_each_win_chance_chooses_where_it_is_fought_next()
    {
        HashSet<byte> places = [];
        PlayOnMap(3000, null, new GameOptions { Events = "boss" },
            () => Do(() => Game.Choose(MissionType.Frankenstein)),
            () => Do(() =>
            {
                for (int win = 0; win < 100; win++)
                {
                    Game.Mode.AdvanceProgress(Game.Mode.Battle(0)!);
                    GuiManager.instance.frankensteinEvent.ShowEvent();
                    places.Add(Game.GetCurMissionSelect().idPosition);
                }
            }));
        Assert.Equal(Game.lazyEventController!.configBattleFrankenstein!.count, places.Count);
    }
}
