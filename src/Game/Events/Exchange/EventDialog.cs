using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Shows the reward that was just received.</summary>
public sealed class EventDialog : Component
{
    public Sprite sprite;
    public Label number;
    public TweenScale tweenScale;

    bool isActive;

    public void Show(string spriteName, int amount)
    {
        sprite.SpriteName = spriteName;
        number.Text = QUtil.GetStringFormatNum(amount);
        SceneObject.SetActive(true);
        Move(true);
    }

    [Message] public void BtnExit() => Move(false);

    void Move(bool isOpening)
    {
        isActive = isOpening;
        (tweenScale.From, tweenScale.To) = isOpening ? (Vector3.Zero, Vector3.One) : (Vector3.One, Vector3.Zero);
        tweenScale.Replay();
    }

    [Message]
    public void FinishMove()
    {
        if (!isActive)
            SceneObject.SetActive(false);
    }
}
