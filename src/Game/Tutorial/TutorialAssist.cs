using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Highlights its control at one step of the first tutorial, once there is a reason to use it.</summary>
public sealed class TutorialAssist : Component
{
    const string Template = "Prefab/UI/Tutorial/TutorialAssistNodeOB";

    /// <summary>Step of the first tutorial at which the control is highlighted.</summary>
    public int tutoStepShow;

    /// <summary>The tag beside the control, which stays clickable as well.</summary>
    public Widget word;

    TutorialNodeOB? goAssist;

    protected override void OnFrame()
    {
        // Hidden while a message box is open.
        goAssist?.Transform.LocalScale = QMessageBox.instance.isMessageBoxShowing ? Vector3.Zero : Vector3.One;
        if (goAssist != null || QTutorialManager.FirstCourse.Step != tutoStepShow || !QTutorialManager.tutoAssistCanShow.Contains(tutoStepShow))
            return;
        goAssist = Resources.Template(Template)?.Create(Screens._UIcamera).GetComponent<TutorialNodeOB>();
        if (goAssist == null)
            return;
        goAssist.Highlight(this, word);
        goAssist.Enabled = false;                   // OnFrame would hide a hint without a step
    }

    protected override void OnDisabled()
    {
        goAssist.OrNull()?.SceneObject.DestroyNow();
        goAssist = null;
    }
}
