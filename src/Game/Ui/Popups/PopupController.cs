using Morvane.Engine;

namespace QProject;

/// <summary>The queue of the map's dialogs. It opens one at a time, the most urgent first, when nothing else is open.</summary>
public sealed partial class PopupController : Component
{
    /// <summary>Seconds between one dialog and the next.</summary>
    const float PauseSeconds = 0.5f;

    static readonly PerRun<PopupController?> current = new(() => null);

    /// <summary>The open dialog stays first in the list until it has closed.</summary>
    readonly List<PopupObject> PopupList = [];

    [Runtime] public PopupObject? CurPopup { get; private set; }

    public static PopupController? Instance => current.Value.OrNull();

    protected override void OnCreated() => current.Value = this;

    protected override void OnFirstFrame()
    {
        QMessageBox.instance.Hidden += MessageBoxHidden;
        LoadingManager.instance.LoadingSceneStart += OnSceneChange;
    }

    /// <summary>
    /// Adds a dialog to the queue. One that can open anywhere comes first, the others are sorted by urgency.
    /// </summary>
    /// <param name="callPopup">Opens the dialog, and receives the parameters.</param>
    /// <param name="delay">Seconds to wait when the dialog is the next one.</param>
    public void Push(Action<object[]> callPopup, POPUP_NAME popupName, POPUP_TYPE popupType, DISPLAY_TYPE displayType,
        object[] parameters, float delay)
    {
        var popup = new PopupObject
        {
            CallPopup = callPopup, PopupName = popupName, PopupType = popupType, DisplayType = displayType,
            Parameters = parameters, Delay = delay,
        };
        int firstWaiting = CurPopup != null ? 1 : 0;
        if (displayType == DISPLAY_TYPE.ANYWHERE)
        {
            PopupList.Insert(firstWaiting, popup);
        }
        else
        {
            PopupList.Add(popup);
            PopupList.Sort(firstWaiting, PopupList.Count - firstWaiting, byName);
        }
        RemoveCompetingPacks(firstWaiting);
    }

    static readonly Comparer<PopupObject> byName = Comparer<PopupObject>.Create(ComparePopupType);

    /// <summary>Compares the urgency of two dialogs. The names are listed with the most urgent first.</summary>
    public static int ComparePopupType(PopupObject first, PopupObject second) => first.PopupName - second.PopupName;

    /// <summary>
    /// Removes one of two pack offers in a row: the later one if their kinds differ, otherwise the
    /// more expensive one. An open offer stays.
    /// </summary>
    void RemoveCompetingPacks(int firstWaiting)
    {
        for (int later = PopupList.Count - 1; later > firstWaiting; later--)
        {
            var (first, second) = (PopupList[later - 1], PopupList[later]);
            if (!first.IsPack || !second.IsPack)
                continue;
            // A pack without a price never replaces the first one.
            bool keepsFirst = first.PopupName != second.PopupName || first.Price is not { } price || !(second.Price <= price);
            PopupList.RemoveAt(keepsFirst ? later : later - 1);
        }
    }

    public bool HavePopup(POPUP_NAME popupName) => PopupList.Exists(popup => popup.PopupName == popupName);

    protected override void OnFrame()
    {
        if (CurPopup != null || PopupList.Count == 0)
            return;
        var next = PopupList[0];
        if (IsBusy() || (next.DisplayType == DISPLAY_TYPE.WORLDMAP && !IsMapFree()))
            return;
        if (next.Delay > 0)
            next.Delay -= Clock.Delta;
        else
            OpenPopup();
    }

    static bool IsBusy() =>
        Clock.Frame <= ControlMap2D.countFrameClick
            || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || QTutorialManager.isActiveTutorial3
            || Screens.lockAllControl.OrNull() is { ActiveInHierarchy: true }
            || Screens.bigMap.OrNull() is { waitingbackfromquest: true } or { waitForPopupLoadData: true } or { isOpenningRateAppDialog: true }
            || Screens.qMessageBox.isMessageBoxShowing;

    static bool IsMapFree() =>
        Game.curSceneID == SceneID.Map && Game.gameCurState == GameState.GAME_STATE_MAP
            && Game.subMapState == SubMapState.MAP_STATE_NONE && BackHWMine.lastBackActive == null;

    void OpenPopup()
    {
        var next = PopupList[0];
        if (next.PopupName == POPUP_NAME.UNKNOWN)
        {
            PopupList.RemoveAt(0);
            return;
        }
        CurPopup = next;
        Trace.Event("popup", $"{next.PopupName}");
        next.Open();
    }

    /// <summary>Called when the open dialog has closed. The next one may open after a pause.</summary>
    public void Pop()
    {
        if (CurPopup is { } closed)
            StartRoutine(RemoveLater(closed));
    }

    IEnumerator<Wait> RemoveLater(PopupObject closed)
    {
        yield return Wait.Seconds(PauseSeconds);
        RemovePopup(closed);
    }

    void RemovePopup(PopupObject closed)
    {
        PopupList.Remove(closed);
        if (CurPopup == closed)
            CurPopup = null;
    }

    void MessageBoxHidden()
    {
        if (CurPopup?.PopupType == POPUP_TYPE.MESSAGEBOX)
            Pop();
    }

    /// <summary>Called at a scene change, which removes screens without closing them.</summary>
    void OnSceneChange()
    {
        PopupList.RemoveAll(popup => popup.IsAboutLastBattle && popup != CurPopup);
        if (CurPopup is { PopupType: POPUP_TYPE.CONTROLLER } closed)
            RemovePopup(closed);
    }
}
