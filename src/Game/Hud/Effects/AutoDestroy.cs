using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A widget that fades out within a second, and then returns to its object pool.</summary>
public sealed class AutoDestroy : Component
{
    public enum eType
    {
        /// <summary>Is not despawned: it fades out again and again while it is active.</summary>
        PlayerBehit = 0,
        Skull = 1,

        /// <summary>Represents a gift, which is paid when it has faded out.</summary>
        Gift = 2,
        GameMoney = 3,
        Fatal = 4,
        Multi = 5,
    }

    /// <summary>Speed at which labels rise, in units per second: those of skulls, and all others.</summary>
    const float SkullSpeed = 0.1f, PopupSpeed = 1 / 7f;

    public eType etype;

    /// <summary>The reward that the widget of a gift pays.</summary>
    [Runtime] public ConfigGiftRewardRecord? GiftRewardRecord { get; set; }

    [Runtime] public Vector3 posWorld;
    [Runtime] public bool enable;

    /// <summary>Seconds left, which is also the alpha.</summary>
    [Runtime] public float t = 1;

    Icon? sprite;
    Label? label;
    Vector3 localScaleLabel;

    /// <summary>Starts the effect.</summary>
    /// <param name="pos">The position in the scene that it refers to.</param>
    public void Enable(Vector3 pos) => (enable, posWorld) = (true, pos);

    protected override void OnFirstFrame()
    {
        (sprite, label) = (GetComponent<Icon>(), GetComponent<Label>());
        localScaleLabel = Transform.LocalScale;
    }

    protected override void OnFrame()
    {
        if (!enable)
            return;
        float speed = etype switch { eType.Skull => SkullSpeed, eType.PlayerBehit => 0, _ => PopupSpeed };
        if (sprite != null && etype != eType.Gift)
        {
            if (etype != eType.Skull)
                Move(Vector3.UnitY * speed);
            Fade(sprite);
        }
        if (label == null || etype == eType.PlayerBehit)
            return;
        Move(etype == eType.Gift ? new Vector3(-1, 1, 0) : Vector3.UnitY * speed);
        if (etype == eType.Gift)
            Transform.LocalScale = localScaleLabel * Math.Max(0, t - Clock.Delta);
        Fade(label);
    }

    void Move(Vector3 speed) => Transform.LocalPosition += Vector3.Transform(speed * Clock.Delta, Transform.LocalRotation);

    void Fade(Widget widget)
    {
        t -= Clock.Delta;
        widget.Alpha = t;
        if (t > 0)
            return;
        widget.Alpha = t = 1;
        DespawnThis();
    }

    public void DespawnThis()
    {
        if (etype == eType.Gift)
            Screens.giftController.OrNull()?.gift.OrNull()?.GetRewardFormGift(SceneObject, posWorld);
        else if (etype != eType.PlayerBehit)
            Screens.shotPopupController.OrNull()?.shotPopup.OrNull()?.Despawn(SceneObject);
    }
}
