using System.Text.Json.Nodes;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the description of a live event and of its effects on guns.</summary>
public class EventDescriptionTests : GameTest
{
    static JsonObject ShippedDescription => JsonNode.Parse(Resources.Text("DataEvents/eventConfigs")!)!.AsObject();

    static void Load(string key, JsonNode? value)
    {
        var text = ShippedDescription;
        text[key] = value;
        EventStatics.LoadConfig(text.ToJsonString());
    }

    [Theory]
    [InlineData("FULL_UI", "no", true)]
    [InlineData("FULL_UI", "FALSE", false)]
    [InlineData("FULL_UI", "0", true)]
    [InlineData("FULL_UI", "", false)]
    public void Only_false_or_an_empty_value_disables_a_setting(string key, string value, bool isOn)
    {
        Load(key, value);
        Assert.Equal(isOn, EventStatics.FULL_UI);
    }

    [Fact]
    public void The_images_of_an_event_replace_the_default_ones()
    {
        var text = ShippedDescription;
        (text["FULL_UI"], text["CRT_EVT_LOGNAME"]) = ("true", "Ladder");
        EventStatics.LoadConfig(text.ToJsonString());
        Assert.NotNull(Atlas.FindContaining("EventToken" + Atlas.EventSuffix));
        Load("FULL_UI", "false");
        Assert.Equal("", Atlas.EventSuffix);
    }

    [Theory]
    [InlineData("29/05/2017 12:30:00", 0, 30)]
    [InlineData("29/05/2017 00:05:00", 0, 5)]
    [InlineData("29/05/2017 11:05:00", 11, 5)]
    [InlineData("29/05/2017 13:00:00", -1, 0)]
    public void Hours_are_read_in_12_hour_format(string text, int hour, int minute)
    {
        var before = EventStatics.s_mStartEventTime;
        Load("TIME_START", text);
        Assert.Equal(hour < 0 ? before : new DateTime(2017, 5, 29, hour, minute, 0), EventStatics.s_mStartEventTime);
        Assert.Equal(hour < 0, Log.Errors.Count > 0);
    }

    [Theory]
    [InlineData("IAP_PRODUCTS", """[{"index": 1, "iap": "r.undead.x", "price": 1}]""")]
    [InlineData("EVENT_ITEM_EFFECT_COLOR2", """["1/2", "1/2"]""")]
    [InlineData("IAP_PRODUCTS", """[{"index": 1, "iap": "r.undead.x", "price": 1, "value": 99999999999}]""")]
    [InlineData("IAP_PRODUCTS", """[{"index": 1, "iap": "r.undead.x", "price": 1, "type": "GLOVE", "value": "99"}]""")]
    [InlineData("EVENT_PAY_SKIN_ID", "99")]
    [InlineData("MINI_EVENT_INFO", "7")]
    [InlineData("MINI_EVENT_INFO", """[{"form": 1, "form": 2}]""")]
    public void An_event_description_with_an_error_is_ignored(string key, string value)
    {
        string name = EventStatics.currentEventCodeName;
        var text = ShippedDescription;
        (text["CRT_EVT_CODENAME"], text[key]) = ("another", JsonNode.Parse(value));
        EventStatics.LoadConfig(text.ToJsonString());
        Assert.Equal(name, EventStatics.currentEventCodeName);
        Assert.Single(Log.Errors);
    }

    /// <summary>An event may have no skins, gloves or tables of its own. Its crates then contain no skins.</summary>
    [Fact]
    public void A_description_needs_no_more_than_dates_colours_and_products()
    {
        var text = new JsonObject();
        foreach (string key in (string[])
            ["TIME_START", "TIME_END", "IAP_PRODUCTS", "EVENT_ITEM_EFFECT_COLOR1", "EVENT_ITEM_EFFECT_COLOR2", "EVENT_ITEM_EFFECT_COLOR3"])
            text[key] = ShippedDescription[key]!.DeepClone();
        EventStatics.LoadConfig(text.ToJsonString());
        Assert.Equal(("", false, false), (EventStatics.currentEventCodeName, LazyEventController.IsFarmSkinLeft, LazyEventController.IsPaySkinLeft));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Skins_of_an_event_are_found_by_the_names_of_their_assets()
    {
        var text = JsonNode.Parse(Resources.Text("DataEvents/eventAffectResource")!)!.AsObject();
        text["FLAME_BULLET_INFOS"] = JsonNode.Parse("""[{"key": "FlameThrower", "value": [2, "5"]}, {"key": "MGL", "value": [1]}]""");
        text["TRAIL_BULLET_INFOS"] = JsonNode.Parse("""[{"key": "M4", "value": [6]}]""");
        text["SOUNDBREAKER_LIGHT"] = JsonNode.Parse("""[{"key": "Sound Breaker", "value": ["empty", "DataEvents/Light_3;10:20:30"]}]""");
        EventStatics.DoLoadAffectResourceConfig(text.ToJsonString());
        var found = EventStatics.skinEffectDataInfo;
        Assert.Equal(("FlameThrower_5", "M4_6", "M4_6", "Sound Breaker_1", "MGL_1"),
            (found["EF_Flame_5"], found["MyTrail_AS50_6"], found["MyTrail_AS50_6b"], found["Light_3"], found["EF_Noel_MGL"]));
        EventStatics.DoLoadAffectResourceConfig("{}");
        Assert.Equal([2, 5], EventStatics.FlameBulletInfo["FlameThrower"]);
    }
}
