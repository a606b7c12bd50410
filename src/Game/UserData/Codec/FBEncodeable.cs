namespace QProject;

/// <summary>Something that writes itself into a tagged message and reads itself back.</summary>
public abstract partial class FBEncodeable
{
    public abstract void encodeTo(FBEncode en);

    public abstract void decodeFrom(FBDecode de);
}
