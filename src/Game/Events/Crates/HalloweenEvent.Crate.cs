using System.Globalization;
using Morvane.Engine;

namespace QProject;

public sealed partial class HalloweenEvent
{
    /// <summary>One of the two crates, with the progress bar towards its next big win.</summary>
    sealed class Crate(LazyEventCrate kind, ProgressBar bar, Label countLabel)
    {
        /// <summary>Fraction of its length by which the bar grows and drains per second.</summary>
        const float FillSpeed = 0.1f, DrainSpeed = 0.75f;

        float barGrowth;

        public LazyEventCrate Kind { get; } = kind;

        /// <summary>Whether the crate was paid for, and not all rewards have been seen.</summary>
        public bool IsOpening { get; private set; }

        /// <summary>Whether the bar drains after a big win.</summary>
        public bool IsDraining { get; private set; }

        /// <summary>Number of openings from one big win to the next; 1 if there are no big wins.</summary>
        public int OpeningsPerBigWin => Math.Max(1, LiveEvents.GetMaxTimeOpenToGetBigWin(Kind));

        public int OpenedCount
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

        bool IsBigWin => LiveEvents.isRoundBigWin(Kind, OpenedCount);

        public void Show()
        {
            bar.Value = (float)(OpenedCount % OpeningsPerBigWin) / OpeningsPerBigWin;
            ShowCount(OpenedCount % OpeningsPerBigWin);
        }

        void ShowCount(int number) => countLabel.Text = string.Create(CultureInfo.InvariantCulture, $"{number}/{OpeningsPerBigWin}");

        public void Begin()
        {
            OpenedCount++;
            (IsOpening, barGrowth) = (true, 0);
            ShowCount(IsBigWin ? OpeningsPerBigWin : OpenedCount % OpeningsPerBigWin);
        }

        /// <summary>Called when the player has seen all rewards.</summary>
        public void End()
        {
            IsOpening = false;
            IsDraining = IsBigWin;
        }

        /// <summary>Moves the bar. When it has grown by one step, the crate opens.</summary>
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
            else if (IsOpening && barGrowth <= 1f / OpeningsPerBigWin)
            {
                barGrowth += Clock.Delta * FillSpeed;
                bar.Value += Clock.Delta * FillSpeed;
                if (barGrowth <= 1f / OpeningsPerBigWin)
                    return;
                bar.Value = IsBigWin ? 1 : (float)(OpenedCount % OpeningsPerBigWin) / OpeningsPerBigWin;
                screen.GiveHalloweenGift(this);
            }
        }
    }
}
