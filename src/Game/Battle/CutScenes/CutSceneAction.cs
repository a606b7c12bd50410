using Morvane.Engine;

namespace QProject;

/// <summary>What one actor of a scene does, and when. It stands where this object stands. Times are in seconds.</summary>
public sealed class CutSceneAction : Component
{
    public enum eMoveType { None = 0, MoveOnPath = 1 }

    public enum eActionType
    {
        None = 0,
        /// <summary>Spits into the camera.</summary>
        Poison = 1,
        /// <summary>Strikes at it.</summary>
        Attack = 2,
        /// <summary>Throws something, such as a pane.</summary>
        AttackWindow = 3,
    }

    /// <summary>Templates of who may play the part.</summary>
    [PathOf(typeof(Template))] public string[] ZombieCutscene = [];

    [PathOf(typeof(Clip))] public string Anim = "";
    public bool isLoopAnim;

    /// <summary>What it does until its time comes; empty for nothing.</summary>
    [PathOf(typeof(Clip))] public string Idle = "";

    /// <summary>The actor comes and goes with this shot, from cut to cut, and all times count from its beginning. Without one he belongs to the whole scene.</summary>
    public CutSceneElemBase? Shot;

    /// <summary>Seconds from the beginning of the scene, or of the shot.</summary>
    public float StartTime, EndTime = 10;
    public eMoveType MoveType;
    public QRoute? Route;

    /// <summary>Metres a second.</summary>
    public float Speed = 1;
    public eActionType ActionType;

    /// <summary>After <see cref="StartTime"/>, as are those of the sounds.</summary>
    public float StartActionTime;
    public SceneObject? ActionObject;

    /// <summary>Where a thing is thrown from, and in which direction.</summary>
    public Transform? ForceDir;
    public EffectID[] Sounds = [];
    public float[] SoundTiming = [];
}
