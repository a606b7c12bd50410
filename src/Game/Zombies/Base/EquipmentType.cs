namespace QProject;

/// <summary>Kinds of equipment. Those of live events are hats (9, 10, 11, 14) or held in the hand (12, 13).</summary>
public enum EquipmentType
{
    None = 0,
    Hat = 1,
    Shield = 4,
    EventHalloweenPumpkin = 9,
    EventHat1 = 10,
    EventHat2 = 11,
    EventHandEquip1 = 12,
    EventHandEquip2 = 13,
    EventNoelHat = 14,
}
