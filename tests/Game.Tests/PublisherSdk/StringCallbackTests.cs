using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

public class StringCallbackTests : Fresh
{
    [Fact]
    public void A_shop_that_says_twice_in_a_moment_that_somebody_has_paid_is_heard_once()
    {
        List<string> heard = [];
        var waiting = StringCallback.createCallback("DoCharge", heard.Add);
        Messages.Send(waiting.SceneObject, StringCallback.METHOD, "1");
        Messages.Send(waiting.SceneObject, StringCallback.METHOD, "1");
        Assert.Equal(["1"], heard);
    }
}
