using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The layers of the battle screen. They only exist during a battle.
public sealed partial class GuiManager
{
    public MainUIController? mainUIController;
    public PauseGameUIController? pauseGameUIController;
    public BuyArrowUIController? buyArrowUIController;
    public PlayerBehitController? playerBehitController;
    public ShotPopupController? shotPopupController;
    public ComboController? comboController;
    public GuiWaveCompletedController? guiWaveCompleted;
    public GiftController? giftController;
    public RadaController? radaController;
    public ShowDamageController? showDamageController;

    /// <summary>The point that the player aims at, in the interface's world.</summary>
    public Vector3 AimPoint => mainUIController?.mainUIEvent?.targetPanel?.Center?.Transform.Position ?? Vector3.Zero;

    /// <summary>
    /// Returns where the player sees a point of the battle, in the interface's world; null if it is behind the player.
    /// </summary>
    public static Vector3? WorldToInterface(Vector3 point)
    {
        if (Game.player.OrNull()?.mainCamera.OrNull() is not { } camera)
            return null;
        var viewportPoint = camera.WorldToViewport(point);
        return viewportPoint.Z <= 0 ? null : new Vector3((viewportPoint.X * 2 - 1) * camera.Aspect, viewportPoint.Y * 2 - 1, 0);
    }

    /// <summary>Shows the damage of a hit as a number, if the player has chosen to see it.</summary>
    public void ShowDamage(int damage, bool isCrit, Vector3 pos)
    {
        bool isEnabled = (eShowDamage)Record.showDamageType switch
        {
            eShowDamage.Alway => true,
            eShowDamage.IsCrit => isCrit,
            _ => false,
        };
        if (isEnabled && damage > 0)
            showDamageController.OrNull()?.ShowDamage(damage, isCrit, pos);
    }
}
