using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the screen of the ladder event.</summary>
public class LadderTests : PlayTest
{
    static SceneObject[] Rows =>
        [.. GuiManager.instance.stpatrickEvent.rankGrid.GetComponentsInChildren<EventRankItem>().Select(static row => row.SceneObject)];

    [Fact]
    public void The_ladder_opens_at_claimable_ranks_and_shows_secret_ranks_to_payers()
    {
        int rowsWithSecretRanks = 0;
        PlayOnMap(3000,
            () =>
            {
                EventStatics.Form = EventForm.FORM2;
                Game.lazyEventTokens = Game.lazyEventController!.GetListRank()[^1].ItemRequired;
                Game.userData.isLazyEventPaidUser = true;
                GuiManager.instance.stpatrickEvent.ShowEvent();
                rowsWithSecretRanks = Rows.Length;
                return true;
            },
            () => GuiManager.instance.stpatrickEvent.rankPanel.ScrollPosition.Y > 0,
            () =>
            {
                Rows[^1].GetComponent<EventRankItem>()!.OnClaimClick();
                Assert.True(GuiManager.instance.stpatrickEvent.rankPanel.ScrollPosition.Y > 0);          // no jump to the top
                int before = Game.gameMoney;
                Game.lazyEventTokens = Game.lazyEventController!.GetListRank()[3].ItemRequired;
                Rows[0].GetComponent<EventRankItem>()!.OnClaimClick();
                Assert.Equal(rowsWithSecretRanks + 3, Rows.Length);
                Assert.True(Game.gameMoney > before);
                Assert.Contains(4, Game.userData.claimRankRewardEvent2);
                Game.subMapState = SubMapState.MAP_STATE_EVENT;
                GuiManager.instance.stpatrickEvent.Hide();
                Assert.Equal(SubMapState.MAP_STATE_NONE, Game.subMapState);
                return true;
            });
        AssertNoFaults(Log.Errors);
    }
}
