using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The page of one challenge: its place and goal, the required level of the gun, and the reward.
public sealed partial class GuiChallengeEvent
{
    /// <summary>A higher number of stars is shown as one star and a number.</summary>
    const int MaxStars = 3;
    const float StarGap = 5;

    static readonly PerRun<Dictionary<int, ChallengeDif>> difficulties = new(() => []);

    public PictureWidget PicMap;
    public Sprite GunRequire, GunReward;
    public Label PieceReward, SelectDifficulty_Description, lbnumofstars;
    public Button[] BtnDifficulties = [];
    public SceneObject[] stars = [];
    public Widget otherStar;

    /// <summary>For developers: steps through the gun's challenges.</summary>
    public SceneObject Cheat;

    [Runtime] public WeaponSkinRecord? skinRecord;

    /// <summary>The difficulty last chosen for the selected skin in this run.</summary>
    public static ChallengeDif Difficulty
    {
        get => difficulties.Value.GetValueOrDefault(CurrentIndex, ChallengeDif.Easy);
        private set => difficulties.Value[CurrentIndex] = value;
    }

    void Init_Screen_Difficulty(WeaponSkinRecord skin)
    {
        Game.curChallengeSelect = Game.GetCurrentChallengeMissionId(GunOf(skin)?.idItem ?? 0);
        if (Game.GetCurChallenge() == null)
        {
            Log.Error($"The gun {skin.picName} has no challenge");
            return;
        }
        skinRecord = skin;
        ShowView(Screen_SelectDifficulty);
        Cheat.SetActive(Game.isUseCheat);
        QUtil.ShowSprite(GunRequire, skin.picName);
        QUtil.ShowSprite(GunReward, $"{skin.picName}_{skin.index}");
        SetDifficulty(Difficulty);
        RefreshDiffScreen();
    }

    void RefreshDiffScreen()
    {
        if (Game.GetCurChallenge() is not { } challenge)
            return;
        if (Tables.configPosition.GetConfigByID(Tables.configBattleChallengeMode.GetConfigByID(challenge.battleid)?.idPosition ?? 0) is { } place)
            PicMap.Picture = Resources.Texture($"Pictures/places/{place.picAtPos}0");
        SelectDifficulty_Description.Text = Game.GetChallengeMissionDes(challenge.gunid) + (Game.isUseCheat ? $" (Challenge {challenge.ID})" : "");
    }

    void SetDifficulty(ChallengeDif difficulty)
    {
        Difficulty = Game.curChallengeDiffSelect = difficulty;
        for (int i = 0; i < BtnDifficulties.Length; i++)
            BtnDifficulties[i].Enabled = i != difficulty - ChallengeDif.Easy;
        UpdateStarDiff(Game.GetDiffStar(difficulty));
        PieceReward.Text = $"{Game.GetCurPieceNum(difficulty)} x";
    }

    /// <summary>Updates the stars, because the player may return from the shop with a better gun.</summary>
    protected override void OnEnabled()
    {
        if (skinRecord != null)
            UpdateStarDiff(Game.GetDiffStar(Difficulty));
    }

    static int LevelOf(ItemConfig? gun) => gun != null && Game.CheckHaveGun(gun.idItem) ? QUtil.GetLevelItem(gun.idItem) : -1;

    /// <summary>Stars that the player's gun still lacks are red.</summary>
    void UpdateStarDiff(int starCount)
    {
        int level = skinRecord is { } skin ? LevelOf(GunOf(skin)) : -1;
        for (int i = 0; i < stars.Length; i++)
            stars[i].GetComponent<Icon>()!.Color = i < level ? Palette.Gold : Palette.Blood;
        otherStar.Color = starCount <= level ? Palette.Gold : Palette.Blood;
        bool isMany = starCount > MaxStars;
        for (int i = 0; i < stars.Length; i++)
            stars[i].SetActive(!isMany && i < starCount);
        otherStar.SceneObject.SetActive(isMany);
        lbnumofstars.SceneObject.SetActive(isMany);
        lbnumofstars.Text = string.Create(CultureInfo.InvariantCulture, $"{starCount} x");
        otherStar.Transform.LocalPosition = new Vector3(lbnumofstars.Transform.LocalPosition.X + lbnumofstars.Width + StarGap + otherStar.Width / 2, 0, 0);
    }

    [Message] public void OnBtnEasyClick() => SetDifficulty(ChallengeDif.Easy);

    [Message] public void OnBtnNormalClick() => SetDifficulty(ChallengeDif.Normal);

    [Message] public void OnBtnHardClick() => SetDifficulty(ChallengeDif.Hard);

    [Message]
    public void OnBtnFightClick()
    {
        if (skinRecord is not { } skin || GunOf(skin) is not { } gun)
            return;
        if (!Game.CheckHaveGun(gun.idItem))
        {
            OfferShop(TextId.ChallengeNeedsGun, TextId.GunShop, skin);
        }
        else if (QUtil.GetLevelItem(gun.idItem) < Game.GetDiffStar(Difficulty))
        {
            OfferShop(TextId.ChallengeNeedsLevel, TextId.Upgrade, skin);
        }
        else
        {
            Hide();
            Game.StartChallenge(skin);
        }
    }

    [Message]
    public void OnBtnOpenSkinDetailClick()
    {
        if (skinRecord is { } skin)
            OpenSkins(skin);
    }

    [Message] public void OnBtnCheatNextClick() => Step(Game.CheatNextChallengeMission);

    [Message] public void OnBtnCheatPreClick() => Step(Game.CheatPreChallengeMission);

    void Step(Action<int> step)
    {
        if (Game.GetCurChallenge() is not { } challenge)
            return;
        step(challenge.gunid);
        RefreshDiffScreen();
    }
}
