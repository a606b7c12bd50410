namespace QProject;

public static partial class QUtil
{
    /// <summary>Returns the path of an equipment's template; empty if there is none.</summary>
    public static string GetEquipmentSourcePath(ushort equipId)
    {
        if ((EquipmentType)equipId is EquipmentType.EventHalloweenPumpkin or EquipmentType.EventNoelHat)
            return QDefine.Pumpkin_Equip_Path;
        return Tables.configEquipment.GetEquipmentItem(equipId) is not { } row ? "" : (EquipmentType)row.EquipmentType switch
        {
            EquipmentType.Hat => QDefine.Hat_Equip_Path + row.SourceName,
            EquipmentType.Shield => QDefine.Shield_Equip_Path + row.SourceName,
            EquipmentType.EventHalloweenPumpkin or EquipmentType.EventNoelHat => QDefine.Pumpkin_Equip_Path,
            _ => "",
        };
    }
}
