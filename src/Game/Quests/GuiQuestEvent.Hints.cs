using Morvane.Engine;

namespace QProject;

/// <summary>A window that tells more about a quest: whom to shoot, or how to go about it.</summary>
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

    /// <summary>Fills the window for a quest; false when there is nothing to tell.</summary>
    public bool InitInfoTip(QuestRecord quest)
    {
        if (curTipquestid == quest.questId)
            return spPic.SpriteName != "";
        var (picture, title, hint) = HintOf((QuestType)quest.questType, quest.idObject);
        spPic.SpriteName = picture;
        spPic.SceneObject.Transform.LocalScale = picture == NoPicture ? default : System.Numerics.Vector3.One;
        spPic.TakeNaturalSize();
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
            ZombieModel.Homeless or ZombieModel.HomelessJump or ZombieModel.HomelessFastAppear => ("homeless", 10348, 0),
            ZombieModel.FatDaddy or ZombieModel.Venom => ("Venom", 10349, 0),
            ZombieModel.CrawlCeiling => ("Spider", 10350, 0),
            ZombieModel.Rocky => ("ROCKY", 10351, 0),
            ZombieModel.Dog => ("Dog", 10352, 0),
            ZombieModel.Machinist => ("Machinist", 10353, 0),
            ZombieModel.Desmodus => ("Desmodus", 10354, 0),
            ZombieModel.Policeman => ("Policeman", 10355, 0),
            ZombieModel.Boomer => ("Boomer", 10356, 0),
            ZombieModel.Troll => ("Troll", 10357, 0),
            ZombieModel.Toad => ("Toad", 10358, 0),
            _ => ("", 0, 0),
        },
        QuestType.KillingFree_Boss_Grenades or QuestType.BossKiller => ("ROCKY", 10347, 0),
        QuestType.KillZombieByDrumExplosed or QuestType.KillZombieConcByDrumExplosed => ("fueltank", 10345, 0),
        QuestType.FreezeZombie or QuestType.FreezeZombieConc => ("nitrotank", 10346, 0),
        QuestType.FreeGold => (NoPicture, 10344, 10092),
        QuestType.MultiKillCount => (NoPicture, 10344, 10359),
        QuestType.WinWithXXBullet => (NoPicture, 10344, 10360),
        QuestType.ShotOffHat => (NoPicture, 10344, 10361),
        QuestType.ShotOffShield => (NoPicture, 10344, 10362),
        _ => ("", 0, 0),
    };
}
