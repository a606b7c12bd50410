using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Covers a boost that is picked for the coming battle. A click returns it.</summary>
public sealed class EquippedBoostControl : Component
{
    public const int Empty = -1;

    /// <summary>A <see cref="BoostItems"/>.</summary>
    [Runtime] public int boostItem = Empty;

    [Runtime] public BattleEquip? battleEquip;

    /// <summary>
    /// Sets the boost. Without one, the marker is turned edge-on, so that it is invisible and cannot be clicked.
    /// </summary>
    public void Show(int boost)
    {
        boostItem = boost;
        Transform.LocalEulerAngles = new Vector3(0, boost == Empty ? 90 : 0, 0);
    }

    [Message]
    void OnHover(bool isOver)
    {
        if (isOver && boostItem != Empty)
            battleEquip.OrNull()?.ShowDescription(boostItem);
    }

    [Message]
    public void EquippedClick()
    {
        if (boostItem == Empty)
            return;
        battleEquip.OrNull()?.UpdateBoost(this);
        PointerEvents.IgnoreDoubleClick();        // the second half of a double click would pick the boost again
    }
}
