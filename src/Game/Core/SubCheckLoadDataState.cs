namespace QProject;

/// <summary>How far a load from the cloud or a save to it has progressed on the start screen.</summary>
public enum SubCheckLoadDataState
{
    CHECKLOADDATA_STATE_NONE = 0,
    CHECKLOADDATA_STATE_LOGIN = 1,
    CHECKLOADDATA_STATE_OPENCOMPAREDATA = 2,
    CHECKLOADDATA_STATE_LOADDATA = 3,
    CHECKLOADDATA_STATE_LOADSUCCESS = 4,
    CHECKLOADDATA_STATE_LOADFAILED = 5,
    CHECKLOADDATA_STATE_SAVEDATA = 6,
}
