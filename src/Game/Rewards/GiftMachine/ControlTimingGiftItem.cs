using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A gift on a reel.</summary>
public sealed class ControlTimingGiftItem : Component
{
    const float PulseSeconds = 0.3f, Pulse = 1.1f;

    static readonly Color[] constColor = [Palette.Cash, Palette.Gold, Palette.Armour];

    public Label amount;
    public Sprite icon;
    public Widget border;

    Vector3 mScale;

    protected override void OnCreated() => mScale = border.Transform.LocalScale;

    public void SetDataView(ConfigTGItemData gift)
    {
        icon.SpriteName = gift.iconName;
        amount.Text = QUtil.GetStringFormatNum(gift.amount);
        amount.Color = constColor[Math.Min(gift.colorID, constColor.Length - 1)];
    }

    /// <summary>Called when the gift was won. Enlarges it for a moment.</summary>
    public void OnGettingItem() =>
        Tween.Scale(border.Transform, mScale * Pulse, PulseSeconds).With(Ease.SineInOut).Then(FinishGettingItem);

    void FinishGettingItem() => Tween.Scale(border.Transform, mScale, PulseSeconds).With(Ease.SineInOut);
}
