using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Every screen outside the 3D scene hangs under one interface camera and is reached from here: screens with a controller,
/// screens that are made when they are first asked for, and the windows that cover each other on the map.
/// </summary>
public sealed partial class GuiManager : SingletonMono<GuiManager>
{
    /// <summary>Small enough to be gone for drawing and touch, while the screen keeps running.</summary>
    static readonly Vector3 HiddenScale = new(0.001f);

    public Transform? _UIcamera;
    /// <summary>Swallows all touches while it is active.</summary>
    public SceneObject? lockAllControl;
    /// <summary>The world map's root, which comes back when the last window over it closes.</summary>
    public SceneObject? mapGO;
    /// <summary>The world map.</summary>
    public ControlMap2D? bigMap;
    public OptionControllerController optionControllerController;
    public NewFeaturePopupController newFeaturePopupController;
    public UiZombie3DController uiZombie3DController;

    /// <summary>Leads from the map into the fight at home.</summary>
    public SceneObject? goNpc_AR;

    readonly Dictionary<string, GuiController> _dicGui = [];

    /// <summary>The world map, if the game has come that far.</summary>
    public static ControlMap2D? FindMap() => IsInstanceValid() ? instance.bigMap.OrNull() : null;

    /// <summary>The battle's screen, once there has been a battle.</summary>
    public static MainUIEvent? FindBattleScreen() => instance.mainUIController.OrNull()?.mainUIEvent.OrNull();

    protected override void OnFirstFrame()
    {
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
    }

    protected override void OnFrame()
    {
        OpenQuestsWhenReady();
        Game.autoPlay.Update();
    }

    public void Show<T>(T controller, params object[] args) where T : GuiController
    {
        if (controller == null)
            throw new InvalidDataException($"No field of GuiManager holds a {typeof(T).Name}: its line is missing in content/Scenes/Splash.yaml");
        if (_dicGui.ContainsKey(controller.Name))
        {
            Reveal(controller, true);
        }
        else
        {
            var made = controller.Init();
            if (made != null)
            {
                made.Transform.SetParent(_UIcamera, keepWorld: false);
                made.Transform.LocalScale = Vector3.One;
            }
            _dicGui[controller.Name] = controller;
        }
        Trace.Event("screen", $"show={controller.Name}");
        if (Game.gameCurState == GameState.GAME_STATE_MAP)
            SoundManager.instance.PlayAudio2D(EffectID.Slide);      // the parts of a battle's screen come with the battle
        controller.Show(args);
    }

    public void Hide<T>(T controller, params object[] args) where T : GuiController
    {
        if (!_dicGui.ContainsKey(controller.Name))
            return;
        Reveal(controller, false);
        controller.Hide(args);
    }

    /// <summary>The battle screen is turned edge-on in place of being shrunk: its parts keep their sizes.</summary>
    static void Reveal(GuiController controller, bool visible)
    {
        if (controller.guiObject.OrNull()?.Transform is not { } screen)
            return;
        controller.LetOut(visible);
        if (controller is IHiddenByTurning)
            screen.LocalEulerAngles = new Vector3(0, visible ? 0 : 90, 0);
        else
            screen.LocalScale = visible ? Vector3.One : HiddenScale;
    }

    public void RemoveGuiObject<T>(T controller) where T : GuiController => _dicGui.Remove(controller.Name);

    /// <summary>A screen that is made from its template when it is first asked for.</summary>
    T Make<T>(ref T? screen, string template, Action<T>? setUp = null) where T : Component
    {
        if (screen != null)
            return screen;
        screen = Resources.Template(template)?.Create(_UIcamera).GetComponent<T>()
            ?? throw new InvalidDataException($"{template} has no {typeof(T).Name}");
        setUp?.Invoke(screen);
        Widget.PreparePictures(screen.SceneObject);
        return screen;
    }

    void LoadingSceneStart() => lockAllControl.OrNull()?.SetActiveWithChildren(true);

    void LoadingSceneEnd()
    {
        lockAllControl.OrNull()?.SetActiveWithChildren(false);
        ForgetWindows();
        HoldForQuests();
    }
}
