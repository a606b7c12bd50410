using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Gives blood its colour: that of all the dead, or that of the player in the effect beside it. The server says whose may be that of
/// the living.
/// </summary>
public sealed class Eff_ChangeParColor : Component
{
    public bool IsEff4Player;

    /// <summary>Hexadecimal, without a sign before them.</summary>
    public string HumanBloodColor = "FF0000", AlienBloodColor = "00FF00";

    protected override void OnCreated()
    {
        var colour = QUtil.HexToColor((IsEff4Player ? Server.IsPlayerBeHitAlienBlood : Server.IsAlienBlood) ? AlienBloodColor : HumanBloodColor);
        if (IsEff4Player)
            GetComponent<Effect>()!.Tint = colour;
        else
            Effect.BloodColour = new Vector3(colour.R, colour.G, colour.B);
    }
}
