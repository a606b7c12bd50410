namespace QProject;

public sealed partial class OptionController
{
    int countPress;

    /// <summary>Counts presses and releases of the slider. From the first release on, each uses a tutorial hint at the slider.</summary>
    public void OnPressThumb(object thumb, bool isPress)
    {
        if (++countPress > 1)
            sendSlider.GetComponent<TutorialNode>()?.OnClick();
    }
}
