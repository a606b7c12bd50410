using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows how hot a gun is: in the shop with the remaining cooldown and the price to skip it, in a battle as a bar. The
/// damage factor is fixed at the start of a battle.
/// </summary>
public sealed partial class OverHeatUIControl : Component
{
    public enum LevelOverHeat { Level1 = 0, Level2 = 1, Level3 = 2, Level4 = 3 }

    static readonly Color colorGreen = new(0.1764706f, 0.7372549f, 0.24313726f), colorOrange = new(1, 0.5019608f, 0);

    /// <summary>By <see cref="LevelOverHeat"/>.</summary>
    static readonly Color[] colours = [colorGreen, new(1, 0.92156863f, 0.015686275f), colorOrange, new(1, 0, 0)];

    // In the shop: the bar of the cooldown and its glow, the time left, and the button to skip it
    public Widget? progressOH, progressOHEff;
    public Label? timeLB;
    public SceneObject? goCD;
    public TagButton? priceCD;
    public Widget? backBtnCoolDown;

    /// <summary>The bar that shows the gun's heat in a battle.</summary>
    public ProgressBar? myProgress;
    public Sprite? picSprite;
    public Label? nameItem, lbPercentDecr;

    [Runtime] public int idGunOH, coolDownPrice;
    [Runtime] public UpgradeWeaponRecord? upgradeWeaponRecord;

    /// <summary>Remaining cooldown in seconds, and the value that is displayed.</summary>
    [Runtime] public long timeRemainCoolDown, lastTimeRemain = -1;

    /// <summary>Whether the cooldown is counting down.</summary>
    [Runtime] public bool isUpdateUI;

    /// <summary>Seconds since the cooldown was last reduced.</summary>
    float timePast;

    // For a battle, by gun: heat from 0 to 1, and the factor on its damage
    [Runtime] public Dictionary<int, float> dicPercentProgress = [], dicPercentDamage = [];

    static long Now => QUtil.GetNumberOfSecondsFromMilestone();

    protected override void OnFirstFrame() => lbPercentDecr.OrNull()?.Text = "";

    protected override void OnEnabled()
    {
        if (idGunOH != 0)
            SetData(idGunOH);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused && idGunOH != 0)
            SetData(idGunOH);
    }

    /// <summary>Reads how hot the guns are at the start of a battle.</summary>
    public void GetDataIngame()
    {
        dicPercentProgress.Clear();
        dicPercentDamage.Clear();
        foreach (int gun in Record.equipedItems.Values)
            if (FindRow(gun) is { ThoiGianNguoiOH100: > 0 } row)
                dicPercentProgress[gun] = Math.Max(0, Game.GetTimeCool(gun) - Now) / (float)row.ThoiGianNguoiOH100;
    }

    static UpgradeWeaponRecord? FindRow(int gun) => Tables.configUpgradeItem.GetConfigByIdLevel(gun, QUtil.GetLevelItem(gun));

    /// <summary>Returns the factor on a gun's damage, from 0 to 1.</summary>
    public float GetPercentDamageIngame(int id)
    {
        if (!dicPercentDamage.TryGetValue(id, out float factor))
        {
            Game.GetOverHeatLevel(id, out int percent, dicPercentProgress.GetValueOrDefault(id) * 100);
            dicPercentDamage[id] = factor = percent / 100f;
        }
        return factor;
    }

    /// <summary>Called when another gun is in hand.</summary>
    public void RefreshInGame(int idGun)
    {
        float heat = Math.Min(1, dicPercentProgress.GetValueOrDefault(idGun));
        myProgress.OrNull()?.Value = heat;
        var level = Game.GetOverHeatLevel(idGun, out int percent, heat * 100);
        myProgress.OrNull()?.GetComponent<Bar>()?.Color = colours[(int)level];
        ShowDamageLoss(percent);
    }

    void ShowDamageLoss(int percent) => lbPercentDecr.OrNull()?.Text = percent == 100 ? "" : QUtil.ParseString(TextId.DamageLoss, 100 - percent);

    public void ForceRefreshView() => SetData(idGunOH);

    /// <summary>Shows a gun in the shop.</summary>
    public void SetData(int idGun)
    {
        idGunOH = idGun;
        upgradeWeaponRecord = FindRow(idGun);
        long cooledTime = Game.GetTimeCool(idGun);
        (lastTimeRemain, isUpdateUI, timeRemainCoolDown) = (-1, true, cooledTime - Now);
        Refresh(seconds: 0);
        if (picSprite == null)
            return;
        var gun = Tables.configItem.GetConfigByID(idGun);
        picSprite.SpriteName = gun?.picName ?? "Empty";
        QUtil.CheckAtlatHaveSprite(picSprite);
        nameItem.OrNull()?.Text = QUtil.GetString(gun?.idName ?? 0);
    }

    void SetTimeCool(long coolTime) => Record.inventoryOverHeat[idGunOH] = SavedText.Format(coolTime);

    protected override void OnFrame()
    {
        if (isUpdateUI)
            Refresh(Clock.Delta);
    }

    void Refresh(float seconds)
    {
        if (upgradeWeaponRecord is not { } row)
        {
            progressOH.OrNull()?.Transform.LocalScale = Vector3.One;
            return;
        }
        timePast += seconds;
        if (timePast > 1)
        {
            timeRemainCoolDown--;
            timePast--;
        }
        if (timeRemainCoolDown <= 0)
            (timeRemainCoolDown, isUpdateUI) = (0, false);
        if (timeRemainCoolDown == lastTimeRemain)
            return;
        lastTimeRemain = timeRemainCoolDown;
        Show(row, row.ThoiGianNguoiOH100 > 0 ? timeRemainCoolDown / (float)row.ThoiGianNguoiOH100 : 0);
    }

    void Show(UpgradeWeaponRecord row, float heat)
    {
        lbPercentDecr.OrNull()?.Text = "";
        timeLB.OrNull()?.Text = timeRemainCoolDown > 0 ? QUtil.TimeToString((int)timeRemainCoolDown) : "";
        coolDownPrice = GetPrice(row, heat);
        priceCD.OrNull()?.Price = QUtil.GetStringFormatNum(coolDownPrice);
        if (myProgress != null)
        {
            myProgress.Value = heat;
            return;
        }
        if (progressOH == null)
            return;
        progressOH.Transform.LocalScale = new Vector3(Math.Max(0, 1 - heat), 1, 1);
        progressOHEff.OrNull()?.Transform.LocalScale = progressOH.Transform.LocalScale;
        var colour = progressOH.Color = colours[(int)Game.GetOverHeatLevel(idGunOH, out int percent)];
        if (backBtnCoolDown != null)
            backBtnCoolDown.Color = colour.WithAlpha(backBtnCoolDown.Color.A);
        ShowDamageLoss(percent);
        // Edge-on the button cannot be seen or touched.
        goCD.OrNull()?.Transform.LocalEulerAngles = new Vector3(0, percent == 100 ? 90 : 0, 0);
    }

    /// <summary>
    /// Returns the price to cool the gun at once. It is a fraction of the full price: the
    /// gun's heat, rounded up to the next tenth.
    /// </summary>
    static int GetPrice(UpgradeWeaponRecord row, float heat)
    {
        int tenths = Math.Clamp((int)(heat * 10) + 1, 1, 10);
        return (int)(tenths / 10f * row.GiaSuaSungOH100);
    }

    [Message]
    public void OnCoolDownGunClick()
    {
        if (timeRemainCoolDown <= 0)
            return;
        var box = QMessageBox.instance;
        box.Show(QMessageType.QuestionBuyWithPrice, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.RepairGun), CoolDown, box.Hide, box.Hide,
            priceQuestion: coolDownPrice, priceTypeQuestion: (int)PriceType.PriceTypeGame, idGun: idGunOH, txtYes: QUtil.GetString(TextId.Repair));
    }

    void CoolDown()
    {
        QMessageBox.instance.Hide();
        // The gun may have cooled down while the question was open.
        if (timeRemainCoolDown <= 0 || !Game.Pay(coolDownPrice, PriceType.PriceTypeGame))
            return;
        SetTimeCool(Now);
        SetData(idGunOH);
        PlayerActions.GunCooled();
    }
}
