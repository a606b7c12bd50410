namespace QProject;

public sealed partial class FBUserList
{
    /// <summary>Returns the new number of friends.</summary>
    public int AddFriend(FBUserInfo ifo)
    {
        flist.Add(ifo);
        return flist.Count;
    }

    public bool RemoveFriend(string id)
    {
        int place = flist.FindIndex(friend => friend.fbId == id);
        if (place >= 0)
            flist.RemoveAt(place);
        return place >= 0;
    }

    public string ToDBString() => string.Concat(flist.Select(static friend => friend.fbId + ";"));
}
