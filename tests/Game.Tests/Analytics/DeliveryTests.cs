using AppBundle;
using Morvane.Engine;
using Xunit;

namespace Morvane.Game.Tests.Analytics;

/// <summary>Tests the messages about content packs that are delivered on demand.</summary>
public class DeliveryTests : IsolatedTest
{
    [Theory]
    [InlineData("""{"packName":"x","code":4,"msg":"done"}""", "x COMPLETED done")]
    [InlineData("""{"packName":"x","code":"4"}""", "x COMPLETED ")]
    [InlineData("""{"packName":"x","code":4.5}""", null)]
    [InlineData("""{"packName":"","code":4}""", null)]
    [InlineData("""{"packName":"x","packName":"y","code":4}""", null)]
    [InlineData("""["x",4]""", null)]
    [InlineData("{", null)]
    public void A_message_is_forwarded_if_it_has_a_name_and_a_status(string text, string? expected)
    {
        string? last = null;
        var listener = AppBundleUtilsListener.newListener((name, status, remark) => last = $"{name} {status} {remark}");
        Assert.NotEqual(listener.Name, AppBundleUtilsListener.newListener((_, _, _) => { }).Name);
        Messages.Send(listener.SceneObject, "OnMessage", text);
        Assert.Equal(expected, last);
    }
}
