using Morvane.Engine;

namespace QProject;

/// <summary>
/// The window for gift codes. The server decides what a code pays. Codes for money and
/// tokens are stored, so that they pay only once.
/// </summary>
public sealed partial class GiftCodeEvent : Component
{
    /// <summary>Number of codes without a reward after which no more are accepted for a while.</summary>
    const int MAX_ENTERING_GIFT_CODE = 5;

    /// <summary>Seconds for which no more codes are accepted.</summary>
    const float LOCK_GIFT_CODE_TIME = 1800;

    /// <summary>Timeout for the server in seconds.</summary>
    const float TimeoutSeconds = 20;

    public InputField inCode;
    public SceneObject btnOK;

    /// <summary>Game time at which the pending request times out; -1 if there is none.</summary>
    float giftcodeTimeOut = -1;

    public void ShowMe()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_GIFTCODE;
        SceneObject.SetActive(true);
        inCode.IsFocused = true;
    }

    void HideMe()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_GIFTCODE)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        SceneObject.SetActive(false);
    }

    [Message] public void BtnCancelClick() => HideMe();

    protected override void OnFrame()
    {
        InputTextChange();
        if (giftcodeTimeOut < 0 || Clock.Time < giftcodeTimeOut)
            return;
        giftcodeTimeOut = -1;
        QMessageBox.instance.Hide();
    }

    void InputTextChange() => btnOK.GetComponent<Button>()!.Enabled = inCode.Text.Trim() != "";

    [Message]
    public void BtnOKClick()
    {
        string code = inCode.Text;
        if (code.Trim() == "" || (Game.isUseCheat && TryRunCommand(code)))
            return;
        if (IsLocked(out int minutes))
            QMessageBox.instance.ShowNotice(QUtil.ParseString(TextId.TooManyWrongGiftCodes, minutes));
        else if (Game.CheckUsedGiftCode(code))
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.GiftCodeIsInvalid));
        else
            Send(code);
    }

    /// <summary>
    /// Whether the player has entered too many wrong codes and has to wait. Resets their number when the wait is over.
    /// </summary>
    static bool IsLocked(out int minutes)
    {
        minutes = 0;
        if (Game.enterGiftCodeFailed < MAX_ENTERING_GIFT_CODE)
            return false;
        float elapsed = Clock.RealTime - Game.realTimeLockGiftCode;
        if (elapsed is > 0 and < LOCK_GIFT_CODE_TIME)
        {
            minutes = (int)MathF.Round((LOCK_GIFT_CODE_TIME - elapsed) / 60);
            return true;
        }
        Game.enterGiftCodeFailed = 0;
        return false;
    }

    void Send(string code)
    {
        var request = new FBEncode();
        request.addString(QXKeys.QX_PROTOCOL_KEY_REDEEM_CODE, code);
        request.addString(QXKeys.QX_PROTOCOL_KEY_PLATFORM, QUtil.CurrentPlatformToString());
        giftcodeTimeOut = Clock.Time + TimeoutSeconds;
        QMessageBox.instance.ShowPleaseWait();
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_CHECK_REDEEM_CODE, request.toByteArray(), (result, response) =>
        {
            giftcodeTimeOut = -1;
            if (result == HttpClient.Success)
                HandleResponse(code, response);
            else
                QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.GiftCodeNotChecked));
        });
    }

    void HandleResponse(string code, byte[]? bytes)
    {
        const int NoResponse = -1;
        var response = QClient.DecodeResponse(bytes);
        int result = response.getInt(QXKeys.QX_RESP_KEY_SUCCESS, NoResponse);
        if (result == 1)
            DoRewardsForGiftCode(code, response.getInt(QXKeys.QX_RESP_KEY_GIFTCODE_TYPE, -1),
                response.getInt(QXKeys.QX_RESP_KEY_GIFTCODE_AMOUNT, -1), response.getString(QXKeys.QX_RESP_KEY_GIFTCODE_NAME, null));
        else
            QMessageBox.instance.ShowNotice(QUtil.GetString(result == NoResponse ? TextId.GiftCodeNotChecked : TextId.GiftCodeIsRejected));
    }

    /// <param name="gcType">
    /// 1 for gold, 2 for cash, 3 for event tokens, 4 for a gun; then the amount is the number of its skin.
    /// </param>
    void DoRewardsForGiftCode(string code, int gcType, int addAmout, string? gcName)
    {
        if (addAmout < 1)
        {
            if (++Game.enterGiftCodeFailed >= MAX_ENTERING_GIFT_CODE)
                Game.realTimeLockGiftCode = Clock.RealTime;
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.GiftCodeIsInvalid));
            return;
        }
        var reports = Game.trackingManager.OrNull();
        switch (gcType)
        {
            case 1:
                Pay(new Reward(RewardKind.Gold, addAmout), QUtil.ParseString(TextId.GiftCodeGold, addAmout));
                reports?.LogGA_SourceGold(addAmout, TrackingManager.GAGameLocation.GIFTCODE);
                reports?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.GIFT_CODE, addAmout);
                break;
            case 2:
                Pay(new Reward(RewardKind.Cash, addAmout), QUtil.ParseString(TextId.GiftCodeCash, addAmout));
                reports?.LogGA_SourceCash(addAmout, TrackingManager.GAGameLocation.GIFTCODE);
                break;
            case 3:
                Pay(new Reward(RewardKind.EventTokens, addAmout), QUtil.ParseString(TextId.GiftCodeItem, addAmout, EventStatics.eventTokenName));
                reports?.LogFBWeeklyEventReceiveTokens(addAmout, TrackingManager.TOKEN_RECEIVESOURCE.GIFTCODE);
                break;
            case 4 when GunInfos.GetCorrectGunName(gcName ?? "") is var name && GunInfos.IsValidGunName(name)
                && Tables.configItem.GetConfigByName(name) is { } gun:
                PayGun(gun, addAmout);
                break;
            default:
                QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.GiftCodeIsInvalid));
                break;
        }

        void Pay(Reward reward, string message)
        {
            Game.AddUsedGiftCode(code);
            Game.Grant(reward, "gift code", isShown: reward.Kind != RewardKind.EventTokens);
            QMessageBox.instance.ShowNotice(message);
        }
    }

    /// <summary>
    /// Grants a skin with its gun. If there is no such skin, grants only the gun, if the player does not own it. The code is
    /// not stored as used, because it grants nothing new when it is entered again.
    /// </summary>
    static void PayGun(ItemConfig gun, int index)
    {
        string name = QUtil.GetString(gun.idName), message = QUtil.GetString(TextId.GiftCodeIsInvalid);
        if (Tables.configItemSkin.GetSkinRecord(gun.picName, index) is { } skin)
        {
            Game.Grant(Reward.OfSkin(RewardKind.GunWithSkin, gun.idItem, index), "gift code");
            message = QUtil.ParseString(TextId.GiftCodeItem, QUtil.GetString(skin.nameID), $"({name})");
        }
        else if (!Game.CheckHaveGun(gun.idItem))
        {
            Game.Grant(new Reward(RewardKind.Gun, gun.idItem, 1), "gift code");
            message = QUtil.ParseString(TextId.GiftCodeItem, 1, name);
        }
        QMessageBox.instance.ShowNotice(message);
    }
}
