using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Opens and closes all screens outside the 3D scene: screens with a controller, screens that are created on first use, and
/// the map's windows, which hide each other. All of them are children of one interface camera.
/// </summary>
public sealed partial class GuiManager : SingletonMono<GuiManager>
{
    /// <summary>Small enough to be skipped by drawing and clicks, while the screen stays active.</summary>
    static readonly Vector3 HiddenScale = new(0.001f);

    public Transform? _UIcamera;
    /// <summary>Blocks all clicks while it is active.</summary>
    public SceneObject? lockAllControl;
    /// <summary>Root object of the world map, which becomes visible again when the last window closes.</summary>
    public SceneObject? mapGO;
    /// <summary>The world map.</summary>
    public ControlMap2D? bigMap;
    public OptionControllerController optionControllerController;
    public NewFeaturePopupController newFeaturePopupController;
    public UiZombie3DController uiZombie3DController;

    /// <summary>The character on the map who opens the fight at home.</summary>
    public SceneObject? goNpc_AR;

    readonly Dictionary<string, GuiController> _dicGui = [];

    /// <summary>Returns the world map; null if it does not exist yet.</summary>
    public static ControlMap2D? FindMap() => IsInstanceValid() ? instance.bigMap.OrNull() : null;

    /// <summary>Returns the battle screen; null before the first battle.</summary>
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

    /// <summary>Opens a screen that has a controller. Its widgets are created at the first call.</summary>
    public void Show<T>(T controller, params object[] args) where T : GuiController
    {
        if (controller == null)
            throw new InvalidDataException($"No field of GuiManager holds a {typeof(T).Name}: its line is missing in content/Scenes/Splash.yaml");
        if (_dicGui.ContainsKey(controller.Name))
        {
            SetVisible(controller, true);
        }
        else
        {
            var root = controller.Init();
            if (root != null)
            {
                root.Transform.SetParent(_UIcamera, keepWorld: false);
                root.Transform.LocalScale = Vector3.One;
            }
            _dicGui[controller.Name] = controller;
        }
        Trace.Event("screen", $"show={controller.Name}");
        if (Game.gameCurState == GameState.GAME_STATE_MAP)
            SoundManager.instance.PlayAudio2D(EffectID.Slide);      // the parts of the battle screen open without a sound
        controller.Show(args);
    }

    /// <summary>Closes a screen that has a controller.</summary>
    public void Hide<T>(T controller, params object[] args) where T : GuiController
    {
        if (!_dicGui.ContainsKey(controller.Name))
            return;
        SetVisible(controller, false);
        controller.Hide(args);
    }

    /// <summary>
    /// Shows or hides a screen by its scale. The battle screen is turned edge-on
    /// instead, so that its parts keep their sizes.
    /// </summary>
    static void SetVisible(GuiController controller, bool isVisible)
    {
        if (controller.guiObject.OrNull()?.Transform is not { } screen)
            return;
        controller.SetBackKeysEnabled(isVisible);
        if (controller is IHiddenByRotation)
            screen.LocalEulerAngles = new Vector3(0, isVisible ? 0 : 90, 0);
        else
            screen.LocalScale = isVisible ? Vector3.One : HiddenScale;
    }

    public void RemoveGuiObject<T>(T controller) where T : GuiController => _dicGui.Remove(controller.Name);

    /// <summary>Returns a screen, and creates it from its template on first use.</summary>
    T GetOrCreate<T>(ref T? screen, string template, Action<T>? setUp = null) where T : Component
    {
        if (screen != null)
            return screen;
        screen = Resources.Template(template)?.Create(_UIcamera).GetComponent<T>()
            ?? throw new InvalidDataException($"{template} has no {typeof(T).Name}");
        setUp?.Invoke(screen);
        Widget.PrepareTextures(screen.SceneObject);
        return screen;
    }

    void LoadingSceneStart() => lockAllControl.OrNull()?.SetActiveWithChildren(true);

    void LoadingSceneEnd()
    {
        lockAllControl.OrNull()?.SetActiveWithChildren(false);
        ClearWindowHistory();
        BlockMapUntilQuestsOpen();
    }
}
