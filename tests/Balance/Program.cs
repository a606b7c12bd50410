using Morvane.Balance;
using Morvane.Engine;
using QProject;

// Prints what the numbers in the tables come to:
//   dotnet run --project tests/Balance            along the campaign
//   dotnet run --project tests/Balance -- 50      every gun against every kind, in battle 50
new HeadlessHost(new HostOptions { Frames = 1 }).Run(() =>
{
    new SceneObject("System").AddComponent<QSystem>();
    if (args is [var word] && int.TryParse(word, out int battle))
        Figures.PrintGuns(battle);
    else
        Figures.PrintCampaign();
});
