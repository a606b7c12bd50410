using Morvane.Engine;

namespace QProject;

/// <summary>
/// Opens a battle with a short scene, if the player has not seen it or luck wants it again, and hands over to the battle when
/// it ends or is skipped. Without a scene it hands over at once.
/// </summary>
public sealed partial class CutSceneManager : SingletonMono<CutSceneManager>
{
    public const bool USE_CUTSCENE = true;

    /// <summary>How likely a scene that was seen plays again: the highest of a hundred draws that say yes.</summary>
    public const int PERCENT_PLAY_CUTSCENE = 50;

    const int EndlessDescription = 5195;

    static readonly PerRun<bool> playing = new(() => false);

    public static bool isPlayingCutScene { get => playing.Value; set => playing.Value = value; }

    /// <summary>Of these one is drawn. Actors, things and sounds are the same in all.</summary>
    public CutSceneItem[] Scenarios = [];
    public CutSceneAction[] ZombieActions = [];
    public CutSceneObjAction[] ObjectAction = [];
    public CutSceneSound[] Sounds = [];

    /// <summary>Routes on which actors walk.</summary>
    public QRoute[] Path = [];

    readonly List<ZombieCutscene> actors = [];
    bool canPlayCutScene;

    static QSystem Game => QSystem.instance;

    static PlayerController Player => Game.player!;

    static CutSceneUIEvent? Overlay => GuiManager.instance.cutsceneUIController.OrNull()?.cutsceneUIEvent.OrNull();

    static MainUIEvent? Screen => GuiManager.instance.mainUIController.OrNull()?.mainUIEvent.OrNull();

    public bool CanPlayCutScene()
    {
        if (!USE_CUTSCENE || Scenarios.Length == 0
            || Game.missiontype is not (MissionType.Normal or MissionType.Trial or MissionType.Endless or MissionType.Frankenstein))
            return false;
        return !Game.userData.CutSceneMapPlayed.Contains((int)Game.curSceneID) || RandomSource.Engine.Next(0, 100) <= PERCENT_PLAY_CUTSCENE;
    }

    /// <summary>Decides whether a scene will play, and makes it ready. The battle's loader calls it.</summary>
    public void Init()
    {
        isPlayingCutScene = false;
        canPlayCutScene = CanPlayCutScene();
        if (!canPlayCutScene || QTutorialManager.isTutorialPlay)
            return;
        foreach (var ride in GetComponentsInChildren<CutSceneElemRoute>())
            ride.Route.CalculateSegments();
        foreach (var route in Path)
            route.CalculateSegments();
        foreach (var action in ZombieActions)
            actors.Add(MakeActor(action));
    }

    static ZombieCutscene MakeActor(CutSceneAction action)
    {
        var template = Resources.Template(action.ZombieCutscene[RandomSource.Engine.Next(0, action.ZombieCutscene.Length)])!;
        var actor = template.Create(Gameplay.ZOMBIE_HIDDEN_PLACE, action.Transform.Rotation);
        actor.SetActive(true);
        var part = actor.GetOrAddComponent<ZombieCutscene>();
        part.Init(action);
        return part;
    }

    public void StartCutScene()
    {
        if (!canPlayCutScene || QTutorialManager.isTutorialPlay)
        {
            SkipCutSceneForTutorial();
            return;
        }
        isPlayingCutScene = true;
        Trace.Event("cut-scene", $"begins");
        BeginShots();
        foreach (var actor in actors)
            actor.Action();
        foreach (var thing in ObjectAction)
            thing.Action();
        foreach (var sound in Sounds)
            StartRoutine(PlaySoundWithDelay(sound.time, sound.soundid));
        Overlay?.SetCutSceneDes(QUtil.GetString(
            Game.missiontype == MissionType.Endless ? EndlessDescription : Gameplay.instance.GetBattleConfig()?.desID ?? 0));
    }

    static IEnumerator<Wait> PlaySoundWithDelay(float delay, EffectID sound)
    {
        yield return Wait.Seconds(delay);
        if (isPlayingCutScene)
            SoundManager.instance.PlayAudio2D(sound);
    }

    /// <summary>The end of the script, or the player has seen enough.</summary>
    public void CutSceneDone()
    {
        if (!isPlayingCutScene)
            return;                                 // a second click must not send in the first wave twice
        isPlayingCutScene = false;
        Trace.Event("cut-scene", $"ends");
        var seen = Game.userData.CutSceneMapPlayed;
        if (!seen.Contains((int)Game.curSceneID))
            seen.Add((int)Game.curSceneID);
        StartRoutine(DestroyZombieInCutscene());
        foreach (var thing in ObjectAction)
        {
            thing.Done();
            thing.SceneObject.SetActive(false);
        }
        EndShots();
        HandOver();
        Screen?.UpdateAnchor();
    }

    public void SkipCutSceneForTutorial()
    {
        isPlayingCutScene = false;
        HandOver();
    }

    /// <summary>The player takes the stand, and the first wave begins.</summary>
    static void HandOver()
    {
        var battle = Gameplay.instance;
        if (Game.missiontype == MissionType.Challenge || battle.UsePhysicObjects)
            DynamicObjectManager.instance.UpdateObjectBehavior();
        battle.SpawnZombieImmediately();
        Screen?.VisibleAll(true);
        Game.ResetPlayerPos();
        Player.TurnTo(Player.PlayerRotationDefaltY);
        battle.ShowGuiCooldown();
        Overlay?.HideCutSceneUI();
    }

    /// <summary>One after the other, so that no frame has to take them all away.</summary>
    IEnumerator<Wait> DestroyZombieInCutscene()
    {
        foreach (var actor in actors)
            actor.SceneObject.SetActive(false);
        foreach (var actor in actors)
        {
            actor.SceneObject.Destroy();
            yield return Wait.Seconds(0.5f);
        }
        actors.Clear();
    }
}
