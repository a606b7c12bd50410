namespace QProject;

public sealed partial class FriendItemEvent
{
    /// <summary>Removes the friends who have been invited.</summary>
    public void RefreshListInvitable()
    {
        foreach (string name in Network?.listNameToInvite ?? [])
            if (listFriendItem.Find(row => row.Name == name) is { } invited)
            {
                listFriendItem.Remove(invited);
                invited.SceneObject.DestroyNow();
            }
        Show();
    }
}
