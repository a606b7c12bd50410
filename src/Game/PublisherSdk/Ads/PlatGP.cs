using System.Text.Json.Nodes;
using QProject;

namespace LAdModule;

/// <summary>Loads and shows videos through a class of the phone. Without that class, no video is ever ready.</summary>
public sealed class PlatGP
{
    readonly NativeClass? mJava = NativeClass.Find("com.xq.sdk.AdAPIV2");

    /// <summary>Whether the network has videos of this type.</summary>
    public bool HasAdType(string platName, AdType type) => mJava?.Call("hasAdType", platName, (int)type) is true;

    /// <summary>Whether the player has paid for a game without videos that start by themselves.</summary>
    public bool CheckIsVIP() => mJava?.Call("checkIsVIP") is true;

    /// <summary>Sets the name of the object that receives the events about videos.</summary>
    public void setEventObjName(string name) => mJava?.Call("setEventObjName", name);

    /// <param name="callback">Receives the available videos as JSON, or an empty text if they are unknown at the moment.</param>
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
