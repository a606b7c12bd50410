using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Lies over a boost that is picked for the coming battle. A touch gives it back.</summary>
public sealed class EquippedBoostControl : Component
{
    public const int Empty = -1;

    /// <summary>A <see cref="BoostItems"/>.</summary>
    [Runtime] public int boostItem = Empty;

    [Runtime] public BattleEquip? battleEquip;

    /// <summary>Without a boost it stands edge-on: nobody sees or touches it.</summary>
    public void Show(int boost)
    {
        boostItem = boost;
        Transform.LocalEulerAngles = new Vector3(0, boost == Empty ? 90 : 0, 0);
    }

    [Message]
    void OnHover(bool on)
    {
        if (on && boostItem != Empty)
            battleEquip.OrNull()?.Describe(boostItem);
    }

    [Message]
    public void EquippedClick()
    {
        if (boostItem == Empty)
            return;
        battleEquip.OrNull()?.UpdateBoost(this);
        Touching.RestHere();        // nor does it pick the boost again
    }
}
