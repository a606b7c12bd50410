using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The prizes for the rings of a bull's-eye.
public sealed partial class TargetObject
{
    /// <summary>The colours of the rings, from the centre.</summary>
    public enum ColorIndex { Yellow = 0, Red = 1, Blue = 2, Green = 3, White = 4, Total = 5 }

    const string FreeArrow = "ARROW";

    public static readonly Color[] ColorValue =
        [new(1, 1, 0), new(1, 0, 0), new(0, 182 / 255f, 233 / 255f), new(0, 171 / 255f, 0), new(1, 1, 1)];

    /// <summary>Radius in metres of each ring except the last, from the centre. Empty for other targets.</summary>
    public float[] marks = [];

    /// <summary>Returns the ring at a point. Everything outside the radii is white.</summary>
    public ColorIndex GetRing(Vector3 hitPoint)
    {
        var localPosition = Transform.ToLocal(hitPoint);
        float distance = new Vector2(localPosition.X, localPosition.Y).Length();
        int ring = Array.FindIndex(marks, radius => radius > distance);
        return ring < 0 ? ColorIndex.White : (ColorIndex)ring;
    }

    void DropReward(Vector3 hitpoint)
    {
        var ring = GetRing(hitpoint);
        hitEffect?.Tint = ColorValue[(int)ring];
        PlayHit(hitpoint);
        AddToDestroyList(id);
        Gameplay.ReportBullseye($"{ring}");
        Trace.Event("bullseye", $"ring={ring}");
        foreach (var drop in Tables.configCrossbowBullseyeRewardInfo.GetItemsById((int)ring))
        {
            if (drop.Type == FreeArrow && !TryReturnArrow())
                continue;
            var reward = new ConfigGiftRewardRecord { typeGiftReward = GetRewardType(drop.Type), value = (ushort)drop.Amount };
            var position = Transform.Position - new Vector3(PickRandomOffset(), PickRandomOffset(), PickRandomOffset());
            Screens.giftController?.gift?.GetGift(reward, position);
        }
    }

    static float PickRandomOffset() => RandomSource.Engine.Range(0.5f, 1.5f);

    /// <summary>Gives an arrow back, once per target.</summary>
    bool TryReturnArrow()
    {
        if (freeLife < 1 || Game.player.OrNull()?.gun.OrNull() is not { } gun)
            return false;
        freeLife--;
        gun.curBullet = 0;
        Record.ammoInventory[gun.gunID] = 1;
        return true;
    }

    static eTypeGiftReward GetRewardType(string drop) => drop switch
    {
        "GOLD" => eTypeGiftReward.PayMoney,
        "GRENADE" => eTypeGiftReward.Grenades,
        "AIDKID" => eTypeGiftReward.AidKit,
        "PIECE" => eTypeGiftReward.CrossbowPiece,
        FreeArrow => eTypeGiftReward.CrossbowArrow,
        _ => eTypeGiftReward.GameMoney,
    };
}
