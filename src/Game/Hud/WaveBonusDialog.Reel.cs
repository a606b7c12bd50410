using Morvane.Engine;

namespace QProject;

// The reel: it turns back a little, spins upwards, and stops at the prize.
public sealed partial class WaveBonusDialog
{
    public enum SlotState { Stop = 0, Start = 1, Running = 2, End = 3 }

    /// <summary>Distance between two prizes.</summary>
    const float Pitch = 110;

    /// <summary>Distance that the reel turns back before it spins.</summary>
    const float BackDistance = 30;

    /// <summary>The reel starts to stop when the chosen prize is at least this far above its final position.</summary>
    const float MinStopHeight = 30;

    /// <summary>Seconds before it starts, minimum seconds for which it spins, and seconds between two ticks.</summary>
    const float SpinDelay = 0.5f, MinSpinSeconds = 1, TickInterval = 0.05f;

    /// <summary>Units per second while it spins, and the maximum while it turns back and while it stops.</summary>
    public float RunningSpeed = 1200, StartSpeed = 100, EndSpeed = 150;

    /// <summary>Fraction of the maximum speed, by the seconds since the reel started to turn back or to stop.</summary>
    public Curve curveStart = new(), curveEnd = new();

    [Runtime] public SlotState CurState;

    /// <summary>Seconds since the current state began.</summary>
    float CurTime;

    /// <summary>Distance that the reel has turned back.</summary>
    float moveDistance;

    /// <summary>Seconds for which the reel has been spinning.</summary>
    float moveTime;

    /// <summary><see cref="Clock.Time"/> of the next tick.</summary>
    float timeplaysound;

    void InitSlot(List<ConfigEndlessRewardRandomRecord> prizes)
    {
        for (int i = 0; i < RewardRandomItems.Length; i++)
        {
            var tile = RewardRandomItems[i].Transform;
            tile.LocalPosition = tile.LocalPosition with { Y = -Pitch * i };
            if (i < prizes.Count && tile.Find("lbNumber")?.SceneObject.GetComponent<Label>() is { } number)
                number.Text = QUtil.GetStringFormatNum(GetPaidAmount(prizes[i]));
        }
    }

    static int GetPaidAmount(ConfigEndlessRewardRandomRecord prize) => (eTypeGiftReward)prize.IdItem switch
    {
        eTypeGiftReward.PayMoney => EndlessMode.CalculatePaidGold(prize.Number),
        eTypeGiftReward.GameMoney => EndlessMode.CalculatePaidCash(prize.Number),
        _ => prize.Number,
    };

    IEnumerator<Wait> StartSpinning(float time)
    {
        yield return Wait.Seconds(time);
        (CurState, CurTime, moveDistance) = (SlotState.Start, 0, 0);
        PlayTick();
    }

    static void PlayTick() => SoundManager.instance.PlayAudio2D(EffectID.Spin);

    SceneObject SelectedPrize => RewardRandomItems[Math.Min(curReward!.Option, RewardRandomItems.Length) - 1];

    protected override void OnFrame()
    {
        if (CurState == SlotState.Stop)
            return;
        CurTime += Clock.Delta;
        switch (CurState)
        {
            case SlotState.Start:
                float step = curveStart.Evaluate(CurTime) * StartSpeed * Clock.Delta;
                MoveReel(-step);
                if ((moveDistance += step) >= BackDistance)
                    (CurState, CurTime, moveTime) = (SlotState.Running, 0, 0);
                break;
            case SlotState.Running:
                Spin();
                break;
            case SlotState.End:
                MoveReel(-curveEnd.Evaluate(CurTime) * EndSpeed * Clock.Delta);
                if (SelectedPrize.Transform.LocalPosition.Y >= 0)
                    break;
                MoveReel(-SelectedPrize.Transform.LocalPosition.Y);
                CurState = SlotState.Stop;
                PlayTick();
                break;
        }
    }

    void MoveReel(float distance)
    {
        foreach (var tile in RewardRandomItems)
            tile.Transform.LocalPosition = tile.Transform.LocalPosition with { Y = tile.Transform.LocalPosition.Y + distance };
    }

    void Spin()
    {
        if (Clock.Time > timeplaysound)
        {
            timeplaysound = Clock.Time + TickInterval;
            PlayTick();
        }
        moveTime += Clock.Delta;
        MoveReel(RunningSpeed * Clock.Delta);
        float reelLength = Pitch * RewardRandomItems.Length;
        foreach (var tile in RewardRandomItems)
            if (tile.Transform.LocalPosition.Y > Pitch)
                tile.Transform.LocalPosition = tile.Transform.LocalPosition with { Y = tile.Transform.LocalPosition.Y - reelLength };
        if (moveTime > MinSpinSeconds && SelectedPrize.Transform.LocalPosition.Y > MinStopHeight)
            (CurState, CurTime) = (SlotState.End, 0);
    }
}
