using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The overlay of a cut scene: black bars, a line about the battle, the skip button, and the fades between shots.
/// </summary>
public sealed class CutSceneUIEvent : Component
{
    const float FadeSeconds = 1, EndSeconds = 0.4f;
    const int LettersPerSecond = 20;

    /// <summary>The black bars, the skip button, and the black cover for the fades.</summary>
    public SceneObject? Black, Skipbtn, Transparent;
    public Label? Discription, txtSkip;

    TweenAlpha? tweenalpha;

    protected override void OnCreated()
    {
        if (Transparent != null)
            Transparent.Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>Shows a text letter by letter.</summary>
    public void SetCutSceneDes(string des)
    {
        if (Discription == null)
            return;
        Discription.Text = des;
        var typing = Discription.SceneObject.GetOrAddComponent<TweenLetters>();
        typing.LettersPerSecond = LettersPerSecond;
        typing.ResetToBeginning();
        typing.PlayForward();
    }

    /// <summary>Fades to black and back.</summary>
    public void StartTransparent()
    {
        if (CutSceneManager.isPlayingCutScene && Transparent != null)
            OpenTransparent(from: 0, to: 1);
    }

    void OpenTransparent(float from, float to)
    {
        Transparent!.SetActive(true);
        Transparent.Transform.LocalScale = Vector3.One;
        if (tweenalpha == null)
        {
            tweenalpha = Transparent.GetOrAddComponent<TweenAlpha>();
            tweenalpha.Duration = FadeSeconds;
            tweenalpha.Finished += TransparentDone;
        }
        (tweenalpha.From, tweenalpha.To) = (from, to);
        tweenalpha.ResetToBeginning();
        tweenalpha.PlayForward();
    }

    void TransparentDone()
    {
        if (tweenalpha!.To == 1)
            OpenTransparent(from: 1, to: 0);
        else
            Transparent!.Transform.LocalScale = Vector3.Zero;
    }

    [Message]
    public void SkipCutScene() => CutSceneManager.instance.CutSceneDone();

    /// <summary>Called when the player's own view is back. Fades out the bars.</summary>
    public void FadeOut()
    {
        Skipbtn.OrNull()?.SetActive(false);
        Transparent.OrNull()?.SetActive(false);
        var fade = SceneObject.GetOrAddComponent<TweenAlpha>();
        (fade.From, fade.To, fade.Duration) = (1, 0, EndSeconds);
        fade.Finished += HideCutSceneUI;
        fade.Replay();
    }

    public void HideCutSceneUI()
    {
        Transparent.OrNull()?.SetActive(false);
        foreach (var part in (ReadOnlySpan<SceneObject?>)[Black, Skipbtn])
            if (part != null)
                part.Transform.LocalScale = Vector3.Zero;
        Discription.OrNull()?.SceneObject.SetActive(false);
        txtSkip.OrNull()?.SceneObject.SetActive(false);
    }
}
