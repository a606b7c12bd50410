namespace QProject;

/// <summary>A decoration in a scene during an event.</summary>
public sealed class DecorRecord
{
    [Unique] public int decorID;
    public string decorName;
    public int mapID;
    public string mapName;
    public float posX, posY, posZ;
}
