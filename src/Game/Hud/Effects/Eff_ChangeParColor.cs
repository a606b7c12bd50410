using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Gives all blood of the dead its colour. The server says whether it may be that of the living.</summary>
public sealed class Eff_ChangeParColor : Component
{
    /// <summary>Hexadecimal, without a sign before them.</summary>
    public string HumanBloodColor = "FF0000", AlienBloodColor = "00FF00";

    protected override void OnCreated()
    {
        var colour = QUtil.HexToColor(SingletonMono<ServerConfigManager>.instance.IsAlienBlood ? AlienBloodColor : HumanBloodColor);
        Effect.BloodColour = new Vector3(colour.R, colour.G, colour.B);
    }
}
