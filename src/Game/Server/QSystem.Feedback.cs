using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>What a player has to say, with what the makers need to know to understand it.</summary>
public sealed partial class QSystem
{
    /// <summary>By this the makers' server knows the player.</summary>
    public string GetUserId() => string.IsNullOrEmpty(userData.ggid) ? userData.udid ?? "" : userData.ggid;

    public string RawStrToServerStr(string userInputStr, string emailAddress) => string.Create(CultureInfo.InvariantCulture,
        $"{userInputStr}#Level: {userData.level};Golds: {payMoney};Cashes: {gameMoney}#{Device.System}; RAM:{Device.Memory}#{GetUserId()}#{(emailAddress.Contains('@') ? emailAddress : "na")}");
}
