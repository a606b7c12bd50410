namespace QProject;

public sealed class GuiSpawnZombieController : GuiController<GuiSpawnZombieEvent>;
