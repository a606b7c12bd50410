using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The crosshair of guns that are aimed by hand: a centre and eight arms, of which each gun shows some. The
/// arms move apart with the spread of the gun.
/// </summary>
public sealed class TargetPanel : Component
{
    public enum Pos { Center = 0, Up = 1, Right = 2, Down = 3, Left = 4, UpRight = 5, DownRight = 6, UpLeft = 7, DownLeft = 8 }

    const int PartCount = 9;
    const float TweenSeconds = 0.5f;

    /// <summary>Used in a gun's table row instead of a shape if the part does not change.</summary>
    const int Unchanged = 255;

    /// <summary>Direction in which each part moves away from the centre, in the order of <see cref="Pos"/>.</summary>
    static readonly Vector3[] directions =
    [
        default, new(0, 1, 0), new(1, 0, 0), new(0, -1, 0), new(-1, 0, 0),
        new(1, 1, 0), new(1, -1, 0), new(-1, 1, 0), new(-1, -1, 0),
    ];

    /// <summary>The shapes for the numbers in the guns' table rows.</summary>
    public CrosshairShape[] listSprite = [];
    public SightPiece Center, Up, Right, Down, Left, UpRight, DownRight, UpLeft, DownLeft;

    [Runtime] public eTypeTarget currentTypeTarget;

    /// <summary>Distance of the straight and the diagonal arms from the centre while the gun has no spread.</summary>
    [Runtime] public float targetUpOgrinalPosition = 15, targetUpRightOgrinalPosition = 15;

    /// <summary>The last tween of each part, which either moves or fades it.</summary>
    readonly Tween?[] tweenAlpha = new Tween?[PartCount];

    static bool IsSniper => Game.player.OrNull()?.gun.OrNull()?.IsSniperGun() == true;

    SightPiece this[Pos part] => part switch
    {
        Pos.Up => Up,
        Pos.Right => Right,
        Pos.Down => Down,
        Pos.Left => Left,
        Pos.UpRight => UpRight,
        Pos.DownRight => DownRight,
        Pos.UpLeft => UpLeft,
        Pos.DownLeft => DownLeft,
        _ => Center,
    };

    protected override void OnCreated()
    {
        if (!IsSniper)
            Center.SceneObject.SetActive(false);
    }

    /// <summary>Applies the look from a gun's table row.</summary>
    public void SetTypeTarget(UpgradeWeaponRecord gun)
    {
        for (var part = Pos.Center; part <= Pos.DownLeft; part++)
        {
            int shape = part == Pos.Center ? gun.spriteCenter : part <= Pos.Left ? gun.spriteUp : gun.spriteUpRight;
            if (shape != Unchanged && shape < listSprite.Length)
                this[part].Shape = listSprite[shape];
            if (part == Pos.Center)
                continue;
            var restPosition = directions[(int)part] * (part <= Pos.Left ? gun.upLocalY : gun.upRightLocalY);
            Begin(part, Tween.MoveLocal(this[part].Transform, restPosition, TweenSeconds));
        }
        (targetUpOgrinalPosition, targetUpRightOgrinalPosition) = (gun.upLocalY, gun.upRightLocalY);
        ChangeTypeTarget(gun.typeTarget);
    }

    /// <summary>Shows the parts of one type of crosshair and hides all others.</summary>
    public void ChangeTypeTarget(eTypeTarget type)
    {
        for (var part = Pos.Center; part <= Pos.DownLeft; part++)
            ShowOrNot(part, HasPart(type, part));
        currentTypeTarget = type;
    }

    static bool HasPart(eTypeTarget type, Pos part)
    {
        bool isStraight = part is >= Pos.Up and <= Pos.Left, isDiagonal = part >= Pos.UpRight;
        return type switch
        {
            eTypeTarget.FiveUp => !isDiagonal,
            eTypeTarget.FiveUpRight => !isStraight,
            eTypeTarget.FourUp => isStraight,
            eTypeTarget.FourUpRight => isDiagonal,
            eTypeTarget.Eight => part != Pos.Center,
            eTypeTarget.Nine => true,
            eTypeTarget.Crosshair => part == Pos.Center,
            _ => false,
        };
    }

    /// <summary>Fades a part in or out. Only the centre of a sniper rifle appears at once.</summary>
    void ShowOrNot(Pos part, bool visible)
    {
        var widget = this[part];
        if (visible)
        {
            if (part == Pos.Center && IsSniper)
            {
                widget.SceneObject.SetActiveWithChildren(true);
                return;
            }
            tweenAlpha[(int)part]?.Complete();     // a running fade-out would hide the part at its end
            widget.SceneObject.SetActiveWithChildren(true);
            Begin(part, Tween.Tint(widget, widget.Color.WithAlpha(1), TweenSeconds));
        }
        else if (widget.SceneObject.ActiveInHierarchy)
        {
            Begin(part, Tween.Tint(widget, widget.Color.WithAlpha(0), TweenSeconds).Then(() => widget.SceneObject.SetActiveWithChildren(false)));
        }
    }

    void Begin(Pos part, Tween tween)
    {
        tweenAlpha[(int)part]?.Complete();
        tweenAlpha[(int)part] = tween.With(Ease.Linear);
    }

    /// <summary>Moves all arms outwards by this distance from their rest positions.</summary>
    public void UpdateAccuracy(float curMove)
    {
        for (var part = Pos.Up; part <= Pos.DownLeft; part++)
            this[part].Transform.LocalPosition =
                directions[(int)part] * (curMove + (part <= Pos.Left ? targetUpOgrinalPosition : targetUpRightOgrinalPosition));
    }

    /// <summary>Hides all parts at once, without fading.</summary>
    public void DisableAll()
    {
        for (var part = Pos.Center; part <= Pos.DownLeft; part++)
            this[part].SceneObject.SetActiveWithChildren(false);
    }
}
