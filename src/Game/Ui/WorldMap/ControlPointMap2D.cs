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

    /// <summary>The badge at the corner of the tag, with a number or a short text.</summary>
    public Badge numR;

    /// <summary>The background of the point, and the version of it that the scanner draws.</summary>
    public Sprite highlight, highlight2;

    /// <summary>The component whose method a click calls.</summary>
    [Runtime] public Component? scriptToInvoke;

    /// <summary>Name of the method that a click calls. It also tells which kind of point this is.</summary>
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
        SetIcon(iconName);
        if (type == MissionType.Endless && IsBattle)
            ShowEndlessState();
        if (type == MissionType.Challenge && !Game.CM_IsActive)
            (pic.Locked, pic.Icon, pic.Text) = (true, "lock", $"{QUtil.GetString(TextId.Rank)} {QDefine.LEVEL_UNLOCK_CHALLENGE_MODE}");
        ShowBackground(highlight, new Vector3(highlightX, highlightY, 0));
        if (GetComponent<Button>() is { } button)
            button.Sound = QUtil.GetPathEffByID(IsBattle ? EffectID.ClickOk : EffectID.ClickNormal);
        RegisterListener();
    }

    /// <summary>Sets icon and colour of everything except missions, which have skulls instead.</summary>
    void SetIcon(string iconName)
    {
        (pic.Icon, pic.Color) = iconName switch
        {
            "IconBattleBonus" => ("gift", Palette.Gold),
            "IconMapTrial" => ("magazine", Palette.Armour),
            "IconMapEndless" => ("endless", Palette.Bone),
            "IconChallenge" => ("fist", Palette.Bone),
            "IconMapShop" => ("shop", Palette.Bone),
            "IconMapGift" => ("reel", Palette.Bone),
            "IconMapQuest" => ("quest", Palette.Bone),
            "IconMapAchievement" => ("trophy", Palette.Bone),
            "IconMapConstruction" => ("crane", Palette.Bone),
            _ => ("", Palette.Bone),
        };
        pic.Locked = iconName == "IconMapConstruction";
    }

    /// <summary>Keeps the badge at the tag's upper right corner when the tag has moved to another side of the point.</summary>
    public void PositionBadge()
    {
        if (numR.GetComponent<Anchor>() is not { } corner)
            return;
        // The badge sticks out of the tag by 13 units at the top, and by 24 at the right.
        corner.Top = (pic.Pivot is Pivot.TopLeft or Pivot.TopRight ? pic.VerticalGap + pic.Drop : 0) - 13;
        corner.Right = (pic.Pivot is Pivot.TopRight or Pivot.BottomRight ? pic.HorizontalGap : 0) - 24;
        corner.Apply();
    }

    void ShowEndlessState()
    {
        bool isOpen = ControlMap2D.IsEndlessUnlock();
        if (GuiManager.FindMap() is { } map)
            map.haveEndlessIconOnMap = isOpen;
        if (isOpen)
            return;
        (pic.Locked, pic.Icon) = (true, "lock");
        pic.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.MissionNumber), QDefine.MIN_MISSION_UNLOCK_ENLESS_MISSION);
    }

    void ShowBackground(string name, Vector3 position)
    {
        Show(highlight, name);
        Show(highlight2, name == "" ? "" : name + "_HL");

        void Show(Sprite background, string spriteName)
        {
            background.SceneObject.SetActive(spriteName != "");
            background.SpriteName = spriteName;
            background.Transform.LocalPosition = position;
            background.Transform.LocalScale = new Vector3(HighlightScale);
        }
    }

    /// <summary>Marks the mission that quick play starts. No other tag covers it.</summary>
    public void MarkAsNext()
    {
        pic.Color = Palette.HiVis;
        pic.Depth = numR.Depth + 1;
        numR.Depth = pic.Depth + 1;
    }

    [Message]
    void OnClick()
    {
        if (IsBattle)
            Game.SelectMode(missiontype);
        if (scriptToInvoke != null)
            Messages.Send(scriptToInvoke, funcName, idMark);
    }
}
