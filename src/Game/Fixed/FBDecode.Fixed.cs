namespace QProject;

public sealed partial class FBDecode
{
    /// <summary>Returns seconds since 1970; 0 for none, -1 if the field is missing.</summary>
    public long getUnixTime(int key) => Find(key) switch
    {
        long value => value == 0 ? 0 : value + FBType.FBTYPE_SHIFT_TIME,
        double value => value == 0 ? 0 : (long)(value + FBType.FBTYPE_SHIFT_TIME),
        _ => -1,
    };

    public double getDouble(int key) => Find(key) is double value ? value : -1;

    public FBDecode? getFBDecode(int key) => Find(key) as FBDecode;

    public FBDecode[]? getArrayFBDecode(int key) => Find(key) as FBDecode[];

    public short[]? getArrayShort(int key) => Find(key) as short[];

    public double[]? getArrayDouble(int key) => Find(key) as double[];

    public byte[]?[]? getArrayBinary(int key) => Find(key) as byte[]?[];

    public T? getFBEncodeable<T>(int key, T returnObj) where T : FBEncodeable
    {
        if (getFBDecode(key) is not { } message)
            return null;
        returnObj.decodeFrom(message);
        return returnObj;
    }
}
