using System.Text.Json.Nodes;
using QProject;

namespace LAdModule;

/// <summary>Lets the phone's own class load and show videos. Without it nothing is ever ready.</summary>
public sealed class PlatGP
{
    readonly NativeClass? mJava = NativeClass.Find("com.xq.sdk.AdAPIV2");

    /// <summary>The network has videos of this kind.</summary>
    public bool HasAdType(string platName, AdType type) => mJava?.Call("hasAdType", platName, (int)type) is true;

    /// <summary>The player has paid for a game without videos that come by themselves.</summary>
    public bool CheckIsVIP() => mJava?.Call("checkIsVIP") is true;

    /// <summary>Names the object that hears what becomes of videos.</summary>
    public void setEventObjName(string name) => mJava?.Call("setEventObjName", name);

    /// <param name="callback">Hears what videos there are, as JSON; an empty text when that is not known now.</param>
    public void GetAdConfig(Action<string> callback) =>
        mJava?.Call("getAdConfig", StringCallback.createCallback("getADConfig", callback).Name, StringCallback.METHOD);

    public void LoadAd(AdType poolType, List<AdDetail> items) =>
        mJava?.Call("LoadAd", (int)poolType, new JsonArray([.. items.Select(item => ToJson(poolType, item))]).ToJsonString());

    public void ShowAd(int position, AdType type, AdDetail item) => mJava?.Call("ShowAd", position, ToJson(type, item).ToJsonString());

    public void SendFirebaseLog(string category, string? action) => mJava?.Call("sendFirebaseLog", category, action);

    public void SendFacebookLog(string eventName, string data) => mJava?.Call("sendFacebookLog", eventName, data);

    static JsonObject ToJson(AdType poolType, AdDetail detail) => new()
    {
        ["channel"] = detail.mAdPlat,
        ["type"] = (int)detail.mAdUnitType,
        ["appId"] = detail.mAdAppID,
        ["appKey"] = detail.mAdAppKey,
        ["unit"] = detail.mAdUnitID,
        ["bottom"] = detail.bottom,
        ["bgColor"] = detail.bgColor,
        ["revert"] = detail.toJson(poolType),
    };
}
