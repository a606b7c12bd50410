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
    const int Places = 50;

    static readonly PerRun<LocalGameService> current = new(() => new());

    public static LocalGameService Current => current.Value;

    public bool IsAuthenticated => Preferences.GetInt(SignedInKey) == 1;

    /// <summary>
    /// Id of the game that was first signed in on this computer. It stays the same when another game is loaded.
    /// </summary>
    public string? UserId => Preferences.Has(PlayerKey) ? Preferences.GetText(PlayerKey) : null;

    public void Authenticate(Action<bool> answer)
    {
        if (!Preferences.Has(PlayerKey))
            Preferences.SetText(PlayerKey, Record.udid ?? "");
        Preferences.SetInt(SignedInKey, 1);
        answer(true);
    }

    public void SignOut() => Preferences.SetInt(SignedInKey, 0);

    /// <summary>Returns null if no achievement has this id.</summary>
    public GPGSAchievement? Find(string id)
    {
        if (TotalOf(id) is not { } total)
            return null;
        int steps = Read(StepsKey)[id]?.GetValue<int>() ?? 0;
        return new GPGSAchievement(id, Math.Min(steps, total), total, steps >= total);
    }

    static int? TotalOf(string id) => QAchievementManager.IsRank(id)
        ? 1
        : Tables.configAchievement.FirstOrDefault(tier => tier.IdGoogleAchi == id)?.counter;

    /// <param name="percent">The progress. It never decreases.</param>
    public void ReportProgress(string id, double percent, Action<bool>? answer = null)
    {
        var achievement = Find(id);
        if (achievement != null)
            Keep(id, Math.Max(achievement.currentSteps, (int)(achievement.totalSteps * Math.Clamp(percent, 0, 100) / 100)));
        answer?.Invoke(achievement != null);
    }

    public void Increment(string id, int steps, Action<bool> answer)
    {
        var achievement = Find(id);
        if (achievement != null)
            Keep(id, Math.Min(achievement.totalSteps, achievement.currentSteps + steps));
        answer(achievement != null);
    }

    static void Keep(string id, int steps)
    {
        var all = Read(StepsKey);
        all[id] = steps;
        Preferences.SetText(StepsKey, all.ToJsonString());
    }

    public void ReportScore(long score, string board, Action<bool>? answer = null)
    {
        var all = Read(ScoresKey);
        var places = Scores(board).Append(new GameScore(score, Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)))
            .OrderByDescending(static place => place.Score).DistinctBy(static place => place.Day).Take(Places);
        all[board] = new JsonArray([.. places.Select(static place => new JsonArray(place.Score, place.Day))]);
        Preferences.SetText(ScoresKey, all.ToJsonString());
        answer?.Invoke(true);
    }

    /// <summary>The player's own results, the best first.</summary>
    public IReadOnlyList<GameScore> Scores(string board) => Read(ScoresKey)[board] is JsonArray places
        ? [.. places.OfType<JsonArray>().Select(static place => new GameScore(place[0]!.GetValue<long>(), place[1]!.GetValue<string>()))]
        : [];

    public void ShowAchievements() => Screens.serviceAwards.ShowMe();

    public void ShowLeaderboard() => Screens.serviceScores.ShowMe();

    static JsonObject Read(string key)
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
