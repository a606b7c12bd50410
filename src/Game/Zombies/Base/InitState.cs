namespace QProject;

/// <summary>The steps of initialising a zombie, one per frame.</summary>
public enum InitState
{
    INIT_NONE = 0,
    INIT_STEP_BASE_1 = 1,
    INIT_STEP_BASE_2 = 2,
    INIT_STEP_BASE_3 = 3,
    INIT_STEP_BASE_4 = 4,
    INIT_STEP_SUB_1 = 5,
    INIT_STEP_SUB_2 = 6,
    INIT_STEP_SUB_3 = 7,
    INIT_END = 8,
}
