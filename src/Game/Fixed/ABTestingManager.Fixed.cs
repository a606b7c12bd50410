namespace QProject;

public sealed partial class ABTestingManager
{
    public void ResetArray() => allTestingAB?.AsSpan().Clear();

    public bool isNRUBalanceTypeA() => allTestingAB?[(int)ABTestingFunction.NRU_BALANCE_V1] == ABTestingType.A;

    public bool isNRUBalanceNewMissionTypeA() => allTestingAB?[NewMissionsTest] == ABTestingType.A;
}
