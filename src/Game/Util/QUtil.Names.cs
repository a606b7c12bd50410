namespace QProject;

public static partial class QUtil
{
    /// <summary>The title of an achievement. One of several tiers has its number behind it, which grows when it is done again.</summary>
    public static string GetNameAchievement(ushort idName, int achievementId, byte skull)
    {
        var table = ConfigManager.instance.configAchievement;
        if (table.GetAchievement(achievementId) is not { } tier)
            return "";
        if (tier.loop == 0 && table.CountAchievementByType(tier.objectiveType) == 1)
            return GetString(idName);
        return $"{GetString(idName)} {skull + QSystem.instance.userData.achievementLoopCount.GetValueOrDefault(achievementId)}";
    }

    /// <summary>The file of what a gun's skin does; the gun and the skin stand before and after the line.</summary>
    public static string ConvertSkinNameToEffectName(string skinName) =>
        skinName.Split('_') is [var gun, var skin] ? $"{gun}_effect_{skin}" : $"{skinName}_effect";

    /// <summary>The materials of a gun's skin; null for other names and for guns without any.</summary>
    public static string[]? ConvertSkinNameToMaterialName(string skinNameWithoutSpace) =>
        skinNameWithoutSpace.Split('_') is [var gun, var skin] && BundleUtil.gunMaterialDefine.TryGetValue(gun, out string? materials)
            ? [.. materials.Split(';').Select(material => $"{material}_{skin}")]
            : null;

    /// <summary>The colours of a pair of gloves; null for unknown ones.</summary>
    public static string[]? ConvertHandSkinNameToMaterialName(string handSkinName) =>
        ConfigManager.instance.configHandSkin.GetConfigByName(handSkinName) is { } gloves ? [gloves.matName] : null;
}
