using Morvane.Engine;

namespace QProject;

/// <summary>Creates and loads tables. A broken or missing table is logged, and never stops the game.</summary>
public static partial class ConfigLoader
{
    /// <summary>
    /// Creates a table from the texts at these paths, or from the variants that the player's A/B tests use instead. Errors
    /// are logged. If a variant fails, the player leaves that A/B test for good, and the default texts are loaded. If these
    /// fail, the table stays as it is then: empty, or with the rows of the paths before the error, and without indexes.
    /// </summary>
    public static void LoadDataConfig<TConfigTable>(ref TConfigTable? table, params string[] dataPaths)
        where TConfigTable : class, IConfigDataTable, new()
    {
        string[] defaultPaths = [.. dataPaths];
        ABTestCampaignInfo? campaign = null;
        try
        {
            for (int i = 0; i < dataPaths.Length; i++)
                if (FindCampaign(dataPaths[i]) is { } match)
                {
                    campaign = match;
                    dataPaths[i] = GetVariantPath(dataPaths[i], campaign.CampaignName, Variants[campaign.CampaignName]);
                }
            LoadDataConfigWithoutTryCatch(ref table, dataPaths);
            campaign?.CallResetSetting(Variants[campaign.CampaignName]);
        }
        catch (Exception error)
        {
            LogError("Load Config", table, defaultPaths, error);
            if (campaign != null)
                LoadDefaultTable(ref table, defaultPaths, campaign);
        }
    }

    /// <summary>Creates a table without variants, for callers that handle errors themselves. An existing table is kept.</summary>
    public static void LoadDataConfigWithoutTryCatch<TConfigTable>(ref TConfigTable? table, params string[] dataPaths)
        where TConfigTable : class, IConfigDataTable, new()
    {
        if (table != null)
            return;
        table = new TConfigTable();
        table.BeginLoadAppend();
        foreach (string path in dataPaths)
            table.LoadFromAssetPath(path);
        table.EndLoadAppend();
    }

    /// <summary>Replaces a table by one from the given text. Does nothing if the text is null.</summary>
    public static void LoadConfigDirect<TConfigTable>(ref TConfigTable? table, string? source)
        where TConfigTable : class, IConfigDataTable, new()
    {
        if (source == null)
            return;
        table = new TConfigTable();
        table.LoadFromAsset(source);
    }

    static Dictionary<string, string> Variants => Record.abTestingInfo;

    /// <summary>Returns the first A/B test of the player that has variants of a table.</summary>
    static ABTestCampaignInfo? FindCampaign(string path)
    {
        // Other threads also preload tables. They must not search the scenes for the game object.
        if (!QSystem.IsInstanceValid() || Game.deltaDNAABTestManager.OrNull() is not { } manager)
            return null;
        string name = path.Split('/', StringSplitOptions.RemoveEmptyEntries)[^1];
        return manager.CampaignInfos.Find(campaign =>
            campaign.ConfigFileNames.Contains(name) && Variants.ContainsKey(campaign.CampaignName));
    }

    /// <summary>
    /// Returns the path of a table's variant. The letter of the variant precedes the file name, except in one test. Variant A
    /// is the default table.
    /// </summary>
    static string GetVariantPath(string path, string campaignName, string variant)
    {
        if (variant is "" or "A" or DeltaDNAABTestMng.NoTest)
            return path;
        if (campaignName == "RankingSystem")
            return $"{path}_{variant}";
        string name = path.Split('/', StringSplitOptions.RemoveEmptyEntries)[^1];
        return path.Replace(name, variant == "K" ? $"K_4.14_{name}" : $"{variant}_{name}");
    }

    static void LoadDefaultTable<TConfigTable>(ref TConfigTable? table, string[] paths, ABTestCampaignInfo campaign)
        where TConfigTable : class, IConfigDataTable, new()
    {
        Variants[campaign.CampaignName] = DeltaDNAABTestMng.NoTest;
        // This also clears the field that is being loaded. Otherwise the table would count as loaded, and not be read again.
        Tables.UnLoadConfigsInList(campaign.ConfigVarNames);
        try
        {
            LoadDataConfigWithoutTryCatch(ref table, paths);
            campaign.CallResetSetting(DeltaDNAABTestMng.NoTest);
        }
        catch (Exception error)
        {
            LogError("Load Config [2nd]", table, paths, error);
        }
    }

    static void LogError(string operation, IConfigDataTable? table, string[] paths, Exception error)
    {
        // An error in a table is caused by its text, so the stack trace of the reader does not help.
        string? stack = error is RecordException ? null : error.StackTrace?.Replace(Environment.NewLine, " ");
        Log.Error($"{operation} {table?.GetName() ?? paths[0]} Error = {error.Message}; Stack = {stack?.Trim()}");
    }
}
