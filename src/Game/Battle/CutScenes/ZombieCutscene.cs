using Morvane.Engine;

namespace QProject;

/// <summary>An actor of a cut scene. It is invulnerable, and is gone when the battle begins.</summary>
public sealed class ZombieCutscene : Component
{
    const string ActionClip = "Action", IdleClip = "Idle";
    const float ThrowForce = 1500, VenomSeconds = 1.25f;

    CutSceneAction part;

    ClipPlayer Clips => SceneObject.GetOrAddComponent<ClipPlayer>();

    public void Init(CutSceneAction action)
    {
        part = action;
        AddClip(action.Anim, ActionClip, action.isLoopAnim);
        if (action.Idle == "")
            return;
        AddClip(action.Idle, IdleClip, loops: true);
        Clips.Play(IdleClip);
    }

    void AddClip(string path, string name, bool loops)
    {
        if (Resources.Clip(path) is { } clip)
            Clips.Add(clip, name).Wrap = loops ? WrapMode.Loop : WrapMode.Once;
    }

    /// <summary>
    /// Called at each cut; `last` is null at the first. Starts the actor if it belongs to the next shot,
    /// and hides it if it belonged to the last.
    /// </summary>
    public void OnCut(CutSceneElemBase? last, CutSceneElemBase next)
    {
        if (part.Shot == next || (part.Shot == null && last == null))
            Action();
        else if (part.Shot != null && part.Shot == last)
            SceneObject.SetActive(false);
    }

    void Action()
    {
        if (part.StartTime <= 0)
            Begin();
        else
            RunAfter(part.StartTime, Begin);
        if (part.ActionType != CutSceneAction.eActionType.None)
            RunAfter(part.StartTime + part.StartActionTime, PlayActionImpact);
        for (int i = 0; i < part.Sounds.Length; i++)
        {
            var sound = part.Sounds[i];
            RunAfter(part.StartTime + part.SoundTiming[i], () => Play(sound));
        }
        RunAfter(part.EndTime, () => SceneObject.SetActive(false));
    }

    /// <summary>Runs an action after a delay, unless the actor has been hidden by then.</summary>
    void RunAfter(float seconds, Action action) => StartRoutine(WaitAndRun(seconds, action));

    static IEnumerator<Wait> WaitAndRun(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    void Begin()
    {
        if (part.MoveType == CutSceneAction.eMoveType.MoveOnPath)
        {
            var walk = AddComponent<MovingOnQRoute>();
            (walk.Route, walk.Speed) = (part.Route, part.Speed);
        }
        Transform.SetPose(part.Transform.Position, part.Transform.Rotation);
        Clips.Play(ActionClip);
    }

    void PlayActionImpact()
    {
        if (part.ActionType == CutSceneAction.eActionType.AttackWindow)
        {
            if (part.ActionObject?.GetComponent<RigidBody>() is not { } pane || part.ForceDir is not { } from)
                return;
            pane.IsKinematic = false;
            pane.AddForce(from.Forward * ThrowForce, from.Position);
            return;
        }
        if (part.ActionType == CutSceneAction.eActionType.Poison)
            BattleScreen?.BehitVenom(VenomSeconds);
        Game.player.OrNull()?.cameraAnim.OrNull()?.PlayCamAnim(CameraAnim.PosCamAnim.BossLeft);
    }

    static void Play(EffectID sound)
    {
        if (CutSceneManager.isPlayingCutScene)
            SoundManager.instance.PlayAudio2D(sound);
    }
}
