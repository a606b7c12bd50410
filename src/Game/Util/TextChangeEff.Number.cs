using System.Numerics;
using Morvane.Engine;

namespace QProject;

// A single rising number with the icon of what it counts. It returns to its pool at the end.
public sealed partial class TextChangeEff
{
    public Label? textlb;
    public Widget? iconGame, iconPay, iconskinpart;
    public Sprite? iconBoost;

    /// <summary>How far it rises, in units, and its speed in units per second.</summary>
    public float lenghtMove = 10, speed = 1;
    public TweenAlpha? tweenAlphaShow;

    Tween? tween;

    /// <summary>Sprites of the boosts, by boost number. The amount is hidden for some, because it means nothing there.</summary>
    static readonly (string Sprite, bool HasAmount)[] boosts =
    [
        ("InfiBullet", false), ("NoReload", false), ("50Dam", true), ("30Firerate", true), ("DoubleCash", false), ("DoubleExp", true),
        ("DoubleFatal", true), ("NeverRepair", false),
    ];

    /// <summary>Starts the number. Its kind is a <see cref="PriceType"/>, or a constant such as <see cref="AidKits"/>.</summary>
    void ShowOneEff(string info, int kind)
    {
        textlb.OrNull()?.Text = kind - FirstBoost is >= 0 and var boost && boost < boosts.Length && !boosts[boost].HasAmount ? "" : info;
        iconPay.OrNull()?.SceneObject.SetActive(kind == (int)PriceType.PriceTypePay);
        iconGame.OrNull()?.SceneObject.SetActive(kind == (int)PriceType.PriceTypeGame);
        iconskinpart.OrNull()?.SceneObject.SetActive(kind == SkinParts);
        if (iconBoost != null)
        {
            iconBoost.SceneObject.SetActive(SpriteOf(kind) != null);
            iconBoost.SpriteName = SpriteOf(kind) ?? iconBoost.SpriteName;
            QUtil.CheckAtlatHaveSprite(iconBoost);
        }
        tween?.Kill();
        tween = Tween.MoveLocal(Transform, Transform.LocalPosition + new Vector3(0, lenghtMove, 0), lenghtMove / speed).With(Ease.QuadOut).IgnoreTimeScale()
            .Then(() => EffectPoolManager.instance.DeSpawnEff(Transform));
        tweenAlphaShow.OrNull()?.ResetToBeginning();
        tweenAlphaShow.OrNull()?.PlayForward();
    }

    static string? SpriteOf(int kind) => kind switch
    {
        AidKits => "ItemAID",
        Grenades => "ItemGra",
        Tokens => "EventToken",
        >= FirstBoost when kind - FirstBoost < boosts.Length => boosts[kind - FirstBoost].Sprite,
        _ => null,
    };
}
