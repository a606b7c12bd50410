using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

public class StringCallbackTests : Fresh
{
    [Fact]
    public void A_duplicate_payment_callback_is_handled_once()
    {
        List<string> heard = [];
        var waiting = StringCallback.createCallback("DoCharge", heard.Add);
        Messages.Send(waiting.SceneObject, StringCallback.METHOD, "1");
        Messages.Send(waiting.SceneObject, StringCallback.METHOD, "1");
        Assert.Equal(["1"], heard);
    }
}
