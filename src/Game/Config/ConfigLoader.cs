using Morvane.Engine;

namespace QProject;

/// <summary>Makes and fills tables. A table that is broken or missing is reported and never stops the game.</summary>
public static partial class ConfigLoader
{
    /// <summary>
    /// Makes a table of the texts at these paths, or of the variants that the player's A/B campaigns put in their place.
    /// Whatever goes wrong is logged. A variant that fails is given up for good in favour of the plain texts; else the table
    /// stays as it is then: empty, or with the rows of the paths before the fault, and without indexes.
    /// </summary>
    public static void LoadDataConfig<TConfigTable>(ref TConfigTable? table, params string[] dataPaths)
        where TConfigTable : class, IConfigDataTable, new()
    {
        string[] plainPaths = [.. dataPaths];
        ABTestCampaignInfo? campaign = null;
        try
        {
            for (int i = 0; i < dataPaths.Length; i++)
                if (FindCampaign(dataPaths[i]) is { } decides)
                {
                    campaign = decides;
                    dataPaths[i] = VariantOf(dataPaths[i], campaign.CampaignName, Variants[campaign.CampaignName]);
                }
            LoadDataConfigWithoutTryCatch(ref table, dataPaths);
            campaign?.CallResetSetting(Variants[campaign.CampaignName]);
        }
        catch (Exception error)
        {
            Report("Load Config", table, plainPaths, error);
            if (campaign != null)
                FallBack(ref table, plainPaths, campaign);
        }
    }

    /// <summary>Without variants, for a caller that handles errors itself. A table that is there already is left alone.</summary>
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

    /// <summary>Makes a table of a ready text in place of the one that was there; without a text nothing happens.</summary>
    public static void LoadConfigDirect<TConfigTable>(ref TConfigTable? table, string? source)
        where TConfigTable : class, IConfigDataTable, new()
    {
        if (source == null)
            return;
        table = new TConfigTable();
        table.LoadFromAsset(source);
    }

    static Dictionary<string, string> Variants => Record.abTestingInfo;

    /// <summary>The first campaign of the player that chooses among variants of a table.</summary>
    static ABTestCampaignInfo? FindCampaign(string path)
    {
        // Tables are read ahead on other threads, too, which must not search the scenes for the game.
        if (!QSystem.IsInstanceValid() || Game.deltaDNAABTestManager.OrNull() is not { } manager)
            return null;
        string name = path.Split('/', StringSplitOptions.RemoveEmptyEntries)[^1];
        return manager.CampaignInfos.Find(campaign =>
            campaign.ConfigFileNames.Contains(name) && Variants.ContainsKey(campaign.CampaignName));
    }

    static string VariantOf(string path, string campaignName, string variant)
    {
        if (variant is "" or "A" or DeltaDNAABTestMng.NoTest)
            return path;
        if (campaignName == "RankingSystem")
            return $"{path}_{variant}";
        string name = path.Split('/', StringSplitOptions.RemoveEmptyEntries)[^1];
        return path.Replace(name, variant == "K" ? $"K_4.14_{name}" : $"{variant}_{name}");
    }

    static void FallBack<TConfigTable>(ref TConfigTable? table, string[] paths, ABTestCampaignInfo campaign)
        where TConfigTable : class, IConfigDataTable, new()
    {
        Variants[campaign.CampaignName] = DeltaDNAABTestMng.NoTest;
        // This also empties the field that is being loaded; were it left full, nothing would be read again.
        Tables.UnLoadConfigsInList(campaign.ConfigVarNames);
        try
        {
            LoadDataConfigWithoutTryCatch(ref table, paths);
            campaign.CallResetSetting(DeltaDNAABTestMng.NoTest);
        }
        catch (Exception error)
        {
            Report("Load Config [2nd]", table, paths, error);
        }
    }

    static void Report(string what, IConfigDataTable? table, string[] paths, Exception error)
    {
        // A fault in a table stands in its text, not in the code that read it.
        string? stack = error is RecordException ? null : error.StackTrace?.Replace(Environment.NewLine, " ");
        Log.Error($"{what} {table?.GetName() ?? paths[0]} Error = {error.Message}; Stack = {stack?.Trim()}");
    }
}
