using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A point on the map that can be clicked. It calls the method of the map that the icon table defines for it.</summary>
public sealed partial class ControlPointMap2D : Component
{
    /// <summary>Scale of the background under a point, which was drawn for this size.</summary>
    const float HighlightScale = 0.8f;

    public MapMarker pic;
    public Badge numR;
    /// <summary>The background of the point, and the version of it that the scanner draws.</summary>
    public Sprite highlight, highlight2;

    [Runtime] public Component? scriptToInvoke;
    [Runtime] public string funcName = "";
    /// <summary>Argument for the method: the position of a mission, or 0 for a permanent location.</summary>
    [Runtime] public int idMark;
    [Runtime] public MissionType missiontype;

    bool IsBattle => funcName.Contains("Battle", StringComparison.Ordinal);

    /// <param name="nameMap">Name of the point; if it is empty, a mission shows its number.</param>
    public void SetUp(string iconName, string nameMap, string funcName, int idMark, Component scriptToInvoke, string strMission,
        int difficultInfo, MissionType type, string highlight, float highlightX, float highlightY)
    {
        (this.funcName, this.idMark, this.scriptToInvoke, missiontype) = (funcName, idMark, scriptToInvoke, type);
        bool isMission = nameMap == "" && strMission != "";
        pic.Text = isMission ? string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.MissionNumber), strMission) : nameMap;
        pic.Skulls = isMission ? difficultInfo : 0;
        Dress(iconName);
        if (type == MissionType.Endless && IsBattle)
            ShowWhetherEndlessIsOpen();
        if (type == MissionType.Challenge && !Game.CM_IsActive)
            (pic.Locked, pic.Icon, pic.Text) = (true, "lock", $"{QUtil.GetString(TextId.Rank)} {QDefine.LEVEL_UNLOCK_CHALLENGE_MODE}");
        ShowGround(highlight, new Vector3(highlightX, highlightY, 0));
        if (GetComponent<Button>() is { } button)
            button.Sound = QUtil.GetPathEffByID(IsBattle ? EffectID.ClickOk : EffectID.ClickNormal);
        RegisterListener();
    }

    /// <summary>Sets icon and colour of everything except missions, which have skulls instead.</summary>
    void Dress(string iconName)
    {
        (pic.Icon, pic.Color) = iconName switch
        {
            "IconBattleBonus" => ("gift", Ink.Gold),
            "IconMapTrial" => ("magazine", Ink.Armour),
            "IconMapEndless" => ("endless", Ink.Bone),
            "IconChallenge" => ("fist", Ink.Bone),
            "IconMapShop" => ("shop", Ink.Bone),
            "IconMapGift" => ("reel", Ink.Bone),
            "IconMapQuest" => ("quest", Ink.Bone),
            "IconMapAchievement" => ("trophy", Ink.Bone),
            "IconMapConstruction" => ("crane", Ink.Bone),
            _ => ("", Ink.Bone),
        };
        pic.Locked = iconName == "IconMapConstruction";
    }

    /// <summary>Keeps the badge at the tag's upper right corner when the tag has moved to another side of the point.</summary>
    public void PlaceNews()
    {
        if (numR.GetComponent<Anchor>() is not { } corner)
            return;
        corner.Top = (pic.Pivot is Pivot.TopLeft or Pivot.TopRight ? pic.Away + pic.Drop : 0) - 13;
        corner.Right = (pic.Pivot is Pivot.TopRight or Pivot.BottomRight ? pic.Aside : 0) - 24;
        corner.Apply();
    }

    void ShowWhetherEndlessIsOpen()
    {
        bool isOpen = ControlMap2D.IsEndlessUnlock();
        if (GuiManager.FindMap() is { } map)
            map.haveEndlessIconOnMap = isOpen;
        if (isOpen)
            return;
        (pic.Locked, pic.Icon) = (true, "lock");
        pic.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.MissionNumber), QDefine.MIN_MISSION_UNLOCK_ENLESS_MISSION);
    }

    void ShowGround(string name, Vector3 place)
    {
        Show(highlight, name);
        Show(highlight2, name == "" ? "" : name + "_HL");

        void Show(Sprite ground, string sprite)
        {
            ground.SceneObject.SetActive(sprite != "");
            ground.SpriteName = sprite;
            ground.Transform.LocalPosition = place;
            ground.Transform.LocalScale = new Vector3(HighlightScale);
        }
    }

    /// <summary>Marks the mission that quick play starts. No other tag covers it.</summary>
    public void MarkAsNext()
    {
        pic.Color = Ink.HiVis;
        pic.Depth = numR.Depth + 1;
        numR.Depth = pic.Depth + 1;
    }

    [Message]
    void OnClick()
    {
        if (IsBattle)
            Game.Choose(missiontype);
        if (scriptToInvoke != null)
            Messages.Send(scriptToInvoke, funcName, idMark);
    }
}
