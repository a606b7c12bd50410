using System.Text;
using Morvane.Engine;

namespace QProject;

// Changes of lendable boosts are tracked in two ways: in a log per boost, which is kept while the game runs, and in
// reports of boosts that were gained or lost.
public sealed partial class QSystem
{
    public Dictionary<BoostItems, StringBuilder> inventoryLoggers = [];

    /// <summary>Starts a log for each lendable boost that the player has and that has no log yet.</summary>
    public void LoadBoostItemToTracker(string source)
    {
        foreach (var boost in BoostItemsExtensions.Lendable)
            if (GetRemainBoostItemValue(boost) > 0 && !inventoryLoggers.ContainsKey(boost))
                inventoryLoggers[boost] = new StringBuilder(
                    $"S:{boost};{source};IS:{SavedText.Format(userData.inventoryBoostItemTrialTime.ContainsKey((int)boost))};");
    }

    /// <summary>
    /// Logs that a feature, given by a short code such as "D3", has set the count of a boost. Here and
    /// below, boosts without a log are ignored.
    /// </summary>
    public void SetValueBoostItemToTracker(BoostItems boost, string fromfeature, int valuetoset) =>
        inventoryLoggers.GetValueOrDefault(boost)?.Append($"S:{fromfeature}:{SavedText.Format(valuetoset)};");

    public void GetValueBoostItemToTracker(BoostItems boost, string fromfeature, int valuetoget) =>
        inventoryLoggers.GetValueOrDefault(boost)?.Append($"G:{fromfeature}:{SavedText.Format(valuetoget)};");

    /// <summary>Ends the log of a boost and returns it; "na" if there is none.</summary>
    public string GetBoostItemLogFromTracker(BoostItems boost, int endValue) =>
        inventoryLoggers.GetValueOrDefault(boost)?.Append($"E:{SavedText.Format(endValue)}").ToString() ?? "na";

    /// <summary>Reports the log of a boost that the player no longer has.</summary>
    public void ActionWithBoostProblem(BoostItems boost)
    {
        trackingManager.OrNull()?.LogFBBoostItemProblem(GetBoostItemLogFromTracker(boost, 0));
        inventoryLoggers.Remove(boost);
    }

    public void CheckProblemBoostItemWhenLocalSave()
    {
        foreach (var boost in BoostItemsExtensions.Lendable)
            if (inventoryLoggers.ContainsKey(boost) && GetRemainBoostItemValue(boost) == 0)
                ActionWithBoostProblem(boost);
    }

    /// <summary>
    /// Returns how many of a boost are left. For a lendable boost, 1 or more means that the player owns it, or has it for a
    /// time. Loans for a number of battles are not included: see <see cref="GetTimeOfTrialBoost"/>.
    /// </summary>
    public int GetRemainBoostItemValue(BoostItems boost) => userData.inventoryBoostItem.GetValueOrDefault((int)boost);

    public void BoostMonitor_Receive(BoostItems boostname, string reason) => ReportBoost("Receive", boostname, reason);

    public void BoostMonitor_Remove(BoostItems boostname, string reason) => ReportBoost("Remove", boostname, reason);

    void ReportBoost(string action, BoostItems boost, string reason)
    {
        if (boost.IsLendable())
            trackingManager.OrNull()?.BoostItemMonitor(action, boost.ToString(), reason);
    }

    /// <summary>Reports the boost logs in the preferences, and deletes them. This version of the game only reads them.</summary>
    public void CheckBackupDataBoostProblem()
    {
        foreach (var boost in BoostItemsExtensions.Lendable)
        {
            string key = "BoostProblem_" + boost;
            if (!Preferences.Has(key))
                continue;
            trackingManager.OrNull()?.LogFBBoostItemProblem(Preferences.GetText(key));
            Preferences.Delete(key);
        }
    }

    /// <summary>
    /// Reports the received and the removed boost in the preferences, with the reasons. This version of the game only reads them.
    /// </summary>
    public void HandlePushLogToServer_BoostItemMonitor()
    {
        ReportSaved("BoostMonitorRC_", "Receive");
        ReportSaved("BoostMonitorRM_", "Remove");

        void ReportSaved(string key, string action)
        {
            if (!Preferences.Has(key))
                return;
            string text = Preferences.GetText(key);
            var (boost, reason) = text.Split(';') is [var first, var second] ? (first, second) : ("ParseError", text);
            trackingManager.OrNull()?.BoostItemMonitor(action, boost, reason);
        }
    }
}
