using System.Globalization;
using Morvane.Engine;

namespace QProject;

public sealed partial class HalloweenEvent
{
    /// <summary>One of the two crates, and the bar that leads to its next big win.</summary>
    sealed class Trunk(LazyEventCrate kind, ProgressBar bar, Label count)
    {
        /// <summary>Lengths of the bar a second, when it grows and when it drains.</summary>
        const float FillSpeed = 0.1f, DrainSpeed = 0.75f;

        float filled;

        public LazyEventCrate Kind { get; } = kind;

        /// <summary>The crate was paid for and has not burst open yet.</summary>
        public bool IsOpening { get; private set; }

        /// <summary>The big win was shown, and the bar goes back to its beginning.</summary>
        public bool IsDraining { get; private set; }

        /// <summary>Openings from one big win to the next; 1 where there is none.</summary>
        public int Loop => Math.Max(1, LiveEvents.GetMaxTimeOpenToGetBigWin(Kind));

        public int Opened
        {
            get => Kind == LazyEventCrate.CHEAP ? Record.SilverBoxOpened : Record.GoldenBoxOpened;
            private set
            {
                if (Kind == LazyEventCrate.CHEAP)
                    Record.SilverBoxOpened = value;
                else
                    Record.GoldenBoxOpened = value;
            }
        }

        bool IsBigWin => LiveEvents.isRoundBigWin(Kind, Opened);

        public void Show()
        {
            bar.Value = (float)(Opened % Loop) / Loop;
            ShowCount(Opened % Loop);
        }

        void ShowCount(int number) => count.Text = string.Create(CultureInfo.InvariantCulture, $"{number}/{Loop}");

        public void Begin()
        {
            Opened++;
            (IsOpening, filled) = (true, 0);
            ShowCount(IsBigWin ? Loop : Opened % Loop);
        }

        /// <summary>The crate's rewards have been seen.</summary>
        public void End()
        {
            IsOpening = false;
            IsDraining = IsBigWin;
        }

        /// <summary>Once the bar has grown by a step, the crate bursts open.</summary>
        public void Move(HalloweenEvent screen)
        {
            if (IsDraining)
            {
                bar.Value -= Clock.Delta * DrainSpeed;
                if (bar.Value > 0)
                    return;
                IsDraining = false;
                ShowCount(0);
            }
            else if (IsOpening && filled <= 1f / Loop)
            {
                filled += Clock.Delta * FillSpeed;
                bar.Value += Clock.Delta * FillSpeed;
                if (filled <= 1f / Loop)
                    return;
                bar.Value = IsBigWin ? 1 : (float)(Opened % Loop) / Loop;
                screen.GiveHalloweenGift(this);
            }
        }
    }
}
