using Morvane.Engine;

namespace QProject;

/// <summary>Offers more arrows during a crossbow battle.</summary>
public sealed partial class BuyArrowUI : Component
{
    sealed class State
    {
        public bool IsShowing;
        public int Clip, Stock;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>It shows, or is about to: nothing is reloaded meanwhile.</summary>
    public static bool isShowing { get => state.Value.IsShowing; set => state.Value.IsShowing = value; }

    /// <summary>What the player had in clip and stock before arrows were lent.</summary>
    public static int tempCurBullet { get => state.Value.Clip; set => state.Value.Clip = value; }
    public static int tempUserBullet { get => state.Value.Stock; set => state.Value.Stock = value; }
}
