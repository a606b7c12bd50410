using static QProject.GunSkinManager.SkinSaleStatus;

namespace QProject;

public sealed partial class SkinForSaleRecord
{
    static DateTime Now => DateTime.FromFileTime(Server.lServerTime);

    /// <summary>The status that the shop shows.</summary>
    public GunSkinManager.SkinSaleStatus SellStatus
    {
        get
        {
            if (status == NA)
                InitStatus();
            return IsOwned ? UserOwned : status;
        }
    }

    bool IsOwned => Game.HasSkin(picName, skinIndex);

    /// <summary>Computes the status. An unknown group does not change it.</summary>
    public void InitStatus()
    {
        if (Tables.configItemSkin.GetSkinRecord(picName, skinIndex) == null)
            status = None;
        else if (IsOwned)
            status = UserOwned;
        else
            status = group switch
            {
                "A" when strtimeforavailable == "" => Available,
                "A" => StatusByRelease,
                "C" => Comingsoon,
                "E" when dateend < Now => StatusByRelease,
                "E" => Now < datestart ? NextEvent : InEvent,
                _ => status,
            };
    }

    GunSkinManager.SkinSaleStatus StatusByRelease => Now >= dateforavailable ? Available : WaitingForAvailable;

    /// <summary>Returns the time until the status changes. When it is over, updates the status.</summary>
    public TimeSpan GetRemainTime()
    {
        var change = status switch
        {
            InEvent => dateend,
            NextEvent => datestart,
            WaitingForAvailable => dateforavailable,
            _ => Now,
        };
        var remaining = status is InEvent or NextEvent or WaitingForAvailable ? change - Now : TimeSpan.Zero;
        if (remaining < TimeSpan.Zero)
            InitStatus();
        return remaining;
    }
}
