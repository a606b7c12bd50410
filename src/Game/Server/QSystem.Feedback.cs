using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Combines the player's feedback with the data that the developers need to understand it.
public sealed partial class QSystem
{
    /// <summary>Returns the player's id on the game's server.</summary>
    public string GetUserId() => string.IsNullOrEmpty(userData.ggid) ? userData.udid ?? "" : userData.ggid;

    public string RawStrToServerStr(string userInputStr, string emailAddress) => string.Create(CultureInfo.InvariantCulture,
        $"{userInputStr}#Level: {userData.level};Golds: {payMoney};Cashes: {gameMoney}#{Device.System}; RAM:{Device.Memory}"
        + $"#{GetUserId()}#{(emailAddress.Contains('@') ? emailAddress : "na")}");
}
