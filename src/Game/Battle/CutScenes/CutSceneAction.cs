using Morvane.Engine;

namespace QProject;

/// <summary>
/// The action of one actor in a cut scene, and its timing. The actor stands at the
/// position of this object. Times are in seconds.
/// </summary>
public sealed class CutSceneAction : Component
{
    public enum eMoveType { None = 0, MoveOnPath = 1 }

    public enum eActionType
    {
        None = 0,
        /// <summary>Spits into the camera.</summary>
        Poison = 1,
        /// <summary>Hits the camera.</summary>
        Attack = 2,
        /// <summary>Throws an object, such as a window pane.</summary>
        AttackWindow = 3,
    }

    /// <summary>Templates of the possible actors. One of them is chosen at random.</summary>
    [PathOf(typeof(Template))] public string[] ZombieCutscene = [];

    [PathOf(typeof(Clip))] public string Anim = "";
    public bool isLoopAnim;

    /// <summary>Clip that plays until the action starts; empty for none.</summary>
    [PathOf(typeof(Clip))] public string Idle = "";

    /// <summary>
    /// The shot to which the actor belongs: it appears and disappears with the shot, and all times count from the shot's
    /// start. Null if it belongs to the whole scene.
    /// </summary>
    public CutSceneElemBase? Shot;

    /// <summary>Seconds from the start of the scene, or of the shot.</summary>
    public float StartTime, EndTime = 10;
    public eMoveType MoveType;
    public QRoute? Route;

    /// <summary>Metres per second.</summary>
    public float Speed = 1;
    public eActionType ActionType;

    /// <summary>Seconds after <see cref="StartTime"/>.</summary>
    public float StartActionTime;

    /// <summary>The object that is thrown.</summary>
    public SceneObject? ActionObject;

    /// <summary>Origin and direction of the throw.</summary>
    public Transform? ForceDir;
    public EffectID[] Sounds = [];

    /// <summary>Seconds after <see cref="StartTime"/>, for each of the sounds.</summary>
    public float[] SoundTiming = [];
}
