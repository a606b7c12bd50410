using Morvane.Engine;

namespace QProject;

/// <summary>
/// A gift that flies to the player. An item of the exchange has its own picture, once that has been downloaded.
/// </summary>
public sealed class EventItemDropController : Component
{
    public Icon gift;
    public PictureWidget thing;

    /// <param name="texture">Null for every other gift.</param>
    public void Init(Texture? texture)
    {
        gift.SceneObject.SetActive(texture == null);
        thing.SceneObject.SetActive(texture != null);
        if (texture != null)
            thing.Picture = texture;
    }
}
