using System.Text;
using Morvane.Engine;

namespace QProject;

/// <summary>Values of the player that most reports contain, at the time of the report.</summary>
public static class PlayerValues
{
    public const string FirstGun = "GunSlot1", SecondGun = "GunSlot2";

    /// <summary>Values for a missing gun, in reports that include it.</summary>
    public const string NoGun = "NONE", NotAvailable = "NA";

    public static object? Get(string key) => key switch
    {
        "UserRank" or "UserLevel" => Record.level,
        "UserGolds" => Record.payMoney,
        "UserCash" => Record.gameMoney,
        "PaidTimes" => Game.purchasedCount,
        "UserValue" => Record.purchasedMoney,
        "UserType" => ((UserType)Record.userType).ToString(),
        "UserVersion" => Record.newUserVersion,
        "NRUABType" => Record.abTestingManager!.GetNRUBalanceABType(),
        "NRUNewMissionBalanceABType" => Record.abTestingManager!.GetNRUNewMissionBalanceABType(),
        "ABType" => Record.abTestingManager!.GetPromotePackABType(),
        "Playing Minutes" => PlayedMinutes,
        "UserId" => Game.trackingManager.OrNull()?.GetUserId(),
        "UserID" => string.IsNullOrEmpty(Record.ggid) ? Record.udid : Record.ggid,
        "NetworkStatus" => QSystem.getNetworkStatus(),
        "CurBattleIDs" => BattleIds,
        "BattleType" => Game.Mode.ReportName,
        FirstGun => GetGunInSlot(DataPlayerDefault.Default_SlotEqui1),
        SecondGun => GetGunInSlot(DataPlayerDefault.Default_SlotEqui2),
        _ => throw new ArgumentException($"There is no player value {key} for reports."),
    };

    /// <summary>Minutes played in all runs. Halves are rounded to the nearest even number.</summary>
    public static long PlayedMinutes => Game.playingTimeInMin + (long)MathF.Round((Clock.RealTime - Game.realTimeStartPlayingGame) / 60);

    /// <summary>Numbers of the battles on the map, each followed by ";".</summary>
    public static string BattleIds
    {
        get
        {
            var text = new StringBuilder();
            foreach (var mission in Record.dicMission.Values)
                text.Append(System.Globalization.CultureInfo.InvariantCulture, $"{mission.battleInfoID};");
            return text.ToString();
        }
    }

    /// <summary>The gun in hand.</summary>
    public static string CurrentGun => GetGunInSlot(Game.player.OrNull()?.gun.OrNull()?.GetCurGunIdx() ?? -1) ?? NotAvailable;

    static string? GetGunInSlot(int slot) => Record.equipedItems.TryGetValue(slot, out int gun)
        ? Tables.configItem.GetConfigByID(gun)?.picName
        : null;
}
