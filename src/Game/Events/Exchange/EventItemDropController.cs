using Morvane.Engine;

namespace QProject;

/// <summary>A gift on its way to the player. One of the item exchange's things looks like it, once its picture has come from the web.</summary>
public sealed class EventItemDropController : Component
{
    public Icon gift;
    public PictureWidget thing;

    /// <param name="texture">Null for every other gift.</param>
    public void Init(Picture? texture)
    {
        gift.SceneObject.SetActive(texture == null);
        thing.SceneObject.SetActive(texture != null);
        if (texture != null)
            thing.Picture = texture;
    }
}
