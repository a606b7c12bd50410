using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Services;

public class FriendsTests : PlayTest
{
    static GuiFBEvent Friends => GuiManager.instance.guiFriendListEvent;

    [Fact]
    public void The_friends_screen_is_preloaded_after_five_minutes_on_the_map()
    {
        float startTime = 0;
        PlayOnMap(20000,
            () => Do(() => startTime = Clock.Time),
            () => SceneObject.FindAll<GuiFBEvent>().Any() || Clock.Time > startTime + 301,
            () => Do(() => Assert.InRange(Clock.Time - startTime, 299, 302)),
            () => Do(() => Assert.False(Friends.SceneObject.ActiveSelf)));
    }

    /// <summary>
    /// Friends who joined by an invitation count, and the lowest milestone that has not been claimed is the next one.
    /// </summary>
    [Fact]
    public void Friends_count_towards_milestones()
    {
        (int Friends, int[] Claimed, string Gold, int Marker)[] cases =
            [(0, [0, 0, 0, 0], "10", -1), (12, [0, 0, 0, 0], "10", 0), (16, [1, 0, 1, 0], "20", 1), (25, [1, 1, 1, 1], "40", -1)];
        PlayOnMap(2000, () => Do(() => Assert.All(cases, static data =>
        {
            (Game.userData.numOfOtherFriend, Game.userData.getRewardsFriendsInfo) = (data.Friends, data.Claimed);
            Friends.ShowFriendList(forceShowWithoutFB: true);
            Assert.Equal((data.Gold, $"{Math.Min(20, data.Friends)}", data.Marker),
                (Friends.rewardAmount.Text, Friends.currentProgress.Text, Friends.currentMarker));
            Friends.Hide();
        })), () => Do(() =>
        {
            HttpClient.instance.server = static (_, _) =>
            {
                var response = new FBEncode();
                response.addInt(QXKeys.QX_RESP_KEY_SUCCESS, 1);
                response.addInt(QXKeys.QX_RESP_KEY_INT_RESULT, 2);
                return (HttpClient.Success, response.toByteArray());
            };
            Game.AskSmartInviteUser("me");
            Assert.Equal(27, Game.userData.numOfOtherFriend);
        }));
    }

    [Fact]
    public void Without_a_network_waiting_ends_after_half_a_minute()
    {
        float startTime = 0;
        PlayOnMap(4000,
            () => Do(() =>
            {
                Friends.ShowFriendList(forceShowWithoutFB: false);
                startTime = Clock.Time;
            }),
            () => QMessageBox.instance.isMessageBoxShowing,
            () => Do(() => Assert.InRange(Clock.Time - startTime, 29.5f, 30.5f)),
            () => Click("OK/Ok"),
            () => Do(() => Assert.False(Friends.SceneObject.ActiveSelf || QMessageBox.instance.isMessageBoxShowing)));
    }

    [Fact]
    public void Selected_friends_are_invited_and_already_invited_ones_are_not_listed() => PlayOnMap(2000,
        () => Do(() =>
        {
            foreach (string name in new[] { "Ash", "Mort", "Morgan" })
                Game.userData.friendlist!.AddInfoToInvitableList(new FBUserInfo(name, name, $"/pictures/{name}_n.jpg?size=1"));
            Game.listToInviteByUniqueId = ["Mort"];
            Friends.ShowFriendList(forceShowWithoutFB: true);
            Friends.invitableFriendBoard.SceneObject.SetActive(true);
        }),
        () => Do(() =>
        {
            var rows = Friends.invitableFriendBoard.GetComponentsInChildren<FriendItem>();
            Assert.Equal(["Friend1", "Friend3"], rows.Select(static row => row.Name));
            PointerEvents.Click(rows[1].SceneObject);
            Assert.Equal(["Morgan"], Game.facebookEventManager!.facebookManager.listToInvite);
            Assert.Equal(["Mort", "Morgan"], Game.listToInviteByUniqueId);
            PointerEvents.Click(rows[1].SceneObject);
            Assert.Empty(Game.facebookEventManager!.facebookManager.listToInvite);
        }));
}
