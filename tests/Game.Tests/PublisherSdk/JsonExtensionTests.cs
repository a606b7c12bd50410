using System.Text.Json.Nodes;
using XQSDK;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

public class JsonExtensionTests
{
    static readonly JsonObject json =
        JsonNode.Parse("""{"text": "12", "number": 12, "real": 2.5, "flag": true, "none": null, "part": {"a": [1]}}""")!.AsObject();

    [Theory]
    [InlineData("text", "12", 12)]
    [InlineData("number", "12", 12)]
    [InlineData("real", "2.5", -1)]
    [InlineData("flag", "true", -1)]
    [InlineData("none", "?", -1)]
    [InlineData("missing", "?", -1)]
    [InlineData("part", """{"a":[1]}""", -1)]
    public void Values_of_another_type_return_the_default(string key, string text, int number)
    {
        Assert.Equal(text, json.optString(key, "?"));
        Assert.Equal(number, json.optInt(key, -1));
        Assert.Equal(key == "part" ? 1 : null, json.optJson(key).optArray("a")?.Count);
    }
}
