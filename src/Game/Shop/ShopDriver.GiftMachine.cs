using Morvane.Engine;

namespace QProject;

public sealed partial class ShopDriver
{
    /// <summary>Gold that it keeps when it pays for a spin, because a revive is worth more.</summary>
    const int ReservedGold = 20;

    static ControlTimingGift? Machine => Screens.timingGiftController.OrNull()?.controlTimingGift;

    /// <summary>
    /// Spins the reels of the gift machine while a quest requires it: for free if possible, otherwise for gold.
    /// </summary>
    IEnumerator<Wait> SpinReels()
    {
        if (!IsRequestedByQuest(QuestType.Draw))
            yield break;
        GuiManager.FindMap()?.TimingGift();
        yield return ScreenUpdate;
        if (Machine is not { SceneObject.ActiveInHierarchy: true } machine)
            yield break;
        for (int reel = 0; reel < machine.itemsPos.Count && IsRequestedByQuest(QuestType.Draw); reel++)
        {
            var (free, gold) = (machine.btnFreeSpin[reel].SceneObject, machine.btnGoldSpin[reel].SceneObject);
            if (free.ActiveInHierarchy)
                PointerEvents.Click(free);
            else if (Game.payMoney >= TGConst.cost[reel] + ReservedGold)
                PointerEvents.Click(gold);
            yield return ScreenUpdate;
        }
        yield return Wait.Until(() => !machine.isSpinning());
        machine.HideTimingGift();
        yield return ScreenUpdate;
    }
}
