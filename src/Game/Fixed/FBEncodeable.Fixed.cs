namespace QProject;

/// <summary>An object that writes itself to a tagged message and reads itself from one.</summary>
public abstract class FBEncodeable
{
    public abstract void encodeTo(FBEncode en);

    public abstract void decodeFrom(FBDecode de);

    public byte[] toByteArray() => toByteArray(FBEncode.BUFFER_SIZE);

    public byte[] toByteArray(int buffer)
    {
        var message = new FBEncode(buffer);
        encodeTo(message);
        return message.toByteArray();
    }

    /// <summary>
    /// Fills an object from a message. Returns null if the message is invalid, and does not change the object then.
    /// </summary>
    public static T? decodeFrom<T>(byte[] data, T returnObj) where T : FBEncodeable
    {
        var message = new FBDecode();
        if (!message.decode(data))
            return null;
        returnObj.decodeFrom(message);
        return returnObj;
    }
}
