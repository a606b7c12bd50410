using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

public class StringCallbackTests : IsolatedTest
{
    [Fact]
    public void A_duplicate_payment_callback_is_handled_once()
    {
        List<string> received = [];
        var callback = StringCallback.createCallback("DoCharge", received.Add);
        Messages.Send(callback.SceneObject, StringCallback.METHOD, "1");
        Messages.Send(callback.SceneObject, StringCallback.METHOD, "1");
        Assert.Equal(["1"], received);
    }
}
