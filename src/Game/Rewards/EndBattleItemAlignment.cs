using Morvane.Engine;

namespace QProject;

/// <summary>An entry of the total: a picture and an amount, as close as the picture's own margins allow.</summary>
public sealed class EndBattleItemAlignment : Component
{
    /// <summary>Money lies in piles, with some air around them.</summary>
    const float MarginOfMoney = 10;

    public Label number;

    /// <summary>What it is, and for pieces the skin that they belong to.</summary>
    public Sprite icon, icon_extra;

    [Runtime] public float totalsize;
    public float spacesize = 5;

    /// <summary>Lays the entry out to the right of its place, and answers how wide it is.</summary>
    public float Align(eTypeLuckyGift typeGift)
    {
        if (typeGift == eTypeLuckyGift.Piece)
            spacesize = 0;
        float margin = typeGift is eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney ? MarginOfMoney : 0;
        float picture = icon.Transform.LocalScale.X * (icon.Width - margin);
        icon.Transform.LocalPosition = icon.Transform.LocalPosition with { X = picture / 2 };
        number.Transform.LocalPosition = number.Transform.LocalPosition with { X = picture + spacesize };
        totalsize = spacesize + number.Width + picture;
        if (typeGift == eTypeLuckyGift.Piece && icon_extra.SceneObject.ActiveSelf)
        {
            totalsize = icon_extra.Transform.LocalScale.X * icon_extra.Width;
            icon_extra.Transform.LocalPosition = icon_extra.Transform.LocalPosition with { X = totalsize / 2 };
        }
        return totalsize;
    }

    public float GetTotalSize() => totalsize;
}
