using Morvane.Engine;

namespace QProject;

/// <summary>The window with a hint for a quest: which zombie to shoot, or how to do it.</summary>
public sealed partial class GuiQuestEvent
{
    const string NoPicture = "123";

    const float WideHint = 364, HintBesidePicture = 180;

    public SceneObject tipGO;
    public Sprite spPic;
    public Tag lbNameZBTip;
    public Label lbTip;

    [Runtime] public int curTipquestid;

    public void ShowTip(QuestRecord quest)
    {
        if (InitInfoTip(quest))
            tipGO.SetActiveWithChildren(true);
    }

    [Message]
    public void HideTip() => tipGO.SetActiveWithChildren(false);

    /// <summary>Fills the window for a quest. Returns false if there is no hint.</summary>
    public bool InitInfoTip(QuestRecord quest)
    {
        if (curTipquestid == quest.questId)
            return spPic.SpriteName != "";
        var (picture, title, hint) = HintOf((QuestType)quest.questType, quest.idObject);
        spPic.SpriteName = picture;
        spPic.SceneObject.Transform.LocalScale = picture == NoPicture ? default : System.Numerics.Vector3.One;
        spPic.ResetToNaturalSize();
        lbNameZBTip.TextId = title;
        int better = Tables.configQuestType.GetQuest(quest.questType)?.questHintIDString ?? 0;
        lbTip.TextId = hint != 0 && better != 0 ? better : hint;
        lbTip.Width = hint == 0 ? 0 : picture == NoPicture ? WideHint : HintBesidePicture;
        curTipquestid = quest.questId;
        return picture != "";
    }

    /// <summary>A picture, and the text ids of a title and a hint.</summary>
    static (string Picture, int Title, int Hint) HintOf(QuestType deed, int target) => deed switch
    {
        QuestType.KillingZombie_Type or QuestType.KillingZombie_Type_Head => (ZombieModel)target switch
        {
            ZombieModel.Homeless or ZombieModel.HomelessJump or ZombieModel.HomelessFastAppear => ("homeless", TextId.QuestCommonZombie, 0),
            ZombieModel.FatDaddy or ZombieModel.Venom => ("Venom", TextId.QuestVenomZombie, 0),
            ZombieModel.CrawlCeiling => ("Spider", TextId.QuestSpiderZombie, 0),
            ZombieModel.Rocky => ("ROCKY", TextId.QuestRockyZombie, 0),
            ZombieModel.Dog => ("Dog", TextId.QuestDogZombie, 0),
            ZombieModel.Machinist => ("Machinist", TextId.QuestMachinistZombie, 0),
            ZombieModel.Desmodus => ("Desmodus", TextId.QuestBatZombie, 0),
            ZombieModel.Policeman => ("Policeman", TextId.QuestPoliceZombie, 0),
            ZombieModel.Boomer => ("Boomer", TextId.QuestBomber, 0),
            ZombieModel.Troll => ("Troll", TextId.QuestBrute, 0),
            ZombieModel.Toad => ("Toad", TextId.QuestToad, 0),
            _ => ("", 0, 0),
        },
        QuestType.KillingFree_Boss_Grenades or QuestType.BossKiller => ("ROCKY", TextId.RockyTheBoss, 0),
        QuestType.KillZombieByDrumExplosed or QuestType.KillZombieConcByDrumExplosed => ("fueltank", TextId.Barrel, 0),
        QuestType.FreezeZombie or QuestType.FreezeZombieConc => ("nitrotank", TextId.NitrogenTank, 0),
        QuestType.FreeGold => (NoPicture, TextId.Hint, TextId.FreeGold),
        QuestType.MultiKillCount => (NoPicture, TextId.Hint, TextId.HintMultiKill),
        QuestType.WinWithXXBullet => (NoPicture, TextId.Hint, TextId.HintFewBullets),
        QuestType.ShotOffHat => (NoPicture, TextId.Hint, TextId.HintHats),
        QuestType.ShotOffShield => (NoPicture, TextId.Hint, TextId.HintShields),
        _ => ("", 0, 0),
    };
}
