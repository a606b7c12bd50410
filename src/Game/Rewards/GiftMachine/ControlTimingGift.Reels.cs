using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The reels. They are created once from the table, and spin until the drawn gift is between the notches.
public sealed partial class ControlTimingGift
{
    const string CellTemplate = "Prefab/UI/TimingGiftItem";

    /// <summary>Number of gifts that are repeated at the end of a reel, because three are visible at a time.</summary>
    const int RepeatedGifts = 3;

    /// <summary>
    /// Speed factors of a reel. The first and the last curve are over the seconds of their phase. The
    /// second one is over the fraction (0 to 1) of the distance on which the reel slows down.
    /// </summary>
    public Curve curveStart, curveDown, curveEnd;

    /// <summary>The bars of the reels, which move randomly while a reel spins.</summary>
    public List<ProgressBar> processBar;

    [Runtime] public float processBarVal;

    Tween? processTweener;

    static SpinItem BuildReel(Grid reel, int panel)
    {
        var spin = new SpinItem { configItems = Tables.configTGItem.GetAllItemOfSpin((byte)panel) };
        spin.nOfItems = spin.configItems.Count;
        foreach (var gift in spin.configItems.Concat(spin.configItems.Take(RepeatedGifts)))
        {
            if (Resources.Template(CellTemplate)?.Create(reel.Transform).GetComponent<ControlTimingGiftItem>() is not { } cell)
                continue;
            cell.SetDataView(gift);
            spin.giftItems.Add(cell);
        }
        reel.Reposition();
        return spin;
    }

    /// <param name="drawn">Index of the gift at which the reel stops.</param>
    /// <param name="minGifts">Number of gifts that pass before, rounded down to whole rounds of the reel.</param>
    static void Start(SpinItem spin, int drawn, int minGifts)
    {
        int rounds = minGifts / spin.nOfItems;
        spin.curstate = SpinState.Start;
        spin.maxSpeed = spin.curSpeed = TGConst.maxSpeed;
        spin.targetItemID = drawn;
        spin.loopCount = drawn + rounds * spin.nOfItems + spin.nOfItems - spin.curItemID;
        spin.curStartTime = spin.curEndTime = 0;
    }

    void Spin(int reel)
    {
        var (spin, grid, seconds) = (curPinItem[reel], itemsPos[reel], Clock.Delta);
        switch (spin.curstate)
        {
            case SpinState.Start:
                spin.curStartTime += seconds;
                Move(grid, spin, spin.maxSpeed * seconds * curveStart.Evaluate(spin.curStartTime));
                if (spin.curStartTime >= GetDuration(curveStart))
                    spin.curstate = SpinState.Up;
                break;
            case SpinState.Up:
                Move(grid, spin, spin.curSpeed * seconds);
                Track(grid, spin);
                if (spin.loopCount <= TGConst.scrollLimit)
                    spin.curstate = SpinState.Down;
                break;
            case SpinState.Down:
                Move(grid, spin, spin.curSpeed * seconds);
                Track(grid, spin);
                SlowDown(grid, spin);
                if (spin.curSpeed <= 0)
                    (spin.curEndTime, spin.curstate) = (0, SpinState.End);
                break;
            case SpinState.End:
                spin.curEndTime += seconds;
                Move(grid, spin, spin.maxSpeed * seconds / TGConst.scrollLimit * curveEnd.Evaluate(spin.curEndTime));
                if (spin.curEndTime >= GetDuration(curveEnd))
                    Stop(reel);
                break;
        }
    }

    static float GetDuration(Curve curve) => curve.Keys[^1].X - curve.Keys[0].X;

    static void Move(Grid reel, SpinItem spin, float distance)
    {
        float y = reel.Transform.LocalPosition.Y + distance;
        reel.Transform.LocalPosition = new Vector3(0, y > reel.Cell.Y * spin.nOfItems ? 0 : y, 0);
    }

    /// <summary>Counts the gifts that have passed the notches, and plays a sound for each.</summary>
    static void Track(Grid reel, SpinItem spin)
    {
        int id = (int)(reel.Transform.LocalPosition.Y / reel.Cell.Y) + 1;
        if (id >= spin.nOfItems)
            id = 0;
        if (id == spin.curItemID)
            return;
        spin.loopCount -= (id + spin.nOfItems - spin.curItemID) % spin.nOfItems;
        spin.curItemID = id;
        PlaySpinSound();
    }

    /// <summary>Reduces the speed over the last gifts, and sets it to 0 when the drawn gift is reached.</summary>
    void SlowDown(Grid reel, SpinItem spin)
    {
        if (spin.loopCount > TGConst.scrollLimit)
            return;
        if (spin.curItemID == spin.targetItemID && spin.loopCount <= 0)
        {
            spin.curSpeed = 0;
            return;
        }
        float height = reel.Cell.Y, remainingDistance = height + height * spin.loopCount - reel.Transform.LocalPosition.Y % height;
        float remainingFraction = remainingDistance / (height * TGConst.scrollLimit);
        spin.curSpeed = Math.Max(spin.maxSpeed / TGConst.scrollLimit, spin.maxSpeed * curveDown.Evaluate(1 - remainingFraction));
    }

    void Stop(int reel)
    {
        var (spin, grid) = (curPinItem[reel], itemsPos[reel]);
        PlaySpinSound();
        float height = grid.Cell.Y, y = MathF.Round(grid.Transform.LocalPosition.Y / height) * height;
        grid.Transform.LocalPosition = new Vector3(0, y > height * spin.nOfItems ? 0 : y, 0);
        (spin.curSpeed, spin.isActive, spin.curstate) = (0, false, SpinState.None);
        // The first gift can only stop between the notches at the end of the reel, where it is repeated.
        var won = spin.giftItems[spin.curItemID == 0 ? spin.nOfItems : spin.curItemID];
        won.OnGettingItem();
        ShowLight(sprLight[reel]);
        AddGift(reel);
        isRunVideoSpin = false;
        ShowPaymentButton(reel);
        EnableVideoSpins();
    }

    static void ShowLight(Widget light)
    {
        light.SceneObject.SetActive(true);
        foreach (var tween in light.SceneObject.GetComponentsInChildren<TweenScale>())
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }

    /// <summary>Moves the bars randomly while a reel spins, and then back to 0.</summary>
    void UpdateProcessBar()
    {
        float next = 0;
        bool isAnySpinning = curPinItem.Exists(static reel => reel is { isActive: true, curSpeed: > 0 });
        if (isAnySpinning)
            do
                next = Math.Clamp(QSystem.random.Range(processBarVal - 0.5f, processBarVal + 0.5f), 0, 1);
            while (next == processBarVal);
        else if (processBarVal <= 0)
            return;
        processTweener?.Kill();
        processTweener = Tween.Value(processBarVal, next, Math.Abs(next - processBarVal), ShowPower).With(Ease.Linear).EndWith(this);
        if (isAnySpinning)
            processTweener.Then(UpdateProcessBar);
    }

    void ShowPower(float power)
    {
        processBarVal = power;
        foreach (var bar in processBar)
            bar.Value = power;
    }
}
