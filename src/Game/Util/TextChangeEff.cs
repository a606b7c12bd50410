using Morvane.Engine;

namespace QProject;

/// <summary>
/// The rising +N label. The change events carry no arguments: whoever changes an amount writes it here first, and the label
/// reads it when the event fires.
/// </summary>
public sealed partial class TextChangeEff : Component
{
    sealed class Pending
    {
        public int Cash, Gold, BoostId, BoostAmount, Tokens, SkinParts, Gun, Skin;
    }

    static readonly PerRun<Pending> pending = new(() => new Pending());

    public static int gamemoney { get => pending.Value.Cash; set => pending.Value.Cash = value; }
    public static int paymoney { get => pending.Value.Gold; set => pending.Value.Gold = value; }
    /// <summary>2000 for aid kits, 2001 for grenades, 1000 and the boost's number for a boost.</summary>
    public static int boostId { get => pending.Value.BoostId; set => pending.Value.BoostId = value; }
    public static int boostAmount { get => pending.Value.BoostAmount; set => pending.Value.BoostAmount = value; }
    public static int tokenamount { get => pending.Value.Tokens; set => pending.Value.Tokens = value; }
    public static int skinpartamount { get => pending.Value.SkinParts; set => pending.Value.SkinParts = value; }
    public static int gunid { get => pending.Value.Gun; set => pending.Value.Gun = value; }
    public static int skinid { get => pending.Value.Skin; set => pending.Value.Skin = value; }
}
