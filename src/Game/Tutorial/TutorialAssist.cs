using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Leaves its control alone in the light at one step of the first tutorial, once there is a reason to use it.</summary>
public sealed class TutorialAssist : Component
{
    const string Template = "Prefab/UI/Tutorial/TutorialAssistNodeOB";

    public int tutoStepShow;

    /// <summary>The tag that says so, and does the same.</summary>
    public Widget word;

    TutorialNodeOB? goAssist;

    protected override void OnFrame()
    {
        // A question over the screen wants an answer first.
        goAssist?.Transform.LocalScale = QMessageBox.instance.isMessageBoxShowing ? Vector3.Zero : Vector3.One;
        if (goAssist != null || QTutorialManager.First.Step != tutoStepShow || !QTutorialManager.tutoAssistCanShow.Contains(tutoStepShow))
            return;
        goAssist = Resources.Template(Template)?.Create(Screens._UIcamera).GetComponent<TutorialNodeOB>();
        if (goAssist == null)
            return;
        goAssist.LayAround(this, word);
        goAssist.Enabled = false;                   // it follows no step
    }

    protected override void OnDisabled()
    {
        goAssist.OrNull()?.SceneObject.DestroyNow();
        goAssist = null;
    }
}
