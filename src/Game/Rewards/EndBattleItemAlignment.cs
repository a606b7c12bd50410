using Morvane.Engine;

namespace QProject;

/// <summary>An entry of the total: a picture and an amount, as close together as the margins of the picture allow.</summary>
public sealed class EndBattleItemAlignment : Component
{
    /// <summary>Pictures of money are piles with a margin.</summary>
    const float MarginOfMoney = 10;

    public Label number;

    /// <summary>The picture of the reward, and for pieces the skin to which they belong.</summary>
    public Sprite icon, icon_extra;

    [Runtime] public float totalsize;
    public float spacesize = 5;

    /// <summary>Places the parts from left to right, starting with the skin. Returns the width of the entry.</summary>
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
