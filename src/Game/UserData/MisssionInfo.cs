namespace QProject;

/// <summary>One mission on the world map.</summary>
public struct MisssionInfo
{
    public int battleInfoID;
    /// <summary>Row of the icon table; 255 marks a bonus mission that has been entered.</summary>
    public byte iconID;
    public byte idPosition;

    public MisssionInfo(int battleInfoID) : this(battleInfoID, 0, 0) { }

    public MisssionInfo(int battleInfoID, byte iconID, byte idPosition)
    {
        (this.battleInfoID, this.iconID, this.idPosition) = (battleInfoID, iconID, idPosition);
        RecheckID();
    }

    /// <summary>The battle of the mission, independent of the kind of battle that is being prepared.</summary>
    public readonly BattleConfig? Battle => Game.GetMainMissionBattleConfigById(battleInfoID);

    /// <summary>Updates the position from the table of battles, if it contains this battle.</summary>
    public void RecheckID() => idPosition = Battle?.idPosition ?? idPosition;
}
