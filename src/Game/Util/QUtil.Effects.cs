namespace QProject;

public static partial class QUtil
{
    /// <summary>Returns the resource path of a sound or effect; empty if the table does not have it.</summary>
    public static string GetPathEffByID(EffectID effectID) => Tables.configEff.GetPathByName(effectID);
}
