using Morvane.Engine;

namespace QProject;

/// <summary>An actor of a cut scene. It is invulnerable, and is gone when the battle begins.</summary>
public sealed class ZombieCutscene : Component
{
    const string ActionClip = "Action", IdleClip = "Idle";
    const float ThrowForce = 1500, VenomSeconds = 1.25f;

    CutSceneAction role;

    ClipPlayer Clips => SceneObject.GetOrAddComponent<ClipPlayer>();

    public void Init(CutSceneAction action)
    {
        role = action;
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
    /// Called at each cut; <paramref name="last"/> is null at the first. Starts the actor if it belongs to the next shot,
    /// and hides it if it belonged to the last.
    /// </summary>
    public void OnCut(CutSceneElemBase? last, CutSceneElemBase next)
    {
        if (role.Shot == next || (role.Shot == null && last == null))
            Action();
        else if (role.Shot != null && role.Shot == last)
            SceneObject.SetActive(false);
    }

    /// <summary>Schedules everything that the actor does in its shot.</summary>
    void Action()
    {
        if (role.StartTime <= 0)
            Begin();
        else
            RunAfter(role.StartTime, Begin);
        if (role.ActionType != CutSceneAction.eActionType.None)
            RunAfter(role.StartTime + role.StartActionTime, PlayActionImpact);
        for (int i = 0; i < role.Sounds.Length; i++)
        {
            var sound = role.Sounds[i];
            RunAfter(role.StartTime + role.SoundTiming[i], () => Play(sound));
        }
        RunAfter(role.EndTime, () => SceneObject.SetActive(false));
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
        if (role.MoveType == CutSceneAction.eMoveType.MoveOnPath)
        {
            var walk = AddComponent<MovingOnQRoute>();
            (walk.Route, walk.Speed) = (role.Route, role.Speed);
        }
        Transform.SetPose(role.Transform.Position, role.Transform.Rotation);
        Clips.Play(ActionClip);
    }

    void PlayActionImpact()
    {
        if (role.ActionType == CutSceneAction.eActionType.AttackWindow)
        {
            if (role.ActionObject?.GetComponent<RigidBody>() is not { } pane || role.ForceDir is not { } from)
                return;
            pane.IsKinematic = false;
            pane.AddForce(from.Forward * ThrowForce, from.Position);
            return;
        }
        if (role.ActionType == CutSceneAction.eActionType.Poison)
            BattleScreen?.BehitVenom(VenomSeconds);
        Game.player.OrNull()?.cameraAnim.OrNull()?.PlayCamAnim(CameraAnim.PosCamAnim.BossLeft);
    }

    static void Play(EffectID sound)
    {
        if (CutSceneManager.isPlayingCutScene)
            SoundManager.instance.PlayAudio2D(sound);
    }
}
