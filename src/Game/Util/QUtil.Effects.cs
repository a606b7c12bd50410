namespace QProject;

public static partial class QUtil
{
    /// <summary>The sound or effect behind a number; empty when it has none.</summary>
    public static string GetPathEffByID(EffectID effectID) => Tables.configEff.GetPathByName(effectID);
}
