using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A local replacement for an online game service: one player, who can sign in and out, with achievements and best results.
/// Everything is saved in the preferences, and is only visible to this player.
/// </summary>
public sealed partial class LocalGameService
{
    const string PlayerKey = "gameServicePlayer", SignedInKey = "gameServiceSignedIn", StepsKey = "gameServiceSteps", ScoresKey = "gameServiceScores";

    /// <summary>Maximum number of days on a leaderboard, each with its best result.</summary>
    const int MaxScores = 50;

    static readonly PerRun<LocalGameService> current = new(() => new());

    public static LocalGameService Current => current.Value;

    public bool IsAuthenticated => Preferences.GetInt(SignedInKey) == 1;

    /// <summary>
    /// Id of the game that was first signed in on this computer. It stays the same when another game is loaded.
    /// </summary>
    public string? UserId => Preferences.Has(PlayerKey) ? Preferences.GetText(PlayerKey) : null;

    public void Authenticate(Action<bool> callback)
    {
        if (!Preferences.Has(PlayerKey))
            Preferences.SetText(PlayerKey, Record.udid ?? "");
        Preferences.SetInt(SignedInKey, 1);
        callback(true);
    }

    public void SignOut() => Preferences.SetInt(SignedInKey, 0);

    /// <summary>Returns null if no achievement has this id.</summary>
    public GPGSAchievement? FindAchievement(string id)
    {
        if (GetTotalSteps(id) is not { } total)
            return null;
        int steps = ReadObject(StepsKey)[id]?.GetValue<int>() ?? 0;
        return new GPGSAchievement(id, Math.Min(steps, total), total, steps >= total);
    }

    static int? GetTotalSteps(string id) => QAchievementManager.IsRank(id)
        ? 1
        : Tables.configAchievement.FirstOrDefault(tier => tier.IdGoogleAchi == id)?.counter;

    /// <param name="percent">The progress. It never decreases.</param>
    public void ReportProgress(string id, double percent, Action<bool>? callback = null)
    {
        var achievement = FindAchievement(id);
        if (achievement != null)
            SaveSteps(id, Math.Max(achievement.currentSteps, (int)(achievement.totalSteps * Math.Clamp(percent, 0, 100) / 100)));
        callback?.Invoke(achievement != null);
    }

    public void Increment(string id, int steps, Action<bool> callback)
    {
        var achievement = FindAchievement(id);
        if (achievement != null)
            SaveSteps(id, Math.Min(achievement.totalSteps, achievement.currentSteps + steps));
        callback(achievement != null);
    }

    static void SaveSteps(string id, int steps)
    {
        var stepsById = ReadObject(StepsKey);
        stepsById[id] = steps;
        Preferences.SetText(StepsKey, stepsById.ToJsonString());
    }

    public void ReportScore(long score, string board, Action<bool>? callback = null)
    {
        var scoresByBoard = ReadObject(ScoresKey);
        var scores = GetScores(board).Append(new GameScore(score, Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)))
            .OrderByDescending(static gameScore => gameScore.Score).DistinctBy(static gameScore => gameScore.Day).Take(MaxScores);
        scoresByBoard[board] = new JsonArray([.. scores.Select(static gameScore => new JsonArray(gameScore.Score, gameScore.Day))]);
        Preferences.SetText(ScoresKey, scoresByBoard.ToJsonString());
        callback?.Invoke(true);
    }

    /// <summary>The player's own results, the best first.</summary>
    public IReadOnlyList<GameScore> GetScores(string board) => ReadObject(ScoresKey)[board] is JsonArray entries
        ? [.. entries.OfType<JsonArray>().Select(static entry => new GameScore(entry[0]!.GetValue<long>(), entry[1]!.GetValue<string>()))]
        : [];

    public void ShowAchievements() => Screens.serviceAwards.ShowMe();

    public void ShowLeaderboard() => Screens.serviceScores.ShowMe();

    static JsonObject ReadObject(string key)
    {
        try
        {
            return JsonNode.Parse(Preferences.GetText(key, "{}")) as JsonObject ?? [];
        }
        catch (JsonException)
        {
            Log.ErrorOnce($"{key} cannot be read: it counts as empty");
            return [];
        }
    }
}
