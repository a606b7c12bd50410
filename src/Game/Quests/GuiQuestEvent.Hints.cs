using Morvane.Engine;

namespace QProject;

// The window with a hint for a quest: which zombie to shoot, or how to do it.
public sealed partial class GuiQuestEvent
{
    /// <summary>Sprite name of hints without a picture. An empty name means that there is no hint.</summary>
    const string NoSprite = "123";

    const float FullHintWidth = 364, HintWidthBesideSprite = 180;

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
        var (spriteName, title, hint) = GetHint((QuestType)quest.questType, quest.idObject);
        spPic.SpriteName = spriteName;
        spPic.SceneObject.Transform.LocalScale = spriteName == NoSprite ? default : System.Numerics.Vector3.One;
        spPic.ResetToNaturalSize();
        lbNameZBTip.TextId = title;
        int detailedHint = Tables.configQuestType.GetQuest(quest.questType)?.questHintIDString ?? 0;
        lbTip.TextId = hint != 0 && detailedHint != 0 ? detailedHint : hint;
        lbTip.Width = hint == 0 ? 0 : spriteName == NoSprite ? FullHintWidth : HintWidthBesideSprite;
        curTipquestid = quest.questId;
        return spriteName != "";
    }

    /// <summary>A picture, and the text ids of a title and a hint.</summary>
    static (string SpriteName, int Title, int Hint) GetHint(QuestType questType, int target) => questType switch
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
        QuestType.FreeGold => (NoSprite, TextId.Hint, TextId.FreeGold),
        QuestType.MultiKillCount => (NoSprite, TextId.Hint, TextId.HintMultiKill),
        QuestType.WinWithXXBullet => (NoSprite, TextId.Hint, TextId.HintFewBullets),
        QuestType.ShotOffHat => (NoSprite, TextId.Hint, TextId.HintHats),
        QuestType.ShotOffShield => (NoSprite, TextId.Hint, TextId.HintShields),
        _ => ("", 0, 0),
    };
}
