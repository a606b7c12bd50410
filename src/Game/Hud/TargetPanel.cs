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

    const int Pieces = 9;
    const float Seconds = 0.5f;

    /// <summary>Used in a gun's table row instead of a shape if the part does not change.</summary>
    const int Unchanged = 255;

    static readonly Vector3[] directions = [default, new(0, 1, 0), new(1, 0, 0), new(0, -1, 0), new(-1, 0, 0), new(1, 1, 0), new(1, -1, 0), new(-1, 1, 0), new(-1, -1, 0)];

    /// <summary>The shapes for the numbers in the guns' table rows.</summary>
    public SightShape[] listSprite = [];
    public SightPiece Center, Up, Right, Down, Left, UpRight, DownRight, UpLeft, DownLeft;

    [Runtime] public eTypeTarget currentTypeTarget;

    /// <summary>Distance of the straight and the diagonal arms from the centre while the gun has no spread.</summary>
    [Runtime] public float targetUpOgrinalPosition = 15, targetUpRightOgrinalPosition = 15;

    /// <summary>The last tween of each part, which either moves or fades it.</summary>
    readonly Tween?[] tweenAlpha = new Tween?[Pieces];

    static bool IsSniper => Game.player.OrNull()?.gun.OrNull()?.IsSniperGun() == true;

    SightPiece this[Pos place] => place switch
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
        for (var place = Pos.Center; place <= Pos.DownLeft; place++)
        {
            int shape = place == Pos.Center ? gun.spriteCenter : place <= Pos.Left ? gun.spriteUp : gun.spriteUpRight;
            if (shape != Unchanged && shape < listSprite.Length)
                this[place].Shape = listSprite[shape];
            if (place == Pos.Center)
                continue;
            var rest = directions[(int)place] * (place <= Pos.Left ? gun.upLocalY : gun.upRightLocalY);
            Begin(place, Tween.MoveLocal(this[place].Transform, rest, Seconds));
        }
        (targetUpOgrinalPosition, targetUpRightOgrinalPosition) = (gun.upLocalY, gun.upRightLocalY);
        ChangeTypeTarget(gun.typeTarget);
    }

    /// <summary>Shows the parts of one type of crosshair and hides all others.</summary>
    public void ChangeTypeTarget(eTypeTarget type)
    {
        for (var place = Pos.Center; place <= Pos.DownLeft; place++)
            ShowOrNot(place, Has(type, place));
        currentTypeTarget = type;
    }

    static bool Has(eTypeTarget type, Pos place)
    {
        bool isStraight = place is >= Pos.Up and <= Pos.Left, isSlanting = place >= Pos.UpRight;
        return type switch
        {
            eTypeTarget.FiveUp => !isSlanting,
            eTypeTarget.FiveUpRight => !isStraight,
            eTypeTarget.FourUp => isStraight,
            eTypeTarget.FourUpRight => isSlanting,
            eTypeTarget.Eight => place != Pos.Center,
            eTypeTarget.Nine => true,
            eTypeTarget.Crosshair => place == Pos.Center,
            _ => false,
        };
    }

    /// <summary>Fades a part in or out. Only the centre of a sniper rifle appears at once.</summary>
    void ShowOrNot(Pos place, bool visible)
    {
        var piece = this[place];
        if (visible)
        {
            if (place == Pos.Center && IsSniper)
            {
                piece.SceneObject.SetActiveWithChildren(true);
                return;
            }
            tweenAlpha[(int)place]?.Complete();     // a running fade-out would hide the part at its end
            piece.SceneObject.SetActiveWithChildren(true);
            Begin(place, Tween.Tint(piece, piece.Color.WithAlpha(1), Seconds));
        }
        else if (piece.SceneObject.ActiveInHierarchy)
        {
            Begin(place, Tween.Tint(piece, piece.Color.WithAlpha(0), Seconds).Then(() => piece.SceneObject.SetActiveWithChildren(false)));
        }
    }

    void Begin(Pos place, Tween motion)
    {
        tweenAlpha[(int)place]?.Complete();
        tweenAlpha[(int)place] = motion.With(Ease.Linear);
    }

    /// <summary>Moves all arms outwards by this distance from their rest positions.</summary>
    public void UpdateAccuracy(float curMove)
    {
        for (var place = Pos.Up; place <= Pos.DownLeft; place++)
            this[place].Transform.LocalPosition =
                directions[(int)place] * (curMove + (place <= Pos.Left ? targetUpOgrinalPosition : targetUpRightOgrinalPosition));
    }

    /// <summary>Hides all parts at once, without fading.</summary>
    public void DisableAll()
    {
        for (var place = Pos.Center; place <= Pos.DownLeft; place++)
            this[place].SceneObject.SetActiveWithChildren(false);
    }
}
