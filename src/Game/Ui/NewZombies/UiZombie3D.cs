using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Introduces zombies one after another: each on a stage, with its name and a description.</summary>
public sealed class UiZombie3D : Component
{
    const string StageTemplate = "Prefab/UI/Map/ZombieStage", pathPreviewer = "Prefab/UI/GuiOptimizeMemory/ZombiePreviewer";
    /// <summary>Seconds after the last letter until a click continues.</summary>
    const float ContinueDelaySeconds = 0.5f;
    const float RotationPerUnit = 0.5f;

    public Label info, nameZB;
    /// <summary>The button that continues, visible when the text is complete.</summary>
    public TagButton lbTouchToReady;
    public TweenTextMatrix tweenTextMatrix;
    public SceneObject goNext, goBack;
    /// <summary>Marker for kinds that the player has not met before.</summary>
    public SceneObject goNew;
    /// <summary>Shows the image of the stage's camera.</summary>
    public PictureWidget picture;

    readonly List<ZombiePreviewer> listView = [];
    readonly List<bool> areNew = [];
    SceneObject? goShowZB;
    int indexShow;
    float timeWait;
    bool isCompleteTextEff;

    protected override void OnCreated()
    {
        tweenTextMatrix.OnComplete = () => isCompleteTextEff = true;
        picture.GetComponent<TouchArea>()!.Dragged += RotateModel;
    }

    public void Show(List<PreviewZBInfo> zombies)
    {
        if (zombies.Count == 0)
        {
            LoadingManager.instance.IsReadyPlay2();
            Hide();
            return;
        }
        Game.isOpenIntroNewZombie = true;
        Game.autoPlay.CheckNewAction();
        SceneObject.SetActive(true);
        CreateStage();
        foreach (var zombie in zombies)
        {
            var previewer = Resources.Template(pathPreviewer)!.Create().GetComponent<ZombiePreviewer>()!;
            previewer.Setup(zombie.idZB, zombie.idHat, zombie.idShield, goShowZB!.Transform);
            listView.Add(previewer);
            areNew.Add(zombie.IsNew);
        }
        ShowModel(indexShow = 0);
    }

    void CreateStage()
    {
        goShowZB = Resources.Template(StageTemplate)!.Create();
        var camera = goShowZB.GetComponentInChildren<Camera>()!;
        var pixels = picture.Size * UiRoot.WindowSize.Y / UiRoot.Height;
        picture.Picture = camera.Target = new RenderTexture((int)pixels.X, (int)pixels.Y);
        camera.Atmosphere = Atmosphere.Studio;
    }

    void ShowModel(int index)
    {
        for (int i = 0; i < listView.Count; i++)
            if (i != index)
                listView[i].HideModel();
        listView[index].ShowModel(info, nameZB);
        (timeWait, isCompleteTextEff) = (ContinueDelaySeconds, false);
        tweenTextMatrix.PlayEffText(isForTutorial: false);
        lbTouchToReady.SceneObject.SetActive(false);
        goNew.SetActive(areNew[index]);
        goBack.SetActive(index > 0);
        goNext.SetActive(index < listView.Count - 1);
    }

    [Message] void NextZB() => ShowModel(indexShow = Math.Min(indexShow + 1, listView.Count - 1));

    [Message] void BackZB() => ShowModel(indexShow = Math.Max(indexShow - 1, 0));

    protected override void OnFrame()
    {
        if (!isCompleteTextEff || timeWait <= 0)
            return;
        timeWait -= Clock.RealDelta;
        lbTouchToReady.SceneObject.SetActive(timeWait <= 0);
    }

    void RotateModel(Vector2 delta)
    {
        if (PointerEvents.TryStartDrag())
            listView[indexShow].Rot(delta.X * RotationPerUnit, delta.Y * RotationPerUnit);
    }

    /// <summary>The first click completes the text, the next one continues.</summary>
    [Message]
    void OnBtnOKClick()
    {
        if (timeWait > 0)
        {
            tweenTextMatrix.CompleteEff();
            return;
        }
        LoadingManager.instance.IsReadyPlay2();
        if (QTutorialManager.isTutorialPlay)
            Game.AskSyncDataAtTutorial();
        Hide();
    }

    public void Hide()
    {
        goShowZB.OrNull()?.DestroyNow();
        listView.Clear();
        areNew.Clear();
        picture.Picture = null;
        SceneObject.SetActive(false);
        Game.isOpenIntroNewZombie = false;
        MyTools.CheckLog("FristGame", null);
    }
}
