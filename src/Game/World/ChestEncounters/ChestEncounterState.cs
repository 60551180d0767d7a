namespace Pallmere.Game.World;

public sealed class ChestEncounterState : IServiceData
{
    public IStateChart StateChart { get; set; } = null!;

    /// <summary>Whether a chest was requested since the game started. There is one request at most.</summary>
    public bool IsNewChestSpawnedAlready { get; set; }

    public List<WorldObjectComponent> SpawnedChests { get; } = [];

    public List<EntityId> ChestEntityIdsToGuideTowards { get; } = [];
}
