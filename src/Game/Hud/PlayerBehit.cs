using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Shows at the edge of the screen where an attack came from, and of what kind it was.</summary>
public sealed class PlayerBehit : Component
{
    /// <summary>The centres of the four edges.</summary>
    public Transform transBottom, transLeft, transRight, transTop;

    /// <summary>The marks of a hand, which is rotated like the attack, of a head, and of other attacks.</summary>
    public Effect par1, par2, par3;
    public float ParSize = 1.2f;

    /// <summary>Rotation in degrees: for the left hand downwards and upwards, then for the right one.</summary>
    public float rot1, rot2 = -90, rot3 = 180, rot4 = 90;

    /// <summary>Redden the edge that an attack came from, in the order of <see cref="ePlayerBehit"/>.</summary>
    public Tweener[] edges = [];

    public void ShowMe() => Transform.LocalPosition = Vector3.Zero;

    public void CreateBehitEffect(ePlayerBehit side, AnimAttackType animAttack)
    {
        PlayDamageFlash(edges[(int)side]);
        var position = side switch
        {
            ePlayerBehit.Bottom => transBottom.LocalPosition,
            ePlayerBehit.Left => transLeft.LocalPosition,
            ePlayerBehit.Right => transRight.LocalPosition,
            ePlayerBehit.Top => transTop.LocalPosition,
            _ => Vector3.Zero,
        };
        var (effect, rotation) = animAttack switch
        {
            AnimAttackType.LeftHandDown => (par1, rot1),
            AnimAttackType.LeftHandUp => (par1, rot2),
            AnimAttackType.RightHandDown => (par1, rot3),
            AnimAttackType.RightHandUp => (par1, rot4),
            AnimAttackType.Head => (par2, par2.StartRotation),
            AnimAttackType.None or AnimAttackType.RightHandStick => (par3, par3.StartRotation),
            _ => (null, 0),
        };
        if (effect == null)
            return;
        var random = RandomSource.Engine;
        effect.Transform.LocalPosition = position + new Vector3(random.Next(-1, 1), random.Next(-1, 1), 0);
        (effect.StartRotation, effect.SizeFactor) = (rotation, ParSize);
        effect.SceneObject.SetActive(true);
        effect.Play();
    }

    static void PlayDamageFlash(Tweener edge)
    {
        edge.SceneObject.SetActive(true);
        edge.ResetToBeginning();
        edge.PlayForward();
    }
}
