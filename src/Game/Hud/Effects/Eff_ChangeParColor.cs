using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Sets the colour of blood: that of all zombies, or that of the player in the effect on the same object. The
/// server decides which of them have alien blood.
/// </summary>
public sealed class Eff_ChangeParColor : Component
{
    public bool IsEff4Player;

    /// <summary>Hexadecimal digits, without a leading #.</summary>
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
