using Morvane.Engine;

namespace QProject;

/// <summary>The reel: it turns back a little, spins upwards, and stops at the prize.</summary>
public sealed partial class WaveBonusDialog
{
    public enum SlotState { Stop = 0, Start = 1, Running = 2, End = 3 }

    /// <summary>
    /// Distance between two prizes, distance that the reel turns back, and minimum height of the
    /// chosen prize at which the reel starts to stop.
    /// </summary>
    const float Pitch = 110, WoundBack = 30, StopFrom = 30;

    /// <summary>Seconds before it starts, minimum seconds for which it spins, and seconds between two ticks.</summary>
    const float BeforeSpin = 0.5f, ShortestSpin = 1, BetweenTicks = 0.05f;

    /// <summary>Units per second while it spins, and the maximum while it turns back and while it stops.</summary>
    public float RunningSpeed = 1200, StartSpeed = 100, EndSpeed = 150;

    /// <summary>Fraction of the maximum speed, by the seconds since the reel started to turn back or to stop.</summary>
    public Curve curveStart = new(), curveEnd = new();

    [Runtime] public SlotState CurState;

    float CurTime, moveDistance, moveTime, timeplaysound;

    void InitSlot(List<ConfigEndlessRewardRandomRecord> prizes)
    {
        for (int i = 0; i < RewardRandomItems.Length; i++)
        {
            var tile = RewardRandomItems[i].Transform;
            tile.LocalPosition = tile.LocalPosition with { Y = -Pitch * i };
            if (i < prizes.Count && tile.Find("lbNumber")?.SceneObject.GetComponent<Label>() is { } number)
                number.Text = QUtil.GetStringFormatNum(PaidOf(prizes[i]));
        }
    }

    static int PaidOf(ConfigEndlessRewardRandomRecord prize) => (eTypeGiftReward)prize.IdItem switch
    {
        eTypeGiftReward.PayMoney => EndlessMode.PaidGold(prize.Number),
        eTypeGiftReward.GameMoney => EndlessMode.PaidCash(prize.Number),
        _ => prize.Number,
    };

    IEnumerator<Wait> StartSpinning(float time)
    {
        yield return Wait.Seconds(time);
        (CurState, CurTime, moveDistance) = (SlotState.Start, 0, 0);
        Tick();
    }

    static void Tick() => SoundManager.instance.PlayAudio2D(EffectID.Spin);

    SceneObject Drawn => RewardRandomItems[Math.Min(curReward!.Option, RewardRandomItems.Length) - 1];

    protected override void OnFrame()
    {
        if (CurState == SlotState.Stop)
            return;
        CurTime += Clock.Delta;
        switch (CurState)
        {
            case SlotState.Start:
                float back = curveStart.At(CurTime) * StartSpeed * Clock.Delta;
                Turn(-back);
                if ((moveDistance += back) >= WoundBack)
                    (CurState, CurTime, moveTime) = (SlotState.Running, 0, 0);
                break;
            case SlotState.Running:
                Spin();
                break;
            case SlotState.End:
                Turn(-curveEnd.At(CurTime) * EndSpeed * Clock.Delta);
                if (Drawn.Transform.LocalPosition.Y >= 0)
                    break;
                Turn(-Drawn.Transform.LocalPosition.Y);
                CurState = SlotState.Stop;
                Tick();
                break;
        }
    }

    void Turn(float up)
    {
        foreach (var tile in RewardRandomItems)
            tile.Transform.LocalPosition = tile.Transform.LocalPosition with { Y = tile.Transform.LocalPosition.Y + up };
    }

    void Spin()
    {
        if (Clock.Time > timeplaysound)
        {
            timeplaysound = Clock.Time + BetweenTicks;
            Tick();
        }
        moveTime += Clock.Delta;
        Turn(RunningSpeed * Clock.Delta);
        float round = Pitch * RewardRandomItems.Length;
        foreach (var tile in RewardRandomItems)
            if (tile.Transform.LocalPosition.Y > Pitch)
                tile.Transform.LocalPosition = tile.Transform.LocalPosition with { Y = tile.Transform.LocalPosition.Y - round };
        if (moveTime > ShortestSpin && Drawn.Transform.LocalPosition.Y > StopFrom)
            (CurState, CurTime) = (SlotState.End, 0);
    }
}
