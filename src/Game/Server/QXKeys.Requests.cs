namespace QProject;

// Keys of the requests to the game's server.
public static partial class QXKeys
{
    public const int QX_PROTOCOL_KEY_USER_ID = 1;
    public const int QX_PROTOCOL_KEY_USER_BINARY_DATA = 2;
    public const int QX_PROTOCOL_KEY_REDEEM_CODE = 3;
    public const int QX_PROTOCOL_KEY_AB_TYPE = 4;
    public const int QX_PROTOCOL_KEY_PLATFORM = 5;
    public const int QX_PROTOCOL_KEY_COUNTRY = 6;
    public const int QX_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER = 7;
    public const int QX_PROTOCOL_KEY_PAYMENT_ID = 9;
}
