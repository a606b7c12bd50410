namespace QProject;

/// <summary>Command numbers of the game's server.</summary>
public static class QXCmd
{
    public const int QX_CMD_GET_SERVER_TIME = 100;
    public const int QX_CMD_CHECK_SERVER_CONFIG = 101;
    public const int QX_CMD_ASK_USER_DATA_IS_VISIBLE = 102;
    public const int QX_CMD_LOAD_USER_DATA = 103;
    public const int QX_CMD_SAVE_USER_DATA = 104;
    public const int QX_CMD_ASK_AB_TYPE = 105;
    public const int QX_CMD_ASK_SMART_INVITE = 106;
    public const int QX_CMD_REGISTER_SMART_INVITE = 107;
    public const int QX_CMD_CHECK_REDEEM_CODE = 108;
    public const int QX_CMD_SEND_MAIL_FEEDBACK = 109;
    public const int QX_CMD_BEGIN_PAYMENT = 110;
    public const int QX_CMD_COMPLETE_PAYMENT = 112;
    public const int QX_CMD_FB_INSTALL_LOGGER = 113;
    public const int QX_CMD_DELETE_ACCOUNT = 114;
}
