using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows what the player has won or spent as a rising number. The change events have no arguments, so the code that changes
/// an amount has to set it here first. One object listens to the events and shows the numbers one after the other. In a
/// battle, money is shown as flying digits instead.
/// </summary>
public sealed partial class TextChangeEff : Component
{
    readonly record struct TextChangeEffInfo(string info, int value, int pricetype, Vector3? posShow);

    sealed class Pending
    {
        public int Cash, Gold, BoostId, BoostAmount, Tokens, SkinParts, Gun, Skin;
        public bool HasPosition;
        public Vector3 Position;
    }

    const string Template = "Prefab/UI/BigShop/EffTextChange";

    /// <summary>Kinds of changes besides those of <see cref="PriceType"/>. Boosts begin at 1000.</summary>
    const int FirstBoost = 1000, AidKits = 2000, Grenades = 2001, Tokens = 3000, SkinParts = 4000;

    static readonly PerRun<Pending> pending = new(() => new Pending());

    public static int gamemoney { get => pending.Value.Cash; set => pending.Value.Cash = value; }
    public static int paymoney { get => pending.Value.Gold; set => pending.Value.Gold = value; }

    /// <summary>2000 for aid kits, 2001 for grenades, and 1000 plus its number for a boost.</summary>
    public static int boostId { get => pending.Value.BoostId; set => pending.Value.BoostId = value; }
    public static int boostAmount { get => pending.Value.BoostAmount; set => pending.Value.BoostAmount = value; }
    public static int tokenamount { get => pending.Value.Tokens; set => pending.Value.Tokens = value; }
    public static int skinpartamount { get => pending.Value.SkinParts; set => pending.Value.SkinParts = value; }
    public static int gunid { get => pending.Value.Gun; set => pending.Value.Gun = value; }
    public static int skinid { get => pending.Value.Skin; set => pending.Value.Skin = value; }

    /// <summary>Whether the next number rises from <see cref="posShow"/>, such as from the button that was pressed.</summary>
    public static bool isShowAtPos { get => pending.Value.HasPosition; set => pending.Value.HasPosition = value; }
    public static Vector3 posShow { get => pending.Value.Position; set => pending.Value.Position = value; }

    /// <summary>Where numbers start. Null on the copies that are such numbers.</summary>
    public SceneObject? goCen;
    public ParNumControler? parNumControler;

    /// <summary>Seconds from one number to the next.</summary>
    public float DELAY_PER_EFF = 0.25f;

    readonly Queue<TextChangeEffInfo> listEff = [];
    float delayCounter;

    /// <summary>
    /// The frame after the last change. Numbers are shown only after it, when all changes of one frame are known.
    /// </summary>
    int timeDelayUpdate;

    protected override void OnFirstFrame()
    {
        if (goCen == null)
            return;
        Game.GamemoneyChange += GamemoneyChange;
        Game.PaymoneyChange += PaymoneyChange;
        Game.BoostItemChange += BoostItemChange;
        Game.LazyEventTokensChange += LazyTokenChange;
        Game.SkinPartChange += SkinPartChange;
    }

    protected override void OnRemoved()
    {
        if (goCen == null || !QSystem.IsInstanceValid())
            return;
        Game.GamemoneyChange -= GamemoneyChange;
        Game.PaymoneyChange -= PaymoneyChange;
        Game.BoostItemChange -= BoostItemChange;
        Game.LazyEventTokensChange -= LazyTokenChange;
        Game.SkinPartChange -= SkinPartChange;
    }

    void GamemoneyChange() => gamemoney = Enqueue(gamemoney, (int)PriceType.PriceTypeGame);

    void PaymoneyChange() => paymoney = Enqueue(paymoney, (int)PriceType.PriceTypePay);

    void BoostItemChange() => boostAmount = Enqueue(boostAmount, boostId);

    void LazyTokenChange() => tokenamount = Enqueue(tokenamount, Tokens);

    void SkinPartChange() => skinpartamount = Enqueue(skinpartamount, SkinParts);

    /// <summary>Queues a number. Always returns 0, which resets the pending amount.</summary>
    int Enqueue(int amount, int kind)
    {
        if (amount == 0)
            return 0;
        string text = kind == SkinParts
            ? (amount > 0 ? $"{amount}x " : "") + QUtil.GetString(GunSkinManager.instance.GetNameID(gunid, skinid))
            : (amount > 0 ? "+" : "") + QUtil.GetStringFormatNum(amount);
        listEff.Enqueue(new TextChangeEffInfo(text, amount, kind, isShowAtPos ? posShow : null));
        (timeDelayUpdate, isShowAtPos) = (Clock.Frame + 1, false);
        return 0;
    }

    protected override void OnFrame()
    {
        if (delayCounter > 0)
        {
            delayCounter -= Clock.RealDelta;
        }
        else if (Clock.Frame > timeDelayUpdate && listEff.TryDequeue(out var change))
        {
            delayCounter = DELAY_PER_EFF;
            ShowEff(change);
        }
    }

    void ShowEff(TextChangeEffInfo change)
    {
        if (Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            bool isLoss = change.value < 0;
            if (change.pricetype == (int)PriceType.PriceTypePay)
                parNumControler.OrNull()?.Play(isLoss ? ePopup.SubGold : ePopup.AddGold, change.value);
            else if (change.pricetype == (int)PriceType.PriceTypeGame)
                parNumControler.OrNull()?.Play(isLoss ? ePopup.SubMoney : ePopup.AddMoney, change.value);
            return;
        }
        var start = goCen!.Transform.Position;
        if (change.posShow is { } position)
            start = start with { X = position.X, Y = position.Y };
        EffectPoolManager.instance.SpawnOnScreen(Template, start)?.GetComponent<TextChangeEff>()?.ShowOneEff(change.info, change.pricetype);
    }
}
