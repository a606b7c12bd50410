using Morvane.Engine;

namespace QProject;

/// <summary>An entry of the total: a picture and an amount, as close together as the margins of the picture allow.</summary>
public sealed class EndBattleItemAlignment : Component
{
    /// <summary>Pictures of money are piles with a margin.</summary>
    const float MoneyMargin = 10;

    public Label number;

    /// <summary>The picture of the reward, and for pieces the skin to which they belong.</summary>
    public Sprite icon, icon_extra;

    [Runtime] public float totalsize;
    public float spacesize = 5;

    /// <summary>Places the parts from left to right, starting with the skin. Returns the width of the entry.</summary>
    public float Align(eTypeLuckyGift typeGift)
    {
        float margin = typeGift is eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney ? MoneyMargin : 0;
        float iconWidth = icon.Transform.LocalScale.X * (icon.Width - margin);
        float skinWidth = icon_extra.SceneObject.ActiveSelf ? icon_extra.Transform.LocalScale.X * icon_extra.Width : 0;
        float left = skinWidth > 0 ? skinWidth + spacesize : 0;
        SetX(icon_extra, skinWidth / 2);
        SetX(icon, left + iconWidth / 2);
        SetX(number, left + iconWidth + spacesize);
        return totalsize = left + iconWidth + spacesize + number.Width;

        static void SetX(Component part, float x) => part.Transform.LocalPosition = part.Transform.LocalPosition with { X = x };
    }

    public float GetTotalSize() => totalsize;
}
