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

    /// <summary>Lays the entry out to the right of its place, the skin first, and answers how wide it is.</summary>
    public float Align(eTypeLuckyGift typeGift)
    {
        float margin = typeGift is eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney ? MarginOfMoney : 0;
        float picture = icon.Transform.LocalScale.X * (icon.Width - margin);
        float skin = icon_extra.SceneObject.ActiveSelf ? icon_extra.Transform.LocalScale.X * icon_extra.Width : 0;
        float left = skin > 0 ? skin + spacesize : 0;
        Place(icon_extra, skin / 2);
        Place(icon, left + picture / 2);
        Place(number, left + picture + spacesize);
        return totalsize = left + picture + spacesize + number.Width;

        static void Place(Component part, float x) => part.Transform.LocalPosition = part.Transform.LocalPosition with { X = x };
    }

    public float GetTotalSize() => totalsize;
}
