using Morvane.Engine;

namespace QProject;

// Starts a battle of a mini game. It is drawn at random, or chosen by a developer.
public sealed partial class EventGunTrial
{
    public SceneObject goCheat, goUseCheat;
    public Label lbcurmission;

    /// <summary>Whether a developer has chosen the battle.</summary>
    bool forcemission;

    /// <summary>Row of the battle that the developer has chosen.</summary>
    int curforcemission;

    static CrossbowMode? ModeOf(MiniEventInfo settings) => CrossbowMode.Of((MiniEventGameplay)settings.gameplay);

    /// <summary>
    /// Starts a game. In form 2 the score starts from 0 in each battle, so the ranks that
    /// the last one has reached are paid first.
    /// </summary>
    [Message]
    public void StartGame()
    {
        if (ModeOf(curminieventinfo!)?.Battles is not { count: > 0 } || GetTicketData() < 1)
            return;
        bool hasClaimed = false;
        if (Form == 2)
        {
            hasClaimed = AutoClaimReward();
            curuserData!.token = 0;
        }
        if (!hasClaimed)
        {
            GoToGame();
            return;
        }
        QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.RankRewardsArePaid), GoToGame);
    }

    void GoToGame()
    {
        var (settings, progress) = (curminieventinfo!, curuserData!);
        var mode = ModeOf(settings)!;
        var battles = mode.Battles;
        progress.ticket--;
        int row = Game.isUseCheat && forcemission ? curforcemission : QSystem.random.Next(0, battles.count);
        var (name, code, form, week) = EventStatics.PlayedMiniEvent;
        state = stateEvent.StartGame;
        Hide();
        Screens.autoShowMonkeyEvent = true;
        mode.Start(battles.records[row].battleInfoID);
        Game.miniGameWithTicket = progress;
        Game.trackingManager.OrNull()?.LogFBLazyEventStartMiniGameBattle(name, code, form, week);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventStartMiniBattle(name, code, week);
    }

    internal static void StartTrialZombie(int battle)
    {
        Game.FixedWrongEquipWeapon();
        Game.SelectMode(MissionType.CrossbowEventTrialZombie);
        Game.Mode.Select(battle);
        GunTrainManager.instance.OnPlayClick();
    }

    internal static void StartTrialTarget(int battle) => Start(MissionType.CrossbowEventTrialTarget, battle);

    internal static void StartTrialBullseye(int battle) => Start(MissionType.CrossbowEventTrialBullseye, battle);

    internal static void Start(MissionType game, int battle)
    {
        Game.CheckReStoreBoostIfUnused();
        Game.SelectMode(game);
        Game.Mode.Select(battle);
        Screens.battleEquip.EnterBattle();
    }

    void UpdateCheatStatus()
    {
        int battles = Game.isUseCheat ? ModeOf(curminieventinfo!)?.Battles.count ?? 0 : 0;
        goCheat.SetActive(battles > 0);
        forcemission &= battles > 0;
        if (battles == 0)
            return;
        goUseCheat.SetActive(forcemission);
        curforcemission = (curforcemission + battles) % battles;
        lbcurmission.Text = $"Battle Index: {SavedText.Format(curforcemission)}";
    }

    [Message]
    public void ForceMissionClick()
    {
        forcemission = !forcemission;
        UpdateCheatStatus();
    }

    [Message] public void NextMissionClick() => Choose(curforcemission + 1);
    [Message] public void PreMissionClick() => Choose(curforcemission - 1);

    void Choose(int battle)
    {
        curforcemission = battle;
        UpdateCheatStatus();
    }
}
