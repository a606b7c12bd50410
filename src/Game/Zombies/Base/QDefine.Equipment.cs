namespace QProject;

// Paths of zombie equipment.
public static partial class QDefine
{
    public const string Hat_Equip_Path = "Prefab/Equipment/Hat/", Shield_Equip_Path = "Prefab/Equipment/Shield/";
    public const string Pumpkin_Equip_Path = "Prefab/Equipment/Pumpkin/Zombie_pumpkin_001";
    public const string Event_Equip_Template_Path = "Prefab/Equipment/Event/Event_Equip_Template";
    public const string Event_Head_Template_Path = "Prefab/Equipment/Event/Event_Head_Template";
}
